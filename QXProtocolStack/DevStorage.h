// Storage devices, which have names.
#pragma once

#include <string>

#include "QXProtocolStack/Request.h"

namespace QX_QORLIX {

// Some devices number their instances below 0; such a number is sent back as an unsigned one.
class CReqStorageDevInstance : public Instance<"devStorage.factory.instance", Member<"name", std::string>>
{
protected:
    int ParseResult(Value& root) override;
};

using CReqStorageDevDestroy = Request<"devStorage.destroy">;
using CReqStorageDevCollect = Request<"devStorage.factory.getCollect", None, Member<"list", TextList>>;

}  // namespace QX_QORLIX
