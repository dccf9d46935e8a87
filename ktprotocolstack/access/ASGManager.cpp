#include "ktprotocolstack/access/ASGManager.h"

namespace kt::access {
namespace {

void Choice(Io& io, const char* key, int32_t& number, int32_t highest)  // -1: none
{
    if (io.reads || number >= 0) io(key, Range{number, 0, highest, -1});
}

}  // namespace

void Fields(Io& io, ASGVoiceInfo& r)
{
    io("DirectionIndication", r.nDirectionIndication);
    Choice(io, "VoiceID", r.nVoiceID, 18);
}

void Fields(Io& io, ASGConfigInfo& r)
{
    Io board = io.At("MainBoard");
    board("VoiceList", List{r.nVoiceListNum, r.stuVoiceList})("PassMode", Range{r.emPassMode, 0, 8, -1});
    board("OpenDoorSpeed", r.nOpenDoorSpeed)("PassTimeOut", r.nPassTimeOut)("CloseDelayTime", r.nCloseDelayTime);
    board("SecurityLevel", r.nSecurityLevel)("SecondOpenEnable", r.bSecondOpenEnable);
    board("SecondOpenTimeSec", r.nSecondOpenTimeSec)("MemoryModeEnable", r.bMemoryModeEnable);
    board("VolumeLevel", r.nVolumeLevel)("WorkModeTimeSec", r.nWorkModeTimeSec);
    board("MasterWingAngleAdjust", r.nMasterWingAngleAdjust)("SlaveWingAngleAdjust", r.nSlaveWingAngleAdjust);
    board("GateMaterial", r.nGateMaterial)("MemoryModeTimeSec", r.nMemoryModeTimeSec);
    Choice(board, "DirectionAfterPowerOff", r.emDirectionAfterPowerOff, 1);
    Choice(board, "WorkMode", r.emWorkMode, 1);
    Choice(board, "StartUpMode", r.emStartUpMode, 2);
    Choice(board, "ChannelWidth", r.emChannelWidth, 9);
    // Gates of a type that is not known keep theirs; 22 is only told, not set.
    const int32_t type = io.reads ? board.In()["GateType"].asInt() : r.emGateType;
    if (type >= 0 && type <= (io.reads ? 22 : 21)) Choice(board, "GateType", r.emGateType, 22);
}

void Fields(Io& io, ASGConfigCapsInfo& r)
{
    io("SupportVoiceList", r.bSupportVoiceList)("SupportPassMode", r.bSupportPassMode);
    io("SupportOpenDoorSpeed", r.bSupportOpenDoorSpeed)("SupportCloseDoorSpeed", r.bSupportCloseDoorSpeed);
    io("SupportPassTimeOut", r.bSupportPassTimeOut)("SupportCloseDelayTime", r.bSupportCloseDelayTime);
    io("SupportSecurityLevel", r.bSupportSecurityLevel)("SupportSecondOpenEnable", r.bSupportSecondOpenEnable);
    io("SupportSecondOpenTimeSec", r.bSupportSecondOpenTimeSec)("SupportMemoryModeEnable", r.bSupportMemoryModeEnable);
    io("SupportVolumeLevel", r.bSupportVolumeLevel)("SupportDirectionAfterPowerOff", r.bSupportDirectionAfterPowerOff);
    io("SupportWorkMode", r.bSupportWorkMode)("SupportWorkModeTimeSec", r.bSupportWorkModeTimeSec);
    io("SupportStartUpMode", r.bSupportStartUpMode)("SupportMasterWingAngleAdjust", r.bSupportMasterWingAngleAdjust);
    io("SupportSlaveWingAngleAdjust", r.bSupportSlaveWingAngleAdjust)("SupportGateType", r.bSupportGateType);
    io("SupportChannelWidth", r.bSupportChannelWidth)("SupportGateMaterial", r.bSupportGateMaterial);
}

void Fields(Io& io, ASGClearStatisticsParam& r)
{
    io("ClearPassNum", r.bClearPassNum);
}

}  // namespace kt::access
