#include "QXProtocolStack/System.h"

#include <cstring>

#include "Json/Reader.h"
#include "QXProtocolStack/CopiedParts.h"
#include "QXProtocolStack/GlobalTime.h"
#include "Utils/Log.h"
#include "Utils/Text.h"

namespace QX_QORLIX {

bool CReqInstance::PackParams(Value& root)
{
    if (CompareStringNoCase(GetMethod(), "devVideoInput.factory.instance") == 0 ||
        CompareStringNoCase(GetMethod(), "devVideoAnalyse.factory.instance") == 0) {
        root["params"]["channel"] = m_channel;
    }
    return true;
}

int CReqGetAllMethodList::ParseResult(Value& root)
{
    const Value& methods = std::as_const(root)["params"]["method"];
    return !methods.isNull() && methods.isArray() ? CReqListMethod::ParseResult(root) : -1;
}

void Fields(Io& io, APIVersion& version)
{
    const Value& numbers = io.In()["version"];
    version.strVersion = "1.0.0";
    if (!numbers.isArray() || numbers.size() < 3) return;
    // The device names the main number last.
    char text[40];
    FormatToBuffer(text, sizeof(text), "%u.%u.%u", numbers[1].asUInt(), numbers[2].asUInt(), numbers[0].asUInt());
    version.strVersion = text;
}

void CReqTransmit::SetParams(const QX_TransmitInParam* in, const QX_TransmitOutParam* out)
{
    m_out = *out;
    const char* text = in->pInJsonBuffer;
    m_parsed =
        text && in->nInJsonBufferSize > 0 && Reader().parse(text, text + in->nInJsonBufferSize, m_request, false);
    // The method decides whether the request has to be encrypted.
    if (m_parsed) SetMethod(std::as_const(m_request)["method"].asCString());
}

char* CReqTransmit::Serialize(int* outLen)
{
    *outLen = 0;
    if (!m_parsed) return LOG_FAIL(nullptr, "Failed To Parse Input Json.");
    m_request["session"] = m_info.session;
    m_request["id"] = m_info.id;
    return NewText(m_request.toCompactString(), outLen);
}

int CReqTransmit::Deserialize(const char* text, int len)
{
    return DeserializeWithBinary(text, len, 0);
}

int CReqTransmit::DeserializeWithBinary(const char* data, int jsonLen, int binLen)
{
    const int64_t length = int64_t{jsonLen} + binLen;
    if (length > m_out.nOutBufferSize || !m_out.pOutBuffer) {
        return LOG_FAIL(QX_ERROR_ANSWER, "(nJsonLen + nBinaryLen):%lld > nOutBufferSize:%d",
                        static_cast<long long>(length), m_out.nOutBufferSize);
    }
    std::memcpy(m_out.pOutBuffer, data, size_t(length));
    m_out.nOutJsonLength = jsonLen;
    m_out.nOutBinaryLength = binLen;
    Value root;
    if (!Reader().parse(data, data + jsonLen, root, false)) return LOG_FAIL(QX_ERROR_ANSWER, "Failed to Parse.");
    return std::as_const(root)["result"].asBool() ? 0 : QX_ERROR_ANSWER;
}

void CopyTransmitInParam(const QX_TransmitInParam* from, QX_TransmitInParam* to)
{
    using T = QX_TransmitInParam;
    CopyFields(from, to, &T::pInJsonBuffer, &T::nInJsonBufferSize, &T::pInBinary, &T::nInBinaryLength, &T::bSecure);
}

void CopyTransmitOutParam(const QX_TransmitOutParam* from, QX_TransmitOutParam* to)
{
    using T = QX_TransmitOutParam;
    CopyFields(from, to, &T::pOutBuffer, &T::nOutBufferSize, &T::nOutJsonLength, &T::nOutBinaryLength);
}

void CopyRealPlayParam(const QX_RealPlayParam* from, QX_RealPlayParam* to)
{
    using T = QX_RealPlayParam;
    CopyFields(from, to, &T::pUrl, &T::cbRealData, &T::dwUser, &T::hWnd, ElementOf<0>(&T::dwReserved),
               ElementOf<1>(&T::dwReserved));
}

void CopyServiceName(const QX_ServiceInfo* from, QX_ServiceInfo* to)
{
    CopyFields(from, to, &QX_ServiceInfo::szName);
}

void CopyServiceList(const QX_ServiceListInfo* from, QX_ServiceListInfo* to)
{
    using T = QX_ServiceListInfo;
    CopyFields(from, to, &T::nServiceNum, Entries(&T::stuServices, CopyServiceName));
}

void CopyVersionStrings(const QX_DeviceIdentityInfo* from, QX_DeviceIdentityInfo* to)
{
    using T = QX_DeviceIdentityInfo;
    CopyFields(from, to, &T::szSerialNo, &T::szDeviceType, &T::szAPIVersion, &T::szSoftwareVersion,
               &T::szHardwareVersion, &T::szWebVersion, Nested(&T::stuBuildDate, CopyInnerTimeInfo));
}

}  // namespace QX_QORLIX
