// Diagnoses of videos: whether pictures are blurred, covered, frozen, disturbed …
#pragma once

#include <variant>
#include <vector>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/servers/OperationRequest.h"

namespace kt::servers {

inline constexpr const char* kDiagnosisStates[] = {"", "Normal", "Warning", "Abnormal"};
using DiagnosisState = Named<kDiagnosisStates, 0, NoCase>;
bool ParseDiagnosisState(DiagnosisState* out, const char* text);  // false: none of the three

inline constexpr const char* kDiagnosisMovements[] = {"", "Normal", "NotObey", "NotMove", "NotDetect"};
using DiagnosisMovement = Named<kDiagnosisMovements>;

inline constexpr const char* kDiagnosisTypes[] = {"",
                                                  "VideoDitherDetection",
                                                  "VideoStriationDetection",
                                                  "VideoLossDetection",
                                                  "VideoCoverDetection",
                                                  "VideoFrozenDetection",
                                                  "VideoBrightnessDetection",
                                                  "VideoContrastDetection",
                                                  "VideoUnbalanceDetection",
                                                  "VideoNoiseDetection",
                                                  "VideoBlurDetection",
                                                  "VideoSceneChangeDetection",
                                                  "VideoDelay",
                                                  "PTZMoving",
                                                  "VideoBlackAndWhite",
                                                  "VideoDramaticChange",
                                                  "VideoAvailability",
                                                  "SnowflakeDetection",
                                                  "VideoAlgorithmType",
                                                  "VideoFilckeringDetection",
                                                  "VideoLossFrameDetection"};
using DiagnosisType = Named<kDiagnosisTypes, 0, NoCase>;

struct DiagnosisValueDetail
{
    uint32_t dwSize = sizeof(DiagnosisValueDetail);
    int32_t nValue;
    DiagnosisState emState;
    int32_t nDuration;
    char szPicUrl[256];
};
void Fields(Io& io, DiagnosisValueDetail& r);

struct DiagnosisStateDetail
{
    uint32_t dwSize = sizeof(DiagnosisStateDetail);
    DiagnosisState emState;
    int32_t nDuration;
    char szPicUrl[256];
};
void Fields(Io& io, DiagnosisStateDetail& r);

struct DiagnosisSignalDetail
{
    uint32_t dwSize = sizeof(DiagnosisSignalDetail);
    int32_t nSignal;
    int32_t nStream;
    int32_t nIFrame;
};
void Fields(Io& io, DiagnosisSignalDetail& r);

struct DiagnosisPtzMovingDetail
{
    uint32_t dwSize = sizeof(DiagnosisPtzMovingDetail);
    DiagnosisMovement emUp;
    DiagnosisMovement emDown;
    DiagnosisMovement emLeft;
    DiagnosisMovement emRight;
    DiagnosisMovement emZoomWide;
    DiagnosisMovement emZoomTele;
};
void Fields(Io& io, DiagnosisPtzMovingDetail& r);

struct DiagnosisAlgorithmTypeDetail
{
    uint32_t dwSize = sizeof(DiagnosisAlgorithmTypeDetail);
    BOOL bFaceAlgorithm;
    int32_t nFaceAlgorithmValue;
    BOOL bHumanBodyAlgorithm;
    int32_t nHumanBodyAlgorithmValue;
    BOOL bVehicleAlgorithm;
    int32_t nVehicleAlgorithmValue;
    BOOL bPlateNumAlgorithm;
    int32_t nPlateNumAlgorithmValue;
};
void Fields(Io& io, DiagnosisAlgorithmTypeDetail& r);

// What was found of one type.
struct DiagnosisDetail
{
    char szTypeName[260];  // as the device says it
    DiagnosisType emType;  // 0: not known; then there is no body
    std::variant<std::monostate, DiagnosisValueDetail, DiagnosisStateDetail, DiagnosisSignalDetail,
                 DiagnosisPtzMovingDetail, DiagnosisAlgorithmTypeDetail>
        body;
};
// The member `name` of a result's "Detail". False: there is none.
bool ParseDiagnosisDetail(const std::string& name, const Value& details, DiagnosisDetail* record);

using DiagnosisStream = int32_t;       // of GetStreamTypeIndex (Utils/Text.h)
using DiagnosisFailedCause = int32_t;  // of GetDisconnectReason (Utils/NameTables.h); 0 as well after a success
enum class DiagnosisResultType : int32_t
{
    Tour,
    RealTime,
    Other
};

struct DiagnosisResultInfo
{
    uint32_t dwSize = sizeof(DiagnosisResultInfo);
    int32_t nChannel;
    char szProject[260];
    char szTask[260];
    char szProfile[260];
    char szDevice[260];
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nVideoChannel;
    DiagnosisStream emVideoStream;
    DiagnosisResultType emResultType;
    BOOL bSuccess;
    DiagnosisFailedCause emFailedCause;
    char szFailedCause[64];
    char szResultAddress[128];
    char szResultAddressEx[256];  // the same, with more room
    int32_t nFrameRate;
    int32_t nFrameWidth;
    int32_t nFrameHeight;
    int32_t nBackPicNum;
    char szBackPicAddresses[8][128];
    DateTime stuStreamStartTime;
    DateTime stuStreamEndTime;
};
void Fields(Io& io, DiagnosisResultInfo& r);
inline constexpr auto ParseDiagnosisResult = &ParsePresentRecord<DiagnosisResultInfo>;

inline constexpr uint32_t kRealDiagnosisResult = 290;  // the code of its ResultItem

struct RealDiagnosisResult
{
    uint32_t dwSize = sizeof(RealDiagnosisResult);
    DiagnosisResultInfo stuResult;
    std::vector<DiagnosisDetail> stuDetails;  // all that the device names, in the order of their names
};

inline constexpr const char* kDiagnosisFindStates[] = {"Successed", "Failed"};
using DiagnosisFindState = Named<kDiagnosisFindStates>;

struct DiagnosisFindCondition
{
    std::string strDevice;
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nVideoChannel;
    std::vector<std::string> strDetections;  // of kDiagnosisTypes
    char szProject[260];
    int32_t nStateNum;
    DiagnosisFindState emStates[2];
};
void Fields(Io& io, DiagnosisFindCondition& r);

struct DiagnosisFindStartInfo
{
    uint32_t nTotalCount;
};
void Fields(Io& io, DiagnosisFindStartInfo& r);

struct DiagnosisFindParam
{
    int32_t nCount;
    int32_t nBeginNumber;
};
void Fields(Io& io, DiagnosisFindParam& r);

struct DiagnosisFindEntry
{
    DiagnosisResultInfo stuResult;
    std::vector<DiagnosisDetail> stuDetails;  // those of kDiagnosisTypes that were found, in its order
};
void Fields(Io& io, DiagnosisFindEntry& r);

struct DiagnosisFindResult
{
    static constexpr auto Callers() { return std::tuple{&DiagnosisFindResult::nMaxCount}; }

