// Marks on stretches of a channel's video, with marks inside them.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::servers {

struct TagFindParam
{
    uint32_t dwSize = sizeof(TagFindParam);
    int32_t nChannel;
    char szContext[256];
    DateTime stuStartTime;  // each time is sent if it is set, also alone
    DateTime stuEndTime;
};
void Fields(Io& io, TagFindParam& r);

struct TagFindToken
{
    uint32_t nToken;
    uint32_t nTotalCount;
};
void Fields(Io& io, TagFindToken& r);

struct TagDoFindParam
{
    uint32_t dwSize = sizeof(TagDoFindParam);
    uint32_t nToken;
    int32_t nBeginNumber;
    int32_t nCount;
};
void Fields(Io& io, TagDoFindParam& r);

struct SubTagInfo
{
    DateTime stuStartTime;
    char szSubTagName[64];
};
void Fields(Io& io, SubTagInfo& r);

struct TagInfo
{
    char szContext[256];
    DateTime stuStartTime;
    DateTime stuEndTime;
    int32_t nSubTagNum;
    SubTagInfo stuSubTags[20];
};
void Fields(Io& io, TagInfo& r);

struct TagDoFindResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(TagDoFindResult);
    int32_t nMaxTags;
    int32_t nRetTags;
    TagInfo* pstuTags;  // allocated by the caller
};
void Fields(Io& io, TagDoFindResult& r);

struct TagStartParam
{
    uint32_t dwSize = sizeof(TagStartParam);
    int32_t nChannel;
    char szContext[64];
    char szContextEx[256];
    uint8_t bUseContextEx;
};
void Fields(Io& io, TagStartParam& r);

struct TagStopParam
{
    uint32_t dwSize = sizeof(TagStopParam);
    int32_t nChannel;
};
void Fields(Io& io, TagStopParam& r);

struct SubTagSetParam
{
    uint32_t dwSize = sizeof(SubTagSetParam);
    int32_t nChannel;
    char szSubTagName[64];
};
void Fields(Io& io, SubTagSetParam& r);

struct SubTagState
{
    DateTime stuTime;
    char szSubTagName[64];
};
void Fields(Io& io, SubTagState& r);

struct TagStateInfo
{
    int32_t nChannel;
    char szContext[64];
    DateTime stuStartTime;
    int32_t nSubTagNum;
    SubTagState stuSubTags[20];
    char szContextEx[256];  // the same, with more room
};
void Fields(Io& io, TagStateInfo& r);

struct TagStateResult
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(TagStateResult);
    int32_t nState;
    int32_t nMaxTags;
    int32_t nRetTags;
    TagStateInfo* pstuTags;  // allocated by the caller
};
void Fields(Io& io, TagStateResult& r);

using TagToken = Member<"token", uint32_t>;

using CReqTagManagerStartFind = Request<"TagManager.startFind", TagFindParam, TagFindToken>;
using CReqTagManagerGetCaps = Request<"TagManager.getCaps", None, Member<"maxCount", uint32_t>, Answer::Params>;
using CReqTagManagerDoFind = Request<"TagManager.doFind", TagDoFindParam, TagDoFindResult, Answer::Params>;
using CReqTagManagerStopFind = Request<"TagManager.stopFind", TagToken, None, Answer::Result>;
using CReqTagManagerStartTag = Request<"TagManager.startTag", TagStartParam, None, Answer::Result>;
using CReqTagManagerStopTag = Request<"TagManager.stopTag", TagStopParam, None, Answer::Result>;
using CReqTagManagerGetTagState = Request<"TagManager.getTagState", None, TagStateResult>;
using CReqTagManagerSetSubTag = Request<"TagManager.setSubTag", SubTagSetParam, None, Answer::Result>;

}  // namespace kt::servers
