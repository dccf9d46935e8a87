#include "ktprotocolstack/records/RecordUpdater.h"

#include <cstring>
#include <utility>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Counted.h"
#include "ktprotocolstack/base/Packet.h"
#include "ktprotocolstack/base/TwoForms.h"
#include "ktprotocolstack/records/AccessRecords.h"

namespace kt::records {
namespace {

const RecordSet* SetFor(const RecordUpdaterParam& param, uint8_t use)
{
    const RecordSet* set = GetRecordSet(param.emType);
    return set && set->uses & use ? set : nullptr;
}

void WriteNumber(Io& io, const RecordSet& set, const SetRecords& record)
{
    uint32_t number;
    std::memcpy(&number, static_cast<const char*>(record[0]) + set.nNumberAt, sizeof number);
    set.uses& Large ? io("recno", number) : io("recno", Signed{number});
}

void WriteSetRecord(Value& target, const RecordSet& set, const SetRecords& record, int32_t type, int32_t options)
{
    Io io = Io::Writer(target);
    set.list(io, record[0], type, options);
    if (!(set.uses & OwnNumber)) Rename(target, "RecNo", nullptr);  // a record that was read may go to another device
}

// This form differs a little from that of the other requests.
void PackTrafficListEntry(Value& record, const TrafficListRecord& vehicle, int32_t listType)
{
    PackTrafficListRecord(record, &vehicle, listType);
    Rename(record, "RecNo", nullptr);
    if (vehicle.emVehicleType == 0 && !vehicle.original) record["VehicleType"] = "Unknown";
    if (vehicle.nControlledRouteID != 0 || !vehicle.original) record["ControlledRouteID"] = vehicle.nControlledRouteID;
    if (std::as_const(record)["AuthorityList"].type() == objectValue)
        Rename(record["AuthorityList"], "Unknown", "Unknow");
}

}  // namespace

void Fields(Io& io, RecordInsertResult& r)
{
    io("recno", r.nRecNo);
}

bool CReqRcordUpdaterInsert::PackParams(Value& root)
{
    const RecordUpdaterParam& r = in.stuIn;
    const RecordSet* set = SetFor(r, Written);
    if (!set || !r.pBuf) return !set;
    WriteSetRecord(root["params"]["record"], *set, TakeRecord(*set, r.pBuf), r.emType, nPackOptions);
    return true;
}

bool CReqRcordUpdaterInsert::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer)) return false;
    in.stuOut.nRecNo = out.nRecNo;
    return true;
}

bool CReqRecordUpdaterUpdate::PackParams(Value& root)
{
    const RecordSet* set = SetFor(in, Written);
    if (!set || !in.pBuf) return !set;
    const SetRecords record = TakeRecord(*set, in.pBuf);
    Io params = Io::Writer(root["params"]);
    WriteNumber(params, *set, record);
    WriteSetRecord(params.Out()["record"], *set, record, in.emType, nPackOptions);
    return true;
}

bool Fields(Io& io, RecordImportParam& r)
{
    const RecordSet* set = SetFor(r, Written | Imported);
    if (!r.pBuf || !set) return false;
    const char* const first = static_cast<const char*>(r.pBuf);
    const bool versions = !(set->uses & Imported);
    const size_t room = r.nBufLen > 0 ? size_t(r.nBufLen) : 0;
    uint32_t step = set->nRecordSize;
    if (versions && room >= sizeof step) std::memcpy(&step, first, sizeof step);
    if (step < sizeof step) return false;
    for (size_t i = 0; i < room / step; ++i) {
        uint32_t size;
        std::memcpy(&size, first + i * step, sizeof size);
        if (versions && (size < sizeof size || size > step)) return false;
        if (!versions) size = step;
        WriteSetRecord(io.Out()["records"][i], *set, TakeRecord(*set, first + i * step, size), r.emType, 0);
    }
    return room >= step;
}

bool Fields(Io& io, RecordGetParam& r)
{
    const RecordSet* set = SetFor(r, Written);
    if (set && r.pBuf) WriteNumber(io, *set, TakeRecord(*set, r.pBuf));
    return r.pBuf != nullptr;
}

bool Fields(Io& io, RecordRemoveParam& r)
{
    if (r.pBuf) io("recno", *static_cast<int32_t*>(r.pBuf));
    return r.pBuf != nullptr;
}

