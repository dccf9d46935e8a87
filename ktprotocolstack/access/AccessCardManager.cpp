/*
 * Converts card records for the older card manager, together with its results and the user's
 * status. Inserting walks over the caller's array and passes each record to ManagedCard(), which
 * deals with the members common to both directions, then the lists and the fingerprint, and at
 * last those that differ between reading and writing.
 */
#include "ktprotocolstack/access/AccessCardManager.h"

#include "ktprotocolstack/base/TwoForms.h"

namespace kt::access {
namespace {

void Fingerprint(Io& io, records::AccessCardRecord& r)
{
    if (!io.Has("FingerprintPacket")) return;
    Io packet = io.At("FingerprintPacket");
    // The caller's flag chooses the place: without it just length and count go through
    // stuSubRecord, and stuFingerprint stays as it was.
    if (!r.bEnableFingerprint) {
        packet("Length", r.stuSubRecord.nLength)("Count", r.stuSubRecord.nCount);
        return;
    }
    records::AccessFingerprintPacket& prints = r.stuFingerprint;
    packet("Length", prints.nLength)("Count", prints.nCount)("DuressIndex", prints.nDuressIndex);
    if (!io.reads) return;
    // Widened before multiplying, as 70000 times 40000 exceeds 32 bits.
    const int64_t size = int64_t(prints.nLength) * prints.nCount;
    // 500 times 2 gives 1000. The signs are tested one by one, since two negative numbers have a
    // positive product.
    prints.nExtra2 = prints.nLength < 0 || prints.nCount < 0 || size > INT32_MAX ? 0 : int32_t(size);
}

// The older members hold the first 32 elements of a list, the newer ones the first 128.
void Doors(Io& io, records::AccessCardRecord& r)
{
    // Taken once, so that both lists use the same form even if the flag changes below.
    const bool usesEx = r.bUseExLists != 0;
    if (io.Has("Doors", arrayValue))
        io("Doors", ShortOrLongList{r.nDoorNum, r.nDoors, r.nDoorNumEx, r.nDoorsEx, usesEx, NegativeIsNone});
    if (io.Has("TimeSections", arrayValue))
        io("TimeSections", ShortOrLongList{r.nTimeSectionNum, r.nTimeSectionNo, r.nTimeSectionNumEx, r.nTimeSectionNoEx,
                                           usesEx, NegativeIsNone});
    // 33 doors no longer fit the older array, so the flag is set for whoever uses the record next;
    // 32 leave it alone. The time sections have no say in this.
    if (io.reads && io.Has("Doors", arrayValue) && r.nDoorNumEx > 32) r.bUseExLists = 1;
}

}  // namespace

void ManagedCard(Io& io, records::AccessCardRecord& r)
{
    io("CreateTime", records::RecordTime{r.stuCreateTime})("CardNo", r.szCardNo)("UserID", r.szUserID);
    io("CardStatus", r.nCardStatus)("CardType", r.nCardType)("Password", r.szPassword)("UseTime", r.nUseTime);
    io("ValidDateStart", r.stuValidStartTime)("ValidDateEnd", r.stuValidEndTime)("IsValid", r.bIsValid);
    io("FirstEnter", r.bFirstEnter)("CardName", r.szCardName)("ZRQPosition", r.szZRQPosition);
    io("Handicap", r.bHandicap)("DynamicCheckCode", r.szDynamicCheckCode).IfPresent("CitizenIDNo", r.szCitizenIDNo);

    Doors(io, r);
    Fingerprint(io, r);
    // The record number is read but not sent, the face data sent but not read.
    if (io.reads) {
        io.IfPresent("RecNo", r.nRecNo)
            .IfPresent("SpecialDaysSchedule", ListOf<Unsigned>(r.nSpecialDaysScheduleNum, r.nSpecialDaysSchedule));
    } else {
        io("FaceData", List{r.nFaceDataNum, r.szFaceData});
        io("SpecialDaysSchedule", List{r.nSpecialDaysScheduleNum, r.nSpecialDaysSchedule});
    }
}

bool Fields(Io& io, AccessCardManagerInsertParam& r)
{
    for (int32_t i = 0; i < r.nCardNum; ++i) {
        // Reached only with a count above 0, so a null pointer is allowed when there are no cards;
        // then just "length" is written.
        if (!r.pCards) return false;
        Io list = io.At("record"), card = list.Element(uint32_t(i));
        ManagedCard(card, r.pCards[i]);
    }
    io("length", r.nLength);
    return true;
}

// nRecNoNum is set by the caller and says how many entries pRecNos has. That many are written,
// however long the answer's list is, and the count itself is not changed.
void Fields(Io& io, AccessCardManagerInsertInfo& r)
{
    const Value& numbers = io.In()["recno"];
    for (int32_t i = 0; io.reads && r.pRecNos && i < r.nRecNoNum; ++i) r.pRecNos[i] = numbers[i].asInt();
}

void Fields(Io& io, ClearResultInfo& r)
{
    io("ClearResult", r.bClearResult);
}

void Fields(Io& io, UserStatusParam& r)
{
    io("Type", r.nType)("UserID", r.szUserID)("Status", r.nStatus);
}

void Fields(Io& io, DealResultInfo& r)
{
    io("DealResult", r.bDealResult)("Status", r.nStatus);
}

}  // namespace kt::access
