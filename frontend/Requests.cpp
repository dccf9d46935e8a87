// How a request travels: its text, encrypted where it has to be, its packets, and the way back of the answer.
#include <algorithm>
#include <cstring>

#include "Json/Reader.h"
#include "QXProtocolStack/Security.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Log.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Operate.h"

namespace QX_QORLIX {

// What these carry, such as cards and passwords, is encrypted wherever the device can open it.
static constexpr std::string_view kSecureMethods[] = {
    "RecordUpdater.insert",   "RecordUpdater.update",  "RecordUpdater.insertEx",
    "RecordUpdater.updateEx", "RecordUpdater.get",     "RecordUpdater.getEx",
    "RecordUpdater.remove",   "RecordUpdater.clear",   "RecordFinder.startFind",
    "RecordFinder.doFind",    "RecordFinder.stopFind", "accessControlManager.setQRCodeDecodeInfo",
    "SmartLock.updateUser",
};

static constexpr int kKeyWaitTime = 3000;

std::unique_ptr<CCryptoUtil> CDeviceFunMdl::PrepareCipher(CDevice* device, SecureKeys* keys)
{
    *keys = device->GetSecureKeys();
    if (keys->modulus.empty()) {
        CReqPublicKey request;
        if (RunRequest(device, request, kKeyWaitTime) != QX_OK) return nullptr;
        request.GetKeyInfo(&keys->modulus, &keys->exponent, &keys->flags, &keys->type);
    }
    // A sealed key is the part that was cut for one length: another length needs another one.
    const int choice = m_keyLengthChoice;
    if (keys->keyLengthChoice != choice) keys->sealedKey.clear();
    keys->keyLengthChoice = choice;

    auto cipher = CreateCryptoUtil(keys->type, keys->flags);
    if (!cipher) return nullptr;
    cipher->SetFlags(keys->flags);
    cipher->SetKey(CutKeyToCipherLength(keys->sessionKey, unsigned(keys->flags), choice));
    cipher->SetEncryptedKey(keys->sealedKey);
    return cipher;
}

// "" when the text cannot be encrypted.
std::string CDeviceFunMdl::PackSecureEnvelope(CDevice* device, const IPDU& request, const std::string& text,
                                              SecureKeys& keys, CCryptoUtil& cipher)
{
    EncryptResult sealed;
    if (!cipher.Encrypt("[" + text + "]", keys.modulus, keys.exponent, &sealed)) return {};
    Value root;
    root["method"] = "system.multiSec";
    root["params"]["salt"] = sealed.strSalt;
    root["params"]["cipher"] = sealed.strCipher;
    root["params"]["content"] = sealed.strContent;
    root["session"] = device->GetSessionId();
    root["id"] = request.GetId();
    keys.sealedKey = sealed.strSalt;
    device->SetSecureKeys(keys);
    return root.toCompactString();
}

// Puts the text that the envelope held in its place.
static int OpenSecureEnvelope(Answer& answer, CCryptoUtil& cipher)
{
    Value root;
    const char* text = answer.data.data();
    if (!Reader().parse(text, text + answer.jsonLength, root)) return QX_ERROR_SECURE_ANSWER;
    const Value& params = std::as_const(root)["params"];
    if (params.isNull()) return QX_OK;  // a refusal comes as it is
    std::string plain;
    if (!cipher.Decrypt(params["content"].asString(), &plain)) return QX_ERROR_DECRYPT;
    Value answers;
    if (!Reader().parse(plain, answers)) return QX_ERROR_FAILED;
    const std::string inner = std::as_const(answers)[0u].toCompactString();
    answer.data.replace(0, answer.jsonLength, inner);
    answer.jsonLength = int(inner.size());
    answer.sealed = true;
    return QX_OK;
}

template <class Parse>
int CDeviceFunMdl::Exchange(CDevice* device, IPDU& request, int waitTime, std::string_view binary, bool secure,
                            Parse&& parse)
{
    if (!device || request.GetId() == 0) return QX_ERROR_FAILED;
    const char* const method = request.GetMethod();
    std::string text;
    {
        int length = 0;
        const std::unique_ptr<char[]> written(request.Serialize(&length));
        if (!written) return LOG_FAIL(QX_ERROR_FAILED, "%s cannot be written", method);
        text.assign(written.get(), length);
    }

    std::unique_ptr<CCryptoUtil> cipher;
    if (secure && std::find(std::begin(kSecureMethods), std::end(kSecureMethods), request.GetMethod()) !=
                      std::end(kSecureMethods)) {
        const int offer = AskMethod(device, "system.multiSec", waitTime);
        if (offer != QX_ERROR_NOT_SUPPORTED) {
            SecureKeys keys;
            if (offer == QX_OK) cipher = PrepareCipher(device, &keys);
            if (cipher) text = PackSecureEnvelope(device, request, text, keys, *cipher);
            if (!cipher || text.empty()) return LOG_FAIL(QX_ERROR_ENCRYPT, "Encrypt data error");
        }
    }

    const auto operate = device->StartOperate(std::make_shared<COperate>(), request.GetId(), text, binary);
    if (!operate) return LOG_FAIL(QX_ERROR_SEND, "%s cannot be sent", method);
    Answer answer = operate->Wait(waitTime > 0 ? waitTime : GetNetworkParam().nWaitTime);
    device->EndOperate(request.GetId());
    if (answer.status == QX_OK && cipher) answer.status = OpenSecureEnvelope(answer, *cipher);
    if (answer.status != QX_OK)
        return LOG_FAIL(answer.status, "%s: no answer, 0x%08x", method, unsigned(answer.status));
    return parse(answer);
}

static std::string_view Binary(const char* data, int length)
{
    return data && length > 0 ? std::string_view(data, length) : std::string_view();
}

int CDeviceFunMdl::SendAndWait(CDevice* device, IPDU& request, int waitTime, const char* binary, int binaryLength)
{
    return Exchange(device, request, waitTime, Binary(binary, binaryLength), true, [&](const Answer& answer) {
        return request.Deserialize(answer.data.c_str(), int(answer.data.size()));
    });
}

int CDeviceFunMdl::SendAndWaitWithBinary(CDevice* device, IPDU& request, int waitTime, const char* binary,
                                         int binaryLength, bool secure)
{
    return Exchange(device, request, waitTime, Binary(binary, binaryLength), secure, [&](const Answer& answer) {
        if (answer.sealed && answer.binaryLength == 0)
            return request.Deserialize(answer.data.c_str(), answer.jsonLength);
        return request.DeserializeWithBinary(answer.data.c_str(), answer.jsonLength, answer.binaryLength);
    });
}

int CDeviceFunMdl::SendAndCopyAnswer(CDevice* device, IPDU& request, char* buffer, int size, int waitTime,
                                     const char* binary, int binaryLength)
{
    if (size <= 0 || !buffer) return QX_ERROR_PARAMETER;
    return Exchange(device, request, waitTime, Binary(binary, binaryLength), false, [&](const Answer& answer) {
        const int status = request.DeserializeWithBinary(answer.data.c_str(), answer.jsonLength, answer.binaryLength);
        if (status != QX_OK) return status;
        std::memset(buffer, 0, size);
        if (answer.data.size() >= size_t(size)) return QX_ERROR_BUFFER_TOO_SMALL;
        answer.data.copy(buffer, size);
        return QX_OK;
    });
}

int CDeviceFunMdl::SendAndCopyBinary(CDevice* device, IPDU& request, char* buffer, int size, int* copied, int waitTime,
                                     const char* binary, int binaryLength)
{
    if (size < 0 || (size > 0 && !buffer)) return QX_ERROR_PARAMETER;
    return Exchange(device, request, waitTime, Binary(binary, binaryLength), false, [&](const Answer& answer) {
        const int status = request.Deserialize(answer.data.c_str(), answer.jsonLength);
        if (status < 0) return status;
        const size_t count = size > 0 ? answer.data.copy(buffer, size, answer.jsonLength) : 0;
        if (count < size_t(size)) std::memset(buffer + count, 0, size - count);
        if (copied) *copied = int(count);
        return QX_OK;
    });
}

void CDeviceFunMdl::SendAsync(CDevice* device, std::unique_ptr<IPDU> request, int waitTime, RequestDone done)
{
    const std::shared_ptr<IPDU> shared = std::move(request);
    const auto deadline =
        COperate::Clock::now() + std::chrono::milliseconds(waitTime > 0 ? waitTime : GetNetworkParam().nWaitTime);
    int length = 0;
    const std::unique_ptr<char[]> text(shared->Serialize(&length));
    if (!text) {
        done(QX_ERROR_FAILED, *shared);
        return;
    }
    auto operate = std::make_shared<COperate>(
        [shared, done](const Answer& answer) {
            const int status = answer.status == QX_OK
                                   ? shared->Deserialize(answer.data.c_str(), int(answer.data.size()))
                                   : answer.status;
            done(status, *shared);
        },
        deadline);
    if (!device->StartOperate(operate, shared->GetId(), {text.get(), size_t(length)}, {})) operate->End(QX_ERROR_SEND);
}

void CDeviceFunMdl::SendOnly(CDevice* device, IPDU& request)
{
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    if (text) device->Send(request.GetId(), {text.get(), size_t(length)}, {});
}

}  // namespace QX_QORLIX
