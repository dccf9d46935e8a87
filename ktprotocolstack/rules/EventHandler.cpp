#include "ktprotocolstack/rules/EventHandler.h"

#include <algorithm>

#include "Utils/Log.h"

namespace kt::rules {

constexpr size_t kBasicPtzLinks = PtzLinkType("Pattern") + 1;

enum class Empty
{
    Absent,
    Null,
    Array,  // and a missing list is read as an empty one
};

struct Mask
{
    Given<ChannelMask>& given;
    Empty empty;
};

static void Convert(Io& at, const Mask& mask)
{
    uint32_t(&words)[16] = mask.given.value.dwWords;
    if (at.reads) {
        const Value& list = at.In();
        if (mask.empty == Empty::Array ? !list.isArray() : list.isNull()) return;
        mask.given.bPresent = 1;
        const uint32_t size = list.isArray() ? std::min<uint32_t>(list.size(), 512) : 0;
        for (uint32_t i = 0; i < size; ++i) {
            const int channel = list[i].asInt();
            if (channel >= 0 && channel < 512) words[channel / 32] |= 1u << channel % 32;
        }
    } else if (mask.given.bPresent) {
        if (mask.empty != Empty::Absent || at.IsWhole())
            at.Out() = mask.empty == Empty::Null ? Value() : Value(arrayValue);
        for (uint32_t channel = 0, i = 0; channel < 512; ++channel)
            if (words[channel / 32] >> channel % 32 & 1) at.Out()[i++] = channel;
    }
}

template <class T>
struct Listed  // a missing list is an empty one, any other value is none
{
    Given<T>& given;
};
template <class T>
Listed(Given<T>&) -> Listed<T>;
template <class T>
static void Convert(Io& at, const Listed<T>& list)
{
    if (at.reads && !at.In().isArray()) return;
    if (at.reads) list.given.bPresent = 1;
    if (list.given.bPresent) Convert(at, list.given.value);
}

// Switches that are numbers in one direction.
template <class Sent>
static void Switch(Io& io, const char* key, Given<int32_t>& given, bool readsNumber = false)
{
    if (!io.reads) {
        if (given.bPresent) io(key, Sent{given.value});
        return;
    }
    const Value& value = io.In()[key];
    if (value.isNull()) return;
    given.bPresent = 1;
    given.value = readsNumber ? value.asInt() : value.asBool();
}

// Links of other types keep their places.
static void PtzLinks(Io& io, Given<RulePtzLinks>& given, size_t types)
{
    RulePtzLinks& links = given.value;
    if (io.reads) {
        const Value& list = io.In()["PtzLink"];
        if (!list.isArray()) return;
        given.bPresent = 1;
        links.nNum = std::min<uint32_t>(list.size(), 256);
        for (uint32_t i = 0; i < links.nNum; ++i) {
            const Value& link = list[i];
            if (link.isNull() || !link.isArray() || link.size() != 5) continue;
            Read(link[0u], Names{links.stuLinks[i].emType, 0, NoCase});
            for (uint32_t j = 0; j < 4; ++j) links.stuLinks[i].nValues[j] = link[j + 1].asInt();
        }
    } else if (given.bPresent) {
        Value list(arrayValue);
        for (uint32_t i = 0; i < std::min(links.nNum, 256u); ++i) {
            const RulePtzLink& link = links.stuLinks[i];
            if (size_t(link.emType.value) >= types) continue;
            Value& sent = list[i];
            sent[0] = link.emType.Name();
            for (uint32_t j = 0; j < 4; ++j) sent[j + 1] = link.nValues[j];
        }
        if (links.nNum == 0 || list.size() > 0) io.Out()["PtzLink"].swap(list);
    }
}

void Fields(Io& io, RuleTitleText& r)
{
    io("Text", r.szText)("Point", r.stuPoint)("Size", r.stuSize);
    io("FrontColor", r.stuFrontColor)("BackColor", r.stuBackColor);
}

void Fields(Io& io, AlarmTitleText& r)
{
    io("Text", r.szText)("Point", r.stuPoint)("Size", r.fSize);
    io("FrontColor", r.stuFrontColor)("BackColor", r.stuBackColor);
}

void Fields(Io& io, RuleMonitorTour& r)
{
    io("Enable", r.bEnable)("Channels", List{r.nChannelNum, r.nChannels, ArrayWhenEmpty});
    std::string split;
    if (!io.reads) {
        if (GetSplitModeName(r.nSplitMode, split)) io.Out()["Split"] = split;
    } else if (const Value& value = io.In()["Split"]; value.isString()) {
        ParseSplitModeName(value.asCString(), &r.nSplitMode);
    }
}

void Fields(Io& io, RuleMailDetail& r)
{
    io("AttachmentType", r.emAttachmentType);
    io("MaxSize", r.nMaxSize)("MaxTimeLength", r.nMaxTimeLength);
}

void Fields(Io& io, RuleAccessControls& r)
{
    const auto operation = [](Io& at, AccessOperation& type) {
        if (at.reads && at.In().isNull())
            type = 0;
        else if (!at.reads && type == 0)
            at.Out()["Operation"] = Value();
        else
            at("Operation", type);
    };
    Convert(io, Each(r.nNum, r.emOperations, operation, ArrayWhenEmpty));
}

void Fields(Io& io, RuleTalkback& r)
{
    if (!io.reads) io.Out()["Caller"] = io.Out()["CallProtocol"] = Value();  // null stands for what has no name
    io.IfPresent("CallEnable", r.bCallEnable).IfPresent("Caller", r.emCaller);
    io.IfPresent("CallProtocol", r.emCallProtocol);
}

void Fields(Io& io, RulePSTNAlarmServer& r)
{
    io.IfPresent("NeedReport", r.bNeedReport);
    io.IfArray("Destination", List{r.nDestinationNum, r.byDestinations, ArrayWhenEmpty});
}

void Fields(Io& io, RuleLightingLink& r)
{
    io("Enable", r.bEnable)("FilckerLightType", r.emFlickerLightType);
    io("LightLinkType", r.emLightLinkType)("FilckerIntevalTime", r.fFlickerInterval);
    io("FilckerTimes", r.nFlickerTimes)("LightDuration", r.nLightDuration)("LightBright", r.nLightBright);
    io.IfPresent("WhiteLightTimeSection", r.stuWhiteLightSections);
}

static void Shared(Io& io, LinkedActions& r)
{
    if (io.reads) r.bRecordEnable = r.bAlarmOutEnable = {1, 0};  // also when the device does not say
    io.IfArray("TimeSection", r.stuSchedule);
    io("RecordChannels", Mask{r.stuRecordChannels, Empty::Array})("RecordEnable", r.bRecordEnable);
    io("RecordLatch", r.nRecordLatch)("AlarmOutChannels", Mask{r.stuAlarmOutChannels, Empty::Array});
    io("AlarmOutEnable", r.bAlarmOutEnable)("AlarmOutLatch", r.nAlarmOutLatch);
    io("ExAlarmOutChannels", Mask{r.stuExAlarmOutChannels, Empty::Array})("ExAlarmOutEnable", r.bExAlarmOutEnable);
    io("PtzLinkEnable", r.bPtzLinkEnable)("SnapshotChannels", Mask{r.stuSnapshotChannels, Empty::Array});
    io("SnapshotEnable", r.bSnapshotEnable)("SnapshotPeriod", r.nSnapshotPeriod)("SnapshotTimes", r.nSnapshotTimes);
    io("TipEnable", r.bTipEnable)("MailEnable", r.bMailEnable)("MessageEnable", r.bMessageEnable);
    io("BeepEnable", r.bBeepEnable)("VoiceEnable", r.bVoiceEnable)("Dejitter", r.nDejitter);
    Switch<FlagOne>(io, "MatrixEnable", r.nMatrixEnable, true);
    io("LogEnable", r.bLogEnable)("Delay", r.nDelay)("MMSEnable", r.bMMSEnable);
    io("SnapshotTitleEnable", r.bSnapshotTitleEnable)("MailDetail", r.stuMailDetail);
    io("VideoTitleEnable", r.bVideoTitleEnable)("MonitorTour", Listed{r.stuMonitorTours})("DB", r.stuDatabases);
    io("JpegSummary", r.szJpegSummary)("FlashLatch", r.nFlashLatch)("AlarmBellEnable", r.bAlarmBellEnable);
    io("AccessControlEnable", r.bAccessControlEnable)("AccessControls", Listed{r.stuAccessControls});
    io("Talkback", r.stuTalkback)("PSTNAlarmServer", r.stuPSTNAlarmServer)("AlarmBellLatch", r.nAlarmBellLatch);
}

static void Voice(Io& io, LinkedActions& r)
{
    io("AudioFileName", r.szAudioFileName)("PlayTimes", r.nVoicePlayTimes)("LinkTime", r.nVoiceLinkTime);
}

static void LogAlarmOutputs(const Value& channels)
{
    for (uint32_t i = 0; i < channels.size(); ++i) LOG_INFO("mask:%d", channels[i].asInt());
    for (uint32_t i = 0; i < channels.size(); ++i) LOG_INFO("information:%d, ", channels[i].asInt());
}

void Fields(Io& io, RuleEventHandler& r)
{
    Shared(io, r);
    io("TourChannels", Mask{r.stuTourChannels, Empty::Null})("MatrixChannels", Mask{r.stuMatrixChannels, Empty::Null});
    Switch<OneOrZero>(io, "TourEnable", r.nTourEnable);
    Switch<Flag>(io, "MessageToNetEnable", r.nMessageToNetEnable, true);
    Switch<Flag>(io, "FlashEnable", r.nFlashEnable);
    PtzLinks(io, r.stuPtzLinks, std::size(kPtzLinkTypes));
    io("SnapshotTitle", Listed{r.stuSnapshotTitles})("VideoTitle", Listed{r.stuVideoTitles});
    Switch<Flag>(io, "OnVideoMessageEn", r.nOnVideoMessageEn);
    io("LightingLink", r.stuLightingLink)("TourSplit", r.emTourSplit)("Voice", As<&Voice>(r));
    io("nPlayTimes", r.nPlayTimes)("Reboot", r.nReboot);
    if (io.reads) {
        io.IfPresent("SDK_RecordChannel", r.nVideoChannelNum).IfPresent("SDK_AlarmOutChannel", r.nAlarmOutNum);
        io("BeepTime", r.nBeepTime);
    } else if (r.bBeepEnable.bPresent || r.nBeepTime.bPresent) {
        io("BeepTime", r.nBeepTime.value);
    }
}

bool PackRuleEventHandler(const RuleEventHandler* record, Value& eventHandler)
{
    if (!record) return true;
    Write(eventHandler, *record);
    if (record->stuAlarmOutChannels.bPresent) LogAlarmOutputs(std::as_const(eventHandler)["AlarmOutChannels"]);
    return true;
}

static void WriteAlarmEventHandler(Io& io, AlarmEventHandler& r)
{
    Shared(io, r);
    io("TourChannels", Mask{r.stuTourChannels, Empty::Absent});
    io("MatrixChannels", Mask{r.stuMatrixChannels, Empty::Absent});
    Switch<FlagOne>(io, "TourEnable", r.nTourEnable);
    Switch<FlagOne>(io, "OnVideoMessageEn", r.nOnVideoMessageEn);
    Switch<FlagOne>(io, "MessageToNetEnable", r.nMessageToNetEnable);
    Switch<FlagOne>(io, "FlashEnable", r.nFlashEnable);
    PtzLinks(io, r.stuPtzLinks, kBasicPtzLinks);
    io("SnapshotTitle", Listed{r.stuSnapshotTitles})("VideoTitle", Listed{r.stuVideoTitles})("Voice", As<&Voice>(r));
    io("ScheduleID", r.nScheduleID)("AlarmOutTime", r.nAlarmOutTime)("BeepTime", r.nBeepTime);
}

bool PackAlarmEventHandler(const AlarmEventHandler* record, Value& eventHandler)
{
    if (!record) return true;
    Io io = Io::Writer(eventHandler);
    WriteAlarmEventHandler(io, const_cast<AlarmEventHandler&>(*record));  // a list that writes changes nothing
    return true;
}

void Fields(Io& io, AlarmOutLinkage& r)
{
    io("AlarmOutEnable", r.bAlarmOutEnable)("AlarmBellEnable", r.bAlarmBellEnable);
    const unsigned empty = r.nChannelNum == 0 ? unsigned(ArrayWhenEmpty) : 0;
    io("AlarmOutChannels", List{r.nChannelNum, r.nChannels, NegativeIsNone | empty});
}

void PackAlarmOutLinkage(const AlarmOutLinkage* record, Value& linkage)
{
    if (record) Write(linkage, *record);
}

}  // namespace kt::rules
