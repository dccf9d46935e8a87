/*
 * Writes the sources of a decoder's windows into requests and reads them back from answers and
 * notices. Sending and receiving use different records: SplitSourceParam is only written, while
 * SplitSourceRecord takes apart what the device reports. A source goes out in one of three shapes,
 * as a connecting method, a device ID or a full device description, and stays unwritten if it has
 * neither ID nor address. Requests that put one source into a slot go through PackSplitSource,
 * which empties the slot first. The copy functions at the end list members by hand and must grow
 * with the records.
 */
#include "ktprotocolstack/split/SplitSource.h"

#include <algorithm>

#include "Utils/AnswerError.h"
#include "Utils/ParamConvert.h"
#include "Utils/TextFields.h"

namespace kt::split {
namespace {

// Bounds the index in "VideoInputs", since writing entry n makes a list of n + 1. The highest
// channel accepted is 65535.
constexpr int32_t kMostVideoInputs = 65536;

// Prefers the first text and takes the second only when the first is empty; if both are, the
// result is empty. It lets the longer fields replace the short ones without the caller having to
// clear those.
template <size_t N, size_t M>
std::string FirstOf(const char (&text)[N], const char (&otherwise)[M])
{
    return std::string(text[0] ? FieldText(text) : FieldText(otherwise));
}

// Each text keeps its place; empty ones are left out.
template <size_t N>
void WriteUrls(Value& input, const char* key, int32_t count, const char (&urls)[8][N])
{
    // A count above 8 is cut to the size of the array, and a negative one writes nothing. With
    // only the second URL set, it still goes to index 1.
    for (int32_t i = 0; i < std::min(count, 8); ++i) {
        if (urls[i][0]) input[key][i] = std::string(FieldText(urls[i]));
    }
}

void WriteVideoInput(Io at, SplitSourceParam& r)
{
    at.Out()["ServiceType"] = storage::ConvertRemoteServiceTypeToString(r.byServiceType);
    // The flag decides, not the contents: with bLongUrls set, an empty long URL does not fall back
    // to the short one.
    if (r.bLongUrls)
        at("MainStreamUrl", r.szLongMainUrl)("ExtraStreamUrl", r.szLongExtraUrl);
    else
        at("MainStreamUrl", r.szMainUrl)("ExtraStreamUrl", r.szExtraUrl);
    at("Name", r.szChannelName)("Caption", r.szCaption);
    Io encrypt = at.At("Encrypt");
    encrypt("Level", r.emEncryptLevel);
    encrypt("Algorithm", r.emEncryptAlgorithm);
    encrypt("Exchange", r.emKeyExchange)("PSK", r.szPsk)("Unvarnished", r.nUnvarnished);
    WriteUrls(at.Out(), "OptionalMainUrls", r.nOptionalMainUrlCount, r.szOptionalMainUrls);
    WriteUrls(at.Out(), "OptionalExtraUrls", r.nOptionalExtraUrlCount, r.szOptionalExtraUrls);
}

void WriteDevice(Io info, SplitSourceParam& r)
{
    Value& out = info.Out();
    // A definition of 0 counts as not chosen and is left out.
    if (r.emDefinition > 0) info("Definition", r.emDefinition);
    info("ProtocolType", RemoteProtocol{r.nProtocolType})("Port", r.nPort)("SerialNo", r.szSerialNo);
    out["Address"] = FirstOf(r.szAddress, r.szShortAddress);
    out["UserName"] = FirstOf(r.szUserName, r.szShortUserName);
    out["Password"] = FirstOf(r.szPassword, r.szShortPassword);
    out["Name"] = FirstOf(r.szDeviceName, r.szShortAddress);
    // Stands for the device and is fixed. The caller's bEnable is written by Fields, one level up,
    // for the source.
    out["Enable"] = true;
    info("Hint", r.emHint);
    info("VideoInputChannels", r.nVideoInputChannels)("AudioInputChannels", r.nAudioInputChannels);
    info.IfSet("HttpPort", r.nHttpPort).IfSet("RtspPort", r.nRtspPort);
    info.IfSet("DeviceClass", r.szDeviceClass).IfSet("DeviceType", r.szDeviceType);
    // Channel 3 gives a list of four with the details in the last. A channel out of range only
    // leaves out "VideoInputs"; the rest of the device is still sent.
    if (r.nVideoChannel >= 0 && r.nVideoChannel < kMostVideoInputs)  // those before it are null
        WriteVideoInput(Io::Writer(out["VideoInputs"][r.nVideoChannel]), r);
}

}  // namespace

// The key is spelled "PassWord" here but "Password" in WriteDevice; keep both as they are.
void Fields(Io& io, SplitCascadeAuth& r)
{
    io("UserName", r.szUserName)("PassWord", r.szPassword)("SerialNo", r.szSerialNo);
}

void Fields(Io& io, SplitSourceRecord& r)
{
    io("Enable", r.bEnable)("MapChannel", r.nMapChannel)("VideoChannel", r.nVideoChannel);
    io("AudioChannel", r.nAudioChannel)("RemoteChannel", r.nRemoteChannel);
    io("VideoStream", r.nVideoStream)("AudioStream", r.nAudioStream);
    // Without the key, nUniqueChannel keeps the -1 that InitRecord has set.
    io.IfPresent("UniqueChannel", r.nUniqueChannel).IfInt("Interval", r.nInterval);
    io.IfPresent("CascadeAuthenticator", r.stuCascadeAuth).IfPresent("SRect", Unchecked{r.rcSourceRect});
    io("ConnectingMethod", r.emConnectingMethod);
    // Depends on the connecting method read just above, so the two must stay in this order.
    if (r.emConnectingMethod > 0) io("PushStream", Names{r.emPushStream, 0, ElseKeep});

    const Value &device = io.In()["Device"], &info = io.In()["DeviceInfo"];
    const std::string id = device.asString();
    r.bHasDevice = !device.isNull() || !info.isNull();
    if (!device.isNull()) {
        // "Local" and names that begin with it are local, as is an empty one; "Unique" is a kind
        // of its own, and everything else is remote. So "Local2" is local, while "cam7" is remote
        // with the device ID "cam7".
        r.emSourceType = id.empty() || id.starts_with("Local") ? SourceLocal
                         : id == "Unique"                      ? SourceUnique
                                                               : SourceRemote;
        // "Remote" only names the kind, so it is not stored as an ID.
        if (r.emSourceType == SourceRemote) StoreText(id == "Remote" ? "" : id, r.szDeviceID);
    }
    // Comes after the test of "Device" because a description overrules it: the source is then
    // remote, whatever the name said. The ID is stored last, since it comes from "Device" and not
    // from the description.
    if (!info.isNull()) {
        r.emSourceType = SourceRemote;
        r.bHasDeviceInfo = 1;
        io("DeviceInfo", r.stuDevice);
        StoreText(id, r.stuDevice.szID);
    }
}

void Fields(Io& io, SplitSourceParam& r)
{
    // Only writes; answers are read into SplitSourceRecord.
    if (io.reads) return;
    if (r.byConnectMode == 1) {
        io("Enable", r.bEnable);
        // Service type 1 takes the method at index 2, all others the one at index 1. The push
        // stream follows only for types 0 and 1.
        io.Out()["ConnectingMethod"] = kSplitSourceConnectingMethods[r.byServiceType == 1 ? 2 : 1];
        if (r.byServiceType <= 1) io("PushStream", Names{r.emPushStream, 0, ElseNothing});
        return;
    }
    // Without a device ID or one of the two addresses there is no source, so not even "Enable" is
    // written.
    if (!r.szDeviceID[0] && !r.szAddress[0] && !r.szShortAddress[0]) return;
    io("Enable", r.bEnable)("VideoChannel", r.nVideoChannel)("VideoStream", r.nVideoStream);
    io("Interval", r.nInterval).IfSet("SRect", r.rcSourceRect);
    if (r.stuCascadeAuth.szUserName[0]) io("CascadeAuthenticator", r.stuCascadeAuth);
    // An ID is enough for the device to be found, so the address and login are sent only without
    // one. "Device" is then still present, but null.
    if (r.szDeviceID[0]) {
        io("Device", r.szDeviceID);
    } else {
        io.At("Device");
        WriteDevice(io.At("DeviceInfo"), r);
    }
}

// Clears the target first, so nothing from an earlier value is mixed into the new source.
void PackSplitSource(Value& target, const SplitSourceParam* param)
{
    target = Value();
    PackRecord(param, target);
}

// 0 is a possible channel, so -1 marks one that the answer did not give.
void InitRecord(SplitSourceInfo& info)
{
    info.stuSource.nUniqueChannel = -1;
}

void Fields(Io& io, SplitSourceInfo& r)
{
    io.IfPresent("source", r.stuSource);
}

void Fields(Io& io, SplitSetSourceParam& r)
{
    io("window", r.nWindow);
    if (io.reads) return;
    // A negative window sends the whole list as an array. Window 2 with three sources sends only
    // the first of them, as a single value and not as an array.
    if (r.nWindow < 0)
        io("source", AtMost{r.sources, UINT32_MAX, ArrayWhenEmpty});
    else
        PackSplitSource(io.Out()["source"], r.sources.empty() ? nullptr : &r.sources[0]);
}

// Stricter than SplitSetSourceParam: false for a negative window or an empty list.
bool Fields(Io& io, SplitWinSourceParam& r)
{
    io("window", r.nWindow)("source", r.sources);
    return r.nWindow >= 0 && !r.sources.empty();
}

void Fields(Io& io, SplitPrepullParam& r)
{
    io("window", r.nWindow).At("source");  // null for none
    if (io.reads) return;
    for (const SplitSourceParam& older : r.sources) {
        const auto source = MakeRecord<SplitSourceParam>();
        CopySplitSourceParam(&older, source.get());
        // Appends an entry first and packs into it, so the third source stays entry 2 even if one
        // before it turned out empty.
        PackSplitSource(io.Out()["source"].append(Value()), source.get());
    }
}

// The answer lists the numbers of the sources that succeeded and of those that failed, with codes
// parallel to the failed ones. For success [0, 2], fail [1] and one code, there are three results:
// 0 and 2 succeed, and 1 gets the error.
void Fields(Io& io, SplitPrepullInfo& r)
{
    if (!io.reads) return;
    const Value& info = io.In()["info"];
    const Value &success = info["success"], &fail = info["fail"], &code = info["code"];
    const uint32_t succeeded = ListSize<SplitPrepullResult>(success), failed = ListSize<SplitPrepullResult>(fail);
    // dwSize 0 marks a source that the answer does not mention. For success [0, 5] without
    // failures there are two results: 5 is out of range and skipped, so entry 1 keeps this mark.
    r.results.assign(size_t(succeeded) + failed, {.dwSize = 0});
    for (uint32_t i = 0; i < succeeded; ++i) {
        const uint32_t source = success[i].asUInt();
        if (source < r.results.size()) r.results[source] = {.bSuccess = 1};
    }
    // Runs after the successes, so a source in both lists ends up as failed.
    for (uint32_t i = 0; i < failed; ++i) {
        const uint32_t source = fail[i].asUInt();
        if (source >= r.results.size()) continue;
        int32_t error = 0;
        // A code that the table does not know becomes -1, so it cannot be mistaken for 0.
        if (!LookupDeviceErrorCode(uint32_t(code[i].asInt()), &error, 0)) error = -1;
        r.results[source] = {.bSuccess = 0, .nErrorCode = error};
    }
}

// On entry nCount is the room in pResults; afterwards it is the number that CopyToArray returned.
// Call it once the answer has been read, as it copies from out.
bool CReqSplitSetPrepullSrc::GetResults(SplitPrepullOutput* output) const
{
    if (!output) return false;
    output->dwSize = sizeof *output;
    output->nCount = CopyToArray(out.results, output->pResults, output->nCount, CopySplitPrepullResult);
    return true;
}

bool Fields(Io& io, SplitMultiWindowSourceParam& r)
{
    if (r.bModeValid) io("mode", SplitMode{r.emSplitMode})("group", r.nGroupID);
    // "window" and "source" are parallel lists: entry i of one belongs to entry i of the other, so
    // both are written in the same pass.
    for (size_t i = 0; !io.reads && i < r.windows.size(); ++i) {
        io.Out()["window"][i] = r.windows[i].nWindow;
        PackSplitSource(io.Out()["source"][i], &r.windows[i].stuSource);
    }
    return !r.windows.empty();
}

void Fields(Io& io, SplitBackupSourcesParam& r)
{
    io("source", AtMost{r.sources, UINT32_MAX, ArrayWhenEmpty});
}

void Fields(Io& io, SplitSourceAttributeParam& r)
{
    io("window", r.nWindow);
    Io attribute = io.At("Attribute");
    attribute("Brightness", r.byBrightness)("Contrast", r.byContrast)("Saturation", r.bySaturation)("EQ", r.byEQ);
    attribute("Margin", r.nMargin);
}

void Fields(Io& io, SplitExchangeSourceParam& r)
{
    io("window1", r.nWindow1)("window2", r.nWindow2);
}

// Only the window number is at the top level; the other members are inside "info".
void Fields(Io& io, WindowSourceChange& r)
{
    io("window", r.nWindow);
    Io info = io.At("info");
    info("CameraChannel", r.nCameraChannel)("StartTime", r.stuStartTime);
    info("Mode", r.emMode);
}

bool CReqDetachWindowSource::PackParams(Value& root)
{
    root["params"]["proc"] = GetSession();  // as the subscription did
    return ForOutput::PackParams(root);
}

// For one window the device answers with a single source instead of a list. It is wrapped into a
// list of one here, so that Fields of SplitWinSourceInfo can read both kinds of answer.
bool CReqSplitGetWinSource::ParseResult(const Value& answer)
{
    if (in.nWindow < 0) return ForOutput::ParseResult(answer);
    if (!answer["result"].asBool()) return false;
    Value all;
    all["source"][0] = answer["params"]["source"];
    return ReadOut(all);
}

// A filter of -1 takes the whole list, and a smaller one is refused, as is a notice without a
// list. With a window number, out has exactly one entry, and that carries the number.
bool CReqNotifyWindowSource::ReadNotice(const Value& params)
{
    const Value& list = params["list"];
    if (!list.isArray() || nWindowFilter < -1) return false;
    if (nWindowFilter == -1) return ReadOut(params);
    WindowSourceChange entry{.nWindow = nWindowFilter};
    if (list[0]["window"].asInt() == nWindowFilter) Read(list[0], entry);
    out.infos = {entry};
    return true;
}

void Fields(Io& io, WindowSourceNotice& r)
{
    io("list", r.infos);
}

void Fields(Io& io, WindowSourceAttachParam& r)
{
    io("window", r.nWindow);
}

void Fields(Io& io, SplitWinSourceInfo& r)
{
    io("source", r.windows);
}

void CopySplitCascadeAuth(const SplitCascadeAuth* from, SplitCascadeAuth* to)
{
    using T = SplitCascadeAuth;
    CopyFields(from, to, &T::szUserName, &T::szPassword, &T::szSerialNo);
}

// A member missing from this list is not copied. Fields of SplitPrepullParam packs its sources
// from such copies, so a new member left out here would also be lost from that request.
void CopySplitSourceParam(const SplitSourceParam* from, SplitSourceParam* to)
{
    using T = SplitSourceParam;
    CopyFields(from, to, &T::bEnable, &T::szShortAddress, &T::szShortUserName, &T::szShortPassword, &T::nPort,
               &T::nVideoChannel, &T::nVideoStream, &T::emDefinition, &T::nProtocolType, &T::szDeviceName,
               &T::nVideoInputChannels, &T::nAudioInputChannels, &T::nReserved1, &T::byServiceType, &T::byConnectMode,
               &T::wReserved, &T::szAddress, &T::byReserved, &T::nHttpPort, &T::nRtspPort, &T::szChannelName,
               &T::szReserved, &T::szDeviceID, &T::nReserved2, &T::nReserved3, &T::szDeviceClass, &T::szDeviceType,
               &T::szMainUrl, &T::szExtraUrl, &T::nReserved4, Nested(&T::stuCascadeAuth, CopySplitCascadeAuth),
               &T::emHint, &T::nOptionalMainUrlCount, &T::szOptionalMainUrls, &T::nOptionalExtraUrlCount,
               &T::szOptionalExtraUrls, &T::nInterval, &T::szUserName, &T::szPassword, &T::emPushStream,
               &T::rcSourceRect, &T::emEncryptLevel, &T::emEncryptAlgorithm, &T::emKeyExchange, &T::nUnvarnished,
               &T::szPsk, &T::szSerialNo, &T::szCaption, &T::bLongUrls, &T::szLongMainUrl, &T::szLongExtraUrl);
}

void CopySplitSetSourceParam(const SplitSetSourceParam* from, SplitSetSourceParam* to)
{
    using T = SplitSetSourceParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::sources, &T::lReserved, &T::nReserved);
}

