#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

#include <cstring>

#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"

namespace kt::storage {
namespace {

template <size_t N, size_t M>
void Copy(const char (&from)[N], char (&to)[M])
{
    StoreText(FieldText(from), to);
}

// What both records of a device name alike, in either direction.
template <class From, class To>
void CopyCommon(const From& from, To& to)
{
    to.bEnable = from.bEnable;
    to.nPort = from.nPort;
    to.emDefinition = from.emDefinition;
    to.nProtocolType = from.nProtocolType;
    to.nVideoInputChannels = from.nVideoInputChannels;
    to.nAudioInputChannels = from.nAudioInputChannels;
    to.nHttpPort = from.nHttpPort;
    to.nRtspPort = from.nRtspPort;
    Copy(from.szName, to.szName);
    Copy(from.szDeviceClass, to.szDeviceClass);
    Copy(from.szDeviceType, to.szDeviceType);
    Copy(from.szMachineAddress, to.szMachineAddress);
    Copy(from.szSerialNo, to.szSerialNo);
    Copy(from.szVendorAbbr, to.szVendorAbbr);
    Copy(from.szSoftwareVersion, to.szSoftwareVersion);
    Copy(from.szMac, to.szMac);
    to.stuActivationTime = from.stuActivationTime;
    to.nHttpsPort = from.nHttpsPort;
    to.nVendor = from.nVendor;
    to.emHint = from.emHint;
    to.original = from.original;
}

template <class From, class To>
void CopyInput(const From& from, To& to)
{
    to.bEnable = from.bEnable;
    Copy(from.szName, to.szName);
    Copy(from.szControlID, to.szControlID);
    Copy(from.szMainStreamUrl, to.szMainStreamUrl);
    Copy(from.szExtraStreamUrl, to.szExtraStreamUrl);
    to.nOptionalMainUrlCount = from.nOptionalMainUrlCount;
    to.nOptionalExtraUrlCount = from.nOptionalExtraUrlCount;
    std::memcpy(to.szOptionalMainUrls, from.szOptionalMainUrls, sizeof to.szOptionalMainUrls);
    std::memcpy(to.szOptionalExtraUrls, from.szOptionalExtraUrls, sizeof to.szOptionalExtraUrls);
    Copy(from.szCaption, to.szCaption);
    to.stuEncrypt = from.stuEncrypt;
    to.original = from.original;
}

// What the device has not told is no type in the other record either.
template <class Input>
bool HasNoServiceType(const Input& input)
{
    return input.original && !input.original->isMember("ServiceType");
}

}  // namespace

VideoInputServiceType ConvertServiceTypeToParam(RemoteServiceType type)
{
    return type == -1 ? 4 : type >= 0 && type <= 2 ? type + 1 : 0;
}

void ConvertRemoteDeviceToParam(const KTRemoteDevice* device, RemoteDeviceParam* out)
{
    CopyCommon(*device, *out);
    Copy(device->szAddress, out->szIP);
    Copy(device->szUserName, out->szUserName);
    Copy(device->szUserName, out->szUserNameEx);
    Copy(device->szPassword, out->szPassword);
    Copy(device->szPassword, out->szPasswordEx);
    if (RemoteDeviceExtension* more = out->pstuExtension) {
        Copy(device->szPassword, more->szPassword);
        Copy(device->szAddress, more->szAddress);
        more->bUsePassword = more->bUseAddress = 1;
    }
    GiveVideoInputs(*out, device->stuVideoInputs.size(), [&](int i, RemoteDeviceVideoInputParam& input) {
        const KTRemoteDeviceVideoInput& from = device->stuVideoInputs[size_t(i)];
        CopyInput(from, input);
        const bool hasNone = from.nServiceType == -1 && HasNoServiceType(from);
        input.emServiceType = hasNone ? VideoInputServiceType(0) : ConvertServiceTypeToParam(from.nServiceType);
    });
}

void ConvertParamToRemoteDevice(const RemoteDeviceParam* in, KTRemoteDevice* device)
{
    CopyCommon(*in, *device);
    const RemoteDeviceTexts texts = TextsOf(*in);
    StoreText(texts.address, device->szAddress);
    StoreText(texts.userName, device->szUserName);
    StoreText(texts.password, device->szPassword);
    device->stuVideoInputs.clear();
    for (int32_t i = 0; i < CountVideoInputs(*in); ++i) {
        RemoteDeviceVideoInputParam input;
        TakeVideoInput(*in, i, input);
        KTRemoteDeviceVideoInput& to = device->stuVideoInputs.emplace_back();
        CopyInput(input, to);
        const int32_t type = input.emServiceType;  // without one it is "TCP"
        const bool isAny = type == 4 || (type == 0 && HasNoServiceType(input));
        to.nServiceType = isAny ? -1 : type >= 1 && type <= 3 ? type - 1 : 0;
    }
}

void CopyRemoteDeviceVideoInputParam(const RemoteDeviceVideoInputParam* from, RemoteDeviceVideoInputParam* to)
{
    using T = RemoteDeviceVideoInputParam;
    CopyFields(from, to, &T::szName, &T::bEnable, &T::szControlID, &T::szMainStreamUrl, &T::szExtraStreamUrl,
               &T::nOptionalMainUrlCount, &T::szOptionalMainUrls, &T::nOptionalExtraUrlCount, &T::szOptionalExtraUrls,
               &T::szCaption, &T::emServiceType);
    // The last block, copied as one.
    if (from && to && from->dwSize >= sizeof(T) && to->dwSize >= sizeof(T)) {
        to->stuEncrypt = from->stuEncrypt;
        std::memcpy(to->byReserved, from->byReserved, sizeof to->byReserved);
    }
}

}  // namespace kt::storage
