#include "ktprotocolstack/access/FingerPrintManager.h"

#include "ktprotocolstack/access/AccessCardManager.h"

namespace kt::access {
namespace {

records::AccessCardRecord* CardOf(const RecordSetCtrlParam& r)
{
    return r.emType == records::RecordSetAccessControlCard ? static_cast<records::AccessCardRecord*>(r.pRecord)
                                                           : nullptr;
}

}  // namespace

void Fields(Io& io, FingerprintCaps& r)
{
    io.At("caps")("FingerPrintIsolate", r.bFingerPrintIsolate);
}

void Fields(Io& io, FingerprintInsertParam& r)
{
    Io info = io.At("info");
    info("FingerPrintName", r.szFingerPrintName)("UserID", r.szUserID)("CardNo", r.szCardNo);
    info.At("FingerPrintPacket")("Length", r.nPacketLen)("Count", r.nPacketNum);
}

bool Fields(Io& io, RecordSetCtrlParam& r)
{
    records::AccessCardRecord* const card = CardOf(r);
    if (card && !io.reads) io("recno", card->nRecNo);
    return card;
}

bool CReqFingerPrintGet::ParseResult(const Value& answer)
{
    const Value& record = answer["params"]["record"];
    if (!answer["result"].asBool() || record.isNull() || !CardOf(in)) return false;
    return records::ReadIntoRecord(*records::GetRecordSet(in.emType), in.pRecord, [&](void* fresh) {
        auto& card = *static_cast<records::AccessCardRecord*>(fresh);
        Read(record, card);  // whole, for it may be changed and sent
        Io io = Io::Reader(record);
        ManagedCard(io, card);
    });
}

void Fields(Io& io, FingerprintInsertByUserIDParam& r)
{
    Io info = io.At("info");
    info("UserID", r.szUserID).At("FingerPrintPacket")("Length", r.nPacketLen)("Count", r.nPacketNum);
}

bool Fields(Io& io, FingerprintInsertByUserIDInfo& r)
{
    io("FingerPrintID", List{r.nFingerPrintIDNum, r.nFingerPrintIDs})("FailedCode", r.nFailedCode);
    return !io.reads || r.nFailedCode == 0;
}

void Fields(Io& io, FingerprintUserIDParam& r)
{
    io("UserID", r.szUserID);
}

void Fields(Io& io, FingerprintIDParam& r)
{
    io("FingerPrintID", r.nFingerPrintID);
}

void Fields(Io& io, FingerprintGetInfo& r)
{
    Io info = io("length", r.nRetLen).At("info");
    info("FingerPrintName", r.szFingerPrintName)("UserID", r.szUserID)("FingerPrintID", r.nFingerPrintID);
}

bool Fields(Io& io, FingerprintGetByUserIDInfo& r)
{
    Io packet = io.At("fingerPrintPacket");
    if (!packet.Has("FingerPrintID", arrayValue)) return false;
    packet("Length", r.nPacketLen)("FingerPrintID", List{r.nFingerPrintIDNum, r.nFingerPrintIDs});
    return true;
}

}  // namespace kt::access
