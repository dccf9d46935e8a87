#include "ktprotocolstack/records/TalkRecords.h"

#include "Utils/NameTables.h"
#include "Utils/ParamConvert.h"
#include "Utils/SensorNames.h"
#include "ktprotocolstack/base/TwoForms.h"

namespace kt::records {
namespace {

struct TextOrSeconds  // devices send either
{
    DateTime& time;
};
void Convert(Io& at, const TextOrSeconds& either)
{
    if (at.In().isNull() || at.In().isString())
        Convert(at, either.time);
    else
        Convert(at, Utc{either.time});
}

}  // namespace

void Fields(Io& io, VideoTalkLogRecord& r)
{
    io.IfPresent("CreateTime", RecordTime{r.stuCreateTime}).IfPresent("PeerNumber", r.szPeerNumber);
    io("CallType", r.emCallType);
    io("EndState", r.emEndState);
    io("PeerType", r.emPeerType).IfPresent("LocalNumber", r.szLocalNumber);
    io.IfPresent("TalkTime", r.nTalkTime).IfPresent("MessageTime", r.nMessageTime);
    io.IfPresent("PicturePath", r.szPicturePath);
    if (io.IsChanged(r.stuCreateTime)) io.Expects("CreateTime", "CreateTimeRealUTC");
    if (!io.reads) return;
    io.IfPresent("RecNo", r.nRecNo).IfPresent("CreateTimeRealUTC", Utc{r.stuCreateTimeRealUTC});
    r.emOfflineCall = -1;
    io.IfPresent("OfflineCall", Lenient{Range{r.emOfflineCall, 0, 1, 255}});
}

void Fields(Io& io, RegisterUserStateRecord& r)
{
    io.IfPresent("CreateTime", RecordTime{r.stuCreateTime}).IfPresent("UserID", r.szUserID);
    io.IfIntegral("Online", r.bOnline).IfPresent("Address", r.szAddress).IfPresent("Port", r.nPort);
    io.IfPresent("OnlineTime", TextOrSeconds{r.stuOnlineTime})
        .IfPresent("OfflineTime", TextOrSeconds{r.stuOfflineTime});
    io("DevType", r.emDevType)("SupportLock", YesNo{r.emSupportLock});
    if (!io.reads) {  // devices send a number, but expect a name
        io("VideoTalkState", r.emVideoTalkState).Expects("VideoTalkState");
        return;
    }
    io.IfPresent("RecNo", r.nRecNo)("MonitorState", Range{r.emMonitorState, 0, 2, 3});
    io("VideoTalkState", Range{r.emVideoTalkState, 0, 5, -1});
    ++r.emVideoTalkState.value;
}

void Fields(Io& io, VideoTalkContactRecord& r)
{
    io.IfPresent("CreateTime", RecordTime{r.stuCreateTime}).IfPresent("FirstName", r.szFirstName);
    io.IfPresent("FamilyName", r.szFamilyName).IfPresent("VTShortNumber", r.szVTShortNumber);
    io.IfPresent("VTMiddleNumber", r.szVTMiddleNumber).IfPresent("VTLongNumber", r.szVTLongNumber);
    io.IfPresent("VTNetAddress", r.szVTNetAddress).IfPresent("ZRQPosition", r.szZRQPosition);
    if (io.reads) r.emVTSlaveBindMode = 0;
    if (io.reads || r.emVTSlaveBindMode == 1 || r.emVTSlaveBindMode == 2)
        OneMore(io, "VTSlaveBindMode", r.emVTSlaveBindMode, 2);
    io.IfPresent("VTSlaveAddress", r.szVTSlaveAddress).IfPresent("Nickname", r.szNickname);
    io.reads ? io.Also("NickName", r.szNickname) : io("NickName", r.szNickname);
    io.IfPresent("Notes", r.szNotes)("Type", r.emType);
    io("RegisterType", r.emRegisterType).IfPresent("ZRNPassword", r.szZRNPassword);
    io.IfPresent("ZRQBuilding", r.szZRQBuilding).IfPresent("ZRQUnit", r.szZRQUnit);
    io.IfPresent("GroupNumber", r.szGroupNumber).IfPresent("VTSlaveId", r.nVTSlaveId);
    io.IfPresent("VTSlavePort", r.nVTSlavePort);
    if (io.reads) io.IfPresent("RecNo", r.nRecNo);
}

void Fields(Io& io, AnnouncementRecord& r)
{
    io.IfPresent("CreateTime", RecordTime{r.stuCreateTime}).IfPresent("IssueTime", r.stuIssueTime);
    io.IfPresent("User", r.szUser).IfPresent("ExpirTime", r.stuExpirTime);
    if (io.reads || r.emState != 3) io("State", Lenient{Range{r.emState, 0, 2, 3}});
    if (io.reads || r.emReadFlag != RecordReadUnknown)
        io("ReadFlag", Lenient{Range{r.emReadFlag, RecordUnread, RecordRead, RecordReadUnknown}});
    io.IfPresent("BackgroundPicture", r.nBackgroundPicture);
    if (io.reads) r.bUseTitleContentEx = 1;
    io.IfPresent("Title", ShortOrLong{r.szTitle, r.szTitleEx, r.bUseTitleContentEx});
    io.IfPresent("Content", ShortOrLong{r.szContent, r.szContentEx, r.bUseTitleContentEx});
    // Devices tell each time twice, and are sent only the first.
    if (io.IsChanged(r.stuCreateTime)) io.Expects("CreateTime", "CreateTimeRealUTC");
    if (io.IsChanged(r.stuIssueTime)) io.Expects("IssueTime", "IssueTimeRealUTC");
    if (io.IsChanged(r.stuExpirTime)) io.Expects("ExpirTime", "ExpirTimeRealUTC");
    if (!io.reads) return;
    io.IfPresent("RecNo", r.nRecNo).IfPresent("CreateTimeRealUTC", Utc{r.stuCreateTimeRealUTC});
    io.IfPresent("IssueTimeRealUTC", TimeText{r.stuIssueTimeRealUTC, Iso});
    io.IfPresent("ExpirTimeRealUTC", TimeText{r.stuExpirTimeRealUTC, Iso});
}

void Fields(Io& io, AlarmLogRecord& r)
{
    io.IfPresent("CreateTime", RecordTime{r.stuCreateTime}).IfPresent("Channel", r.nChannel);
    io.IfPresent("RoomNumber", r.szRoomNumber).IfPresent("Notes", r.szNotes);
    if (!io.reads) {
        io.Out()["SenseMethod"] = GetSensorTypeName(r.emSenseMethod);
        if (r.emReadFlag == RecordUnread || r.emReadFlag == RecordRead) io("ReadFlag", r.emReadFlag);
        return;
    }
    io.IfPresent("RecNo", r.nRecNo);
    io("ReadFlag", Lenient{Range{r.emReadFlag, RecordUnread, RecordRead, RecordReadUnknown}});
    const Value& method = io.In()["SenseMethod"];
    if (method.isString()) GetSensorTypeIndex(method.asString().c_str(), &r.emSenseMethod);
}

void Fields(Io& io, MobilePushRecord& r)
{
    io("RecNo", r.nRecNo)("CreateTime", r.nCreateTime)("ServerType", r.emServerType);
    io("EventName", Shortened{r.szEventName, 29})("Code", Lenient{Numbers{r.emCode, kMobilePushCodes}});
    io("Channel", r.nChannel);
    io("AppRegisterID", r.szAppRegisterID)("AppID", r.szAppID)("DevName", r.szDevName);
}

void ConvertMobilePushCode(const int32_t* code, MobilePushKind* kind)
{
    if (code && kind) Read(Value(*code), Numbers{*kind, kMobilePushCodes});
}

void CopyVideoTalkLogRecord(const VideoTalkLogRecord* from, VideoTalkLogRecord* to)
{
    using T = VideoTalkLogRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuCreateTime, &T::emCallType, &T::emEndState, &T::szPeerNumber,
               &T::emPeerType, &T::szLocalNumber, &T::nTalkTime, &T::nMessageTime, &T::szPicturePath, &T::emOfflineCall,
               &T::stuCreateTimeRealUTC);
}

