#include "ktprotocolstack/access/PersonInfoCollect.h"

namespace kt::access {

void Fields(Io& io, PersonFingerprintInfo& r)
{
    io("Index", r.nIndex)("FingerprintData", r.szFingerprintData);
}

void Fields(Io& io, PersonInfoCollectNotifyInfo& r)
{
    Io info = io("SID", r.nSID).At("info");
    info("PicLength", r.nPicLength)("UserID", r.szUserID)("FaceData", List{r.nFaceDataNum, r.szFaceData});
    info("Password", r.szPassword)("CardNo", r.szCardNo)("CardName", r.szCardName);
    info("FingerprintInfo", List{r.nFingerprintNum, r.stuFingerprint});
}

}  // namespace kt::access
