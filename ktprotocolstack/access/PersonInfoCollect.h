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
using CAttachPersonInfoCollect =
    Attach<"PersonInfoCollect.attach", "client.notifyPersonInfo", PersonInfoCollectNotifyInfo, None, Proc::None,
           ObjectAlways, PlainRefusal, MemoryError, NeedsSid, ComparesSid>;
using CDetachPersonInfoCollect = Detach<"PersonInfoCollect.detach", Answer::Result, ObjectAlways>;

}  // namespace kt::access
