// One monitor wall: its instance, state and lock, how its screens show the picture, and their power.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/wall/MonitorWallAddress.h"

namespace kt::wall {

// ---- instance, state, lock ----

struct MonitorWallInstanceParam
{
    int32_t nChannel = -1;
};
void Fields(Io& io, MonitorWallInstanceParam& param);

struct MonitorWallTourInfo
{
    uint32_t dwSize = sizeof(MonitorWallTourInfo);
    int32_t nInterval;
    uint32_t nGroupCount;
    char szGroups[64][64];
    char szName[64];
};
void Fields(Io& io, MonitorWallTourInfo& info);
void CopyMonitorWallTourInfo(const MonitorWallTourInfo* from, MonitorWallTourInfo* to);

inline constexpr const char* kMonitorWallStatuses[] = {"", "tour", "normal"};
using MonitorWallStatus = Named<kMonitorWallStatuses, 0, NoCase>;

struct MonitorWallStatusInfo
{
    uint32_t dwSize = sizeof(MonitorWallStatusInfo);
    MonitorWallStatus emStatus;
    MonitorWallTourInfo stuTour;
};
void Fields(Io& io, MonitorWallStatusInfo& info);
void CopyMonitorWallStatusInfo(const MonitorWallStatusInfo* from, MonitorWallStatusInfo* to);

struct MonitorWallLockParam
{
    uint32_t dwSize = sizeof(MonitorWallLockParam);
    int32_t nChannel;
    BOOL bLock;
    int32_t nReserved;  // not sent
};
void Fields(Io& io, MonitorWallLockParam& param);
void CopyMonitorWallLockParam(const MonitorWallLockParam* from, MonitorWallLockParam* to);

struct MonitorWallLockStatusInfo
{
    uint32_t dwSize = sizeof(MonitorWallLockStatusInfo);
    BOOL bLock;
};
void Fields(Io& io, MonitorWallLockStatusInfo& info);
void CopyMonitorWallLockStatusInfo(const MonitorWallLockStatusInfo* from, MonitorWallLockStatusInfo* to);

using MonitorWallWindowState = WindowState;

inline constexpr const char* kMonitorWallCompressions[] = {"", "H.264", "MPEG4", "MJPEG", "SVAC", "HIK", "H.265"};
using MonitorWallCompression = Named<kMonitorWallCompressions>;

struct MonitorWallGetWindowInfoParam
{
    int32_t nChannel;
    const char* pszCompositeID;  // null: nothing is sent
};
bool Fields(Io& io, MonitorWallGetWindowInfoParam& param);

struct MonitorWallWindowInfo
{
    BOOL bEnable;
    MonitorWallWindowState emState;
    uint32_t nNetFlow;
    uint32_t nBitRate;
    uint32_t nFrameRate;
    int32_t nResolutionClass;   // of GetResolutionClass
    int32_t nResolutionFormat;  // of GetResolutionFormat
    uint32_t nRealTimeFrameRate;
    MonitorWallCompression emCompression;
    uint8_t byReserved[508];
};
void Fields(Io& io, MonitorWallWindowInfo& info);

struct MonitorWallUrlReplace
{
    char szOldUrl[512];
    char szNewUrl[1536];
};
void Fields(Io& io, MonitorWallUrlReplace& info);

struct MonitorWallUrlReplaceParam
{
    uint32_t dwSize = sizeof(MonitorWallUrlReplaceParam);
    std::vector<MonitorWallUrlReplace> urls;

