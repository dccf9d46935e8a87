#include "ktprotocolstack/settings/AsyncFind.h"

namespace kt::settings {

bool CReqQueryRecordFileAttach::PackParams(Value& root)
{
    Value& params = root["params"];
    params["proc"] = GetId();
    return PackEventFileCondition(in, params["condition"]);
}

}  // namespace kt::settings
