#include "ktprotocolstack/face/FaceDetect.h"

#include <algorithm>
#include <cstring>

namespace kt::face {
namespace {

template <class Image>
void ImageFields(Io& io, Image& image)
{
    io("BigID", image.nBigID)("Offset", image.nOffset)("Length", image.nLength)("Width", image.nWidth);
    io("Height", image.nHeight)("Region", List{image.nRegionNum, image.stuRegion});
}

// What a batch found lies in lists beside each other, one for each property.
void ReadFeature(const Value& current, int i, FaceDetectFeature& feature)
{
    feature.szFeature.Set(current["Feature"][i].asString());
    feature.nFeatureLength = int32_t(strlen(feature.szFeature.get()));
    Read(current["FeatureID"][i], feature.szFeatureID);
    Read(current["AlgorithmVersion"][i], feature.szAlgorithmVersion);
    Read(current["Vendor"][i], feature.szVendor);
    Read(current["SmallPos"][i]["rect"], feature.stuSmallPos);
    const auto ifThere = [&](const char* key, auto&& field) {
        if (!current[key][i].isNull()) Read(current[key][i], field);
    };
    ifThere("Face", feature.stuFace);
    ifThere("Human", feature.stuHuman);
    ifThere("NonMotor", feature.stuNonMotor);
    ifThere("TrafficCar", feature.stuTrafficCar);
    ifThere("ObjectTypes", Range{feature.nObjectType, 0, 4, -1});
}

void ReadCurrent(const Value& current, FaceDetectState& state)
{
    const auto size = [&](const char* key) {
        return current[key].isArray() ? int32_t(std::min(current[key].size(), 32u)) : 0;
    };
    state.nSmallPicNum = size("SmallPicIDs");
    for (int i = 0; i < state.nSmallPicNum; ++i) {
        FaceDetectSmallPic& picture = state.stuSmallPics[i];
        picture.nSmallPicID = current["SmallPicIDs"][i].asInt();
        Read(current["SmallPos"][i]["rect"], picture.stuRect);
        const Value& type = current["ObjectTypes"][i];
        if (!type.isNull()) Read(type, Range{picture.nObjectType, 0, 4, -1});
    }
    for (const char* key : {"FeatureID", "Feature", "AlgorithmVersion", "Vendor", "SmallPos", "TrafficCar"}) {
        if (current[key].isNull()) continue;
        state.nFeatureNum = size(key);
        break;
    }
    for (int i = 0; i < state.nFeatureNum; ++i) ReadFeature(current, i, state.stuFeatures[i]);
}

}  // namespace

void Fields(Io& io, FaceDetectImage& image)
{
    io.IfPresent("Offset", image.nOffset).IfPresent("Length", image.nLength).IfPresent("Width", image.wWidth);
    io.IfPresent("Height", image.wHeight);
    if (io.reads) io.IfPresent("Point", image.stuPoint);
}

void Fields(Io& io, MultiFaceDetectImage& image)
{
    ImageFields(io, image);
}

void Fields(Io& io, MultiFaceDetectImageEx& image)
{
    ImageFields(io, image);
    io("Data", image.pszData)("Path", image.szPath)("RequestID", image.szRequestID);
    io.Optional("CoordinateType", image.nCoordinateType).Optional("ObjectType", image.nObjectType);
    io("TargetType", image.nTargetType)("ProcessType", List{image.nProcessTypeNum, image.nProcessTypes});
}

void Fields(Io& io, MultiFaceDetectParam& param)
{
    io("imageinfo", List{param.nImageNum, param.stuImages})("token", param.nToken);
    if (io.reads || param.nDetectObjType != -1) io("DetectObjType", Default{param.nDetectObjType, -1});
    if (!io.reads && param.bImagesEx == 1) io("imageinfo", List{param.nImageExNum, param.stuImagesEx});
}

void Fields(Io& io, FaceDetectPicture& picture)
{
    io("Offset", picture.nOffset)("Length", picture.nLength);
}

void Fields(Io& io, FaceDetectState& state)
{
    io("Progress", state.nProgress)("token", state.nToken);
    Io current = io.At("CurrentCount");
    current("RequestID", state.szRequestID)("BigPicID", state.nBigPicID)("errCode", Range{state.nErrCode, 0, 2, -1});
    current("ImageInfo", List{state.nImageInfoNum, state.stuImageInfos});
    if (io.reads) ReadCurrent(current.In(), state);
}

void Fields(Io& io, FaceDetectTokens& tokens)
{
    if (!io.reads && tokens.nTokenNum == 0)
        io.Out()["tokens"][0] = 0u;
    else
        io("tokens", List{tokens.nTokenNum, tokens.nTokens, NegativeIsNone});
}

void Fields(Io& io, FaceDetectStateDetachParam& param)
{
    io("proc", param.proc);
    Fields(io, param.stuTokens);
}

}  // namespace kt::face
