/*
 * Ties the members of the gate records to the names used by the device. Each function lists a
 * record's members once, and the same list serves reading and writing; io.reads tells the
 * direction where they differ. The settings lie under "MainBoard" and take in the voice records as
 * a list, while the capabilities and the parameter for clearing lie at the top.
 */
#include "ktprotocolstack/access/ASGManager.h"

namespace kt::access {

void Fields(Io& io, ASGVoiceInfo& r)
{
    // The limits and the -1 have to agree with the notes in the header.
    io("DirectionIndication", r.nDirectionIndication)("VoiceID", Range{r.nVoiceID, 0, 18, -1});
}

void Fields(Io& io, ASGConfigInfo& r)
{
    Io board = io.At("MainBoard");
    // The count goes with the array, which has a fixed number of places.
    board("VoiceList", List{r.nVoiceListNum, r.stuVoiceList})("PassMode", Range{r.emPassMode, 0, 8, -1});
    board("OpenDoorSpeed", r.nOpenDoorSpeed)("PassTimeOut", r.nPassTimeOut)("CloseDelayTime", r.nCloseDelayTime);
    board("SecurityLevel", r.nSecurityLevel)("SecondOpenEnable", r.bSecondOpenEnable);
    board("SecondOpenTimeSec", r.nSecondOpenTimeSec)("MemoryModeEnable", r.bMemoryModeEnable);
    board("VolumeLevel", r.nVolumeLevel)("WorkModeTimeSec", r.nWorkModeTimeSec);
    board("MasterWingAngleAdjust", r.nMasterWingAngleAdjust)("SlaveWingAngleAdjust", r.nSlaveWingAngleAdjust);
    board("GateMaterial", r.nGateMaterial)("MemoryModeTimeSec", r.nMemoryModeTimeSec);
    board("DirectionAfterPowerOff", Range{r.emDirectionAfterPowerOff, 0, 1, -1});
    board("WorkMode", Range{r.emWorkMode, 0, 1, -1})("StartUpMode", Range{r.emStartUpMode, 0, 2, -1});
    board("ChannelWidth", Range{r.emChannelWidth, 0, 9, -1});
    // Type 22 passes when reading but not when writing: a record read with 22 and sent back does
    // not have its type written here. -1 meets the condition as well and is left to Range.
    if (io.reads || r.emGateType <= 21) board("GateType", Range{r.emGateType, 0, 22, -1});
}

// The flags do not match the settings one to one: there is one for CloseDoorSpeed, which
// ASGConfigInfo lacks, and none for MemoryModeTimeSec.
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
