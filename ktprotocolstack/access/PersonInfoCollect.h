// Watching a terminal that collects faces, passwords, cards and fingerprints of persons.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::access {

struct PersonFingerprintInfo
{
    uint32_t nIndex;
    char szFingerprintData[2048];
    uint8_t byReserved[256];
};
void Fields(Io& io, PersonFingerprintInfo& r);

struct PersonInfoCollectNotifyInfo
{
    uint32_t nSID;
    uint32_t nPicLength;
    char szUserID[32];
    int32_t nFaceDataNum;
    char szFaceData[20][2048];
    char szPassword[64];
    char szCardNo[32];
    char szCardName[32];
    int32_t nFingerprintNum;
    PersonFingerprintInfo stuFingerprint[10];
    uint8_t byReserved[2048];
};
void Fields(Io& io, PersonInfoCollectNotifyInfo& r);

// An answer without an SID is a bad one: nothing could end the subscription.
class CAttachPersonInfoCollect : public Attach<"PersonInfoCollect.attach", "client.notifyPersonInfo",
                                               PersonInfoCollectNotifyInfo, None, Proc::None>
{
protected:
    bool PackParams(Value& root) override
    {
        root["object"] = GetObject();  // also when it is 0
        return Attach::PackParams(root);
    }
    bool ParseResult(const Value& packet) override
    {
        return Attach::ParseResult(packet) && (IsNotified() || !packet["params"]["SID"].isNull());
    }
};
using CDetachPersonInfoCollect = Detach<"PersonInfoCollect.detach", Answer::Default, ObjectAlways>;

}  // namespace kt::access
