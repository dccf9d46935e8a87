// The device's video inputs.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixState.h"

namespace QX_QORLIX {

using CReqVideoInInstance = Instance<"devVideoInput.factory.instance", Member<"channel", int32_t>>;
using CReqVideoInDestroy = Request<"devVideoInput.destroy">;
using CReqVideoInCollect = Request<"devVideoInput.factory.getCollect", None, Member<"channels", int32_t>>;

struct VideoInCapsInfo
{
    uint32_t dwSize;  // 0 when the device reports nothing
    int32_t nMaxWidth;
    int32_t nMaxHeight;
    uint32_t nLadenBitrate;
    int32_t nHorizontalBinning;
    int32_t nVerticalBinning;
    int32_t bDownScaling;
    int32_t bUpScaling;
    int32_t nExposure;
    int32_t bBacklight;
    int32_t bDayNightColor;
    int32_t bMirror;
    int32_t bFlip;
    int32_t nWhiteBalance;
    int32_t bGain;
    int32_t bGainAuto;
    int32_t nCoverCount;
    int32_t nCoverType;
    int32_t nTitleCount;
    int32_t bIris;
    int32_t bIrisAuto;
    int32_t bInfraRed;
    int32_t bSetColor;
    int32_t bFormatCount;
    int32_t bRotate90;
    uint32_t nSignalFormats;  // 1: "Inside", 2: "BT656", 4: "720p" and so on
    int32_t bSyncChipChannels;
    uint32_t nChipID;
    int32_t bMultiOptions;
    int32_t bSnapshotExposure;
    int32_t bLimitedAutoExposure;
    int32_t bCustomManualExposure;
    int32_t bExternalSyncInput;
    int32_t bReferenceLevel;
    int32_t bFlashAdjust;
    int32_t bIRCUT;
    int32_t bNightOptions;
    int32_t nMinExposureTime;
    int32_t nMaxExposureTime;
    int32_t nWideDynamicRange;
    int32_t nGlareInhibition;
    int32_t nExposureMode;
    int32_t nDoubleExposure;
    int32_t nMinExposureTime1;
    int32_t nMaxExposureTime1;
    uint32_t nUTC;
    int32_t nVersion;
    int32_t nMeteringRegionCount;
    int32_t bAutoSyncPhase;
    int32_t bBrightnessCompensation;
};
static_assert(sizeof(VideoInCapsInfo) == 200);
void Fields(Io& io, VideoInCapsInfo& caps);
using CReqVideoInCaps = Request<"devVideoInput.getCaps", None, Member<"caps", VideoInCapsInfo>>;

void CopyChannelCountInfo(const QX_ChannelCountInfo* from, QX_ChannelCountInfo* to);

}  // namespace QX_QORLIX
