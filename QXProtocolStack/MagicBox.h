// What the device is, and its power.
#pragma once

#include <string>

#include "QXProtocolStack/Request.h"
#include "api/QorlixSession.h"

namespace QX_QORLIX {

using CReqMagicBoxInstance = Instance<"magicBox.factory.instance">;
using CReqMagicBoxDestroy = Request<"magicBox.destroy">;
using CReqSystemInstance = CReqMagicBoxInstance;
using CReqSystemDestroy = CReqMagicBoxDestroy;
using CReqControlReboot = Request<"magicBox.reboot">;
using CReqControlShutdown = Request<"magicBox.shutdown">;

struct DeviceClassInfo
{
    int32_t emDeviceClass;  // QX_DEVICE_CLASS_...
};
void Fields(Io& io, DeviceClassInfo& info);
using CReqGetDeviceClass = Request<"magicBox.getDeviceClass", None, DeviceClassInfo>;

using CReqGetDeviceType = Request<"magicBox.getDeviceType", None, Member<"type", std::string>>;
using CReqGetDeviceSerial = Request<"magicBox.getSerialNo", None, Member<"sn", std::string>>;
using CReqGetHardwareVersion = Request<"magicBox.getHardwareVersion", None, Member<"version", std::string>>;

struct SoftwareVersionInfo
{
    uint32_t dwSize;
    char szVersion[64];
    QX_TimeInfo stuBuildDate;  // year, month and day
    char szWebVersion[64];
};
static_assert(sizeof(SoftwareVersionInfo) == 164);
void InitRecord(SoftwareVersionInfo& info);
void Fields(Io& io, SoftwareVersionInfo& info);
void CopySoftwareVersionInfo(const SoftwareVersionInfo* from, SoftwareVersionInfo* to);
using CReqMagicBoxGetSoftwareVersion = Request<"magicBox.getSoftwareVersion", None, SoftwareVersionInfo>;

struct MagicBoxSystemInfo
{
    int32_t nAppAutoStart;
    char szProcessor[64];
    char szSerialNumber[64];
    char szDeviceType[64];
    char szHardwareVersion[64];
};
void Fields(Io& io, MagicBoxSystemInfo& info);
using CReqSystemInfo = Request<"magicBox.getSystemInfo", None, MagicBoxSystemInfo>;

// One of the values that describe the model: out.value.
template <class T>
class ProductDefinition
    : public Request<"magicBox.getProductDefinition", Member<"name", std::string>, Member<"definition", T>>
{
public:
    explicit ProductDefinition(const char* name) { this->in.value = name ? name : ""; }
};
using CReqGetProductDefinition = ProductDefinition<Value>;

template <Literal name, class T>
class NamedDefinition : public ProductDefinition<T>
{
public:
    NamedDefinition() : ProductDefinition<T>(name.text) {}
};
using CReqGetSoftwareVersionOEMVendor = NamedDefinition<"Vendor", std::string>;
using CReqGetSoftwareVersionOEMVersion = NamedDefinition<"OEMVersion", uint32_t>;
using CReqGetSoftwareVersionMajorVersion = NamedDefinition<"MajorVersion", uint32_t>;
using CReqGetSoftwareVersionMinorVersion = NamedDefinition<"MinorVersion", uint32_t>;
using CReqGetSoftwareVersionRevisionVersion = NamedDefinition<"Revision", uint32_t>;
using CReqGetWebVersion = NamedDefinition<"WebVersion", std::string>;

struct VideoStandards
{
    int32_t nMask;  // QX_VIDEO_STANDARD_...
};
void Fields(Io& io, VideoStandards& standards);
using CReqGetVideoStandards = NamedDefinition<"VideoStandards", VideoStandards>;

struct ExtraStreams
{
    int32_t nNum;
};
void Fields(Io& io, ExtraStreams& streams);
using CReqGetExtraStreamNum = NamedDefinition<"MaxExtraStream", ExtraStreams>;

}  // namespace QX_QORLIX
