// One monitor wall: its instance, state and lock, how its screens show the picture, and their power.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Caps.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/wall/MonitorWallAddress.h"
#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

// ---- instance, state, lock ----

struct MonitorWallInstanceParam
{
    uint32_t nChannel = uint32_t(-1);
};
void Fields(Io& io, MonitorWallInstanceParam& param);

struct MonitorWallTourInfo
{
    int32_t nInterval;
    std::vector<std::string> group;
    char szName[64];
};
void Fields(Io& io, MonitorWallTourInfo& tour);

inline constexpr const char* kMonitorWallStatusStates[] = {"", "tour", "normal"};
using MonitorWallStatusState = Named<kMonitorWallStatusStates, 0, NoCase>;

struct MonitorWallStatusInfo
{
    MonitorWallStatusState emStatus;
    MonitorWallTourInfo stuTour;
};
void Fields(Io& io, MonitorWallStatusInfo& status);

inline constexpr const char* kMonitorWallWindowCompressions[] = {"", "H.264", "MPEG4", "MJPEG", "SVAC", "HIK", "H.265"};
using MonitorWallWindowCompression = Named<kMonitorWallWindowCompressions>;

struct MonitorWallWindowInfo
{
    BOOL bEnable;
    WindowState emState;
    uint32_t nNetFlow;
    uint32_t nBitRate;
    uint32_t nFrameRate;
    int32_t nResolutionClass;   // of GetResolutionClass
    int32_t nResolutionFormat;  // of GetResolutionFormat
    uint32_t nRealTimeFrameRate;
    MonitorWallWindowCompression emCompression;
};
void Fields(Io& io, MonitorWallWindowInfo& window);

struct MonitorWallUrlReplace
{
    char szOldUrl[512];
    char szNewUrl[1536];
};
void Fields(Io& io, MonitorWallUrlReplace& url);

using MonitorWallUrlReplaceParam = Needed<"Urls", std::vector<MonitorWallUrlReplace>>;

using CompositeID = Member<"compositeID", std::string>;

using CReqMonitorWallIntance = Instance<"monitorWall.factory.instance", MonitorWallInstanceParam>;
using CReqMonitorWallDestroy = Request<"monitorWall.destroy">;
using CReqMonitorWallGetStatus = ForWall<Request<"monitorWall.getStatus", None, MonitorWallStatusInfo>>;
using CReqMonitorWallGetLockStatus =
    ForWall<Request<"monitorWall.getLockStatus", None, Member<"lock", BOOL>, Answer::Params>>;
using CReqMonitorWallLock = ForWall<Request<"monitorWall.lock", Member<"lock", BOOL>, None, Answer::Result>>;
using CReqMonitorWallGetWindowInfo =
    ForWall<Request<"monitorWall.getWindowInfo", CompositeID, Member<"info", std::vector<MonitorWallWindowInfo>>,
                    Answer::Params>>;

// ---- display ----

struct MonitorWallOutputParam
{
    std::string compositeID;
    int32_t nOutput = -1;
};
void Fields(Io& io, MonitorWallOutputParam& param);

struct MonitorWallGetAttributeCapsParam : MonitorWallOutputParam  // refuses an empty composite ID, like the next two
{
};
bool Fields(Io& io, MonitorWallGetAttributeCapsParam& param);

struct MonitorWallSignalCaps
{
    BOOL bSupported;
    uint32_t dwAttributes;  // bit by bit
};

// Attributes 0 to 4 are for video and YPbPr brightness, contrast, saturation, sharpness and noise; for VGA and DVI
// brightness, contrast, position across and down, and clock; 0 to 5 for the menu its keys.
struct MonitorWallAttributeCaps
{
    MonitorWallSignalCaps stuSignals[5];  // 0 "Video", 1 "YPbPr", 2 "VGA", 3 "DVI", 4 "MENU"
};
void Fields(Io& io, MonitorWallAttributeCaps& caps);

inline constexpr const char* kSignalTypes[] = {"Video", "YPbPr", "VGA", "DVI", "MENU"};
using SignalType = Named<kSignalTypes, 0, ElseFirst>;

struct MonitorWallAttributeParam : MonitorWallOutputParam
{
    SignalType emType;      // as above
    uint32_t dwAttributes;  // those to set
    int32_t nValues[6];     // of attribute 0, 1, ...
};
bool Fields(Io& io, MonitorWallAttributeParam& param);

struct MonitorWallBackLightParam : MonitorWallOutputParam
{
    int32_t nMode;
};
bool Fields(Io& io, MonitorWallBackLightParam& param);

struct MonitorWallBackgroundColorInfo
{
    Color stuScreen;
    Color stuWindow;
};
void Fields(Io& io, MonitorWallBackgroundColorInfo& info);

struct MonitorWallAutoAdjustParam
{
    std::string compositeID;
    std::vector<int32_t> outputs;
};
bool Fields(Io& io, MonitorWallAutoAdjustParam& param);  // refuses when either is empty

struct MonitorWallTvInfo
{
    BOOL bDecodeChannel;
    BOOL bControlID;
    BOOL bCameraID;
};
void Fields(Io& io, MonitorWallTvInfo& info);

inline constexpr const char* kDisplaySignals[] = {"", "Video", "VGA", "YPbPr", "HDMI", "DVI", "SDI", "CVBS"};
using DisplaySignal = Named<kDisplaySignals>;

