#include "ktprotocolstack/settings/AsyncFind.h"

namespace kt::settings {

bool CReqQueryRecordFileAttach::PackParams(Value& root)
{
    Value& params = root["params"];
    params["proc"] = GetId();
    return Io::Writer(params).Accepts("condition", in);
}

}  // namespace kt::settings
