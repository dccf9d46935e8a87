// Ties points of a camera's view to places on the ground.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct CalibratePoint
{
    float fPosition[3];
    int32_t nLocation[2];
    Original original;
};
void Fields(Io& io, CalibratePoint& point);

struct CalibrateInfo
{
    uint32_t dwSize = sizeof(CalibrateInfo);
    uint32_t nID;
    char szName[128];
    BOOL bEnable;
    uint32_t nLongitude;
    uint32_t nLatitude;
    double dbAltitude;
    CalibratePoint stuPairs[5][2];
    int32_t nPairCount;
    Original original;
};
void Fields(Io& io, CalibrateInfo& info);

struct CalibrateInfoQuery
{
    uint32_t dwSize = sizeof(CalibrateInfoQuery);
    uint32_t nID;
    uint32_t nChannel;
};
void Fields(Io& io, CalibrateInfoQuery& query);

struct CalibrateGPSInfo
{
    uint32_t nLongitude;
    uint32_t nLatitude;
    double dbAltitude;
    BOOL bEnable;
    float fSurfaceHeight;
};
void Fields(Io& io, CalibrateGPSInfo& info);

struct CalibrateViewPoint
{
    uint32_t nHeight;
    uint32_t nWidth;
    float fPosition[3];
    uint32_t nLocation[2];
    uint32_t nHFOV;
    uint32_t nVFOV;
};
void Fields(Io& io, CalibrateViewPoint& point);

struct LocationCalibrateEntry
{
    uint32_t nID;
    char szName[128];
    BOOL bEnable;
    uint32_t nLongitude;
    uint32_t nLatitude;
    double dbAltitude;
    CalibrateViewPoint stuPairs[5][2];
    int32_t nPairCount;
};
void Fields(Io& io, LocationCalibrateEntry& entry);

struct LocationCalibrateInfo
{
    uint32_t nVisualMaxHFOV;
    uint32_t nVisualMaxVFOV;
    uint32_t nThermoMaxHFOV;
    uint32_t nThermoMaxVFOV;
    LocationCalibrateEntry stuInfos[64];
    int32_t nCount;
};
void Fields(Io& io, LocationCalibrateInfo& info);

struct CalibrateAllInfo
{
    uint32_t dwSize = sizeof(CalibrateAllInfo);
    CalibrateGPSInfo stuGPS;
    LocationCalibrateInfo stuLocationCalibrate;
};
void Fields(Io& io, CalibrateAllInfo& info);

struct CalibrateAllQuery
{
    uint32_t dwSize = sizeof(CalibrateAllQuery);
    uint32_t nChannel;
};
void Fields(Io& io, CalibrateAllQuery& r);

struct CalibrateDeleteQuery
{
    uint32_t dwSize = sizeof(CalibrateDeleteQuery);
    uint32_t nID;
};
void Fields(Io& io, CalibrateDeleteQuery& r);

using CReqGetCalibrateInfo =
    Request<"LocationCalibrate.getCalibrateInfo", CalibrateInfoQuery, Member<"Info", CalibrateInfo>, Answer::Always>;
using CReqSetCalibrateInfo = Request<"LocationCalibrate.setCalibrateInfo", Member<"Info", CalibrateInfo>>;
using CReqDeleteCalibrateInfo = Request<"LocationCalibrate.delCalibrateInfo", CalibrateDeleteQuery>;
using CReqGetAllCalibrateInfo =
    Request<"LocationCalibrate.getAllCalibrateInfo", CalibrateAllQuery, CalibrateAllInfo, Answer::Always>;

}  // namespace kt::devices
