#include "ktprotocolstack/base/Objects.h"

#include <gtest/gtest.h>

#include "ktprotocolstack/base/ArrayDepth.h"
#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/Traffic.h"
#include "tests/Echo.h"
#include "tests/ktprotocolstack/base/Through.h"

using namespace kt;

namespace {

template <class Record>
std::unique_ptr<Record> RecordOf(const std::string& json)
{
    auto record = std::make_unique<Record>();
    Read(Parse(json), *record);
    return record;
}

template <class Record>
Value Written(const Record& record)
{
    Value value;
    Write(value, record);
    return value;
}

}  // namespace

TEST(CatalogueRecords, EveryMemberComesBack)
{
    EXPECT_TRUE(Echo::Of<KT_MSG_OBJECT>());
    EXPECT_TRUE(Echo::Of<EventObjectWithPerson>());
    EXPECT_TRUE(Echo::Of<EventObjectEx>());
    EXPECT_TRUE(Echo::Of<GeObject>());
    EXPECT_TRUE(Echo::Of<AnimalObject>());
    EXPECT_TRUE(Echo::Of<TypedObject>());
    EXPECT_TRUE(Echo::Of<ScoredObject>());
    EXPECT_TRUE(Echo::Of<ObjectBoxes>());
    EXPECT_TRUE(Echo::Of<BelongBox>());
    EXPECT_TRUE(Echo::Of<SourceEventInfo>());
    EXPECT_TRUE(Echo::Of<FaceImageInfo>());
    EXPECT_TRUE(Echo::Of<ImageInfoWithId>());
    EXPECT_TRUE(Echo::Of<TrafficCarInfo>());
    EXPECT_TRUE(Echo::Of<VehicleInfo>());
    EXPECT_TRUE(Echo::Of<TrafficCarAttribute>());
    EXPECT_TRUE(Echo::Of<EventFaceAttributes>());
    EXPECT_TRUE(Echo::Of<FoundFaceAttributes>());
    EXPECT_TRUE(Echo::Of<HumanAttributes>());
    EXPECT_TRUE(Echo::Of<HumanAttributesExtra>());
    EXPECT_TRUE(Echo::Of<HumanAttributesEx>());
    EXPECT_TRUE(Echo::Of<NonMotorObject>());
    EXPECT_TRUE(Echo::Of<PersonInfo>());
    EXPECT_TRUE(Echo::Of<PersonInfoEx>());
    EXPECT_TRUE(Echo::Of<PersonInfoWithCar>());
    EXPECT_TRUE(Echo::Of<FaceCandidate>());
    EXPECT_TRUE(Echo::Of<FaceCandidateWithObjects>());
    EXPECT_TRUE(Echo::Of<PasserbyInfo>());
    EXPECT_TRUE(Echo::Of<ExamineeInfo>());
    EXPECT_TRUE(Echo::Of<ResidentsInfo>());
    EXPECT_TRUE(Echo::Of<VehicleDimensions>());
    EXPECT_TRUE(Echo::Of<PassengerInfo>());
    EXPECT_TRUE(Echo::Of<AxleInfo>());
    EXPECT_TRUE(Echo::Of<WeighInfo>());
    EXPECT_TRUE(Echo::Of<GpsPositionInt>());
    EXPECT_TRUE(Echo::Of<FloatRangeCaps>());
    EXPECT_TRUE(Echo::Of<IntRangeCaps>());
    EXPECT_TRUE(Echo::Of<SerialAttribute>());
    EXPECT_TRUE(Echo::Of<MobileNetworkInfo>());
}

