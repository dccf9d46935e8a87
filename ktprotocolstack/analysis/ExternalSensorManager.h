// Searches the readings of sensors that are attached to video channels.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

inline constexpr const char* kExternalSensorGranularities[] = {"", "Hour", "Day", "Month"};
using ExternalSensorGranularity = Named<kExternalSensorGranularities>;

struct ExternalSensorFindCondition
{
    uint32_t dwSize = sizeof(ExternalSensorFindCondition);
    DateTime stuStartTime;
    DateTime stuEndTime;
    ExternalSensorGranularity emGranularity;
    uint32_t nVideoChannel;
    uint32_t nIndex;
    uint32_t nRecordHour;
};
void Fields(Io& io, ExternalSensorFindCondition& condition);

struct ExternalSensorFindResult
{
    uint32_t dwSize = sizeof(ExternalSensorFindResult);
    uint32_t nToken;
    int32_t nTotalCount;
};
void Fields(Io& io, ExternalSensorFindResult& result);

struct ExternalSensorPageRequest
{
    uint32_t dwSize = sizeof(ExternalSensorPageRequest);
    uint32_t nToken;
    uint32_t nBegin;
    uint32_t nCount;
};
void Fields(Io& io, ExternalSensorPageRequest& request);

struct ExternalSensorData
{
    int32_t nVideoChannel;
    int32_t nIndex;
    DateTime stuRecordTime;
    double dbData;
};
void Fields(Io& io, ExternalSensorData& data);

struct ExternalSensorPage
{
    int32_t nFound;  // as the device says; with 0 there are no readings
    std::vector<ExternalSensorData> readings;
};
bool Fields(Io& io, ExternalSensorPage& page);  // false: readings are announced but missing

using CReqStartFindExternalSensor = Request<"ExternalSensorManager.startFind",
                                            Member<"condition", ExternalSensorFindCondition>, ExternalSensorFindResult>;
using CReqDoFindExternalSensor =
    Request<"ExternalSensorManager.doFind", ExternalSensorPageRequest, ExternalSensorPage, Answer::Params>;
using CReqStopFindExternalSensor =
    Request<"ExternalSensorManager.stopFind", Member<"token", uint32_t>, None, Answer::Result>;

}  // namespace kt::analysis
