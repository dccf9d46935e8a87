#include "ktprotocolstack/storage/RemoteDevice.h"

#include <iterator>

#include "Utils/NameTables.h"
#include "ktprotocolstack/base/SourceNames.h"

namespace kt::storage {
namespace {

constexpr const char* kServiceTypes[] = {"AUTO", "TCP", "UDP", "MCAST"};

struct Converted  // a number that two of the functions below turn into a text and back
{
    int32_t& number;
    int32_t (*read)(const std::string&);
    std::string (*write)(int32_t);
};
void Convert(Io& at, const Converted& field)
{
    if (at.Probing())
        field.number = int32_t(at.Probing()->Number(&field.number, sizeof field.number, 1, 1));
    else if (at.reads)
        field.number = field.read(at.In().asString());
    else
        at.Out() = field.write(field.number);
}

}  // namespace

int32_t ConvertStringToRemoteServiceType(const std::string& text)
{
    for (size_t i = 0; i < std::size(kServiceTypes); ++i) {
        if (text == kServiceTypes[i]) return int32_t(i) - 1;
    }
    return -1;
}

std::string ConvertRemoteServiceTypeToString(int32_t type)
{
    return kServiceTypes[type >= 0 && type < 3 ? type + 1 : 0];
}

int32_t ConvertStringToRemoteDeviceHint(const std::string& text)
{
    return text == "Alarm";
}

std::string ConvertRemoteDeviceHintToString(int32_t hint)
{
    return hint == 1 ? "Alarm" : "Normal";
}

int32_t ConvertStringToRemoteDeviceVendor(const std::string& text)
{
    return text == "Kelto" ? 0 : ConvertStringToVendorProtocol(text.c_str());
}

std::string ConvertRemoteDeviceVendorToString(int32_t vendor)
{
    if (vendor == 0) return "Kelto";
    char name[64] = "";
    ConvertVendorProtocolToString(uint8_t(vendor), name, sizeof name);
    return name;
}

void Fields(Io& io, KTRemoteDeviceVideoInput& r)
{
    io("Enable", FlagOne{r.bEnable})("Name", r.szName)("ControlID", r.szControlID);
    io("MainStreamUrl", r.szMainStreamUrl)("ExtraStreamUrl", r.szExtraStreamUrl);
    io("ServiceType", Converted{r.nServiceType, ConvertStringToRemoteServiceType, ConvertRemoteServiceTypeToString});
    io("OptionalMainUrls", List{r.nOptionalMainUrlCount, r.szOptionalMainUrls, NullWhenEmpty});
    io("OptionalExtraUrls", List{r.nOptionalExtraUrlCount, r.szOptionalExtraUrls, NullWhenEmpty});
}

void Fields(Io& io, KTRemoteDevice& r)
{
    io("Enable", FlagOne{r.bEnable})("Name", r.szName)("Definition", r.emDefinition);
    io("ProtocolType", RemoteProtocol{r.nProtocolType});
    io("VideoInputChannels", r.nVideoInputChannels)("AudioInputChannels", r.nAudioInputChannels);
    io("Address", r.szAddress)("Port", r.nPort)("UserName", r.szUserName)("Password", r.szPassword);
    io("DeviceClass", r.szDeviceClass)("DeviceType", r.szDeviceType);
    io("HttpPort", Signed{r.nHttpPort})("RtspPort", Signed{r.nRtspPort});
    io("Vendor", Converted{r.nVendor, ConvertStringToRemoteDeviceVendor, ConvertRemoteDeviceVendorToString});
    io("Hint", Converted{r.emHint, ConvertStringToRemoteDeviceHint, ConvertRemoteDeviceHintToString});
    io("MachineAddress", r.szMachineAddress)("SerialNo", r.szSerialNo)("VendorAbbr", r.szVendorAbbr);
    if (!io.reads) io.At("VideoInputs");  // null without inputs
    io("VideoInputs", r.stuVideoInputs);
    if (io.reads) {
        io("SoftwareVersion", r.szSoftwareVersion)("ActivationTime", r.stuActivationTime);
        io("Mac", r.szMac)("HttpsPort", r.nHttpsPort);
    }
}

bool ParseRemoteDevice(const Value& entry, KTRemoteDevice* device)
{
    Read(entry, *device);
    return true;
}

bool PackRemoteDevice(Value& entry, const KTRemoteDevice* device)
{
    Write(entry, *device);
    return true;
}

}  // namespace kt::storage
