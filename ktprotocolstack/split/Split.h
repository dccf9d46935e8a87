// The windows of a decoder's outputs: how an output is divided, what its windows look like, saved layouts and tours.
// What the windows show: SplitSource.h.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SplitMode.h"
#include "ktprotocolstack/split/CollectionBlock.h"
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

// Goes both ways: it is what split.getMode answers and what split.setMode sends, so a change to
// its Fields must hold for reading and for writing. It has no channel, so CReqSplitSetMode takes
// the output from its address.
struct SplitModeInfo
{
    // Follows the record's own type whenever one is created. Members without a default are zeroed
    // only if the record is created with {}; after a plain "SplitModeInfo mode;" nGroupID is
    // undefined. The same holds for plain members of the other records here.
    uint32_t dwSize = sizeof(SplitModeInfo);
    // Starts at 1, so even a record created with {} does not name mode 0.
    SplitModeNumber emSplitMode = 1;
    int32_t nGroupID;
    // 1 is "General" in kDisplayTypes.
    DisplayType emDisplayType = 1;
    Original original;
};
bool Fields(Io& io, SplitModeInfo& mode);
void CopySplitModeInfo(const SplitModeInfo* from, SplitModeInfo* to);

// The index of a name is its bit: "General" is bit 0 (value 1) and "PIP" bit 1 (value 2), so a
// mask with both is 3. Do not compare the mask with a DisplayType, where 3 is "Custom". The names
// must keep their order.
inline constexpr const char* kDisplayTypeBits[] = {"General", "PIP"};

// The lists have fixed room and a count beside them, such as 64 modes and 256 input channels. A
// loop over one must stop at its count, not at the end of the array.
struct SplitCapsInfo
{
    uint32_t dwSize = sizeof(SplitCapsInfo);
    int32_t nModeCount;
    SplitModeNumber emModes[64];
    int32_t nDisplaySources;
    int32_t nFreeWindowCount;
    int32_t nSupportedMonitorCollection;
    uint32_t dwDisplayTypeMask;  // of kDisplayTypeBits, from bit 0 on
    int32_t nPIPModeCount;
    SplitModeNumber emPIPModes[64];
    // Here the count follows its array, while the mode lists have it in front; this matters to
    // code that fills the record by position.
    int32_t nInputChannels[256];
    int32_t nInputChannelCount;
    int32_t nBootModeCount;
    SplitModeNumber emBootModes[64];
};
void Fields(Io& io, SplitCapsInfo& caps);
void CopySplitCapsInfo(const SplitCapsInfo* from, SplitCapsInfo* to);

// Asks about one mode, which the caller names. Like SplitModeInfo it has no channel, so the output
// goes into the request's address.
struct SplitGroupCountParam
{
    SplitModeNumber emSplitMode = 1;
};
void Fields(Io& io, SplitGroupCountParam& param);

// "Local" has index 1 and "Replay" index 2; a name inserted before them would shift both.
inline constexpr const char* kSplitConfigWorkModes[] = {"", "Local", "Replay"};
using SplitConfigWorkMode = Named<kSplitConfigWorkModes>;

// Without a channel of its own: CReqSplitConfig has both the channel and the composite ID in its
// address.
struct SplitConfigParam
{
    uint32_t dwSize = sizeof(SplitConfigParam);
    int32_t nReserved;
    int64_t lReserved;
    SplitConfigWorkMode emWorkMode;
};
void Fields(Io& io, SplitConfigParam& param);
void CopySplitConfigParam(const SplitConfigParam* from, SplitConfigParam* to);

// ForOutput finds nChannel in this record and sends it, so the request's address has room only for
// a composite ID. If that is set, it goes out instead of the channel.
struct SplitDecoderPolicyParam
{
    uint32_t dwSize = sizeof(SplitDecoderPolicyParam);
    int32_t nChannel;
    int32_t nWindow;
    int32_t nPolicy;
};
void Fields(Io& io, SplitDecoderPolicyParam& param);
void CopySplitDecoderPolicyParam(const SplitDecoderPolicyParam* from, SplitDecoderPolicyParam* to);

