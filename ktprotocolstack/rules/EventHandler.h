// What a device does when a rule fires or an alarm comes: its "EventHandler". These records take hundreds of kilobytes.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/SplitMode.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::rules {

struct ChannelMask  // channels 0 to 511; travels as a list of their numbers
{
    uint32_t dwWords[16];
};

inline constexpr const char* kPtzLinkTypes[] = {"None", "Preset",      "Tour",      "Pattern",
                                                "Zoom", "SingleScene", "QuickFocus"};
using PtzLinkType = Named<kPtzLinkTypes>;

struct RulePtzLink
{
    PtzLinkType emType;  // only a rule's handler sends those after "Pattern"
    int32_t nValues[4];
};

struct RulePtzLinks
{
    uint32_t nNum;
    RulePtzLink stuLinks[256];
};

struct RuleTitleText
{
    char szText[64];
    ShortPoint stuPoint;
    Point stuSize;
    Color stuFrontColor;
    Color stuBackColor;
    Original original;
};
void Fields(Io& io, RuleTitleText& r);

struct AlarmTitleText
{
    char szText[64];
    Point stuPoint;
    float fSize[2];
    Color stuFrontColor;
    Color stuBackColor;
};
void Fields(Io& io, AlarmTitleText& r);

template <class Title>
struct Titles
{
    uint32_t nNum;
    Title stuTitles[256];
};
template <class Title>
void Fields(Io& io, Titles<Title>& r)
{
    Convert(io, List{r.nNum, r.stuTitles, ArrayWhenEmpty});
}

struct RuleMonitorTour
{
    BOOL bEnable;
    SplitModeNumber nSplitMode;
    int32_t nChannels[256];
    uint32_t nChannelNum;
    Original original;
};
void Fields(Io& io, RuleMonitorTour& r);

struct RuleMonitorTours
{
    uint32_t nNum;
    RuleMonitorTour stuTours[256];
};
inline void Fields(Io& io, RuleMonitorTours& r)
{
    Convert(io, List{r.nNum, r.stuTours, ArrayWhenEmpty});
}

struct RuleMailDetail
{
    AttachmentType emAttachmentType;
    int32_t nMaxSize;
    int32_t nMaxTimeLength;
    Original original;
};
void Fields(Io& io, RuleMailDetail& r);

struct RuleDatabases
{
    uint32_t nNum;
    char szNames[64][64];
};
inline void Fields(Io& io, RuleDatabases& r)
{
    Convert(io, List{r.nNum, r.szNames, ArrayWhenEmpty});
}

inline constexpr NamedNumber kAccessOperations[] = {
    {"Auto", 1}, {"Open", 2}, {"Close", 3}, {"OpenAlways", 4}, {"CloseAlways", 5}};
using AccessOperation = Named<kAccessOperations, 0, NoCase | ElseKeep | ElseNothing>;

struct RuleAccessControls
{
    uint32_t nNum;
    AccessOperation emOperations[8];  // 0: none
};
void Fields(Io& io, RuleAccessControls& r);

inline constexpr const char* kTalkbackCallers[] = {"Device"};
using TalkbackCaller = Named<kTalkbackCallers, 0, NoCase | ElseKeep | ElseNothing>;
inline constexpr const char* kTalkbackProtocols[] = {"Cellular"};
using TalkbackProtocol = Named<kTalkbackProtocols, 0, NoCase | ElseKeep | ElseNothing>;

struct RuleTalkback
{
    BOOL bCallEnable;
    TalkbackCaller emCaller;
    TalkbackProtocol emCallProtocol;
    Original original;
};
void Fields(Io& io, RuleTalkback& r);

struct RulePSTNAlarmServer
{
    BOOL bNeedReport;
    uint32_t nDestinationNum;
    uint8_t byDestinations[8];
    Original original;
};
void Fields(Io& io, RulePSTNAlarmServer& r);

inline constexpr const char* kFlickerLights[] = {"WhiteLight", "RedBlueLight"};
using FlickerLight = Named<kFlickerLights>;

inline constexpr const char* kRuleLightLinks[] = {"Filcker", "KeepLighting"};
using RuleLightLink = Named<kRuleLightLinks>;

struct RuleLightingLink
{
    BOOL bEnable;
    FlickerLight emFlickerLightType;
    RuleLightLink emLightLinkType;
    float fFlickerInterval;
    int32_t nFlickerTimes;
    uint32_t nLightDuration;
    uint32_t nLightBright;
    QX_TimeSection stuWhiteLightSections[7][6];
    Original original;
};
void Fields(Io& io, RuleLightingLink& r);