struct MonitorWallDisplaySignalParam : MonitorWallOutputParam
{
    DisplaySignal emSignal;
    int32_t nIndex;
};
void Fields(Io& io, MonitorWallDisplaySignalParam& param);

inline constexpr const char* kDisplayModes[] = {"Standard", "Highlight", "Saving"};
using DisplayMode = Named<kDisplayModes, 0, ElseFirst>;

struct MonitorWallDisplayMode
{
    DisplayMode emMode;
};
void Convert(Io& at, MonitorWallDisplayMode& mode);

struct MonitorWallSetDisplayModeParam : MonitorWallOutputParam
{
    MonitorWallDisplayMode stuMode;
};
void Fields(Io& io, MonitorWallSetDisplayModeParam& param);

using CReqMonitorWallGetAttrCaps = ForWall<Request<"monitorWall.getAttributeCaps", MonitorWallGetAttributeCapsParam,
                                                   Member<"attributeCaps", MonitorWallAttributeCaps>>>;
using CReqMonitorWallSetAttribute = ForWall<Request<"monitorWall.setAttribute", MonitorWallAttributeParam>>;
using CReqMonitorWallSetBackLight = ForWall<Request<"monitorWall.setBackLight", MonitorWallBackLightParam>>;
using CReqMonitorWallGetBackgroundColor =
    ForWall<Request<"monitorWall.getBackgroundColor", None, MonitorWallBackgroundColorInfo>>;
using CReqMonitorWallSetBackgroundColor =
    ForWall<Request<"monitorWall.setBackgroundColor", MonitorWallBackgroundColorInfo>>;
using CReqMonitorWallSetVsync = ForWall<Request<"monitorWall.setVsync", Member<"CompositeID", std::string>>>;
using CReqMonitorWallAutoAdjust = ForWall<Request<"monitorWall.autoAdjust", MonitorWallAutoAdjustParam>>;
using CReqMonitorWallSetTVInfo = ForWall<Request<"monitorWall.setTvInfo", Member<"info", MonitorWallTvInfo>>>;
using CReqMonitorWallGetTVInfo =
    ForWall<Request<"monitorWall.getTvInfo", None, Member<"info", MonitorWallTvInfo>, Answer::Always>>;
using CReqMonitorWallSwitchDisplaySignal =
    ForWall<Request<"monitorWall.switchDisplaySignalType", MonitorWallDisplaySignalParam>>;
using CReqMonitorWallGetDispMode = ForWall<Request<"monitorWall.getDisplayMode", MonitorWallOutputParam,
                                                   Member<"Mode", std::vector<std::vector<MonitorWallDisplayMode>>>>>;
using CReqMonitorWallSetDispMode =
    ForWall<Request<"monitorWall.setDisplayMode", MonitorWallSetDisplayModeParam, None, Answer::Result>>;

// ---- how the screens are controlled ----

struct MonitorWallResolution
{
    int32_t emType;  // of GetResolutionType
};
void Convert(Io& at, MonitorWallResolution& resolution);

struct MonitorWallScreenConnection
{
    char szType[16];
    char szAddress[16];
    char szDevice[128];
    int32_t nOutputChannel;
};
void Fields(Io& io, MonitorWallScreenConnection& connection);

struct MonitorWallScreenParams
{
    int32_t nPortIndex;
    SerialAttribute stuAttribute;
    char szProtocol[32];
    std::vector<std::string> screenCodes;
    std::vector<MonitorWallResolution> resolutions;
    std::vector<std::vector<MonitorWallScreenConnection>> inPorts;  // what is connected to each
};
void Fields(Io& io, MonitorWallScreenParams& params);

struct MonitorWallScreenControlParam
{
    std::string compositeID;
    MonitorWallScreenParams stuScreen;
};
void Fields(Io& io, MonitorWallScreenControlParam& param);

using CReqMonitorWallGetScreenControlParams = ForWall<
    Request<"monitorWall.getScreenControlParams", CompositeID, Member<"screenParams", MonitorWallScreenParams>>>;
using CReqMonitorWallSetScreenControlParams =
    ForWall<Request<"monitorWall.setScreenControlParams", MonitorWallScreenControlParam>>;

// ---- power ----

struct MonitorWallPowerSchedule
{
    QX_TimeSection stuSchedule[8][6];
};
void Fields(Io& io, MonitorWallPowerSchedule& schedule);

struct MonitorWallPowerScheduleParam
{
    std::string compositeID;
    MonitorWallPowerSchedule stuPower;
};
void Fields(Io& io, MonitorWallPowerScheduleParam& param);

using CReqMonitorWallPowerOn = ForWall<Request<"monitorWall.powerOn", MonitorWallOutputParam, None, Answer::Result>>;
using CReqMonitorWallPowerOff = ForWall<Request<"monitorWall.powerOff", MonitorWallOutputParam, None, Answer::Result>>;
using CReqMonitorWallGetPowerSchedule =
    ForWall<Request<"monitorWall.getPowerSchedule", CompositeID, MonitorWallPowerSchedule>>;
using CReqMonitorWallSetPowerSchedule = ForWall<Request<"monitorWall.setPowerSchedule", MonitorWallPowerScheduleParam>>;

}  // namespace kt::wall