// The answer has the policy alone. Which window it belongs to is known only from the
// SplitWindowParam that was sent.
struct SplitDecoderPolicyInfo
{
    uint32_t dwSize = sizeof(SplitDecoderPolicyInfo);
    int32_t nPolicy;
};
void Fields(Io& io, SplitDecoderPolicyInfo& record);
void CopySplitDecoderPolicyInfo(const SplitDecoderPolicyInfo* from, SplitDecoderPolicyInfo* to);

using CReqSplitGetMode = ForOutput<Request<"split.getMode", None, SplitModeInfo, Answer::Result>>;
using CReqSplitSetMode = ForOutput<Request<"split.setMode", SplitModeInfo, None, Answer::Result>>;
using CReqSplitGetCaps = ForOutput<Request<"split.getCaps", None, Member<"caps", SplitCapsInfo>>>;
using CReqSplitGroupCount = ForOutput<Request<"split.getGroupCount", SplitGroupCountParam, Member<"count", int32_t>>>;
using CReqSplitConfig = ForOutput<Request<"split.config", SplitConfigParam>>;
using CReqSplitGetDecoderPolicy =
    ForOutput<Request<"split.getDecoderPolicy", SplitWindowParam, SplitDecoderPolicyInfo, Answer::Always>>;
using CReqSplitSetDecoderPolicy = ForOutput<Request<"split.setDecoderPolicy", SplitDecoderPolicyParam>>;

// ---- windows ----

struct SplitOpenWindowParam
{
    // With kSignedChannel on its request, a channel of -1 goes out as -1 and not as 4294967295.
    uint32_t dwSize = sizeof(SplitOpenWindowParam);
    int32_t nChannel;
    LongRect rcRect;
    BOOL bDirectable;
};
void Fields(Io& io, SplitOpenWindowParam& param);
void CopySplitOpenWindowParam(const SplitOpenWindowParam* from, SplitOpenWindowParam* to);

// Both numbers start at -1 because 0 can be a real window: a record that no answer has filled is
// then not taken for window 0.
struct SplitOpenWindowInfo
{
    uint32_t dwSize = sizeof(SplitOpenWindowInfo);
    int32_t nWindow = -1;
    int32_t nZOrder = -1;
};
void Fields(Io& io, SplitOpenWindowInfo& window);
void CopySplitOpenWindowInfo(const SplitOpenWindowInfo* from, SplitOpenWindowInfo* to);

// Opens several windows in one request, one for each rectangle. The output is named in the
// request's address, since the record has no channel.
struct SplitOpenWindowsParam
{
    uint32_t dwSize = sizeof(SplitOpenWindowsParam);
    int32_t nReserved;
    int64_t lReserved;
    // Owns its elements, so the record must not be cleared with memset or copied as bytes. These
    // are Rect, not the LongRect that the single window uses.
    std::vector<Rect> rects;
    BOOL bDirectable;
};
bool Fields(Io& io, SplitOpenWindowsParam& param);  // false: there are none to open
void CopySplitOpenWindowsParam(const SplitOpenWindowsParam* from, SplitOpenWindowsParam* to);

// Has no -1 to start with, unlike SplitOpenWindowInfo: an entry created with {} looks like window
// 0 with z-order 0, so only entries from an answer mean anything.
struct SplitOpenedWindow
{
    uint32_t dwSize = sizeof(SplitOpenedWindow);
    int32_t nWindow;
    int32_t nZOrder;
    char szControlID[128];
};
void Fields(Io& io, SplitOpenedWindow& window);
void CopySplitOpenedWindow(const SplitOpenedWindow* from, SplitOpenedWindow* to);

struct SplitOpenWindowsInfo
{
    uint32_t dwSize = sizeof(SplitOpenWindowsInfo);
    std::vector<SplitOpenedWindow> windows;
};
void Fields(Io& io, SplitOpenWindowsInfo& record);
void CopySplitOpenWindowsInfo(const SplitOpenWindowsInfo* from, SplitOpenWindowsInfo* to);

// The window starts at -1, so a caller who forgets to set it does not ask to close window 0.
struct SplitCloseWindowParam
{
    uint32_t dwSize = sizeof(SplitCloseWindowParam);
    int32_t nChannel;
    int32_t nWindow = -1;
    int64_t lReserved;
};
void Fields(Io& io, SplitCloseWindowParam& param);
void CopySplitCloseWindowParam(const SplitCloseWindowParam* from, SplitCloseWindowParam* to);

