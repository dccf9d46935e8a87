// Video conferences that a device holds for its terminals.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::face {

struct McuConferenceMember
{
    char szTerminalId[16];
    char szName[128];
    BOOL bAppeared;
    BOOL bCreator;
    BOOL bChairman;
    BOOL bPresented;
    BOOL bMicOpen;
    uint8_t byReserved[1020];
    Original original;
};
void Fields(Io& io, McuConferenceMember& member);

struct McuConferenceInfo
{
    char szId[16];
    char szName[128];
    char szPassword[128];
    char szType[32];
    char szState[32];
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
    McuConferenceMember stuMembers[32];
    int32_t nMemberNum;
    uint32_t nTime;
    char szCreatorId[16];
    char szCreatorName[128];
    uint8_t byReserved[1024];
    Original original;
};
void Fields(Io& io, McuConferenceInfo& conference);

struct McuConferenceParam
{
    uint32_t dwSize = sizeof(McuConferenceParam);
    McuConferenceInfo stuConference;
    char szHandlers[16];
};
void Fields(Io& io, McuConferenceParam& param);

struct McuApplyIdResult
{
    uint32_t dwSize = sizeof(McuApplyIdResult);
    char szId[16];
};
static_assert(sizeof(McuApplyIdResult) == 20);
void Fields(Io& io, McuApplyIdResult& result);

struct McuFinishConferenceParam
{
    uint32_t dwSize = sizeof(McuFinishConferenceParam);
    char szConferenceId[16];
    char szHandlers[16];
};
static_assert(sizeof(McuFinishConferenceParam) == 36);
bool Fields(Io& io, McuFinishConferenceParam& param);  // false: no conference

struct McuExitConferenceParam
{
    uint32_t dwSize = sizeof(McuExitConferenceParam);
    char szConferenceId[16];
    char szTerminalId[16];
    char szHandlers[16];
};
static_assert(sizeof(McuExitConferenceParam) == 52);
bool Fields(Io& io, McuExitConferenceParam& param);  // likewise

struct McuMicControlParam
{
    uint32_t dwSize = sizeof(McuMicControlParam);
    char szConferenceId[16];
    char szTerminalIds[32][16];
    int32_t nTerminalNum;
    char szHandlers[16];
};
static_assert(sizeof(McuMicControlParam) == 552);
bool Fields(Io& io, McuMicControlParam& param);  // false: no terminal

struct McuGetConferenceParam
{
    uint32_t dwSize = sizeof(McuGetConferenceParam);
    char szConferenceId[16];
    char szTerminalId[16];
    BOOL bIsParticipating;
};
static_assert(sizeof(McuGetConferenceParam) == 40);
void Fields(Io& io, McuGetConferenceParam& param);

struct McuConferenceList
{
    uint32_t dwSize = sizeof(McuConferenceList);
    int32_t nConferenceNum;
    Owned<McuConferenceInfo> stuConferences;
};
void Fields(Io& io, McuConferenceList& list);

struct McuStartQueryParam
{
    uint32_t dwSize = sizeof(McuStartQueryParam);
    QX_DateTimeEx stuStartTime;
    QX_DateTimeEx stuEndTime;
};
static_assert(sizeof(McuStartQueryParam) == 76);
void Fields(Io& io, McuStartQueryParam& param);

struct McuStartQueryResult
{
    uint32_t dwSize = sizeof(McuStartQueryResult);
    int32_t nTotal;
    int32_t nFindId;
};
static_assert(sizeof(McuStartQueryResult) == 12);
void Fields(Io& io, McuStartQueryResult& result);

struct McuQueryParam
{
    uint32_t dwSize = sizeof(McuQueryParam);
    int32_t nFindId;
    int32_t nOffset;
    int32_t nCount;
};
static_assert(sizeof(McuQueryParam) == 16);
void Fields(Io& io, McuQueryParam& param);

struct McuStopQueryParam
{
    uint32_t dwSize = sizeof(McuStopQueryParam);
    int32_t nFindId;
};
void Fields(Io& io, McuStopQueryParam& param);

using CReqCreateVideoMcuConference =
    Request<"VideoMcuConferenceManager.createConference", McuConferenceParam, None, Answer::Result>;
using CReqModifyVideoMcuConference =
    Request<"VideoMcuConferenceManager.modifyConference", McuConferenceParam, None, Answer::Result>;
using CReqApplyVideoMcuConferenceID =
    Request<"VideoMcuConferenceManager.applyConferenceId", None, McuApplyIdResult, Answer::Details>;
using CReqFinishVideoMcuConference =
    Request<"VideoMcuConferenceManager.finishConference", McuFinishConferenceParam, None, Answer::Result>;
using CReqExitVideoMcuConference =
    Request<"VideoMcuConferenceManager.exitConference", McuExitConferenceParam, None, Answer::Result>;
using CReqOpenMicVideoMcuConference =
    Request<"VideoMcuConferenceManager.openMic", McuMicControlParam, None, Answer::Result>;
using CReqCloseMicVideoMcuConference =
    Request<"VideoMcuConferenceManager.closeMic", McuMicControlParam, None, Answer::Result>;
using CReqGetVideoMcuConference =  // also a refusal may list conferences
    Request<"VideoMcuConferenceManager.getConference", McuGetConferenceParam, McuConferenceList, Answer::Details>;
using CReqStartQueryVideoMcuConference =
    Request<"VideoMcuConferenceManager.queryConferenceOpen", McuStartQueryParam, McuStartQueryResult, Answer::Details>;
using CReqQueryVideoMcuConference =
    Request<"VideoMcuConferenceManager.queryConference", McuQueryParam, McuConferenceList, Answer::Details>;
using CReqStopQueryVideoMcuConference =
    Request<"VideoMcuConferenceManager.queryConferenceClose", McuStopQueryParam, None, Answer::Result>;

}  // namespace kt::face
