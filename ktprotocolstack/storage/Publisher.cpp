#include "ktprotocolstack/storage/Publisher.h"

namespace kt::storage {

static bool Tells(const Io& io, const char* key)
{
    return io.Has(key, objectValue);
}

void Fields(Io& io, DevFormatStateInfo& r)
{
    io("State", r.nState).IfPresent("Percent", r.nPercent);
    if (Tells(io, "Info")) io.At("Info")("name", r.szName)("aliasName", r.szAliasName)("physicNo", r.nPhysicNo);
}

void Fields(Io& io, DevOpStateInfo& r)
{
    io.IfPresent("state", r.nState);
    if (!Tells(io, "deviceOperateInfo")) return;
    io.At("deviceOperateInfo")("Name", r.szName)("AliasName", r.szAliasName)("PhysicNo", r.nPhysicNo);
}

}  // namespace kt::storage
