// Each reader that bears a name fills the record that belongs to that name.
#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/NonMotor.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/base/Traffic.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "tests/ktprotocolstack/NamedCodecs.h"

namespace kt {
namespace {

TEST(NamedReaders, OfRecords)
{
    ExpectParses(ParseHumanAttributes, R"({"AgeGroup":2})");
    ExpectParses(ParseHumanAttributesExtra, R"({"RainCoat":2})");
    ExpectParses(ParseHumanAttributesEx, R"({"HasBadge":2})");
    ExpectParses(ParseHumanInfo, R"({"MessengerBag":2})");
    ExpectParses(ParseGpsInfo, R"({"Speed":2.5})");
    ExpectParses(ParseGpsPosition, R"({"Altitude":2.5})");
    ExpectParses(ParseGpsPositionInt, R"({"Longitude":7})");
    ExpectParses(ParseNonMotorObject, R"({"ObjectID":7})");
    ExpectParses(ParseGeObject, R"({"Confidence":7})");
    ExpectParses(ParseAnimalObject, R"({"ObjectID":7})");
    ExpectParses(ParseTypedObject, R"({"ObjectID":7})");
    ExpectParses(ParseScoredObject, R"({"ObjectID":7})");
    ExpectParses(ParseObjectBoxes, R"({"BoundingBox":[1,2,3,4]})");
    ExpectParses(ParseSourceEvent, R"({"SrcChannel":7})");
    ExpectParses(ParsePersonInfo, R"({"City":"a"})");
    ExpectParses(ParseFaceMatchResult, R"({"Similarity":7})");
    ExpectParses(ParseFaceMatchResultEx, R"({"Human":{"Age":7}})");
    ExpectParses(ParseFaceMatchResultWithObjects, R"({"Similarity2":7})");
    ExpectParses(ParseImageInfo, R"({"FilePath":"a"})");
    ExpectParses(ParseImageInfoWithId, R"({"Length":7})");
    ExpectParses(ParseImageBlock, R"({"Width":7})");
    ExpectParses(ParseVehicleDimensions, R"({"VehLength":7})");
    ExpectParses(ParsePassengerInfo, R"({"CitizenID":"a"})");
    ExpectParses(ParseAxleInfo, R"({"AxleNum":7})");
    ExpectParses(ParseWeighInfo, R"({"WeighInfo":{"Rough":7}})");
    ExpectParses(ParseVehicleInfo, R"({"PlateNumber":"a"})");

    EventObjectEx object{};  // this one is begun anew, with its size
    object.dwSize = 0;
    EXPECT_TRUE(ParseEventObjectEx(Parse(R"({"ObjectID":7})"), &object));
    EXPECT_EQ(object.nObjectID, 7);
    EXPECT_EQ(object.dwSize, sizeof object);
}

template <class Tuple>
void ExpectTuple(bool (*get)(const Value&, Tuple*), const char* text, void (*set)(Value&, const Tuple&) = &Write<Tuple>)
{
    Tuple tuple{};
    EXPECT_FALSE(get(Parse("[1]"), &tuple)) << text;
    EXPECT_TRUE(get(Parse(text), &tuple)) << text;
    Value written;
    set(written, tuple);
    EXPECT_EQ(written.toCompactString(), Parse(text).toCompactString());
}

TEST(NamedReaders, OfTuples)
{
    ExpectTuple(GetJsonRect, "[-1,2,3,4]", SetJsonRect);
    ExpectTuple(GetJsonLongRect, "[1,2,3,4]", SetJsonLongRect);
    ExpectTuple(GetJsonShortRect, "[1,2,3,4]");
    ExpectTuple(GetJsonPoint, "[-1,70000]", SetJsonPoint);
    ExpectTuple(GetJsonShortPoint, "[-1,2]");
    ExpectTuple(GetJsonShortPointUnsigned, "[1,40000]");
    ExpectTuple(GetJsonUIntPair, "[1,4000000000]", SetJsonUIntPair);
    ExpectTuple(GetJsonPtzPosition, "[1,-2,3]");
    ExpectTuple(GetJsonColor, "[1,2,3,4]", SetJsonColor);
}

TEST(NamedReaders, OfTimes)
{
    const struct
    {
        bool (*get)(const Value&, const AnyTime&);
        void (*set)(Value&, const AnyTime&);
        const char* text;
    } forms[] = {{GetJsonTimeCompact, SetJsonTimeCompact, "20230601 123000"},
                 {GetJsonTimeIso, SetJsonTimeIso, "2023-06-01T12:30:00Z"},
                 {GetJsonTimeMs, SetJsonTimeMs, "2023-06-01 12:30:00.500"},
                 {GetJsonDate, SetJsonDate, "2023-06-01"},
                 {GetJsonTimeSlashed, nullptr, "2023/06/01 12:30:00"}};
    for (const auto& form : forms) {
        QX_DateTimeEx time{};
        EXPECT_TRUE(form.get(form.text, time)) << form.text;
        EXPECT_EQ(time.nMonth, 6) << form.text;
        if (!form.set) continue;
        Value written;
        form.set(written, time);
        EXPECT_EQ(written.asString(), form.text);
    }
}

}  // namespace
}  // namespace kt