struct SplitGetRectParam
{
    uint32_t dwSize = sizeof(SplitGetRectParam);
    int32_t nChannel;
    // As in SplitCloseWindowParam, a forgotten window is -1 and not window 0.
    int32_t nWindow = -1;
};
void Fields(Io& io, SplitGetRectParam& param);
void CopySplitGetRectParam(const SplitGetRectParam* from, SplitGetRectParam* to);

struct SplitRectInfo
{
    uint32_t dwSize = sizeof(SplitRectInfo);
    LongRect rcRect;
};
void Fields(Io& io, SplitRectInfo& record);
void CopySplitRectInfo(const SplitRectInfo* from, SplitRectInfo* to);

// Here the window has no -1 to start with: a record created with {} addresses window 0, so set
// nWindow before sending. Its request uses kSignedChannel, as opening a window does.
struct SplitSetRectParam
{
    uint32_t dwSize = sizeof(SplitSetRectParam);
    int32_t nChannel;
    int32_t nWindow;
    LongRect rcRect;
    BOOL bDirectable;
};
void Fields(Io& io, SplitSetRectParam& param);
void CopySplitSetRectParam(const SplitSetRectParam* from, SplitSetRectParam* to);

using SplitTopWindowParam = SplitWindowParam;
// The record is only another name for SplitWindowParam, so its copy function is the same one under
// a second name. If the type ever becomes a struct of its own, it needs its own copy function and
// Fields.
inline constexpr auto CopySplitTopWindowParam = &CopySplitWindowParam;

// Window and z-order are unsigned here but signed in the other window records. A -1 that is
// converted to them becomes 4294967295, so compare only after bringing both to one type.
struct SplitWindowZOrder
{
    uint32_t dwSize = sizeof(SplitWindowZOrder);
    uint32_t nWindow;
    uint32_t nZOrder;
};
void Fields(Io& io, SplitWindowZOrder& order);
void CopySplitWindowZOrder(const SplitWindowZOrder* from, SplitWindowZOrder* to);

// The answer to split.setTopWindow is a list, because raising one window can change the order of
// others. A caller that keeps z-orders should update every window listed, not just the one it
// raised.
struct SplitTopWindowInfo
{
    uint32_t dwSize = sizeof(SplitTopWindowInfo);
    std::vector<SplitWindowZOrder> zorders;
};
void Fields(Io& io, SplitTopWindowInfo& record);
void CopySplitTopWindowInfo(const SplitTopWindowInfo* from, SplitTopWindowInfo* to);

// One window with its place and its source in a single flat record. bEnable belongs to the window,
// bSourceEnable to what it shows.
struct SplitWindowInfo
{
    uint32_t dwSize = sizeof(SplitWindowInfo);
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
    uint8_t byReserved[256];
    int32_t nInterval;
};
void Fields(Io& io, SplitWindowInfo& window);

// Has the mode beside the windows. CReqSplitGetAllWindowInfo sends only the output, since
// SplitOutputParam has no fields to pack.
struct SplitAllWindowInfo
{
    uint32_t dwSize = sizeof(SplitAllWindowInfo);
    SplitModeNumber emSplitMode = 1;
    std::vector<SplitWindowInfo> windows;
};
void Fields(Io& io, SplitAllWindowInfo& record);
void CopySplitAllWindowInfo(const SplitAllWindowInfo* from, SplitAllWindowInfo* to);

// The same windows as applications keep them, in the record of a wall's block.
struct SplitWindowCollectionInfo
{
    uint32_t dwSize = sizeof(SplitWindowCollectionInfo);
    MonitorWallCollectionBlockInfo stuWindows;
};
void CopySplitWindowCollectionInfo(const SplitWindowCollectionInfo* from, SplitWindowCollectionInfo* to);

struct SplitSceneWindow : SplitWindowInfo  // with its unique channel, without its device's description and interval
{
};
// This overload is chosen by the static type. Passed on as a SplitWindowInfo&, the same object
// would be read by the base's Fields instead.
void Fields(Io& io, SplitSceneWindow& record);

// What split.getScene answers under "infos". It has neither dwSize nor a copy function, so it
// cannot be handed to code that expects those of the other records.
struct SplitScene
{
    SplitModeNumber emSplitMode = 1;
    int32_t nScreen;
    std::vector<SplitSceneWindow> windows;
};
void Fields(Io& io, SplitScene& scene);

