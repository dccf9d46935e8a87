// Loads of scrap steel, judged layer by layer.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct ScrapsteelStatistics
{
    int32_t type;
    int32_t subType;
    int32_t num;
    float numRatio;
    float areaRatio;
    int32_t area;
    uint8_t byReserved[256];
};
void Fields(Io& io, ScrapsteelStatistics& r);

struct ScrapsteelLayerDetectInfo
{
    int32_t scrapsteelState;
    float consistConfidence;
    float similarity;
    int32_t scrapsteelType;
    uint32_t statisticsCount;
    ScrapsteelStatistics statistics[32];
    uint8_t byReserved[256];
};
void Fields(Io& io, ScrapsteelLayerDetectInfo& r);

struct ScrapsteelPunishParam
{
    uint32_t dwSize = sizeof(ScrapsteelPunishParam);
    int32_t layerCount;                 // at most 512 are sent
    ScrapsteelLayerDetectInfo* layers;  // allocated by the caller
    int32_t netWeight;
    char plateNum[32];
    int32_t grossWeight;
};
static_assert(sizeof(ScrapsteelPunishParam) == 56);
void Fields(Io& io, ScrapsteelPunishParam& r);

struct ScrapsteelPunishResult
{
    uint32_t dwSize = sizeof(ScrapsteelPunishResult);
    float punishResult;
    float punishResultRatio;
    float punishPrice;
};
static_assert(sizeof(ScrapsteelPunishResult) == 16);
void Fields(Io& io, ScrapsteelPunishResult& r);

using CCalcScrapsteelPunish =
    Request<"ScrapsteelDetect.calcScrapsteelPunish", ScrapsteelPunishParam, ScrapsteelPunishResult>;

}  // namespace kt::traffic