bool Fields(Io& io, RecordRemoveExParam& r)
{
    if (!r.pBuf) return false;
    const auto* const condition = static_cast<const RecordRemoveCondition*>(r.pBuf);
    if (condition->dwSize != 0 && condition->dwSize < sizeof *condition) return false;  // it would remove too much
    const uint32_t start = ConvertDateTimeToUtc(condition->stuStartTime),
                   end = ConvertDateTimeToUtc(condition->stuEndTime);
    if (start == 0 && end == 0) return condition->emCondition == RemoveAll;
    Value& range = io.Out()["condition"]["CreateTime"];
    range.append(start);
    range.append(end);
    return end != 0;
}

void Fields(Io& io, RecordChangeNotify& r)
{
    io("insert", Counted{r.nInsertCount, r.nInsertRecNo})("delete", Counted{r.nDeleteCount, r.nDeleteRecNo});
    io("update", Counted{r.nUpdateCount, r.nUpdateRecNo});
}

bool CReqRecordUpdaterAttach::ParseResult(const Value& packet)
{
    if (!packet["result"].isNull()) m_agreed = packet["result"].asBool();
    return Attach::ParseResult(packet);
}

void CReqRcordUpdaterGet::SetCardFingerprintExtra(int32_t length)
{
    if (in.emType != RecordSetAccessControlCard || !in.pBuf) return;
    auto* const card = static_cast<AccessCardRecord*>(in.pBuf);
    constexpr size_t kEnd = offsetof(AccessCardRecord, stuFingerprint) + sizeof(AccessFingerprintPacket);
    if (card->dwSize == 0 || card->dwSize >= kEnd) card->stuFingerprint.nExtra2 = length;
}

bool CReqRcordUpdaterGet::ParseResult(const Value& answer)
{
    if (!answer["result"].asBool()) return false;
    const RecordSet* set = SetFor(in, Written);
    if (!set) return true;
    const Value& value = answer["params"]["record"];
    if (!in.pBuf || (value.isNull() && !(set->uses & FromNull))) return false;
    return ReadIntoRecord(*set, in.pBuf, [&](void* record) {
        Io io = Io::Reader(value);
        set->list(io, record, in.emType, 0);
    });
}

char* CReqIntelliOperateList::Serialize(int* outLen)
{
    *outLen = 0;
    if (!pstuOperation || !pstuOperation->pInfo) return nullptr;
    Value root;
    Value& params = root["params"];
    if (requestType == Remove) params["recno"] = static_cast<const RecordNumberParam*>(pstuOperation->pInfo)->nRecNo;
    if (requestType == Insert || requestType == Update) {
        const void* const given = static_cast<const RecordUpdaterParam*>(pstuOperation->pInfo)->pBuf;
        if (!given && requestType == Update) return nullptr;
        params["record"];  // null without a vehicle
        if (given) {
            const SetRecords taken = TakeRecord(*GetRecordSet(RecordSetTrafficRedList), given);
            const auto& vehicle = *static_cast<const TrafficListRecord*>(taken[0]);
            PackTrafficListEntry(params["record"], vehicle, pstuOperation->emListType);
            if (requestType == Update) params["recno"] = vehicle.nRecNo;
        }
    }
    switch (requestType) {
        case Insert:
            return WriteRequest(root, "RecordUpdater.insert", outLen, ObjectAlways);
        case Update:
            return WriteRequest(root, "RecordUpdater.update", outLen, ObjectAlways);
        case Remove:
            return WriteRequest(root, "RecordUpdater.remove", outLen, ObjectAlways);
        default:
            return nullptr;
    }
}

int CReqIntelliOperateList::OnPacket(const char* buf, int len)
{
    Value root;
    if (!ReadPacket(buf, len, root)) return 0;
    const Value& answer = root;
    if (answer["result"].isNull()) return 1;
    notifyFlag = 0;
    result = answer["result"].asBool();
    if (requestType != Insert) return 1;
    if (!pstuInsertResult) return 0;
    pstuInsertResult->nRecNo = answer["params"]["recno"].asInt();
    return 1;
}

void CopyRecordUpdaterParam(const RecordUpdaterParam* from, RecordUpdaterParam* to)
{
    using T = RecordUpdaterParam;
    CopyFields(from, to, &T::emType, &T::pBuf, &T::nBufLen);
}

void CopyRecordInsertResult(const RecordInsertResult* from, RecordInsertResult* to)
{
    using T = RecordInsertResult;
    CopyFields(from, to, &T::nRecNo);
}

void CopyRecordInsertParam(const RecordInsertParam* from, RecordInsertParam* to)
{
    using T = RecordInsertParam;
    CopyFields(from, to, Nested(&T::stuIn, CopyRecordUpdaterParam), Nested(&T::stuOut, CopyRecordInsertResult));
}

}  // namespace kt::records
