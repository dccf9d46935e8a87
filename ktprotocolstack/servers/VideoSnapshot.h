// A picture of a channel as it was at some time.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

struct VideoSnapshotGetPicParam
{
    uint32_t dwSize;
    uint32_t nChannel;
    int32_t emStreamType;  // 1: the first extra stream, else the main one
    DateTime stuTime;
};
void Fields(Io& io, VideoSnapshotGetPicParam& r);

using CReqVideoSnapshotGetPic = Request<"VideoSnapshot.getPic", VideoSnapshotGetPicParam>;

}  // namespace kt::servers
