#include "ktprotocolstack/servers/TagManager.h"

#include "Utils/TextFields.h"

namespace kt::servers {

void Fields(Io& io, TagFindParam& r)
{
    Io condition = io.At("condition");
    condition.IfSet("startTime", r.stuStartTime).IfSet("endTime", r.stuEndTime);
    condition.IfSet("context", r.szContext)("channel", r.nChannel);
}

void Fields(Io& io, TagFindToken& r)
{
    io("token", r.nToken)("totalCount", r.nTotalCount);
}

void Fields(Io& io, TagDoFindParam& r)
{
    io.At("condition")("token", r.nToken)("beginNumber", r.nBeginNumber)("count", r.nCount);
}

void Fields(Io& io, SubTagInfo& r)
{
    io("subTagName", r.szSubTagName)("startTime", r.stuStartTime);
}

void Fields(Io& io, TagInfo& r)
{
    io("context", r.szContext)("startTime", r.stuStartTime)("endTime", r.stuEndTime);
    io("subTag", List{r.nSubTagNum, r.stuSubTags});
}

void Fields(Io& io, TagDoFindResult& r)
{
    io("tags", List{r.nRetTags, r.pstuTags, r.nMaxTags, 0});
}

void Fields(Io& io, TagStartParam& r)
{
    io("channel", r.nChannel);
    if (r.bUseContextEx)
        io("context", r.szContextEx);
    else
        io("context", r.szContext);
}

void Fields(Io& io, SubTagSetParam& r)
{
    io("channel", r.nChannel)("subTagName", r.szSubTagName);
}

void Fields(Io& io, SubTagState& r)
{
    io("Time", r.stuTime)("SubTagName", r.szSubTagName);
}

void Fields(Io& io, TagStateInfo& r)
{
    io("Channel", r.nChannel)("Context", r.szContextEx)("StartTime", r.stuStartTime);
    if (io.reads) StoreText(FieldText(r.szContextEx), r.szContext);
    io("SubTag", List{r.nSubTagNum, r.stuSubTags});
}

void Fields(Io& io, TagStateResult& r)
{
    io("state", r.nState)("info", List{r.nRetTags, r.pstuTags, r.nMaxTags, 0});
}

void Fields(Io& io, TagStopParam& r)
{
    io("channel", r.nChannel);
}

}  // namespace kt::servers
