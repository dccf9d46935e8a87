#include "ktprotocolstack/analysis/IntelliScheme.h"

namespace kt::analysis {

void Fields(Io& io, SchemeInfo& scheme)
{
    io("schemeID", scheme.nSchemeID)("schemeState", scheme.bSchemeState)("schemeName", scheme.szSchemeName);
    if (!io.reads) return;
    const Value& mode = io.In()["masterSlaveMode"];
    scheme.nMasterSlaveMode = mode.isNull() ? 0 : int32_t(mode.asUInt() + 2);
}

void Fields(Io& io, SchemeInfoQuery& query)
{
    io("schemeID", query.nSchemeID);
}

void Fields(Io& io, SchemeInfoList& list)
{
    io("Infos", List{list.nSchemeNum, list.stuSchemes});
}

void Fields(Io& io, SetSchemeInput& input)
{
    io("schemeID", input.nSchemeID)("transactionID", input.nTransactionID)("enable", input.bEnable);
}

}  // namespace kt::analysis
