#include "ktprotocolstack/access/AccessIris.h"

#include <algorithm>

#include "Utils/AnswerError.h"
#include "Utils/JsonText.h"

namespace kt::access {

void Fields(Io& io, AccessIrisImageInfo& r)
{
    const auto send = [&io](const char* key, const uint8_t* data, int32_t length) {
        Value text;  // what cannot be encoded is logged and left out
        if (!io.reads && data && SetJsonBase64Data(text, data, length)) io(key, text);
    };
    io("Type", r.nType).IfSet("PhotoUrl", r.szPhotoUrl);
    send("PhotoData", r.pPhotoData, r.nPhotoDataLen);
    send("EigenValue", r.pEigenValue, r.nEigenValueLen);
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
    io("UserList", List{r.nUserNum, r.szUserIDs, NegativeIsNone});
}

AccessIrisFailCode ConvertIrisFailCode(int32_t errorCode)
{
    return AccessIrisFailCode(FindFailCode(kAccessIrisFailCodes, errorCode, ConvertFailCode(errorCode)));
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

void AddUntoldFailures(const Value& detail, int32_t users, AccessIrisFailInfo& r)
{
    const uint32_t told = CountElements(Io::Reader(detail["FailCodes"]), UINT32_MAX, 0);
    const uint32_t sent = uint32_t(std::clamp<int32_t>(users, 0, int32_t(std::size(r.nFailCodes))));
    for (uint32_t i = told; i < sent; ++i) r.nFailCodes[i] = AccessIrisFailCode(kAccessOtherFailure);
    if (detail["FailCount"].isNull()) r.nFailCount = int32_t(sent - std::count(r.nFailCodes, r.nFailCodes + sent, 0));
}

}  // namespace kt::access
