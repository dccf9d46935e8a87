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
}

}  // namespace

void ConvertRemoteDeviceToParam(const KTRemoteDevice* device, RemoteDeviceParam* out)
{
    CopyCommon(*device, *out);
    out->nHttpsPort = device->nHttpsPort;
    Copy(device->szAddress, out->szIP);
    Copy(device->szUserName, out->szUserName);
    Copy(device->szUserName, out->szUserNameEx);
    Copy(device->szPassword, out->szPassword);
    Copy(device->szPassword, out->szPasswordEx);
    Copy(device->szSoftwareVersion, out->szSoftwareVersion);
    Copy(device->szMac, out->szMac);
    out->stuActivationTime = device->stuActivationTime;
    if (RemoteDeviceExtension* more = out->pstuExtension) {
        Copy(device->szPassword, more->szPassword);
        Copy(device->szAddress, more->szAddress);
        more->bUsePassword = more->bUseAddress = 1;
    }
    GiveVideoInputs(*out, device->stuVideoInputs.size(), [&](int i, RemoteDeviceVideoInputParam& input) {
        const KTRemoteDeviceVideoInput& from = device->stuVideoInputs[size_t(i)];
        CopyInput(from, input);
        const int32_t type = from.nServiceType;
        input.emServiceType = type == -1 ? 4 : type >= 0 && type <= 2 ? type + 1 : 0;
    });
}

void ConvertParamToRemoteDevice(const RemoteDeviceParam* in, KTRemoteDevice* device)
{
    CopyCommon(*in, *device);
    Copy(in->szIP, device->szAddress);
    StoreText(in->szUserNameEx[0] ? FieldText(in->szUserNameEx) : FieldText(in->szUserName), device->szUserName);
    StoreText(in->szPasswordEx[0] ? FieldText(in->szPasswordEx) : FieldText(in->szPassword), device->szPassword);
    if (const RemoteDeviceExtension* more = in->pstuExtension) {
        if (more->bUsePassword == 1) Copy(more->szPassword, device->szPassword);
        if (more->bUseAddress == 1) Copy(more->szAddress, device->szAddress);
    }
    const int32_t count = in->nRetVideoInputs > 0 ? in->nRetVideoInputs : in->nMaxVideoInputs;
    device->stuVideoInputs.clear();
    for (int32_t i = 0; in->pstuVideoInputs && i < count; ++i) {
        RemoteDeviceVideoInputParam input;
        TakeVideoInput(*in, i, input);
        CopyInput(input, device->stuVideoInputs.emplace_back());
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
