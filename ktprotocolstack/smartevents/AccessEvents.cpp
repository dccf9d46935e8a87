/*
 * Converts the records of access events, from requests at a door to citizen cards and picture
 * comparisons, between C structs and the members of a device's message. A Fields overload pairs a
 * member's name with its variable once, and the Io decides whether that reads or writes. What such
 * a pairing can't express for door events is worked out by TakeAccess, which depends on values
 * that Fields has read before it. kRows ties the event names to their records, and kAccessEvents
 * offers that table to other code.
 */
#include "ktprotocolstack/smartevents/AccessEvents.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::smartevents {
namespace {

// Turns the device's number for the way of opening into the record's, where 0 stands for a
// missing, negative or unsupported one (10 and 16). 8 and 9 move up by two, to 10 and 11; the
// others move up by one, so 0 becomes 1 and 7 becomes 8. No input gives 9.
int32_t OpenMethod(const Value& method)
{
    const int32_t number = method.isNull() ? -1 : method.asInt();
    if (number < 0 || number == 10 || number == 16) return 0;
    // The addition is unsigned because INT32_MAX + 1 would be undefined as a signed sum.
    return number == 8 || number == 9 ? number + 2 : int32_t(uint32_t(number) + 1);
}

// The place in the table is the record's number and the entry is the device's, so a 9 from the
// card is stored as 3. INT32_MIN fills place 0, which means that the sex is not known.
constexpr int32_t kSexNumbers[] = {INT32_MIN, 1, 2, 9};
// Here a 1 is stored as 2 and a 2 as 3, the same numbers that TakeAccess computes for the mask of
// door events.
constexpr int32_t kMasks[] = {INT32_MIN, INT32_MIN, 1, 2};

}  // namespace

void Fields(Io& io, AccessPicture& r)
{
    // -1 keeps a missing type apart from a 0 that was sent.
    io("Type", Default{r.nType, -1})("Offset", r.dwOffset)("Length", r.dwLength)("Width", r.dwWidth);
    io("Height", r.dwHeight)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, WorkerInfo& r)
{
    io("Sex", r.emSex)("Role", r.szRole)("ProjNo", r.szProjNo)("ProjName", r.szProjName);
    io("BuilderName", r.szBuilderName)("BuilderID", r.szBuilderID)("BuilderType", r.szBuilderType);
    io("BuilderTypeID", r.szBuilderTypeID)("PictureID", r.szPictureID)("ContractID", r.szContractID);
    io("WorkerTypeID", r.szWorkerTypeID)("WorkerTypeName", r.szWorkerTypeName)("PersonStatus", r.bPersonStatus);
}

void Fields(Io& io, ManTemperatureInfo& r)
{
    io("CurrentTemperature", r.fCurrentTemperature);
    // Valid units run from 0 to 2, so the -1 can't be taken for one of them.
    io.IfPresent("TemperatureUnit", Range{r.nTemperatureUnit, 0, 2, -1})("IsOverTemperature", r.bIsOverTemperature);
    io.IfPresent("TempType", Range{r.nTempType, 0, 2, -1});
}

void Fields(Io& io, TestReport& r)
{
    io("HSJCReportDate", r.szHSJCReportDate)("HSJCExpiresIn", r.nHSJCExpiresIn);
    io("HSJCResult", Default{r.nHSJCResult, -1});
}

void Fields(Io& io, AntigenTest& r)
{
    io("AntigenReportDate", r.szAntigenReportDate)("AntigenStatus", Default{r.nAntigenStatus, -1});
    io("AntigenExpiresIn", r.nAntigenExpiresIn);
}

