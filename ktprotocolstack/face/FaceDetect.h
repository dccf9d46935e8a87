// Faces in pictures that the caller uploads: found at once, or a batch at a time with notifications of how far it is.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Align4.h"
#include "ktprotocolstack/base/NonMotor.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/smartevents/FaceAttributes.h"

namespace kt::face {

struct FaceDetectImage
{
    uint32_t nOffset;  // in the binary part of the packet
    uint32_t nLength;
    uint16_t wWidth;
    uint16_t wHeight;
    uint8_t byReserved[20];
    ShortPoint stuPoint;  // only in answers
    uint8_t byReserved2[4];
    Original original;
};
void Fields(Io& io, FaceDetectImage& image);
// For callers that keep a detection's picture and its faces; the request reads neither.
struct FaceDetectParam
{
    uint32_t dwSize = sizeof(FaceDetectParam);
    FaceDetectImage stuImage;
    void* pReserved;
    uint32_t dwReserved;
};

struct FaceDetectResult
{
    uint32_t dwSize = sizeof(FaceDetectResult);
    void* pReserved;
    uint32_t dwReserved;
    uint32_t dwReserved2;
    void* pReserved2;
    uint32_t dwReserved3;
};

using CReqDetectFace = Request<"faceRecognitionServer.detectFace", Member<"imageinfo", FaceDetectImage>,
                               Member<"imageinfo", std::vector<FaceDetectImage>>>;

struct MultiFaceDetectImage
{
    int32_t nBigID;
    uint32_t nOffset;
    uint32_t nLength;
    uint32_t nWidth;
    uint32_t nHeight;
    int32_t nRegionNum;
    ShortPoint stuRegion[20];
    uint8_t byReserved[44];
};
void Fields(Io& io, MultiFaceDetectImage& image);

struct MultiFaceDetectImageEx
{
    int32_t nBigID;
    uint32_t nOffset;
    uint32_t nLength;
    uint32_t nWidth;
    uint32_t nHeight;
    int32_t nRegionNum;
    ShortPoint stuRegion[20];
    char szRequestID[64];
    char szPath[256];
    int32_t nCoordinateType;
    int32_t nObjectType;
    uint32_t nTargetType;
    int32_t nProcessTypeNum;
    int32_t nProcessTypes[8];
    const char* pszData;  // allocated by the caller
    uint8_t byReserved[1024];
};
void Fields(Io& io, MultiFaceDetectImageEx& image);

struct MultiFaceDetectParam
{
    uint32_t dwSize = sizeof(MultiFaceDetectParam);
    uint32_t nImageNum;
    MultiFaceDetectImage stuImages[50];
    uint8_t byReserved[12];
    int32_t nDetectObjType;  // -1: not sent
    int32_t bImagesEx;       // 1: the next two describe the same pictures in more detail
    uint32_t nImageExNum;
    MultiFaceDetectImageEx stuImagesEx[50];
    uint32_t nToken;
};
static_assert(sizeof(MultiFaceDetectParam) == 82640);
void Fields(Io& io, MultiFaceDetectParam& param);
using CReqDetectMultiFace =
    Request<"faceRecognitionServer.detectMultiFace", MultiFaceDetectParam, None, Answer::Result>;

struct FaceDetectSmallPic
{
    int32_t nSmallPicID;
    Rect stuRect;
    int32_t nObjectType;  // 0 to 4, -1: unknown
    uint8_t byReserved[124];
};

struct FaceDetectFeature
{
    alignas(8) OwnedText szFeature;
    int32_t nFeatureLength;
    char szFeatureID[64];
    smartevents::FaceAttributes stuFace;
    HumanAttributesEx stuHuman;
    NonMotorObject stuNonMotor;
    char szAlgorithmVersion[32];
    char szVendor[32];
    int32_t nObjectType;  // 0 to 4, -1: unknown
    ShortRect stuSmallPos;
    VehicleInfo stuTrafficCar;
};

struct FaceDetectPicture
{
    int32_t nOffset;
    int32_t nLength;
};
void Fields(Io& io, FaceDetectPicture& picture);

struct FaceDetectState
{
    int32_t nProgress;
    int32_t nBigPicID;
    int32_t nSmallPicNum;
    FaceDetectSmallPic stuSmallPics[32];
    int32_t nErrCode;  // 0 to 2, -1: unknown
    uint8_t byReserved[636];
};
void Fields(Io& io, FaceDetectState& state);

struct FaceDetectStateEx  // of this notification alone
{
    int32_t nProgress;
    char szRequestID[64];
    int32_t nBigPicID;
    int32_t nSmallPicNum;
    FaceDetectSmallPic stuSmallPics[32];
    int32_t nErrCode;  // 0 to 2, -1: unknown
    FaceDetectFeature stuFeatures[32];
    int32_t nFeatureNum;
    int32_t nToken;
    FaceDetectPicture stuImageInfos[32];
    int32_t nImageInfoNum;
    uint8_t byReserved[1284];
};
void Fields(Io& io, FaceDetectStateEx& state);

struct FaceDetectNotice
{
    FaceDetectState stuState;
    FaceDetectStateEx stuStateEx;
};
void Fields(Io& io, FaceDetectNotice& notice);

struct FaceDetectStateAttachParam
{
    uint32_t dwSize = sizeof(FaceDetectStateAttachParam);
    uint8_t byReserved[28];
    uint32_t nTokens[10];
    int32_t nTokenNum;  // 0: all batches
    uint32_t dwReserved;
};
void Fields(Io& io, FaceDetectStateAttachParam& param);

struct FaceDetectStateDetachParam
{
    uint32_t proc;  // GetProc of the request that attached
    uint32_t nTokens[10];
    int32_t nTokenNum;
};
void Fields(Io& io, FaceDetectStateDetachParam& param);

using CReqAttachDetectMultiFaceState = Attach<"faceRecognitionServer.attachDetectState", "client.notifyDetectFaceState",
                                              FaceDetectNotice, FaceDetectStateAttachParam, From<"state">>;
using CDetachDetectMultiFaceState = Request<"faceRecognitionServer.detachDetectState", FaceDetectStateDetachParam>;

// Between versions of a record.
void CopyFaceDetectParam(const FaceDetectParam* from, FaceDetectParam* to);
void CopyFaceDetectResult(const FaceDetectResult* from, FaceDetectResult* to);

}  // namespace kt::face