void CopyRegisterUserStateRecord(const RegisterUserStateRecord* from, RegisterUserStateRecord* to)
{
    using T = RegisterUserStateRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuCreateTime, &T::szUserID, &T::bOnline, &T::szAddress, &T::nPort,
               &T::emVideoTalkState, &T::stuOnlineTime, &T::stuOfflineTime, &T::emDevType, &T::emSupportLock,
               &T::emMonitorState);
}

void CopyVideoTalkContactRecord(const VideoTalkContactRecord* from, VideoTalkContactRecord* to)
{
    using T = VideoTalkContactRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuCreateTime, &T::szFirstName, &T::szFamilyName, &T::szVTShortNumber,
               &T::szVTMiddleNumber, &T::szVTLongNumber, &T::szVTNetAddress, &T::szZRQPosition, &T::emVTSlaveBindMode,
               &T::szContactText1, &T::szContactText2, &T::szVTSlaveAddress, &T::szNickname, &T::szNotes, &T::emType,
               &T::emRegisterType, &T::szZRNPassword, &T::szZRQBuilding, &T::szZRQUnit, &T::szGroupNumber,
               &T::nVTSlaveId, &T::nVTSlavePort);
}

void CopyAnnouncementRecord(const AnnouncementRecord* from, AnnouncementRecord* to)
{
    using T = AnnouncementRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuCreateTime, &T::stuIssueTime, &T::szTitle, &T::szContent, &T::szUser,
               &T::stuExpirTime, &T::emState, &T::emReadFlag, &T::nBackgroundPicture, &T::bUseTitleContentEx,
               &T::szTitleEx, &T::szContentEx, &T::stuCreateTimeRealUTC, &T::stuIssueTimeRealUTC,
               &T::stuExpirTimeRealUTC);
}

void CopyAlarmLogRecord(const AlarmLogRecord* from, AlarmLogRecord* to)
{
    using T = AlarmLogRecord;
    CopyFields(from, to, &T::nRecNo, &T::stuCreateTime, &T::nChannel, &T::emSenseMethod, &T::szRoomNumber,
               &T::emReadFlag, &T::szNotes);
}

}  // namespace kt::records
