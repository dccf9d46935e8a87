// The wireless accessories of a device: keypads, detectors, remote controls, smart locks.
#pragma once

#include <algorithm>
#include <vector>

#include "QXProtocolStack/Request.h"
#include "api/QorlixWireless.h"

void InitRecord(QX_WirelessDeviceParam& param);
void Fields(Qorlix::Json::Io& io, QX_WirelessDeviceInfo& device);
void Fields(Qorlix::Json::Io& io, QX_WirelessDeviceParam& param);
void Fields(Qorlix::Json::Io& io, QX_WirelessDeviceRemoveParam& device);
void Fields(Qorlix::Json::Io& io, QX_WirelessCodeIDNumInfo& number);
void Fields(Qorlix::Json::Io& io, QX_WirelessDeviceListParam& page);
void Fields(Qorlix::Json::Io& io, QX_WirelessDeviceSignalInfo& signal);
void Fields(Qorlix::Json::Io& io, QX_WirelessCapsParam& query);
void Fields(Qorlix::Json::Io& io, QX_WirelessCapsInfo& caps);

namespace QX_QORLIX {

using CReqLowRateWPANInstance = Instance<"LowRateWPAN.factory.instance">;
using CReqLowRateWPANDestroy = Request<"LowRateWPAN.destroy">;

// ---- changing the list ----

class CReqLowRateWPANAdd : public Request<"LowRateWPAN.add", QX_WirelessDeviceParam>
{
protected:
    bool PackParams(Value& root) override;
};

class CReqLowRateWPANModify : public Request<"LowRateWPAN.modify", QX_WirelessDeviceParam>
{
protected:
    bool PackParams(Value& root) override;
};

using CReqLowRateWPANRemove = Request<"LowRateWPAN.remove", QX_WirelessDeviceRemoveParam>;
using CReqLowRateWPANRemoveAll = Request<"LowRateWPAN.removeAll">;

// ---- reading it ----

using CReqLowRateWPANCodeIDNum = Request<"LowRateWPAN.getCodeIDNum", None, QX_WirelessCodeIDNumInfo>;

// out.value: at most in.nWantedNum records. in.nReturnedNum receives how many the device has sent, which may be more;
// it is unchanged if the answer has no list.
template <Literal method, class Record>
class WirelessPage : public Request<method, QX_WirelessDeviceListParam, Member<"info", std::vector<Record>>>
{
protected:
    int ParseResult(Value& root) override
    {
        const int status = WirelessPage::Request::ParseResult(root);
        auto& records = this->out.value;
        if (status == 0 && std::as_const(root)["params"]["info"].type() == arrayValue) {
            this->in.nReturnedNum = int32_t(records.size());
            records.resize(std::min(records.size(), size_t(std::max(this->in.nWantedNum, 0))));
        }
        return status;
    }
};
using CReqLowRateWPANCodeIDList = WirelessPage<"LowRateWPAN.getCodeIDList", QX_WirelessDeviceInfo>;
using CReqLowRateWPANGetWirelessDevSignal =
    WirelessPage<"LowRateWPAN.getWirelessDevSignal", QX_WirelessDeviceSignalInfo>;

// ---- notifications of changes ----

struct WirelessNotice
{
    uint32_t nSID;
    QX_WirelessDeviceInfo stuDevice{sizeof(QX_WirelessDeviceInfo)};
    int32_t emError;  // QX_WIRELESS_ERROR_…
};
void Fields(Io& io, WirelessNotice& notice);

// Reads the answer, which has only the SID, and, each with a request of its own, the notifications that follow:
// "client.notifyLowRateWPAN".
class CReqLowRateWPANAttach : public Request<"LowRateWPAN.attach", None, WirelessNotice>
{
protected:
    int ParseResult(Value& root) override;
};

using CReqLowRateWPANDetach = Request<"LowRateWPAN.detach", Member<"SID", uint32_t>>;

// ---- what smart locks can hold ----

class CReqLowRateWPANGetCaps : public Request<"LowRateWPAN.getCaps", QX_WirelessCapsParam, QX_WirelessCapsInfo>
{
protected:
    int ParseResult(Value& root) override;
};

void CopyWirelessDeviceInfo(const QX_WirelessDeviceInfo* from, QX_WirelessDeviceInfo* to);
void CopyWirelessDeviceParam(const QX_WirelessDeviceParam* from, QX_WirelessDeviceParam* to);
void CopyWirelessDeviceRemoveParam(const QX_WirelessDeviceRemoveParam* from, QX_WirelessDeviceRemoveParam* to);
void CopyWirelessCodeIDNumInfo(const QX_WirelessCodeIDNumInfo* from, QX_WirelessCodeIDNumInfo* to);
void CopyWirelessDeviceListParam(const QX_WirelessDeviceListParam* from, QX_WirelessDeviceListParam* to);
void CopyWirelessDeviceSignalInfo(const QX_WirelessDeviceSignalInfo* from, QX_WirelessDeviceSignalInfo* to);
void CopyWpanAttachParam(const QX_WpanAttachParam* from, QX_WpanAttachParam* to);

}  // namespace QX_QORLIX
