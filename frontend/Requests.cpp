// How a request travels: its text, encrypted where it has to be, its packets, and the way back of the answer.
#include <algorithm>
#include <cstring>
#include <span>

#include "Json/Reader.h"
#include "QXProtocolStack/Security.h"
#include "Utils/Guarded.h"
#include "Utils/KeyMaterial.h"
#include "Utils/Log.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Operate.h"
#include "frontend/TcpSocket.h"

namespace QX_QORLIX {

// These carry cards, passwords and the like, and are encrypted if the device supports that.
static constexpr std::string_view kSecureMethods[] = {
    "RecordUpdater.insert",   "RecordUpdater.update",  "RecordUpdater.insertEx",
    "RecordUpdater.updateEx", "RecordUpdater.get",     "RecordUpdater.getEx",
    "RecordUpdater.remove",   "RecordUpdater.clear",   "RecordFinder.startFind",
    "RecordFinder.doFind",    "RecordFinder.stopFind", "accessControlManager.setQRCodeDecodeInfo",
    "SmartLock.updateUser",
};

// These may be of any length, and take as long as they need.
static constexpr std::string_view kFileMethods[] = {"FileManager.uploadFile", "FileManager.downloadFile"};

std::unique_ptr<CCryptoUtil> CDeviceFunMdl::PrepareCipher(CDevice* device, SecureKeyMaterial* keys, int waitTime)
{
    *keys = device->GetSecureKeys();
    if (keys->modulus.empty()) {
        CReqPublicKey request;
        if (RunRequest(device, request, waitTime) != QX_OK) return nullptr;
        request.GetKeyInfo(&keys->modulus, &keys->exponent, &keys->flags, &keys->type);
    }
    // The encrypted key has the length that was chosen then: another length needs a new one.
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

std::string CDeviceFunMdl::PackSecureEnvelope(CDevice* device, unsigned requestId, const std::string& text,
                                              SecureKeyMaterial& keys, CCryptoUtil& cipher, EnvelopeKind kind,
                                              int binFlag)
{
    EncryptResult sealed;
    if (!cipher.Encrypt("[" + text + "]", keys.modulus, keys.exponent, &sealed)) return {};
    Value root;
    root["method"] = kind == EnvelopeKind::Binary ? "system.binarySec" : "system.multiSec";
    if (kind == EnvelopeKind::Binary) root["binFlag"] = binFlag;
    root["params"]["salt"] = sealed.strSalt;
    root["params"]["cipher"] = sealed.strCipher;
    root["params"]["content"] = sealed.strContent;
    root["session"] = device->GetSessionId();
    root["id"] = requestId;
    keys.sealedKey = sealed.strSalt;
    device->SetSecureKeys(keys);
    return root.toCompactString();
}

// Logs the device's error code if its answer is a refusal, but nothing of the request, which may hold secrets.
static int LogRefusal(int status, const CDevice& device, const IPDU& request, const char* answer, int length)
{
    if (status == QX_OK) return status;
    WithinAllowance([&] {
        Value root;
        if (!Reader().parse(answer, answer + length, root, false) || std::as_const(root)["result"].asBool()) return;
        LOG_ERROR("%s: result error. The code of %s:%d is 0x%08x", request.GetMethod(), device.GetIp().c_str(),
                  device.GetPort(), uint32_t(std::as_const(root)["error"]["code"].asInt64()));
    });
    return status;
}

int CDeviceFunMdl::UnpackSecureEnvelope(const CDevice& device, const Answer& answer, IPDU& request, CCryptoUtil& cipher)
{
    Value root;
    const char* text = answer.data.c_str();
    if (!Reader().parse(text, text + answer.jsonLength, root))
        return LOG_FAIL(QX_ERROR_SECURE_ANSWER, "%s: the envelope cannot be read", request.GetMethod());
    const Value& params = std::as_const(root)["params"];
    if (params.isNull())  // a refusal is not encrypted
        return LogRefusal(request.Deserialize(text, answer.jsonLength), device, request, text, answer.jsonLength);
    std::string plain;
    if (!cipher.Decrypt(params["content"].asString(), &plain))
        return LOG_FAIL(QX_ERROR_DECRYPT, "%s: the envelope cannot be opened", request.GetMethod());
    Value answers;
    if (!Reader().parse(plain, answers))
        return LOG_FAIL(QX_ERROR_FAILED, "%s: the envelope holds no answer", request.GetMethod());
    std::string inner = std::as_const(answers)[0u].toCompactString();
    const int jsonLength = int(inner.size());
    inner.append(answer.data, answer.jsonLength);
    const int status = answer.binaryLength == 0
                           ? request.Deserialize(inner.c_str(), jsonLength)
                           : request.DeserializeWithBinary(inner.c_str(), jsonLength, answer.binaryLength);
    return LogRefusal(status, device, request, inner.c_str(), jsonLength);
}

static bool IsAmong(std::span<const std::string_view> methods, std::string_view method)
{
    return std::find(methods.begin(), methods.end(), method) != methods.end();
}

static COperate::Done TakeLate(IPDU& request)
{
    if (!request.whenLate) return nullptr;
    const RequestInfo info{request.GetSession(), request.GetId(), request.GetObject()};
    return [info, late = std::exchange(request.whenLate, nullptr)](const Answer& answer) {
        if (answer.status == QX_OK) late(info, answer.data.c_str(), answer.jsonLength);
    };
}

// Gives how much of what was sent before this call has reached the device.
static Delivered WatchDelivery(CTcpSocket& socket)
{
    const auto [delivered, pending] = socket.GetProgress();
    return [&socket, end = delivered + pending] { return std::min(end, socket.GetProgress().delivered); };
}

// `parse` is called with an answer that is not encrypted.
int CDeviceFunMdl::Exchange(CDevice* device, IPDU& request, const Terms& terms, const Parse& parse)
{
    if (!device || request.GetId() == 0) return QX_ERROR_FAILED;
    const char* const method = request.GetMethod();
    int length = 0;
    const std::unique_ptr<char[]> written(request.Serialize(&length));
    if (!written) return LOG_FAIL(QX_ERROR_FAILED, "%s cannot be written", method);
    std::string_view text(written.get(), size_t(length));

    std::unique_ptr<CCryptoUtil> cipher;
    std::string envelope;
    if (terms.secure && IsAmong(kSecureMethods, method)) {
        // Only if the device says that it does not support it, secrets go out in clear.
        const int offer = CheckMethod(device, "system.multiSec", terms.waitTime);
        if (offer != QX_ERROR_NOT_SUPPORTED) {
            SecureKeyMaterial keys;
            if (offer == QX_OK) cipher = PrepareCipher(device, &keys, terms.waitTime);
            if (cipher) envelope = PackSecureEnvelope(device, request.GetId(), std::string(text), keys, *cipher);
            if (envelope.empty()) return LOG_FAIL(QX_ERROR_ENCRYPT, "Encrypt data error");
            text = envelope;
        }
    }

    using std::chrono::milliseconds;
    const bool file = IsAmong(kFileMethods, method);
    const milliseconds time(terms.waitTime > 0 ? terms.waitTime : GetNetworkParam().nWaitTime);
    const auto deadline = COperate::Clock::now() + time;
    // A log-out or clean-up waits for this call, and a very slow file would delay it without end.
    const Patience wanted = file ? [=, this] { return m_open && IsListed(device->handle); } : Patience();
    CTcpSocket& socket = device->GetSocket();
    // A file has that time again whenever the device has taken some of it.
    const Patience sending = [&, end = deadline, taken = uint64_t{0}]() mutable {
        const auto now = COperate::Clock::now();
        if (!wanted) return now < deadline;
        const uint64_t before = std::exchange(taken, socket.GetProgress().delivered);
        if (taken != before) end = now + time;
        return now < deadline || (now < end && wanted());
    };
    const size_t largest = file ? CMessage::kLargest : std::max(COperate::kLargestAnswer, terms.room);

    const auto operate = std::make_shared<COperate>(largest);
    operate->WhenLate(TakeLate(request));
    if (!device->StartOperate(operate, request.GetId(), text, terms.binary, sending)) {
        return LOG_FAIL(QX_ERROR_SEND, "%s cannot be sent to %s:%d", method, device->GetIp().c_str(),
                        device->GetPort());
    }
    const milliseconds rest = file ? time : std::chrono::ceil<milliseconds>(deadline - COperate::Clock::now());
    Answer answer = operate->Wait(int(rest.count()), wanted, file ? WatchDelivery(socket) : nullptr);
    // A request that is reported as failed must not be sent later: it might open a door.
    if (answer.status == QX_ERROR_TIMEOUT && socket.Withdraw(int(request.GetId()))) answer.status = QX_ERROR_SEND;
    device->EndOperate(request.GetId());
    if (answer.status != QX_OK)
        return LOG_FAIL(answer.status, "%s: no answer from %s:%d, 0x%08x", method, device->GetIp().c_str(),
                        device->GetPort(), unsigned(answer.status));
    const int status = cipher ? UnpackSecureEnvelope(*device, answer, request, *cipher)
                              : LogRefusal(parse(answer), *device, request, answer.data.c_str(), answer.jsonLength);
    if (status == QX_OK) device->OnAccepted();
    return status;
}

int CDeviceFunMdl::ExchangeWithBinary(CDevice* device, IPDU& request, const Terms& terms)
{
    return Exchange(device, request, terms, [&](const Answer& answer) {
        return request.DeserializeWithBinary(answer.data.c_str(), answer.jsonLength, answer.binaryLength);
    });
}

static std::string_view Binary(const char* data, int length)
{
    return data && length > 0 ? std::string_view(data, length) : std::string_view();
}

int CDeviceFunMdl::SendAndWait(CDevice* device, IPDU& request, int waitTime, const char* binary, int binaryLength)
{
    return Exchange(device, request, {waitTime, Binary(binary, binaryLength), true}, [&](const Answer& answer) {
        return request.Deserialize(answer.data.c_str(), int(answer.data.size()));
    });
}

int CDeviceFunMdl::SendAndWaitWithBinary(CDevice* device, IPDU& request, int waitTime, const char* binary,
                                         int binaryLength, bool secure)
{
    return ExchangeWithBinary(device, request, {waitTime, Binary(binary, binaryLength), secure});
}

int CDeviceFunMdl::SendAndCopyAnswer(CDevice* device, IPDU& request, char* buffer, int size, int waitTime,
                                     const char* binary, int binaryLength)
{
    if (size <= 0 || !buffer) return QX_ERROR_PARAMETER;
    const Terms terms{waitTime, Binary(binary, binaryLength), false, size_t(size)};
    return Exchange(device, request, terms, [&](const Answer& answer) -> int {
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
    const Terms terms{waitTime, Binary(binary, binaryLength), false, size_t(size)};
    return Exchange(device, request, terms, [&](const Answer& answer) -> int {
        const int status = request.Deserialize(answer.data.c_str(), answer.jsonLength);
        if (status < 0) return status;
        const size_t count = size > 0 ? answer.data.copy(buffer, size, answer.jsonLength) : 0;
        if (count < size_t(size)) std::memset(buffer + count, 0, size - count);
        if (copied) *copied = int(count);
        return QX_OK;
    });
}

void CDeviceFunMdl::SendWithCallback(CDevice* device, std::unique_ptr<IPDU> request, int waitTime, RequestDone done,
                                     const char* binary, int binaryLength)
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
        [shared, done, device](const Answer& answer) {  // the device ends it
            int status = answer.status;
            const auto parse = [&] { status = shared->Deserialize(answer.data.c_str(), int(answer.data.size())); };
            if (status != QX_OK) {
                LOG_ERROR("%s: no answer from %s:%d, 0x%08x", shared->GetMethod(), device->GetIp().c_str(),
                          device->GetPort(), unsigned(status));
            } else {
                if (!KTTools::Guarded("Reading an answer", parse)) status = QX_ERROR_MEMORY;
                LogRefusal(status, *device, *shared, answer.data.c_str(), answer.jsonLength);
                if (status == QX_OK) device->OnAccepted();
            }
            done(status, *shared);
        },
        deadline);
    operate->WhenLate(TakeLate(*shared));
    const Patience sending = [&] { return COperate::Clock::now() < deadline; };
    device->StartOperate(operate, shared->GetId(), {text.get(), size_t(length)}, Binary(binary, binaryLength), sending);
}

void CDeviceFunMdl::SendOnly(CDevice* device, IPDU& request)
{
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    if (text) device->Send(request.GetId(), {text.get(), size_t(length)}, {});
}

}  // namespace QX_QORLIX
