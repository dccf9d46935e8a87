#include "ktprotocolstack/base/NonMotor.h"

#include <algorithm>
#include <climits>

namespace kt {

void GetJsonCategoryCode(const Value& text, int32_t* code)
{
    if (code) *code = CategoryCode::FromName(text.asCString());
}

void Fields(Io& io, FeatureVector& feature)
{
    io("Offset", feature.dwOffset)("Length", feature.dwLength)("FeatureEnc", feature.bFeatureEnc);
}

void Fields(Io& io, RiderInfo& rider)
{
    io("FeatureValid", rider.bFeatureValid)("Sex", rider.emSex)("Age", rider.nAge)("Helmet", rider.nHelmet);
    io("Call", rider.nCall)("Bag", rider.nBag)("CarrierBag", rider.nCarrierBag)("Umbrella", rider.nUmbrella);
    io("Glasses", rider.nGlasses)("Mask", rider.nMask)("Emotion", rider.emEmotion)("UpClothes", rider.nUpClothes);
    io("DownClothes", rider.nDownClothes)("UpperBodyColor", rider.emUpperBodyColor);
    io("LowerBodyColor", rider.emLowerBodyColor)("FaceImage", rider.stuFaceImage);
    io.IfPresent("FaceAttributes", rider.stuFaceAttributes)("HasHat", Range{rider.nHasHat, 0, 2, 0});
    io("Cap", Range{rider.nCap, 0, 3, 0})("HairStyle", Range{rider.nHairStyle, 0, 6, 0});
    io("FaceFeatureVector", rider.stuFaceFeatureVector)("FaceFeatureVersion", rider.nFaceFeatureVersion);
    io("HumanFeatureVector", rider.stuHumanFeatureVector)("HumanFeatureVersion", rider.nHumanFeatureVersion);
    io("AgeConf", rider.dwAgeConf)("UpColorConf", rider.dwUpColorConf)("DownColorConf", rider.dwDownColorConf);
    io("UpTypeConf", rider.dwUpTypeConf)("DownTypeConf", rider.dwDownTypeConf)("HatTypeConf", rider.dwHatTypeConf);
    io("HairTypeConf", rider.dwHairTypeConf)("UpperPattern", rider.dwUpperPattern);
    io("UniformStyle", rider.dwUniformStyle)("RainCoat", rider.dwRainCoat);
    io("CoatStyle", Lenient{Range{rider.nCoatStyle, 0, 3, 0}})("AgeSeg", Range{rider.nAgeSeg, 2, 60, 0});
    io("ShoulderBag", rider.dwShoulderBag)("MessengerBag", rider.dwMessengerBag)("NewUpClothes", rider.nNewUpClothes);
    io("NewDownClothes", rider.nNewDownClothes);
    if (!io.reads) return;
    const Value& value = io.In();
    rider.bFaceImage = !value["FaceImage"].isNull();
    rider.bFaceAttributes = !value["FaceAttributes"].isNull();
    rider.bNewUpClothes = !value["NewUpClothes"].isNull();
    rider.bNewDownClothes = !value["NewDownClothes"].isNull();
    rider.dwUpClothesType = value["UpClothes"].asUInt();
}

void Fields(Io& io, PlateInfo& plate)
{
    io("Text", plate.szText)("BoundingBox", plate.stuBoundingBox)("OriginalBoundingBox", plate.stuOriginalBoundingBox);
    io("PlateImage", plate.stuPlateImage)("PlateColor", plate.emPlateColor);
}

void Fields(Io& io, NonMotorObject& object)
{
    io("ObjectID", object.nObjectID)("Category", object.emCategory);
    io("BoundingBox", Leading{object.stuBoundingBox})("OriginalBoundingBox", Leading{object.stuOriginalBoundingBox});
    if (io.HasElements("MainColor", 4)) io("MainColor", object.dwMainColor);
    io("Color", object.emColor)("Image", object.stuImage)("SceneImage", object.stuSceneImage);
    io("FaceSceneImage", object.stuFaceSceneImage)("NumOfFace", object.nNumOfFace)("Speed", object.fSpeed);
    io("FeatureVector", object.stuFeatureVector)("FeatureVersion", object.szFeatureVersion);
    io.IfPresent("Plate", object.stuPlate)
        .IfPresent("Center", Unchecked{object.stuCenter})("CategoryConf", object.dwCategoryConf);
    io("NonMotorAngle", Range{object.nNonMotorAngle, 1, 3, 0})("Basket", Range{object.nBasket, 1, 2, 0});
    io("Storagebox", Range{object.nStoragebox, 1, 4, 0})("CompleteScore", object.dwCompleteScore);
    io("ClarityScore", object.dwClarityScore)("StartSequence", object.dwStartSequence);
    io("EndSequence", object.dwEndSequence)("IsErrorDetect", object.bIsErrorDetect);
    io("ImageLightType", object.dwImageLightType)("AbsScore", object.dwAbsScore);
    io("SerialUUID", object.szSerialUUID)("HumanFeatureExtractSingle", object.dwHumanFeatureExtractSingle);
    if (io.reads) object.nRainShedType = -1;
    io.IfPresent("RainShedType", Lenient{Range{object.nRainShedType, 0, 4, 0}});

    io("NumOfCycling", object.nNumOfCycling);
    constexpr int32_t kMost = std::extent_v<decltype(object.stuRiderList)>;
    const int32_t room = io.reads ? std::clamp(object.nNumOfCycling, 0, kMost) : kMost;
    int32_t riders = object.nNumOfCycling;
    io("RiderList", List(riders, object.stuRiderList, size_t(room), 0));
    if (!io.reads) return;
    if (io.Has("RiderList")) object.nNumOfCycling = std::min(object.nNumOfCycling, riders);
    object.bImage = !io.In()["Image"].isNull();
    io.Also("FeatureVersion", object.nFeatureVersion);
}

void Fields(Io& io, NonMotorInfo& vehicle)
{
    io("UID", vehicle.szUID)("BoundingBox", vehicle.stuBoundingBox)("Helmet", vehicle.dwHelmet);
    io("CapColor", vehicle.szCapColor)("Category", vehicle.szCategory)("Color", vehicle.szColor);
    io("Basket", vehicle.dwBasket)("Storagebox", vehicle.dwStoragebox)("NumOfCycling", vehicle.dwNumOfCycling);
    io.IfPresent("Image", vehicle.stuImage);
}

}  // namespace kt
