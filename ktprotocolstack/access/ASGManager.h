// Pedestrian wing gates: their main board's settings and what it can do.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

// The device's numbers; -1: unknown.
using ASGPassMode = int32_t;      // 0 to 8
using ASGDirection = int32_t;     // 0 to 1
using ASGWorkMode = int32_t;      // 0 to 1
using ASGStartUpMode = int32_t;   // 0 to 2
using ASGGateType = int32_t;      // 0 to 21; 22 can be read, but not set
using ASGChannelWidth = int32_t;  // 0 to 9

// One entry of the voice list in ASGConfigInfo. The same layout is used for reading and for
// sending.
struct ASGVoiceInfo
{
    uint32_t nDirectionIndication;
    int32_t nVoiceID;  // 0 to 18; -1: none
    // Fields() does not touch these bytes. A new member should take its room from here, so that
    // the record keeps its size.
    uint8_t byReserved[512];
    Original original;
};
void Fields(Io& io, ASGVoiceInfo& r);

// Both the answer of getConfig and the parameter of setConfig, so settings that were read can be
// changed and sent back.
struct ASGConfigInfo
{
    // Follows the layout by itself: any member that changes the size changes this number too.
    uint32_t dwSize = sizeof(ASGConfigInfo);
    // How many entries of stuVoiceList count; the array has 16 places.
    int32_t nVoiceListNum;
    ASGVoiceInfo stuVoiceList[16];
    ASGPassMode emPassMode;
    uint32_t nOpenDoorSpeed;
    uint32_t nPassTimeOut;
    uint32_t nCloseDelayTime;
    uint32_t nSecurityLevel;
    BOOL bSecondOpenEnable;
    uint32_t nSecondOpenTimeSec;
    BOOL bMemoryModeEnable;
    uint32_t nVolumeLevel;
    // Like the other members with a numbered type, checked against its range in Fields(), where
    // the limits must be kept in step with the notes above.
    ASGDirection emDirectionAfterPowerOff;
    ASGWorkMode emWorkMode;
    uint32_t nWorkModeTimeSec;
    ASGStartUpMode emStartUpMode;
    int32_t nMasterWingAngleAdjust;
    int32_t nSlaveWingAngleAdjust;
    ASGGateType emGateType;
    ASGChannelWidth emChannelWidth;
    uint32_t nGateMaterial;
    uint32_t nMemoryModeTimeSec;
    uint8_t byReserved[1016];
    // Held by the records here that are both read and sent; the capabilities, which are only read,
    // have none.
    Original original;
};
void Fields(Io& io, ASGConfigInfo& r);

// Each flag tells whether the gate has a setting. There is no reserve at the end, so another flag
// makes the record larger.
struct ASGConfigCapsInfo
{
    uint32_t dwSize = sizeof(ASGConfigCapsInfo);
    BOOL bSupportVoiceList;
    BOOL bSupportPassMode;
    BOOL bSupportOpenDoorSpeed;
    BOOL bSupportCloseDoorSpeed;
    BOOL bSupportPassTimeOut;
    BOOL bSupportCloseDelayTime;
    BOOL bSupportSecurityLevel;
    BOOL bSupportSecondOpenEnable;
    BOOL bSupportSecondOpenTimeSec;
    BOOL bSupportMemoryModeEnable;
    BOOL bSupportVolumeLevel;
    BOOL bSupportDirectionAfterPowerOff;
    BOOL bSupportWorkMode;
    BOOL bSupportWorkModeTimeSec;
    BOOL bSupportStartUpMode;
    BOOL bSupportMasterWingAngleAdjust;
    BOOL bSupportSlaveWingAngleAdjust;
    BOOL bSupportGateType;
    BOOL bSupportChannelWidth;
    BOOL bSupportGateMaterial;
};
void Fields(Io& io, ASGConfigCapsInfo& r);

// Only dwSize has an initialiser. Create the record with {} to have the flag start at 0; otherwise
// a local one holds a random value.
struct ASGClearStatisticsParam
{
    uint32_t dwSize = sizeof(ASGClearStatisticsParam);
    BOOL bClearPassNum;
};
void Fields(Io& io, ASGClearStatisticsParam& r);

using CASGManagerGetConfig = Request<"ASGManager.getConfig", None, ASGConfigInfo, Answer::Result>;
using CASGManagerSetConfig = Request<"ASGManager.setConfig", ASGConfigInfo, None, Answer::Result>;
using CASGManagerClearStatistics = Request<"ASGManager.clearStatistics", ASGClearStatisticsParam, None, Answer::Result>;
using CASGManagerGetConfigCaps = Request<"ASGManager.getConfigCaps", None, ASGConfigCapsInfo>;

}  // namespace kt::access