TEST(CatalogueRecords, ReadsDetectedObjects)
{
    auto object = RecordOf<KT_MSG_OBJECT>("{}");
    EXPECT_EQ(object->dwMainColor, 0xFEFEFC00u);
    EXPECT_EQ(object->stuImage.dwIndexInData, 0xFFFFFFFFu);
    EXPECT_FALSE(object->bImage);

    const std::string text =
        R"({"MainColor":[255,0,0,255],"Contour":[[1,2],[5],[3,4,5]],"BoundingBox":[1,2,3,4,5],"Action":"disappear",)"
        R"("OriginalBoundingBox":[1,2,3,4,5],"TimeType":"RELATIVE","StartTimeStamp":{"UTC":0,"UTCMS":250},)"
        R"("Image":{"Offset":7,"FilePath":"/a/b"},"Category":")" +
        std::string(70, 'c') +
        R"(","BeginFileOffset":1e300,"EndFileOffset":5000000000,"CarLogoIndex":9,"LowerBodyColor":[1,2,3,4],)"
        R"("Person":{"Direction":"RightToLeft"},"CategoryType":0,"SynopsisExtra":{"Direction":[[1,2],[3,4]]}})";
    object = RecordOf<KT_MSG_OBJECT>(text);
    EXPECT_EQ(object->dwMainColor, 0xFF0000FFu);
    EXPECT_EQ(object->nContourNum, 3);
    EXPECT_EQ(object->stuContour[1].nX, 0);
    EXPECT_EQ(object->stuContour[2].nY, 4);
    EXPECT_EQ(int64_t(object->stuBoundingBox.nBottom), 4);
    EXPECT_EQ(int64_t(object->stuOriginalBoundingBox.nBottom), 0);
    EXPECT_EQ(object->emAction, 5);
    EXPECT_EQ(object->byTimeType, 1);
    EXPECT_EQ(object->stuStartTimeStamp.nYear, 1970);
    EXPECT_EQ(object->stuStartTimeStamp.nMillisecond, 250);
    EXPECT_EQ(object->stuCurrentTimeStamp.nYear, 0);
    EXPECT_STREQ(object->stuImage.szFilePath.get(), "/a/b");
    EXPECT_EQ(strlen(object->szCategory), 61u);
    EXPECT_EQ(int64_t(object->nBeginFileOffset), 0);
    EXPECT_EQ(int64_t(object->nEndFileOffset), 5000000000);
    EXPECT_EQ(object->wCarLogoIndex, 9);

    const auto full = RecordOf<EventObjectEx>(text);
    EXPECT_EQ(full->dwSize, sizeof(EventObjectEx));
    EXPECT_EQ(full->dwLowerBodyColor, 0x01020304u);
    EXPECT_EQ(full->emDirection, 2);
    EXPECT_EQ(full->nCategoryType, 1);
    EXPECT_EQ(full->bSynopsisDirection, 1);
    EXPECT_EQ(full->stuSynopsisEnd.nY, 4);
    Read(Parse("{}"), *object);
    EXPECT_FALSE(object->stuImage.szFilePath);
}

