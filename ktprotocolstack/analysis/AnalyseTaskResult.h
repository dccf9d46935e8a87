// What the device's analysis tasks find, reported by analyseTaskManager while they run.
#pragma once

#include <vector>

#include "Utils/EventRow.h"
#include "ktprotocolstack/analysis/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/smartevents/AnalysisResults.h"

namespace kt::analysis {

inline constexpr const char* kAnalyseImageDataTypes[] = {"", "ObjectImage", "SceneImage"};
using AnalyseImageDataType = Named<kAnalyseImageDataTypes>;

struct AnalyseResultAttachParam
{
    uint32_t dwSize = sizeof(AnalyseResultAttachParam);
    int32_t nTaskIDNum;
    uint32_t nTaskIDs[64];
    int32_t nEventTypeNum;
    AnalyseRuleType emEventTypes[64];
    int32_t nImageDataFlag;
    std::vector<AnalyseImageDataType> imageDataTypes;
};
void Fields(Io& io, AnalyseResultAttachParam& param);

struct AnalyseResultEventInfo
{
    smartevents::AnalyseResultEventType emType;  // or smartevents::kCrossLineWithPersons
    AnyRecord record;                            // of the event of that name; null: none
};

struct AnalyseActiveMqInfo
{
    char szIP[64];
    int32_t nPort;
    int32_t nChannelSeq;  // -1: none
    char szDeviceCode[256];
    char szImgUrl[512];
    char szSceneImgUrl[512];
    QX_DateTimeEx stuBeginTime;
    QX_DateTimeEx stuEndTime;
    QX_DateTimeEx stuCaptureTime;
    char szTaskCode[256];
    char szPlateImgUrl[512];
    char szHumanFaceUrl[512];
};
void Fields(Io& io, AnalyseActiveMqInfo& info);

struct AnalyseTaskResultInfo
{
    uint32_t nTaskID;
    char szFileID[128];
    int32_t nFileState;  // 0 to 2; -1: not given
    char szFileAnalyseMsg[256];
    char szClientIP[128];
    char szDeviceID[128];
    AnalyseActiveMqInfo stuActiveMqInfo;
    char szUserData[64];
    char szTaskUserData[256];
    char szUserDefineData[512];
    uint32_t nFailedFileSize;
    std::vector<AnalyseResultEventInfo> events;
};
void Fields(Io& io, AnalyseTaskResultInfo& result);  // without its events

struct AnalyseResultNotifyInfo
{
    std::vector<AnalyseTaskResultInfo> taskResults;
};
void Fields(Io& io, AnalyseResultNotifyInfo& notice);

// A notification's results last until the next one.
class CReqAttachAnalyseTaskResult
    : public Attach<"analyseTaskManager.attachResult", "client.notifyTaskResult", AnalyseResultNotifyInfo,
                    AnalyseResultAttachParam, Proc::None, TakesSid, NotifyFlag, StartsUnknown>
{
public:
    // The size of the binary part behind the notification that Deserialize gets next.
    void SetBinaryLength(uint32_t length) { m_binaryLength = length; }

protected:
    bool ReadNotice(const Value& params) override;

private:
    bool ReadEvents(const Value& events, AnalyseTaskResultInfo& result) const;

    uint32_t m_binaryLength = 0;
};
using CReqDetachAnalyseTaskResult = Detach<"analyseTaskManager.detachResult">;

}  // namespace kt::analysis
