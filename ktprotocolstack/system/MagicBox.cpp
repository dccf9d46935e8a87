#include "ktprotocolstack/system/MagicBox.h"

#include <algorithm>
#include <cstring>

#include "Utils/Base64.h"
#include "Utils/ParamConvert.h"
#include "Utils/Text.h"

namespace kt::system {
namespace {

struct MiB  // travels in bytes
{
    uint32_t& field;
};
void Convert(Io& at, const MiB& size)
{
    constexpr double kBytes = 1 << 20;
    double bytes = size.field * kBytes;
    Qorlix::Json::Convert(at, bytes);
    if (at.reads) size.field = uint32_t(std::clamp(bytes / kBytes, 0.0, double(UINT32_MAX)));
}

struct LightingModes  // each name is accepted only at its own place
{
    int32_t& bits;
};
void Convert(Io& at, const LightingModes& modes)
{
    static constexpr const char* kModes[] = {"On-Off", "AdjustBrightness", "ZoomPrio"};
    for (uint32_t i = 0; i < std::size(kModes); ++i) {
        if (!at.reads) {
            at.Out()[i] = modes.bits >> i & 1 ? kModes[i] : "";
        } else if (at.In().type() == arrayValue && at.In()[i].asString() == kModes[i]) {
            modes.bits |= 1 << i;
        }
    }
}

struct JoinedTexts
{
    char* text;
    int size;
};
void Convert(Io& at, const JoinedTexts& joined)
{
    if (!at.reads) return;
    std::vector<std::string> texts;
    Convert(at, texts);
    std::string all;
    for (size_t i = 0; i < texts.size(); ++i) all += (i > 0 ? ";" : "") + texts[i];
    CopyStringToBuffer(all, joined.text, joined.size);
}

void TakePair(Io& io, const char* key, int32_t (&pair)[2])
{
    if (io.HasElements(key, 2)) io(key, pair);
}

}  // namespace

void Fields(Io& io, MagicBoxMemoryInfo& r)
{
    io("total", MiB{r.nTotal})("free", MiB{r.nFree});
}

void Fields(Io& io, MagicBoxSystemInfo& r)
{
    io.At("info").IfPresent("hasRTC", r.bHasRTC).IfPresent("MCUVersion", List{r.nMCUVersionCount, r.szMCUVersions});
}

void Fields(Io& io, MagicBoxWorkModeCaps& r)
{
    io("SupportWorkMode", r.bSupportWorkMode);
    io("WorkModes", ListOf<Range>(r.nWorkModeCount, r.nWorkModes, 0, 5, -1));
}

void Fields(Io& io, DefinitionChannel& r)
{
    io("Channel", r.nChannel);
}

void Fields(Io& io, PicInPicChannelList& r)
{
    io("definition", List{r.nCount, r.nChannels, UINT8_MAX, 0});
}

void Fields(Io& io, RemotePreviewChannelList& r)
{
    io("definition", List{r.nCount, r.nChannels});
}

void Fields(Io& io, ProductDefinitionInfo& r)
{
    Io d = io.At("definition");
    d("VideoInputChannels", r.nVideoInputChannels)("VideoOutputChannels", r.nVideoOutputChannels);
    d("RemoteDecodeChannels", r.nRemoteDecodeChannels)("Device", r.szDevice)("Vendor", r.szVendor);
    d("OEMVersion", r.nOEMVersion)("MajorVersion", r.nMajorVersion)("MinorVersion", r.nMinorVersion);
    d("Revision", r.nRevision)("WebVersion", r.szWebVersion)("DefaultLanguage", r.szDefaultLanguage);
    d("BuildDateTime", r.stuBuildDateTime);
    d("AudioInputChannels", r.nAudioInputChannels)("AudioOutputChannels", r.nAudioOutputChannels);
    d("IsGeneralRecord", r.nIsGeneralRecord)("IsLocalStore", r.nIsLocalStore)("IsRemoteStore", r.nIsRemoteStore);
    d("IsLocalurgentStore", r.nIsLocalurgentStore)("IsRealtimeCompress", r.nIsRealtimeCompress);
    d("VideoStandards", NameBits{r.nVideoStandards, kProductVideoStandards});
    d("DefaultVideoStandard", r.emDefaultVideoStandard);
    d("MaxExtraStream", r.nMaxExtraStream)("RemoteRecordChannels", r.nRemoteRecordChannels);
    d("RemoteSnapChannels", r.nRemoteSnapChannels)("RemoteVideoAnalyseChannels", r.nRemoteVideoAnalyseChannels);
    d("RemoteTransmitChannels", r.nRemoteTransmitChannels);
    d("RemoteTransmitFileChannels", r.nRemoteTransmitFileChannels);
    d("StreamTransmitChannels", r.nStreamTransmitChannels)("StreamReadChannels", r.nStreamReadChannels);
    d("MaxStreamSendBitrate", r.nMaxStreamSendBitrate)("MaxStreamRecvBitrate", r.nMaxStreamRecvBitrate);
    d("CompressOldFile", r.nCompressOldFile)("RAID", r.nRAID)("MaxPreRecordTime", r.nMaxPreRecordTime);
    d("IsPtzAlarm", r.nIsPtzAlarm)("HasPtz", r.nHasPtz)("ATM", r.nATM)("3G", r.nThreeG);
    d.At("Faceboard")("NumericKey", r.nNumericKey)("ShiftKey", r.nShiftKey)("CorrectKeyMap", r.nCorrectKeyMap);
    d.At("Faceboard")("NewATM", r.nNewATM);
    d("VideoOutputCompositeChannels", r.nVideoOutputCompositeChannels)("SupportedWPS", r.nSupportedWPS);
    d("VGAVideoOutputChannels", r.nVGAVideoOutputChannels)("TVVideoOutputChannels", r.nTVVideoOutputChannels);
    d("MaxRemoteInputChannels", r.nMaxRemoteInputChannels)("MaxMatrixInputChannels", r.nMaxMatrixInputChannels);
    d.IfPresent("MaxRoadWays", r.nMaxRoadWays);
    d.At("Traffic").IfPresent("MaxParkingSpaceScreen", r.nMaxParkingSpaceScreen);
    Io angles = d.At("PtzMotionRange");
    TakePair(angles, "HorizontalAngle", r.nHorizontalAngle);
    TakePair(angles, "VerticalAngle", r.nVerticalAngle);
    d.At("PtzFunctionMenu")("Support", r.nPtzFunctionMenu);
    d.At("LightingControl")("Support", r.nLightingControl);
    d.At("LightingControl")("ModeList", LightingModes{r.nModeList});
    d.At("LightingControl")("NearLightNumber", r.nNearLightNumber)("FarLightNumber", r.nFarLightNumber);
    d("Focus", r.nFocus)("Iris", r.nIris);
    d("PtzProtocolList", JoinedTexts{r.szPtzProtocolList, sizeof r.szPtzProtocolList});
    d.At("RainBrushControl")("Support", r.nRainBrushControl)("BrushNumber", r.nBrushNumber);
    d("LowerMatrixInputChannels", r.nLowerMatrixInputChannels);
    d("LowerMatrixOutputChannels", r.nLowerMatrixOutputChannels);
    d.At("VideoAnalyse")("Support", r.bVideoAnalyse);
    d.At("IntelliTracker")("Support", r.bIntelliTracker);
    d.At("Traffic").IfPresent("SupportBreaking", r.nSupportBreaking);
    d.At("Traffic").IfIntegral("SupportBreaking1", r.nSupportBreaking1);
    Io analysis = d.At("VideoAnalyse");
    analysis("Support", r.bVideoAnalysis)("SupportScenes", r.szSupportScenes);
    if (analysis.Has("SupportScenes", arrayValue)) analysis("SupportRules", r.szSupportRules);
    d("TalkTransfer", r.bTalkTransfer);
    d.At("CameraAttribute")("Support", r.bCameraAttribute);
    d("PTZFunctionViaApp", r.bPTZFunctionViaApp)("AudioProperties", r.bAudioProperties);
    d("IsCameraIDOsd", r.bIsCameraIDOsd)("IsPlaceOsd", r.bIsPlaceOsd);
    d("MaxGeographyTitleLine", r.nMaxGeographyTitleLine);
    if (io.reads) r.nAudioTrackType = d.In()["AudioTrackType"].isInt() && d.In()["AudioTrackType"].asInt() == 1 ? 0 : 1;
    d.IfPresent("VendorAbbr", r.szVendorAbbr).IfPresent("TypeVersion", r.szTypeVersion);
    d("IsVideoNexus", r.bIsVideoNexus);
    d("WlanScanAndConfig", r.emWlanScanAndConfig)("SupportLensMasking", r.bSupportLensMasking);
}

void Fields(Io& io, ProductAbroadInfo& r)
{
    io("AbroadInfo", r.emAbroadInfo);
}

void Fields(Io& io, ProductVendorInfo& r)
{
    const char* const key = !io.Has("Vendor") && io.Has("vendor") ? "vendor" : "Vendor";
    io.IfPresent(key, r.szVendorEx).Also(key, r.szVendor);
}

void Fields(Io& io, DeviceCodeRequest& r)
{
    io("type", r.emServiceType)("code", r.szCode);
}

void Fields(Io& io, DeviceTypeInfo& r)
{
    io("type", r.emType);
}

void Fields(Io& io, DeviceTypeTextInfo& r)
{
    io("type", r.szTypeEx);
    if (io.reads) io("type", r.szType);
}

bool PackDeviceCodeType(const DeviceCodeRequest* request, Value& params)
{
    return request && WithinAllowance([&] { params["type"] = request->emServiceType.Name(); });
}

void Fields(Io& io, PeripheralVersionInfo& r)
{
    io("Version", r.szVersion)("Peripheral", Lenient{Range{r.emPeripheral, 0, 11, 0}})("BuildDate", r.szBuildDate);
}

void Fields(Io& io, SoftwareVersionInfo& r)
{
    Io version = io.At("version");
    version("Version", r.szVersion)("WebVersion", r.szWebVersion)("BuildDate", r.stuBuildDate);
    version("SecurityBaseLineVersion", r.szSecurityBaseLineVersion);
    version("PeripheralVersions", List{r.nPeripheralCount, r.stuPeripheralVersions});
    version("AlgorithmTrainingVersion", r.szAlgorithmTrainingVersion);
}

void Convert(Io& at, ChipUpdateData& r)
{
    if (!at.reads) return;
    const std::string text = at.In().asString();
    std::string data(size_t(Base64DecodedSize(text.c_str())) + 1, '\0');
    r.nLength = std::clamp(Base64Decode(data.data(), text.c_str()), 0, int(sizeof r.byData));
    std::memcpy(r.byData, data.data(), size_t(r.nLength));
}

void Fields(Io& io, SubModuleInfo& r)
{
    io("ModuleName", r.szModuleName)("HardwareVersion", r.szHardwareVersion)("SoftwareVersion", r.szSoftwareVersion);
    io("State", r.emState)("GMChipUpdateInfo", r.stuChipUpdate);
}

void Fields(Io& io, SubModuleList& r)
{
    io("subModules", List{r.nCount, r.stuModules});
}

bool CReqGetProductionDefnition::ParseResult(const Value& answer)
{
    if (StartsWithText(in.value, "PicInPicCom", true))
        Read(answer["params"], definition.emplace<PicInPicChannelList>());
    else if (StartsWithText(in.value, "RemotePreviewChannel", true))
        Read(answer["params"], definition.emplace<RemotePreviewChannelList>());
    else
        return false;
    return true;
}

void CopyMagicBoxMemoryInfo(const MagicBoxMemoryInfo* from, MagicBoxMemoryInfo* to)
{
    using T = MagicBoxMemoryInfo;
    CopyFields(from, to, &T::nTotal, &T::nFree);
}

void CopyMagicBoxMemoryEntry(const MagicBoxMemoryEntry* from, MagicBoxMemoryEntry* to)
{
    using T = MagicBoxMemoryEntry;
    CopyFields(from, to, &T::nValue, Nested(&T::stuMemory, CopyMagicBoxMemoryInfo));
}

void CopyMagicBoxTableEntry(const MagicBoxTableEntry* from, MagicBoxTableEntry* to)
{
    using T = MagicBoxTableEntry;
    CopyFields(from, to, &T::nValue);
}

void CopyMagicBoxEntryTable(const MagicBoxEntryTable* from, MagicBoxEntryTable* to)
{
    using T = MagicBoxEntryTable;
    CopyFields(from, to, &T::nValue1, &T::nValue2, Entries(&T::stuEntries, CopyMagicBoxTableEntry));
}

void CopyMagicBoxInt64Record(const MagicBoxInt64Record* from, MagicBoxInt64Record* to)
{
    using T = MagicBoxInt64Record;
    CopyFields(from, to, &T::nValue1, &T::nValue2, &T::nValue3, &T::nValue4, &T::nValue5);
}

void Fields(Io& io, DeviceCodeInfo& r)
{
    io("code", r.szCode);
}

void Fields(Io& io, DeviceTypeShortInfo& r)
{
    io("type", r.szType);
}

void Fields(Io& io, SerialNumberInfo& r)
{
    io("sn", r.szSerialNumber);
}

void Fields(Io& io, DeviceNameInfo& r)
{
    io("name", r.szName);
}

void Fields(Io& io, MagicBoxRebootDelay& r)
{
    io("delay", r.nDelay);
}

}  // namespace kt::system
