// Texts that a display device lays over the pictures of its channels.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::wall {

struct OSDTextParam
{
    uint32_t dwSize = sizeof(OSDTextParam);
    int32_t nType;
    int32_t nChannelNum;  // 0 or negative: none is named, which means all
    int32_t nChannels[16];
    char szText[256];
    uint32_t nDuration;
};
void Fields(Io& io, OSDTextParam& param);

using CReqAddOSDText = Request<"OSDManager.addText", Member<"info", OSDTextParam>, None, Answer::Result>;

}  // namespace kt::wall