TEST(CatalogueRecords, ReadsVehicles)
{
    auto car = RecordOf<TrafficCarInfo>("{}");
    EXPECT_EQ(car->byDirection, 8);
    EXPECT_EQ(car->nVehicleSize, -1);
    EXPECT_EQ(car->dwOriginalVehicleIndexInData, 0xFFFFFFFFu);
    EXPECT_EQ(car->pstuExtern->bAverageSpeed, 0);
    car = RecordOf<TrafficCarInfo>(
        R"({"VehicleSize":"Oversize","DrivingDirection":["a","b","c","d"],"VehicleColorRGB":[1,2,3],"FlowDirection":4,"Direction":-1,)"
        R"("TollsVehicleType":26,"DeviceAddress":"gate 5","UTC":60,"AverageSpeed":1.5,"ContainerText":["x","y"],)"
        R"("WhiteList":{"TrustCar":true,"BeginTime":"2023-06-01 00:00:00"},"CarType":"NormalCar"})");
    EXPECT_EQ(car->nVehicleSize, 4);
    EXPECT_STREQ(car->szDrivingDirection[2], "c");
    EXPECT_EQ(car->dwVehicleColorRGB[0], 0u);
    EXPECT_EQ(car->nFlowDirection, 0);
    EXPECT_EQ(car->byDirection, 0xFF);
    EXPECT_EQ(car->nTollsVehicleType, 26);
    EXPECT_STREQ(car->szDeviceAddress.get(), "gate 5");
    EXPECT_EQ(car->stuUTC.nMinute, 1);
    EXPECT_EQ(car->pstuExtern->dbAverageSpeed, 1.5);
    EXPECT_EQ(car->pstuExtern->nContainerTextNum, 2);
    EXPECT_EQ(car->stuTrustBeginTime.nMonth, 6);
    EXPECT_EQ(car->emCarType, 3);

    int color = 7;
    ConvertJsonToPlateColor("Purple", &color);
    EXPECT_EQ(color, 7);
    ConvertJsonToPlateColor("blue", &color);
    EXPECT_EQ(color, 1);
    ConvertJsonToPlateType("other", &color);
    EXPECT_EQ(color, 0);
    EXPECT_EQ(GetSafeBeltState("WithoutSafeBelt"), 2);

    const auto dimensions = RecordOf<VehicleDimensions>(R"({"Dir":-1,"VehType":10})");
    EXPECT_EQ(dimensions->nDir, 2);
    EXPECT_EQ(dimensions->nVehType, 0);
    const struct
    {
        const char* axles;
        uint32_t count, lastWeight, lastDistance;
    } cases[] = {{"12", 8, 8, 7}, {"0", 0, 0, 0}, {"2", 2, 0, 0}};
    for (const auto& row : cases) {
        const auto axles =
            RecordOf<AxleInfo>(std::string(R"({"AxleNum":)") + row.axles +
                               R"(,"AxleWeightInfo":[1,2,3,4,5,6,7,8,9],"AxleLengthInfo":[1,2,3,4,5,6,7,8]})");
        EXPECT_EQ(axles->dwAxleNum, row.count);
        EXPECT_EQ(axles->dwAxleWeightInfo[7], row.lastWeight);
        EXPECT_EQ(axles->dwAxleLengthInfo[6], row.lastDistance);
    }
    EXPECT_EQ(RecordOf<WeighInfo>(R"({"MeasureTemper":{"TemperatureUnit":"Kelvin"}})")->emTemperatureUnit, -1);
    EXPECT_EQ(RecordOf<WeighInfo>("{}")->emTemperatureUnit, 0);
    EXPECT_EQ(RecordOf<GpsPosition>(R"({"Longitude":[120,30,0],"Speed":2.5})")->nLongitude, 120500000);
}

TEST(CatalogueRecords, ReadsAttributesAndRiders)
{
    const auto face = RecordOf<EventFaceAttributes>(R"({"Sex":"Female","Eye":0,"Angle":[10,null]})");
    EXPECT_EQ(face->emSex, 2);
    EXPECT_EQ(face->nEye, 1);
    EXPECT_EQ(face->nMouth, 0);
    EXPECT_EQ(face->nAngle[0], 10);
    EXPECT_EQ(face->nAngle[2], 180);
    EXPECT_EQ(RecordOf<FoundFaceAttributes>(R"({"Sex":"Unknown"})")->nEmotion, 1);
    EXPECT_EQ(RecordOf<HumanAttributes>(R"({"CoatColor":"Darkorange"})")->emCoatColor, 0);
    const auto human = RecordOf<HumanAttributesEx>(R"({"CoatColor":"Darkorange","CoatType":5,"IsErrorDetect":2})");
    EXPECT_EQ(human->emCoatColor, 12);
    EXPECT_EQ(human->nCoatType, 0);
    EXPECT_EQ(human->byCoatTypeSent, 5);
    EXPECT_EQ(human->nIsErrorDetect, -1);
    const auto extra = RecordOf<HumanAttributesExtra>(R"({"ExtRecordSource":9,"CapColor":"Lightgreen","AgeSeg":1})");
    EXPECT_EQ(extra->nExtRecordSource, -1);
    EXPECT_EQ(extra->emCapColor, 30);
    EXPECT_EQ(extra->nMask, -1);

    const struct
    {
        const char* cycling;
        int listed, count, filled;
    } cases[] = {{"3", 5, 3, 3}, {"20", 20, 16, 16}, {"2", -1, 2, 0}, {"-1", 2, -1, 0}};
    for (const auto& row : cases) {
        std::string text = std::string(R"({"NumOfCycling":)") + row.cycling;
        for (int i = 0; i < row.listed; ++i) text += (i ? "," : ",\"RiderList\":[") + std::string(R"({"Age":5})");
        const auto object = RecordOf<NonMotorObject>(text + (row.listed >= 0 ? "]}" : "}"));
        EXPECT_EQ(object->nNumOfCycling, row.count);
        for (int i = 0; i < 16; ++i) EXPECT_EQ(object->stuRiderList[i].nAge != 0, i < row.filled) << row.cycling << i;
    }
    const auto object = RecordOf<NonMotorObject>(
        R"({"Category":"Electricbike","Color":"Other","Plate":{"PlateColor":"YellowGreen"},"RainShedType":7,)"
        R"("FeatureVersion":"1102000000245"})");
    EXPECT_EQ(object->emCategory, 17);
    EXPECT_EQ(object->emColor, 29);
    EXPECT_EQ(object->stuPlate.emPlateColor, 9);
    EXPECT_EQ(object->nRainShedType, 0);
    EXPECT_EQ(object->nFeatureVersion, 160);
    EXPECT_EQ(object->stuImage.dwIndexInData, 0xFFFFFFFFu);
    EXPECT_EQ(RecordOf<NonMotorObject>("{}")->nRainShedType, -1);
}

