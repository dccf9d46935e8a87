// What the channels of a decoder are showing.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct DecodeVideoInfo
{
    BOOL bEnable;
    WindowState emState;
    int32_t nNetflow;
    int32_t nBitrate;
    int32_t nFrame;
    int32_t emResolution;  // of GetResolutionType
};
void Fields(Io& io, DecodeVideoInfo& r);

struct DecodeVideoInfoResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(DecodeVideoInfoResult);
    int32_t nMaxInfos;
    DecodeVideoInfo* pstuInfos;  // the caller's
    int32_t nRetInfos;
};
bool Fields(Io& io, DecodeVideoInfoResult& r);  // false: no room

using CReqDecodeManager = Request<"decodeManager.getVideoInfo", None, DecodeVideoInfoResult, Answer::Params>;

}  // namespace kt::devices
