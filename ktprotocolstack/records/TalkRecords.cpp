#include "ktprotocolstack/records/TalkRecords.h"

#include "Utils/NameTables.h"
#include "Utils/SensorNames.h"

namespace kt::records {
namespace {

constexpr int32_t kPushCodes[] = {0,          0x13090000, 0x13090001, 0x13090002, 0x13090003, 0x13090004, 0x13090005,
                                  0x13090006, 0x13090007, 0x13090021, 0x13090022, 0x13090023, 0x13090041, 0x13090042,
                                  0x13090043, 0x13090044, 0x13090045, 0x13090046, 0x1309005F, 0x13090061, 0x13090062,
                                  0x13090063, 0x13090064, 0x13090081, 0x13090082, 0x130900FF};

struct TextOrSeconds  // devices send either
{
    DateTime& time;
};
void Convert(Io& at, const TextOrSeconds& either)
{
    if (!at.reads || at.Probing() || at.In().isString())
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
    if (!io.reads) return;
    io.IfPresent("RecNo", r.nRecNo).IfPresent("CreateTimeRealUTC", Utc{r.stuCreateTimeRealUTC});
    io("OfflineCall", Default{r.emOfflineCall, -1});
    if (r.emOfflineCall > 1) r.emOfflineCall = 255;
}

void Fields(Io& io, RegisterUserStateRecord& r)
{
    io.IfPresent("CreateTime", RecordTime{r.stuCreateTime}).IfPresent("UserID", r.szUserID);
    io.IfIntegral("Online", r.bOnline).IfPresent("Address", r.szAddress).IfPresent("Port", r.nPort);
    io.IfPresent("OnlineTime", TextOrSeconds{r.stuOnlineTime})
        .IfPresent("OfflineTime", TextOrSeconds{r.stuOfflineTime});
    io("DevType", r.emDevType)("SupportLock", YesNo{r.emSupportLock});
    if (!io.reads) {  // devices tell a number and take a name
        io("VideoTalkState", r.emVideoTalkState);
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
    if (io.reads || r.emVTSlaveBindMode == 1 || r.emVTSlaveBindMode == 2)
        OneMore(io, "VTSlaveBindMode", r.emVTSlaveBindMode, 2);
    io.IfPresent("VTSlaveAddress", r.szVTSlaveAddress).IfPresent("Nickname", r.szNickname);
    io.Also("NickName", r.szNickname);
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
    io("State", Range{r.emState, 0, 2, 3})("ReadFlag", Range{r.emReadFlag, 0, 1, 2});
    io.IfPresent("BackgroundPicture", r.nBackgroundPicture);
    if (io.reads) r.bUseTitleContentEx = 1;
    if (io.reads || !r.bUseTitleContentEx) io.IfPresent("Title", r.szTitle).IfPresent("Content", r.szContent);
    if (io.reads || r.bUseTitleContentEx) io.IfPresent("Title", r.szTitleEx).IfPresent("Content", r.szContentEx);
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
        if (r.emReadFlag == 0 || r.emReadFlag == 1) io("ReadFlag", r.emReadFlag);
        return;
    }
    io.IfPresent("RecNo", r.nRecNo)("ReadFlag", Range{r.emReadFlag, 0, 1, 2});
    const Value& method = io.In()["SenseMethod"];
    if (method.isString()) GetSensorTypeIndex(method.asString().c_str(), &r.emSenseMethod);
}

void Fields(Io& io, MobilePushRecord& r)
{
    io("RecNo", r.nRecNo)("CreateTime", r.nCreateTime)("ServerType", r.emServerType);
    io("EventName", r.szEventName)("Code", Numbers{r.emCode, kPushCodes})("Channel", r.nChannel);
    io("AppRegisterID", r.szAppRegisterID)("AppID", r.szAppID)("DevName", r.szDevName);
}

}  // namespace kt::records
