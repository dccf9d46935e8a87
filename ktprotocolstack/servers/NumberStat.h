// Counts of people: the answers of a search for them.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

struct NumberStatTempCounts
{
    uint32_t nTotalCount;
    uint32_t nHighTempCount;
    uint32_t nLowTempCount;
    uint32_t nNormalTempCount;
    uint32_t nNoMaskCount;
    uint32_t nTimeKey;
    uint8_t byReserved[1024];
};
void Fields(Io& io, NumberStatTempCounts& r);

struct NumberStatItem
{
    uint32_t dwSize = sizeof(NumberStatItem);
    int32_t nChannel;
    char szRuleName[32];
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nEnteredSubtotal;
    int32_t nExitedSubtotal;
    int32_t nAvgInside;
    int32_t nMaxInside;
    int32_t nEnteredWithHelmet;
    int32_t nEnteredWithoutHelmet;
    int32_t nExitedWithHelmet;
    int32_t nExitedWithoutHelmet;
    int32_t nInsideSubtotal;
    uint32_t nPlanID;
    uint32_t nAreaID;
    uint32_t nAverageStayTime;
    NumberStatTempCounts stuTempCounts;
    int32_t nPassedSubtotal;
    uint32_t nEnteredDupSubtotal;
    uint32_t nExitedDupSubtotal;
    uint32_t nEnteredNoDupSubtotal;
    uint32_t nExitedNoDupSubtotal;
    int32_t nClusterAreaID;
    int32_t nBatchTotal;
};
void Fields(Io& io, NumberStatItem& r);

struct NumberStatFindResult
{
    uint32_t dwSize = sizeof(NumberStatFindResult);
    int32_t nCount;
    NumberStatItem* pstuItems;
    uint32_t nBufferLen;                      // of the items, in bytes
    std::shared_ptr<NumberStatItem[]> items;  // keeps pstuItems alive; null for the application's
};

// Copies each item up to nPassedSubtotal, as far as the dwSize of the first item in `output` reaches. False: no room.
bool CopyNumberStatResult(const NumberStatFindResult* source, NumberStatFindResult* output);

class CReqNumberStat : public IPDU
{
public:
    enum Answer : uint32_t  // for requestType
    {
        Started = 0xd0004,
        Page = 0xd0006,
        Stopped = 0xd0009,
    };

    CReqNumberStat() { noMemoryStatus = 0; }

    int32_t nResult = 0;
    uint32_t nToken = 0;
    int32_t nTotalCount = 0;
    NumberStatFindResult stuPage{};  // the last one

    char* Serialize(int*) override { return nullptr; }  // it only reads
    int GetResultState() override { return m_kind; }    // 1: the last answer was a page

protected:
    int OnPacket(const char* text, int length) override;  // 1: understood, 0: not

private:
    void ReadPage(const Value& params);

    int32_t m_kind = -1;
};

}  // namespace kt::servers
