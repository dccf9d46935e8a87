#include "ktprotocolstack/settings/InstallDiagnosticStat.h"

#include "ktprotocolstack/base/RuleType.h"

namespace kt::settings {

void Fields(Io& io, InstallDiagnosticChannelCaps& r)
{
    io("Channel", r.nChannel)("Events", ListOf<RuleType>(r.nEventNum, r.nEvents));
}

void Fields(Io& io, InstallDiagnosticCapsInfo& r)
{
    io("Caps", List{r.nChannelNum, r.stuChannels});
}

static void FilterMembers(Io& io, InstallDiagnosticFilter& r)
{
    io("Channels", List{r.nChannelNum, r.nChannels})("Events", ListOf<RuleType>(r.nEventNum, r.nEvents));
}

void Fields(Io& io, InstallDiagnosticFilter& r)
{
    io("Filter", As<&FilterMembers>(r));
}

void Fields(Io& io, InstallDiagnosticData& r)
{
    io("PitchAngle", r.nPitchAngle)("YawAngle", r.nYawAngle)("RollAngle", r.nRollAngle)("Quality", r.nQuality);
    io("Width", r.nWidth)("Hight", r.nHight);
}

void Fields(Io& io, InstallDiagnosticResult& r)
{
    if (io.reads) r.nCode = CEventNameRegistry::Instance()->GetAlarmCode(io.In()["Code"].asString().c_str());
    io("DiagnosticDataList", List{r.nDataNum, r.stuData});
}

void Fields(Io& io, InstallDiagnosticInfo& r)
{
    io("Channel", r.nChannel)("Result", List{r.nResultNum, r.stuResults});
}

void Fields(Io& io, InstallDiagnosticSidParam& r)
{
    io("SID", r.nSID);
}

}  // namespace kt::settings
