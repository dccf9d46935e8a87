// The RTSP addresses of a channel's streams. "StreamApp.factory.instance" opens the service.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct StreamUrlQuery
{
    uint32_t nChannel;
};
void Fields(Io& io, StreamUrlQuery& query);

struct StreamUrlList
{
    uint32_t dwSize = sizeof(StreamUrlList);
    int32_t nChannel;
    int32_t nCount;
    char szUrls[8][128];
};
void Fields(Io& io, StreamUrlList& list);

using CReqGetRtspUrlInstance = Instance<"StreamApp.factory.instance", None, ObjectNever>;
using CReqGetRtspUrl =
    Request<"StreamApp.getStreamURLList", StreamUrlQuery, StreamUrlList, Answer::Details, ObjectAlways>;
using CReqGetRtspUrlDestroy = Request<"StreamApp.destroy", None, None, Answer::Result, ObjectAlways>;

}  // namespace kt::system
