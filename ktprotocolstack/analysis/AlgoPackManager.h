// Loads further packages of analysis algorithms into a device.
#pragma once

#include <vector>
#include "ktprotocolstack/analysis/Names.h"

namespace kt::analysis {

struct AlgoPackAttrMapEntry
{
    char szValue[128];
    int32_t nKey;
};
void Fields(Io& io, AlgoPackAttrMapEntry& entry);

struct AlgoPackAttribute
{
    char szAttrName[128];
    int32_t nAttrID;
    uint32_t nMapNum;
    AlgoPackAttrMapEntry stuMaps[256];
};
void Fields(Io& io, AlgoPackAttribute& attribute);

struct AlgoPackObject
{
    char szLabel[128];
    int32_t nKey;
    uint32_t nAttributeNum;
    AlgoPackAttribute stuAttributes[256];
};
void Fields(Io& io, AlgoPackObject& object);

struct AlgoPackTemplateCfg
{
    char szName[128];
    char szType[128];
    char szAlgoID[128];
    int32_t nAlarmID;
    std::vector<AlgoPackObject> objects;
};
void Fields(Io& io, AlgoPackTemplateCfg& config);

struct AlgoPackImportInput
{
    uint32_t dwSize = sizeof(AlgoPackImportInput);
    char szUrl[512];
    char szCheckSum[128];
    char szAlgoPackName[64];
    AnalyseSolutionType emSolution;
    std::vector<AlgoPackTemplateCfg> templates;
};
void Fields(Io& io, AlgoPackImportInput& input);

struct AlgoPackImportOutput
{
    uint32_t dwSize = sizeof(AlgoPackImportOutput);
    uint32_t nTaskID;
};
void Fields(Io& io, AlgoPackImportOutput& task);
using CancelImportInput = AlgoPackImportOutput;

struct AlgoPackImportSubscribe
{
    uint32_t dwSize = sizeof(AlgoPackImportSubscribe);
    int32_t nTaskIDNum;
    uint32_t nTaskIDs[68];
};
void Fields(Io& io, AlgoPackImportSubscribe& subscribe);

struct AlgoPackImportResult
{
    uint32_t nTaskID;
    char szState[32];
    uint32_t nProgress;
    int32_t nFailedCode;  // 11: the device's 65535, -1: none that is known
};
void Fields(Io& io, AlgoPackImportResult& result);

struct AlgoPackImportResultList
{
    int32_t nResultNum;
    AlgoPackImportResult stuResults[32];
};
void Fields(Io& io, AlgoPackImportResultList& list);

using CImportByUrl = Request<"AlgoPackManager.importByUrl", AlgoPackImportInput, AlgoPackImportOutput, Answer::Params>;
using CCancelImport = Request<"AlgoPackManage.cancelImport", CancelImportInput, None, Answer::Result>;  // without "r"
using CAttachImportResult = Attach<"AlgoPackManager.attachImportResult", "client.notifyAlgoPackResult",
                                   AlgoPackImportResultList, AlgoPackImportSubscribe, Proc::None, TakesSid>;
using CDetachImportResult = Detach<"AlgoPackManager.detachImportResult">;

}  // namespace kt::analysis