// Has a window but no channel, so the output has to be set in the address of CReqSplitDockControl.
struct SplitDockParam
{
    uint32_t dwSize = sizeof(SplitDockParam);
    uint8_t byReserved[68];
    int32_t nWindow;
    BOOL bDock;  // only 1 docks
};
void Fields(Io& io, SplitDockParam& param);

// Records that applications keep for closing several windows, one request each.
struct SplitCloseWindowsParam
{
    // The composite ID and the window numbers are held by pointer, so both must stay valid for as
    // long as the record is used. nWindowCount is the length of pnWindows.
    uint32_t dwSize = sizeof(SplitCloseWindowsParam);
    int32_t nChannel;
    const char* pszCompositeID;
    const int32_t* pnWindows;
    int32_t nWindowCount;
};
void CopySplitCloseWindowsParam(const SplitCloseWindowsParam* from, SplitCloseWindowsParam* to);

struct SplitCloseWindowsInfo
{
    // The application provides the array behind pbResults, with room for nMaxCount entries;
    // nRetCount is the number of results given back, so read no further than that.
    uint32_t dwSize = sizeof(SplitCloseWindowsInfo);
    BOOL* pbResults;
    int32_t nMaxCount;
    int32_t nRetCount;
};
void CopySplitCloseWindowsInfo(const SplitCloseWindowsInfo* from, SplitCloseWindowsInfo* to);

using CReqSplitOpenWindow =
    ForOutput<Request<"split.openWindow", SplitOpenWindowParam, SplitOpenWindowInfo>, kSignedChannel>;
using CReqSplitOpenWindows = ForOutput<Request<"split.openWindows", SplitOpenWindowsParam, SplitOpenWindowsInfo>>;
using CReqSplitCloseWindow = ForOutput<Request<"split.closeWindow", SplitCloseWindowParam, None, Answer::Result>>;
using CReqSplitGetRect = ForOutput<Request<"split.getRect", SplitGetRectParam, SplitRectInfo>>;
using CReqSplitSetRect = ForOutput<Request<"split.setRect", SplitSetRectParam, None, Answer::Result>, kSignedChannel>;
using CReqSplitSetTopWindow =
    ForOutput<Request<"split.setTopWindow", SplitTopWindowParam, SplitTopWindowInfo>, kSignedChannel>;
using CReqSplitGetAllWindowInfo =
    ForOutput<Request<"split.getAllWindowInfo", SplitOutputParam, SplitAllWindowInfo, Answer::Result, MemoryError>>;
using CReqSplitDockControl = ForOutput<Request<"split.dockControl", SplitDockParam, None, Answer::Result>>;

// ---- what is drawn on the windows, and their sound ----

using SplitOSDTextAlign = OsdTextAlign;
using SplitOSDRollMode = OsdRollMode;

// The indexes run from 0 for "Text" to 8 for "DateWeekTime", so "Time" is 2. New names belong at
// the end, or types already stored as numbers would change their meaning.
inline constexpr const char* kSplitOSDTypes[] = {"Text",     "Icon",     "Time",     "Week",        "Date",
                                                 "DateWeek", "DateTime", "WeekTime", "DateWeekTime"};
using SplitOSDType = Named<kSplitOSDTypes, 0, ElseFirst>;

// One text or icon on a window. Roll mode, alignment and type use the Byte form of their names, so
// each takes a single byte among the uint8_t members; a wider type would shift everything after
// it.
struct SplitOSDInfo
{
    uint32_t dwSize = sizeof(SplitOSDInfo);
    BOOL bEnable;
    Color stuFrontColor;
    Color stuBackColor;
    LongRect stuFrontRect;
    LongRect stuBackRect;
    BOOL bRoll;
    SplitOSDRollMode::Byte byRollMode;
    uint8_t byRollSpeed;
    uint8_t byFont;
    SplitOSDTextAlign::Byte byTextAlign;
    SplitOSDType::Byte byType;
    uint8_t byReserved[3];
    char szContent[260];
    float fPitch;
    char szFontType[64];
    char szPattern[8];
    char szContentEx[1024];  // the same with more room; which is sent, see ListContent
    Original original;
};
void Fields(Io& io, SplitOSDInfo& osd);
void CopySplitOSDInfo(const SplitOSDInfo* from, SplitOSDInfo* to);

