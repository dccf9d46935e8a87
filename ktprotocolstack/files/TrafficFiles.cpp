#include "ktprotocolstack/files/TrafficFiles.h"

#include <algorithm>
#include <cstring>

#include "Utils/ParamConvert.h"
#include "Utils/Text.h"
#include "Utils/Time.h"
#include "ktprotocolstack/base/RoadUserTypes.h"

namespace kt::files {
namespace {

constexpr int32_t kTrafficJunction = 23, kTrafficGate = 24;

std::string GetText(const char* text, size_t size)
{
    return std::string(text, strnlen(text, size));
}

template <size_t N>
void Equal(Value& db, const char* key, const char (&text)[N])
{
    if (text[0] == 0) return;
    db[key][0] = "==";
    db[key][1] = GetText(text, N);
}

void Equal(Value& db, const char* key, int32_t number)
{
    if (number < 0) return;
    db[key][0] = "==";
    db[key][1] = number;
}

void PackFlags(const MediaFileFindParam& condition, Value& to)
{
    constexpr uint8_t kMask = 255;
    if (condition.byFlagSelector < std::size(kSingleFlags)) to["Flags"][0] = kSingleFlags[condition.byFlagSelector];
    if (condition.byFlagSelector != kMask) return;
    if (condition.nFlagMask == -1) return (void)(to["Flags"][0] = "*");
    for (size_t i = 0; i < std::size(kMaskFlags); ++i) {
        if (condition.nFlagMask >> i & 1) to["Flags"].append(kMaskFlags[i]);
    }
}

// Each event stands in three lists.
void PackEvents(const int32_t* types, int32_t count, Value& to, Value& car)
{
    int k = 1;
    for (int i = 0; i < count; ++i) {
        const char* const name = CEventNameRegistry::Instance()->FindRuleName(uint32_t(types[i]));
        if (!name || CompareStringNoCase(name, "All") == 0) continue;
        car["Events"][0] = car["Event"][0] = "||";
        to["Events"][k - 1] = car["Events"][k] = car["Event"][k] = name;
        ++k;
    }
}

void PackViolations(const MediaFileFindParam& condition, Value& car)
{
    if (condition.nBreakingMask == 0) return;
    car["Breaking"][0] = "||";
    const char* const* const names = condition.nRuleType == kTrafficGate       ? kGateViolations
                                     : condition.nRuleType == kTrafficJunction ? kJunctionViolations
                                                                               : nullptr;
    for (size_t i = 0; names && i < std::size(kGateViolations); ++i) {
        if (condition.nBreakingMask >> i & 1) car["Breaking"].append(names[i]);
    }
}

void Upload(Io& car, ClientUploadInfo& upload, const char* id, const char* flag, const char* time)
{
    car(id, upload.szClientID)(flag, upload.nUploadFlag)(time, Utc{upload.stuUploadTime});
}

void TextFilter(Value& db, const char* key, const TrafficTextFilter& filter)
{
    if (filter.emMode == kMatchFirst && filter.nValueNum > 0) return Equal(db, key, filter.szValues[0]);
    const uint32_t count = std::min<uint32_t>(uint32_t(filter.nValueNum), uint32_t(std::size(filter.szValues)));
    if (filter.emMode != kMatchAny || count == 0) return;
    db[key][0] = "||";
    for (uint32_t i = 0; i < count; ++i) db[key][i + 1] = GetText(filter.szValues[i], sizeof filter.szValues[i]);
}

// `write` gives the device's value for a number; null: it has none.
void NumberFilter(Value& db, const char* key, const TrafficNumberFilter& filter, Value (*write)(int32_t number))
{
    const uint32_t count = std::min<uint32_t>(uint32_t(filter.nValueNum), uint32_t(std::size(filter.nValues)));
    if (filter.emMode == kMatchFirst && filter.nValueNum > 0 && !write(filter.nValues[0]).isNull()) {
        db[key][0] = "==";
        db[key][1] = write(filter.nValues[0]);
    }
    if (filter.emMode != kMatchAny || count == 0) return;
    db[key][0] = "||";
    for (uint32_t i = 0; i < count; ++i) {
        if (const Value value = write(filter.nValues[i]); !value.isNull()) db[key][i + 1] = value;
    }
}

template <class Object>
void LaneObjects(Io& io, LaneCondition<Object>& condition, const char* name)
{
    ChannelAndTime(io, condition);
    MediaType(io, condition.nMediaType);
    Events(io, condition.nEventNum, condition.nEventCodes);
    Io filter = io.At("DB").At(name);
    filter("ObjectType", List{condition.nObjectTypeNum, condition.emObjectTypes});
}

template <class Object>
void LaneFile(Io& io, LaneFileInfo<Object>& file)
{
    ChannelAndTimeOf(io, file);
    io("Type", file.nFileType);
    Io value = io.At("SummaryNew").At("Value");
    value("GlobalSceneFilePath", file.szGlobalSceneFilePath)("GlobalScenePicLength", file.nGlobalScenePicLength);
    value("ObjectType", file.emObjectType)("BoundingBox", file.stuBoundingBox);
    value.IfPresent("ImageInfo", file.stuImageInfo);
}

void CityPictures(Io& value, const char* key, uint32_t& count, CityPicInfo (&pictures)[16], const char* path,
                  const char* length)
{
    Io list = value.At(key);
    if (value.reads) count = std::min(list.In().isArray() ? list.In().size() : 0, 16u);
    for (uint32_t i = 0; i < std::min(count, 16u); ++i) {
        Io at = list.Element(i);
        CityPicInfo& picture = pictures[i];
        at(path, picture.szPicPath)(length, picture.nPicLength)("GroupID", picture.nGroupID);
        at("CountInGroup", picture.nCountInGroup)("IndexInGroup", picture.nIndexInGroup)("Md5", picture.szMd5);
    }
}

}  // namespace

void Fields(Io& io, MediaFileFindParam& condition)
{
    if (io.reads) return;
    Value &to = io.Out(), &car = to["DB"]["TrafficCar"];
    const MediaFileFindExtraParam* const extra = condition.pstuExtra;
    to["Channel"] = condition.nChannel;
    const bool isSet = Qorlix::Utils::AreNetTimesSet(condition.stuStartTime, condition.stuEndTime) &&
                       condition.stuStartTime <= condition.stuEndTime;
    if (extra ? extra->emTimeType == kLocalTime : isSet)
        io("StartTime", condition.stuStartTime)("EndTime", condition.stuEndTime);
    if (extra && extra->emTimeType == kRealUtcTime) {
        SetJsonTimeIso(to["StartTimeRealUTC"], extra->stuStartTimeRealUTC);
        SetJsonTimeIso(to["EndTimeRealUTC"], extra->stuEndTimeRealUTC);
    }
    MediaType(io, condition.nFileType);
    Directories(io, condition.pszDirs);
    PackFlags(condition, to);
    PackEvents(&condition.nRuleType, 1, to, car);
    if (condition.pnRuleTypes) PackEvents(condition.pnRuleTypes, condition.nRuleTypeNum, to, car);
    PackViolations(condition, car);
    Equal(car, "PlateNumber", condition.szPlateNumber);
    if (condition.bSpeed == 1) {
        car["Speed"][0] = "<>";
        car["Speed"][1] = condition.nSpeedStart;
        car["Speed"][2] = condition.nSpeedEnd;
    }
    Equal(car, "PlateType", condition.szPlateType);
    Equal(car, "PlateColor", condition.szPlateColor);
    Equal(car, "VehicleColor", condition.szVehicleColor);
    Equal(car, "VehicleSize", condition.szVehicleSize);
    Equal(car, "GroupID", condition.nGroupID);
    Equal(car, "Lane", condition.nLane);
    Equal(car, "Direction", condition.nDirection);
    to["RandomAccess"] = condition.byRandomAccess == 1;
    Io at = Io::Writer(car);
    at("DeviceAddress", condition.pszDeviceAddress)("MachineAddress", condition.pszMachineAddress);
    at("VehicleSign", condition.pszVehicleSign).IfSet("SubBrand", condition.wSubBrand);
    at.IfSet("BrandYear", condition.wBrandYear).IfSet("SafeBelt", condition.emSafeBelt);
    at.IfSet("Calling", condition.nCalling).IfSet("Category", condition.emCategory);
    if (condition.emAttachment != 0) {
        car["Attachment"][0] = "==";
        Write(car["Attachment"][1], condition.emAttachment);
    }
    if (!extra) return;
    Equal(car, "ViolationCode", extra->szViolationCode);
    if (extra->szCountry[0]) car["Country"] = GetText(extra->szCountry, sizeof extra->szCountry);
    if (extra->szPlateCode[0]) car["PlateCode"] = GetText(extra->szPlateCode, sizeof extra->szPlateCode);
}

bool WriteMediaFileCondition(Value& root, const MediaFileFindParam* condition)
{
    return condition && PackRecord(condition, root["params"]["condition"]);
}

void Fields(Io& io, MediaFileFindExParam& condition)
{
    Fields(io, condition.stuCondition);
}

void Fields(Io& io, TrafficCarFileInfo& file)
{
    io.IfPresent("Channel", file.nChannel).IfPresent("StartTime", file.stuStartTime);
    io.IfPresent("EndTime", file.stuEndTime).IfPresent("Type", file.byFileType);
    io.IfPresent(io.reads && io.In()["Repeat"].isNull() ? "PicIndex" : "Repeat", Signed{file.byRepeat});
    io.IfPresent("FilePath", file.szFilePath).IfPresent("PictureType", Signed{file.byPictureType});
    if (!io.Has("PictureType")) Read(io.In()["Flags"][0], Names{file.byPictureType, 0, NoCase});
    FileLength(io, file.nLength, file.nLength64);
    io.IfPresent("WorkDirSN", file.nWorkDirSN).IfPresent("Disk", file.byDisk).IfPresent("Cluster", file.nCluster);
    io("VideoStream", file.byVideoStream).IfPresent("Partition", file.byPartition);

    Io car = io.At("Summary").At("TrafficCar");
    car("PlateNumber", file.szPlateNumber)("PlateType", file.szPlateType)("PlateColor", file.szPlateColor);
    car("VehicleColor", file.szVehicleColor)("Speed", file.nSpeed)("VehicleSize", file.szVehicleSize);
    car("Events", ListOf<RuleType>(file.nEventNum, file.nEvents))("ChannelName", file.szChannelName);
    if (car.In()["Events"].isNull() && !car.In()["Event"].isNull()) {
        file.nEventNum = 1;
        car("Event", RuleType{file.nEvents[0]});
    }
    car("Breaking", NameBits{file.nBreakingMask, kFoundViolations, NoCase})("MachineName", file.szMachineName);
    car("GroupID", Signed{file.nGroupID})("CountInGroup", Signed{file.byCountInGroup})("Lane", Signed{file.byLane});
    car("IndexInGroup", Signed{file.byIndexInGroup});
    car("LowerSpeedLimit", file.nLowerSpeedLimit)("UpperSpeedLimit", file.nUpperSpeedLimit);
    car("Direction", Default{file.nDirection, 8})("MachineAddress", file.szMachineAddress);
    if (car.In()["UTC"].isInt()) car("UTC", Utc{file.stuUTC});
}

void Fields(Io& io, VehicleAttachmentInfo& attachment)
{
    io("Type", attachment.emType);
}

void Fields(Io& io, TrafficImageInfo& image)
{
    io("FilePath", image.szFilePath)("Length", image.nLength);
}

void Fields(Io& io, MediaFileTrafficInfo& file)
{
    Fields(io, file.stuFile);
    TimeOf(io, file);
    io("Flags", List{file.nFlagNum, file.nFlags});
    Io car = io.At("Summary").At("TrafficCar");
    car("DeviceAddress", file.szDeviceAddress)("VehicleSign", file.szVehicleSign)("CustomParkNo", file.szCustomParkNo);
    car("PlateCode", file.szPlateCode)("BrandYear", file.wBrandYear)("SubBrand", file.wSubBrand);
    car("EleTagInfoUTC", Utc{file.stuEleTagInfoUTC}).IfPresent("SafeBelt", file.emSafeBelt);
    car.Optional("Calling", UnsignedPlusOne{file.nCalling});
    car("Attachment", List{file.nAttachmentNum, file.stuAttachments});
    car("Country", file.szCountry)("Category", file.emCategory);
    car("SunShade", file.emSunShade)("Smoking", Unsigned{file.nSmoking});
    car("AnnualInspection", file.nAnnualInspection)("PicIDHigh", file.nPicIDHigh)("PicIDLow", file.nPicIDLow);
    Upload(car, file.stuUploads[0], "ClientID1", "UploadFlag1", "UploadTime1");
    Upload(car, file.stuUploads[1], "ClientID2", "UploadFlag2", "UploadTime2");
    car("ExtraPlateNumber", List{file.nExtraPlateNum, file.szExtraPlateNumbers})("EntranceTime", file.nEntranceTime);
    car("OilTime", file.nOilTime)("ExitTime", file.nExitTime).IfPresent("PlateImageInfo", file.stuPlateImage);
    car.IfPresent("ImageInfo", file.stuImage);
}

void Fields(Io& io, NonMotorCondition& condition)
{
    ChannelAndTime(io, condition);
    if (!io.reads) io.Out()["Events"][0] = "*";
    Io filter = io.At("DB").At("NonMotorRecordFilter");
    if (io.reads || condition.nNumOfCycling || condition.emNumOfCyclingCmp)
        filter("NumOfCycling", condition.nNumOfCycling).IfSet("NumOfCyclingCmp", condition.emNumOfCyclingCmp);
    filter.IfSet("Color", condition.emColor);
    filter.IfSet("Category", condition.emCategory).IfSet("Helmet", condition.nHelmet);
}

void Fields(Io& io, MEDIAFILE_NONMOTOR_INFO& file)
{
    ChannelAndTimeOf(io, file);
    io.IfPresent("FilePath", file.szFilePath).IfPresent("Length", file.nLength);
    WithSummary(io, "NonMotorRecordFilter", [&](Io& value) {
        value("NumOfCycling", file.nNumOfCycling)("Color", file.emColor);
        value("Category", file.emCategory)("Helmet", file.nHelmet);
        value("FaceCenter", Unchecked{file.nFaceCenter});
    });
}

int TrafficViolationEventFromText(const std::string& text)
{
    return TrafficViolationEvent::FromName(text);
}

void Fields(Io& io, TrafficViolationCondition& condition)
{
    if (io.reads) return;
    ChannelAndTime(io, condition);
    Value& db = io.Out()["DB"]["TrafficIllegal"];
    TextFilter(db, "PlateNumber", condition.stuPlateNumber);
    NumberFilter(db, "Event", condition.stuEvent, [](int32_t event) {
        return event > 0 && event < int32_t(std::size(kTrafficViolationEvents)) ? Value(kTrafficViolationEvents[event])
                                                                                : Value();
    });
    TextFilter(db, "PlateColor", condition.stuPlateColor);
    TextFilter(db, "VehicleColor", condition.stuVehicleColor);
    TextFilter(db, "VehicleType", condition.stuVehicleType);
    TextFilter(db, "VehicleLogo", condition.stuVehicleLogo);
    TextFilter(db, "VehicleSeries", condition.stuVehicleSeries);
    TextFilter(db, "EventCode", condition.stuEventCode);
    TextFilter(db, "Md5", condition.stuMd5);
    if (condition.stuType.emMode != kMatchFirst || condition.stuType.nValues[0] != 0)
        NumberFilter(db, "Type", condition.stuType, [](int32_t type) { return Value(int32_t(uint32_t(type) - 1)); });
}

void Fields(Io& io, TrafficViolationFileInfo& file)
{
    FileLength(io, file.nLength64);
    io.IfPresent("FilePath", file.szFilePath);
    TimeOf(io, file);
    Io car = io.At("Summary").At("TrafficIllegal");
    car.IfPresent("Channel", file.nChannel).IfPresent("Event", file.emEvent);
    car("EventCode", file.szEventCode).IfPresent("EventDate", Utc{file.stuEventDate});
    car("EventScene", file.szEventScene)("EventTime", file.nEventTime)("GroupID", file.nGroupID);
    car("IndexInGroup", file.nIndexInGroup)("MachineName", file.szMachineName)("Md5", file.szMd5);
    car("PlateColor", file.szPlateColor)("PlateNumber", file.szPlateNumber)
        .Optional("Type", UnsignedPlusOne{file.nType});
    car("VehicleColor", file.szVehicleColor)("VehicleLogo", file.szVehicleLogo);
    car("VehicleSeries", file.szVehicleSeries)("VehicleType", file.szVehicleType);
}

void Fields(Io& io, FireLaneCondition& condition)
{
    LaneObjects(io, condition, "FireLaneDetectionFilter");
}

void Fields(Io& io, NonMotorEntryingCondition& condition)
{
    LaneObjects(io, condition, "NonMotorEntryingFilter");
}

void Fields(Io& io, MEDIAFILE_FIRE_LANE_DETECTION_INFO& file)
{
    LaneFile(io, file);
}

void Fields(Io& io, MEDIAFILE_NONMOTOR_ENTRYING_INFO& file)
{
    LaneFile(io, file);
}

void Fields(Io& io, IntelliCityMgrCondition& condition)
{
    if (io.reads) return;
    ChannelAndTime(io, condition);
    MediaType(io, condition.nMediaType);
    Value &db = io.Out()["DB"]["IntelliCityMgr"], &events = db["Event"], &plates = db["PlateNumber"];
    EventMatchFilter& event = condition.stuFilter.stuEvent;
    PlateMatchFilter& plate = condition.stuFilter.stuPlateNumber;
    const bool anyEvent = event.emMatchMode == kMatchAny, anyPlate = plate.emMatchMode == kMatchAny;
    const uint32_t eventNum = anyEvent ? std::min<uint32_t>(uint32_t(event.nEventNum), 64)
                                       : event.emMatchMode == kMatchFirst && event.nEventNum > 0;
    const uint32_t plateNum =
        anyPlate ? std::min<uint32_t>(uint32_t(plate.nPlateNumberNum), 16)
                 : plate.emMatchMode == kMatchFirst && plate.nPlateNumberNum > 0 && plate.szPlateNumbers[0][0] != 0;
    if (eventNum > 0) events[0] = anyEvent ? "||" : "==";
    for (uint32_t i = 0; i < eventNum; ++i) events[i + 1] = RuleTypeToText(event.nEventCodes[i]);
    if (plateNum > 0) plates[0] = anyPlate ? "||" : "==";
    for (uint32_t i = 0; i < plateNum; ++i) Write(plates[i + 1], plate.szPlateNumbers[i]);
}

void Fields(Io& io, CityTrafficCarInfo& car)
{
    io("PlateColor", car.szPlateColor)("PlateNumber", car.szPlateNumber)("VehicleColor", car.szVehicleColor);
    io("VehicleLogo", car.szVehicleLogo)("VehicleSeries", car.szVehicleSeries)("VehicleType", car.szVehicleType);
    io("ParkingDuration", car.nParkingDuration);
}

void Fields(Io& io, MEDIAFILE_INTELLIGENT_CITY_MANAGER_INFO& file)
{
    ChannelAndTimeOf(io, file);
    io("Type", file.nFileType);
    Io value = io.At("SummaryNew").At("Value");
    value("Event", RuleType{file.nEventCode}).IfPresent("EventDate", file.stuEventDate);
    value("EventCode", file.szEventCode)("EventAddress", file.szEventAddress)("SourceID", file.szSourceID);
    CityPictures(value, "MosaicPicInfo", file.nMosaicPicInfoNum, file.stuMosaicPicInfo, "MosaicPicPath",
                 "MosaicPicLength");
    CityPictures(value, "OriginalPicInfo", file.nOriginalPicInfoNum, file.stuOriginalPicInfo, "OriginalPicPath",
                 "OriginalPicLength");
    value.IfPresent("TrafficCar", file.stuTrafficCar)("PresetID", file.nPresetID);
    if (io.reads) file.bTrafficCar = !value.In()["TrafficCar"].isNull();
    value("ShopAddress", file.szShopAddress)("PresetName", file.szPresetName);
    value("ViolationDuration", file.nViolationDuration);
}

void CopyMediaFileFindExParam(const MediaFileFindExParam* from, MediaFileFindExParam* to)
{
    CopyFields(from, to, &MediaFileFindExParam::stuCondition);
}

void CopyMediaFileTrafficInfo(const MediaFileTrafficInfo* from, MediaFileTrafficInfo* to)
{
    using T = MediaFileTrafficInfo;
    CopyFields(from, to, &T::stuFile, &T::szDeviceAddress, &T::szVehicleSign, &T::szCustomParkNo, &T::wSubBrand,
               &T::wBrandYear, &T::stuEleTagInfoUTC, &T::nFlags, &T::nFlagNum, &T::emSafeBelt, &T::nCalling,
               &T::nAttachmentNum, &T::stuAttachments, &T::szCountry, &T::emCategory, &T::emSunShade, &T::nSmoking,
               &T::nAnnualInspection, &T::dwReserved, &T::nPicIDHigh, &T::nPicIDLow, &T::stuUploads,
               &T::szExtraPlateNumbers, &T::nExtraPlateNum, &T::nEntranceTime, &T::nOilTime, &T::nExitTime,
               &T::bRealUTC, &T::stuStartTimeRealUTC, &T::stuEndTimeRealUTC, &T::stuPlateImage, &T::stuImage,
               &T::szPlateCode);
}

void CopyNonMotorFileFindParam(const NonMotorCondition* from, NonMotorCondition* to)
{
    using T = NonMotorCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::nNumOfCyclingMin, &T::nNumOfCyclingMax, &T::emColor, &T::emCategory,
               &T::nHelmet, &T::nNumOfCycling, &T::emNumOfCyclingCmp);
}

