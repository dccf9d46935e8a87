// The irises that an access controller keeps.
#pragma once

#include "ktprotocolstack/access/AccessService.h"

namespace kt::access {

struct AccessIrisImageInfo
{
    uint32_t nType;
    int32_t nPhotoDataLen;
    uint8_t* pPhotoData;
    char szPhotoUrl[512];
    uint8_t* pEigenValue;
    int32_t nEigenValueLen;
    uint8_t byReserved[124];
};
void Fields(Io& io, AccessIrisImageInfo& r);

struct AccessIrisDataInfo
{
    AccessIrisImageInfo stuIrisInfo[2];
    int32_t nIrisInfoNum;
    uint8_t byReserved[124];
};
void Fields(Io& io, AccessIrisDataInfo& r);

struct AccessIrisUserInfo
{
    char szUserID[32];
    AccessIrisDataInfo stuIrisData[5];
    int32_t nIrisDataNum;
    uint8_t byReserved[124];
};
void Fields(Io& io, AccessIrisUserInfo& r);

struct AccessIrisListParam
{
    uint32_t dwSize = sizeof(AccessIrisListParam);
    int32_t nUserNum;
    AccessIrisUserInfo stuUsers[10];
};
static_assert(sizeof(AccessIrisListParam) == 74408);
void Fields(Io& io, AccessIrisListParam& r);

struct AccessIrisRemoveParam
{
    uint32_t dwSize = sizeof(AccessIrisRemoveParam);
    int32_t nUserNum;
    char szUserIDs[10][32];
};
static_assert(sizeof(AccessIrisRemoveParam) == 328);
void Fields(Io& io, AccessIrisRemoveParam& r);

enum AccessIrisFailCode : int32_t  // those of AccessFailCode, and these ten
{
};
inline constexpr FailCodeRun kAccessIrisFailCodes[] = {{0x80000092, 1, 52}, {0x8000048a, 1, 53}, {0x800004b9, 8, 54}};
AccessIrisFailCode ConvertIrisFailCode(int32_t errorCode);
void Convert(Io& at, AccessIrisFailCode& code);  // from the device's code

struct AccessIrisFailInfo
{
    uint32_t dwSize = sizeof(AccessIrisFailInfo);
    int32_t nFailCount;
    AccessIrisFailCode nFailCodes[10];
};
static_assert(sizeof(AccessIrisFailInfo) == 48);
void Fields(Io& io, AccessIrisFailInfo& r);
// Users of a refusal for whom the device gives no code have failed as well.
void AddUntoldFailures(const Value& detail, int32_t users, AccessIrisFailInfo& r);

// Until the device accepts the request, `out` says that all users have failed, or which of them.
template <Literal method, class In>
class IrisRequest : public Request<method, In, AccessIrisFailInfo>
{
public:
    char* Serialize(int* outLen) override
    {
        this->out = {};
        AddUntoldFailures(Value::null, this->in.nUserNum, this->out);
        return Request<method, In, AccessIrisFailInfo>::Serialize(outLen);
    }

protected:
    bool ParseResult(const Value& answer) override
    {
        if (answer["result"].asBool()) return this->ReadOut(Value::null);
        const Value& detail = answer["error"]["detail"];
        const bool read = this->ReadOut(detail);
        AddUntoldFailures(detail, this->in.nUserNum, this->out);
        return read;
    }
};

using CReqMultiInsertAccessIris = IrisRequest<"AccessIris.insertMulti", AccessIrisListParam>;
using CReqMultiUpdateAccessIris = IrisRequest<"AccessIris.updateMulti", AccessIrisListParam>;
using CReqMultiRemoveAccessIris = Targeted<IrisRequest<"AccessIris.removeMulti", AccessIrisRemoveParam>>;
using CReqRemoveAllAccessIris = Request<"AccessIris.removeAll">;

}  // namespace kt::access
