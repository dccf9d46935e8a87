#include "ktprotocolstack/servers/TemperCustom.h"

namespace kt::servers {

void Fields(Io& io, AdaptiveTempRaiseResult& r)
{
    io("AdaptiveRaiseTemp", r.nAdaptiveRaiseTemp)("EnvTemp", r.nEnvTemp);
}

void Fields(Io& io, EnvTempParam& r)
{
    io.At("info")("EnvironmentTemp", r.nEnvironmentTemp);
}

void Fields(Io& io, BlackBodyRectParam& r)
{
    io("Channel", r.nChannel)("Mode", r.nMode);
}

void Fields(Io& io, BlackBodyCaliParam& r)
{
    io("Channel", r.nChannel)("Mode", r.nMode)("EnvTemp", r.nEnvTemp);
}

}  // namespace kt::servers