void CopyNonMotorFileInfo(const MEDIAFILE_NONMOTOR_INFO* from, MEDIAFILE_NONMOTOR_INFO* to)
{
    using T = MEDIAFILE_NONMOTOR_INFO;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szFilePath, &T::nLength, &T::nNumOfCycling, &T::emColor, &T::emCategory,
               &T::nHelmet, &T::nFaceCenter);
}

void CopyTrafficIllegalFileFindParam(const TrafficViolationCondition* from, TrafficViolationCondition* to)
{
    using T = TrafficViolationCondition;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::emTimeType, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::stuPlateNumber, &T::stuPlateColor, &T::stuEvent, &T::stuVehicleColor,
               &T::stuVehicleType, &T::stuVehicleLogo, &T::stuVehicleSeries, &T::stuEventCode, &T::stuMd5, &T::stuType,
               &T::byReserved);
}

void CopyTrafficIllegalFileInfo(const TrafficViolationFileInfo* from, TrafficViolationFileInfo* to)
{
    using T = TrafficViolationFileInfo;
    CopyFields(from, to, &T::nChannel, &T::stuStartTime, &T::stuEndTime, &T::bRealUTC, &T::stuStartTimeRealUTC,
               &T::stuEndTimeRealUTC, &T::szFilePath, &T::nLength64, &T::nType, &T::emEvent, &T::szEventCode,
               &T::stuEventDate, &T::szEventScene, &T::nGroupID, &T::nIndexInGroup, &T::nEventTime, &T::szVehicleColor,
               &T::szMachineName, &T::szMd5, &T::szPlateColor, &T::szPlateNumber, &T::szVehicleLogo,
               &T::szVehicleSeries, &T::szVehicleType);
}

}  // namespace kt::files
