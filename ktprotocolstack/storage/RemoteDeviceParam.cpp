/*
 * Maps the application's parameter for a source device to a message and copies it between structs
 * of different dwSize. Address, user name and password each exist in several members: reading
 * fills them all, and TextsOf later picks the one that was changed. The video inputs lie in an
 * array that the application owns, whose elements may be smaller than ours, so TakeVideoInput and
 * GiveVideoInputs step through it by its own size. CountVideoInputs decides how many inputs there
 * are when a struct is copied deeply.
 */
#include "ktprotocolstack/storage/RemoteDeviceParam.h"

#include <algorithm>
#include <cstring>
#include <vector>

#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SourceNames.h"
#include "ktprotocolstack/storage/RemoteDevice.h"
#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

namespace kt::storage {
namespace {

using Input = RemoteDeviceVideoInputParam;

// The members for the video inputs lie before szMachineAddress. A struct with a smaller dwSize
// does not hold them in full, and they must not be touched there.
constexpr size_t kInputsEnd = offsetof(RemoteDeviceParam, szMachineAddress);

template <size_t N>
bool IsAsTold(const Value& told, const char (&text)[N])
{
    // As large as the member itself, so that the told text meets the same limit as it did when it
    // was first read, and a long one does not look changed.
    char read[N];
    Read(told, read);
    return FieldText(read) == FieldText(text);
}

// Of several texts for one member, the first that was changed since the device told them, and is not empty if there is
// such a one. In a new record, or when none was changed, it is the first that has a value.
class FirstText
{
public:
    // Without an original there is nothing to compare with, and m_told stays null. Otherwise it
    // points into the original, which must outlive this object.
    FirstText(const Original& original, const char* key) : m_told(original ? &(*original)[key] : nullptr) {}

    template <size_t N>
    FirstText& Or(const char (&text)[N])
    {
        return Take(text, text[0] != 0);
    }
    // One that is used only when the application says so, and then also when it is empty.
    template <size_t N>
    FirstText& If(bool used, const char (&text)[N])
    {
        return used ? Take(text, true) : *this;
    }
    // Makes the copy: until then m_text only refers to the caller's array.
    operator std::string() const { return std::string(m_text); }

private:
    template <size_t N>
    FirstText& Take(const char (&text)[N], bool hasValue)
    {
        // Ranks: 0 unchanged and empty, 1 has a value or is in use, 2 changed to empty, 3 changed
        // to a text. If the device told "admin", the Ex member still has it and the plain one has
        // "root", they rank 1 and 3, and "root" is sent.
        const int rank = m_told && !IsAsTold(*m_told, text) ? 2 + (text[0] != 0) : hasValue;
        // Only a higher rank replaces the text, so the first of equals wins. In a new record an
        // empty text that is in use has rank 1 and keeps its place before a later one with a
        // value.
        if (rank > m_rank) m_text = FieldText(text);
        m_rank = std::max(rank, m_rank);
        return *this;
    }

