// A picture of a channel as it was at some time.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

inline constexpr const char* kVideoSnapshotStreams[] = {"main", "extra1"};
using VideoSnapshotStream = Named<kVideoSnapshotStreams, 0, ElseFirst>;

struct VideoSnapshotGetPicParam
{
    uint32_t dwSize = sizeof(VideoSnapshotGetPicParam);
    uint32_t nChannel;
    VideoSnapshotStream emStreamType;
    DateTime stuTime;
};
void Fields(Io& io, VideoSnapshotGetPicParam& r);

using CReqVideoSnapshotGetPic = Request<"VideoSnapshot.getPic", VideoSnapshotGetPicParam>;

}  // namespace kt::servers
