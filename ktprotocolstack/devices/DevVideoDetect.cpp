#include "ktprotocolstack/devices/DevVideoDetect.h"

#include "Utils/ParamConvert.h"

namespace kt::devices {

void Fields(Io& io, SmartMotionCaps& r)
{
    io("Support", r.bSupport)("SmartType", List{r.nTypeNum, r.emTypes});
}

void Fields(Io& io, VideoDetectCaps& r)
{
    Io caps = io.At("caps");
    caps("SupportBlind", r.nSupportBlind)("SupportLoss", r.nSupportLoss)("SupportMotion", r.nSupportMotion);
    caps("MotionResult", r.nMotionResult)("MotionColumns", r.nMotionColumns)("MotionRows", r.nMotionRows);
    caps("MotionDetectWindow", r.nMotionDetectWindow)("BlindColumns", r.nBlindColumns)("BlindRows", r.nBlindRows);
    caps("BlindDetectWindow", r.nBlindDetectWindow)("PositionDetect", r.nPositionDetect);
    caps("DetectVersion", List{r.nDetectVersionNum, r.emDetectVersions});
    caps("BlindDetectVersion", List{r.nBlindDetectVersionNum, r.emBlindDetectVersions});
    if (io.reads) r.bMotionLinkPtzPreset = 1;  // unless the device denies it
    caps.IfBool("MotionLinkPtzPreset", r.bMotionLinkPtzPreset)("MotionLinkPtzTour", r.nMotionLinkPtzTour);
    caps("MotionLinkPtzPattern", r.nMotionLinkPtzPattern)("UnFocusDetect", r.nUnFocusDetect);
    caps("AlarmDetect", r.nAlarmDetect)("SupportMovedDetect", r.nSupportMovedDetect);
    caps.IfPresent("SmartMotion", r.stuSmartMotion);
}

void Fields(Io& io, MotionWindow& r)
{
    io("id", r.nId)("threshold", r.nThreshold);
}

void Fields(Io& io, MotionDataInfo& r)
{
    constexpr int kColumns = 22;
    io("data", List{r.nWindowNum, r.stuWindows});
    if (io.reads) r.nColumnNum = kColumns;
    io("Region", Each(r.nRowNum, r.byCells, [](Io& at, uint8_t(&row)[32]) {
           uint32_t mask = 0;  // the first column is the highest bit
           for (int i = 0; i < kColumns; ++i) mask |= uint32_t(row[i] != 0) << (kColumns - 1 - i);
           Convert(at, mask);
           for (int i = 0; at.reads && i < kColumns; ++i) row[i] = mask >> (kColumns - 1 - i) & 1;
       }));
}

void CopyVideoDetectCaps(const VideoDetectCaps* from, VideoDetectCaps* to)
{
    using T = VideoDetectCaps;
    CopyFields(from, to, &T::nSupportBlind, &T::nSupportLoss, &T::nSupportMotion, &T::nMotionResult, &T::nMotionColumns,
               &T::nMotionRows, &T::nMotionDetectWindow, &T::nBlindColumns, &T::nBlindRows, &T::nBlindDetectWindow,
               &T::nPositionDetect, &T::nDetectVersionNum, &T::emDetectVersions, &T::nBlindDetectVersionNum,
               &T::emBlindDetectVersions, &T::bMotionLinkPtzPreset, &T::nMotionLinkPtzTour, &T::nMotionLinkPtzPattern,
               &T::nUnFocusDetect, &T::nAlarmDetect, &T::nSupportMovedDetect, &T::stuSmartMotion);
}

void Fields(Io& io, VideoDetectParam& r)
{
    io("channel", r.nChannel);
}

void CopyVideoDetectParam(const VideoDetectParam* from, VideoDetectParam* to)
{
    using T = VideoDetectParam;
    CopyFields(from, to, &T::nChannel);
}

}  // namespace kt::devices
