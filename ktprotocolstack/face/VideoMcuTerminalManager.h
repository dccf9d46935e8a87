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
    Original original;
};
void Fields(Io& io, McuTerminalInfo& terminal);

struct McuTerminalParam
{
    uint32_t dwSize = sizeof(McuTerminalParam);
    McuTerminalInfo stuTerminal;
};
void Fields(Io& io, McuTerminalParam& param);

struct McuTerminalList
{
    uint32_t dwSize = sizeof(McuTerminalList);
    int32_t nTerminalNum;
    Owned<McuTerminalInfo> stuTerminals;
};
void Fields(Io& io, McuTerminalList& list);

struct McuTerminalIdParam
{
    uint32_t dwSize = sizeof(McuTerminalIdParam);
    char szId[16];
};
bool Fields(Io& io, McuTerminalIdParam& param);  // false: no id

struct McuGetTerminalParam : McuTerminalIdParam  // under another key
{
};
void Fields(Io& io, McuGetTerminalParam& param);

using CReqAddVideoMcuTerminal = Request<"VideoMcuTerminalManager.addTerminal", McuTerminalParam, None, Answer::Result>;
using CReqModifyVideoMcuTerminal =
    Request<"VideoMcuTerminalManager.modifyTerminal", McuTerminalParam, None, Answer::Result>;
using CReqApplyVideoMcuTerminalID =
    Request<"VideoMcuTerminalManager.applyTerminalId", None, McuApplyIdResult, Answer::Details>;
using CReqDeleteVideoMcuTerminal =
    Request<"VideoMcuTerminalManager.deleteTerminal", McuTerminalIdParam, None, Answer::Result>;
using CReqGetAllVideoMcuTerminal =
    Request<"VideoMcuTerminalManager.getTerminalAll", None, McuTerminalList, Answer::Details>;
using CReqGetVideoMcuTerminal =
    Request<"VideoMcuTerminalManager.getTerminal", McuGetTerminalParam, McuTerminalParam, Answer::Details>;

}  // namespace kt::face
