#include "ktprotocolstack/records/RecordConditions.h"

#include <algorithm>
#include <cstring>

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"
#include "Utils/Record.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::records {
namespace {

constexpr const char* kSoughtCallTypes[] = {"", "Incoming", "Outgoing", ""};
constexpr const char* kSoughtEndStates[] = {"", "Missed", "Received", ""};
constexpr int32_t kFirstPushCode = kMobilePushCodes[1];

template <class... Values>
void WriteTerms(Io& io, const char* key, const Values&... values)  // ["<>", start, end], ["==", value]
{
    Value& terms = io.Out()[key];
    (terms.append(values), ...);
}

// Seconds since 1970; without a start or an end, that side is open.
void WriteRange(Io& io, const char* key, const char* sign, uint32_t start, uint32_t end)
{
    if (start == 0 && end == 0) return;
    if (sign) io.Out()[key].append(sign);
    WriteTerms(io, key, start, end ? end : uint32_t(INT32_MAX));
}

// Each kind once, in the application's order.
template <class Kind, size_t N>
void WriteKinds(Io& io, const char* key, int32_t count, const Kind (&kinds)[N], const char* const (&names)[4])
{
    bool written[4] = {};
    for (int32_t i = 0; i < std::min(count, int32_t(N)); ++i) {
        if (kinds[i] < 0 || kinds[i] > 3 || std::exchange(written[kinds[i]], true)) continue;
        io.Out()[key].append(names[kinds[i]]);
    }
}

void Condition(Io& io, TrafficListCondition& r)
{
    io.IfSet("PlateNumber", r.szPlateNumber).IfSet("PlateNumberVague", r.szPlateNumberVague);
    io("QueryResultBegin", r.nQueryResultBegin)("RapidQuery", FlagOne{r.bRapidQuery});
}

void Condition(Io& io, BurnCaseCondition& r)
{
    io.IfSet("StartTime", r.stuStartTime).IfSet("EndTime", r.stuEndTime);
}

void Condition(Io& io, AccessCardCondition& r)
{
    if (r.bCardNoEnable == 1) io("CardNo", r.szCardNo);
    if (r.bUserIDEnable == 1) io("UserID", r.szUserID);
    if (r.bIsValidEnable == 1) io("IsValid", r.bIsValid);
}

void Condition(Io& io, AccessPasswordCondition& r)
{
    io.IfSet("UserID", r.szUserID);
}

void Condition(Io& io, AccessHolidayCondition& r)
{
    io.IfSet("HolidayNo", r.szHolidayNo);
}

void Condition(Io& io, TrafficFlowCondition& r)
{
    if (r.bChannelEnable == 1) io("Channel", r.nChannel);
    if (r.bLaneEnable == 1) io("Lane", r.nLane);
    if (!r.bStatisticsTime) {
        if (r.bStartTimeEnable == 1) io("StartTime", r.stuStartTime);
        if (r.bEndTimeEnable == 1) io("EndTime", r.stuEndTime);
    } else {
        WriteRange(io, "StatisticsTime", "<>", r.bStartTimeEnable ? ConvertUtcDateTimeToSeconds(r.stuStartTime) : 0,
                   r.bEndTimeEnable ? ConvertUtcDateTimeToSeconds(r.stuEndTime) : 0);
    }
}

void Condition(Io& io, VideoTalkLogCondition& r)
{
    if (r.bCallTypeEnable == 1) WriteKinds(io, "CallType", r.nCallTypeNum, r.emCallType, kSoughtCallTypes);
    if (r.bEndStateEnable == 1) WriteKinds(io, "EndState", r.nEndStateNum, r.emEndState, kSoughtEndStates);
}

void Condition(Io& io, RegisterUserStateCondition& r)
{
    if (r.bUserIDEnable == 1) io.IfSet("UserID", r.szUserID);
    if (r.bOnlineEnable == 1) io("Online", r.nOnline);
    if (r.bVideoTalkStateEnable == 1 && r.emVideoTalkState >= 0 && r.emVideoTalkState <= 7)
        io("VideoTalkState", PlusOne{r.emVideoTalkState});
}

void Condition(Io& io, VideoTalkContactCondition& r)
{
    if (r.bShortNumberEnable == 1) io("VTShortNumber", r.szShortNumber);
    if (r.bLongNumberEnable == 1) io("VTLongNumber", r.szLongNumber);
}

void Condition(Io& io, NoticeCondition& r)
{
    if (r.bIDEnable == 1) io("ID", r.szID);
}

void Condition(Io& io, AccessCardEventCondition& r)
{
    if (r.bCardNoEnable == 1) io("CardNo", r.szCardNo);
    if (r.bRealUTCEnable)
        WriteTerms(io, "CreateTimeRealUTC", r.nRealUTCStart, r.nRealUTCEnd);
    else if (r.bTimeEnable == 1)
        WriteTerms(io, "CreateTime", ConvertDateTimeToUtc(r.stuStartTime), ConvertDateTimeToUtc(r.stuEndTime));
    io("Orders", List{r.nOrderNum, r.stuOrders, NegativeIsNone});
}

void Condition(Io& io, ResidentInfoCondition& r)
{
    io.IfSet("IC", r.szIC);
}

void Condition(Io& io, SensorStateCondition& r)
{
    WriteRange(io, "time", "<>", ConvertUtcDateTimeToSeconds(r.stuStartTime),
               ConvertUtcDateTimeToSeconds(r.stuEndTime));
    if (r.bIDEnable && r.nID != UINT32_MAX) WriteTerms(io, "ID", "==", r.nID);
    if (r.bStatusEnable && r.byStatus != UINT8_MAX) WriteTerms(io, "Status", "==", int32_t(r.byStatus));
}

void Condition(Io& io, TrafficTagCondition& r)
{
    WriteRange(io, "ThroughTime", "<>", ConvertUtcDateTimeToSeconds(r.stuStartTime),
               ConvertUtcDateTimeToSeconds(r.stuEndTime));
    if (r.bDevIDEnable == 1) io("DevID", r.nDevID);
    if (r.bMatchEnable == 1) io("Match", OneOrZero{r.bMatch});
    if (r.bPlateNumberEnable == 1) io("PlateNumber", r.szPlateNumber);
}

void Condition(Io& io, AccessBluetoothCondition& r)
{
    io.IfSet("UserName", r.szUserName);
}

void Condition(Io& io, AccessAlarmCondition& r)
{
    io.IfSet("UserID", r.szUserID);
    if (r.bRealUTCEnable)
        WriteTerms(io, "CreateTimeRealUTC", r.nRealUTCStart, r.nRealUTCEnd);
    else
        io.IfSet("StartTime", r.stuStartTime).IfSet("EndTime", r.stuEndTime);
}

void Condition(Io& io, AccessDoorStatusCondition& r)
{
    WriteRange(io, "CreateTime", nullptr, ConvertDateTimeToUtc(r.stuStartTime), ConvertDateTimeToUtc(r.stuEndTime));
    if (r.emStatus) io("Status", r.emStatus);
}

void Condition(Io& io, AccessCommonPasswordCondition& r)
{
    io.IfSet("ZRQNumber", r.szZRQNumber).IfSet("UserID", r.szUserID);
}

void Condition(Io& io, MobilePushCondition& r)
{
    if (r.bChannelEnable) io("Channel", r.nChannel);
    if (r.bTimeEnable) WriteTerms(io, "CreateTime", "<>", r.nStartTime, r.nEndTime);
    if (r.emCodeFilter == OnlyFirstPushCode) WriteTerms(io, "Code", "==", kFirstPushCode);
    if (r.emCodeFilter == OnlyOtherPushCodes) WriteTerms(io, "Code", "!=", kFirstPushCode);
}

void Condition(Io& io, HospitalUserCondition& r)
{
    io.IfSet("ID", r.szID);
}

void Condition(Io& io, HospitalDeviceCondition& r)
{
    io.IfSet("DeviceCode", r.szDeviceCode);
}

void Condition(Io& io, ConsumptionCondition& r)
{
    if (r.bUserIDEnable == 1) io("UserID", r.szUserID);
    if (r.bCardNoEnable == 1) io("CardNo", r.szCardNo);
    if (r.bTimeEnable == 1) io("StartTime", r.stuStartTime)("EndTime", r.stuEndTime);
}

using Writer = void (*)(Io& io, const void* caller);

template <class T, auto copy = &ParamConvert<T>>
void Write(Io& io, const void* caller)  // an older application's record is shorter
{
    const auto condition = MakeRecord<T>();
    copy(static_cast<const T*>(caller), condition.get());
    Condition(io, *condition);
}

void WriteNothing(Io&, const void*) {}

constexpr Writer kWriters[] = {nullptr,
                               Write<TrafficListCondition, CopyTrafficListCondition>,
                               Write<TrafficListCondition, CopyTrafficListCondition>,
                               Write<BurnCaseCondition, CopyBurnCaseCondition>,
                               Write<AccessCardCondition, CopyAccessCardCondition>,
                               Write<AccessPasswordCondition, CopyAccessPasswordCondition>,
                               nullptr,
                               Write<AccessHolidayCondition>,
                               Write<TrafficFlowCondition, CopyTrafficFlowCondition>,
                               Write<VideoTalkLogCondition, CopyVideoTalkLogCondition>,
                               Write<RegisterUserStateCondition, CopyRegisterUserStateCondition>,
                               Write<VideoTalkContactCondition, CopyVideoTalkContactCondition>,
                               WriteNothing,
                               WriteNothing,
                               Write<NoticeCondition, CopyNoticeCondition>,
                               Write<NoticeCondition, CopyNoticeCondition>,
                               Write<AccessCardEventCondition>,
                               nullptr,
                               Write<ResidentInfoCondition>,
                               Write<SensorStateCondition>,
                               nullptr,
                               Write<TrafficTagCondition>,
                               Write<AccessBluetoothCondition>,
                               Write<AccessAlarmCondition>,
                               Write<AccessDoorStatusCondition>,
                               Write<AccessCommonPasswordCondition>,
                               Write<MobilePushCondition>,
                               Write<HospitalUserCondition>,
                               Write<HospitalDeviceCondition>,
                               Write<ConsumptionCondition>};

}  // namespace

