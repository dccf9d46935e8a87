// The service of access controllers that keeps users, cards, fingerprints and faces: what all its requests share.
#pragma once

#include "ktprotocolstack/base/AddsRecords.h"

namespace kt::access {

// What the service says besides, mostly 0, is in nErrCode.
template <Literal method, class In = None, class Out = None, Answer rule = Answer::Default>
class AccessRequest : public ForService<"ACS", Request<method, In, Out, rule>>
{
public:
    uint32_t nErrCode = 0;

protected:
    bool ParseResult(const Value& answer) override
    {
        nErrCode = answer[answer["ErrCode"].isNull() ? "ErrCodes" : "ErrCode"].asUInt();
        return Request<method, In, Out, rule>::ParseResult(answer);
    }
};

// ---- many records at once ----

enum AccessFailCode : int32_t  // further ones: kFailCodes in AccessService.cpp
{
    kAccessSuccess,
    kAccessOtherFailure,
};
AccessFailCode ConvertFailCode(int32_t errorCode);
void Convert(Io& at, AccessFailCode& code);  // from the device's code

struct AccessFailCodeInfo  // what became of each record; the array is the caller's
{
    uint32_t dwSize;
    int32_t nMaxNum;
    AccessFailCode* pFailCodes;
};
void Fields(Io& io, AccessFailCodeInfo& info);

// Inserts, changes or removes records. Only a refusal fills `out`.
template <Literal method, class In, class Out = AccessFailCodeInfo>
class BatchRequest : public AccessRequest<method, In>
{
public:
    Out out{};

protected:
    bool ParseResult(const Value& answer) override
    {
        if (!answer["result"].asBool()) Read(answer["error"]["detail"], out);
        return AccessRequest<method, In>::ParseResult(answer);
    }
};

// Lists records by their ids. Also a refusal holds some, with a code for each.
template <Literal method, class In, class Out>
class ListRequest : public AccessRequest<method, In, Out>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        if (AccessRequest<method, In, Out>::ParseResult(answer)) return true;
        Read(answer["error"]["detail"], this->out);
        return false;
    }
};

// ---- searches: start, any number of pages, stop ----

struct AccessFindResult
{
    uint32_t nToken;  // for the pages and the stop
    uint32_t nTotal;
    uint32_t nCaps;
};
void Fields(Io& io, AccessFindResult& result);

struct AccessFindToken
{
    uint32_t nToken;
};
void Fields(Io& io, AccessFindToken& token);

struct AccessFindRange
{
    uint32_t nToken;
    int32_t nOffset;
    int32_t nCount;  // at most; negative: all
};
void Fields(Io& io, AccessFindRange& range);

template <Literal method, class Condition>
using StartFind = AccessRequest<method, Condition, AccessFindResult, Answer::Always>;

template <Literal method, class Record>
using DoFind = AddsRecords<"Info", Record, AccessRequest<method, AccessFindRange>>;

template <Literal method>
using StopFind = AccessRequest<method, AccessFindToken>;

// ---- shared records ----

// A text with a longer field beside it. The device's fills both; the flag says which one is sent.
template <size_t N, size_t M>
struct ShortOrLong
{
    char (&text)[N];
    char (&textEx)[M];
    BOOL& usesEx;
};
template <size_t N, size_t M>
ShortOrLong(char (&)[N], char (&)[M], BOOL&) -> ShortOrLong<N, M>;
template <size_t N, size_t M>
void Convert(Io& at, const ShortOrLong<N, M>& either)
{
    if (at.reads || !either.usesEx) Convert(at, either.text);
    if (at.reads || either.usesEx) Convert(at, either.textEx);
    if (at.reads) either.usesEx = 1;
}

struct AccessUserIDListParam
{
    uint32_t dwSize = sizeof(AccessUserIDListParam);
    int32_t nUserNum;
    char szUserIDs[100][32];
    char szUserIDsEx[100][128];
    BOOL bUserIDEx;
};
void Fields(Io& io, AccessUserIDListParam& users);

struct AccessUserFindCondition
{
    uint32_t dwSize = sizeof(AccessUserFindCondition);
    char szUserID[32];  // empty: all users
};
void Fields(Io& io, AccessUserFindCondition& condition);

struct AccessFingerprintInfo
{
    char szUserID[32];
    int32_t nPacketLen;
    int32_t nPacketNum;
    char* pReserved;
    int32_t nDuressIndex;
    char szUserIDEx[128];
    BOOL bUserIDEx;
    uint8_t byReserved[3968];
};
void Fields(Io& io, AccessFingerprintInfo& finger);

}  // namespace kt::access
