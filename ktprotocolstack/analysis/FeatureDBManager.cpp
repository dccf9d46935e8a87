#include "ktprotocolstack/analysis/FeatureDBManager.h"

namespace kt::analysis {

void Fields(Io& io, FeatureDbShardInfo& shard)
{
    io.IfPresent("ShardID", shard.szShardID);
}

void Fields(Io& io, FeatureDbTaskState& task)
{
    io("RequestID", task.szRequestID)("RepositoryID", task.szRepositoryID);
    io.IfPresent("RepositoryType", Range{task.emRepositoryType, 0, 3, -1});
    io("RepositoryInfo", List{task.nShardNum, task.stuShards}).IfPresent("State", task.emState);
    io.IfPresent("CurrentFeatureCount", task.nCurrentFeatureCount);
    io.IfPresent("FailedFeatureCount", task.nFailedFeatureCount).IfPresent("Code", Range{task.nCode, 1, 1, 0});
}

void Fields(Io& io, FeatureDbStateBlock& block)
{
    io("TaskStates", List{block.nTaskNum, block.stuTasks});
}

void Fields(Io& io, FeatureTask& task)
{
    io("RequestID", task.szRequestID)("RepositoryType", task.nRepositoryType)("RepositoryID", task.szRepositoryID);
    io("Pfurl", task.szPfurl)("FeatureType", task.nFeatureType)("RepositoryInfo", List{task.nShardNum, task.stuShards});
}

void Fields(Io& io, RepositoryShard& shard)
{
    io("RepositoryType", shard.nRepositoryType)("RepositoryID", shard.szRepositoryID);
    io("ShardID", List{shard.nShardIDNum, shard.szShardIDs});
}

void Fields(Io& io, FeatureRecord& record)
{
    io("RepositoryID", record.szRepositoryID)("FeatureID", record.szFeatureID);
    io("RepositoryType", record.nRepositoryType)("ShardID", record.szShardID)("CapTime", record.nCapTime);
    io("ObjectSubType", record.nObjectSubType)("Feature", record.pszFeature);
    io("AlgorithmVersion", record.szAlgorithmVersion)("Vendor", record.szVendor);
}

void Fields(Io& io, FeatureId& id)
{
    io("RepositoryID", id.szRepositoryID)("FeatureID", id.szFeatureID)("ShardID", id.szShardID);
}

void Fields(Io& io, FeatureDataItem& item)
{
    io("FeatureData", item.pszFeatureData)("AlgorithmVersion", item.szAlgorithmVersion)("Vendor", item.szVendor);
}

void Fields(Io& io, FeatureRetrievalMessage& message)
{
    io("RequestID", message.szRequestID)("FeatureDataInfo", List{message.nFeatureDataNum, message.stuFeatureData});
}

void Fields(Io& io, FeatureRetrievalRequest& request)
{
    Io list = io.At("FeaturelList");
    list("RetrievalMessages", List{request.nMessageNum, request.stuMessages});
    list("RepositoryID", List{request.nRepositoryIDNum, request.szRepositoryIDs})("Threshold", request.nThreshold);
    list("StartTime", request.nStartTime)("EndTime", request.nEndTime)("TopN", request.nTopN);
    list("ObjectSubType", request.nObjectSubType)("MultiMergeResult", request.nMultiMergeResult);
}

void Fields(Io& io, FeatureRetrievalHit& hit)
{
    io("FeatureID", hit.szFeatureID)("RepositoryID", hit.szRepositoryID)("Similarity", hit.nSimilarity);
    io.IfPresent("CapTime", hit.nCapTime);
}

void Fields(Io& io, FeatureRetrievalProcess& process)
{
    io("RepositoryID", process.szRepositoryID)("Total", process.nTotal);
}

void Fields(Io& io, FeatureRetrievalResult& result)
{
    io("RequestID", result.szRequestID).IfPresent("ReturnCode", result.nReturnCode);
    io.IfPresent("ErrorCode", result.nErrorCode);
    io.IfPresent("RetrievalSingleResults", List{result.nSingleResultNum, result.stuSingleResults});
    io("ProcessInfo", List{result.nProcessInfoNum, result.stuProcessInfo});
}

void Fields(Io& io, FeatureRetrievalResults& results)
{
    io.IfPresent("results", List{results.nResultNum, results.stuResults});
}

}  // namespace kt::analysis
