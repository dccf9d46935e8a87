// Which of a device's channels show the logical channels of classrooms.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::system {

struct CourseLogicChannelList
{
    uint32_t dwSize = sizeof(CourseLogicChannelList);
    int32_t nCount;
    Point stuChannels[64];
};
void Fields(Io& io, CourseLogicChannelList& list);

struct CourseRealChannelList
{
    uint32_t dwSize = sizeof(CourseRealChannelList);
    int32_t nCount;
    int32_t nChannels[64];
};
void Fields(Io& io, CourseRealChannelList& list);

using ReqGetRealPreviewChannel =
    Request<"CourseChannelManager.getRealChannel", CourseLogicChannelList, CourseRealChannelList>;
using ReqGetDefultRealChannel =
    Request<"CourseChannelManager.getDefaultRealChannel", CourseLogicChannelList, CourseRealChannelList>;

}  // namespace kt::system
