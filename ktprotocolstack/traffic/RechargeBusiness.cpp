#include "ktprotocolstack/traffic/RechargeBusiness.h"

#include <algorithm>
#include <cstring>

#include "Json/Reader.h"
#include "ktprotocolstack/base/Bytes.h"
#include "ktprotocolstack/base/Versioned.h"

namespace kt::traffic {

void Fields(Io& io, RechargeEventInfo& r)
{
    static constexpr int32_t kQueryTypes[] = {-1, 0, 1};
    io("queryType", Lenient{Numbers{r.queryType, kQueryTypes}})("cardNo", r.cardNo)("userID", r.userID);
    io("localTime", r.localTime)("amount", r.amount);
    const size_t room = io.reads ? io.In()["photoData"].asString().size() : size_t(r.photoLength);
    if (io.reads) r.photo.Make(room);
    if (r.photo) io("photoData", Bytes{r.photo.get(), r.photoLength, int64_t(room)});
}

void Fields(Io& io, RechargeNotifyInfo& r)
{
    static constexpr int32_t kKinds[] = {-1, 0, 1};
    if (io.reads) r.kind = kRechargeBalanceQuery;
    io.IfPresent("businessType", Lenient{Numbers{r.kind, kKinds}})("businessID", r.businessID);
    if (io.reads) r.event.Make(r.kind ? 1 : 0);
    if (r.event) io("event", *r.event);
    if (io.reads && r.event && r.kind == kRechargeBalanceQuery) r.event->amount = 0;
}

int ParseRechargeNotify(RechargeNotifyInfo* out, const std::string& packet)
{
    RechargeNotifyInfo next{};
    bool parsed = false;
    const bool sufficed = WithinAllowance([&] {
        Value root;
        parsed = Reader().parse(packet, root, false);
        if (parsed) Read(std::as_const(root)["params"], next);
    });
    if (!out || !sufficed || !parsed) return 0;
    *out = std::move(next);
    return 1;
}

bool CopyRechargeNotifyInfo(const RechargeNotifyInfo* from, RechargeNotifyInfo* to)
{
    if (!from || !to) return false;
    return WithinAllowance([&] {
        RechargeNotifyInfo copy{from->kind};
        std::memcpy(copy.businessID, from->businessID, sizeof copy.businessID);
        if (const RechargeEventInfo* const source = from->event.get()) {
            using T = RechargeEventInfo;
            T* const event = copy.event.Make();
            CopyMembers(source, event, &T::queryType, &T::cardNo, &T::userID, &T::localTime, &T::amount);
            event->photoLength = source->photo ? std::max(source->photoLength, 0) : 0;
            std::copy_n(source->photo.get(), event->photoLength, event->photo.Make(size_t(event->photoLength)));
        }
        *to = std::move(copy);
    });
}

void PackRechargeResult(Io& io, const char* key, RechargeResultParam& r)
{
    bool done = r.errorCode == 0;
    io("businessID", r.businessID);
    io.At(key)("result", done)("errorCode", r.errorCode)("cardNo", r.cardNo)("userID", r.userID)("balance", r.balance);
}

}  // namespace kt::traffic
