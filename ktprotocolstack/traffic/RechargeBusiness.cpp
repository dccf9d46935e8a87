#include "ktprotocolstack/traffic/RechargeBusiness.h"

#include "Json/Reader.h"
#include "ktprotocolstack/base/Bytes.h"

namespace kt::traffic {

void Fields(Io& io, RechargeEventInfo& r)
{
    static constexpr int32_t kQueryTypes[] = {-1, 0, 1};
    io("queryType", Numbers{r.queryType, kQueryTypes})("cardNo", r.cardNo)("userID", r.userID);
    io("localTime", r.localTime)("amount", r.amount);
    if (io.Probing()) return;
    const size_t room = io.reads ? io.In()["photoData"].asString().size() : size_t(r.photoLength);
    if (io.reads) r.photo.Make(room);
    if (r.photo) io("photoData", Bytes{r.photo.get(), r.photoLength, int64_t(room)});
}

void Fields(Io& io, RechargeNotifyInfo& r)
{
    static constexpr int32_t kKinds[] = {-1, 0, 1};
    io("businessType", Numbers{r.kind, kKinds})("businessID", r.businessID);
    if (io.reads) r.event.Make(r.kind ? 1 : 0);
    if (r.event) io("event", *r.event);
    if (io.reads && r.event && r.kind == 1) r.event->amount = 0;
}

int ParseRechargeNotify(RechargeNotifyInfo* out, const std::string& packet)
{
    Value root;
    if (!out || !Reader().parse(packet, root, false)) return 0;
    Read(std::as_const(root)["params"], *out);
    return 1;
}

void PackRechargeResult(Io& io, const char* key, RechargeResultParam& r)
{
    bool done = r.errorCode == 0;
    io("businessID", r.businessID);
    io.At(key)("result", done)("errorCode", r.errorCode)("cardNo", r.cardNo)("userID", r.userID)("balance", r.balance);
}

}  // namespace kt::traffic
