#include "ktprotocolstack/system/CourseChannelManager.h"

namespace kt::system {

void Fields(Io& io, CourseLogicChannelList& r)
{
    io("logic", List{r.nCount, r.stuChannels, NullWhenEmpty});
}

void Fields(Io& io, CourseRealChannelList& r)
{
    io("real", List{r.nCount, r.nChannels});
}

}  // namespace kt::system