TEST(CatalogueRecords, ReadsAndWritesPersons)
{
    auto person = RecordOf<PersonInfo>(R"({"Name":"Ada","Birthday":"1990-5-7","Type":"ArgXT","Sex":"female"})");
    person->original = nullptr;  // what the members hold by themselves
    Value value;
    Write(value, *person);
    EXPECT_EQ(value["Name"].asString(), "Ada");
    EXPECT_EQ(value["Birthday"].asString(), "1990-5-7");
    EXPECT_EQ(value["Type"].asString(), "Thief");
    EXPECT_EQ(value["Sex"].asString(), "Female");
    EXPECT_FALSE(value.isMember("Important"));
    Value params;
    params["person"].append(value);
    params["Person"] = value;
    RenameThirdType(params, 2);
    EXPECT_EQ(params["Person"]["Type"].asString(), "Thief");
    RenameThirdType(params, 1);
    EXPECT_EQ(params["Person"]["Type"].asString(), "ArgXT");
    EXPECT_EQ(params["person"][0]["Type"].asString(), "ArgXT");

    person = RecordOf<PersonInfo>(R"({"IsCustomType":1,"Type":"VIP"})");
    EXPECT_EQ(person->byType, 4);
    EXPECT_EQ(Written(*person)["Type"].asString(), "VIP");
    char group[] = "7", comment[5];
    person->szGroupID = group;  // a sender need not tell how much room there is
    person->bySex = 3;
    EXPECT_EQ(Written(*person)["GroupID"].asString(), "7");
    EXPECT_FALSE(Written(*person).isMember("Sex"));
    person->szComment = comment;
    person->byCommentSize = sizeof comment;
    Read(Parse(R"({"Comment":"longer than that"})"), *person);
    EXPECT_STREQ(comment, "long");

    std::string images = "{}";
    for (int i = 1; i < 60; ++i) images += ",{}";
    auto full =
        RecordOf<PersonInfoEx>(R"({"Eye":0,"CustomPersonInfo":["a",{"PersonInfo":"b"}],"Image":[)" + images + "]}");
    EXPECT_EQ(full->wImageNum, 48);
    EXPECT_EQ(full->nImageExNum, 6);
    EXPECT_EQ(full->nEye, 1);
    EXPECT_EQ(full->nAttractive, -1);
    full->original = nullptr;
    full->nEmotionNum = 2;
    full->emEmotions[1] = 2;
    value = Written(*full);
    EXPECT_EQ(value["Eye"].asInt(), 0);
    EXPECT_FALSE(value.isMember("Mouth"));
    EXPECT_FALSE(value.isMember("Attractive"));
    EXPECT_EQ(value["Image"].size(), 6u);
    EXPECT_EQ(value["Emotion"], Parse(R"(["*","Smile"])"));
    EXPECT_EQ(value["CustomPersonInfo"], Parse(R"([{"PersonInfo":"a"},{"PersonInfo":"b"}])"));

    // Devices that tell plain texts expect objects, too.
    const std::string longText(80, 'x');
    full = RecordOf<PersonInfoEx>(R"({"CustomPersonInfo":["a",")" + longText + R"(","c","d","e"]})");
    Value texts = Parse(R"([{"PersonInfo":"a"},{},{"PersonInfo":"c"},{"PersonInfo":"d"},{"PersonInfo":"e"}])");
    texts[1]["PersonInfo"] = longText;
    EXPECT_EQ(Written(*full)["CustomPersonInfo"], texts);
    strcpy(full->stuCustomPersonInfo[2].szPersonInfo, "new");
    texts[2]["PersonInfo"] = "new";
    EXPECT_EQ(Written(*full)["CustomPersonInfo"], texts);
    full->nCustomPersonInfoNum = 0;
    EXPECT_EQ(Written(*full)["CustomPersonInfo"], Value(arrayValue));

    // A person who is sent back keeps what the device told, and gets no times that it did not.
    const Value told = Parse(R"({"EffectiveTime":"2030-01-02 03:04:05","UUID":"u","Comment":"c","AllowFloors":"1,2",
        "AppointmentStartTime":"2024-02-03 04:05:06","AppointmentEndTime":"2024-02-03 14:05:06","NameEX":"Ada L."})");
    for (const Value& person : {told, Parse(R"({"Comment":""})")}) {
        PersonExtraInfo extra{};
        full = MakeRecord<PersonInfoEx>();
        full->pstuExtraInfo = &extra;
        Read(person, *full);
        value = Written(*full);
        for (const std::string& key : told.getMemberNames()) EXPECT_EQ(value[key], person[key]) << key;
    }

    const auto candidate = RecordOf<FaceCandidateEx>(R"({"SceneImage":{"FilePath":")" + std::string(100, 'p') +
                                                     R"("},"TimeRealUTC":"2023-06-01T12:30:05Z"})");
    EXPECT_EQ(strlen(candidate->stuSceneImage.szFilePath), 63u);
    EXPECT_EQ(strlen(candidate->szSceneImagePath), 100u);
    EXPECT_EQ(candidate->bTimeRealUTC, 1);
    EXPECT_EQ(candidate->stuTimeRealUTC.nSecond, 5);
}

