#include "ktprotocolstack/base/Attributes.h"

namespace kt {
namespace {

// Clothes and hats of events and matched faces.
template <class Human>
void ClothesFields(Io& io, Human& human)
{
    io.IfString("CoatColor", human.emCoatColor);
    io.IfString("TrousersColor", human.emTrousersColor);
    io.IfPresent("CoatType", Lenient{Range{human.nCoatType, 0, 2, 0}})
        .IfPresent("TrousersType", Lenient{Range{human.nTrousersType, 0, 3, 0}});
    io.IfPresent("HasHat", Lenient{Range{human.nHasHat, 0, 2, 0}})
        .IfPresent("HasBag", Lenient{Range{human.nHasBag, 0, 2, 0}});
    io("BoundingBox", human.stuBoundingBox)("Sex", human.emSex);
}

}  // namespace

void Fields(Io& io, EventFaceAttributes& face)
{
    if (!io.Has()) return;
    io("Sex", face.emSex)("Age", face.nAge).Optional("Eye", PlusOne{face.nEye});
    io.Optional("Mouth", PlusOne{face.nMouth}).Optional("Mask", PlusOne{face.nMask});
    io.Optional("Beard", PlusOne{face.nBeard})("Attractive", face.nAttractive)("Glass", face.nGlass);
    io("Emotion", face.emEmotion)("BoundingBox", face.stuBoundingBox);
    io("Strabismus", face.nStrabismus).IfPresent("Center", Unchecked{face.stuCenter});
    Io angle = io.At("Angle");
    for (uint32_t i = 0; i < 3; ++i) {
        Io element = angle.Element(i);
        Convert(element, Default{face.nAngle[i], 180});
    }
}

void Fields(Io& io, FoundFaceAttributes& face)
{
    if (!io.Has()) return;
    io("Sex", face.emSex)("Age", Unsigned{face.nAge})("Glasses", face.nGlasses);
    io.Optional("Beard", PlusOne{face.nBeard}).Optional("Mask", PlusOne{face.nMask});
    io("Emotion", PlusOne{face.nEmotion})("SnapTime", face.stuSnapTime)("Liveness", face.nLiveness);
}

void Fields(Io& io, HumanAttributes& human)
{
    if (!io.Has()) return;
    io("Sex", human.emSex)("SnapTime", human.stuSnapTime);
    io("AgeGroup", Unsigned{human.nAgeGroup})("CoatType", Unsigned{human.nCoatType});
    io("TrousersType", Unsigned{human.nTrousersType})("Angle", Unsigned{human.nAngle});
    io("UpperPattern", Unsigned{human.nUpperPattern})("TrousersColor", human.emTrousersColor);
    io("Umbrella", Unsigned{human.nUmbrella})("UmbrellaColor", human.emUmbrellaColor)("Hold", Unsigned{human.nHold});
    io("TrousersPattern", Unsigned{human.nTrousersPattern})("HatType", Unsigned{human.nHatType});
    io("HatColor", human.emHatColor)("UpperType", Unsigned{human.nUpperType})("CoatColor", human.emCoatColor);
    io("HairStyle", Unsigned{human.nHairStyle})("HairColor", human.emHairColor);
    io("ShoesType", Unsigned{human.nShoesType})("ShoesColor", human.emShoesColor)("Bag", Unsigned{human.nBag});
    io("BagColor", human.emBagColor)("Mask", Unsigned{human.nMask})("MaskColor", human.emMaskColor);
}

void Fields(Io& io, HumanAttributesExtra& human)
{
    io.IfPresent("RainCoat", Range{human.nRainCoat, 0, 2, 0});
    io.IfPresent("MaskColor", human.emMaskColor);
    io("QeScore", Unsigned{human.nQeScore})("Integrality", Unsigned{human.nIntegrality});
    io.IfPresent("ExtRecordSource", Range{human.nExtRecordSource, 0, 6, -1});
    io.IfPresent("CapColor", human.emCapColor);
    io.IfPresent("UniformStyle", Lenient{Range{human.nUniformStyle, 0, 10, 0}});
    io.IfPresent("HumanClarity", Unsigned{human.nHumanClarity});
    io.IfPresent("HumanCompleteScore", Unsigned{human.nHumanCompleteScore});
    io.IfPresent("IsRelatedFace", human.bIsRelatedFace)
        .IfPresent("CoatStyle", Lenient{Range{human.nCoatStyle, 0, 3, 0}});
    io.IfPresent("ShoesType", Lenient{Range{human.nShoesType, 0, 8, 0}});
    io.IfPresent("ShoesColor", human.emShoesColor).IfPresent("AgeSeg", Range{human.nAgeSeg, 2, 60, 0});
    io("Mask", Default{human.nMask, -1});
}

void Fields(Io& io, HumanAttributesEx& human)
{
    ClothesFields(io, human);
    io.IfPresent("Center", Unchecked{human.stuCenter})("HasBadge", Range{human.nHasBadge, 0, 2, 0});
    io("HasBabyCarriage", Range{human.nHasBabyCarriage, 0, 2, 0});
    io("IsErrorDetect", Range{human.nIsErrorDetect, 0, 1, -1})("HasHead", Range{human.nHasHead, 0, 1, -1});
    io("HasDownBody", Range{human.nHasDownBody, 0, 1, -1});
    io("Age", Unsigned{human.nAge})("Angle", Unsigned{human.nAngle})("HasUmbrella", Unsigned{human.nHasUmbrella});
    io("Bag", Unsigned{human.nBag})("UpperPattern", Unsigned{human.nUpperPattern});
    io("HairStyle", Unsigned{human.nHairStyle})("Cap", Unsigned{human.nCap})("HasVest", Unsigned{human.nHasVest});
    io("AngleConf", Unsigned{human.nAngleConf})("UpColorConf", Unsigned{human.nUpColorConf});
    io("DownColorConf", Unsigned{human.nDownColorConf})("GenderConf", Unsigned{human.nGenderConf});
    io("AgeConf", Unsigned{human.nAgeConf})("HatTypeConf", Unsigned{human.nHatTypeConf});
    io("UpTypeConf", Unsigned{human.nUpTypeConf})("DownTypeConf", Unsigned{human.nDownTypeConf});
    io("HairTypeConf", Unsigned{human.nHairTypeConf})("HasHeadConf", Unsigned{human.nHasHeadConf});
    io("HasDownBodyConf", Unsigned{human.nHasDownBodyConf})("UniformStyleConf", Unsigned{human.nUniformStyleConf});
    if (io.reads) io.IfPresent("CoatType", Signed{human.byCoatTypeSent});
}

void Fields(Io& io, HumanInfo& human)
{
    ClothesFields(io, human);
    io("Age", human.dwAge)("Angle", human.dwAngle)("HasUmbrella", human.dwHasUmbrella)("Bag", human.dwBag);
    io("UpperPattern", human.dwUpperPattern)("HairStyle", human.dwHairStyle)("Cap", human.dwCap);
    io("BackBag", human.dwBackBag)("CarrierBag", human.dwCarrierBag)("ShoulderBag", human.dwShoulderBag);
    io("MessengerBag", human.dwMessengerBag);
    io("Image", human.stuImage)("FaceImage", human.stuFaceImage);
}

}  // namespace kt
