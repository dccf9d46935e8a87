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

void Fields(Io& io, TemperChannelParam& r)
{
    io("Channel", r.nChannel);
}

void Fields(Io& io, BlackBodyCaliProgress& r)
{
    io("progress", r.nProgress);
}

void Fields(Io& io, AdaptiveTempRaiseParam& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::servers
