// Access control: doors, locks, cards and lifts.
#include <cstdio>
#include <cstring>

#include "QXProtocolStack/EventRows.h"
#include "QXProtocolStack/Texts.h"

namespace QX_QORLIX {
namespace {

constexpr const char* kOpenTypes[] = {"", "Entry", "Exit"};

// A record's number is the device's plus 1, but 8 and 9 are 10 and 11.
int OpenMethod(const Value& method)
{
    if (method.isNull()) return 0;
    const int number = method.asInt();
    return int(uint32_t(number) + (number == 8 || number == 9 ? 2 : 1));
}

void ParseAccessControlInfo(Io& io, QX_AccessControlInfo& record)
{
    const Value& data = io.In();
    io("Type", Names{record.emOpenType, kOpenTypes, 0, NoCase});
    record.bStatus = data["Status"].isNull() || data["Status"].asInt() == 1;
    io("CardType", Default{record.emCardType, -1});
    record.emOpenMethod = OpenMethod(data["Method"]);
    io("CardNo", record.szCardNo);
    io("Password", record.szPassword);
    io("ReaderID", record.szReaderID);
    io("SnapURL", record.szSnapURL);
    io("ErrorCode", record.nErrorCode);
    io("RecNo", record.nRecNo);
    io("Numbers", Default{record.nNumbers, record.szSnapURL[0] != 0});
    io("CardStatus", record.emCardStatus);
    io("SN", record.szSN);
    io("UserID", record.szUserID);
    io("QRCode", record.szQRCode);
    io("CallLiftFloor", record.szCallLiftFloor);
    io("CompanionCards", List{record.nCompanionCardNum, record.szCompanionCards});
    io("CitizenIDNo", record.szCitizenIDNo);
    io("CitizenName", record.szCitizenName);
    io("FaceCheck", record.nFaceCheck);
    io("Section", record.szSection);
    io("WorkClass", record.szWorkClass);
    io.IfPresent("TestItems", Range{record.nTestItems, 0, 4, -1});
    Io result = io.At("TestResult");
    result("HandValue", record.nHandValue);
    result("LeftFootValue", record.nLeftFootValue);
    result("RightFootValue", record.nRightFootValue);
    result.IfPresent("ESDResult", Range{record.nESDResult, 0, 6, -1});
}

constexpr const char* kSnapTypes[] = {"",       "Card",      "Password", "Remote", "Button", "FingerPrint",
                                      "QRCode", "BlueTooth", "Face"};

void ParseAccessSnapInfo(Io& io, QX_AccessSnapInfo& record)
{
    io("Type", Names{record.emSnapType, kSnapTypes});
    io("CardNo", record.szCardNo);
    io("Password", record.szPassword);
    io("FtpUrl", record.szFtpURL);
    io("Numbers", record.nNumbers);
}

constexpr const char* kCardActions[] = {"", "Insert", "Update", "Remove"};

void ParseCardOperateInfo(Io& io, QX_CardOperateInfo& record)
{
    io("ActionType", Names{record.emActionType, kCardActions, 0, NoCase});
    io("CardNo", record.szCardNo);
    io("Result", Default{record.nResult, 2});
    if (record.nResult != 0 && record.nResult != 1) record.nResult = 2;
    io("CredentialHolder", record.szCredentialHolder);
    io("UserType", record.nUserType);
    io("SN", record.szSN);
    io("Index", record.nIndex);
    io("TaskID", record.nTaskID);
    if (record.nResult == 0) io("ErrorCode", record.nErrorCode);
}

struct FingerprintInfo : QX_FingerprintInfo
{
    ~FingerprintInfo() { delete[] pPacketData; }
};
static_assert(sizeof(FingerprintInfo) == sizeof(QX_FingerprintInfo));

void ParseFingerprintInfo(Io& io, FingerprintInfo& record)
{
    io("ReaderID", record.szReaderID);
    io.At("FingerprintPacket")("Length", record.nPacketLen)("Count", record.nPacketNum);
    io("CollectResult", Flag{record.bCollectResult});
    io("CardNo", record.szCardNo);
    io("UserID", record.szUserID);
}

void TakePackets(const StreamItem& item, FingerprintInfo& record)
{
    if (!item.pBinary || item.nBinaryLen <= 0) return;
    record.pPacketData = new (std::nothrow) uint8_t[size_t(item.nBinaryLen)];
    if (record.pPacketData) memcpy(record.pPacketData, item.pBinary, size_t(item.nBinaryLen));
}

void ParseIDCardCheckInfo(Io& io, QX_IDCardCheckInfo& record)
{
    io("CitizenID", record.szCitizenID);
    io("IssueAuthority", record.szIssueAuthority);
    io("CitizenAddress", record.szCitizenAddress);
    io("BirthDay", DateText{record.stuBirthday});
    io("BeginValidTime", DateText{record.stuValidFrom})("EndValidTime", DateText{record.stuValidTo});
    io("LatestAddress", record.szLatestAddress);
    io("ArgFS", record.nArgFS);
    io("Sex", record.nSex);
}

void ParseLiftControlRequestInfo(Io& io, QX_LiftControlRequestInfo& record)
{
    record.nMethod = int(uint32_t(io.In()["Method"].asInt()) + 1);
    io("UserID", record.szUserID);
    io("SrcAddr", record.szSrcAddr);
}

void ParseChassisIntrudedInfo(Io& io, QX_ChassisIntrudedInfo& record)
{
    io("ReaderID", record.szReaderID);
    io("SN", record.szSN);
}

void ParseDoorNotClosedInfo(Io&, QX_DoorNotClosedInfo&) {}

void ParseBreakInInfo(Io&, QX_DoorNotClosedInfo& record)
{
    record.bRealUTC = 0;
    record.stuRealUTC = {};
}

void ParseRepeatEnterInfo(Io& io, QX_RepeatEnterInfo& record)
{
    io("CardNo", record.szCardNo);
}

void ParseDuressInfo(Io& io, QX_DuressInfo& record)
{
    io("CardNo", record.szCardNo);
    io("SN", record.szSN);
    io("UserID", record.szUserID);
}

constexpr NamedNumber kDoorStates[] = {{"Open", 1}, {"Close", 2}, {"CloseAlways", 5}, {"OpenAlways", 6}, {"Normal", 7}};

void ParseDoorStatusEventInfo(Io& io, QX_DoorStatusEventInfo& record)
{
    io("Status", Names{record.emStatus, kDoorStates, 0, NoCase});
    io("SN", record.szSN);
}

constexpr const char* kLockStates[] = {"", "Open", "Close", "Abnormal", "FakeLocked"};

void ParseLockStatusInfo(Io& io, QX_LockStatusInfo& record)
{
    io("Status", Names{record.emStatus, kLockStates, 0, NoCase});
}

constexpr const char* kMaliciousMethods[] = {"", "Card", "PWD", "FingerPrint"};

void ParseMaliciousAccessInfo(Io& io, QX_MaliciousAccessInfo& record)
{
    io("Method", Names{record.emMethod, kMaliciousMethods});
    io("SN", record.szSN);
}

void ParseBlocklistAccessInfo(Io& io, QX_BlocklistAccessInfo& record)
{
    io("UserID", record.szUserID);
    io("CardNo", record.szCardNo);
    io("CitizenIDNo", record.szCitizenIDNo);
}

void ParseUnauthorizedSwipeInfo(Io& io, QX_UnauthorizedSwipeInfo& record)
{
    io("UserID", record.szUserID);
    io("CardNo", record.szCardNo);
}

// These three have a time in any case: 1970 without one.
void ParseQRCodeCheckInfo(Io& io, QX_QRCodeCheckInfo& record)
{
    ConvertUtcSecondsToTime(io.In()["UTC"].asUInt(), 0, &record.stuUTC);
    io("EventID", record.nEventID);
    io("QRCode", record.szQRCode);
}

void ParseLockModeInfo(Io& io, QX_LockModeInfo& record)
{
    ConvertUtcSecondsToTime(io.In()["UTC"].asUInt(), 0, &record.stuUTC);
    io("EventID", record.nEventID);
    io("SN", record.szSN);
    io("Mode", record.nMode);
    if (record.nMode != 0 && record.nMode != 1) record.nMode = 2;
}

void ParseLockRoomBindInfo(Io& io, QX_LockRoomBindInfo& record)
{
    ConvertUtcSecondsToTime(io.In()["UTC"].asUInt(), 0, &record.stuUTC);
    io("EventID", record.nEventID);
    io("SN", record.szSN);
    io("TaskID", record.nTaskID);
    io("RoomNo", record.szRoomNo);
}

void ParseDoorClosedInfo(Io&, QX_DoorClosedInfo&) {}

constexpr EventRow kRows[] = {
    Event<&ParseAccessControlInfo>("AccessControl", kName | kUtc | kRealUtc),
    Event<&ParseAccessSnapInfo>("AccessSnap", kUtc),
    Event<&ParseCardOperateInfo>("AccessControlCardOperate", kIndex),
    Event<&ParseFingerprintInfo, &TakePackets>("Fingerprint", kUtc),
    Event<&ParseIDCardCheckInfo>("IDCardInfoCheck", kName | kUtc),
    Event<&ParseLiftControlRequestInfo>("LiftControlRequest", kUtc),
    Event<&ParseChassisIntrudedInfo>("ChassisIntruded", kEventID | kUtc | kRealUtc),
    Event<&ParseDoorNotClosedInfo>("DoorNotClosed", kName | kEventID | kUtc | kRealUtc),
    Event<&ParseBreakInInfo>("BreakIn", kName | kEventID | kUtc | kRealUtc),
    Event<&ParseRepeatEnterInfo>("RepeatEnter", kName | kEventID | kUtc),
    Event<&ParseDuressInfo>("Duress", kName | kEventID | kUtc | kRealUtc),
    Event<&ParseDoorStatusEventInfo>("DoorStatus", kUtc | kRealUtc),
    Event<&ParseLockStatusInfo>("LockStatus", kUtc),
    Event<&ParseMaliciousAccessInfo>(0x3215, kIndex | kAction | kUtc | kRealUtc),
    Event<&ParseBlocklistAccessInfo>(0x3257, kName | kIndex | kUtc | kRealUtc),
    Event<&ParseUnauthorizedSwipeInfo>(0x3304, kName | kIndex | kUtc),
    Event<&ParseQRCodeCheckInfo>(0x335A, kPts | kUtc),
    Event<&ParseLockModeInfo>(0x335B, kPts | kUtc),
    Event<&ParseLockRoomBindInfo>(0x335C, kName | kPts | kUtc),
    Event<&ParseDoorClosedInfo>(0x3207, kName | kEventID | kPts | kUtc),
    Event<&ParseDoorClosedInfo>(0x3208, kName | kEventID | kPts | kUtc),
};

}  // namespace

const std::span<const EventRow> kAccessEvents = kRows;

}  // namespace QX_QORLIX