    uint32_t nMaxCount = UINT32_MAX;  // no more are kept
    std::vector<DiagnosisFindEntry> stuEntries;
};
void Fields(Io& io, DiagnosisFindResult& r);

// Deserialize gives 1 also for an answer that says false: ask GetResult. Each notification of a subscription becomes a
// RealDiagnosisResult, which TakeResults gives to any thread.

struct DiagnosisProjectName
{
    uint32_t dwSize = sizeof(DiagnosisProjectName);
    char szProject[260];
};
void Fields(Io& io, DiagnosisProjectName& r);

struct DiagnosisProjectCount
{
    uint32_t dwSize = sizeof(DiagnosisProjectCount);
    int32_t nCount;
};
void Fields(Io& io, DiagnosisProjectCount& r);

class CReqVideoDiagnosis : public COperationRequest
{
public:
    enum Operation : uint32_t  // for requestType, with the records that they send and fill
    {
        Attach = 0xe0002,
        StartFind = 0xe0004,  // DiagnosisFindCondition, DiagnosisFindStartInfo
        DoFind = 0xe0006,     // DiagnosisFindParam, DiagnosisFindResult; GetResultState is 1 after a page
        StopFind = 0xe0008,
        Detach = 0xe0012,  // its answer is not read
        // The same of the manager of servers.
        ManagerStartFind = 0xe000a,
        ManagerDoFind = 0xe000c,
        ManagerStopFind = 0xe000e,
        ManagerAttach = 0xe0010,
        ManagerDetach = 0xe0014,
    };

