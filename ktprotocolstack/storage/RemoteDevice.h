// A source device as recorders and decoders keep it: an entry of their table "RemoteDevice", and the "DeviceInfo" of
// sources, walls and cascades.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/SourceNames.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/storage/RemoteDeviceParam.h"

namespace kt::storage {

inline constexpr NamedNumber kRemoteServiceTypes[] = {{"AUTO", -1}, {"TCP", 0}, {"UDP", 1}, {"MCAST", 2}};
using RemoteServiceType = Named<kRemoteServiceTypes, -1, ElseFirst>;

struct KTRemoteDeviceVideoInput
{
    BOOL bEnable;
    char szName[64];
    char szControlID[128];
    char szMainStreamUrl[260];
    char szExtraStreamUrl[260];
    RemoteServiceType nServiceType;
    uint32_t nOptionalMainUrlCount;
    char szOptionalMainUrls[8][260];
    uint32_t nOptionalExtraUrlCount;
    char szOptionalExtraUrls[8][260];
    char szCaption[32];
    VideoInputEncrypt stuEncrypt;
    Original original;
};
void Fields(Io& io, KTRemoteDeviceVideoInput& input);

struct KTRemoteDevice
{
    char szID[128]{};  // the name of the entry; filled by who reads the table
    char szName[64]{};
    BOOL bEnable{};
    RemoteDeviceDefinition emDefinition{};
    RemoteDeviceProtocol nProtocolType{};
    int32_t nVideoInputChannels{};
    int32_t nAudioInputChannels{};
    char szAddress[64]{};
    int32_t nPort{};
    char szUserName[128]{};
    char szPassword[128]{};
    char szDeviceClass[32]{};
    char szDeviceType[32]{};
    uint32_t nHttpPort{};
    uint32_t nRtspPort{};
    char szMachineAddress[260]{};
    char szSerialNo[128]{};
    char szVendorAbbr[32]{};
    char szSoftwareVersion[64]{};
    DateTime stuActivationTime{};
    int32_t nVendor{};  // 0 "Kelto", else a protocol of Utils/NameTables.h
    RemoteDeviceHint emHint{};
    std::vector<KTRemoteDeviceVideoInput> stuVideoInputs;
    char szMac[20]{};
    int32_t nHttpsPort{};
    Original original;
};
void Fields(Io& io, KTRemoteDevice& device);

struct RemoteVendor  // as KTRemoteDevice has it
{
    int32_t& number;
};
void Convert(Io& at, const RemoteVendor& vendor);

bool ParseRemoteDevice(const Value& entry, KTRemoteDevice* device);
bool PackRemoteDevice(Value& entry, const KTRemoteDevice* device);

int32_t ConvertStringToRemoteServiceType(const std::string& text);   // -1: unknown
std::string ConvertRemoteServiceTypeToString(int32_t type);          // "AUTO": unknown
int32_t ConvertStringToRemoteDeviceHint(const std::string& text);    // 0: unknown
std::string ConvertRemoteDeviceHintToString(int32_t hint);           // "Normal": unknown
int32_t ConvertStringToRemoteDeviceVendor(const std::string& text);  // 0: unknown
std::string ConvertRemoteDeviceVendorToString(int32_t vendor);       // empty: unknown

}  // namespace kt::storage
