#include "ktprotocolstack/access/AccessFingerprint.h"

namespace kt::access {

bool Fields(Io& io, AccessFingerprintListParam& r)
{
    io("AccessFingerprints", List{r.nNum, r.pstuFingerprints, r.nNum, NegativeIsNone | NullWhenEmpty});
    return r.pstuFingerprints || r.nNum <= 0;
}

void Fields(Io& io, AccessFingerprintGetParam& r)
{
    io("UserID", ShortOrLong{r.szUserID, r.szUserIDEx, r.bUserIDEx});
}

void Fields(Io& io, AccessFingerprintGetInfo& r)
{
    if (io.reads) r.stuUpdateTime = {};
    Io packet = io.At("FingerprintPacket");
    packet("Length", r.nPacketLen)("Count", r.nPacketNum)("DuressIndex", r.nDuressIndex);
    packet.IfPresent("UpdateTime", Utc{r.stuUpdateTime});
}

}  // namespace kt::access
