// The fingerprints that an access controller keeps: how many each user has. The prints themselves travel elsewhere.
#pragma once

#include "ktprotocolstack/access/AccessService.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::access {

struct AccessFingerprintListParam
{
    uint32_t dwSize = sizeof(AccessFingerprintListParam);
    int32_t nNum;
    AccessFingerprintInfo* pstuFingerprints;  // allocated by the caller
};
bool Fields(Io& io, AccessFingerprintListParam& r);  // false: a null pointer with a count above 0

struct AccessFingerprintGetParam
{
    uint32_t dwSize = sizeof(AccessFingerprintGetParam);
    char szUserID[32];
    char szUserIDEx[128];
    BOOL bUserIDEx;
};
static_assert(sizeof(AccessFingerprintGetParam) == 168);
void Fields(Io& io, AccessFingerprintGetParam& r);

struct AccessFingerprintGetInfo
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(AccessFingerprintGetInfo);
    int32_t nPacketNum;
    int32_t nPacketLen;
    int32_t nDuressIndex;
    int32_t nBufLen;
    int32_t nRetLen;
    uint8_t* pBuf;  // not filled: the fingerprints lie behind the answer's text
    DateTime stuUpdateTime;
};
static_assert(sizeof(AccessFingerprintGetInfo) == 56);
void Fields(Io& io, AccessFingerprintGetInfo& r);

template <class Base>
class FingerprintRequest : public Base
{
public:
    uint32_t nErrCode = 0;  // the device's own code of a refusal

protected:
    bool ParseResult(const Value& answer) override
    {
        nErrCode = answer["error"]["code"].asUInt();
        return Base::ParseResult(answer);
    }
};

using CReqFingerPrintServiceInsert =
    FingerprintRequest<BatchRequest<"AccessFingerprint.insertMulti", AccessFingerprintListParam>>;
using CReqFingerPrintServiceGet =
    FingerprintRequest<AccessRequest<"AccessFingerprint.get", AccessFingerprintGetParam, AccessFingerprintGetInfo>>;
using CReqFingerPrintServiceUpdate =
    FingerprintRequest<BatchRequest<"AccessFingerprint.updateMulti", AccessFingerprintListParam>>;
using CReqFingerPrintServiceRemove =
    FingerprintRequest<RemoveRequest<"AccessFingerprint.removeMulti", AccessUserIDListParam>>;
using CReqFingerPrintServiceClear = AccessRequest<"AccessFingerprint.removeAll">;

}  // namespace kt::access
