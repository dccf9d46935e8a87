// Faces, photos and names of users, as door stations keep them. The caller allocates the buffers behind pointers.
#pragma once

#include "ktprotocolstack/access/AccessFace.h"

namespace kt::access {

// ---- what is stored ----

struct FaceInfoDetail
{
    char szUserName[128];
    int32_t nRoomNoNum;
    char szRoomNo[32][16];
    int32_t nFaceDataNum;
    char szFaceData[20][2048];
    int32_t nFaceDataLen[20];
    int32_t nPhotoDataNum;
    int32_t nPhotoDataLen[5];
    uint8_t* pPhotoData[5];
    BOOL bValidDateEnable;
    DateTime stuValidDateStart;
    DateTime stuValidDateEnd;
    int32_t nValidCounts;
    BOOL bValidCountsEnable;
    BOOL bFaceDataExEnable;
    uint8_t* pFaceDataEx[20];
};
bool Fields(Io& io, FaceInfoDetail& r);  // only writes; false: something cannot be encoded

struct FaceInfoParam
{
    uint32_t dwSize = sizeof(FaceInfoParam);
    char szUserID[32];
    FaceInfoDetail stuInfo;
};
bool Fields(Io& io, FaceInfoParam& r);
inline constexpr auto PackFaceInfoParam = &PackRecord<FaceInfoParam>;

struct FaceInfoUserParam
{
    uint32_t dwSize = sizeof(FaceInfoUserParam);
    char szUserID[32];
};
void Fields(Io& io, FaceInfoUserParam& r);
inline constexpr auto PackFaceInfoUserId = &PackRecord<FaceInfoUserParam>;

struct FaceDataInfo
{
    static constexpr auto Callers() { return std::tuple{&FaceDataInfo::pPhotoData, &FaceDataInfo::nPhotoBufLen}; }

    uint32_t dwSize = sizeof(FaceDataInfo);
    int32_t nFaceDataNum;
    char szFaceData[20][2048];
    int32_t nPhotoDataNum;
    int32_t nPhotoBufLen[5];
    int32_t nPhotoDataLen[5];
    uint8_t* pPhotoData[5];
};
bool Fields(Io& io, FaceDataInfo& r);
inline constexpr auto ParseFaceData = &ParseRecord<FaceDataInfo>;

struct FaceInfoCapsInfo
{
    uint32_t dwSize = sizeof(FaceInfoCapsInfo);
    int32_t nRecognitionType;
    int32_t nRecognitionAlgorithm;
    int32_t nRecognitionVersion;
    int32_t nMaxFaces;
    int32_t nMaxPhotoSize;
    int32_t nMaxInsertRate;
    BOOL bSupportGetPhoto;
    BOOL bSupportFaceEigen;
    BOOL bSupportMultiFace;
    BOOL bSupportOnlyImportFaceEigen;
};
void Fields(Io& io, FaceInfoCapsInfo& r);
inline constexpr auto ParseFaceInfoCaps = &ParseRecord<FaceInfoCapsInfo>;

struct FacePhotoParam
{
    uint32_t dwSize = sizeof(FacePhotoParam);
    int32_t nPhotoLen;
    uint8_t* pPhoto;
};
bool Fields(Io& io, FacePhotoParam& r);
inline constexpr auto PackFacePhoto = &PackRecord<FacePhotoParam>;

struct FaceEigenInfo
{
    static constexpr auto Callers() { return std::tuple{&FaceEigenInfo::pBuf, &FaceEigenInfo::nBufLen}; }

    uint32_t dwSize = sizeof(FaceEigenInfo);
    int32_t nBufLen;
    int32_t nRetLen;
    uint8_t* pBuf;
};
bool Fields(Io& io, FaceEigenInfo& r);
inline constexpr auto ParseFaceEigen = &ParseRecord<FaceEigenInfo>;

// ---- searches ----

struct FaceInfoFindParam
{
    uint32_t dwSize = sizeof(FaceInfoFindParam);
    char szUserID[32];
};
void Fields(Io& io, FaceInfoFindParam& r);

struct FaceInfoFindResult
{
    uint32_t nToken;  // for the pages and the stop
    uint32_t nTotal;
};
void Fields(Io& io, FaceInfoFindResult& r);

struct FaceInfoDoFindParam
{
    uint32_t dwSize = sizeof(FaceInfoDoFindParam);
    int32_t nOffset;
    int32_t nCount;   // negative: all
    uint32_t nToken;  // of the search
};
void Fields(Io& io, FaceInfoDoFindParam& r);

struct FaceInfoFound : AccessFaceFindInfo  // also has the digests of the eigen data
{
};
void Fields(Io& io, FaceInfoFound& r);

// ---- pictures that the device has asked for ----

struct UserPictureData
{
    uint8_t* pData;
    int32_t nDataLen;
    uint8_t byReserved[1020];
};
void Fields(Io& io, UserPictureData& r);

struct ReturnUserPictureParam
{
    uint32_t dwSize = sizeof(ReturnUserPictureParam);
    int32_t nResult;
    char szCitizenID[32];
    char szUserID[64];
    UserPictureData stuPhoto[5];
    int32_t nPhotoNum;
};
static_assert(sizeof(ReturnUserPictureParam) == 5272);
void Fields(Io& io, ReturnUserPictureParam& r);

using CReqFaceInfoManagerStartFind =
    Request<"FaceInfoManager.startFind", FaceInfoFindParam, FaceInfoFindResult, Answer::Always>;
using CReqFaceInfoManagerDoFind =
    AddsRecords<"info", FaceInfoFound, Request<"FaceInfoManager.doFind", FaceInfoDoFindParam>, PageList::Present>;
using CReqFaceInfoManagerStopFind = Request<"FaceInfoManager.stopFind", Member<"token", uint32_t>>;
using CReqFaceInfoManagerReturnUserPicture = Request<"FaceInfoManager.returnUserPicture", ReturnUserPictureParam>;

}  // namespace kt::access
