#include "ktprotocolstack/face/FaceDetect.h"

#include <algorithm>
#include <cstring>

#include "Utils/ParamConvert.h"

namespace kt::face {
namespace {

template <class Image>
void ImageFields(Io& io, Image& image)
{
    io("BigID", image.nBigID)("Offset", image.nOffset)("Length", image.nLength)("Width", image.nWidth);
    io("Height", image.nHeight)("Region", List{image.nRegionNum, image.stuRegion});
}

// What a batch found comes in parallel lists, one for each property.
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

int32_t CountOf(const Value& list, uint32_t most)
{
    return list.isArray() ? int32_t(std::min(list.size(), most)) : 0;
}

void ReadFeatures(const Value& current, FaceDetectStateEx& state)
{
    for (const char* key : {"FeatureID", "Feature", "AlgorithmVersion", "Vendor", "SmallPos", "TrafficCar"}) {
        if (current[key].isNull()) continue;
        state.nFeatureNum = CountOf(current[key], uint32_t(std::size(state.stuFeatures)));
        break;
    }
    for (int i = 0; i < state.nFeatureNum; ++i) ReadFeature(current, i, state.stuFeatures[i]);
}

template <class State>
void StateFields(Io& io, State& state)
{
    io("Progress", state.nProgress);
    io.At("CurrentCount")("BigPicID", state.nBigPicID)("errCode", Range{state.nErrCode, 0, 2, -1});
    if (!io.reads) return;
    const Value& current = io.In()["CurrentCount"];
    state.nSmallPicNum = CountOf(current["SmallPicIDs"], uint32_t(std::size(state.stuSmallPics)));
    for (int i = 0; i < state.nSmallPicNum; ++i) {
        FaceDetectSmallPic& picture = state.stuSmallPics[i];
        picture.nSmallPicID = current["SmallPicIDs"][i].asInt();
        Read(current["SmallPos"][i]["rect"], picture.stuRect);
        const Value& type = current["ObjectTypes"][i];
        if (!type.isNull()) Read(type, Range{picture.nObjectType, 0, 4, -1});
    }
}

template <class Param>
void Tokens(Io& io, Param& param)
{
    if (!io.reads && param.nTokenNum == 0)
        io.Out()["tokens"][0] = 0u;
    else
        io("tokens", List{param.nTokenNum, param.nTokens, NegativeIsNone});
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
    io("DetectObjType", Default{param.nDetectObjType, -1});
    if (!io.reads && param.bImagesEx == 1) io("imageinfo", List{param.nImageExNum, param.stuImagesEx});
}

void Fields(Io& io, FaceDetectPicture& picture)
{
    io("Offset", picture.nOffset)("Length", picture.nLength);
}

void Fields(Io& io, FaceDetectState& state)
{
    StateFields(io, state);
}

void Fields(Io& io, FaceDetectStateEx& state)
{
    StateFields(io, state);
    io("token", state.nToken);
    Io current = io.At("CurrentCount");
    current("RequestID", state.szRequestID)("ImageInfo", List{state.nImageInfoNum, state.stuImageInfos});
    if (io.reads) ReadFeatures(current.In(), state);
}

void Fields(Io& io, FaceDetectNotice& notice)
{
    Fields(io, notice.stuState);
    Fields(io, notice.stuStateEx);
}

void Fields(Io& io, FaceDetectStateAttachParam& param)
{
    Tokens(io, param);
}

void Fields(Io& io, FaceDetectStateDetachParam& param)
{
    io("proc", param.proc);
    Tokens(io, param);
}

void CopyFaceDetectParam(const FaceDetectParam* from, FaceDetectParam* to)
{
    using T = FaceDetectParam;
    CopyFields(from, to, &T::stuImage, &T::pReserved, &T::dwReserved);
}

void CopyFaceDetectResult(const FaceDetectResult* from, FaceDetectResult* to)
{
    using T = FaceDetectResult;
    CopyFields(from, to, &T::pReserved, &T::dwReserved, &T::dwReserved2, &T::pReserved2, &T::dwReserved3);
}

}  // namespace kt::face
