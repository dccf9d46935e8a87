// The search for recorded files whose results come as notifications.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/files/EventFileCondition.h"

namespace kt::settings {

class CReqQueryRecordFileAttach : public IREQ
{
public:
    CReqQueryRecordFileAttach() : IREQ("AsyncFind.attach") {}

    files::EventFileCondition in{};

protected:
    bool PackParams(Value& root) override;
};

}  // namespace kt::settings