using SplitGetOSDParam = SplitWindowParam;
// A second name for the copy function of SplitWindowParam, since the parameter is that same type.
inline constexpr auto CopySplitGetOSDParam = &CopySplitWindowParam;

struct SplitGetOSDInfo
{
    uint32_t dwSize = sizeof(SplitGetOSDInfo);
    int32_t nOSDCount;
    // The four text arrays alone take 260 + 64 + 8 + 1024 = 1356 bytes per entry, so 256 entries
    // need more than 347,000 bytes. Create this record on the heap; a thread with a small stack
    // could overflow.
    SplitOSDInfo stuOSD[256];
};
void Fields(Io& io, SplitGetOSDInfo& info);
void CopySplitGetOSDInfo(const SplitGetOSDInfo* from, SplitGetOSDInfo* to);

// As large as SplitGetOSDInfo, because all 256 entries are part of the record even when nOSDCount
// is 1. The same care with the stack applies.
struct SplitSetOSDParam
{
    uint32_t dwSize = sizeof(SplitSetOSDParam);
    int32_t nChannel;
    int32_t nWindow;
    int32_t nOSDCount;
    SplitOSDInfo stuOSD[256];
};
void Fields(Io& io, SplitSetOSDParam& param);
void CopySplitSetOSDParam(const SplitSetOSDParam* from, SplitSetOSDParam* to);

// The same two as applications with room for eight texts keep them.
struct SplitGetOSDInfo8
{
    // Differs from the dwSize of SplitGetOSDInfo, as there are 8 entries instead of 256. The two
    // are separate types, and a pointer to one must never be cast to the other: a loop up to 256
    // would run past the end.
    uint32_t dwSize = sizeof(SplitGetOSDInfo8);
    int32_t nOSDCount;
    SplitOSDInfo stuOSD[8];
};
void CopySplitGetOSDInfo8(const SplitGetOSDInfo8* from, SplitGetOSDInfo8* to);

// No request here takes this record. Its entries have to be brought into a SplitSetOSDParam, which
// CReqSplitSetOSD sends.
struct SplitSetOSDParam8
{
    uint32_t dwSize = sizeof(SplitSetOSDParam8);
    int32_t nChannel;
    int32_t nWindow;
    int32_t nOSDCount;
    SplitOSDInfo stuOSD[8];
};
void CopySplitSetOSDParam8(const SplitSetOSDParam8* from, SplitSetOSDParam8* to);

// The indexes run from 0 for "Auto" to 5 for "Multi"; "ForceOne" is 2. The order is part of the
// meaning of emMode.
inline constexpr const char* kSplitAudioOutputModes[] = {"Auto",      "DisableAll", "ForceOne",
                                                         "EnableOne", "DisableOne", "Multi"};
using SplitAudioOutputMode = Named<kSplitAudioOutputModes, 0, ElseFirst>;

using SplitGetAudioOutputParam = SplitOutputParam;
inline constexpr auto CopySplitGetAudioOutputParam = &CopySplitOutputParam;

// Shared by both ways of asking for the sound. After a plain split.getAudioOutput an empty windows
// list does not say that no window has sound.
struct SplitAudioOutputInfo
{
    uint32_t dwSize = sizeof(SplitAudioOutputInfo);
    SplitAudioOutputMode emMode;
    int32_t nWindow;
    std::vector<int32_t> windows;  // only "split.getAudioOutputEx" gives them
};
void Fields(Io& io, SplitAudioOutputInfo& info);
void CopySplitAudioOutputInfo(const SplitAudioOutputInfo* from, SplitAudioOutputInfo* to);

// Adds no members. It exists so that CReqSplitGetAudioOutputEx gets a Fields overload of its own.
struct SplitAudioOutputInfoEx : SplitAudioOutputInfo  // nWindow is the one that "ForceOne" forces
{
};
void Fields(Io& io, SplitAudioOutputInfoEx& info);
// Works because a pointer to the derived record converts to one to its base, and the base has all
// the members. A member added to SplitAudioOutputInfoEx would be left out of the copy without any
// error from the compiler.
inline constexpr auto CopySplitAudioOutputInfoEx = &CopySplitAudioOutputInfo;  // the windows are copied by value