void Fields(Io& io, RecordOrder& r)
{
    io("Field", r.emField)("Type", r.emOrderType);
}

bool WriteRecordCondition(Io& io, int32_t type, const void* condition)
{
    uint32_t size;
    std::memcpy(&size, condition, sizeof size);
    if (size == 0) {
        LOG_ERROR("Structure's dwSize is illegal,nDwSize:%d", int(size));
        return false;
    }
    const Writer write = type > 0 && type < int32_t(std::size(kWriters)) ? kWriters[type] : nullptr;
    if (write) write(io, condition);
    return write != nullptr;
}

void CopyTrafficListCondition(const TrafficListCondition* from, TrafficListCondition* to)
{
    using T = TrafficListCondition;
    CopyFields(from, to, &T::szPlateNumber, &T::szPlateNumberVague, &T::nQueryResultBegin, &T::bRapidQuery);
}

void CopyBurnCaseCondition(const BurnCaseCondition* from, BurnCaseCondition* to)
{
    using T = BurnCaseCondition;
    CopyFields(from, to, &T::stuStartTime, &T::stuEndTime);
}

void CopyAccessCardCondition(const AccessCardCondition* from, AccessCardCondition* to)
{
    using T = AccessCardCondition;
    CopyFields(from, to, &T::szCardNo, &T::szUserID, &T::bIsValid, &T::bCardNoEnable, &T::bUserIDEnable,
               &T::bIsValidEnable);
}

