// How many faces were seen on channels and presets over time.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

struct FaceFlowStatCaps
{
    uint32_t dwSize = sizeof(FaceFlowStatCaps);
    uint32_t nSupport;
};
void Fields(Io& io, FaceFlowStatCaps& caps);

inline constexpr const char* kFaceFlowGranularities[] = {"", "Hour", "Day", "Month", "Year"};
using FaceFlowGranularity = Named<kFaceFlowGranularities>;
using FaceFlowSex = Sex;

struct FaceFlowStatFindParam
{
    uint32_t dwSize = sizeof(FaceFlowStatFindParam);
    DateTime stuStartTime;
    DateTime stuEndTime;
    FaceFlowGranularity emGranularity;
    FaceFlowSex emSex;
    uint32_t nAge[2];  // from, to
    int32_t nChannel;
    int32_t nPresetNum;
    int32_t nPresetID[512];
};
void Fields(Io& io, FaceFlowStatFindParam& param);

struct FaceFlowStatFindResult
{
    uint32_t dwSize = sizeof(FaceFlowStatFindResult);
    uint32_t nToken;
    uint32_t nTotalCount;
};
void Fields(Io& io, FaceFlowStatFindResult& result);

struct FaceFlowStatDoFindParam
{
    uint32_t dwSize = sizeof(FaceFlowStatDoFindParam);
    uint32_t nToken;
    uint32_t nBeginNumber;
    uint32_t nCount;
};
void Fields(Io& io, FaceFlowStatDoFindParam& param);

struct FaceFlowStatEntry
{
    uint32_t nChannel;
    int32_t nPresetNum;
    int32_t nPresetID[512];
    DateTime stuStartTime;
    DateTime stuEndTime;
    uint32_t nRepeatCount;
    uint32_t nFaceDetectCount;
    uint32_t nFaceAnalysisCount;
};
void Fields(Io& io, FaceFlowStatEntry& entry);

struct FaceFlowStatPage
{
    uint32_t dwSize = sizeof(FaceFlowStatPage);
    uint32_t nEntryNum;
    std::vector<FaceFlowStatEntry> stuEntries;
};
void Fields(Io& io, FaceFlowStatPage& page);

struct FaceFlowStatStopFindParam
{
    uint32_t dwSize = sizeof(FaceFlowStatStopFindParam);
    uint32_t nToken;
};
void Fields(Io& io, FaceFlowStatStopFindParam& param);

using CReqGetFaceFlowStatCaps = Request<"FaceFlowStat.getCaps", None, FaceFlowStatCaps, Answer::Always>;
using CReqStartFindFaceFlowStat =
    Request<"FaceFlowStat.startFind", FaceFlowStatFindParam, FaceFlowStatFindResult, Answer::Always>;
using CReqDoFindFaceFlowStat =
    Request<"FaceFlowStat.doFind", FaceFlowStatDoFindParam, FaceFlowStatPage, Answer::Always>;
using CReqStopFindFaceFlowStat = Request<"FaceFlowStat.stopFind", FaceFlowStatStopFindParam>;

}  // namespace kt::analysis
