// Settings of a decoder's single windows: their order, tours, fish-eye pictures, what is drawn on them.
//
// Requests go to an instance, or the nChannel and pszCompositeID of `in` name the output. The application allocates the
// text; unless it is null, the channel is ignored, even if the text is empty.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SplitMode.h"
#include "ktprotocolstack/split/Names.h"

namespace kt::split {

struct WmAddress
{
    uint32_t dwSize = sizeof(WmAddress);
    int32_t nChannel;
    const char* pszCompositeID;
};
void Fields(Io& io, WmAddress& address);  // as an instance is opened; only writes
inline constexpr auto PackCompositeAddress = &WriteRecord<WmAddress>;

void WriteAddress(Value& params, int32_t channel, const char* compositeID);

template <class Base>
class ForWindow : public Base
{
protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        if (this->GetObject() == 0) WriteAddress(root["params"], this->in.nChannel, this->in.pszCompositeID);
        return true;
    }
};

using CReqWindowManagerInstance = Instance<"windowManager.factory.instance", WmAddress>;
using CReqWindowManagerDestroy = Request<"windowManager.destroy">;

struct WmOutputParam
{
    uint32_t dwSize = sizeof(WmOutputParam);
    int32_t nChannel;
    const char* pszCompositeID;
};
void CopyWmOutputParam(const WmOutputParam* from, WmOutputParam* to);
inline void Fields(Io&, WmOutputParam&) {}

