#include "ktprotocolstack/storage/RemoteDeviceParam.h"

#include <algorithm>
#include <cstring>
#include <vector>

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SourceNames.h"
#include "ktprotocolstack/storage/RemoteDevice.h"
#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

namespace kt::storage {
namespace {

using Input = RemoteDeviceVideoInputParam;

constexpr size_t kInputsEnd = offsetof(RemoteDeviceParam, szMachineAddress);

void ListVideoInput(Io& io, Input& r)
{
    io("Enable", FlagOne{r.bEnable})("Name", r.szName)("ControlID", r.szControlID);
    io("MainStreamUrl", r.szMainStreamUrl)("ExtraStreamUrl", r.szExtraStreamUrl);
    if (!io.reads) return;
    io("OptionalMainUrls", List{r.nOptionalMainUrlCount, r.szOptionalMainUrls});
    io("OptionalExtraUrls", List{r.nOptionalExtraUrlCount, r.szOptionalExtraUrls});
}

// Older versions have two short texts only.
template <size_t N, size_t M>
void ListText(Io& io, const char* key, char (&brief)[N], char (&full)[M])
{
    if (io.reads)
        io(key, brief)(key, full);
    else if (full[0])
        io(key, full);
    else
        io(key, brief);
}

void ListDevice(Io& io, RemoteDeviceParam& r)
{
    io("Enable", r.bEnable)("Address", r.szIP)("Port", r.nPort)("Name", r.szName);
    ListText(io, "UserName", r.szUserName, r.szUserNameEx);
    ListText(io, "Password", r.szPassword, r.szPasswordEx);
    if (RemoteDeviceExtension* more = r.pstuExtension) {
        if (io.reads) more->bUsePassword = 1;
        if (more->bUsePassword == 1) io("Password", more->szPassword);
        if (io.reads || more->bUseAddress == 1) io("Address", more->szAddress);
    }
    io("VideoInputChannels", r.nVideoInputChannels)("AudioInputChannels", r.nAudioInputChannels);
    io("Definition", r.emDefinition)("ProtocolType", RemoteProtocol{r.nProtocolType});
    io("DeviceClass", r.szDeviceClass)("DeviceType", r.szDeviceType);
    io("MachineAddress", r.szMachineAddress)("SerialNo", r.szSerialNo);
    io("RtspPort", r.nRtspPort)("HttpPort", r.nHttpPort);
}

// Which older versions do not have.
void CopyRest(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    using T = RemoteDeviceParam;
    CopyFields(from, to, &T::szVendorAbbr, &T::szSoftwareVersion, &T::stuActivationTime, &T::szMac, &T::nHttpsPort,
               &T::nVendor, &T::emHint);
}

bool CopyAllButInputs(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    using T = RemoteDeviceParam;
    return CopyFields(from, to, &T::bEnable, &T::szIP, &T::szUserName, &T::szPassword, &T::nPort, &T::emDefinition,
                      &T::nProtocolType, &T::szName, &T::nVideoInputChannels, &T::nAudioInputChannels,
                      &T::szDeviceClass, &T::szDeviceType, &T::nHttpPort, &T::szMachineAddress, &T::szSerialNo,
                      &T::nRtspPort, &T::szUserNameEx, &T::szPasswordEx, &T::pstuExtension, &T::original);
}

// What older requests do not send.
void ReadRest(Io& io, RemoteDeviceParam& r)
{
    io("VendorAbbr", r.szVendorAbbr)("SoftwareVersion", r.szSoftwareVersion)("ActivationTime", r.stuActivationTime);
    io.IfPresent("Mac", r.szMac).IfPresent("HttpsPort", r.nHttpsPort).IfPresent("Vendor", RemoteVendor{r.nVendor});
    io.IfPresent("Hint", r.emHint);
    r.original = OriginalOf(io.In());
}

void WriteDeviceInfo(Value& info, RemoteDeviceParam& param, bool withVendor)
{
    Io io = Io::Writer(info);
    ListDevice(io, param);
    if (withVendor) io("VendorAbbr", param.szVendorAbbr);
    for (int i = 0; param.pstuVideoInputs && i < param.nRetVideoInputs; ++i) {
        Input input;
        TakeVideoInput(param, i, input);
        Io at = Io::Writer(info["VideoInputs"][i]);
        ListVideoInput(at, input);
    }
}

void PackChanges(Value& info, const RemoteDeviceParam& param, bool withVendor)
{
    if (!param.original) return WriteDeviceInfo(info, const_cast<RemoteDeviceParam&>(param), withVendor);
    const size_t told = (*param.original)["VideoInputs"].size();
    std::vector<Input> inputs(std::min(told, size_t(std::max({param.nMaxVideoInputs, param.nRetVideoInputs, 0}))));
    RemoteDeviceParam read{};
    read.pstuVideoInputs = inputs.data();
    read.nMaxVideoInputs = int32_t(inputs.size());
    ParseDeviceInfo(*param.original, read);
    Value before, now;
    WriteDeviceInfo(before, read, withVendor);
    WriteDeviceInfo(now, const_cast<RemoteDeviceParam&>(param), withVendor);
    WriteChanges(info, *param.original, before, now);
}

bool IsUnused(const RemoteDeviceParam& param, int index)
{
    Input input, unused{};
    TakeVideoInput(param, index, input);
    return std::memcmp(&input, &unused, sizeof input) == 0;
}

}  // namespace

void Fields(Io& io, VideoInputEncrypt& r)
{
    io("level", r.emLevel)("Algorithm", r.emAlgorithm);
    io("Exchange", r.emExchange)("Unvarnished", r.bUnvarnished)("PSK", r.szPsk);
}

bool PackDeviceInfo(Value& info, const RemoteDeviceParam& param)
{
    PackChanges(info, param, false);
    return true;
}

bool PackDeviceInfoWithVendor(Value& info, const RemoteDeviceParam& param)
{
    PackChanges(info, param, true);
    return true;
}

void ParseDeviceInfo(const Value& info, RemoteDeviceParam& param)
{
    Io io = Io::Reader(info);
    ListDevice(io, param);
    ReadRest(io, param);
    const Value& inputs = info["VideoInputs"];
    GiveVideoInputs(param, inputs.isArray() ? inputs.size() : 0, [&](int i, Input& input) {
        Io at = Io::Reader(inputs[i]);
        ListVideoInput(at, input);
        at("ServiceType", input.emServiceType)("Caption", input.szCaption)("Encrypt", input.stuEncrypt);
    });
}

bool ReadRemoteDeviceParam(const Value& info, RemoteDeviceParam* out, SharedVideoInputs& inputs)
{
    return out && WithinAllowance([&] {
               Io io = Io::Reader(info);
               ListDevice(io, *out);
               io("HttpPort", Unsigned{out->nHttpPort})("RtspPort", Unsigned{out->nRtspPort});
               ReadRest(io, *out);
               out->pstuVideoInputs = nullptr;
               out->nMaxVideoInputs = out->nRetVideoInputs = 0;
               const Value& list = info["VideoInputs"];
               const uint32_t count = ListSize<Input>(list);
               inputs = count ? SharedVideoInputs(new Input[count]()) : nullptr;
               for (uint32_t i = 0; i < count; ++i) {
                   Io at = Io::Reader(list[i]);
                   ListVideoInput(at, inputs[i]);
                   at("Enable", inputs[i].bEnable.value);  // the number as it is
                   RemoteServiceType type;
                   at("ServiceType", type)("Caption", inputs[i].szCaption)("Encrypt", inputs[i].stuEncrypt);
                   inputs[i].emServiceType = ConvertServiceTypeToParam(type);
               }
               out->pstuVideoInputs = inputs.get();
               out->nMaxVideoInputs = out->nRetVideoInputs = int32_t(count);
           });
}

int32_t CountVideoInputs(const RemoteDeviceParam& param)
{
    const bool reaches = param.dwSize == 0 || param.dwSize >= kInputsEnd;
    if (!reaches || !param.pstuVideoInputs) return 0;
    if (param.nRetVideoInputs > 0) return param.nRetVideoInputs;
    int32_t count = std::max(param.nMaxVideoInputs, 0);
    while (param.original && count > 0 && IsUnused(param, count - 1)) --count;
    return count;
}

void TakeVideoInput(const RemoteDeviceParam& param, int index, Input& input)
{
    const uint32_t step = param.pstuVideoInputs->dwSize ? param.pstuVideoInputs->dwSize : sizeof(Input);
    const char* const at = reinterpret_cast<const char*>(param.pstuVideoInputs) + size_t(index) * step;
    uint32_t size;
    std::memcpy(&size, at, sizeof size);
    input = Input{};
    std::memcpy(&input, at, std::min({size_t(size ? size : step), size_t(step), sizeof(Input)}));
    input.dwSize = sizeof(Input);
}

void GiveVideoInputs(RemoteDeviceParam& param, size_t count, const std::function<void(int, Input&)>& fill)
{
    Input* const first = param.pstuVideoInputs;
    const uint32_t size = first && param.nMaxVideoInputs > 0 ? first->dwSize : 0;
    const uint32_t step = size ? size : uint32_t(sizeof(Input));
    if (first && param.nMaxVideoInputs > 0) first->dwSize = step;
    param.nRetVideoInputs = CopyToArray(count, first, param.nMaxVideoInputs, [&](int i, void* element) {
        Input input{};
        input.dwSize = sizeof(Input);
        fill(i, input);
        Input* const to = static_cast<Input*>(element);
        if (to->dwSize == 0) to->dwSize = step;  // CopyToArray puts the application's back
        CopyRemoteDeviceVideoInputParam(&input, to);
    });
    if (first && param.nMaxVideoInputs > 0) first->dwSize = size;
}

void CopyRemoteDeviceParamBase(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    using T = RemoteDeviceParam;
    CopyAllButInputs(from, to);
    CopyFields(from, to, &T::nMaxVideoInputs, &T::nRetVideoInputs, &T::pstuVideoInputs);
}

void CopyRemoteDeviceParamDeep(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    if (!CopyAllButInputs(from, to)) return;
    CopyRest(from, to);
    if (std::min(from->dwSize, to->dwSize) < kInputsEnd) return;
    GiveVideoInputs(*to, size_t(CountVideoInputs(*from)),
                    [&](int i, Input& input) { TakeVideoInput(*from, i, input); });
}

void CopyRemoteDeviceParam(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    CopyRemoteDeviceParamBase(from, to);
    CopyRest(from, to);
}

}  // namespace kt::storage