// Has room for one window only, while the answer of split.getAudioOutputEx can list several.
struct SplitSetAudioOutputParam
{
    uint32_t dwSize = sizeof(SplitSetAudioOutputParam);
    int32_t nChannel;
    SplitAudioOutputMode emMode;
    int32_t nWindow;
};
void Fields(Io& io, SplitSetAudioOutputParam& record);
void CopySplitSetAudioOutputParam(const SplitSetAudioOutputParam* from, SplitSetAudioOutputParam* to);

using SplitGetBackgroundParam = SplitOutputParam;
inline constexpr auto CopySplitGetBackgroundParam = &CopySplitOutputParam;

struct SplitBackgroundInfo
{
    uint32_t dwSize = sizeof(SplitBackgroundInfo);
    BOOL bEnable;
    char szName[256];
};
void Fields(Io& io, SplitBackgroundInfo& background);
void CopySplitBackgroundInfo(const SplitBackgroundInfo* from, SplitBackgroundInfo* to);

// Points to the name, where SplitBackgroundInfo contains it. The text must therefore live until
// the request has been packed, and a background that was read cannot be passed here as the same
// record.
struct SplitSetBackgroundParam
{
    uint32_t dwSize = sizeof(SplitSetBackgroundParam);
    int32_t nChannel;
    BOOL bEnable;
    const char* pszName;  // allocated by the application, or null
};
void Fields(Io& io, SplitSetBackgroundParam& record);
void CopySplitSetBackgroundParam(const SplitSetBackgroundParam* from, SplitSetBackgroundParam* to);

// Has a channel, so only a composite ID is set in the address of the request.
struct SplitSetHighLightParam
{
    uint32_t dwSize = sizeof(SplitSetHighLightParam);
    int32_t nChannel;
    int32_t nWindow;
    BOOL bEnable;  // only 1 enables
    Color stuColor;
    int32_t nBlinkTimes;
    int32_t nBlinkInterval;
};
void Fields(Io& io, SplitSetHighLightParam& param);
void CopySplitSetHighLightParam(const SplitSetHighLightParam* from, SplitSetHighLightParam* to);

// ForOutput needs nChannel by exactly this name. If it were renamed, the code would still compile,
// but the request would take the channel from its address instead.
struct SplitWaterMarkParam
{
    uint32_t dwSize = sizeof(SplitWaterMarkParam);
    int32_t nChannel;
    uint8_t byReserved1[64];
    int32_t nWindow;
    char szContent[1024];
    BOOL bEnable;
    int32_t nFont;
    Color stuFrontColor;
    int32_t nRotationAngle;
    uint8_t byReserved2[124];
};
void Fields(Io& io, SplitWaterMarkParam& param);

// Its request is not a ForOutput: it sends a window but adds neither channel nor composite ID.
struct SplitPushInfo
{
    int32_t nPort;
};
void Fields(Io& io, SplitPushInfo& info);

using CReqSplitGetOSD = ForOutput<Request<"split.getOSD", SplitGetOSDParam, SplitGetOSDInfo>>;
using CReqSplitSetOSD = ForOutput<Request<"split.setOSD", SplitSetOSDParam>, kSignedChannel>;
using CReqSplitGetAudioOutput =
    ForOutput<Request<"split.getAudioOutput", SplitGetAudioOutputParam, SplitAudioOutputInfo, Answer::Always>>;
using CReqSplitGetAudioOutputEx =
    ForOutput<Request<"split.getAudioOutputEx", SplitGetAudioOutputParam, SplitAudioOutputInfoEx, Answer::Always>>;
using CReqSplitSetAudioOutput = ForOutput<Request<"split.setAudioOutput", SplitSetAudioOutputParam>>;
using CReqSplitGetBackground = ForOutput<Request<"split.getBackground", SplitGetBackgroundParam, SplitBackgroundInfo>>;
using CReqSplitSetBackground = ForOutput<Request<"split.setBackground", SplitSetBackgroundParam>>;
using CReqSplitSetHighLight = ForOutput<Request<"split.setHighLight", SplitSetHighLightParam, None, Answer::Result>>;
using CReqSetWaterMark = ForOutput<Request<"split.setWaterMark", SplitWaterMarkParam, None, Answer::Result>>;
using CReqSplitGetPushInfo = Request<"split.getPushInfo", Member<"window", int32_t>, SplitPushInfo>;

// ---- layouts that the device keeps, scenes, tours ----

