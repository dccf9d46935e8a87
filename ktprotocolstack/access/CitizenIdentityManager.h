// Identity cards that a device has read, with fingerprints and faces.
#pragma once

#include <vector>

#include "ktprotocolstack/access/AccessService.h"

namespace kt::access {

struct CitizenFingerprintInfo
{
    char szFingerprintData[2048];
    uint8_t byReserved[1024];
    Original original;
};
void Fields(Io& io, CitizenFingerprintInfo& r);

struct CitizenCardInfo
{
    char szCardNo[64];
    uint8_t byReserved[512];
    Original original;
};
void Fields(Io& io, CitizenCardInfo& r);

struct CitizenFaceInfo
{
    uint32_t nOffset;
    uint32_t nLength;
    uint32_t nWidth;
    uint32_t nHeight;
    uint8_t byReserved[56];
    Original original;
};
void Fields(Io& io, CitizenFaceInfo& r);

struct CitizenCollectInfo
{
    char szCitizenID[20];
    char szCitizen[30];
    int32_t nSex;
    int32_t nEthnicity;
    char szBirth[12];
    char szAddress[108];
    char szValidStart[12];
    char szValidEnd[12];
    int32_t nTime;
    int32_t nFingerprintNum;
    CitizenFingerprintInfo stuFingerprints[8];
    int32_t nCardNum;
    CitizenCardInfo stuCards[5];
    int32_t nFaceNum;
    int32_t nPacketLen;
    int32_t nFaceInfoNum;
    CitizenFaceInfo stuFaceInfos[4];
    char szStudentNum[32];
    BOOL bStudentNumTold;  // the device gave the number; only then it is sent back
    uint8_t byReserved[2016];
    Original original;
};
void Fields(Io& io, CitizenCollectInfo& r);

struct CitizenIdentityCapsInfo
{
    uint32_t dwSize = sizeof(CitizenIdentityCapsInfo);
    BOOL bSupportSelfHelpCollect;
    BOOL bSupportJointCollect;
    BOOL bSupportOfflineExtract;
    BOOL bSupportVisitor;
    int32_t nMaxInsertNum;
};
void Fields(Io& io, CitizenIdentityCapsInfo& r);

enum CitizenPackOption : int32_t
{
    kCitizenEthnicityIsMinzu = 2,  // sends "Minzu" instead of "Ethnicity", as older devices expect
};

struct CitizenCollectListParam
{
    uint32_t dwSize = sizeof(CitizenCollectListParam);
    int32_t nCount;
    CitizenCollectInfo* pstuInfos;  // allocated by the caller
    int32_t nOption;                // CitizenPackOption
    uint8_t byReserved[16];
};
bool Fields(Io& io, CitizenCollectListParam& r);  // false: a null pointer with a count above 0

struct CitizenRemoveParam
{
    uint32_t dwSize = sizeof(CitizenRemoveParam);
    int32_t nCount;
    char szCitizenIDs[100][32];
};
void Fields(Io& io, CitizenRemoveParam& r);

struct CitizenFindParam
{
    uint32_t dwSize = sizeof(CitizenFindParam);
    char szCitizenID[20];
    int32_t nTime;
};
void Fields(Io& io, CitizenFindParam& r);

struct CitizenFindResult
{
    uint32_t nToken;  // for the pages and the stop
    uint32_t nTotal;
    uint32_t nMaxSupportPerFind;
};
void Fields(Io& io, CitizenFindResult& r);

using CitizenDoFindParam = AccessFindRange;

struct CitizenDoFindInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(CitizenDoFindInfo);
    int32_t nRetCount;
    CitizenCollectInfo* pstuInfos;  // not used, nor is its room
    int32_t nMaxCount;
    uint8_t byReserved[20];
};
void Fields(Io& io, CitizenDoFindInfo& r);  // only the number of records; `found` of the request has them

struct CitizenCustomDataParam
{
    uint32_t dwSize = sizeof(CitizenCustomDataParam);
    int32_t nType;
    char szCitizenID[32];
    char szName[64];
    char szRandomNum[256];
};
void Fields(Io& io, CitizenCustomDataParam& r);

struct CitizenCustomDataInfo
{
    uint32_t dwSize = sizeof(CitizenCustomDataInfo);
    char szCitizenCheckData[2048];
};
void Fields(Io& io, CitizenCustomDataInfo& r);

using COperateCitizenIdentifyManager_GetCaps =
    Request<"CitizenIdentityManager.getCaps", None, CitizenIdentityCapsInfo, Answer::Result>;
using COperateCitizenIdentifyManager_Insert =
    Request<"CitizenIdentityManager.insertMultiCollectInfo", CitizenCollectListParam, None, Answer::Result>;
using COperateCitizenIdentifyManager_Update =
    Request<"CitizenIdentityManager.updateMultiCollectInfo", CitizenCollectListParam, None, Answer::Result>;
using COperateCitizenIdentifyManager_Remove =
    Targeted<Request<"CitizenIdentityManager.removeMultiCollectInfo", CitizenRemoveParam, None, Answer::Result>>;
using COperateCitizenIdentifyManager_Clear = Request<"CitizenIdentityManager.removeAllCollectInfo">;
using CReqCollectInfoServiceStartFind =
    Request<"CitizenIdentityManager.startFindCollectInfo", CitizenFindParam, CitizenFindResult, Answer::Always>;
using CReqCollectInfoServiceStopFind = Request<"CitizenIdentityManager.stopFindCollectInfo", AccessFindToken>;
using CReqCitizenIdentifyGetCustomData =
    Request<"CitizenIdentityManager.getCustomData", CitizenCustomDataParam, CitizenCustomDataInfo>;

using CReqCollectInfoServiceDoFind =
    AddsRecords<"UserInfo", CitizenCollectInfo,
                Request<"CitizenIdentityManager.doFindCollectInfo", CitizenDoFindParam, CitizenDoFindInfo>,
                PageList::Present>;

}  // namespace kt::access
