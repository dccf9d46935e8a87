// The rights of users, and the class of authorisation that each belongs to.
#pragma once

#include <string>

#include "api/QorlixAccess.h"
#include "ktprotocolstack/base/Request.h"

void Fields(Qorlix::Json::Io& io, QX_AuthClassifyList& list);  // only read

namespace kt::settings {

struct UserRightTables
{
    static int32_t GetClassCode(const std::string& name);                    // QX_AUTH_CLASS_…
    static int32_t GetRightCode(const std::string& name, int32_t* channel);  // QX_RIGHT_…; "Replay_3" is for channel 3
};

inline constexpr auto ParseAuthClassifyList = &ParseRecord<QX_AuthClassifyList>;

}  // namespace kt::settings
