// The barriers, displays and guidance panels of a car park. The requests go to the instance that the first one opens.
#pragma once

#include "ktprotocolstack/base/FoundPage.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::site {

enum ParkingCardType : int32_t
{
    kParkingCardUnknown,
    kParkingCardAll,  // only in conditions
    kParkingCardTemp,
    kParkingCardLong,
    kParkingCardAdmin,
    kParkingCardBlackList,
};

// ---- cars that passed ----

inline constexpr const char* kCarPassFlags[] = {"Normal", "Abnormal", "ALL"};  // the last only in conditions
using CarPassFlag = Named<kCarPassFlags, 0, ElseNothing>;

struct ParkingSearchCondition
{
    uint32_t dwSize = sizeof(ParkingSearchCondition);
    BOOL searchCountEnabled;  // without its flag a criterion is sent as null
    int32_t searchCount;      // 1 to 100, also without its flag
    BOOL startTimeEnabled;
    DateTime startTime;
    BOOL endTimeEnabled;
    DateTime endTime;
    BOOL cardTypeEnabled;
    ParkingCardType cardType;
    BOOL flagEnabled;
    CarPassFlag flag;
};
static_assert(sizeof(ParkingSearchCondition) == 84);
bool Fields(Io& io, ParkingSearchCondition& r);

struct ParkingFindInfo
{
    int32_t token;
    int32_t totalCount;
};
void Fields(Io& io, ParkingFindInfo& r);

struct ParkingDoFindParam
{
    int32_t count;
    int32_t token;
};
void Fields(Io& io, ParkingDoFindParam& r);

struct CarPassRecord
{
    uint32_t dwSize = sizeof(CarPassRecord);
    DateTime time;
    uint32_t cardNo;
    ParkingCardType cardType;
    CarPassFlag flag;
};
static_assert(sizeof(CarPassRecord) == 40);
void Fields(Io& io, CarPassRecord& r);

struct ParkingFindResult
{
    uint32_t dwSize = sizeof(ParkingFindResult);
    CarPassRecord* records;  // allocated by the caller
    int32_t maxCount;
    int32_t retCount;
};

using CReqParkingControlInstance = Instance<"ParkingControl.factory.instance">;
using CReqParkingControlDestroy = Request<"ParkingControl.destroy">;
using CReqParkingControlStartFind =
    Request<"ParkingControl.startFind", ParkingSearchCondition, ParkingFindInfo, Answer::Details>;

class CReqParkingControlDoFind
    : public Request<"ParkingControl.doFind", ParkingDoFindParam, FoundPage<"items", CarPassRecord>>
{
public:
    void GetResult(ParkingFindResult& result);  // hands the page over; entries without room are dropped
};

using CReqParkingControlStopFind = Request<"ParkingControl.stopFind", Member<"token", int32_t>, None, Answer::Result>;

// ---- displays and cards ----

inline constexpr const char* kParkingLedSpeeds[] = {"Unknown", "Slow", "Normal", "High"};
using ParkingLedSpeed = Named<kParkingLedSpeeds, 0, ElseNothing>;

struct ParkingLedParam
{
    uint32_t dwSize = sizeof(ParkingLedParam);
    ParkingLedSpeed speed;
    int32_t count;
    char customData[512];
};
static_assert(sizeof(ParkingLedParam) == 524);
void Fields(Io& io, ParkingLedParam& r);

struct ICCardInfo
{
    uint32_t dwSize = sizeof(ICCardInfo);
    uint32_t cardNo;
    ParkingCardType cardType;
};
static_assert(sizeof(ICCardInfo) == 12);
void Fields(Io& io, ICCardInfo& r);

struct ICCardImportParam
{
    uint32_t dwSize = sizeof(ICCardImportParam);
    int32_t count;
    ICCardInfo cards[50];
};
static_assert(sizeof(ICCardImportParam) == 608);
void Fields(Io& io, ICCardImportParam& r);

struct ICCardSyncParam
{
    uint32_t dwSize = sizeof(ICCardSyncParam);
    int32_t count;
};
void Fields(Io& io, ICCardSyncParam& r);

struct ParkInfoParam
{
    uint32_t dwSize = sizeof(ParkInfoParam);
    int32_t count;
    int32_t screenIndex[8];
    int32_t freeParkNum[8];  // on each screen
};
static_assert(sizeof(ParkInfoParam) == 72);
void Fields(Io& io, ParkInfoParam& r);

using GuidingPanelColor = SignalColor;

