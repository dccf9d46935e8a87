// The windows of a decoder's outputs: how an output is divided, what its windows look like, saved layouts and tours.
// What the windows show: SplitSource.h.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SplitMode.h"
#include "ktprotocolstack/split/SplitAddress.h"

namespace kt::split {

// ---- instances: GetObject gives the one that an answer opened ----

using CReqSplitInstance = Instance<"split.factory.instance", Member<"channel", int32_t>>;
using CReqSplitInstanceByCompositeID =
    Instance<"split.factory.instanceByCompositeID", Member<"compositeID", std::string>>;
using CReqSplitDestroy = Request<"split.destroy", None, None, Answer::Result, ObjectAlways>;

// ---- modes and capabilities ----

inline constexpr NamedNumber kDisplayTypes[] = {{"General", 1}, {"PIP", 2}, {"Custom", 3}};
using DisplayType = Named<kDisplayTypes, 0, ElseKeep | ElseNothing>;

struct SplitModeInfo
{
    int32_t emSplitMode = 1;  // of SplitMode.h
    int32_t nGroupID;
    DisplayType emDisplayType = 1;
};
void Fields(Io& io, SplitModeInfo& mode);

struct SplitCapsInfo
{
    int32_t nModeCount;
    int32_t emModes[64];
    int32_t nDisplaySources;
    int32_t nFreeWindowCount;
    int32_t nSupportedMonitorCollection;
    uint32_t dwDisplayTypeMask;  // 1 "General", 2 "PIP"
    int32_t nPIPModeCount;
    int32_t emPIPModes[64];
    int32_t nInputChannelCount;
    int32_t nInputChannels[256];
    int32_t nBootModeCount;
    int32_t emBootModes[64];
};
void Fields(Io& io, SplitCapsInfo& caps);

struct SplitGroupCountParam
{
    int32_t emSplitMode = 1;
};
void Fields(Io& io, SplitGroupCountParam& param);

inline constexpr const char* kSplitConfigWorkModes[] = {"", "Local", "Replay"};
using SplitConfigWorkMode = Named<kSplitConfigWorkModes>;

struct SplitConfigParam
{
    SplitConfigWorkMode emWorkMode;
};
void Fields(Io& io, SplitConfigParam& param);

struct SplitDecoderPolicyParam
{
    int32_t nWindow;
    int32_t nPolicy;
};
void Fields(Io& io, SplitDecoderPolicyParam& param);

using CReqSplitGetMode = ForOutput<Request<"split.getMode", None, SplitModeInfo>>;
using CReqSplitSetMode = ForOutput<Request<"split.setMode", SplitModeInfo, None, Answer::Result>>;
using CReqSplitGetCaps = ForOutput<Request<"split.getCaps", None, Member<"caps", SplitCapsInfo>>>;
using CReqSplitGroupCount = ForOutput<Request<"split.getGroupCount", SplitGroupCountParam, Member<"count", int32_t>>>;
using CReqSplitConfig = ForOutput<Request<"split.config", SplitConfigParam>>;
using CReqSplitGetDecoderPolicy =
    ForOutput<Request<"split.getDecoderPolicy", Member<"window", int32_t>, Member<"policy", int32_t>, Answer::Always>>;
using CReqSplitSetDecoderPolicy = ForOutput<Request<"split.setDecoderPolicy", SplitDecoderPolicyParam>>;

// ---- windows ----

struct SplitRect
{
    using Number = uint32_t;
    Number nLeft, nTop, nRight, nBottom;
};
inline bool Convert(Io& at, SplitRect& rect)
{
    return ConvertTuple(at, TupleOf(rect));
}

struct SplitOpenWindowParam
{
    SplitRect rcRect;
    BOOL bDirectable;
};
void Fields(Io& io, SplitOpenWindowParam& param);

struct SplitOpenWindowInfo
{
    int32_t nWindow = -1;
    int32_t nZOrder = -1;
};
void Fields(Io& io, SplitOpenWindowInfo& window);

struct SplitOpenWindowsParam
{
    std::vector<Rect> rects;
    BOOL bDirectable;
};
bool Fields(Io& io, SplitOpenWindowsParam& param);  // refuses to open none

struct SplitOpenedWindow
{
    int32_t nWindow;
    int32_t nZOrder;
    char szControlID[128];
};
void Fields(Io& io, SplitOpenedWindow& window);

struct SplitWindowParam
{
    int32_t nWindow = -1;
};
void Fields(Io& io, SplitWindowParam& param);

struct SplitGetRectParam
{
    uint32_t nWindow = uint32_t(-1);
};
void Fields(Io& io, SplitGetRectParam& param);

struct SplitSetRectParam
{
    uint32_t nWindow;
    SplitRect rcRect;
    BOOL bDirectable;
};
void Fields(Io& io, SplitSetRectParam& param);

struct SplitWindowZOrder
{
    uint32_t nWindow;
    uint32_t nZOrder;
};
void Fields(Io& io, SplitWindowZOrder& order);

struct SplitWindowInfo
{
    int32_t nWindowID;
    BOOL bEnable;
    LongRect rcRect;
    BOOL bDirectable;
    int32_t nZOrder;
    BOOL bSourceEnable;
    char szDevice[128];
    int32_t nVideoChannel;
    int32_t nVideoStream;
    int32_t nAudioChannel;
    int32_t nAudioStream;
    int32_t nUniqueChannel;
    char szDeviceName[64];
    char szDevicePassword[64];
    char szDeviceUserName[64];
    uint32_t nDevicePort;
    int32_t nInterval;
};
void Fields(Io& io, SplitWindowInfo& window);

struct SplitScene
{
    int32_t emSplitMode = 1;
    int32_t nScreen;
    std::vector<SplitWindowInfo> windows;
};
void Fields(Io& io, SplitScene& scene);

struct SplitDockParam
{
    int32_t nWindow;
    BOOL bDock;  // only 1 docks
};
void Fields(Io& io, SplitDockParam& param);

using CReqSplitOpenWindow =
    ForOutput<Request<"split.openWindow", SplitOpenWindowParam, SplitOpenWindowInfo>, kSignedChannel>;
using CReqSplitOpenWindows =
    ForOutput<Request<"split.openWindows", SplitOpenWindowsParam, Member<"windows", std::vector<SplitOpenedWindow>>>>;
using CReqSplitCloseWindow = ForOutput<Request<"split.closeWindow", SplitWindowParam, None, Answer::Result>>;
using CReqSplitGetRect = ForOutput<Request<"split.getRect", SplitGetRectParam, Member<"rect", LongRect>>>;
using CReqSplitSetRect = ForOutput<Request<"split.setRect", SplitSetRectParam, None, Answer::Result>, kSignedChannel>;
using CReqSplitSetTopWindow =
    ForOutput<Request<"split.setTopWindow", SplitWindowParam, Member<"zorders", std::vector<SplitWindowZOrder>>>,
              kSignedChannel>;
using CReqSplitGetAllWindowInfo = ForOutput<Request<"split.getAllWindowInfo", None, Member<"infos", SplitScene>>>;
using CReqSplitDockControl = ForOutput<Request<"split.dockControl", SplitDockParam, None, Answer::Result>>;

// ---- what stands on the windows, and what they sound like ----

inline constexpr const char* kOSDTextAligns[] = {"Left", "Center", "Right"};
using OSDTextAlign = Named<kOSDTextAligns, 0, ElseFirst>;

inline constexpr const char* kOSDRollModes[] = {"L2R", "R2L", "T2B", "B2T"};
using OSDRollMode = Named<kOSDRollModes, 0, ElseFirst>;

struct SplitOSDInfo
{
    BOOL bEnable;
    Color stuFrontColor;
    Color stuBackColor;
    LongRect stuFrontRect;
    LongRect stuBackRect;
    BOOL bRoll;
    OSDRollMode::Byte byRollMode;
    uint8_t byRollSpeed;
    uint8_t byFont;
    OSDTextAlign::Byte byTextAlign;
    uint8_t byType;
    float fPitch;
    char szFontType[64];
    char szPattern[8];
    char szContent[1024];
};
void Fields(Io& io, SplitOSDInfo& osd);
void ListOSD(Io& io, SplitOSDInfo& osd);  // without its type and pattern, which monitor walls know otherwise

struct SplitGetOSDInfo
{
    int32_t nOSDCount;
    SplitOSDInfo stuOSD[256];
};
void Fields(Io& io, SplitGetOSDInfo& info);

struct SplitSetOSDParam
{
    int32_t nWindow;
    int32_t nOSDCount;
    SplitOSDInfo stuOSD[256];
};
void Fields(Io& io, SplitSetOSDParam& param);

inline constexpr const char* kAudioModes[] = {"Auto", "DisableAll", "ForceOne", "EnableOne", "DisableOne", "Multi"};
using AudioMode = Named<kAudioModes, 0, ElseFirst>;

struct SplitAudioOutputInfo
{
    AudioMode emMode;
    int32_t nWindow;
};
void Fields(Io& io, SplitAudioOutputInfo& info);

struct SplitAudioOutputInfoEx
{
    AudioMode emMode;
    int32_t nWindow;  // the one that "ForceOne" forces
    std::vector<int32_t> windows;
};
void Fields(Io& io, SplitAudioOutputInfoEx& info);

struct SplitBackground
{
    BOOL bEnable;
    char szName[256];
};
void Fields(Io& io, SplitBackground& background);

struct SplitHighLightParam
{
    int32_t nWindow;
    BOOL bEnable;  // only 1 does
    Color stuColor;
    int32_t nBlinkTimes;
    int32_t nBlinkInterval;
};
void Fields(Io& io, SplitHighLightParam& param);

struct SplitWaterMarkParam
{
    uint32_t nWindow;
    char szContent[1024];
    BOOL bEnable;
    uint32_t nFont;
    Color stuFrontColor;
    uint32_t nRotationAngle;
};
void Fields(Io& io, SplitWaterMarkParam& param);

struct SplitPushInfo
{
    int32_t nPort;
};
void Fields(Io& io, SplitPushInfo& info);

using CReqSplitGetOSD = ForOutput<Request<"split.getOSD", Member<"window", int32_t>, SplitGetOSDInfo>>;
using CReqSplitSetOSD = ForOutput<Request<"split.setOSD", SplitSetOSDParam>, kSignedChannel>;
using CReqSplitGetAudioOutput = ForOutput<Request<"split.getAudioOutput", None, SplitAudioOutputInfo, Answer::Always>>;
using CReqSplitGetAudioOutputEx =
    ForOutput<Request<"split.getAudioOutputEx", None, SplitAudioOutputInfoEx, Answer::Always>>;
using CReqSplitSetAudioOutput = ForOutput<Request<"split.setAudioOutput", SplitAudioOutputInfo>>;
using CReqSplitGetBackground = ForOutput<Request<"split.getBackground", None, SplitBackground>>;
using CReqSplitSetBackground = ForOutput<Request<"split.setBackground", SplitBackground>>;
using CReqSplitSetHighLight = ForOutput<Request<"split.setHighLight", SplitHighLightParam, None, Answer::Result>>;
using CReqSetWaterMark = ForOutput<Request<"split.setWaterMark", SplitWaterMarkParam, None, Answer::Result>>;
using CReqSplitGetPushInfo = Request<"split.getPushInfo", Member<"window", int32_t>, SplitPushInfo>;

// ---- layouts that the device keeps, scenes, tours ----

struct SplitDeleteCollectionParam
{
    std::vector<std::string> names;
};
void Fields(Io& io, SplitDeleteCollectionParam& param);

struct SplitSetCollectionNameParam
{
    std::string oldName;
    std::string newName;
};
void Fields(Io& io, SplitSetCollectionNameParam& param);

using CReqSplitSaveCollection =
    ForOutput<Request<"split.saveCollection", Member<"name", std::string>, None, Answer::Result>>;
using CReqSplitLoadCollection =
    ForOutput<Request<"split.loadCollection", Member<"name", std::string>, None, Answer::Result, ObjectAlways>>;
using CReqSplitDeleteCollection =
    ForOutput<Request<"split.deleteCollection", SplitDeleteCollectionParam, None, Answer::Result>>;
using CReqSplitGetCollectionNames =
    ForOutput<Request<"split.getCollectionNames", None, Member<"names", std::vector<std::string>>>>;
using CReqSplitSetCollectionName =
    ForOutput<Request<"split.setCollectionName", SplitSetCollectionNameParam, None, Answer::Result>>;
using CReqSplitGetScene = ForOutput<Request<"split.getScene", None, Member<"infos", SplitScene>>>;
using CReqSplitEnableTour = ForOutput<Request<"split.enableTour", Member<"enable", bool>>>;
using CReqSplitIsTourEnabled = ForOutput<Request<"split.isTourEnabled", None, Member<"enable", bool>>>;
using CReqSplitIsTourStarted = ForOutput<Request<"split.isTourStarted", None, Member<"started", bool>>>;

}  // namespace kt::split
