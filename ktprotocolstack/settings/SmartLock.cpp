#include "ktprotocolstack/settings/SmartLock.h"

#include <algorithm>
#include <iterator>

#include "Utils/JsonText.h"
#include "ktprotocolstack/base/Time.h"

using namespace Qorlix::Json;

static void Fields(Io& io, QX_SmartLockCard& card)
{
    io("Type", card.nType)("Index", card.nIndex)("CardNo", card.szCardNo)("CardType", card.nCardType);
}

static void Fields(Io& io, QX_SmartLockPassword& password)
{
    io("Type", password.nType)("Index", password.nIndex);
    io("Password", password.szPassword)("UseTime", password.nUseTime);
}

static void Fields(Io& io, QX_SmartLockFingerprint& finger)
{
    io("Type", finger.nType)("Index", finger.nIndex);
    if (io.reads || !finger.pData) return;
    Value& data = io.Out()["FingerprintData"] = "";
    if (finger.nDataLen > 0) Qorlix::Utils::SetJsonBase64Data(data, finger.pData, finger.nDataLen);
}

void Fields(Io& io, QX_SmartLockUserInfo& user)
{
    io("TaskID", user.nTaskID)("SN", user.szSN);
    Io credential = io.At("CredentialInfo");
    credential("CredentialHolder", user.szCredentialHolder)("Name", user.szUserName);
    credential("ValidDateStart", user.stuValidDateStart)("ValidDateEnd", user.stuValidDateEnd);
    Io method = io.At("MethodInfo");
    method("CardInfo", List{user.nCardNum, user.stuCards, NullWhenEmpty});
    method("PwdInfo", List{user.nPasswordNum, user.stuPasswords, NullWhenEmpty});
    method("FPInfo", List{user.nFingerprintNum, user.stuFingerprints, NullWhenEmpty});
}

void Fields(Io& io, QX_SmartLockRemoveInfo& credential)
{
    io("TaskID", credential.nTaskID)("SN", credential.szSN)("Type", credential.nCredentialType);
    io("CredentialHolder", credential.szCredentialHolder)("Index", credential.nIndex);
}

void Fields(Io& io, QX_SelectLockParam& locks)
{
    io("channel", List{locks.nChannelNum, locks.nChannels, NegativeIsNone});
}

namespace kt::settings {

bool PackSmartLockUpdateUserParams(const QX_SmartLockUserInfo* in, Value& params)
{
    const auto* fingers = in->stuFingerprints;
    const size_t count = std::min<size_t>(uint32_t(in->nFingerprintNum), std::size(in->stuFingerprints));
    if (std::any_of(fingers, fingers + count, [](auto& finger) { return finger.pData && finger.nDataLen < 0; }))
        return false;
    Write(params, *in);
    return true;
}

}  // namespace kt::settings
