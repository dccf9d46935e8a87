// The records of the synopsis server between their versions. Pointers are copied, not what they point to.
#pragma once

#include "ktprotocolstack/servers/ValueRecords.h"
#include "ktprotocolstack/servers/VideoSynopsisServer.h"

namespace kt::servers {

void CopySynopsisLocalFile(const SynopsisLocalFile* from, SynopsisLocalFile* to);
void CopySynopsisRemoteFile(const SynopsisRemoteFile* from, SynopsisRemoteFile* to);
void CopySynopsisFileInfo(const SynopsisFileInfo* from, SynopsisFileInfo* to);
void CopySynopsisGlobalConfig(const SynopsisGlobalConfig* from, SynopsisGlobalConfig* to);
void CopySynopsisAnalyseModule(const SynopsisAnalyseModule* from, SynopsisAnalyseModule* to);
void CopySynopsisConditionFilter(const SynopsisConditionFilter* from, SynopsisConditionFilter* to);
void CopySynopsisAnalyseRule(const SynopsisAnalyseRule* from, SynopsisAnalyseRule* to);
void CopySynopsisTaskAddParam(const SynopsisTaskAddParam* from, SynopsisTaskAddParam* to);
void CopySynopsisPreTaskAddParam(const SynopsisPreTaskAddParam* from, SynopsisPreTaskAddParam* to);
void CopySynopsisInfoAddParam(const SynopsisInfoAddParam* from, SynopsisInfoAddParam* to);
void CopySynopsisTaskRemoveParam(const SynopsisTaskRemoveParam* from, SynopsisTaskRemoveParam* to);
void CopySynopsisTaskIdList(const SynopsisTaskIdList* from, SynopsisTaskIdList* to);
void CopySynopsisFileInfoAddParam(const SynopsisFileInfoAddParam* from, SynopsisFileInfoAddParam* to);
void CopySynopsisFindParam(const SynopsisFindParam* from, SynopsisFindParam* to);
void CopySynopsisObjectFindCondition(const SynopsisObjectFindCondition* from, SynopsisObjectFindCondition* to);
void CopySynopsisFindResult(const SynopsisFindResult* from, SynopsisFindResult* to);
void CopySynopsisTaskInfo(const SynopsisTaskInfo* from, SynopsisTaskInfo* to);  // all but szCreateUserID
void CopySynopsisObjectInfo(const SynopsisObjectInfo* from, SynopsisObjectInfo* to);

template <class T>  // SynopsisTaskFindCondition, SynopsisTaskStateParam, SynopsisHistoryStopParam
void CopySynopsisOneValue(const T* from, T* to)
{
    static_assert(sizeof(T) == 2 * sizeof from->dwSize);
    CopyValueRecord(from, to, 1);
}

template <class T>  // SynopsisInfoAddResult, SynopsisTaskStateInfo, SynopsisHistoryFindResult
void CopySynopsisTwoValues(const T* from, T* to)
{
    static_assert(sizeof(T) == 3 * sizeof from->dwSize);
    CopyValueRecord(from, to, 2);
}

// ---- records of applications that no operation uses ----

struct SynopsisPointer
{
    uint32_t dwSize = sizeof(SynopsisPointer);
    void* pData;
};
void CopySynopsisPointer(const SynopsisPointer* from, SynopsisPointer* to);

struct SynopsisArray
{
    uint32_t dwSize = sizeof(SynopsisArray);
    uint32_t nValue;
    void* pData;
    uint32_t nCount;
};
void CopySynopsisArray(const SynopsisArray* from, SynopsisArray* to);

struct SynopsisPage
{
    uint32_t dwSize = sizeof(SynopsisPage);
    uint32_t nValue;
    void* pData;
    uint32_t nCount;
    uint32_t nMaxCount;
};
void CopySynopsisPage(const SynopsisPage* from, SynopsisPage* to);

struct SynopsisPageWithPointers
{
    uint32_t dwSize = sizeof(SynopsisPageWithPointers);
    uint32_t nValue;
    void* pData;
    uint32_t nCount;
    uint32_t nMaxCount;
    void* pFirst;
    void* pSecond;
};
void CopySynopsisPageWithPointers(const SynopsisPageWithPointers* from, SynopsisPageWithPointers* to);

struct SynopsisArrayWithPointers
{
    uint32_t dwSize = sizeof(SynopsisArrayWithPointers);
    uint32_t nValue;
    void* pData;
    uint32_t nCount;
    void* pFirst;
    void* pSecond;
};
void CopySynopsisArrayWithPointers(const SynopsisArrayWithPointers* from, SynopsisArrayWithPointers* to);

struct SynopsisPointers
{
    uint32_t dwSize = sizeof(SynopsisPointers);
    uint32_t nValue;
    void* pFirst;
    void* pSecond;
    void* pThird;
    uint32_t nLast;
};
void CopySynopsisPointers(const SynopsisPointers* from, SynopsisPointers* to);

struct SynopsisSpan
{
    uint32_t dwSize = sizeof(SynopsisSpan);
    uint32_t nValue;
    DateTime stuFirst;
    DateTime stuSecond;
    uint8_t byData[2600];
    uint32_t nLast;
};
void CopySynopsisSpan(const SynopsisSpan* from, SynopsisSpan* to);

struct SynopsisFigures
{
    uint32_t dwSize = sizeof(SynopsisFigures);
    char szText[260];
    uint64_t nFirstGroup[3];
    uint64_t nSecondGroup[3];
    uint32_t nValue;
    uint8_t byFirst;
    uint8_t bySecond;
    uint8_t byMore[2];
    uint32_t nValue1;
    uint32_t nValue2;
    uint32_t nValue3;
    uint32_t nValue4;
    uint32_t nValue5;
};
void CopySynopsisFigures(const SynopsisFigures* from, SynopsisFigures* to);

}  // namespace kt::servers
