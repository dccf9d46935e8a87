// The terminals that may take part in a device's video conferences.
#pragma once

#include "ktprotocolstack/face/VideoMcuConferenceManager.h"

namespace kt::face {

struct McuTerminalInfo
{
    char szId[16];
    char szName[128];
    char szPassword[128];
    BOOL bOnline;
    uint8_t byReserved[256];
};
void Fields(Io& io, McuTerminalInfo& terminal);

struct McuTerminalParam
{
    uint32_t dwSize = sizeof(McuTerminalParam);
    McuTerminalInfo stuTerminal;
};
static_assert(sizeof(McuTerminalParam) == 536);
void Fields(Io& io, McuTerminalParam& param);

struct McuTerminalList
{
    uint32_t dwSize = sizeof(McuTerminalList);
    int32_t nTerminalNum;
    McuTerminalInfo stuTerminals[32];
};
static_assert(sizeof(McuTerminalList) == 17032);
void Fields(Io& io, McuTerminalList& list);

using CReqAddVideoMcuTerminal = Request<"VideoMcuTerminalManager.addTerminal", McuTerminalParam, None, Answer::Result>;
using CReqModifyVideoMcuTerminal =
    Request<"VideoMcuTerminalManager.modifyTerminal", McuTerminalParam, None, Answer::Result>;
using CReqApplyVideoMcuTerminalID = Request<"VideoMcuTerminalManager.applyTerminalId", None, McuApplyIdResult>;
using CReqDeleteVideoMcuTerminal =
    Request<"VideoMcuTerminalManager.deleteTerminal", Member<"Id", char[16]>, None, Answer::Result>;
using CReqGetAllVideoMcuTerminal =
    Request<"VideoMcuTerminalManager.getTerminalAll", None, McuTerminalList, Answer::Details>;
using CReqGetVideoMcuTerminal =
    Request<"VideoMcuTerminalManager.getTerminal", Member<"TerminalId", char[16]>, McuTerminalParam, Answer::Details>;

}  // namespace kt::face
