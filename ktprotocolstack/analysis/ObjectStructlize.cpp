#include "ktprotocolstack/analysis/ObjectStructlize.h"

#include <cstdio>
#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/rules/RuleParts.h"

namespace kt::analysis {

constexpr size_t kSearchedPlateTypes = PlateType("MixedNewEnergyLargeCar") + 1;

// ["==", value]; nothing for what is 0 or empty.
template <class T>
static void WriteEqual(Io& io, const char* key, T&& value)
{
    io.IfSet(key, value);
    if (!io.Written() || !io.Written()->isMember(key)) return;
    const Value asked = io.Out()[key];
    Value& term = io.Out()[key] = Value(arrayValue);
    term.append("==");
    term.append(asked);
}

static void WriteColor(Io& io, const char* key, const Color& color)
{
    if (color.nRed == 0 && color.nGreen == 0 && color.nBlue == 0 && color.nAlpha == 0) return;
    char text[16];
    const auto byte = [](int32_t part) { return unsigned(part) & 0xff; };
    std::snprintf(text, sizeof text, "#%02x%02x%02x", byte(color.nRed), byte(color.nGreen), byte(color.nBlue));
    WriteEqual(io, key, text);
}

bool ParseColorText(const char* text, Color* color)
{
    char sign;
    unsigned red, green, blue;
    if (!text || !color || std::sscanf(text, "%c%02x%02x%02x", &sign, &red, &green, &blue) != 4) return false;
    *color = {int32_t(red), int32_t(green), int32_t(blue), color->nAlpha};
    return true;
}

// ["<>", from, to]
static void WriteBetween(Io& io, const char* key, const StructlizeBounds& bounds)
{
    if (!bounds.bEnable) return;
    Value& terms = io.Out()[key];
    terms[0] = "<>";
    terms[1] = bounds.nFrom;
    terms[2] = bounds.nTo;
}

void Fields(Io& io, StructlizePersonSummary& person)
{
    io("Sex", person.emSex)("Call", person.byCall)("Hat", person.byHat)("Bag", person.byBag);
    io("Umbrella", person.byUmbrella)("Glasses", person.byGlasses);
    io("Emotion", person.emEmotion);
    io("UpperBodyColor", person.stuUpperBodyColor)("LowerBodyColor", person.stuLowerBodyColor);
}

static void PersonCondition(Io& io, StructlizePersonSummary& person)
{
    io.IfSet("Sex", person.emSex).IfSet("Call", person.byCall).IfSet("Hat", person.byHat).IfSet("Bag", person.byBag);
    io.IfSet("Umbrella", person.byUmbrella).IfSet("Glasses", person.byGlasses);
    WriteEqual(io, "Emotion", person.emEmotion);
    WriteColor(io, "UpperBodyColor", person.stuUpperBodyColor);
    WriteColor(io, "LowerBodyColor", person.stuLowerBodyColor);
}

void Fields(Io& io, StructlizeVehicleSummary& vehicle)
{
    io("PlateNumber", vehicle.szPlateNumber)("PlateCategory", vehicle.emPlateCategory);
    io("PlateColor", vehicle.stuPlateColor)("VehicleColor", vehicle.stuVehicleColor);
    io("VehicleLogo", vehicle.szVehicleLogo)("VehicleSubBrand", vehicle.nVehicleSubBrand);
    io("VehicleYearModel", vehicle.nVehicleYearModel)("VehicleWindow", List{vehicle.nWindowNum, vehicle.stuWindows});
    io("VehicleDirection", vehicle.emDirection);
    io("MasterBelt", Range{vehicle.emMasterBelt, 0, 2, 0})("SlaveBelt", Range{vehicle.emSlaveBelt, 0, 2, 0});
    io("MasterSunShield", vehicle.stuMasterSunShield)("SlaveSunShield", vehicle.stuSlaveSunShield);
    io("Tag", List{vehicle.nTagNum, vehicle.stuTags})("Drop", List{vehicle.nDropNum, vehicle.stuDrops});
    io("PaperBox", List{vehicle.nPaperBoxNum, vehicle.stuPaperBoxes});
}

void Fields(Io& io, StructlizeVehicleCondition& vehicle)
{
    if (io.reads) return;
    WriteEqual(io, "PlateNumber", vehicle.szPlateNumber);
    WriteEqual(io, "VehicleLogo", vehicle.szVehicleLogo);
    WriteEqual(io, "PlateCategory", rules::FirstNames(vehicle.emPlateCategory, kSearchedPlateTypes, ZeroIsEmpty));
    WriteColor(io, "PlateColor", vehicle.stuPlateColor);
    WriteColor(io, "VehicleColor", vehicle.stuVehicleColor);
    WriteEqual(io, "VehicleSubBrand", vehicle.nVehicleSubBrand);
    WriteEqual(io, "VehicleYearModel", vehicle.nVehicleYearModel);
    io.IfSet("FindShield", vehicle.byFindShield);
    WriteBetween(io, "SunShield", {vehicle.byFindShield == 1, vehicle.nSunShieldFrom, vehicle.nSunShieldTo});
    if (vehicle.byFindShield == 2) io("MasterShield", vehicle.nMasterShield)("SlaveShield", vehicle.nSlaveShield);
    WriteBetween(io, "Drop", vehicle.stuDrop);
    WriteBetween(io, "PaperBox", vehicle.stuPaperBox);
    WriteBetween(io, "Tag", vehicle.stuTag);
    io.IfSet("MasterBelt", vehicle.emMasterBelt).IfSet("SlaveBelt", vehicle.emSlaveBelt);
    io.IfSet("VehicleDirection", vehicle.emDirection);
}

void Fields(Io& io, StructlizeObjectImageCondition& image)
{
    io.IfSet("ImageType", image.emImageType);
    if (image.nLength) io("Offset", image.nOffset)("Length", image.nLength);
    io.IfSet("Width", image.nWidth).IfSet("Height", image.nHeight);
    if (image.bObjectRect) io("ObjectRect", image.stuObjectRect);
}

void Fields(Io& io, StructlizeDetectPicInput& input)
{
    io.At("imageinfo")("Width", input.nWidth)("Height", input.nHeight);
}

void Fields(Io& io, StructlizeDetectedObject& object)
{
    io("Point", object.stuPoint)("Width", object.nWidth)("Height", object.nHeight);
    io("ObjectType", object.szObjectType)("Category", object.szCategory);
    io.At("Summary").IfPresent("person", object.stuPerson).IfPresent("vehicle", object.stuVehicle);
}

void Fields(Io& io, StructlizeDetectPicOutput& output)
{
    io("objectinfo", Counted{output.nObjectNum, output.stuObjects});
}

void Fields(Io& io, StructlizeFindStateInput& input)
{
    io("tokens", List{input.nTokenNum, input.nTokens, NullWhenEmpty});
}

void Fields(Io& io, StructlizeFindState& state)
{
    io("Token", state.nToken)("Progress", state.nProgress)("CurrentCount", state.nCurrentCount);
}

static void Summary(Io& io, StructlizeStartFindInput& input)
{
    io("person", As<&PersonCondition>(input.stuPerson))("vehicle", input.stuVehicle);
}

void Fields(Io& io, StructlizeStartFindInput& input)
{
    if (io.reads) return;
    io("Channel", List{input.nChannelNum, input.nChannels});
    if (input.bTime) io("StartTime", input.stuStartTime)("EndTime", input.stuEndTime);
    Io condition = io.At("condition");
    condition.IfSet("ObjectType", input.szObjectType).IfSet("Category", input.szCategory);
    condition.IfSet("Similarity", input.nSimilarity);
    condition("ObjectFeatureRects", List{input.nFeatureRectNum, input.stuFeatureRects});
    condition("Summary", As<&Summary>(input))("ObjectImage", input.stuObjectImage);
}

void Fields(Io& io, StructlizeStartFindOutput& output)
{
    io.IfPresent("totalCount", output.nTotalCount).IfPresent("token", output.nToken);
}

void Fields(Io& io, StructlizeDoFindInput& input)
{
    Io condition = io.At("condition");
    condition("beginNumber", input.nBeginNumber)("count", input.nCount)("token", input.nToken);
    int32_t needed = input.nNeedData >= 1 && input.nNeedData <= 3 ? input.nNeedData : 0;
    condition("NeedData", needed);
    if (io.reads) input.nNeedData = needed;
}

void Fields(Io& io, StructlizeFoundImage& image)
{
    io("Similarity", image.nSimilarity)("Time", image.stuTime);
    io("ObjectOffset", image.nObjectOffset)("ObjectLength", image.nObjectLength);
    io("ObjectFilePath", image.szObjectFilePath)("SceneOffset", image.nSceneOffset)("SceneLength", image.nSceneLength);
    io("SceneFilePath", image.szSceneFilePath)("ObjectRect", image.stuObjectRect);
}

void Fields(Io& io, StructlizeFoundObject& object)
{
    io("Channel", object.nChannel)("ObjectType", object.szObjectType)("Category", object.szCategory);
    io.At("Summary").IfPresent("person", object.stuPerson).IfPresent("vehicle", object.stuVehicle);
    io("Image", List{object.nImageNum, object.stuImages});
}

bool Fields(Io& io, StructlizeDoFindOutput& output)
{
    io.At("results")("found", output.nFound)("objectinfo", Counted{output.nObjectNum, output.stuObjects});
    return io.Has("results");
}

}  // namespace kt::analysis
