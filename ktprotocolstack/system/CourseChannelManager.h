// Which of a device's channels show the logical channels of classrooms.
#pragma once

#include "ktprotocolstack/base/Geometry.h"

namespace kt::system {

using CourseLogicChannel = Point;

struct CourseLogicChannelList
{
    uint32_t dwSize = sizeof(CourseLogicChannelList);
    int32_t nCount;
    CourseLogicChannel stuChannels[64];
};
void Fields(Io& io, CourseLogicChannelList& list);
void CopyCourseLogicChannelList(const CourseLogicChannelList* from, CourseLogicChannelList* to);

struct CourseRealChannelList
{
    uint32_t dwSize = sizeof(CourseRealChannelList);
    int32_t nCount;
    int32_t nChannels[64];
};
void Fields(Io& io, CourseRealChannelList& list);
void CopyCourseRealChannelList(const CourseRealChannelList* from, CourseRealChannelList* to);

using ReqGetRealPreviewChannel =
    Request<"CourseChannelManager.getRealChannel", CourseLogicChannelList, CourseRealChannelList, Answer::Details>;
using ReqGetDefultRealChannel = Request<"CourseChannelManager.getDefaultRealChannel", CourseLogicChannelList,
                                        CourseRealChannelList, Answer::Details>;

}  // namespace kt::system
