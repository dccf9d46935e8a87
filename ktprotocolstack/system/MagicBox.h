// The device's own data: processor, memory, versions, type and what the product is able to do.
// "magicBox.factory.instance" opens the service.
#pragma once

#include <variant>
#include <vector>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::system {

struct MagicBoxMemoryInfo
{
    uint32_t dwSize = sizeof(MagicBoxMemoryInfo);
    uint32_t nTotal;  // MiB
    uint32_t nFree;
};
void Fields(Io& io, MagicBoxMemoryInfo& info);
void CopyMagicBoxMemoryInfo(const MagicBoxMemoryInfo* from, MagicBoxMemoryInfo* to);

struct MagicBoxMemoryEntry
{
    uint32_t dwSize = sizeof(MagicBoxMemoryEntry);
    int32_t nValue;
    MagicBoxMemoryInfo stuMemory;
};
void CopyMagicBoxMemoryEntry(const MagicBoxMemoryEntry* from, MagicBoxMemoryEntry* to);

struct MagicBoxTableEntry
{
    uint32_t dwSize = sizeof(MagicBoxTableEntry);
    int32_t nValue;
};
void CopyMagicBoxTableEntry(const MagicBoxTableEntry* from, MagicBoxTableEntry* to);

struct MagicBoxEntryTable
{
    uint32_t dwSize = sizeof(MagicBoxEntryTable);
    int32_t nValue1;
    int32_t nValue2;
    MagicBoxTableEntry stuEntries[16];
};
void CopyMagicBoxEntryTable(const MagicBoxEntryTable* from, MagicBoxEntryTable* to);

struct MagicBoxInt64Record
{
    uint32_t dwSize = sizeof(MagicBoxInt64Record);
    int64_t nValue1;
    int64_t nValue2;
    int64_t nValue3;
    int64_t nValue4;
    int64_t nValue5;
};
void CopyMagicBoxInt64Record(const MagicBoxInt64Record* from, MagicBoxInt64Record* to);

struct MagicBoxSystemInfo
{
    uint32_t dwSize = sizeof(MagicBoxSystemInfo);
    BOOL bHasRTC;
    int32_t nMCUVersionCount;
    char szMCUVersions[10][32];
};
void Fields(Io& io, MagicBoxSystemInfo& info);

struct MagicBoxWorkModeCaps
{
    uint32_t dwSize = sizeof(MagicBoxWorkModeCaps);
    BOOL bSupportWorkMode;
    int32_t nWorkModeCount;
    int32_t nWorkModes[8];  // 0 to 5, -1: not known
};
void Fields(Io& io, MagicBoxWorkModeCaps& caps);

struct DefinitionChannel
{
    int16_t nChannel;
};
void Fields(Io& io, DefinitionChannel& channel);

struct PicInPicChannelList
{
    uint8_t nCount;
    DefinitionChannel nChannels[256];
};
void Fields(Io& io, PicInPicChannelList& list);

struct RemotePreviewChannelList
{
    int32_t nCount;
    DefinitionChannel nChannels[256];
};
void Fields(Io& io, RemotePreviewChannelList& list);

inline constexpr const char* kProductVideoStandards[] = {"PAL", "NTSC"};
using ProductVideoStandard = Named<kProductVideoStandards>;

inline constexpr const char* kWlanVersions[] = {"", "V2", "V3"};
using WlanVersion = Named<kWlanVersions>;