// Leaves the status, the method, the mask, the red scarf result and the companions to TakeAccess,
// because they are derived from the message and not just copied. A new member that needs such a
// step belongs there as well.
void Fields(Io& io, AccessControlEventInfo& r)
{
    io.IfPresent("Object", r.stuObject)("Type", Names{r.emOpenDirection, 0, NoCase});
    io("CardType", Default{r.nCardType, -1})("CardNo", r.szCardNo)("Password", r.szPassword);
    io("ReaderID", r.szReaderID)("UserID", r.szUserID)("SnapURL", r.szSnapURL)("ErrorCode", r.nErrorCode);
    io("RecNo", r.nRecNo)("Numbers", r.nNumbers)("AttendanceState", r.nAttendanceState);
    io("ClassNumber", r.szClassNumber)("PhoneNumber", r.szPhoneNumber)("CardName", r.szCardName);
    io("Similarity", r.dwSimilarity)("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
    io("CitizenIDNo", r.szCitizenIDNo)("EventGroupID", r.dwEventGroupID);
    io("CompanionCards", List{r.nCompanionCardsNum, r.szCompanionCards})("CustomWorkerInfo", r.stuCustomWorkerInfo);
    io("ReadCardState", Range{r.nReadCardState, 0, 1, -1})("SN", r.szSN);
    // The hat lies two objects deep in the message but flat in the record.
    io.At("ObjectProperties").At("HatInfo")("HatType", r.nHatType)("HatColor", r.emHatColor);
    // Callers count from 1 to 3, which leaves 0 free as the fallback; ranges that start at 0 use
    // -1 instead.
    io("LiftCaller", Range{r.nLiftCaller, 1, 3, 0});
    io("ManTemperatureInfo", Flagged{r.bManTemperatureInfo, r.stuManTemperatureInfo});
    io("CitizenName", r.szCitizenName)("FaceIndex", r.dwFaceIndex);
    // The same member as for szClassNumber, this time into 512 bytes instead of 32. Both variables
    // have to stay, as callers may use either.
    io("ClassNumber", r.szClassNumberEx);
    io("SubUserID", r.szSubUserID)("StudentNum", r.szStudentNum)("UserType", Lenient{Range{r.nUserType, 0, 5, -1}});
    io("QRCode", r.szQRCode)("CompanyName", r.szCompanyName)("Score", r.nScore);
    io("FaceCheck", Range{r.nFaceCheck, 0, 2, -1})("QRCodeIsExpired", Range{r.nQRCodeIsExpired, 1, 2, 0});
    io("QRCodeState", r.emQRCodeState)("QRCodeValidTo", r.stuQRCodeValidTo);
    io("BlockId", r.dwBlockId)("Section", r.szSection)("WorkClass", r.szWorkClass);
    io.IfPresent("TestItems", Range{r.nTestItems, 0, 4, -1});
    Io testResult = io.At("TestResult");
    testResult("HandValue", r.dwHandValue)("LeftFootValue", r.dwLeftFootValue)("RightFootValue", r.dwRightFootValue);
    testResult.IfPresent("ESDResult", Range{r.nESDResult, 0, 6, -1});
    io("DeviceID", r.szDeviceID)("UserUniqueID", r.szUserUniqueID);
    // "CardName" is taken a second time too, with 128 bytes instead of 64.
    io("CardName", r.szCardNameEx);
    io("HSJCResult", Default{r.nHSJCResult, -1});
    Io vaccineInfo = io.At("VaccineInfo");
    vaccineInfo("VaccinateFlag", r.nVaccinateFlag)("VaccineName", r.szVaccineName);
    vaccineInfo("VaccinateDate", List{r.nVaccinateDateNum, r.szVaccinateDate});
    Io travelInfo = io.At("TravelInfo");
    travelInfo("TravelCodeColor", r.emTravelCodeColor);
    travelInfo("PassingCity", List{r.nPassingCityNum, r.szPassingCity});
    io("TrafficPlate", r.szTrafficPlate)("QRCodeEx", r.szQRCodeEx)("RecordUrl", r.szRecordUrl);
    io.IfPresent("HSJCInfo", r.stuHSJCInfo).IfPresent("AntigenInfo", r.stuAntigenInfo);
    io("HealthGreenStatus", r.szHealthGreenStatus)("CitizenIDAddress", r.szCitizenIDAddress);
    // The number can stand under either of two keys, and KeyOf settles which one applies to this
    // io.
    io(KeyOf(io, "CitizenIDEthnicity", "CitizenIDMinzu"), r.dwCitizenIDEthnicity);
    io("CitizenIDBirth", r.stuCitizenIDBirth)("Age", r.nAge)("CheckOutType", r.szCheckOutType);
    io("CheckOutCause", r.szCheckOutCause);
    Io placeInfo = io.At("PlaceInfo");
    placeInfo("LocationName", r.szLocationName)("LocationAddress", r.szLocationAddress);
    placeInfo("LocationType", r.szLocationType);
    io("CallLiftFloor", r.szCallLiftFloor)("RemoteQRCodeType", Default{r.nRemoteQRCodeType, -1});
}

void Fields(Io& io, CitizenIDCardEventInfo& r)
{
    IntegerGroupFields(io, r);
    io("Citizen", r.szCitizen);
    io("Sex", Numbers{r.emSex, kSexNumbers})(KeyOf(io, "Ethnicity", "Minzu"), r.nEthnicity);
    io("Birth", TimeText{r.stuBirth, Date})("Address", r.szAddress)("Number", r.szNumber);
    io("Authority", r.szAuthority)("Start", TimeText{r.stuStart, Date})("End", TimeText{r.stuEnd, Date});
    // "End" holds either a date or the word "Endless", so the raw text is compared besides the
    // conversion to a date. This happens on reading only, since writing has no input to look at.
    if (io.reads) r.bEndless = io.In()["End"].asString() == "Endless";
}

void Fields(Io& io, ComparedPicture& r)
{
    io("Offset", r.dwOffset)("Length", r.dwLength)("Width", r.wWidth)("Height", r.wHeight);
}

void Fields(Io& io, ComparedPictureEx& r)
{
    io.IfPresent("Type", LenientUnsigned{Range{r.nType, 0, 1, -1}})("Offset", r.dwOffset)("Length", r.dwLength);
    io("Width", r.wWidth);
    io("Height", r.wHeight);
}

void Fields(Io& io, CardNoArrayInfo& r)
{
    // The array has 21 places, but it is passed as a pointer with an explicit limit of 5, so that
    // limit counts and not the array's length.
    io("CardNoArray", List{r.nCardNoNum, &r.szCardNo[0], 5, 0});
}

void Fields(Io& io, FingerprintInfo& r)
{
    io("Fingerprint", List{r.nFingerprintNum, r.szFingerprint});
}

void Fields(Io& io, CitizenPictureCompareEventInfo& r)
{
    io("CompareResult", Flag{r.bCompareResult});
    io("Similarity", r.bySimilarity)("Threshold", r.byThreshold);
    io("Sex", Numbers{r.emSex, kSexNumbers})(KeyOf(io, "Ethnicity", "Minzu"), r.dwEthnicity);
    io("Citizen", r.szCitizen)("Address", r.szAddress)("Number", r.szNumber)("Authority", r.szAuthority);
    io("Birth", TimeText{r.stuBirth, Date})("Start", TimeText{r.stuStart, Date})("End", TimeText{r.stuEnd, Date});
    if (io.reads) r.bEndless = io.In()["End"].asString() == "Endless";
    io("ImageInfo", r.stuImageInfo)("CardNo", r.szCardNo)("CellPhone", r.szCellPhone);
    io.At("Extension")("EventLongID", r.szEventLongID);
    // The method is stored one above the number sent, by a plain shift without the exceptions that
    // OpenMethod makes for door events.
    io("ImageInfoEx", r.stuImageInfoEx)("CallNumber", r.szCallNumber)("Method", PlusOne{r.nMethod});
    io("EventGroupID", r.dwEventGroupID)("EventType", r.dwEventType)("UserID", r.szUserID);
    io("BuildingNumber", r.szBuildingNumber)("BuildingUnitNumber", r.szBuildingUnitNumber);
    io("BuildingRoomNumber", r.szBuildingRoomNumber)("FaceIndex", r.dwFaceIndex);
    io("Mask", Lenient{Numbers{r.nMask, kMasks}});
    io("ManTemperatureInfo", Flagged{r.bManTemperatureInfo, r.stuManTemperatureInfo});
    io("OilMass", r.dbOilMass)("Score", r.nScore);
    // Both heap records get the io of the event itself, so "CardNoArray" and "Fingerprint" are
    // looked up beside the event's other members and not in objects of their own.
    Convert(io, OnHeap{r.pstuCardNoArray});
    Convert(io, OnHeap{r.pstuFingerPrint});
    io("IDPhysicalNumber", r.szIDPhysicalNumber).IfPresent("CardType", PlusOne{r.nCardType});
    io("CardTypeArray", ListOf<PlusOne>(r.nCardTypeNum, r.nCardTypes));
    io("VisitorNumber", r.dwVisitorNumber)("TrafficPlate", r.szTrafficPlate)("RespondentsName", r.szRespondentsName);
    io("StudentNum", r.szStudentNum);
}

// Completes a door event from the raw message. It must run after Fields, because it checks
// nCardType and szSnapURL as they were read there.
static void TakeAccess(const SmartItem& item, AccessControlEventInfo& r)
{
    const Value &data = item.data, &properties = data["ObjectProperties"], &scarf = properties["RedScarfResult"];
    // Without an "Index" the channel that the record already has stays.
    if (!item.event["Index"].isNull()) r.nChannelID = item.event["Index"].asInt();
    // A missing status counts as 1; a sent 0 alone gives 0.
    r.nStatus = data["Status"].isNull() || data["Status"].asInt() != 0;
    r.nMethod = OpenMethod(data["Method"]);
    r.bClassNumberEx = data["ClassNumber"].isString();
    r.bCardNameEx = data["CardName"].isString();
    // A number that kCardTypes doesn't list ends up as -1, just like a missing card type.
    if (!std::ranges::count(kCardTypes, r.nCardType)) r.nCardType = -1;
    // When the device sends no count, a snapshot URL counts as one picture and an empty URL as
    // none.
    if (data["Numbers"].isNull()) r.nNumbers = *r.szSnapURL != 0;
    // 0 stays 0 and the rest move up by one: 1 becomes 2, 2 becomes 3.
    r.nMask = int32_t(data["Mask"].asUInt() + (data["Mask"].asUInt() != 0));
    // 255 is kept and the rest move up by one, so 0 becomes 1. Without a result the field isn't
    // touched.
    if (!scarf.isNull()) r.nRedScarfResult = int32_t(scarf.asUInt() + (scarf.asUInt() != 255));

    const Value &cards = data["CompanionCards"], &users = data["CompanionUserIDs"], &names = data["CompanionNames"];
    // The three lists run in parallel, one index for each companion, but may differ in length. The
    // longest decides: 2 cards, 3 users and 1 name make 3 companions, and more than 12 are cut to
    // the array's size.
    const uint32_t most = std::max({cards.size(), users.size(), names.size()});
    r.nCompanionNum = int32_t(std::min<size_t>(most, std::size(r.stuCompanions)));
    for (int32_t i = 0; i < r.nCompanionNum; ++i) {
        Read(cards[i], r.stuCompanions[i].szCard);
        Read(users[i], r.stuCompanions[i].szUserID);
        Read(names[i], r.stuCompanions[i].szName);
    }
}

// TakeAccess is attached to "AccessControl" alone; the other two records are complete after their
// Fields.
static constexpr EventRow kRows[] = {
    EventOf<AccessControlEventInfo, &TakeAccess>("AccessControl"),
    EventOf<CitizenIDCardEventInfo>("CitizenIDCard"),
    EventOf<CitizenPictureCompareEventInfo>("CitizenPictureCompare"),
};
// The span only refers to kRows, which therefore has to be static and live as long as the program.
const std::span<const EventRow> kAccessEvents = kRows;

}  // namespace kt::smartevents
