// The device's event manager: what events are linked to, at which indexes they are active, and events that are sent to
// a device. The subscription to events is in ListenEvent.h.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::events {

using CReqEventManagerInstance = Instance<"eventManager.factory.instance">;
using CReqEventManagerDestroy = Request<"eventManager.destroy">;

// ---- sending an event to a device ----

enum class ToldEvent : int32_t
{
    AlarmLocal = 8565,          // an AlarmLocalEventInfo
    DravoServiceAlarm = 8615,   // a DravoServiceAlarmEventInfo
    CardRecord = 12686,         // a CardRecordInfo
    AlarmNet = 12722,           // an IndexedEventInfo
    VideoMotion = 12812,        // an IndexedEventInfo
    WideViewRegion = 12813,     // a WideViewRegionEventInfo
    ApkInstallRequest = 13142,  // an ApkInstallRequestInfo
};

inline constexpr const char* kCardSaveFlags[] = {"", "mark", "save"};
using CardSaveFlag = Named<kCardSaveFlags, 0, ZeroIsEmpty | ElseNothing>;

struct CardRecordInfo
{
    uint32_t dwSize = sizeof(CardRecordInfo);
    int32_t bNotStarted;  // 0 "Start", 1 "Stop", as in the other records
    int32_t nIndex;
    uint32_t nFieldNum;
    char szField[16][256];
    CardSaveFlag emSaveFlag;
};

struct IndexedEventInfo
{
    uint32_t dwSize = sizeof(IndexedEventInfo);
    int32_t bNotStarted;
    int32_t nIndex;
};

struct ApkInstallRequestInfo
{
    uint32_t dwSize = sizeof(ApkInstallRequestInfo);
    char szApkPath[128];
};

struct NotifyEventParam
{
    uint32_t dwSize = sizeof(NotifyEventParam);
    ToldEvent emKind;
    const void* pRecord;  // allocated by the caller, of the type that ToldEvent names
};
bool Fields(Io& io, NotifyEventParam& event);  // only written

struct DravoServiceAlarmEventInfo;  // SiteEvents.h
struct WideViewRegionEventInfo;     // TransitEvents.h
void CopyNotifyEventParam(const NotifyEventParam* from, NotifyEventParam* to);
void CopyCardRecordInfo(const CardRecordInfo* from, CardRecordInfo* to);
void CopyIndexedEventInfo(const IndexedEventInfo* from, IndexedEventInfo* to);
void CopyWideViewRegionEventInfo(const WideViewRegionEventInfo* from, WideViewRegionEventInfo* to);
void CopyApkInstallRequestInfo(const ApkInstallRequestInfo* from, ApkInstallRequestInfo* to);
void CopyDravoServiceAlarmEventInfo(const DravoServiceAlarmEventInfo* from, DravoServiceAlarmEventInfo* to);  // whole

using CReqEventNotifyEvent = Request<"eventManager.notify", NotifyEventParam, None, Answer::Result>;

// ---- confirming events ----

inline constexpr const char* kConfirmedEvents[] = {"AlarmLocal", "AlarmExtended",   "TemperatureAlarm",
                                                   "Emergency",  "RCEmergencyCall", "All"};
using ConfirmedEvent = Named<kConfirmedEvents, 0, ElseNothing>;

struct ConfirmEventParam
{
    uint32_t dwSize = sizeof(ConfirmEventParam);
    int32_t nIndex;
    ConfirmedEvent emCode;
    const char* pszPassword;
    int32_t bUseAlarmCode;  // 1: nAlarmCode says which event, not emCode
    int32_t nAlarmCode;
};
static_assert(sizeof(ConfirmEventParam) == 32);
void CopyConfirmEventParam(const ConfirmEventParam* from, ConfirmEventParam* to);

// A confirmation with a password uses another method.
class CReqEventConfirmEvent : public IREQ
{
public:
    CReqEventConfirmEvent() : IREQ("eventManager.confirmEvent") {}

    bool HasPassword() const { return in.pszPassword != nullptr; }
    char* Serialize(int* length) override;

    ConfirmEventParam in{};
    bool plainPassword = false;  // sent as it is, not as a digest

protected:
    bool PackParams(Value& root) override;
    bool ParseResult(const Value& answer) override { return answer["result"].asBool(); }
};

struct EventReceiptInput
{
    uint32_t dwSize = sizeof(EventReceiptInput);
    uint32_t dwEventID;
};
void Fields(Io& io, EventReceiptInput& input);
void CopyEventReceiptInput(const EventReceiptInput* from, EventReceiptInput* to);

using CReqEventManagerReceipt = Request<"eventManager.receipt", EventReceiptInput>;