struct ProductDefinitionInfo
{
    uint32_t dwSize = sizeof(ProductDefinitionInfo);
    int32_t nVideoInputChannels;
    int32_t nVideoOutputChannels;
    int32_t nRemoteDecodeChannels;
    char szDevice[32];
    char szVendor[16];
    int32_t nOEMVersion;
    int32_t nMajorVersion;
    int32_t nMinorVersion;
    int32_t nRevision;
    char szWebVersion[16];
    char szDefaultLanguage[16];
    DateTime stuBuildDateTime;
    int32_t nAudioInputChannels;
    int32_t nAudioOutputChannels;
    int32_t nIsGeneralRecord;
    int32_t nIsLocalStore;
    int32_t nIsRemoteStore;
    int32_t nIsLocalurgentStore;
    int32_t nIsRealtimeCompress;
    int32_t nVideoStandards;  // bits: 1 "PAL", 2 "NTSC"
    ProductVideoStandard emDefaultVideoStandard;
    int32_t nMaxExtraStream;
    int32_t nRemoteRecordChannels;
    int32_t nRemoteSnapChannels;
    int32_t nRemoteVideoAnalyseChannels;
    int32_t nRemoteTransmitChannels;
    int32_t nRemoteTransmitFileChannels;
    int32_t nStreamTransmitChannels;
    int32_t nStreamReadChannels;
    int32_t nMaxStreamSendBitrate;
    int32_t nMaxStreamRecvBitrate;
    int32_t nCompressOldFile;
    int32_t nRAID;
    int32_t nMaxPreRecordTime;
    int32_t nIsPtzAlarm;
    int32_t nHasPtz;
    int32_t nATM;
    int32_t nThreeG;
    int32_t nNumericKey;
    int32_t nShiftKey;
    int32_t nCorrectKeyMap;
    int32_t nNewATM;
    int32_t nVideoOutputCompositeChannels;
    int32_t nSupportedWPS;
    int32_t nVGAVideoOutputChannels;
    int32_t nTVVideoOutputChannels;
    int32_t nMaxRemoteInputChannels;
    int32_t nMaxMatrixInputChannels;
    int32_t nMaxRoadWays;
    int32_t nMaxParkingSpaceScreen;
    int32_t nHorizontalAngle[2];
    int32_t nVerticalAngle[2];
    int32_t nPtzFunctionMenu;
    int32_t nLightingControl;
    int32_t nModeList;  // bits: 1 "On-Off", 2 "AdjustBrightness", 4 "ZoomPrio"
    int32_t nNearLightNumber;
    int32_t nFarLightNumber;
    int32_t nFocus;
    int32_t nIris;
    char szPtzProtocolList[1024];  // joined by ";"
    int32_t nRainBrushControl;
    int32_t nBrushNumber;
    int32_t nLowerMatrixInputChannels[16];
    int32_t nLowerMatrixOutputChannels[16];
    BOOL bVideoAnalyse;
    BOOL bIntelliTracker;
    uint32_t nSupportBreaking;
    uint32_t nSupportBreaking1;
    BOOL bVideoAnalysis;
    char szSupportScenes[32][64];
    char szSupportRules[64][64];
    BOOL bTalkTransfer;
    BOOL bCameraAttribute;
    BOOL bPTZFunctionViaApp;
    BOOL bAudioProperties;
    BOOL bIsCameraIDOsd;
    BOOL bIsPlaceOsd;
    int32_t nMaxGeographyTitleLine;
    int32_t nAudioTrackType;  // one below the device's number, else 1
    char szVendorAbbr[32];
    char szTypeVersion[32];
    BOOL bIsVideoNexus;
    WlanVersion emWlanScanAndConfig;
    BOOL bSupportLensMasking;
    uint8_t byReserved[172];
};
static_assert(sizeof(ProductDefinitionInfo) == 7936);
void Fields(Io& io, ProductDefinitionInfo& info);

inline constexpr const char* kAbroadKinds[] = {"Unknow", "Mainland", "Oversea"};
using AbroadKind = Named<kAbroadKinds>;

struct ProductAbroadInfo
{
    uint32_t dwSize = sizeof(ProductAbroadInfo);
    AbroadKind emAbroadInfo;
};
void Fields(Io& io, ProductAbroadInfo& info);

struct ProductVendorInfo
{
    uint32_t dwSize = sizeof(ProductVendorInfo);
    char szVendor[16];
    char szVendorEx[32];  // the same, with more room
};
void Fields(Io& io, ProductVendorInfo& info);

// The library knows no names of services and no codes of device types: a service goes out as "", and a type reads as 0
// (DeviceTypeTextInfo has its text). Add here those that your devices use.
inline constexpr const char* kCodeServices[] = {""};
using CodeService = Named<kCodeServices>;
inline constexpr const char* kDeviceTypeCodes[] = {""};
using DeviceTypeCode = Named<kDeviceTypeCodes>;

struct DeviceCodeRequest
{
    uint32_t dwSize = sizeof(DeviceCodeRequest);
    CodeService emServiceType;
    char szCode[512];
};
void Fields(Io& io, DeviceCodeRequest& request);

struct DeviceTypeInfo
{
    uint32_t dwSize = sizeof(DeviceTypeInfo);
    DeviceTypeCode emType;
};
void Fields(Io& io, DeviceTypeInfo& info);

struct DeviceTypeTextInfo
{
    uint32_t dwSize = sizeof(DeviceTypeTextInfo);
    char szType[32];
    char szTypeEx[256];  // the same, with more room
};
void Fields(Io& io, DeviceTypeTextInfo& info);

struct DeviceCodeInfo
{
    uint32_t dwSize = sizeof(DeviceCodeInfo);
    char szCode[512];
};
void Fields(Io& io, DeviceCodeInfo& r);

struct DeviceTypeShortInfo
{
    uint32_t dwSize = sizeof(DeviceTypeShortInfo);
    char szType[16];
};
void Fields(Io& io, DeviceTypeShortInfo& r);

using VersionText = Member<"version", char[128]>;

struct SerialNumberInfo
{
    uint32_t dwSize = sizeof(SerialNumberInfo);
    char szSerialNumber[64];
};
void Fields(Io& io, SerialNumberInfo& r);

struct DeviceNameInfo
{
    uint32_t dwSize = sizeof(DeviceNameInfo);
    char szName[64];
};
void Fields(Io& io, DeviceNameInfo& r);