    // For a request of the application's own, whose answer has no parameters to read.
    bool Pack(Value& params) const;
    bool Parse(const Value&) const { return true; }
};
bool Fields(Io& io, MonitorWallUrlReplaceParam& param);  // false: there are none

using CReqMonitorWallIntance = Instance<"monitorWall.factory.instance", MonitorWallInstanceParam>;
using CReqMonitorWallDestroy = Request<"monitorWall.destroy">;
using CReqMonitorWallGetStatus = ForWall<
    Request<"monitorWall.getStatus", MonitorWallChannelParam, MonitorWallStatusInfo, Answer::Result, MemoryError>>;
using CReqMonitorWallGetLockStatus =
    ForWall<Request<"monitorWall.getLockStatus", MonitorWallChannelParam, MonitorWallLockStatusInfo, Answer::Params>>;
using CReqMonitorWallLock = ForWall<Request<"monitorWall.lock", MonitorWallLockParam, None, Answer::Result>>;
using CReqMonitorWallGetWindowInfo =
    ForWall<Request<"monitorWall.getWindowInfo", MonitorWallGetWindowInfoParam,
                    Member<"info", std::vector<MonitorWallWindowInfo>>, Answer::Params>>;

// ---- attributes of the picture ----

inline constexpr const char* kMonitorWallSignalTypes[] = {"Video", "YPbPr", "VGA", "DVI", "MENU"};
using MonitorWallSignalType = Named<kMonitorWallSignalTypes, 0, ElseFirst>;

// An attribute is a bit, by its place in the table of its signal. YPbPr has those of video, DVI those of VGA.
inline constexpr const char* kMonitorWallVideoAttributes[] = {"Brightness", "Contrast", "Saturation", "Shapeness",
                                                              "Denoise"};
inline constexpr const char* kMonitorWallVgaAttributes[] = {"Brightness", "Contrast", "HorPosition", "VerPosition",
                                                            "Clock"};
inline constexpr const char* kMonitorWallMenuAttributes[] = {"Menu", "Up", "Down", "Left", "Right", "FactoryMenu"};

inline const char* GetMonitorWallSignalTypeName(MonitorWallSignalType type)
{
    return type.Name();
}
inline MonitorWallSignalType GetMonitorWallSignalType(const std::string& text)
{
    return MonitorWallSignalType::FromName(text);
}
int GetSingleBitIndex(uint32_t mask);                                                // -1: no bit, or several
const char* GetMonitorWallAttributeName(MonitorWallSignalType type, uint32_t mask);  // empty: unknown

struct MonitorWallGetAttributeCapsParam
{
    uint32_t dwSize = sizeof(MonitorWallGetAttributeCapsParam);
    int32_t nChannel;
    std::string compositeID;  // empty: nothing is sent
    int32_t nOutput;
};
bool Fields(Io& io, MonitorWallGetAttributeCapsParam& param);
void CopyMonitorWallGetAttributeCapsParam(const MonitorWallGetAttributeCapsParam* from,
                                          MonitorWallGetAttributeCapsParam* to);

struct MonitorWallAttributeCaps  // whether the device knows a signal, and which of its attributes
{
    uint32_t dwSize = sizeof(MonitorWallAttributeCaps);
    BOOL bVideo;
    uint32_t dwVideoAttributes;
    BOOL bYPbPr;
    uint32_t dwYPbPrAttributes;
    BOOL bVGA;
    uint32_t dwVGAAttributes;
    BOOL bDVI;
    uint32_t dwDVIAttributes;
    BOOL bMenu;
    uint32_t dwMenuAttributes;
};
void Fields(Io& io, MonitorWallAttributeCaps& info);
void CopyMonitorWallAttributeCaps(const MonitorWallAttributeCaps* from, MonitorWallAttributeCaps* to);

struct MonitorWallAttributeCapsInfo
{
    uint32_t dwSize = sizeof(MonitorWallAttributeCapsInfo);
    MonitorWallAttributeCaps stuCaps;
};
void Fields(Io& io, MonitorWallAttributeCapsInfo& info);
void CopyMonitorWallAttributeCapsInfo(const MonitorWallAttributeCapsInfo* from, MonitorWallAttributeCapsInfo* to);

struct MonitorWallAttributeValue
{
    uint32_t dwAttribute;  // one bit; 0: the slot is empty
    int32_t nValue;
};

struct MonitorWallAttributeParam
{
    uint32_t dwSize = sizeof(MonitorWallAttributeParam);
    int32_t nChannel;
    std::string compositeID;  // empty: nothing is sent
    int32_t nOutput;
    MonitorWallSignalType emType;
    MonitorWallAttributeValue stuAttributes[32];
};
bool Fields(Io& io, MonitorWallAttributeParam& param);
void CopyMonitorWallAttributeParam(const MonitorWallAttributeParam* from, MonitorWallAttributeParam* to);

struct MonitorWallBackLightParam
{
    uint32_t dwSize = sizeof(MonitorWallBackLightParam);
    int32_t nChannel;
    std::string compositeID;  // empty: nothing is sent
    int32_t nOutput;
    int32_t nMode;
};
bool Fields(Io& io, MonitorWallBackLightParam& param);
void CopyMonitorWallBackLightParam(const MonitorWallBackLightParam* from, MonitorWallBackLightParam* to);

struct MonitorWallBackgroundColorInfo
{
    uint32_t dwSize = sizeof(MonitorWallBackgroundColorInfo);
    Color stuScreen;
    Color stuWindow;
};
void Fields(Io& io, MonitorWallBackgroundColorInfo& info);
void CopyMonitorWallBackgroundColorInfo(const MonitorWallBackgroundColorInfo* from, MonitorWallBackgroundColorInfo* to);

struct MonitorWallBackgroundColorParam
{
    uint32_t dwSize = sizeof(MonitorWallBackgroundColorParam);
    int32_t nChannel;
    Color stuScreen;
    Color stuWindow;
};
void Fields(Io& io, MonitorWallBackgroundColorParam& param);
void CopyMonitorWallBackgroundColorParam(const MonitorWallBackgroundColorParam* from,
                                         MonitorWallBackgroundColorParam* to);

struct MonitorWallVsyncParam
{
    uint32_t dwSize = sizeof(MonitorWallVsyncParam);
    int32_t nChannel;
    char szCompositeID[64];
};
void Fields(Io& io, MonitorWallVsyncParam& param);

struct MonitorWallAutoAdjustParam
{
    uint32_t dwSize = sizeof(MonitorWallAutoAdjustParam);
    int32_t nChannel;
    std::string compositeID;
    std::vector<int32_t> outputs;
};
bool Fields(Io& io, MonitorWallAutoAdjustParam& param);  // false: one of them is empty
void CopyMonitorWallAutoAdjustParam(const MonitorWallAutoAdjustParam* from, MonitorWallAutoAdjustParam* to);

struct MonitorWallTvInfo
{
    uint32_t dwSize = sizeof(MonitorWallTvInfo);
    int32_t nChannel;
    BOOL bDecodeChannel;
    BOOL bControlID;
    BOOL bCameraID;
    Original original;
};
void Fields(Io& io, MonitorWallTvInfo& info);
void CopyMonitorWallTvInfo(const MonitorWallTvInfo* from, MonitorWallTvInfo* to);

inline constexpr const char* kMonitorWallDisplaySignals[] = {"", "Video", "VGA", "YPbPr", "HDMI", "DVI", "SDI", "CVBS"};
using MonitorWallDisplaySignal = Named<kMonitorWallDisplaySignals>;

struct MonitorWallDisplaySignalParam
{
    uint32_t dwSize = sizeof(MonitorWallDisplaySignalParam);
    int32_t nChannel;
    std::string compositeID;
    int32_t nOutput;
    MonitorWallDisplaySignal emSignal;
    int32_t nIndex;
};
void Fields(Io& io, MonitorWallDisplaySignalParam& param);
void CopyMonitorWallDisplaySignalParam(const MonitorWallDisplaySignalParam* from, MonitorWallDisplaySignalParam* to);

using CReqMonitorWallGetAttrCaps =
    ForWall<Request<"monitorWall.getAttributeCaps", MonitorWallGetAttributeCapsParam, MonitorWallAttributeCapsInfo>>;
using CReqMonitorWallSetAttribute = ForWall<Request<"monitorWall.setAttribute", MonitorWallAttributeParam>>;
using CReqMonitorWallSetBackLight = ForWall<Request<"monitorWall.setBackLight", MonitorWallBackLightParam>>;
using CReqMonitorWallGetBackgroundColor = ForWall<
    Request<"monitorWall.getBackgroundColor", MonitorWallChannelParam, MonitorWallBackgroundColorInfo, Answer::Result>>;
using CReqMonitorWallSetBackgroundColor =
    ForWall<Request<"monitorWall.setBackgroundColor", MonitorWallBackgroundColorParam>>;
using CReqMonitorWallSetVsync = ForWall<Request<"monitorWall.setVsync", MonitorWallVsyncParam>>;
using CReqMonitorWallAutoAdjust = ForWall<Request<"monitorWall.autoAdjust", MonitorWallAutoAdjustParam>>;
using CReqMonitorWallSetTVInfo = ForWall<Request<"monitorWall.setTvInfo", MonitorWallTvInfo>>;
using CReqMonitorWallGetTVInfo =
    ForWall<Request<"monitorWall.getTvInfo", MonitorWallChannelParam, MonitorWallTvInfo, Answer::Always>>;
using CReqMonitorWallSwitchDisplaySignal =
    ForWall<Request<"monitorWall.switchDisplaySignalType", MonitorWallDisplaySignalParam>>;

// ---- display mode ----

inline constexpr const char* kMonitorWallDisplayModes[] = {"Standard", "Highlight", "Saving"};
using MonitorWallDisplayMode = Named<kMonitorWallDisplayModes, 0, ElseFirst>;

inline MonitorWallDisplayMode ConvertStringToDisplayMode(const std::string& text)
{
    return MonitorWallDisplayMode::FromName(text);
}
inline std::string ConvertDisplayModeToString(MonitorWallDisplayMode value)
{
    return value.Name();
}

struct MonitorWallGetDisplayModeParam
{
    uint32_t dwSize = sizeof(MonitorWallGetDisplayModeParam);
    int32_t nChannel;
    std::string compositeID;
    int32_t nOutput;
};
void Fields(Io& io, MonitorWallGetDisplayModeParam& param);
void CopyMonitorWallGetDisplayModeParam(const MonitorWallGetDisplayModeParam* from, MonitorWallGetDisplayModeParam* to);

struct MonitorWallSetDisplayModeParam
{
    uint32_t dwSize = sizeof(MonitorWallSetDisplayModeParam);
    int32_t nChannel;
    std::string compositeID;
    int32_t nOutput;
    MonitorWallDisplayMode emMode;
};
void Fields(Io& io, MonitorWallSetDisplayModeParam& param);
void CopyMonitorWallSetDisplayModeParam(const MonitorWallSetDisplayModeParam* from, MonitorWallSetDisplayModeParam* to);

struct MonitorWallDisplayModeRow
{
    uint32_t dwSize = sizeof(MonitorWallDisplayModeRow);
    std::vector<MonitorWallDisplayMode> modes;
};
void Fields(Io& io, MonitorWallDisplayModeRow& info);
void CopyMonitorWallDisplayModeRow(const MonitorWallDisplayModeRow* from, MonitorWallDisplayModeRow* to);

struct MonitorWallDisplayModeInfo
{
    uint32_t dwSize = sizeof(MonitorWallDisplayModeInfo);
    std::vector<MonitorWallDisplayModeRow> rows;
};
void Fields(Io& io, MonitorWallDisplayModeInfo& info);
void CopyMonitorWallDisplayModeInfo(const MonitorWallDisplayModeInfo* from, MonitorWallDisplayModeInfo* to);

using CReqMonitorWallGetDispMode =
    ForWall<Request<"monitorWall.getDisplayMode", MonitorWallGetDisplayModeParam, MonitorWallDisplayModeInfo>>;
using CReqMonitorWallSetDispMode =
    ForWall<Request<"monitorWall.setDisplayMode", MonitorWallSetDisplayModeParam, None, Answer::Result>>;

// ---- how the screens are controlled ----

inline constexpr uint32_t kMostScreenInPorts = 256, kMostScreenConnections = 16;

struct MonitorWallScreenConnection
{
    uint32_t dwSize = sizeof(MonitorWallScreenConnection);
    char szType[16];
    char szAddress[16];
    char szDevice[128];
    int32_t nOutputChannel;
    Original original;
};
void Fields(Io& io, MonitorWallScreenConnection& info);
void CopyMonitorWallScreenConnection(const MonitorWallScreenConnection* from, MonitorWallScreenConnection* to);

struct MonitorWallScreenInPort
{
    uint32_t dwSize = sizeof(MonitorWallScreenInPort);
    std::vector<MonitorWallScreenConnection> connections;  // a new one: up to kMostScreenConnections
    Original original;
};
void Fields(Io& io, MonitorWallScreenInPort& info);
void CopyMonitorWallScreenInPort(const MonitorWallScreenInPort* from, MonitorWallScreenInPort* to);

struct MonitorWallScreenParams
{
    uint32_t dwSize = sizeof(MonitorWallScreenParams);
    int32_t nPortIndex;
    SerialAttribute stuAttribute;
    char szProtocol[32];
    uint32_t nResolutionCount;
    int32_t nResolutions[64];  // of GetResolutionType
    uint32_t nScreenCodeCount;
    char szScreenCodes[256][16];
    std::vector<MonitorWallScreenInPort> inPorts;  // a new one: up to kMostScreenInPorts
    Original original;
};
void Fields(Io& io, MonitorWallScreenParams& info);
void CopyMonitorWallScreenParams(const MonitorWallScreenParams* from, MonitorWallScreenParams* to);

struct MonitorWallGetScreenControlParam
{
    uint32_t dwSize = sizeof(MonitorWallGetScreenControlParam);
    int32_t nChannel;
    std::string compositeID;
};
void Fields(Io& io, MonitorWallGetScreenControlParam& param);
void CopyMonitorWallGetScreenControlParam(const MonitorWallGetScreenControlParam* from,
                                          MonitorWallGetScreenControlParam* to);

struct MonitorWallScreenControlInfo
{
    uint32_t dwSize = sizeof(MonitorWallScreenControlInfo);
    MonitorWallScreenParams stuScreen;
};
void Fields(Io& io, MonitorWallScreenControlInfo& info);
void CopyMonitorWallScreenControlInfo(const MonitorWallScreenControlInfo* from, MonitorWallScreenControlInfo* to);

struct MonitorWallScreenControlParam
{
    uint32_t dwSize = sizeof(MonitorWallScreenControlParam);
    int32_t nChannel;
    std::string compositeID;
    MonitorWallScreenParams stuScreen;
};
void Fields(Io& io, MonitorWallScreenControlParam& param);
void CopyMonitorWallScreenControlParam(const MonitorWallScreenControlParam* from, MonitorWallScreenControlParam* to);

using CReqMonitorWallGetScreenControlParams = ForWall<
    Request<"monitorWall.getScreenControlParams", MonitorWallGetScreenControlParam, MonitorWallScreenControlInfo>>;
using CReqMonitorWallSetScreenControlParams =
    ForWall<Request<"monitorWall.setScreenControlParams", MonitorWallScreenControlParam>>;

// ---- power ----

struct MonitorWallPowerParam
{
    uint32_t dwSize = sizeof(MonitorWallPowerParam);
    int32_t nChannel;
    std::string compositeID;
    int32_t nOutput = -1;
    int32_t nReserved;  // not sent
};
void Fields(Io& io, MonitorWallPowerParam& param);
void CopyMonitorWallPowerParam(const MonitorWallPowerParam* from, MonitorWallPowerParam* to);

struct MonitorWallGetPowerScheduleParam
{
    uint32_t dwSize = sizeof(MonitorWallGetPowerScheduleParam);
    int32_t nChannel;
    std::string compositeID;
};
void Fields(Io& io, MonitorWallGetPowerScheduleParam& param);
void CopyMonitorWallGetPowerScheduleParam(const MonitorWallGetPowerScheduleParam* from,
                                          MonitorWallGetPowerScheduleParam* to);

struct MonitorWallPowerScheduleInfo
{
    uint32_t dwSize = sizeof(MonitorWallPowerScheduleInfo);
    QX_TimeSection stuSchedule[8][6];
};
void Fields(Io& io, MonitorWallPowerScheduleInfo& info);
void CopyMonitorWallPowerScheduleInfo(const MonitorWallPowerScheduleInfo* from, MonitorWallPowerScheduleInfo* to);

struct MonitorWallPowerScheduleParam
{
    uint32_t dwSize = sizeof(MonitorWallPowerScheduleParam);
    int32_t nChannel;
    std::string compositeID;
    QX_TimeSection stuSchedule[8][6];
};
void Fields(Io& io, MonitorWallPowerScheduleParam& param);
void CopyMonitorWallPowerScheduleParam(const MonitorWallPowerScheduleParam* from, MonitorWallPowerScheduleParam* to);

using CReqMonitorWallPowerOn = ForWall<Request<"monitorWall.powerOn", MonitorWallPowerParam, None, Answer::Result>>;
using CReqMonitorWallPowerOff = ForWall<Request<"monitorWall.powerOff", MonitorWallPowerParam, None, Answer::Result>>;
using CReqMonitorWallGetPowerSchedule =
    ForWall<Request<"monitorWall.getPowerSchedule", MonitorWallGetPowerScheduleParam, MonitorWallPowerScheduleInfo>>;
using CReqMonitorWallSetPowerSchedule = ForWall<Request<"monitorWall.setPowerSchedule", MonitorWallPowerScheduleParam>>;

}  // namespace kt::wall
