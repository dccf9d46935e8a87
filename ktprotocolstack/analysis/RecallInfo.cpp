#include "ktprotocolstack/analysis/RecallInfo.h"

namespace kt::analysis {

void Fields(Io& io, RecallInfoMessage& message)
{
    io("Code", message.szCode)("Message", message.szMessage);
}

void Fields(Io& io, RecallAlgorithmCheckInput& input)
{
    io("UserIDList", List{input.nUserIDNum, input.szUserIDs});
}

void Fields(Io& io, RecallFaceFeatureData& data)
{
    io("UserID", data.szUserID)("FaceDataMD5", List{data.nFaceDataMD5Num, data.szFaceDataMD5});
    io("AlgorithmEigenMD5", List{data.nAlgorithmEigenMD5Num, data.szAlgorithmEigenMD5});
    io("EigenValue", List{data.nEigenValueNum, data.szEigenValue});
    io("FeatureCompareResult", List{data.nFeatureCompareResultNum, data.nFeatureCompareResult});
}

void Fields(Io& io, RecallAlgorithmCheckOutput& output)
{
    io("FaceFeatureDataList", List{output.nDataNum, output.stuData});
}

}  // namespace kt::analysis
