// The faces that an access controller keeps: templates, photos and eigen data.
#pragma once

#include "ktprotocolstack/access/AccessService.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::access {

// The caller allocates the buffers behind pointers, also those that an answer fills.
struct AccessFaceInfo
{
    static constexpr auto Callers()
    {
        return std::tuple{&AccessFaceInfo::pPhotoData,  &AccessFaceInfo::nMaxPhotoDataLen,
                          &AccessFaceInfo::pFaceDataEx, &AccessFaceInfo::nMaxFaceDataExLen,
                          &AccessFaceInfo::pEigenData,  &AccessFaceInfo::nMaxEigenDataLen};
    }

    char szUserID[32];
    int32_t nFaceDataNum;
    uint8_t szFaceData[20][2048];
    int32_t nFaceDataLen[20];
    int32_t nPhotoDataNum;
    int32_t nMaxPhotoDataLen[5];
    int32_t nPhotoDataLen[5];
    uint8_t* pPhotoData[5];
    BOOL bFaceDataExEnable;
    int32_t nMaxFaceDataExLen[20];
    int32_t nFaceDataExLen[20];
    uint8_t* pFaceDataEx[20];
    DateTime stuUpdateTime;
    char szUserIDEx[128];
    BOOL bUserIDEx;  // set by reading: szUserIDEx is sent, unless only szUserID was changed
    int32_t nEigenDataNum;
    int32_t nMaxEigenDataLen[5];
    int32_t nEigenDataLen[5];
    uint8_t* pEigenData[5];
    uint8_t byReserved[1560];
    Original original;
};
bool Fields(Io& io, AccessFaceInfo& r);

struct AccessFaceListParam
{
    uint32_t dwSize = sizeof(AccessFaceListParam);
    int32_t nNum;
    AccessFaceInfo* pstuFaces;
};
bool Fields(Io& io, AccessFaceListParam& r);

struct AccessFaceListInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AccessFaceListInfo);
    int32_t nMaxNum;
    AccessFaceInfo* pstuFaces;
    AccessFailCode* pFailCodes;
};
bool Fields(Io& io, AccessFaceListInfo& r);
void ReadRefusal(const Value& detail, AccessFaceListInfo& r);

struct AccessFaceFindInfo
{
    char szUserID[32];
    int32_t nMD5Num;
    char szMD5[5][64];
    int32_t nEigenMD5Num;
    char szEigenMD5[5][64];
    char szUserIDEx[128];  // the whole of long ones
    uint8_t byReserved[60];
};
void Fields(Io& io, AccessFaceFindInfo& r);

struct AccessFaceFindCondition : AccessUserFindCondition
{
};
void Fields(Io& io, AccessFaceFindCondition& r);

using CReqFaceService_Insert = BatchRequest<"AccessFace.insertMulti", AccessFaceListParam>;
using CReqFaceService_Get = ListRequest<"AccessFace.list", AccessUserIDListParam, AccessFaceListInfo>;
using CReqFaceService_Update = BatchRequest<"AccessFace.updateMulti", AccessFaceListParam>;
using CReqFaceService_Remove = RemoveRequest<"AccessFace.removeMulti", AccessUserIDListParam>;
using CReqFaceService_Clear = AccessRequest<"AccessFace.removeAll", None, None, Answer::Result>;
using CReqFaceInfoServiceStartFind = StartFind<"AccessFace.startFind", AccessFaceFindCondition>;
using CReqFaceInfoServiceDoFind = DoFind<"AccessFace.doFind", AccessFaceFindInfo>;
using CReqFaceInfoServiceStopFind = StopFind<"AccessFace.stopFind">;

}  // namespace kt::access