inline constexpr const char* kTourSplits[] = {"Split1", "Split8"};
using TourSplit = Named<kTourSplits, -1, NoCase | ElseNothing>;

struct LinkedActions  // what both handlers have; a list that is present and empty is sent as []
{
    QX_WeekSchedule stuSchedule;  // always sent
    Given<ChannelMask> stuRecordChannels;
    Given<BOOL> bRecordEnable;
    Given<int32_t> nRecordLatch;
    Given<ChannelMask> stuAlarmOutChannels;
    Given<BOOL> bAlarmOutEnable;
    Given<int32_t> nAlarmOutLatch;
    Given<ChannelMask> stuExAlarmOutChannels;
    Given<BOOL> bExAlarmOutEnable;
    Given<BOOL> bPtzLinkEnable;
    Given<ChannelMask> stuTourChannels;
    Given<int32_t> nTourEnable;
    Given<TourSplit> emTourSplit;  // only a rule's handler sends it
    Given<ChannelMask> stuSnapshotChannels;
    Given<BOOL> bSnapshotEnable;
    Given<int32_t> nSnapshotPeriod;
    Given<int32_t> nSnapshotTimes;
    Given<BOOL> bTipEnable;
    Given<BOOL> bMailEnable;
    Given<BOOL> bMessageEnable;
    Given<BOOL> bBeepEnable;
    Given<BOOL> bVoiceEnable;
    Given<ChannelMask> stuMatrixChannels;
    Given<int32_t> nMatrixEnable;
    Given<int32_t> nDejitter;
    Given<BOOL> bLogEnable;
    Given<int32_t> nDelay;
    Given<int32_t> nOnVideoMessageEn;
    Given<BOOL> bMMSEnable;
    Given<int32_t> nMessageToNetEnable;
    Given<BOOL> bSnapshotTitleEnable;
    Given<RulePtzLinks> stuPtzLinks;
    Given<RuleMailDetail> stuMailDetail;
    Given<BOOL> bVideoTitleEnable;
    Given<RuleMonitorTours> stuMonitorTours;
    Given<RuleDatabases> stuDatabases;
    Given<char[1024]> szJpegSummary;
    Given<int32_t> nFlashEnable;
    Given<int32_t> nFlashLatch;
    Given<char[260]> szAudioFileName;
    Given<BOOL> bAlarmBellEnable;
    Given<BOOL> bAccessControlEnable;
    Given<RuleAccessControls> stuAccessControls;
    Given<RuleTalkback> stuTalkback;
    Given<RulePSTNAlarmServer> stuPSTNAlarmServer;
    Given<int32_t> nAlarmBellLatch;
    Given<uint32_t> nVoicePlayTimes;
    Given<uint32_t> nVoiceLinkTime;
    Given<int32_t> nBeepTime;
};

struct RuleEventHandler : LinkedActions
{
    int32_t nVideoChannelNum;  // only read, like the number of outputs
    int32_t nAlarmOutNum;

    Given<int32_t> nPlayTimes;
    Given<int32_t> nReboot;
    Given<Titles<RuleTitleText>> stuSnapshotTitles;
    Given<Titles<RuleTitleText>> stuVideoTitles;
    Given<RuleLightingLink> stuLightingLink;
    uint32_t nReserved[512];
    Original original;
};
void Fields(Io& io, RuleEventHandler& r);
bool PackRuleEventHandler(const RuleEventHandler* record, Value& eventHandler);
inline constexpr auto ParseRuleEventHandler = &ParseRecord<RuleEventHandler>;

struct AlarmEventHandler : LinkedActions  // only written
{
    Given<Titles<AlarmTitleText>> stuSnapshotTitles;
    Given<Titles<AlarmTitleText>> stuVideoTitles;
    Given<uint16_t> nScheduleID;
    Given<int32_t> nAlarmOutTime;
};
bool PackAlarmEventHandler(const AlarmEventHandler* record, Value& eventHandler);

struct AlarmOutLinkage
{
    BOOL bAlarmOutEnable;
    BOOL bAlarmBellEnable;
    int32_t nChannelNum;  // negative: the outputs stay as they are
    int32_t nChannels[256];
};
void Fields(Io& io, AlarmOutLinkage& r);
void PackAlarmOutLinkage(const AlarmOutLinkage* record, Value& linkage);

}  // namespace kt::rules
