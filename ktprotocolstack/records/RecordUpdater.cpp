#include "ktprotocolstack/records/RecordUpdater.h"

#include <algorithm>
#include <cstring>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::records {
namespace {

const RecordSet* SetFor(const RecordUpdaterParam& param, uint8_t use)
{
    const RecordSet* set = GetRecordSet(param.emType);
    return set && set->uses & use ? set : nullptr;
}

void WriteNumber(Io& io, const RecordSet& set, const std::vector<std::byte>& record)
{
    uint32_t number;
    std::memcpy(&number, &record[set.nNumberAt], sizeof number);
    set.uses& Large ? io("recno", number) : io("recno", Signed{number});
}

void WriteRecord(Value& target, const RecordUpdaterParam& param, const RecordSet& set, std::vector<std::byte> record)
{
    Io io = Io::Writer(target);
    set.list(io, record.data(), param.emType, param.nPackOptions);
}

}  // namespace

bool Fields(Io& io, RecordInsertParam& r)
{
    const RecordSet* set = SetFor(r, Written);
    if (set && r.pBuf) WriteRecord(io.Out()["record"], r, *set, TakeRecord(*set, r.pBuf));
    return !set || r.pBuf;
}

bool Fields(Io& io, RecordUpdateParam& r)
{
    const RecordSet* set = SetFor(r, Written);
    if (!set || !r.pBuf) return !set;
    std::vector<std::byte> record = TakeRecord(*set, r.pBuf);
    WriteNumber(io, *set, record);
    WriteRecord(io.Out()["record"], r, *set, std::move(record));
    return true;
}

bool Fields(Io& io, RecordImportParam& r)
{
    if (!r.pBuf) return false;
    const RecordSet* set = SetFor(r, Imported);
    if (!set) return true;
    const char* const first = static_cast<const char*>(r.pBuf);
    // Only the traffic lists know applications of several versions.
    const bool versions = r.emType == RedList || r.emType == BlackList;
    const size_t room = r.nBufLen > 0 ? size_t(r.nBufLen) : 0;
    uint32_t step = set->nRecordSize;
    if (versions && room >= sizeof step) std::memcpy(&step, first, sizeof step);
    if (step < sizeof step) return false;
    for (size_t i = 0; i < room / step; ++i) {
        uint32_t size;
        std::memcpy(&size, first + i * step, sizeof size);
        if (versions && (size < sizeof size || size > step)) return false;
        if (!versions) size = step;
        std::vector<std::byte> record(set->nRecordSize);
        std::memcpy(record.data(), first + i * step, std::min(size, set->nRecordSize));
        WriteRecord(io.Out()["records"][i], r, *set, std::move(record));
    }
    return true;
}

bool Fields(Io& io, RecordGetParam& r)
{
    const RecordSet* set = SetFor(r, Written);
    if (set && r.pBuf) WriteNumber(io, *set, TakeRecord(*set, r.pBuf));
    return r.pBuf != nullptr;
}

void Fields(Io& io, RecordRemoveCondition& r)
{
    if (r.emCondition != 1) return;
    Value& range = io.Out()["condition"]["CreateTime"];
    range.append(ConvertDateTimeToUtc(r.stuStartTime));
    range.append(ConvertDateTimeToUtc(r.stuEndTime));
}

void Fields(Io& io, RecordChangeNotify& r)
{
    io("insert", List{r.nInsertCount, r.nInsertRecNo})("delete", List{r.nDeleteCount, r.nDeleteRecNo});
    io("update", List{r.nUpdateCount, r.nUpdateRecNo});
}

bool CReqRcordUpdaterGet::ParseResult(const Value& answer)
{
    if (!answer["result"].asBool()) return false;
    const RecordSet* set = SetFor(in, Written);
    if (!set) return true;
    const Value& value = answer["params"]["record"];
    if (!in.pBuf || (value.isNull() && !(set->uses & FromNull))) return false;
    std::vector<std::byte> record = TakeRecord(*set, in.pBuf);
    Io io = Io::Reader(value);
    set->list(io, record.data(), in.emType, in.nPackOptions);
    uint32_t size;
    std::memcpy(&size, in.pBuf, sizeof size);
    if (size == 0) std::memcpy(in.pBuf, &set->nRecordSize, sizeof size);
    return ConvertRecord(record.data(), in.pBuf);
}

char* CReqIntelliOperateList::Serialize(int* outLen)
{
    *outLen = 0;
    Value root;
    Value& params = root["params"];
    if (requestType == Update || requestType == Remove) params["recno"] = stuVehicle.nRecNo;
    if (requestType == Insert || requestType == Update) {
        // This form differs a little from that of RecordUpdater's other requests.
        Value& record = params["record"];
        PackTrafficListRecord(record, &stuVehicle, emListType);
        if (stuVehicle.emVehicleType == 0) record["VehicleType"] = "Unknown";
        record["ControlledRouteID"] = stuVehicle.nControlledRouteID;
        Value authorities;
        for (int32_t i = 0; i < std::min<int32_t>(stuVehicle.nAuthorityListNum, 16); ++i) {
            const TrafficAuthorityEntry& entry = stuVehicle.stuAuthorityList[i];
            if (entry.emType == 0 || entry.emType == 1)
                authorities[entry.emType ? "OpenGate" : "Unknow"] = entry.bAuthority != 0;
        }
        if (emListType == RedList && !authorities.isNull()) record["AuthorityList"] = authorities;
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
    if (requestType == Insert) nRecNo = answer["params"]["recno"].asInt();
    return 1;
}

}  // namespace kt::records
