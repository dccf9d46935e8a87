#include "ktprotocolstack/settings/PirDetect.h"

#include <algorithm>

namespace kt::settings {

constexpr int32_t kColumns = 22;

// A row travels as a number whose lowest bit is the last column.
static void ConvertRegion(Io& io, CFG_PIR_DETECT_WINDOW& r)
{
    if (io.reads) {
        r.nRegionRow = int32_t(std::min(io.In().size(), 32u));
        r.nRegionCol = kColumns;
    }
    if (io.IsWhole()) io.Out() = Value(arrayValue);
    const int32_t columns = std::clamp(r.nRegionCol, 0, 32);
    for (int32_t row = 0; row < std::min(r.nRegionRow, 32); ++row) {
        Io at = io.Element(uint32_t(row));
        uint32_t bits = at.reads ? at.In().asUInt() : 0;
        for (int32_t i = 0; i < columns; ++i) {
            const uint32_t bit = 1u << (columns - i - 1);
            if (at.reads)
                r.byRegion[row][i] = (bits & bit) != 0;
            else if (r.byRegion[row][i] == 1)
                bits |= bit;
        }
        if (!at.reads) at.Out() = bits;
    }
}

void Fields(Io& io, CFG_PIR_DETECT_WINDOW& r)
{
    io("Id", r.nId)("Name", r.szName)("Threshold", r.nThreshold)("Sensitive", r.nSensitive);
    if (io.Has("Region")) io.IfArray("Region", As<&ConvertRegion>(r));
}

void Fields(Io& io, CFG_LIGHTING_LINK_INFO& r)
{
    io("Enable", r.bEnable)("LightLinkType", r.emLightLinkType);
    io("FilckerIntevalTime", r.nFilckerIntevalTime)("LightDuration", r.nLightDuration);
    io("WhiteLightTimeSection", r.stuWhiteLightTimeSection);
}

static void LinkMembers(Io& io, CFG_PIR_DETECT_INFO& r)
{
    io.IfPresent("LightingLink", r.stuLightingLink)("TimeSection", r.stuTimeSection);
    io("RecordEnable", r.bRecordEnable)("AlarmOutEnable", r.bAlarmOutEnable)("SnapshotEnable", r.bSnapshotEnable);
    io("MailEnable", r.bMailEnable)("AlarmBellEnable", r.bAlarmBellEnable)("LogEnable", r.bLogEnable);
    io("RecordChannels", List{r.nRecordChannelNum, r.nRecordChannels})("RecordLatch", r.nRecordLatch);
    io("AlarmOutChannels", List{r.nAlarmOutChannelNum, r.nAlarmOutChannels})("AlarmOutLatch", r.nAlarmOutLatch);
    io("SnapshotChannels", List{r.nSnapshotChannelNum, r.nSnapshotChannels});
    io("AlarmBellLatch", r.nAlarmBellLatch)("Dejitter", r.nDejitter);
}

void Fields(Io& io, CFG_PIR_DETECT_INFO& r)
{
    io.IfPresent("Enable", r.bEnable).IfPresent("PirLink", As<&LinkMembers>(r));
    if (io.Has("DetectWindow")) io.IfArray("DetectWindow", List{r.nDetectWindowNum, r.stuDetectWindow, NegativeIsNone});
}

void Fields(Io& io, PirDetectGetParam& r)
{
    io("channel", r.nChannel);
}

void Fields(Io& io, PirDetectGetInfo& r)
{
    io("config", r.stuConfig)("configEx", List{r.nConfigExNum, r.stuConfigEx});
}

void Fields(Io& io, PirDetectSetParam& r)
{
    io("channel", r.nChannel)("config", r.stuConfig)("configEx", List{r.nConfigExNum, r.stuConfigEx});
}

}  // namespace kt::settings