struct EventResetParams
{
    std::string strCode;
    std::string strName;  // not sent
    int32_t nIndex;
};
bool Fields(Io& io, EventResetParams& params);  // false without a code

using CReqEventReset = Request<"eventManager.reset", EventResetParams>;

// ---- what events can be linked to ----

inline constexpr const char* kLinkKinds[] = {"",
                                             "default",
                                             "TimeSectionEnable",
                                             "RecordEnable",
                                             "RecordCloudEnable",
                                             "AlarmOutEnable",
                                             "PtzLinkEnable",
                                             "SnapshotEnable",
                                             "SnapshotCloudEnable",
                                             "MailEnable",
                                             "BeepEnable",
                                             "DejitterEnable",
                                             "TipEnable",
                                             "MonitorTourEnable",
                                             "MMSEnable",
                                             "SupportAlarmBell",
                                             "SupportAccessControl",
                                             "SipCallEnable",
                                             "SupportAlarmServer",
                                             "SupportPtzLinkDelay",
                                             "SupportPSTNAlarmServer",
                                             "SupportICR",
                                             "BeepTime",
                                             "DejitterRange",
                                             "AlarmOutLatch",
                                             "RecordLatch",
                                             "VoiceEnable",
                                             "LogEnable",
                                             "SupportLightControl",
                                             "SupportVideoMatrix"};
using LinkKind = Named<kLinkKinds>;

inline constexpr const char* kEventKinds[] = {"",
                                              "CrossLineDetection",
                                              "CrossRegionDetection",
                                              "TakenAwayDetection",
                                              "LeftDetection",
                                              "ParkingDetection",
                                              "WanderDetection",
                                              "MoveDetection",
                                              "FaceDetection",
                                              "RetrogradeDetection",
                                              "NumberStat",
                                              "TrafficJunction",
                                              "RioterDetection",
                                              "AlarmLocal",
                                              "VideoMotion",
                                              "VideoBlind",
                                              "AudioDetect",
                                              "AudioAnomaly",
                                              "AudioMutation",
                                              "SceneChange",
                                              "VideoUnFocus",
                                              "StorageLowSpace",
                                              "StorageFailure",
                                              "LoginFailure",
                                              "StorageNotExist",
                                              "IPConflict",
                                              "NetAbort",
                                              "HotPlug",
                                              "StorageFormat",
                                              "EmergencyRecordPull"};
using EventKind = Named<kEventKinds>;

struct EventLinkRequest
{
    uint32_t dwSize = sizeof(EventLinkRequest);
    int32_t nCodeNum;
    EventKind emCodes[8];
};
void Fields(Io& io, EventLinkRequest& request);

struct EventLinkAnswer
{
    uint32_t dwSize = sizeof(EventLinkAnswer);
    LinkKind emLinks[8][16];  // a row for each code
};
void Fields(Io& io, EventLinkAnswer& answer);

struct RemoteEventLinkRequest
{
    uint32_t dwSize = sizeof(RemoteEventLinkRequest);
    int32_t nChannel;
    int32_t nCodeNum;
    EventKind emCodes[8];
};
void Fields(Io& io, RemoteEventLinkRequest& request);

struct RemoteEventLinkItem
{
    LinkKind emLinks[16];
    int32_t nLinkNum;
};
void Convert(Io& at, RemoteEventLinkItem& item);

struct RemoteEventLinkAnswer
{
    uint32_t dwSize = sizeof(RemoteEventLinkAnswer);
    int32_t nItemNum;
    RemoteEventLinkItem stuItems[8];
};
void Fields(Io& io, RemoteEventLinkAnswer& answer);

using CReqEventManagerGetEventLink = Request<"eventManager.getEventLink", EventLinkRequest, EventLinkAnswer>;
using CReqRemoteEventManagerGetEventLink =
    Request<"RemoteEventManager.getEventLink", RemoteEventLinkRequest, RemoteEventLinkAnswer>;

// ---- at which indexes an event is active ----

struct EventIndexesRequest
{
    uint32_t dwSize = sizeof(EventIndexesRequest);
    int32_t nCode;  // an alarm code; nothing is sent for one without a name, nor for that of all events
};
bool Fields(Io& io, EventIndexesRequest& request);

struct EventIndexesAnswer
{
    uint32_t dwSize = sizeof(EventIndexesAnswer);
    int32_t nIndexNum;
    int32_t nIndexes[1024];
};
void Fields(Io& io, EventIndexesAnswer& answer);

class CReqEventManagerGetEventIndexes
    : public Request<"eventManager.getEventIndexes", EventIndexesRequest, EventIndexesAnswer>
{
protected:
    bool ParseResult(const Value& answer) override;
};

// The names that older devices have for alarms; "" for one that has none.
const char* ConvertAlarmCodeToName(int32_t code);

}  // namespace kt::events