TEST(CatalogueRecords, ReadsAndWritesSettings)
{
    auto range = RecordOf<FloatRangeCaps>(R"({"Max":10.9,"Min":0,"Step":0.5})");
    EXPECT_EQ(range->bStep, 1);
    EXPECT_EQ(range->bDefault, 0);
    Value value = Parse(R"({"Unit":"m"})");
    EXPECT_TRUE(PackFloatRangeCapsAsInt(range.get(), value));
    EXPECT_EQ(value, Parse(R"({"Max":10,"Min":0,"Step":0,"Unit":"m"})"));

    EXPECT_EQ(Through<SerialAttribute>(R"([115200,8,"Even","2"])"), R"([ 115200, 8, "Even", "2" ])");
    EXPECT_EQ(Through<SerialAttribute>(R"([1000,9,"even","3"])"), R"([ 300, 5, "None", "1" ])");
    SerialAttribute serial{1, 1, 1, 10};
    EXPECT_TRUE(Written(serial)[0].isNull());
    EXPECT_FALSE(GetJsonSerialAttribute(Parse(R"([9600,8,"None"])"), &serial));

    const auto network = RecordOf<MobileNetworkInfo>(R"({"APN":"my.apn","3GFluxTactic":1,"AutoDial":true})");
    EXPECT_EQ(network->emAPN, 0);
    EXPECT_EQ(network->n3GFluxTactic, 2);
    value = Written(*network);
    EXPECT_EQ(value["APN"].asString(), "my.apn");
    EXPECT_EQ(value["3GFluxTactic"].asInt(), 1);
    EXPECT_FALSE(value.isMember("AuthMode"));
    EXPECT_EQ(RecordOf<MobileNetworkInfo>("{}")->emAPN, -1);
    EXPECT_EQ(Written(*RecordOf<MobileNetworkInfo>(R"({"3GFluxTactic":7})"))["3GFluxTactic"].asInt(), 7);

    const struct
    {
        const char* text;
        int depth;
    } depths[] = {{"7", 0}, {"[]", 0}, {"[1,2]", 1}, {"[[1],[2]]", 2}, {"[[1],2]", 1}, {"null", -1}};
    for (const auto& row : depths) EXPECT_EQ(CJsonArrayDepth(4).Measure(Parse(row.text)), row.depth) << row.text;
    EXPECT_EQ(CJsonArrayDepth(-1).Measure(Parse("[1]")), -1);
}
