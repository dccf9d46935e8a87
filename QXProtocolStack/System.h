// Requests that belong to no single service: opening and releasing a remote instance, what a device offers, and an
// application's own JSON text.
#pragma once

#include <string>

#include "QXProtocolStack/Request.h"
#include "api/QorlixLive.h"
#include "api/QorlixSession.h"
#include "api/QorlixState.h"

namespace QX_QORLIX {

// Opens a service by the name of its ".factory.instance" method. Only the two video services want a channel.
class CReqInstance : public InstanceRequest
{
public:
    using InstanceRequest::InstanceRequest;
    void SetChannel(int channel) { m_channel = channel; }

protected:
    bool PackParams(Value& root) override;

private:
    int m_channel = -1;
};

class CReqDestroy : public Request<"">
{
public:
    explicit CReqDestroy(const char* method) { SetMethod(method); }
};

// The methods of one service: out.value.
class CReqListMethod : public Request<"", None, Member<"method", TextList>>
{
public:
    explicit CReqListMethod(const char* method) { SetMethod(method); }
};

// The same, but an answer without a list is a failure.
class CReqGetAllMethodList : public CReqListMethod
{
public:
    using CReqListMethod::CReqListMethod;

protected:
    int ParseResult(Value& root) override;
};

using CReqSystemListMethod = Request<"system.listMethod", None, Member<"method", TextList>>;
using CReqListService = Request<"system.listService", None, Member<"service", TextList>>;

struct APIVersion
{
    std::string strVersion;  // "1.0.0" when the device does not report it
};
void Fields(Io& io, APIVersion& version);
using CReqGetAPIVersion = Request<"system.getAPIVersion", None, APIVersion>;

// The caller's own request. The answer is in the caller's buffer even when the device refuses.
class CReqTransmit : public IPDU
{
public:
    CReqTransmit() : IPDU("") {}
    void SetParams(const QX_TransmitInParam* in, const QX_TransmitOutParam* out);
    const QX_TransmitOutParam* GetOutParam() const { return &m_out; }

    char* Serialize(int* outLen) override;
    int Deserialize(const char* text, int len) override;
    int DeserializeWithBinary(const char* data, int jsonLen, int binLen) override;

private:
    bool m_parsed = false;
    Value m_request;
    QX_TransmitOutParam m_out{};
};

using CReqRealPlayStart = Request<"", None, None, QX_ERROR_ANSWER>;

void CopyTransmitInParam(const QX_TransmitInParam* from, QX_TransmitInParam* to);
void CopyTransmitOutParam(const QX_TransmitOutParam* from, QX_TransmitOutParam* to);
void CopyRealPlayParam(const QX_RealPlayParam* from, QX_RealPlayParam* to);
void CopyServiceName(const QX_ServiceInfo* from, QX_ServiceInfo* to);
void CopyServiceList(const QX_ServiceListInfo* from, QX_ServiceListInfo* to);
void CopyVersionStrings(const QX_DeviceIdentityInfo* from, QX_DeviceIdentityInfo* to);

}  // namespace QX_QORLIX
