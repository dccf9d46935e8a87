#include "ktprotocolstack/system/CourseChannelManager.h"

#include "Utils/ParamConvert.h"

namespace kt::system {

void Fields(Io& io, CourseLogicChannelList& r)
{
    io("logic", List{r.nCount, r.stuChannels, NullWhenEmpty});
}

void Fields(Io& io, CourseRealChannelList& r)
{
    io("real", List{r.nCount, r.nChannels});
}

void CopyCourseLogicChannelList(const CourseLogicChannelList* from, CourseLogicChannelList* to)
{
    using T = CourseLogicChannelList;
    CopyFields(from, to, &T::nCount, &T::stuChannels);
}

void CopyCourseRealChannelList(const CourseRealChannelList* from, CourseRealChannelList* to)
{
    using T = CourseRealChannelList;
    CopyFields(from, to, &T::nCount, &T::nChannels);
}

}  // namespace kt::system
