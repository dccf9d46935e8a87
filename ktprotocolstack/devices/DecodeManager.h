// What the channels of a decoder are showing.
#pragma once

#include "Utils/NameTables.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

using DecodeResolution = int32_t;  // of GetResolutionType (Utils/NameTables.h); 255: not known
using DecodeState = WindowState;

struct DecodeVideoInfo
{
    BOOL bEnable;
    DecodeState emState;
    int32_t nNetflow;
    int32_t nBitrate;
    int32_t nFrame;
    DecodeResolution emResolution;
};
void Fields(Io& io, DecodeVideoInfo& r);

struct DecodeVideoInfoResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(DecodeVideoInfoResult);
    int32_t nMaxInfos;
    DecodeVideoInfo* pstuInfos;  // allocated by the caller
    int32_t nRetInfos;
};
bool Fields(Io& io, DecodeVideoInfoResult& r);  // false: no room

using CReqDecodeManager = Request<"decodeManager.getVideoInfo", None, DecodeVideoInfoResult, Answer::Params>;

}  // namespace kt::devices
