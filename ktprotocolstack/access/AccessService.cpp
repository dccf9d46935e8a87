#include "ktprotocolstack/access/AccessService.h"

#include "Utils/AnswerError.h"

namespace kt::access {
namespace {

struct FailCodes  // consecutive codes on both sides
{
    uint32_t firstError;
    uint32_t count;
    int32_t firstFailure;
};
constexpr FailCodes kFailCodes[] = {
    {0x8000046d, 19, 2}, {0x80000404, 3, 21},  {0x80000407, 1, 24}, {0x80000408, 1, 25}, {0x8000040c, 1, 26},
    {0x80000480, 1, 27}, {0x80000519, 1, 28},  {0x8000048b, 1, 29}, {0x8000052b, 1, 30}, {0x80000528, 1, 31},
    {0x80000514, 5, 32}, {0x8000051b, 10, 37}, {0x8000052c, 4, 47}, {0x8000053c, 1, 51},
};

}  // namespace

AccessFailCode ConvertFailCode(int32_t errorCode)
{
    if (errorCode == 0) return kAccessSuccess;
    for (const FailCodes& row : kFailCodes) {
        const uint32_t position = uint32_t(errorCode) - row.firstError;
        if (position < row.count) return AccessFailCode(row.firstFailure + int32_t(position));
    }
    return kAccessOtherFailure;
}

void Convert(Io& at, AccessFailCode& code)
{
    if (!at.reads) return;
    int32_t errorCode = 0;
    const bool known = LookupDeviceErrorCode(uint32_t(at.In().asInt()), &errorCode, 1);
    code = known ? ConvertFailCode(errorCode) : kAccessOtherFailure;
}

void Fields(Io& io, AccessFailCodeInfo& info)
{
    io("FailCodes", Room{info.pFailCodes, info.nMaxNum});
}

void Fields(Io& io, AccessFindResult& result)
{
    io("Token", result.nToken)("Total", result.nTotal)("Caps", result.nCaps);
}

void Fields(Io& io, AccessFindToken& token)
{
    io("Token", token.nToken);
}

void Fields(Io& io, AccessFindRange& range)
{
    io("Token", range.nToken)("Offset", range.nOffset)("Count", range.nCount);
}

void Fields(Io& io, AccessUserIDListParam& users)
{
    if (users.bUserIDEx)
        io("UserIDList", List{users.nUserNum, users.szUserIDsEx});
    else
        io("UserIDList", List{users.nUserNum, users.szUserIDs});
}

void Fields(Io& io, AccessUserFindCondition& condition)
{
    io.At("Condition").IfSet("UserID", condition.szUserID);  // null for all
}

void Fields(Io& io, AccessFingerprintInfo& finger)
{
    if (!io.Has()) return;
    io("UserID", ShortOrLong{finger.szUserID, finger.szUserIDEx, finger.bUserIDEx});
    Io packet = io.At("FingerprintPacket");
    packet("Length", finger.nPacketLen)("Count", finger.nPacketNum)("DuressIndex", finger.nDuressIndex);
}

}  // namespace kt::access
