#include "ktprotocolstack/devices/IotboxComm.h"

namespace kt::devices {

void Fields(Io& io, IotboxTag& r)
{
    io("TagName", r.szTagName)("Describe", r.szDescribe)("Value", r.dbValue)("Unity", r.szUnity);
}

void Fields(Io& io, IotboxDeviceInfo& r)
{
    io("DeviceName", r.szDeviceName)("DeviceStatusName", r.szDeviceStatusName);
    io("DeviceStatusValue", r.dbDeviceStatusValue)("DeviceControlName", r.szDeviceControlName);
    io("DeviceControlValue", r.dbDeviceControlValue)("Tags", r.tags);
}

void Fields(Io& io, IotboxChannelInfo& r)
{
    io("ChannelName", r.szChannelName)("ChannelStatusName", r.szChannelStatusName);
    io("ChannelStatusValue", r.dbChannelStatusValue)("ChannelControlName", r.szChannelControlName);
    io("ChannelControlValue", r.dbChannelControlValue)("Devices", r.devices);
}

void Fields(Io& io, IotboxRealData& r)
{
    io("Deviceinfo", r.channels);
}

}  // namespace kt::devices
