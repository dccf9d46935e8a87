#include "ktprotocolstack/access/AccessService.h"

#include <algorithm>

#include "Utils/AnswerError.h"

namespace kt::access {
int32_t FindFailCode(std::span<const FailCodeRun> table, int32_t errorCode, int32_t otherwise)
{
    for (const FailCodeRun& row : table) {
        const uint32_t position = uint32_t(errorCode) - row.firstError;
        if (position < row.count) return row.firstFailure + int32_t(position);
    }
    return otherwise;
}

AccessFailCode ConvertFailCode(int32_t errorCode)
{
    return AccessFailCode(FindFailCode(kAccessFailCodes, errorCode, errorCode ? kAccessOtherFailure : kAccessSuccess));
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

int64_t CountSentRecords(const Value& params)
{
    for (const Value& member : params) {
        if (member.isArray()) return member.size();
    }
    return 0;
}

void BeginFailCodes(bool accepted, int64_t count, int32_t nMaxNum, AccessFailCode* pFailCodes)
{
    if (pFailCodes)
        std::fill_n(pFailCodes, std::min<int64_t>(count, nMaxNum), accepted ? kAccessSuccess : kAccessOtherFailure);
}

void ReadFailCodes(const Value& detail, int32_t nMaxNum, AccessFailCode* pFailCodes)
{
    Read(detail, AccessFailCodeInfo{.nMaxNum = nMaxNum, .pFailCodes = pFailCodes});
}

void ReadFailCodeOfEach(const Value& detail, const char* records, int32_t nMaxNum, AccessFailCode* pFailCodes)
{
    const int64_t listed = detail[records].isArray() ? detail[records].size() : 0;
    for (int32_t i = 0; pFailCodes && i < nMaxNum && i < listed; ++i) Read(detail["FailCodes"][i], pFailCodes[i]);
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
        io("UserIDList", List{users.nUserNum, users.szUserIDsEx, NegativeIsNone});
    else
        io("UserIDList", List{users.nUserNum, users.szUserIDs, NegativeIsNone});
}

bool PackUserIDList(const AccessUserIDListParam& users, Value& params)
{
    return PackRecord(&users, params);
}

void Fields(Io& io, AccessUserFindCondition& condition)
{
    io.At("Condition").IfSet("UserID", condition.szUserID);  // null: all
}

void Fields(Io& io, AccessFingerprintInfo& finger)
{
    if (!io.Has()) return;
    io("UserID", ShortOrLong{finger.szUserID, finger.szUserIDEx, finger.bUserIDEx});
    Io packet = io.At("FingerprintPacket");
    packet("Length", finger.nPacketLen)("Count", finger.nPacketNum)("DuressIndex", finger.nDuressIndex);
}

bool PackAccessFingerprintInfo(const AccessFingerprintInfo& finger, Value& obj)
{
    return PackRecord(&finger, obj);
}

bool ParseAccessFingerprintInfo(const Value& obj, AccessFingerprintInfo& finger)
{
    return ParseRecord(obj, &finger);
}

}  // namespace kt::access
