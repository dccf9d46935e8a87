/*
 * Maps an entry of the source device table, with its video inputs, to a message and back, and
 * converts the names of service types, hints and vendors. A record that was read keeps the
 * device's original, and its presence decides on writing whether the newer members are sent as
 * well. Some members take different paths when read and when written, so a change to one direction
 * must be checked against the other.
 */
#include "ktprotocolstack/storage/RemoteDevice.h"

#include "Utils/NameTables.h"
#include "ktprotocolstack/base/SourceNames.h"

namespace kt::storage {

// A new record sends only what older versions have.
void Fields(Io& io, KTRemoteDevice& r)
{
    io("Enable", FlagOne{r.bEnable})("Name", r.szName)("Definition", r.emDefinition);
    io("ProtocolType", RemoteProtocol{r.nProtocolType});
    io("VideoInputChannels", r.nVideoInputChannels)("AudioInputChannels", r.nAudioInputChannels);
    io("Address", r.szAddress)("Port", r.nPort)("UserName", r.szUserName)("Password", r.szPassword);
    io("DeviceClass", r.szDeviceClass)("DeviceType", r.szDeviceType);
    if (io.reads)
        io("HttpPort", r.nHttpPort)("RtspPort", r.nRtspPort);
    else
        io("HttpPort", Signed{r.nHttpPort})("RtspPort", Signed{r.nRtspPort});
    io("Vendor", RemoteVendor{r.nVendor})("Hint", r.emHint).IfSet("HttpsPort", r.nHttpsPort);
    io("MachineAddress", r.szMachineAddress)("SerialNo", r.szSerialNo)("VendorAbbr", r.szVendorAbbr);
    if (!io.reads) io.At("VideoInputs");  // null without inputs
    io("VideoInputs", r.stuVideoInputs);
    // Reading fills these in any case; writing needs the original, as only that shows that the
    // record came from a device.
    if (io.reads || r.original)
        io("SoftwareVersion", r.szSoftwareVersion)("ActivationTime", r.stuActivationTime)("Mac", r.szMac);
}

void Convert(Io& at, const RemoteVendor& vendor)
{
    if (at.Sample(vendor.number, 1, 1)) return;
    if (at.reads)
        vendor.number = ConvertStringToRemoteDeviceVendor(at.In().asString());
    else
        at.Out() = ConvertRemoteDeviceVendorToString(vendor.number);
}

int32_t ConvertStringToRemoteServiceType(const std::string& text)
{
    return RemoteServiceType::FromName(text);
}

std::string ConvertRemoteServiceTypeToString(int32_t type)
{
    return RemoteServiceType(type).Name();
}

int32_t ConvertStringToRemoteDeviceHint(const std::string& text)
{
    return RemoteDeviceHint::FromName(text);
}

std::string ConvertRemoteDeviceHintToString(int32_t hint)
{
    return RemoteDeviceHint(hint).Name();
}

int32_t ConvertStringToRemoteDeviceVendor(const std::string& text)
{
    // One vendor is outside the protocol table and has the number 0. An unknown text ends at 0
    // too, so the number alone does not tell the two apart.
    return text == "Kelto" ? 0 : ConvertStringToVendorProtocol(text.c_str());
}

std::string ConvertRemoteDeviceVendorToString(int32_t vendor)
{
    if (vendor == 0) return "Kelto";
    // Starts empty, so that a number for which no name is stored gives an empty text.
    char name[64] = "";
    // Only the low eight bits reach the table, so the vendor must be within 0 to 255; 261 would be
    // looked up as 5.
    ConvertVendorProtocolToString(uint8_t(vendor), name, sizeof name);
    return name;
}

void Fields(Io& io, KTRemoteDeviceVideoInput& r)
{
    // Reading stores the number itself, while writing goes through FlagOne.
    if (io.reads)
        io("Enable", r.bEnable.value);
    else
        io("Enable", FlagOne{r.bEnable});
    io("Name", r.szName)("ControlID", r.szControlID);
    io("MainStreamUrl", r.szMainStreamUrl)("ExtraStreamUrl", r.szExtraStreamUrl);
    io("ServiceType", r.nServiceType);
    io("OptionalMainUrls", List{r.nOptionalMainUrlCount, r.szOptionalMainUrls, NullWhenEmpty});
    io("OptionalExtraUrls", List{r.nOptionalExtraUrlCount, r.szOptionalExtraUrls, NullWhenEmpty});
    io.IfSet("Caption", r.szCaption).IfSet("Encrypt", r.stuEncrypt);
}

bool ParseRemoteDevice(const Value& entry, KTRemoteDevice* device)
{
    return ParseRecord(entry, device);
}

bool PackRemoteDevice(Value& entry, const KTRemoteDevice* device)
{
    // The order of the arguments is turned round here: PackRecord takes the struct first, and
    // callers of this function give the message first.
    return PackRecord(device, entry);
}

}  // namespace kt::storage