struct WmWindowParam
{
    uint32_t dwSize = sizeof(WmWindowParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
};
void Fields(Io& io, WmWindowParam& record);
void CopyWmWindowParam(const WmWindowParam* from, WmWindowParam* to);

inline constexpr const char* kZorderActions[] = {"Top", "Bottom", "Up", "Down"};
using ZorderAction = Named<kZorderActions>;

struct WmZorderParam
{
    uint32_t dwSize = sizeof(WmZorderParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    ZorderAction emAction;
};
void Fields(Io& io, WmZorderParam& param);
void CopyWmZorderParam(const WmZorderParam* from, WmZorderParam* to);

struct WmZorderItem
{
    uint32_t dwSize = sizeof(WmZorderItem);
    int32_t nWindow;
    uint32_t nZOrder;
};
void Fields(Io& io, WmZorderItem& item);

struct WmZorderInfo
{
    uint32_t dwSize = sizeof(WmZorderInfo);
    std::vector<WmZorderItem> items;
};
void Fields(Io& io, WmZorderInfo& record);
void CopyWmZorderInfo(const WmZorderInfo* from, WmZorderInfo* to);

inline constexpr const char* kTourActions[] = {"start", "stop"};
using TourAction = Named<kTourActions>;

struct WmTourParam
{
    uint32_t dwSize = sizeof(WmTourParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    TourAction emAction;
};
void Fields(Io& io, WmTourParam& param);
void CopyWmTourParam(const WmTourParam* from, WmTourParam* to);

struct WmTourStatusItem
{
    uint32_t dwSize = sizeof(WmTourStatusItem);
    int32_t nWindow;
    SplitTourStatus emStatus;
};
void Fields(Io& io, WmTourStatusItem& item);
void CopyWmTourStatusItem(const WmTourStatusItem* from, WmTourStatusItem* to);

struct WmTourStatusInfo
{
    uint32_t dwSize = sizeof(WmTourStatusInfo);
    std::vector<WmTourStatusItem> items;
};
void Fields(Io& io, WmTourStatusInfo& record);
void CopyWmTourStatusInfo(const WmTourStatusInfo* from, WmTourStatusInfo* to);

inline constexpr const char* kWmWorkModes[] = {"", "Display", "Replay"};
using WmWorkMode = Named<kWmWorkModes>;

struct WmWorkModeInfo
{
    uint32_t dwSize = sizeof(WmWorkModeInfo);
    WmWorkMode emMode;
};
void Fields(Io& io, WmWorkModeInfo& info);
void CopyWmWorkModeInfo(const WmWorkModeInfo* from, WmWorkModeInfo* to);

struct WmWorkModeParam
{
    uint32_t dwSize = sizeof(WmWorkModeParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    WmWorkMode emMode;
};
void Fields(Io& io, WmWorkModeParam& param);
void CopyWmWorkModeParam(const WmWorkModeParam* from, WmWorkModeParam* to);

struct WmCorridorModeParam
{
    uint32_t dwSize = sizeof(WmCorridorModeParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    BOOL bCorridor;
};
void Fields(Io& io, WmCorridorModeParam& param);
void CopyWmCorridorModeParam(const WmCorridorModeParam* from, WmCorridorModeParam* to);

struct WmCorridorModeInfo
{
    uint32_t dwSize = sizeof(WmCorridorModeInfo);
    BOOL bCorridor;
};
void Fields(Io& io, WmCorridorModeInfo& record);
void CopyWmCorridorModeInfo(const WmCorridorModeInfo* from, WmCorridorModeInfo* to);

struct WmFishEyeRegion
{
    int32_t nX, nY, nH, nV;
    int32_t nAvailable;
};
void Fields(Io& io, WmFishEyeRegion& region);

struct WmFishEyeParam  // one of another version goes in by ParamConvert
{
    uint32_t dwSize = sizeof(WmFishEyeParam);
    int32_t nChannel;
    const char* pszCompositeID;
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

struct WmVolumeColumnParam
{
    uint32_t dwSize = sizeof(WmVolumeColumnParam);
    int32_t nChannel;
    const char* pszCompositeID;
    BOOL bEnable;
};
void Fields(Io& io, WmVolumeColumnParam& record);
void CopyWmVolumeColumnParam(const WmVolumeColumnParam* from, WmVolumeColumnParam* to);

struct WmVolumeColumnInfo
{
    uint32_t dwSize = sizeof(WmVolumeColumnInfo);
    BOOL bEnable;
};
void Fields(Io& io, WmVolumeColumnInfo& record);
void CopyWmVolumeColumnInfo(const WmVolumeColumnInfo* from, WmVolumeColumnInfo* to);

struct WmBackgroundInfo
{
    uint32_t dwSize = sizeof(WmBackgroundInfo);
    BOOL bEnable;
    char szName[128];
};
void Fields(Io& io, WmBackgroundInfo& info);

struct WmBackgroundParam
{
    uint32_t dwSize = sizeof(WmBackgroundParam);
    int32_t nReserved;  // this request names no output
    int64_t lReserved;
    int32_t nWindow;
    BOOL bEnable;
    char szName[128];
};
void Fields(Io& io, WmBackgroundParam& param);

struct WmRotateModeParam
{
    uint32_t dwSize = sizeof(WmRotateModeParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    int32_t nRotate;
};
void Fields(Io& io, WmRotateModeParam& param);

struct WmModeParam
{
    uint32_t dwSize = sizeof(WmModeParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    SplitModeNumber emSplitMode;
};
void Fields(Io& io, WmModeParam& param);

struct WmModeWindow
{
    Rect rcRect;
    int32_t nWindow;
    int32_t nZOrder;
    char szControlID[32];
    uint8_t byReserved[512];
};
void Fields(Io& io, WmModeWindow& window);

struct WmModeInfo
{
    uint32_t dwSize = sizeof(WmModeInfo);
    int32_t nWindowCount;
    WmModeWindow stuWindows[144];
};
void Fields(Io& io, WmModeInfo& info);

inline constexpr const char* kAnnotationStates[] = {"", "Start", "Continue", "End"};
using AnnotationState = Named<kAnnotationStates>;

struct WmPostilParam
{
    uint32_t dwSize = sizeof(WmPostilParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    ShortPoint stuPoint;
    AnnotationState emAnnotationState;
    int32_t nThickness;
    Color stuColor;
};
void Fields(Io& io, WmPostilParam& param);

struct WmClearPostilParam
{
    uint32_t dwSize = sizeof(WmClearPostilParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
};
void Fields(Io& io, WmClearPostilParam& record);

struct WmExceptionLevelParam
{
    uint32_t dwSize = sizeof(WmExceptionLevelParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    int32_t nLevel;
};
void Fields(Io& io, WmExceptionLevelParam& param);

struct WmMeetingModeParam
{
    uint32_t dwSize = sizeof(WmMeetingModeParam);
    int32_t nChannel;
    const char* pszCompositeID;
    int32_t nWindow;
    BOOL bEnable;
};
void Fields(Io& io, WmMeetingModeParam& param);

struct WmLockPositionParam : WmMeetingModeParam  // only a bEnable of 1 locks
{
};
void Fields(Io& io, WmLockPositionParam& param);

// Parameters for operations on a window that the application sends by a request of its own.
struct WmWindowNumber
{
    uint32_t dwSize = sizeof(WmWindowNumber);
    int32_t nReserved;
    int32_t nWindow;
};
void Fields(Io& io, WmWindowNumber& record);
inline constexpr auto PackWindowNumber = &WriteRecord<WmWindowNumber>;

struct WmWindowRect
{
    uint32_t dwSize = sizeof(WmWindowRect);
    int32_t nReserved;
    int32_t nWindow;
    Rect rcRect;
};
void Fields(Io& io, WmWindowRect& record);
inline constexpr auto PackWindowRect = &WriteRecord<WmWindowRect>;

struct WmWindowOperation
{
    uint32_t dwSize = sizeof(WmWindowOperation);
    int32_t nReserved;
    int32_t nWindow;
    int32_t nOperation;
    int32_t nFlag;
    int32_t nZDelta;
    ShortPoint stuPoint;
};
void Fields(Io& io, WmWindowOperation& record);
inline constexpr auto PackWindowOperation = &WriteRecord<WmWindowOperation>;

using CReqWindowManagerSetZOrder = ForWindow<Request<"windowManager.setZorder", WmZorderParam, WmZorderInfo>>;
using CReqWindowManagerSetTour = ForWindow<Request<"windowManager.setTour", WmTourParam>>;
using CReqWindowManagerGetTourStatus =
    ForWindow<Request<"windowManager.getTourStatus", WmWindowParam, WmTourStatusInfo>>;
using CReqWindowManagerSetWorkMode = ForWindow<Request<"windowManager.setWorkMode", WmWorkModeParam>>;
using CReqWindowManagerGetWorkMode = ForWindow<Request<"windowManager.getWorkMode", WmWindowParam, WmWorkModeInfo>>;
using CReqWindowManagerSetCorridorMode = ForWindow<Request<"windowManager.setCorridorMode", WmCorridorModeParam>>;
using CReqWindowManagerGetCorridorMode =
    ForWindow<Request<"windowManager.getCorridorMode", WmWindowParam, WmCorridorModeInfo>>;
using CReqWindowManagerSetFishEyeParam =
    ForWindow<Request<"windowManager.setFishEyeParam", WmFishEyeParam, None, Answer::Result>>;
using CReqWindowManagerSetVolumeColumnMode = ForWindow<Request<"windowManager.setVolumeColumn", WmVolumeColumnParam>>;
using CReqWindowManagerGetVolumeColumnMode =
    ForWindow<Request<"windowManager.getVolumeColumn", WmOutputParam, WmVolumeColumnInfo>>;
using CReqWmSetBackground = Request<"windowManager.setBackground", WmBackgroundParam>;
using CReqWmGetBackground = ForWindow<Request<"windowManager.getBackground", WmWindowParam, WmBackgroundInfo>>;
using CReqWmSetRotateMode = ForWindow<Request<"windowManager.setRotateMode", WmRotateModeParam>>;
using CReqWindowSetMode = ForWindow<Request<"windowManager.setMode", WmModeParam, WmModeInfo, Answer::Params>>;
using CReqWindowSetAnnotation = ForWindow<Request<"windowManager.setPostil", WmPostilParam, None, Answer::Params>>;
using CReqWindowClearAnnotation =
    ForWindow<Request<"windowManager.clearPostil", WmClearPostilParam, None, Answer::Params>>;
using CReqWindowSetExceptionLevel =
    ForWindow<Request<"windowManager.setExceptionLevel", WmExceptionLevelParam, None, Answer::Result>>;
using CReqWindowSetMeetingMode =
    ForWindow<Request<"windowManager.setMeetingMode", WmMeetingModeParam, None, Answer::Result>>;
using CReqWindowLockPosition =
    ForWindow<Request<"windowManager.lockPosition", WmLockPositionParam, None, Answer::Result>>;

}  // namespace kt::split
