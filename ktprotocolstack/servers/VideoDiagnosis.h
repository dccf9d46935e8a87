// Diagnoses of videos: whether pictures are blurred, covered, frozen, disturbed …
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

inline constexpr const char* kDiagnosisDetailStates[] = {"", "Normal", "Warning", "Abnormal"};
using DiagnosisDetailState = Named<kDiagnosisDetailStates, 0, NoCase>;

inline constexpr const char* kDiagnosisDetailMovements[] = {"", "Normal", "NotObey", "NotMove", "NotDetect"};
using DiagnosisDetailMovement = Named<kDiagnosisDetailMovements>;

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

// What was found of one kind. Each kind has some of the members.
struct DiagnosisDetail
{
    DiagnosisType emType;
    int32_t nValue;
    DiagnosisDetailState emState;
    int32_t nDuration;
    char szPicUrl[256];
    int32_t nSignal;
    int32_t nStream;
    int32_t nIFrame;
    DiagnosisDetailMovement emUp;  // of the movements of a PTZ camera, as the next five
    DiagnosisDetailMovement emDown;
    DiagnosisDetailMovement emLeft;
    DiagnosisDetailMovement emRight;
    DiagnosisDetailMovement emZoomWide;
    DiagnosisDetailMovement emZoomTele;
    BOOL bFaceAlgorithm;
    int32_t nFaceAlgorithmValue;
    BOOL bHumanBodyAlgorithm;
    int32_t nHumanBodyAlgorithmValue;
    BOOL bVehicleAlgorithm;
    int32_t nVehicleAlgorithmValue;
    BOOL bPlateNumAlgorithm;
    int32_t nPlateNumAlgorithmValue;
};
void Fields(Io& io, DiagnosisDetail& r);

struct DiagnosisResultInfo
{
    int32_t nChannel;
    char szProject[260];
    char szTask[260];
    char szProfile[260];
    char szDevice[260];
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nVideoChannel;
    int32_t emVideoStream;  // of GetStreamTypeIndex
    int32_t emResultType;   // 0: on a tour, 1: in real time, 2: unknown
    BOOL bSuccess;
    int32_t emFailedCause;  // of GetDisconnectReason
    char szFailedCause[64];
    char szResultAddress[256];
    int32_t nFrameRate;
    int32_t nFrameWidth;
    int32_t nFrameHeight;
    int32_t nBackPicNum;
    char szBackPicAddresses[8][128];
    DateTime stuStreamStartTime;
    DateTime stuStreamEndTime;
    std::vector<DiagnosisDetail> stuDetails;
};
void Fields(Io& io, DiagnosisResultInfo& r);

using RealDiagnosisResult = Member<"result", DiagnosisResultInfo>;

struct DiagnosisSubscription
{
    uint32_t nObject;
    uint32_t nProc;
};
void Fields(Io& io, DiagnosisSubscription& r);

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
    uint32_t nToken;
    uint32_t nTotalCount;
};
void Fields(Io& io, DiagnosisFindStartInfo& r);

struct DiagnosisFindParam
{
    uint32_t nToken;
    int32_t nCount;
    int32_t nBeginNumber;
};
void Fields(Io& io, DiagnosisFindParam& r);

struct DiagnosisFindResult
{
    uint32_t nFound;
    std::vector<DiagnosisResultInfo> stuResults;
};
void Fields(Io& io, DiagnosisFindResult& r);

// Reads its answer, and the diagnoses that come afterwards.
template <Literal method>
class DiagnosisAttach : public Request<method, DiagnosisSubscription, RealDiagnosisResult, Answer::Always, ObjectAlways>
{
protected:
    bool ParseResult(const Value& packet) override
    {
        if (!packet["result"].isNull()) return packet["result"].asBool();
        this->resultState = 2;
        return RecordRequest::ParseResult(packet);
    }
};

// The server and the manager of servers have the same methods.
template <Literal attach, Literal detach, Literal startFind, Literal doFind, Literal stopFind>
struct DiagnosisRequests
{
    template <Literal method, class In, class Out = None, Answer rule = Answer::Result>
    using Call = Request<method, In, Out, rule, ObjectAlways>;

    using Attach = DiagnosisAttach<attach>;
    using Detach = Call<detach, DiagnosisSubscription, None, Answer::Any>;
    using StartFind = Call<startFind, DiagnosisFindCondition, DiagnosisFindStartInfo>;
    using DoFind = Call<doFind, DiagnosisFindParam, DiagnosisFindResult>;
    using StopFind = Call<stopFind, Member<"token", uint32_t>>;
};
using CReqVideoDiagnosis =
    DiagnosisRequests<"videoDiagnosisServer.attach", "videoDiagnosisServer.detach", "videoDiagnosisServer.startFind",
                      "videoDiagnosisServer.doFind", "videoDiagnosisServer.stopFind">;
using CReqVideoDiagnosisManager =
    DiagnosisRequests<"videoDiagnosisServerManager.attach", "videoDiagnosisServerManager.detach",
                      "videoDiagnosisServerManager.startFind", "videoDiagnosisServerManager.doFind",
                      "videoDiagnosisServerManager.stopFind">;

// ---- projects and platforms ----

struct StartRealTimeProjectParam
{
    std::string strProject;  // in JSON
};
bool Fields(Io& io, StartRealTimeProjectParam& r);  // false: none

struct StopRealTimeProjectParam
{
    std::string strProjects;  // their names, with commas between them
};
bool Fields(Io& io, StopRealTimeProjectParam& r);  // false: none

struct VideoDiagnosisPlatformInfo
{
    uint32_t dwSize = sizeof(VideoDiagnosisPlatformInfo);
    int32_t nType;  // 1 to 3, 0: not known
    char szIP[64];
    uint32_t nPort;
    char szUserName[64];
    char szPassword[64];
    uint8_t byReserved[1024];
};
void Fields(Io& io, VideoDiagnosisPlatformInfo& r);

struct DiagnosisProjectPlan
{
    char szProject[260];
    DateTime stuStartTime;
    BOOL bIsCycle;
    char szTask[260];
};
void Fields(Io& io, DiagnosisProjectPlan& r);

struct DiagnosisTask
{
    char szProject[260];
    char szTask[260];
    char szDevice[260];
    int32_t nVideoChannel;
};
void Fields(Io& io, DiagnosisTask& r);

using DiagnosisProjectName = Member<"Project", char[260]>;
using DiagnosisProjectCount = Member<"Count", int32_t>;

using CReqStartRealTimeProject =
    Request<"videoDiagnosisServerManager.startRealTimeProject", StartRealTimeProjectParam, None, Answer::Result>;
using CReqStopRealTimeProject =
    Request<"videoDiagnosisServerManager.stopRealTimeProject", StopRealTimeProjectParam, None, Answer::Result>;
using CReqGetVideoDiagnosisPlatform =
    Request<"videoDiagnosisServerManager.getPlatform", None, VideoDiagnosisPlatformInfo>;
using CReqSetVideoDiagnosisPlatform =
    Request<"videoDiagnosisServerManager.setPlatform", VideoDiagnosisPlatformInfo, None, Answer::Result>;

}  // namespace kt::servers