struct SplitSaveCollectionParam
{
    uint32_t dwSize = sizeof(SplitSaveCollectionParam);
    int32_t nChannel;
    // A string of its own, so the application's text may go away once the record is filled.
    std::string name;
};
void Fields(Io& io, SplitSaveCollectionParam& record);
void CopySplitSaveCollectionParam(const SplitSaveCollectionParam* from, SplitSaveCollectionParam* to);

using SplitLoadCollectionParam = SplitSaveCollectionParam;
// Loading sends the same record as saving, a channel and a name, so both share one copy function.
inline constexpr auto CopySplitLoadCollectionParam = &CopySplitSaveCollectionParam;

struct SplitDeleteCollectionParam
{
    uint32_t dwSize = sizeof(SplitDeleteCollectionParam);
    int32_t nChannel;
    std::vector<std::string> names;
};
bool Fields(Io& io, SplitDeleteCollectionParam& param);  // false: it names none
void CopySplitDeleteCollectionParam(const SplitDeleteCollectionParam* from, SplitDeleteCollectionParam* to);

using SplitGetCollectionNamesParam = SplitOutputParam;
inline constexpr auto CopySplitGetCollectionNamesParam = &CopySplitOutputParam;

// Names only. To show one of these layouts, pass its name to CReqSplitLoadCollection.
struct SplitGetCollectionNamesInfo
{
    uint32_t dwSize = sizeof(SplitGetCollectionNamesInfo);
    std::vector<std::string> names;
};
void Fields(Io& io, SplitGetCollectionNamesInfo& record);
void CopySplitGetCollectionNamesInfo(const SplitGetCollectionNamesInfo* from, SplitGetCollectionNamesInfo* to);

// Renames a saved layout, so both names are needed: oldName finds it and newName replaces it.
struct SplitSetCollectionNameParam
{
    uint32_t dwSize = sizeof(SplitSetCollectionNameParam);
    int32_t nChannel;
    std::string oldName;
    std::string newName;
};
void Fields(Io& io, SplitSetCollectionNameParam& param);
void CopySplitSetCollectionNameParam(const SplitSetCollectionNameParam* from, SplitSetCollectionNameParam* to);

struct SplitGetSceneParam
{
    uint32_t dwSize = sizeof(SplitGetSceneParam);
    int32_t nChannel;
    int64_t lReserved;
};
void CopySplitGetSceneParam(const SplitGetSceneParam* from, SplitGetSceneParam* to);
// Empty on purpose: the request needs only its output, which ForOutput adds from nChannel or the
// address. Fields must still exist, because the record is used as a request's parameter.
inline void Fields(Io&, SplitGetSceneParam&) {}

struct SplitTourStartedInfo
{
    // Because of this default, true alone proves nothing: check that the request succeeded before
    // using it.
    bool bStarted = true;  // until an answer has come
};
void Fields(Io& io, SplitTourStartedInfo& record);

using CReqSplitSaveCollection =
    ForOutput<Request<"split.saveCollection", SplitSaveCollectionParam, None, Answer::Result>>;
using CReqSplitLoadCollection =
    ForOutput<Request<"split.loadCollection", SplitLoadCollectionParam, None, Answer::Result, ObjectAlways>>;
using CReqSplitDeleteCollection =
    ForOutput<Request<"split.deleteCollection", SplitDeleteCollectionParam, None, Answer::Result>>;
using CReqSplitGetCollectionNames = ForOutput<Request<"split.getCollectionNames", SplitGetCollectionNamesParam,
                                                      SplitGetCollectionNamesInfo, Answer::Result, ClearsOut>>;
using CReqSplitSetCollectionName =
    ForOutput<Request<"split.setCollectionName", SplitSetCollectionNameParam, None, Answer::Result>>;
using CReqSplitGetScene =
    ForOutput<Request<"split.getScene", SplitGetSceneParam, Member<"infos", SplitScene>, Answer::Result, ClearsOut>>;
using CReqSplitEnableTour = ForOutput<Request<"split.enableTour", Member<"enable", bool>>>;
using CReqSplitIsTourEnabled = ForOutput<Request<"split.isTourEnabled", None, Member<"enable", bool>, Answer::Details>>;
using CReqSplitIsTourStarted = ForOutput<Request<"split.isTourStarted", None, SplitTourStartedInfo, Answer::Details>>;

}  // namespace kt::split
