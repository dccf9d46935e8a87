/*
 * Maps what a device tells about a disk under formatting or other work. The disk's names and
 * number are in a nested object; without that object they are left as they were.
 */
#include "ktprotocolstack/storage/Publisher.h"

namespace kt::storage {

void Fields(Io& io, DevFormatStateInfo& r)
{
    io("State", r.nState).IfPresent("Percent", r.nPercent);
    if (io.Has("Info", objectValue))
        io.At("Info")("name", r.szName)("aliasName", r.szAliasName)("physicNo", r.nPhysicNo);
}

void Fields(Io& io, DevOpStateInfo& r)
{
    io.IfPresent("state", r.nState);
    if (!io.Has("deviceOperateInfo", objectValue)) return;
    io.At("deviceOperateInfo")("Name", r.szName)("AliasName", r.szAliasName)("PhysicNo", r.nPhysicNo);
}

}  // namespace kt::storage
