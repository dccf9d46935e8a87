// Settings of a decoder's single windows: their order, tours, fish-eye pictures, what is drawn on them.
//
// Requests go to an instance, or `address` names the output.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SplitMode.h"

namespace kt::split {

struct WmAddress
{
    int32_t nChannel = 0;
    std::optional<std::string> compositeID;  // when there is one, even an empty one, the channel does not count
};
void Fields(Io& io, WmAddress& address);  // as an instance is opened; only writes
void WriteAddress(Value& params, const WmAddress& address);

template <class Base>
class ForWindow : public Base
{
public:
    WmAddress address;

protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        if (this->GetObject() == 0) WriteAddress(root["params"], address);
        return true;
    }
};

using CReqWindowManagerInstance = Instance<"windowManager.factory.instance", WmAddress>;
using CReqWindowManagerDestroy = Request<"windowManager.destroy">;

inline constexpr const char* kZorderActions[] = {"Top", "Bottom", "Up", "Down"};
using ZorderAction = Named<kZorderActions>;

struct WmZorderParam
{
    int32_t nWindow;
    ZorderAction emAction;
};
void Fields(Io& io, WmZorderParam& param);

struct WmZorderItem
{
    int32_t nWindow;
    uint32_t nZOrder;
};
void Fields(Io& io, WmZorderItem& item);

inline constexpr const char* kTourActions[] = {"start", "stop"};
using TourAction = Named<kTourActions>;

struct WmTourParam
{
    int32_t nWindow;
    TourAction emAction;
};
void Fields(Io& io, WmTourParam& param);

struct WmTourStatusItem
{
    int32_t nWindow;
    TourState emStatus;
};
void Fields(Io& io, WmTourStatusItem& item);

inline constexpr const char* kWmWorkModes[] = {"", "Display", "Replay"};
using WmWorkMode = Named<kWmWorkModes>;

struct WmWorkModeInfo
{
    WmWorkMode emMode;
};
void Fields(Io& io, WmWorkModeInfo& info);

struct WmWorkModeParam
{
    int32_t nWindow;
    WmWorkModeInfo stuMode;
};
void Fields(Io& io, WmWorkModeParam& param);

struct WmCorridorModeParam
{
    int32_t nWindow;
    BOOL bCorridor;
};
void Fields(Io& io, WmCorridorModeParam& param);

struct WmFishEyeRegion
{
    int32_t nX, nY, nH, nV;
    int32_t nAvailable;
};
void Fields(Io& io, WmFishEyeRegion& region);

struct WmFishEyeParam
{
    int32_t nWindow;
    int32_t nPlaceHolder;
    int32_t nCalibrateMode;
    int32_t nUseRegion;
    int32_t nCircular;
    int32_t nPanorama;
    int32_t nRegionNum;
    WmFishEyeRegion stuRegions[9];
    int32_t nOptWayType;
    int32_t nOptWinNum;
    int32_t nOptWayData;
};
void Fields(Io& io, WmFishEyeParam& param);

struct WmBackgroundInfo
{
    BOOL bEnable;
    char szName[128];
};
void Fields(Io& io, WmBackgroundInfo& info);

struct WmBackgroundParam
{
    int32_t nWindow;
    WmBackgroundInfo stuBackground;
};
void Fields(Io& io, WmBackgroundParam& param);

struct WmRotateModeParam
{
    int32_t nWindow;
    int32_t nRotate;
};
void Fields(Io& io, WmRotateModeParam& param);

struct WmModeParam
{
    int32_t nWindow;
    int32_t emSplitMode;
};
void Fields(Io& io, WmModeParam& param);

struct WmModeWindow
{
    Rect rcRect;
    int32_t nWindow;
    int32_t nZOrder;
    char szControlID[32];
};
void Fields(Io& io, WmModeWindow& window);

