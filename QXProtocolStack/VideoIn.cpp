#include "QXProtocolStack/VideoIn.h"

#include "QXProtocolStack/CopiedParts.h"
#include "QXProtocolStack/Texts.h"

namespace QX_QORLIX {

static constexpr NamedNumber kSignalFormats[] = {{"Inside", 1}, {"BT656", 2},   {"720p", 4}, {"1080p", 8},
                                                 {"1080i", 16}, {"1080sF", 32}, {"1_3M", 64}};

void Fields(Io& io, VideoInCapsInfo& caps)
{
    if (io.reads && !io.In().isObject()) {
        caps.dwSize = 0;
        return;
    }
    io("MaxWidth", caps.nMaxWidth);
    io("MaxHeight", caps.nMaxHeight);
    io("LadenBitrate", caps.nLadenBitrate);
    io("HorizontalBinning", caps.nHorizontalBinning);
    io("VerticalBinning", caps.nVerticalBinning);
    io("DownScaling", Flag{caps.bDownScaling});
    io("UpScaling", Flag{caps.bUpScaling});
    io("Exposure", caps.nExposure);
    io("Backlight", Flag{caps.bBacklight});
    io("DayNightColor", Flag{caps.bDayNightColor});
    io("Mirror", Flag{caps.bMirror});
    io("Flip", Flag{caps.bFlip});
    io("WhiteBalance", caps.nWhiteBalance);
    io("Gain", Flag{caps.bGain});
    io("GainAuto", Flag{caps.bGainAuto});
    io("CoverCount", caps.nCoverCount);
    io("CoverType", caps.nCoverType);
    io("TitleCount", caps.nTitleCount);
    io("Iris", Flag{caps.bIris});
    io("IrisAuto", Flag{caps.bIrisAuto});
    io("InfraRed", Flag{caps.bInfraRed});
    io("SetColor", Flag{caps.bSetColor});
    io("FormatCount", caps.bFormatCount);
    if (io.reads) caps.bFormatCount = caps.bFormatCount != 0;
    io("Rotate90", Flag{caps.bRotate90});
    if (io.reads) caps.nSignalFormats = uint32_t(ParseNameFlags(io.In()["SignalFormats"], kSignalFormats));
    io("SyncChipChannels", Flag{caps.bSyncChipChannels});
    io("ChipID", caps.nChipID);
    io("MultiOptions", Flag{caps.bMultiOptions});
    io("SnapshotExposure", Flag{caps.bSnapshotExposure});
    io("LimitedAutoExposure", Flag{caps.bLimitedAutoExposure});
    io("CustomManualExposure", Flag{caps.bCustomManualExposure});
    io("ExternalSyncInput", Flag{caps.bExternalSyncInput});
    io("ReferenceLevel", Flag{caps.bReferenceLevel});
    io("FlashAdjust", Flag{caps.bFlashAdjust});
    io("IRCUT", Flag{caps.bIRCUT});
    io("NightOptions", Flag{caps.bNightOptions});
    io("MinExposureTime", caps.nMinExposureTime);
    io("MaxExposureTime", caps.nMaxExposureTime);
    io("WideDynamicRange", caps.nWideDynamicRange);
    io("GlareInhibition", caps.nGlareInhibition);
    io("ExposureMode", caps.nExposureMode);
    io("DoubleExposure", caps.nDoubleExposure);
    io("MinExposureTime1", caps.nMinExposureTime1);
    io("MaxExposureTime1", caps.nMaxExposureTime1);
    io("UTC", caps.nUTC);
    io("Version", caps.nVersion);
    io("MeteringRegionCount", caps.nMeteringRegionCount);
    io("AutoSyncPhase", Flag{caps.bAutoSyncPhase});
    io("BrightnessCompensation", Flag{caps.bBrightnessCompensation});
}

void CopyChannelCountInfo(const QX_ChannelCountInfo* from, QX_ChannelCountInfo* to)
{
    using T = QX_ChannelCountInfo;
    CopyFields(from, to, &T::nVideoInputNum, ElementOf<0>(&T::nFurtherNums), ElementOf<1>(&T::nFurtherNums));
}

}  // namespace QX_QORLIX
