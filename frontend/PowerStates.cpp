// The connection and the power supplies of a device.
#include <cstring>

#include "QXProtocolStack/FaceBoard.h"
#include "Utils/ParamConvert.h"
#include "frontend/Device.h"
#include "frontend/Include/RecordExchange.h"
#include "frontend/StateQuery.h"
#include "ktprotocolstack/settings/RedundantPower.h"

namespace QX_QORLIX {

int QueryConnected(StateQuery& query)
{
    // A buffer too small for the 32-bit answer is refused before the connection is looked at.
    if (query.nBufferSize < int(sizeof(int32_t))) return QX_ERROR_HANDLE;
    return query.GiveNumber(query.device->IsConnected());
}

// The number of entries, and after it those entries that end before `end`.
template <class Entry>
static void Fill(StateQuery& query, size_t offset, size_t end, const std::vector<Entry>& entries,
                 void (*copy)(const Entry* from, Entry* to))
{
    constexpr size_t kMost = std::size(QX_PowerStateInfo{}.stuPowers);
    char* const count = static_cast<char*>(query.pBuffer) + offset;
    char* const first = count + sizeof(int32_t);
    // The caller's record may be shorter than the current structure, so the section ends at
    // whichever limit comes first. A section without room for its count is left untouched.
    end = std::min<size_t>(end, query.RecordSize());
    if (end < offset + sizeof(int32_t)) return;
    const size_t room = end - offset - sizeof(int32_t);
    uint32_t step = 0;
    // The first four bytes of the caller's first entry give the distance between entries. With 200
    // bytes of room and a step of 48, 200 / 48 = 4 entries fit, cut further to kMost. A step of 0
    // fills nothing and must not reach the division.
    if (room >= sizeof(step)) std::memcpy(&step, first, sizeof(step));
    int32_t filled = 0;
    if (step > 0)
        filled = CopyToArray(entries, reinterpret_cast<Entry*>(first), int(std::min(room / step, kMost)), copy);
    // Written even when nothing was filled, so that the caller reads 0 instead of an old count.
    std::memcpy(count, &filled, sizeof(filled));
}

int QueryPower(StateQuery& query)
{
    const RemoteInstance faceBoard(query.device, "faceBoard", query.nWaitTime);
    if (!faceBoard) return faceBoard.Status();
    CReqGetPowerState request;
    const int status = RunRequest(query.device, request, query.nWaitTime, faceBoard.Id());
    if (status != QX_OK) return status;
    constexpr size_t kPowers = offsetof(QX_PowerStateInfo, nPowerNum);
    constexpr size_t kBatteries = offsetof(QX_PowerStateInfo, nBatteryNum);
    // The powers end where the battery count begins, so a large step cannot make them run into it.
    Fill(query, kPowers, kBatteries, request.out.powers, CopyPowerInfo);
    Fill(query, kBatteries, sizeof(QX_PowerStateInfo), request.out.batteries, CopyBatteryInfo);
    query.nReturnedLength = int(query.RecordSize());
    return QX_OK;
}

int QueryRedundantPower(StateQuery& query)
{
    return Ask(query.device, "redundantPower.getState", static_cast<QX_RedundantPowerState*>(query.pBuffer),
               kt::settings::ParseRedundantPowerState, query.nWaitTime);
}

}  // namespace QX_QORLIX
