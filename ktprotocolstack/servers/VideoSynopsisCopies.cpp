#include "ktprotocolstack/servers/VideoSynopsisCopies.h"

#include "Utils/ParamConvert.h"

namespace kt::servers {

static void CopyWholeObject(const EventObjectEx* from, EventObjectEx* to)  // it has only one version
{
    const auto isWhole = [](const EventObjectEx* object) {
        return object->dwSize == 0 || object->dwSize >= sizeof *object;
    };
    if (isWhole(from) && isWhole(to)) *to = *from;
}

void CopySynopsisLocalFile(const SynopsisLocalFile* from, SynopsisLocalFile* to)
{
    using T = SynopsisLocalFile;
    CopyFields(from, to, &T::szPath, &T::stuStartTime, &T::stuEndTime, &T::nSize);
}

void CopySynopsisRemoteFile(const SynopsisRemoteFile* from, SynopsisRemoteFile* to)
{
    using T = SynopsisRemoteFile;
    CopyFields(from, to, &T::szAddress, &T::nPort, &T::szUserName, &T::szPassword, &T::byProtocolType, &T::szFilePath,
               &T::nStartCluster, &T::nDriveNo, &T::stuStartTime, &T::stuEndTime, &T::nChannel, &T::emStreamType,
               &T::byReserved);
}

void CopySynopsisFileInfo(const SynopsisFileInfo* from, SynopsisFileInfo* to)
{
    using T = SynopsisFileInfo;
    CopyFields(from, to, &T::bIsLocal, Nested(&T::stuLocal, CopySynopsisLocalFile),
               Nested(&T::stuRemote, CopySynopsisRemoteFile));
}

void CopySynopsisGlobalConfig(const SynopsisGlobalConfig* from, SynopsisGlobalConfig* to)
{
    using T = SynopsisGlobalConfig;
    CopyFields(from, to, &T::szSceneType, &T::nCalibrateAreaNum, &T::stuCalibrateAreas, &T::nJitter, &T::bDejitter,
               &T::bCustomSceneType, &T::szCustomSceneType, &T::dwReserved, &T::byReserved);
}

void CopySynopsisAnalyseModule(const SynopsisAnalyseModule* from, SynopsisAnalyseModule* to)
{
    using T = SynopsisAnalyseModule;
    CopyFields(from, to, &T::bySensitivity, &T::nDetectPointNum, &T::stuDetectRegion, &T::nExcludeRegionNum,
               &T::stuExcludeRegions, &T::byReserved);
}

void CopySynopsisConditionFilter(const SynopsisConditionFilter* from, SynopsisConditionFilter* to)
{
    using T = SynopsisConditionFilter;
    CopyFields(from, to, &T::stuBeginTime, &T::stuEndTime, &T::szObjectType, &T::szCategory, &T::nMainColorNum,
               &T::dwMainColors, &T::nLowerBodyColorNum, &T::dwLowerBodyColors, &T::nMinSizeClass, &T::nMaxSizeClass,
               &T::nMinSpeed, &T::nMaxSpeed, &T::bPartitionLowerUpperBodyColor);
}

void CopySynopsisAnalyseRule(const SynopsisAnalyseRule* from, SynopsisAnalyseRule* to)
{
    using T = SynopsisAnalyseRule;
    CopyFields(from, to, &T::emOutputType, &T::byDensity, &T::byTime, &T::bEnableShowTime, &T::bEnableShowBox,
               &T::bEnableRecordResult, &T::nFilterNum, &T::pszDetailRule, &T::nDetailRuleLength, &T::bResolution,
               &T::emResolution, &T::bEnableMaximizeUsedCPU, &T::bEnableSmoothBorder, &T::emOutputSubType,
               &T::nExtractFrameRate, &T::nSpeed, &T::nSize, &T::nDirectionSet, &T::stuDirection,
               Entries(&T::stuFilters, CopySynopsisConditionFilter), &T::byReserved);
}

void CopySynopsisTaskAddParam(const SynopsisTaskAddParam* from, SynopsisTaskAddParam* to)
{
    using T = SynopsisTaskAddParam;
    CopyFields(from, to, &T::pstuFiles, &T::nFileNum, Nested(&T::stuGlobal, CopySynopsisGlobalConfig),
               Nested(&T::stuModule, CopySynopsisAnalyseModule), Nested(&T::stuRule, CopySynopsisAnalyseRule),
               &T::dwReserved);
}

void CopySynopsisPreTaskAddParam(const SynopsisPreTaskAddParam* from, SynopsisPreTaskAddParam* to)
{
    using T = SynopsisPreTaskAddParam;
    CopyFields(from, to, &T::pstuFiles, &T::nFileNum, &T::szName, &T::dwReserved);
}

void CopySynopsisInfoAddParam(const SynopsisInfoAddParam* from, SynopsisInfoAddParam* to)
{
    using T = SynopsisInfoAddParam;
    CopyFields(from, to, &T::nTaskID, Nested(&T::stuGlobal, CopySynopsisGlobalConfig),
               Nested(&T::stuModule, CopySynopsisAnalyseModule), Nested(&T::stuRule, CopySynopsisAnalyseRule),
               &T::dwReserved);
}

void CopySynopsisTaskRemoveParam(const SynopsisTaskRemoveParam* from, SynopsisTaskRemoveParam* to)
{
    using T = SynopsisTaskRemoveParam;
    CopyFields(from, to, &T::pnTaskIDs, &T::nTaskNum, &T::emType, &T::dwReserved);
}

void CopySynopsisTaskIdList(const SynopsisTaskIdList* from, SynopsisTaskIdList* to)
{
    using T = SynopsisTaskIdList;
    CopyFields(from, to, &T::pnTaskIDs, &T::nTaskNum);
}

void CopySynopsisFileInfoAddParam(const SynopsisFileInfoAddParam* from, SynopsisFileInfoAddParam* to)
{
    using T = SynopsisFileInfoAddParam;
    CopyFields(from, to, &T::nPathNum, &T::pstuPaths);
}

void CopySynopsisFindParam(const SynopsisFindParam* from, SynopsisFindParam* to)
{
    using T = SynopsisFindParam;
    CopyFields(from, to, &T::nCount, &T::nBeginNumber, &T::pstuTaskCondition, &T::pstuObjectCondition, &T::dwReserved);
}

void CopySynopsisObjectFindCondition(const SynopsisObjectFindCondition* from, SynopsisObjectFindCondition* to)
{
    using T = SynopsisObjectFindCondition;
    CopyFields(from, to, &T::pnTaskIDs, &T::nTaskNum, &T::stuObject, &T::nSpeed, &T::nDirection, &T::stuStartTime,
               &T::stuEndTime, &T::stuColorSimilar);
}

void CopySynopsisFindResult(const SynopsisFindResult* from, SynopsisFindResult* to)
{
    using T = SynopsisFindResult;
    CopyFields(from, to, &T::nTotalCount, &T::nFound, &T::nRetCount, &T::nMaxCount, &T::pstuTasks, &T::pstuObjects,
               &T::pReserved);
}

void CopySynopsisTaskInfo(const SynopsisTaskInfo* from, SynopsisTaskInfo* to)
{
    using T = SynopsisTaskInfo;
    CopyFields(from, to, &T::nRecNo, Nested(&T::stuModule, CopySynopsisAnalyseModule),
               Nested(&T::stuRule, CopySynopsisAnalyseRule), Nested(&T::stuGlobal, CopySynopsisGlobalConfig),
               &T::stuCreateTime, &T::szCurrentState, &T::nProgress, &T::szLocalFilePath, &T::nCountOfObject,
               Nested(&T::stuVideoSource, CopySynopsisFileInfo), Nested(&T::stuSynopsisVideo, CopySynopsisFileInfo),
               &T::szFailedCode, &T::szName);
}

void CopySynopsisObjectInfo(const SynopsisObjectInfo* from, SynopsisObjectInfo* to)
{
    using T = SynopsisObjectInfo;
    CopyFields(from, to, &T::nTaskID, &T::stuObject, Nested(&T::stuObjectEx, CopyWholeObject),
               Nested(&T::stuSnapshot, CopySynopsisFileInfo), &T::nSnapshotFileSize, &T::nDirection);
}

void CopySynopsisPointer(const SynopsisPointer* from, SynopsisPointer* to)
{
    using T = SynopsisPointer;
    CopyFields(from, to, &T::pData);
}

void CopySynopsisArray(const SynopsisArray* from, SynopsisArray* to)
{
    using T = SynopsisArray;
    CopyFields(from, to, &T::nValue, &T::pData, &T::nCount);
}

void CopySynopsisPage(const SynopsisPage* from, SynopsisPage* to)
{
    using T = SynopsisPage;
    CopyFields(from, to, &T::nValue, &T::pData, &T::nCount, &T::nMaxCount);
}

void CopySynopsisPageWithPointers(const SynopsisPageWithPointers* from, SynopsisPageWithPointers* to)
{
    using T = SynopsisPageWithPointers;
    CopyFields(from, to, &T::nValue, &T::pData, &T::nCount, &T::nMaxCount, &T::pFirst, &T::pSecond);
}

void CopySynopsisArrayWithPointers(const SynopsisArrayWithPointers* from, SynopsisArrayWithPointers* to)
{
    using T = SynopsisArrayWithPointers;
    CopyFields(from, to, &T::nValue, &T::pData, &T::nCount, &T::pFirst, &T::pSecond);
}

void CopySynopsisPointers(const SynopsisPointers* from, SynopsisPointers* to)
{
    using T = SynopsisPointers;
    CopyFields(from, to, &T::nValue, &T::pFirst, &T::pSecond, &T::pThird, &T::nLast);
}

void CopySynopsisSpan(const SynopsisSpan* from, SynopsisSpan* to)
{
    using T = SynopsisSpan;
    CopyFields(from, to, &T::nValue, &T::stuFirst, &T::stuSecond, &T::byData, &T::nLast);
}

void CopySynopsisFigures(const SynopsisFigures* from, SynopsisFigures* to)
{
    using T = SynopsisFigures;
    CopyFields(from, to, &T::szText, &T::nFirstGroup, &T::nSecondGroup, &T::nValue, &T::byFirst, &T::bySecond,
               &T::byMore, &T::nValue1, &T::nValue2, &T::nValue3, &T::nValue4, &T::nValue5);
}

}  // namespace kt::servers