void CopyAccessPasswordCondition(const AccessPasswordCondition* from, AccessPasswordCondition* to)
{
    using T = AccessPasswordCondition;
    CopyFields(from, to, &T::szUserID);
}

void CopyTrafficFlowCondition(const TrafficFlowCondition* from, TrafficFlowCondition* to)
{
    using T = TrafficFlowCondition;
    CopyFields(from, to, &T::bChannelEnable, &T::nChannel, &T::bLaneEnable, &T::nLane, &T::bStartTimeEnable,
               &T::stuStartTime, &T::bEndTimeEnable, &T::stuEndTime, &T::bStatisticsTime);
}

void CopyVideoTalkLogCondition(const VideoTalkLogCondition* from, VideoTalkLogCondition* to)
{
    using T = VideoTalkLogCondition;
    CopyFields(from, to, &T::bCallTypeEnable, &T::nCallTypeNum, &T::emCallType, &T::bEndStateEnable, &T::nEndStateNum,
               &T::emEndState, &T::byReserved);
}

void CopyRegisterUserStateCondition(const RegisterUserStateCondition* from, RegisterUserStateCondition* to)
{
    using T = RegisterUserStateCondition;
    CopyFields(from, to, &T::bUserIDEnable, &T::szUserID, &T::bOnlineEnable, &T::nOnline, &T::bVideoTalkStateEnable,
               &T::emVideoTalkState);
}

void CopyVideoTalkContactCondition(const VideoTalkContactCondition* from, VideoTalkContactCondition* to)
{
    using T = VideoTalkContactCondition;
    CopyFields(from, to, &T::bShortNumberEnable, &T::szShortNumber, &T::bLongNumberEnable, &T::szLongNumber);
}

void CopyNoticeCondition(const NoticeCondition* from, NoticeCondition* to)
{
    using T = NoticeCondition;
    CopyFields(from, to, &T::bIDEnable, &T::szID);
}

}  // namespace kt::records
