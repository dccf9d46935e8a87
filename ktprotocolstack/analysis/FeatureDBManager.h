// The databases of features that devices recognise by: how their filling goes on, and what is sent to them.
#pragma once

#include "ktprotocolstack/analysis/Names.h"

namespace kt::analysis {

struct FeatureDbShardInfo
{
    char szShardID[64];
    Original original;
};
void Fields(Io& io, FeatureDbShardInfo& shard);

inline constexpr const char* kFeatureDBStates[] = {"", "Idle", "DownLoading", "Finish", "Error"};
using FeatureDBState = Named<kFeatureDBStates>;

struct FeatureDbTaskState
{
    char szRequestID[64];
    char szRepositoryID[64];
    RepositoryType emRepositoryType;
    int32_t nShardNum;
    FeatureDbShardInfo stuShards[32];
    FeatureDBState emState;
    int32_t nCurrentFeatureCount;
    int32_t nFailedFeatureCount;
    int32_t nCode;  // 1, or 0
};
void Fields(Io& io, FeatureDbTaskState& task);

struct FeatureDbStateBlock
{
    FeatureDbTaskState stuTasks[32];
    int32_t nTaskNum;
};
void Fields(Io& io, FeatureDbStateBlock& block);

// ---- what is sent ----

struct FeatureTask
{
    char szRequestID[64];
    char szRepositoryID[64];
    int32_t nRepositoryType;
    int32_t nShardNum;
    FeatureDbShardInfo stuShards[32];
    char szPfurl[256];
    int32_t nFeatureType;
};
void Fields(Io& io, FeatureTask& task);

struct RepositoryShard
{
    char szRepositoryID[64];
    char szShardIDs[32][64];
    int32_t nShardIDNum;
    int32_t nRepositoryType;
};
void Fields(Io& io, RepositoryShard& shard);

struct FeatureRecord
{
    char szRepositoryID[64];
    char szFeatureID[64];
    int32_t nRepositoryType;
    char szShardID[64];
    uint64_t nCapTime;
    int32_t nObjectSubType;
    const char* pszFeature;  // allocated by the caller, or null
    char szAlgorithmVersion[32];
    char szVendor[32];
};
void Fields(Io& io, FeatureRecord& record);

struct FeatureId
{
    char szRepositoryID[64];
    char szFeatureID[64];
    char szShardID[64];
};
void Fields(Io& io, FeatureId& id);

template <class T>
struct FeatureList
{
    uint32_t dwSize = sizeof(FeatureList);
    int32_t nNum;
    T stuList[32];
};
template <class T>
void Fields(Io& io, FeatureList<T>& list)
{
    io("FeaturelList", List{list.nNum, list.stuList});
}
using FeatureTaskList = FeatureList<FeatureTask>;
using RepositoryShardList = FeatureList<RepositoryShard>;
using FeatureRecordList = FeatureList<FeatureRecord>;
using FeatureIdList = FeatureList<FeatureId>;

// ---- search by features ----

struct FeatureDataItem
{
    const char* pszFeatureData;  // allocated by the caller, or null
    char szAlgorithmVersion[64];
    char szVendor[32];
};
void Fields(Io& io, FeatureDataItem& item);

struct FeatureRetrievalMessage
{
    char szRequestID[64];
    FeatureDataItem stuFeatureData[32];
    int32_t nFeatureDataNum;
};
void Fields(Io& io, FeatureRetrievalMessage& message);

struct FeatureRetrievalRequest
{
    uint32_t dwSize = sizeof(FeatureRetrievalRequest);
    FeatureRetrievalMessage stuMessages[32];
    int32_t nMessageNum;
    int32_t nThreshold;
    char szRepositoryIDs[2048][64];
    uint32_t nRepositoryIDNum;
    uint32_t nStartTime;
    uint32_t nEndTime;
    int32_t nTopN;
    int32_t nObjectSubType;
    int32_t nMultiMergeResult;
};
void Fields(Io& io, FeatureRetrievalRequest& request);

struct FeatureRetrievalHit
{
    char szFeatureID[64];
    char szRepositoryID[64];
    int32_t nSimilarity;
    int32_t nCapTime;
};
void Fields(Io& io, FeatureRetrievalHit& hit);

struct FeatureRetrievalProcess
{
    char szRepositoryID[64];
    int32_t nTotal;
};
void Fields(Io& io, FeatureRetrievalProcess& process);

struct FeatureRetrievalResult
{
    char szRequestID[64];
    int32_t nReturnCode;
    int32_t nErrorCode;
    FeatureRetrievalHit stuSingleResults[1000];
    int32_t nSingleResultNum;
    int32_t nProcessInfoNum;
    FeatureRetrievalProcess stuProcessInfo[32];
};
void Fields(Io& io, FeatureRetrievalResult& result);

struct FeatureRetrievalResults
{
    uint32_t dwSize = sizeof(FeatureRetrievalResults);
    FeatureRetrievalResult stuResults[32];
    int32_t nResultNum;
};
void Fields(Io& io, FeatureRetrievalResults& results);

inline constexpr auto PackFeatureTaskList = &PackRecord<FeatureTaskList>;
inline constexpr auto PackRepositoryShardList = &PackRecord<RepositoryShardList>;
inline constexpr auto PackFeatureRecordList = &PackRecord<FeatureRecordList>;
inline constexpr auto PackFeatureIdList = &PackRecord<FeatureIdList>;
inline constexpr auto PackFeatureRetrieval = &PackRecord<FeatureRetrievalRequest>;
inline constexpr auto ParseFeatureRetrievalResults = &ParseRecord<FeatureRetrievalResults>;

using CReqAttachFeatureDBState =
    Attach<"featureDBManager.attachState", "client.notifyState", FeatureDbStateBlock, None, Proc::None, TakesSid>;
using CDetachReqFeatureDBState = Detach<"featureDBManager.detachState">;

}  // namespace kt::analysis
