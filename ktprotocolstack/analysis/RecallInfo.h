// Recall events, and whether the algorithm data kept for users still fits.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::analysis {

struct RecallInfoMessage
{
    char szCode[31];
    char szMessage[1023];
};
void Fields(Io& io, RecallInfoMessage& message);

struct RecallAlgorithmCheckInput
{
    uint32_t dwSize = sizeof(RecallAlgorithmCheckInput);
    int32_t nUserIDNum;
    char szUserIDs[10][32];
};
void Fields(Io& io, RecallAlgorithmCheckInput& input);

struct RecallFaceFeatureData
{
    char szUserID[31];
    int32_t nFaceDataMD5Num;
    int32_t nAlgorithmEigenMD5Num;
    int32_t nEigenValueNum;
    int32_t nFeatureCompareResultNum;
    char szFaceDataMD5[5][199];
    char szAlgorithmEigenMD5[5][199];
    char szEigenValue[5][2047];
    uint32_t nFeatureCompareResult[5];
};
void Fields(Io& io, RecallFaceFeatureData& data);

struct RecallAlgorithmCheckOutput
{
    uint32_t dwSize = sizeof(RecallAlgorithmCheckOutput);
    int32_t nDataNum;
    RecallFaceFeatureData stuData[10];
};
void Fields(Io& io, RecallAlgorithmCheckOutput& output);

using CAttachRecallInfo = Attach<"RecallInfo.attach", "client.notifyRecallInfo", RecallInfoMessage, None, Proc::None,
                                 From<"Info">, SignedSid, TakesSid, NotifyFlag>;
using CDetachRecallInfo = Detach<"RecallInfo.detach", Answer::Any, SignedSid>;
using CCheckRecallAlgorithmData =
    Request<"RecallInfo.checkAlgorithmData", RecallAlgorithmCheckInput, RecallAlgorithmCheckOutput>;

}  // namespace kt::analysis