struct WmModeInfo
{
    int32_t nWindowCount;
    WmModeWindow stuWindows[144];
};
void Fields(Io& io, WmModeInfo& info);

inline constexpr const char* kAnnotationStates[] = {"", "Start", "Continue", "End"};
using AnnotationState = Named<kAnnotationStates>;

struct WmPostilParam
{
    int32_t nWindow;
    ShortPoint stuPoint;
    AnnotationState emAnnotationState;
    int32_t nThickness;
    Color stuColor;
};
void Fields(Io& io, WmPostilParam& param);

struct WmExceptionLevelParam
{
    int32_t nWindow;
    int32_t nLevel;
};
void Fields(Io& io, WmExceptionLevelParam& param);

struct WmMeetingModeParam
{
    int32_t nWindow;
    BOOL bEnable;
};
void Fields(Io& io, WmMeetingModeParam& param);

struct WmLockPositionParam
{
    int32_t nWindow;
    BOOL bLock;  // only 1 locks
};
void Fields(Io& io, WmLockPositionParam& param);

using WmWindow = Member<"window", int32_t>;

using CReqWindowManagerSetZOrder =
    ForWindow<Request<"windowManager.setZorder", WmZorderParam, Member<"zorders", std::vector<WmZorderItem>>>>;
using CReqWindowManagerSetTour = ForWindow<Request<"windowManager.setTour", WmTourParam>>;
using CReqWindowManagerGetTourStatus =
    ForWindow<Request<"windowManager.getTourStatus", WmWindow, Member<"status", std::vector<WmTourStatusItem>>>>;
using CReqWindowManagerSetWorkMode = ForWindow<Request<"windowManager.setWorkMode", WmWorkModeParam>>;
using CReqWindowManagerGetWorkMode = ForWindow<Request<"windowManager.getWorkMode", WmWindow, WmWorkModeInfo>>;
using CReqWindowManagerSetCorridorMode = ForWindow<Request<"windowManager.setCorridorMode", WmCorridorModeParam>>;
using CReqWindowManagerGetCorridorMode =
    ForWindow<Request<"windowManager.getCorridorMode", WmWindow, Member<"corridor", BOOL>>>;
using CReqWindowManagerSetFishEyeParam =
    ForWindow<Request<"windowManager.setFishEyeParam", WmFishEyeParam, None, Answer::Result>>;
using CReqWindowManagerSetVolumeColumnMode =
    ForWindow<Request<"windowManager.setVolumeColumn", Member<"enable", BOOL>>>;
using CReqWindowManagerGetVolumeColumnMode =
    ForWindow<Request<"windowManager.getVolumeColumn", None, Member<"enable", BOOL>>>;
using CReqWmSetBackground = Request<"windowManager.setBackground", WmBackgroundParam>;
using CReqWmGetBackground = ForWindow<Request<"windowManager.getBackground", WmWindow, WmBackgroundInfo>>;
using CReqWmSetRotateMode = ForWindow<Request<"windowManager.setRotateMode", WmRotateModeParam>>;
using CReqWindowSetMode = ForWindow<Request<"windowManager.setMode", WmModeParam, WmModeInfo, Answer::Params>>;
using CReqWindowSetAnnotation = ForWindow<Request<"windowManager.setPostil", WmPostilParam, None, Answer::Params>>;
using CReqWindowClearAnnotation =
    ForWindow<Request<"windowManager.clearPostil", Member<"Window", int32_t>, None, Answer::Params>>;
using CReqWindowSetExceptionLevel =
    ForWindow<Request<"windowManager.setExceptionLevel", WmExceptionLevelParam, None, Answer::Result>>;
using CReqWindowSetMeetingMode =
    ForWindow<Request<"windowManager.setMeetingMode", WmMeetingModeParam, None, Answer::Result>>;
using CReqWindowLockPosition =
    ForWindow<Request<"windowManager.lockPosition", WmLockPositionParam, None, Answer::Result>>;

}  // namespace kt::split