    CReqVideoDiagnosis() : COperationRequest(true) {}

    uint32_t serviceObject = 0;  // this and the next name a subscription
    uint32_t proc = 0;
    uint32_t token = 0;  // of the search, from the answer to its start

protected:
    bool PackOperation(Io& params, const char*& method) override;
    int OnPacket(const char* text, int length) override;

private:
    void QueueResult(const Value& found);
};

// ---- projects and platforms ----

struct RealTimeProjectParam
{
    uint32_t dwSize = sizeof(RealTimeProjectParam);
    const char* pszText;  // allocated by the caller; null: nothing is sent
};
bool Fields(Io& io, RealTimeProjectParam& r);  // the project, in JSON
void CopyRealTimeProjectParam(const RealTimeProjectParam* from, RealTimeProjectParam* to);

struct VideoDiagnosisPlatformInfo
{
    uint32_t dwSize = sizeof(VideoDiagnosisPlatformInfo);
    int32_t nType;  // 1 to 3, 0: not known
    char szIP[64];
    uint32_t nPort;
    char szUserName[64];
    char szPassword[64];
    uint8_t byReserved[1024];
    Original original;
};
void Fields(Io& io, VideoDiagnosisPlatformInfo& r);

struct DiagnosisProjectPlan
{
    uint32_t dwSize = sizeof(DiagnosisProjectPlan);
    char szProject[260];
    DateTime stuStartTime;
    BOOL bIsCycle;
    char szTask[260];
};
void Fields(Io& io, DiagnosisProjectPlan& r);

struct DiagnosisTask
{
    uint32_t dwSize = sizeof(DiagnosisTask);
    char szProject[260];
    char szTask[260];
    char szDevice[260];
    int32_t nVideoChannel;
};
void Fields(Io& io, DiagnosisTask& r);

using CReqStartRealTimeProject =
    Request<"videoDiagnosisServerManager.startRealTimeProject", RealTimeProjectParam, None, Answer::Result>;

// Here `in` holds the names of projects, with commas between them; nothing is sent without a name.
class CReqStopRealTimeProject
    : public Request<"videoDiagnosisServerManager.stopRealTimeProject", RealTimeProjectParam, None, Answer::Result>
{
protected:
    bool PackParams(Value& root) override;
};

using CReqGetVideoDiagnosisPlatform =
    Request<"videoDiagnosisServerManager.getPlatform", None, VideoDiagnosisPlatformInfo>;
using CReqSetVideoDiagnosisPlatform =
    Request<"videoDiagnosisServerManager.setPlatform", VideoDiagnosisPlatformInfo, None, Answer::Result>;

inline constexpr auto PackDiagnosisProjectPlan = &PackRecord<DiagnosisProjectPlan>;
inline constexpr auto PackDiagnosisProjectName = &PackRecord<DiagnosisProjectName>;
inline constexpr auto PackDiagnosisTask = &PackRecord<DiagnosisTask>;
inline constexpr auto ParseDiagnosisProjectCount = &ParseRecord<DiagnosisProjectCount>;

}  // namespace kt::servers