void CopySplitSetSourceResult(const SplitSetSourceResult* from, SplitSetSourceResult* to)
{
    CopyFields(from, to, &SplitSetSourceResult::nResult);
}

void CopySplitSetSourceInfo(const SplitSetSourceInfo* from, SplitSetSourceInfo* to)
{
    CopyFields(from, to, &SplitSetSourceInfo::results);
}

void CopySplitWinSourceParam(const SplitWinSourceParam* from, SplitWinSourceParam* to)
{
    using T = SplitWinSourceParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::sources);
}

void CopySplitPrepullParam(const SplitPrepullParam* from, SplitPrepullParam* to)
{
    using T = SplitPrepullParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::sources);
}

void CopySplitPrepullResult(const SplitPrepullResult* from, SplitPrepullResult* to)
{
    using T = SplitPrepullResult;
    CopyFields(from, to, &T::bSuccess, &T::nErrorCode);
}

void CopySplitPrepullOutput(const SplitPrepullOutput* from, SplitPrepullOutput* to)
{
    using T = SplitPrepullOutput;
    CopyFields(from, to, &T::nCount, &T::pResults);
}

// Has a composite ID beside the channel, which is the case where ForOutput keeps no address of its
// own and reads both from the record.
void CopySplitMultiWindowSourceParam(const SplitMultiWindowSourceParam* from, SplitMultiWindowSourceParam* to)
{
    using T = SplitMultiWindowSourceParam;
    CopyFields(from, to, &T::nChannel, &T::szCompositeID, &T::bModeValid, &T::emSplitMode, &T::nGroupID, &T::windows);
}

void CopySplitWinSourceInfo(const SplitWinSourceInfo* from, SplitWinSourceInfo* to)
{
    using T = SplitWinSourceInfo;
    CopyFields(from, to, &T::windows);
}

// Copies the channel and lReserved too, although Fields writes only the window.
void CopyWindowSourceAttachParam(const WindowSourceAttachParam* from, WindowSourceAttachParam* to)
{
    using T = WindowSourceAttachParam;
    CopyFields(from, to, &T::nChannel, &T::nWindow, &T::lReserved);
}

}  // namespace kt::split
