// Measured quality of water: the latest, and searches for older ones.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::traffic {

using WaterDataType = WaterMeasure;
using WaterBlackSmellyLevel = WaterSmell;

struct WaterDataCapsInfo
{
    uint32_t dwSize = sizeof(WaterDataCapsInfo);
    int32_t support;                // 0 or 1, -1: another
    int32_t supportLocalDataStore;  // the same
};
static_assert(sizeof(WaterDataCapsInfo) == 12);
void Fields(Io& io, WaterDataCapsInfo& r);

struct WaterDataQueryParam
{
    uint32_t dwSize = sizeof(WaterDataQueryParam);
    uint32_t typeCount;
    WaterDataType types[32];
};
static_assert(sizeof(WaterDataQueryParam) == 136);
void Fields(Io& io, WaterDataQueryParam& r);

struct WaterMeasurements
{
    float values[15];  // of the kinds 2 to 16, in their order
    WaterBlackSmellyLevel blackSmellyLevel;
};
void Fields(Io& io, WaterMeasurements& r);

struct WaterDataInfo
{
    uint32_t dwSize = sizeof(WaterDataInfo);
    int32_t quality;  // 1 to 5, 0: another
    WaterMeasurements measurements;
    uint8_t byReserved[512];
    int32_t flunkTypeCount;
    WaterDataType flunkTypes[32];  // what is not as it should be
};
static_assert(sizeof(WaterDataInfo) == 716);
void Fields(Io& io, WaterDataInfo& r);

struct WaterDataFindCondition
{
    uint32_t dwSize = sizeof(WaterDataFindCondition);
    QX_DateTimeEx startTime;
    WaterDataType types[32];
    uint32_t typeCount;
    uint32_t presetIdCount;
    int32_t presetIds[32];
    QX_DateTimeEx endTime;
    uint8_t byReserved[256];
};
static_assert(sizeof(WaterDataFindCondition) == 596);
void Fields(Io& io, WaterDataFindCondition& r);

struct WaterDataStartFindResult
{
    uint32_t dwSize = sizeof(WaterDataStartFindResult);
    uint32_t token;
    uint32_t totalCount;
};
static_assert(sizeof(WaterDataStartFindResult) == 12);
void Fields(Io& io, WaterDataStartFindResult& r);

struct WaterDataDoFindParam
{
    uint32_t dwSize = sizeof(WaterDataDoFindParam);
    uint32_t token;
    uint32_t beginNumber;
    int32_t count;
};
static_assert(sizeof(WaterDataDoFindParam) == 16);
void Fields(Io& io, WaterDataDoFindParam& r);

struct WaterDataRecord
{
    QX_DateTimeEx startTime;
    int32_t quality;
    WaterMeasurements measurements;
    uint8_t byReserved[768];
};
void Fields(Io& io, WaterDataRecord& r);

struct WaterDataFindResult
{
    uint32_t dwSize = sizeof(WaterDataFindResult);
    uint32_t found;
    int32_t count;
    std::vector<WaterDataRecord> records;
};
void Fields(Io& io, WaterDataFindResult& r);

struct WaterDataStopFindParam
{
    uint32_t dwSize = sizeof(WaterDataStopFindParam);
    uint32_t token;
};
void Fields(Io& io, WaterDataStopFindParam& r);

using CReqWaterDataStatServerGetCaps = Request<"WaterDataStatServer.getCaps", None, WaterDataCapsInfo>;
using CReqWaterDataStatServerGetWaterData =
    Request<"WaterDataStatServer.getWaterData", WaterDataQueryParam, WaterDataInfo>;
using CReqStartFindWaterDataStatServer =
    Request<"WaterDataStatServer.startFind", WaterDataFindCondition, WaterDataStartFindResult>;
using CReqDoFindWaterDataStatServer = Request<"WaterDataStatServer.doFind", WaterDataDoFindParam, WaterDataFindResult>;
using CReqStopFindWaterDataStatServer =
    Request<"WaterDataStatServer.stopFind", WaterDataStopFindParam, None, Answer::Result>;

}  // namespace kt::traffic