    const Value* const m_told;
    std::string_view m_text;
    int m_rank = 0;
};

// Which older versions do not have.
void CopyRest(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    using T = RemoteDeviceParam;
    CopyFields(from, to, &T::szVendorAbbr, &T::szSoftwareVersion, &T::stuActivationTime, &T::szMac, &T::nHttpsPort,
               &T::nVendor, &T::emHint);
}

// The result is that of CopyFields; the deep copy stops when it is false.
bool CopyAllButInputs(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    using T = RemoteDeviceParam;
    return CopyFields(from, to, &T::bEnable, &T::szIP, &T::szUserName, &T::szPassword, &T::nPort, &T::emDefinition,
                      &T::nProtocolType, &T::szName, &T::nVideoInputChannels, &T::nAudioInputChannels,
                      &T::szDeviceClass, &T::szDeviceType, &T::nHttpPort, &T::szMachineAddress, &T::szSerialNo,
                      &T::nRtspPort, &T::szUserNameEx, &T::szPasswordEx, &T::pstuExtension);
}

void ListVideoInputs(Io& io, RemoteDeviceParam& r)
{
    if (io.reads) {
        Io list = io.At("VideoInputs");
        // Each input is read into a full struct of ours, and GiveVideoInputs then copies to the
        // application's element what that has room for.
        GiveVideoInputs(r, ListSize<char>(list.In()), [&](int i, Input& input) {
            Io at = list.Element(uint32_t(i));
            Convert(at, input);
        });
    }
    // Puts an empty list in place first, so that an array with nRetVideoInputs 0 is still sent as
    // a list without entries.
    if (io.IsWhole() && r.pstuVideoInputs) io.Out()["VideoInputs"] = Value(arrayValue);
    for (int i = 0; !io.reads && r.pstuVideoInputs && i < r.nRetVideoInputs; ++i) {
        Input input;
        // Taken one by one, since indexing pstuVideoInputs would step by our size and not by the
        // application's.
        TakeVideoInput(r, i, input);
        Io list = io.At("VideoInputs"), at = list.Element(uint32_t(i));
        Convert(at, input);
    }
}

}  // namespace

void Fields(Io& io, VideoInputEncrypt& r)
{
    io("level", r.emLevel)("Algorithm", r.emAlgorithm);
    io("Exchange", r.emExchange)("Unvarnished", r.bUnvarnished)("PSK", r.szPsk);
}

// A new record sends only what older versions have.
void Fields(Io& io, RemoteDeviceVideoInputParam& r)
{
    io("Enable", FlagOne{r.bEnable})("Name", r.szName)("ControlID", r.szControlID);
    io("MainStreamUrl", r.szMainStreamUrl)("ExtraStreamUrl", r.szExtraStreamUrl);
    if (!io.reads && !r.original) return;
    io("OptionalMainUrls", List{r.nOptionalMainUrlCount, r.szOptionalMainUrls});
    io("OptionalExtraUrls", List{r.nOptionalExtraUrlCount, r.szOptionalExtraUrls});
    io("ServiceType", r.emServiceType)("Caption", r.szCaption)("Encrypt", r.stuEncrypt);
}

void Fields(Io& io, RemoteDeviceParam& r)
{
    io("Enable", r.bEnable)("Port", r.nPort)("Name", r.szName);
    if (io.reads) {
        // The same text goes to every member that can hold it. All of them then equal what the
        // device told, and a later change to any single one stands out in TextsOf.
        io("Address", r.szIP)("UserName", r.szUserName)("UserName", r.szUserNameEx);
        io("Password", r.szPassword)("Password", r.szPasswordEx);
        if (RemoteDeviceExtension* more = r.pstuExtension) {
            // The password just read is now in the extension, so it is marked as in use.
            // bUseAddress is left to the application: szAddress is filled, but takes part in
            // packing only if that flag is 1.
            more->bUsePassword = 1;
            io("Password", more->szPassword)("Address", more->szAddress);
        }
    } else {
        // The chosen texts are separate from r, so packing does not alter the parameter.
        RemoteDeviceTexts texts = TextsOf(r);
        io("Address", texts.address)("UserName", texts.userName)("Password", texts.password);
    }
    io("VideoInputChannels", r.nVideoInputChannels)("AudioInputChannels", r.nAudioInputChannels);
    io("Definition", r.emDefinition)("ProtocolType", RemoteProtocol{r.nProtocolType});
    io("DeviceClass", r.szDeviceClass)("DeviceType", r.szDeviceType);
    io("MachineAddress", r.szMachineAddress)("SerialNo", r.szSerialNo);
    io("RtspPort", r.nRtspPort)("HttpPort", r.nHttpPort);
    ListVideoInputs(io, r);
    // A new record ends here and sends none of the members below. PackDeviceInfoWithVendor adds
    // "VendorAbbr" for those that need it.
    if (!io.reads && !r.original) return;
    io("VendorAbbr", r.szVendorAbbr)("SoftwareVersion", r.szSoftwareVersion)("ActivationTime", r.stuActivationTime);
    io.IfPresent("Mac", r.szMac).IfPresent("HttpsPort", r.nHttpsPort).IfPresent("Vendor", RemoteVendor{r.nVendor});
    io.IfPresent("Hint", r.emHint);
}

RemoteDeviceTexts TextsOf(const RemoteDeviceParam& r)
{
    // Stands in for a missing extension. Its flags are 0, so its texts are passed over without a
    // test for null at each use.
    static const RemoteDeviceExtension kNone{};
    const RemoteDeviceExtension& more = r.pstuExtension ? *r.pstuExtension : kNone;
    FirstText address(r.original, "Address"), userName(r.original, "UserName"), password(r.original, "Password");
    // The order is the priority among equals: the extension if it is in use, then for user name
    // and password the Ex member, then the plain one.
    return {address.If(more.bUseAddress == 1, more.szAddress).Or(r.szIP), userName.Or(r.szUserNameEx).Or(r.szUserName),
            password.If(more.bUsePassword == 1, more.szPassword).Or(r.szPasswordEx).Or(r.szPassword)};
}

bool PackDeviceInfo(Value& info, const RemoteDeviceParam& param)
{
    Write(info, param);
    return true;
}

bool PackDeviceInfoWithVendor(Value& info, const RemoteDeviceParam& param)
{
    Write(info, param);
    // With an original, Write has already sent the member.
    if (!param.original) info["VendorAbbr"] = std::string(FieldText(param.szVendorAbbr));
    return true;
}

void ParseDeviceInfo(const Value& info, RemoteDeviceParam& param)
{
    Io io = Io::Reader(info);
    ConvertMembers(io, param);
}

// The caller gets two things that belong together: inputs owns the array, and out only points into
// it. out->pstuVideoInputs is valid as long as inputs, or a copy of it, is kept. The result is
// false if out is null.
bool ReadRemoteDeviceParam(const Value& info, RemoteDeviceParam* out, SharedVideoInputs& inputs)
{
    return out && WithinAllowance([&] {
               const Value& list = info["VideoInputs"];
               const uint32_t count = ListSize<Input>(list);
               inputs = count ? SharedVideoInputs(new Input[count]()) : nullptr;
               out->pstuVideoInputs = inputs.get();
               // Set before the members are read, as GiveVideoInputs takes the array and its room
               // from out.
               out->nMaxVideoInputs = int32_t(count);
               Io io = Io::Reader(info);
               ConvertMembers(io, *out);
               // Must follow ConvertMembers, which has read both ports in another way; this second
               // reading replaces that.
               io("HttpPort", Unsigned{out->nHttpPort})("RtspPort", Unsigned{out->nRtspPort});
               // The inputs are filled by now. This pass goes over the same list again for two
               // members that are wanted in another form than Fields gives them.
               for (uint32_t i = 0; i < count; ++i) {
                   Io at = Io::Reader(list[i]);
                   RemoteServiceType type;
                   at("Enable", inputs[i].bEnable.value)("ServiceType", type);  // the number as it is
                   inputs[i].emServiceType = ConvertServiceTypeToParam(type);
               }
           });
}

int32_t CountVideoInputs(const RemoteDeviceParam& param)
{
    // dwSize 0 is taken as a full struct. A shorter one is not asked for its input members at all.
    const bool reaches = param.dwSize == 0 || param.dwSize >= kInputsEnd;
    if (!reaches || !param.pstuVideoInputs) return 0;
    // A returned count goes first. Without one, a new record uses nMaxVideoInputs, as the
    // application has filled the array itself: returned 0 and room for 4 gives 4. A record with an
    // original gives 0, since there the 4 is only room.
    if (param.nRetVideoInputs > 0) return param.nRetVideoInputs;
    const bool hasOriginal = param.dwSize == 0 || param.dwSize >= sizeof param;
    return hasOriginal && param.original ? 0 : std::max(param.nMaxVideoInputs, 0);
}

// Copies one element of the application's array into a full struct. It does not check the pointer
// or the index: the array must exist and the index be below the count.
void TakeVideoInput(const RemoteDeviceParam& param, int index, Input& input)
{
    // The first element tells the distance between all of them; 0 means our own size.
    const uint32_t step = param.pstuVideoInputs->dwSize ? param.pstuVideoInputs->dwSize : sizeof(Input);
    const char* const at = reinterpret_cast<const char*>(param.pstuVideoInputs) + size_t(index) * step;
    uint32_t size;
    std::memcpy(&size, at, sizeof size);
    // An element may state its own size, but no more than the distance, or the copy would run into
    // the next one. With a distance of 600, a stated 0 or 700 becomes 600.
    size = std::min(size ? size : step, step);
    input = {};
    // Stops before original, which is an object and must be assigned, not copied as bytes. The
    // next line does that if the element is large enough to have one.
    std::memcpy(static_cast<void*>(&input), at, std::min<size_t>(size, offsetof(Input, original)));
    if (size >= sizeof(Input)) input.original = reinterpret_cast<const Input*>(at)->original;
    input.dwSize = sizeof(Input);
}

void GiveVideoInputs(RemoteDeviceParam& param, size_t count, const std::function<void(int, Input&)>& fill)
{
    Input* const first = param.pstuVideoInputs;
    const uint32_t size = first && param.nMaxVideoInputs > 0 ? first->dwSize : 0;
    const uint32_t step = size ? size : uint32_t(sizeof(Input));
    // Gives the first element a size while CopyToArray runs, if the application left it at 0. The
    // last line restores what was there.
    if (first && param.nMaxVideoInputs > 0) first->dwSize = step;
    param.nRetVideoInputs = CopyToArray(count, first, param.nMaxVideoInputs, [&](int i, void* element) {
        Input input{};
        input.dwSize = sizeof(Input);
        fill(i, input);
        Input* const to = static_cast<Input*>(element);
        if (to->dwSize == 0) to->dwSize = step;  // CopyToArray puts the application's back
        // Goes by the dwSize of the target, which is why that must not be 0 by now.
        CopyRemoteDeviceVideoInputParam(&input, to);
    });
    if (first && param.nMaxVideoInputs > 0) first->dwSize = size;
}

void CopyRemoteDeviceParamBase(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    using T = RemoteDeviceParam;
    CopyAllButInputs(from, to);
    // Treats the input array as plain members, its pointer included; the elements are not visited,
    // in contrast to the deep copy.
    CopyFields(from, to, &T::nMaxVideoInputs, &T::nRetVideoInputs, &T::pstuVideoInputs);
}

void CopyRemoteDeviceParamDeep(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    if (!CopyAllButInputs(from, to)) return;
    CopyRest(from, to);
    // Both structs must hold the input members in full, so the smaller size decides.
    if (std::min(from->dwSize, to->dwSize) < kInputsEnd) return;
    // The inputs go into the array that the target already has. Each is taken by the source's
    // element size and stored by the target's, so the two may differ.
    GiveVideoInputs(*to, size_t(CountVideoInputs(*from)),
                    [&](int i, Input& input) { TakeVideoInput(*from, i, input); });
}

void CopyRemoteDeviceParam(const RemoteDeviceParam* from, RemoteDeviceParam* to)
{
    CopyRemoteDeviceParamBase(from, to);
    CopyRest(from, to);
}

}  // namespace kt::storage
