#include "ktprotocolstack/access/AccessIris.h"

#include "Utils/AnswerError.h"
#include "ktprotocolstack/base/Bytes.h"

namespace kt::access {

void Fields(Io& io, AccessIrisImageInfo& r)
{
    io("Type", r.nType);
    if (r.pPhotoData && r.nPhotoDataLen > 0) io("PhotoData", Bytes{r.pPhotoData, r.nPhotoDataLen});
    io.IfSet("PhotoUrl", r.szPhotoUrl);
    if (r.pEigenValue && r.nEigenValueLen > 0) io("EigenValue", Bytes{r.pEigenValue, r.nEigenValueLen});
}

void Fields(Io& io, AccessIrisDataInfo& r)
{
    io("IrisInfo", List{r.nIrisInfoNum, r.stuIrisInfo});
}

void Fields(Io& io, AccessIrisUserInfo& r)
{
    io("UserID", r.szUserID)("IrisData", List{r.nIrisDataNum, r.stuIrisData});
}

void Fields(Io& io, AccessIrisListParam& r)
{
    io("IrisList", List{r.nUserNum, r.stuUsers});
}

void Fields(Io& io, AccessIrisRemoveParam& r)
{
    io("UserList", List{r.nUserNum, r.szUserIDs});
}

AccessIrisFailCode ConvertIrisFailCode(int32_t errorCode)
{
    const uint32_t code = uint32_t(errorCode);
    if (code == 0x80000092) return AccessIrisFailCode(52);
    if (code == 0x8000048a) return AccessIrisFailCode(53);
    if (code >= 0x800004b9 && code <= 0x800004c0) return AccessIrisFailCode(54 + int32_t(code - 0x800004b9));
    return AccessIrisFailCode(ConvertFailCode(errorCode));
}

void Convert(Io& at, AccessIrisFailCode& code)
{
    if (!at.reads) return;
    int32_t errorCode = 0;
    const bool known = LookupDeviceErrorCode(uint32_t(at.In().asInt()), &errorCode, 1);
    code = known ? ConvertIrisFailCode(errorCode) : AccessIrisFailCode(kAccessOtherFailure);
}

void Fields(Io& io, AccessIrisFailInfo& r)
{
    io("FailCount", r.nFailCount)("FailCodes", r.nFailCodes);
}

}  // namespace kt::access
