#include "ktprotocolstack/site/AlarmSubSystem.h"

void Fields(Qorlix::Json::Io& io, QX_SubSystemActiveParam& subSystem)
{
    io("active", Qorlix::Json::FlagOne{subSystem.bActive});
}