using PeripheralKind = int32_t;  // 0 to 11

struct PeripheralVersionInfo
{
    char szVersion[32];
    PeripheralKind emPeripheral;
    char szBuildDate[24];
};
void Fields(Io& io, PeripheralVersionInfo& info);

struct SoftwareVersionInfo
{
    uint32_t dwSize = sizeof(SoftwareVersionInfo);
    char szVersion[64];
    DateTime stuBuildDate;
    char szWebVersion[16];
    char szSecurityBaseLineVersion[64];
    int32_t nPeripheralCount;
    PeripheralVersionInfo stuPeripheralVersions[32];
    char szAlgorithmTrainingVersion[64];
};
void Fields(Io& io, SoftwareVersionInfo& info);

struct ChipUpdateData
{
    uint8_t byData[512];
    int32_t nLength;
};
void Convert(Io& at, ChipUpdateData& data);

struct SubModuleInfo
{
    char szModuleName[32];
    char szHardwareVersion[64];
    char szSoftwareVersion[64];
    ConnectState emState;
    ChipUpdateData stuChipUpdate;
};
void Fields(Io& io, SubModuleInfo& info);

struct SubModuleList
{
    uint32_t dwSize = sizeof(SubModuleList);
    int32_t nCount;
    SubModuleInfo stuModules[32];
};
void Fields(Io& io, SubModuleList& list);

struct MagicBoxRebootDelay
{
    uint32_t dwSize = sizeof(MagicBoxRebootDelay);
    uint32_t nDelay;
};
void Fields(Io& io, MagicBoxRebootDelay& r);

using CReqSystemInstance = Instance<"magicBox.factory.instance", None, ObjectNever>;
using CReqProductionDefnitionInstance = Instance<"magicBox.factory.instance">;
using CReqSystemDestroy = Request<"magicBox.destroy", None, None, Answer::Result, ObjectAlways>;
using CReqGetCPUCount = Request<"magicBox.getCPUCount", None, Member<"count", int32_t>, Answer::Result, ObjectAlways>;
using CReqGetCPUUsage =
    Request<"magicBox.getCPUUsage", Member<"index", int32_t>, Member<"usage", int32_t>, Answer::Result, ObjectAlways>;
using CReqGetMemoryInfo = Request<"magicBox.getMemoryInfo", None, MagicBoxMemoryInfo, Answer::Result, ObjectAlways>;
using CReqGetSystemInfo = Request<"magicBox.getSystemInfoNew", None, MagicBoxSystemInfo>;
using CReqMagicBoxRemoteSleep = Request<"magicBox.remoteSleep", None, None, Answer::Result>;
using CReqMagicBoxExit = Request<"magicBox.exit", None, None, Answer::Result>;
using CReqMagicBoxRebootDevice = Request<"magicBox.reboot", None, None, Answer::Result>;
using CReqMagicBoxGetWorkModeCaps = Request<"magicBox.getWorkModeCaps", None, MagicBoxWorkModeCaps>;
using CReqDelayReboot = Request<"magicBox.rebootDelay", MagicBoxRebootDelay, None, Answer::Result>;

// The channels that a definition names: for "PicInPicCom..." or "RemotePreviewChannel...".
class CReqGetProductionDefnition : public Request<"magicBox.getProductDefinition", Member<"name", char[128]>>
{
public:
    std::variant<std::monostate, PicInPicChannelList, RemotePreviewChannelList> definition;

protected:
    bool ParseResult(const Value& answer) override;
};

inline constexpr auto ParseProductDefinition = &ParseRecord<ProductDefinitionInfo>;
inline constexpr auto ParseProductAbroadInfo = &ParseRecord<ProductAbroadInfo>;
inline constexpr auto ParseProductVendorInfo = &ParseRecord<ProductVendorInfo>;
inline constexpr auto ParseDeviceCode = &ParseRecord<DeviceCodeInfo>;
inline constexpr auto ParseDeviceTypeInfo = &ParseRecord<DeviceTypeInfo>;
inline constexpr auto ParseDeviceTypeText = &ParseRecord<DeviceTypeTextInfo>;
inline constexpr auto ParseDeviceTypeShort = &ParseRecord<DeviceTypeShortInfo>;
inline constexpr auto ParseSerialNumberInfo = &ParseRecord<SerialNumberInfo>;
inline constexpr auto ParseDeviceNameInfo = &ParseRecord<DeviceNameInfo>;
inline constexpr auto ParseSoftwareVersionInfo = &ParseRecord<SoftwareVersionInfo>;
inline constexpr auto ParseSubModuleList = &ParseRecord<SubModuleList>;
inline constexpr auto ParseVersionText = &ParseFreshRecord<VersionText>;
inline constexpr auto PackDeviceCodeRequest = &PackRecord<DeviceCodeRequest>;

bool PackDeviceCodeType(const DeviceCodeRequest* request, Value& params);  // without the code

}  // namespace kt::system
