// Fingerprints that devices keep beside their access cards.
#pragma once

#include "ktprotocolstack/base/Blank.h"
#include "ktprotocolstack/records/AccessRecords.h"
#include "ktprotocolstack/records/RecordSets.h"

namespace kt::access {

struct FingerprintCaps
{
    BOOL bFingerPrintIsolate;
};
void Fields(Io& io, FingerprintCaps& r);

struct FingerprintInsertParam
{
    char szFingerPrintName[32];
    char szUserID[32];
    char szCardNo[32];
    int32_t nPacketLen;
    int32_t nPacketNum;
};
void Fields(Io& io, FingerprintInsertParam& r);

struct RecordSetCtrlParam
{
    uint32_t dwSize = sizeof(RecordSetCtrlParam);
    records::RecordSetType emType;  // only records::RecordSetAccessControlCard
    void* pRecord;                  // the caller's records::AccessCardRecord: names the card, and receives the answer
    int32_t nBufLen;
};
static_assert(sizeof(RecordSetCtrlParam) == 24);
bool Fields(Io& io, RecordSetCtrlParam& r);

struct FingerprintInsertByUserIDParam
{
    uint32_t dwSize = sizeof(FingerprintInsertByUserIDParam);
    char szUserID[32];
    int32_t nPacketLen;
    int32_t nPacketNum;
    void* pReserved;
};
static_assert(sizeof(FingerprintInsertByUserIDParam) == 56);
void Fields(Io& io, FingerprintInsertByUserIDParam& r);

struct FingerprintInsertByUserIDInfo
{
    uint32_t dwSize = sizeof(FingerprintInsertByUserIDInfo);
    int32_t nFingerPrintIDs[10];
    int32_t nFingerPrintIDNum;
    int32_t nFailedCode;
};
static_assert(sizeof(FingerprintInsertByUserIDInfo) == 52);
bool Fields(Io& io, FingerprintInsertByUserIDInfo& r);  // false: the device names a failure

struct FingerprintUserIDParam
{
    uint32_t dwSize = sizeof(FingerprintUserIDParam);
    char szUserID[32];
};
static_assert(sizeof(FingerprintUserIDParam) == 36);
void Fields(Io& io, FingerprintUserIDParam& r);

struct FingerprintIDParam
{
    uint32_t dwSize = sizeof(FingerprintIDParam);
    int32_t nFingerPrintID;
};
static_assert(sizeof(FingerprintIDParam) == 8);
void Fields(Io& io, FingerprintIDParam& r);

struct FingerprintGetInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(FingerprintGetInfo);
    char szUserID[32];
    char szFingerPrintName[32];
    int32_t nFingerPrintID;
    int32_t nRetLen;
    int32_t nBufLen;
    uint8_t* pBuf;  // not filled: the fingerprint lies behind the answer's text
};
static_assert(sizeof(FingerprintGetInfo) == 88);
void Fields(Io& io, FingerprintGetInfo& r);

struct FingerprintGetByUserIDInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(FingerprintGetByUserIDInfo);
    int32_t nFingerPrintIDs[10];
    int32_t nFingerPrintIDNum;
    int32_t nPacketLen;
    int32_t nBufLen;
    int32_t nRetLen;
    uint8_t* pBuf;  // not filled: the fingerprints lie behind the answer's text
};
static_assert(sizeof(FingerprintGetByUserIDInfo) == 72);
bool Fields(Io& io, FingerprintGetByUserIDInfo& r);

using CReqFingerPrintGetCaps = Request<"FingerPrintManager.getCaps", None, FingerprintCaps, Answer::Details>;
using CReqFingerPrintRemoveByCardNo =
    Targeted<Request<"FingerPrintManager.removeByCardNo", Member<"cardNo", char[32]>>>;
using CReqFingerPrintInsert = Request<"FingerPrintManager.insertMulti", FingerprintInsertParam>;
using CReqFingerPrintRemoveByRecNo = Request<"FingerPrintManager.removeByCardRecno", Member<"recno", int32_t>>;
using CReqFingerPrintClear = Request<"FingerPrintManager.clearCardAndFingerPrint">;  // also removes all cards
using CReqFingerPrintInsertByUserID = Request<"FingerPrintManager.insertByUserID", FingerprintInsertByUserIDParam,
                                              FingerprintInsertByUserIDInfo, Answer::Details, ReadsBad>;
using CReqFingerPrintRemoveByUserID =
    Targeted<Request<"FingerPrintManager.removeByUserID", FingerprintUserIDParam, None, Answer::Result>>;
using CReqFingerPrintRemove = Request<"FingerPrintManager.remove", FingerprintIDParam, None, Answer::Result>;
using CReqFingerPrintGetEx = Request<"FingerPrintManager.get", FingerprintIDParam, FingerprintGetInfo>;
using CReqFingerPrintGetByUserID =
    Request<"FingerPrintManager.getByUserID", FingerprintUserIDParam, FingerprintGetByUserIDInfo>;

class CReqFingerPrintGet : public Request<"FingerPrintManager.getCardAndFingerPrint", RecordSetCtrlParam>
{
protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::access