inline constexpr const char* kGuidingPanelDirections[] = {"", "Left", "Up", "Right"};
using GuidingPanelDirection = Named<kGuidingPanelDirections>;

inline constexpr const char* kGuidingPanelIcons[] = {"", "Close", "CloseCustom", "NotCloseCustom"};
using GuidingPanelIcon = Named<kGuidingPanelIcons>;

struct GuidingPanelContent
{
    int32_t type;
    int32_t bold;
    GuidingPanelColor color;
    GuidingPanelDirection direction;
    GuidingPanelIcon icon;
    uint16_t number;
    BOOL useCustomIcon;
    char customIcon[1020];
};
void Fields(Io& io, GuidingPanelContent& r);

struct GuidingPanelContentParam
{
    uint32_t dwSize = sizeof(GuidingPanelContentParam);
    int32_t count;
    GuidingPanelContent contents[12];
};
static_assert(sizeof(GuidingPanelContentParam) == 12584);
void Fields(Io& io, GuidingPanelContentParam& r);

using CReqParkingControlSetLED = Request<"ParkingControl.setLED", ParkingLedParam, None, Answer::Result>;
using CReqParkingControlImportICCard = Request<"ParkingControl.importICCard", ICCardImportParam, None, Answer::Result>;
using CReqParkingControlSyncICCard = Request<"ParkingControl.syncICCard", ICCardSyncParam, None, Answer::Result>;
using CReqParkingControlSetParkInfo = Request<"ParkingControl.setParkInfo", ParkInfoParam, None, Answer::Result>;
using CReqParkingControlSetGuidingPanelContent =
    Request<"ParkingControl.setGuidingPanelContent", GuidingPanelContentParam, None, Answer::Result>;

struct ParkingEnableParam
{
    uint32_t dwSize = sizeof(ParkingEnableParam);
    BOOL enable;
};
void Fields(Io& io, ParkingEnableParam& r);
inline constexpr auto PackParkingEnable = &PackRecord<ParkingEnableParam>;

// ---- subscriptions; the device has no way to end them ----

inline constexpr NamedNumber kParkingDetectorTypes[] = {{"All", 2}, {"Sonic", 0}, {"Camera", 1}};
using ParkingDetectorType = Named<kParkingDetectorTypes, 2, ElseFirst>;

struct ParkInfoFilter
{
    uint32_t dwSize = sizeof(ParkInfoFilter);
    int32_t count;
    ParkingDetectorType detectorType[2];
};
static_assert(sizeof(ParkInfoFilter) == 16);
void Fields(Io& io, ParkInfoFilter& r);

using ParkingSpaceState = SpaceOccupancy;

struct ParkInfoItem
{
    uint32_t dwSize = sizeof(ParkInfoItem);
    char parkNo[32];
    ParkingSpaceState state;
    uint32_t screenIndex;
    uint32_t freeParkNum;
};
static_assert(sizeof(ParkInfoItem) == 48);
void Fields(Io& io, ParkInfoItem& r);

template <Literal method, Literal notification, class Notice, class In, auto... ways>
using ParkingAttach =
    Attach<method, notification, Notice, In, ObjectAlways, SignedProc, PlainRefusal, MemoryError, ways...>;

using CReqParkingControlAttach =
    ParkingAttach<"ParkingControl.attachRecord", "client.notifyCarPassRecord", CarPassRecord, None, From<"item">>;

// A notification without spaces is accepted and empties `out`, but IsNotified is false after it.
class CReqParkInfoAttach : public ParkingAttach<"ParkingControl.attachParkInfo", "client.notifyParkInfo",
                                                Member<"info", std::vector<ParkInfoItem>>, ParkInfoFilter>
{
protected:
    bool ParseResult(const Value& packet) override;
};

void CopyParkingSearchCondition(const ParkingSearchCondition* from, ParkingSearchCondition* to);
void CopyCarPassRecord(const CarPassRecord* from, CarPassRecord* to);
void CopyParkingFindResult(const ParkingFindResult* from, ParkingFindResult* to);
void CopyParkingLedParam(const ParkingLedParam* from, ParkingLedParam* to);
void CopyICCardInfo(const ICCardInfo* from, ICCardInfo* to);
void CopyICCardImportParam(const ICCardImportParam* from, ICCardImportParam* to);
void CopyICCardSyncParam(const ICCardSyncParam* from, ICCardSyncParam* to);
void CopyParkInfoParam(const ParkInfoParam* from, ParkInfoParam* to);
void CopyParkInfoFilter(const ParkInfoFilter* from, ParkInfoFilter* to);

}  // namespace kt::site
