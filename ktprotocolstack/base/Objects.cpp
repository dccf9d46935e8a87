#include "ktprotocolstack/base/Objects.h"

#include "ktprotocolstack/base/Names.h"

namespace kt {
namespace {

// [red, green, blue, alpha]; longer lists are accepted as well.
bool ReadColor(const Value& color, uint32_t* out)
{
    if (!color.isArray() || color.size() < 4) return false;
    *out = 0;
    for (int i = 0; i < 4; ++i) *out |= uint32_t(color[i].asInt()) << (24 - 8 * i);
    return true;
}

template <class Object>
void ObjectFields(Io& io, Object& object)
{
    if (io.reads) object = Object();
    io("ObjectID", object.nObjectID)("RelativeID", object.nRelativeID)("ObjectType", object.szObjectType);
    io("Category", object.szCategory)("Confidence", object.nConfidence);
    io("Action", Names{object.emAction, 0, NoCase})("BoundingBox", Leading{object.stuBoundingBox});
    io("Center", Leading{object.stuCenter});
    io("Contour",
       Each(object.nContourNum, object.stuContour, [](Io& at, ShortPoint& point) { Convert(at, Leading{point}); }));
    io("Text", object.szText)("SubText", object.szSubText)("ShotFrame", Flag{object.bShotFrame});
    io("Image", object.stuImage);
    io("CurrentTimeStamp", TimeStamp{object.stuCurrentTimeStamp});
    io("StartTimeStamp", TimeStamp{object.stuStartTimeStamp})("EndTimeStamp", TimeStamp{object.stuEndTimeStamp});
    io("OriginalBoundingBox", object.stuOriginalBoundingBox);
    io.At("Sign")("BoundingBox", object.stuSignBoundingBox);
    io("CurrentSequence", object.dwCurrentSequence)("BeginSequence", object.dwBeginSequence);
    io("EndSequence", object.dwEndSequence)("BeginFileOffset", Align4{object.nBeginFileOffset});
    io("EndFileOffset", Align4{object.nEndFileOffset})("TimeType", object.byTimeType);
    io("ColorSimilar", object.stuColorSimilar)("UpperBodyColorSimilar", object.stuUpperBodyColorSimilar);
    io("LowerBodyColorSimilar", object.stuLowerBodyColorSimilar);
    if (!io.reads) return;
    object.stuImage.bIsDetected = 0;  // only persons have that
    object.bImage = !io.In()["Image"].isNull();
    object.bMainColor = ReadColor(io.In()["MainColor"], &object.dwMainColor);
    if (!object.bMainColor) object.dwMainColor = 0xFEFEFC00;
}

template <class Object>
void PersonFields(Io& io, Object& object)
{
    ObjectFields(io, object);
    Io person = io.At("Person");
    person("Stature", object.nStature)("Direction", object.emDirection);
    if (io.reads) object.bLowerBodyColor = ReadColor(io.In()["LowerBodyColor"], &object.dwLowerBodyColor);
}

}  // namespace

void Fields(Io& io, ColorSimilar& similar)
{
    io("Red", similar.byRed)("Yellow", similar.byYellow)("Green", similar.byGreen)("Cyan", similar.byCyan);
    io("Blue", similar.byBlue)("Purple", similar.byPurple)("Black", similar.byBlack)("White", similar.byWhite);
}

void Fields(Io& io, KT_MSG_OBJECT& object)
{
    ObjectFields(io, object);
    io("SubBrand", object.wSubBrand)("BrandYear", object.wBrandYear)("CarLogoIndex", object.wCarLogoIndex);
}

void Fields(Io& io, EventObjectWithPerson& object)
{
    PersonFields(io, object);
    io.At("Image")("QulityScore", object.stuImage.byQulityScore);
}

void Fields(Io& io, EventObjectEx& object)
{
    PersonFields(io, object);
    Io synopsis = io.At("SynopsisExtra");
    synopsis("Speed", object.nSynopsisSpeed)("Size", object.nSynopsisSize);
    io("SerialUUID", object.szSerialUUID).Optional("CategoryType", PlusOne{object.nCategoryType});
    io("InductiveVehicleType", object.szInductiveVehicleType)("TextDirection", object.szTextDirection);
    const Value& direction = io.reads ? io.In()["SynopsisExtra"]["Direction"] : Value::null;
    if (!direction.isArray() || direction.size() != 2) return;
    object.bSynopsisDirection = 1;
    GetJsonShortPoint(direction[0], &object.stuSynopsisStart);
    GetJsonShortPoint(direction[1], &object.stuSynopsisEnd);
}

void Fields(Io& io, GeObject& object)
{
    io("ObjectID", object.dwObjectID)("Confidence", object.dwConfidence);
    io.At("GEObjectType")("TypeIndex", object.dwTypeIndex)("TypeName", object.szTypeName);
    io("Action", object.emAction)("BoundingBox", object.stuBoundingBox);
    io("OriginalBoundingBox", object.stuOriginalBoundingBox)("Center", object.stuCenter);
    io("MainColor", object.byMainColor);
    if (io.reads) object.bMainColor = !io.In()["MainColor"].isNull();
    Io image = io.At("Image");
    image("Offset", object.nImageOffset)("Length", object.nImageLength)("Width", object.nImageWidth);
    image("Height", object.nImageHeight)("FilePath", object.szImageFilePath);
    Io time = io.At("CurrentTimeStamp");
    time("UTC", Utc{object.stuCurrentTimeStamp})("UTCMS", object.stuCurrentTimeStamp.nMillisecond);
}

void Fields(Io& io, AnimalObject& object)
{
    io("ObjectID", object.dwObjectID)("Category", object.emCategory);
    io("BoundingBox", object.stuBoundingBox)("ObjectWeight", object.dwObjectWeight)("ImageData", object.stuImage);
    io("MotionStatus", object.dwMotionStatus)("InoutRegion", object.dwInoutRegion)("ResultType", object.dwResultType);
}

void Fields(Io& io, TypedObject& object)
{
    io("ObjectID", object.dwObjectID)("ObjectType", object.emObjectType);
    io("BoundingBox", object.stuBoundingBox)("Center", object.stuCenter);
}

void Fields(Io& io, ScoredObject& object)
{
    if (io.reads) object = {};
    io("ObjectID", object.nObjectID)("ObjectType", object.szObjectType)("Sequence", object.nSequence);
    io("Score", object.nScore)("BoundingBox", Leading{object.stuBoundingBox})("Center", Leading{object.stuCenter});
}

void Fields(Io& io, ObjectBoxes& boxes)
{
    if (!io.Has()) return;
    io("ObjectID", boxes.dwObjectID)("RelativeID", boxes.dwRelativeID)("ObjectType", boxes.szObjectType);
    io("BoundingBox", boxes.stuBoundingBox)("OriginalBoundingBox", boxes.stuOriginalBoundingBox);
}

void Fields(Io& io, BelongBox& box)
{
    Io corners = io.At("BelongBox");
    for (uint32_t i = 0; i < std::size(box.stuBelongBox); ++i) {
        Io corner = corners.Element(i);
        Convert(corner, Unchecked{box.stuBelongBox[i]});
    }
    io.IfPresent("BoxInfo", box.szBoxInfo).IfPresent("Point", Unchecked{box.stuPoint});
}

void Fields(Io& io, SourceEventInfo& event)
{
    io.IfPresent("SrcEvent", event.szSrcEvent).IfPresent("SrcChannel", event.nSrcChannel);
    io("SrcTime", TimeText{event.stuSrcTime, Milliseconds});
}

int ParseEventObject(const Value& value, KT_MSG_OBJECT* object)
{
    return ParseRecord(value, object) ? 0 : -1;
}

int ParseEventObjectWithPerson(const Value& value, EventObjectWithPerson* object)
{
    return ParseRecord(value, object) ? 0 : -1;
}

}  // namespace kt
