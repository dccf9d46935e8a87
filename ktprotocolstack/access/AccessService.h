// The service of access controllers that keeps users, cards, fingerprints and faces: what all its requests share.
#pragma once

#include <span>

#include "ktprotocolstack/base/AddsRecords.h"
#include "ktprotocolstack/base/Blank.h"
#include "ktprotocolstack/base/TwoForms.h"

namespace kt::access {

template <Literal method, class In = None, class Out = None, Answer rule = Answer::Default>
using AccessRequest = ForService<"ACS", Request<method, In, Out, rule>>;

// ---- many records at once ----

enum AccessFailCode : int32_t  // from 2 on: the error codes of kAccessFailCodes
{
    kAccessSuccess,
    kAccessOtherFailure,
};

struct FailCodeRun  // consecutive codes on both sides
{
    uint32_t firstError;
    uint32_t count;
    int32_t firstFailure;
};
inline constexpr FailCodeRun kAccessFailCodes[] = {
    {0x8000046d, 19, 2}, {0x80000404, 3, 21},  {0x80000407, 1, 24}, {0x80000408, 1, 25}, {0x8000040c, 1, 26},
    {0x80000480, 1, 27}, {0x80000519, 1, 28},  {0x8000048b, 1, 29}, {0x8000052b, 1, 30}, {0x80000528, 1, 31},
    {0x80000514, 5, 32}, {0x8000051b, 10, 37}, {0x8000052c, 4, 47}, {0x8000053c, 1, 51},
};
int32_t FindFailCode(std::span<const FailCodeRun> table, int32_t errorCode, int32_t otherwise);
AccessFailCode ConvertFailCode(int32_t errorCode);
void Convert(Io& at, AccessFailCode& code);  // from the device's code

struct AccessFailCodeInfo  // what became of each record; the caller allocates the array before Serialize
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AccessFailCodeInfo);
    int32_t nMaxNum;
    AccessFailCode* pFailCodes;
};
void Fields(Io& io, AccessFailCodeInfo& info);

// Every record that was sent has a code, whatever the device says: kAccessSuccess or kAccessOtherFailure.
int64_t CountSentRecords(const Value& params);
void BeginFailCodes(bool accepted, int64_t count, int32_t nMaxNum, AccessFailCode* pFailCodes);

// `detail` is that of a refusal's "error".
void ReadFailCodes(const Value& detail, int32_t nMaxNum, AccessFailCode* pFailCodes);
// One for each record of the list `records`; 0 where the device gives none.
void ReadFailCodeOfEach(const Value& detail, const char* records, int32_t nMaxNum, AccessFailCode* pFailCodes);

template <Literal method, class In, class Out>
class FailCodeRequest : public AccessRequest<method, In, Out>
{
public:
    char* Serialize(int* outLen) override
    {
        char* const text = AccessRequest<method, In, Out>::Serialize(outLen);
        // An answer may never come: until then no record counts as accepted.
        BeginFailCodes(false, text ? m_sent : this->out.nMaxNum, this->out.nMaxNum, this->out.pFailCodes);
        return text;
    }

protected:
    bool PackParams(Value& root) override
    {
        if (!AccessRequest<method, In, Out>::PackParams(root)) return false;
        m_sent = CountSentRecords(root["params"]);
        return true;
    }
    bool IsAccepted(const Value& answer)
    {
        const bool accepted = answer["result"].asBool();
        BeginFailCodes(accepted, m_sent, this->out.nMaxNum, this->out.pFailCodes);
        return accepted;
    }

private:
    int64_t m_sent = 0;
};

// Inserts, changes or removes records.
template <Literal method, class In, class Out = AccessFailCodeInfo>
class BatchRequest : public FailCodeRequest<method, In, Out>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        return this->IsAccepted(answer) || this->ReadOut(answer["error"]["detail"]);
    }
};

// One that removes records, and is refused when it names none.
template <Literal method, class In, class Out = AccessFailCodeInfo>
using RemoveRequest = Targeted<BatchRequest<method, In, Out>>;

// Lists records by their ids. A refusal may hold records too, with a code for each: see ReadRefusal.
template <Literal method, class In, class Out>
class ListRequest : public FailCodeRequest<method, In, Out>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        // The codes of records that cannot be read go on saying failure.
        if (answer["result"].asBool() && !AccessRequest<method, In, Out>::ParseResult(answer)) return false;
        if (this->IsAccepted(answer)) return true;
        ReadRefusal(answer["error"]["detail"], this->out);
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
    uint32_t dwSize = sizeof(AccessFindRange);
    int32_t nOffset;
    int32_t nCount;   // negative: all
    uint32_t nToken;  // of the search
};
void Fields(Io& io, AccessFindRange& range);

template <class Base>
class WithErrCode : public Base
{
public:
    uint32_t nErrCode = 0;  // "ErrCode" of the answer

protected:
    bool ParseResult(const Value& answer) override
    {
        nErrCode = answer["ErrCode"].asUInt();
        return Base::ParseResult(answer);
    }
};

template <Literal method, class Condition>
using StartFind = WithErrCode<AccessRequest<method, Condition, AccessFindResult, Answer::Always>>;

template <Literal method, class Record>
using DoFind = AddsRecords<"Info", Record, WithErrCode<AccessRequest<method, AccessFindRange>>, PageList::Present>;

template <Literal method>
using StopFind = AccessRequest<method, AccessFindToken>;

// ---- shared records ----

struct AccessUserIDListParam
{
    uint32_t dwSize = sizeof(AccessUserIDListParam);
    int32_t nUserNum;
    char szUserIDs[100][32];
    char szUserIDsEx[100][128];
    BOOL bUserIDEx;
};
void Fields(Io& io, AccessUserIDListParam& users);
bool PackUserIDList(const AccessUserIDListParam& users, Value& params);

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
    BOOL bUserIDEx;  // set by reading: szUserIDEx is sent, unless only szUserID was changed
    uint8_t byReserved[3968];
    Original original;
};
void Fields(Io& io, AccessFingerprintInfo& finger);
bool PackAccessFingerprintInfo(const AccessFingerprintInfo& finger, Value& obj);
bool ParseAccessFingerprintInfo(const Value& obj, AccessFingerprintInfo& finger);

}  // namespace kt::access
