// The picture that one block of a monitor wall shows: its windows, what they show and the texts on them.
//
// Every copy takes the lists by value, with the video inputs of their sources. Only CopyWindowSourceShallow shares
// those.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/SourceNames.h"
#include "ktprotocolstack/base/SplitMode.h"
#include "ktprotocolstack/storage/RemoteDeviceParam.h"

namespace kt::split {

struct NumberFlag  // read as the number that it is, sent as true or false
{
    int32_t& number;
};
void Convert(Io& at, const NumberFlag& flag);

// ---- sources ----

// A remote device with its video inputs: those that were read, or the caller's. A copy has its own.
struct SourceDeviceInfo : storage::RemoteDeviceParam
{
    SourceDeviceInfo() : RemoteDeviceParam{} { dwSize = sizeof *this; }
    SourceDeviceInfo(const SourceDeviceInfo& other);
    SourceDeviceInfo(SourceDeviceInfo&&) = default;
    SourceDeviceInfo& operator=(const SourceDeviceInfo& other) { return *this = SourceDeviceInfo(other); }
    SourceDeviceInfo& operator=(SourceDeviceInfo&&) = default;

    void CopyInputs(const storage::RemoteDeviceParam& from);

    storage::SharedVideoInputs inputs;  // keeps pstuVideoInputs alive; null for the caller's
};

struct WindowSourceInfo
{
    uint32_t dwSize = sizeof(WindowSourceInfo);
    int32_t nEnable;
    char szDevice[128];
    char szControlID[128];
    int32_t nVideoChannel;
    SplitStreamType emVideoStream;
    int32_t nAudioChannel;
    SplitStreamType emAudioStream;
    int32_t nUniqueChannel;  // only read
    BOOL bHasDeviceInfo;
    SourceDeviceInfo stuDeviceInfo;
    Rect rcSourceRect;
    int32_t nInterval;
    Original original;
};
void Fields(Io& io, WindowSourceInfo& info);
void CopyWindowSource(const WindowSourceInfo* from, WindowSourceInfo* to);
void CopyWindowSourceShallow(const WindowSourceInfo* from, WindowSourceInfo* to);  // shares the video inputs
inline constexpr auto ReadWindowSource = &ParsePresentRecord<WindowSourceInfo>;

// ---- texts ----

inline constexpr const char* kOsdTextAligns[] = {"Left", "Center", "Right"};
using OsdTextAlign = Named<kOsdTextAligns, 0, ElseFirst>;
inline constexpr const char* kOsdTypes[] = {"Text", "Icon", "Time"};
using OsdType = Named<kOsdTypes, 0, ElseFirst>;
inline constexpr const char* kOsdRollModes[] = {"L2R", "R2L", "T2B", "B2T"};
using OsdRollMode = Named<kOsdRollModes, 0, ElseFirst>;

inline OsdTextAlign ConvertStringToOsdTextAlign(const std::string& text)
{
    return OsdTextAlign::FromName(text);
}
inline std::string ConvertOsdTextAlignToString(OsdTextAlign value)
{
    return value.Name();
}
inline OsdType ConvertStringToOsdType(const std::string& text)
{
    return OsdType::FromName(text);
}
inline std::string ConvertOsdTypeToString(OsdType value)
{
    return value.Name();
}
inline OsdRollMode ConvertStringToOsdRollMode(const std::string& text)
{
    return OsdRollMode::FromName(text);
}
inline std::string ConvertOsdRollModeToString(OsdRollMode value)
{
    return value.Name();
}

struct WindowOsdInfo
{
    uint32_t dwSize = sizeof(WindowOsdInfo);
    BOOL bEnable;
    Color stuFrontColor;
    Color stuBackColor;
    LongRect stuFrontRect;
    LongRect stuBackRect;
    BOOL bRoll;
    OsdRollMode::Byte byRollMode;
    uint8_t byRollSpeed;
    uint8_t byFont;
    OsdTextAlign::Byte byTextAlign;
    OsdType::Byte byType;
    uint8_t byReserved[3];
    char szContent[260];
    float fPitch;
    char szFontType[64];
    char szContentEx[1024];  // the same with more room; which is sent, see ListContent
    Original original;
};
void Fields(Io& io, WindowOsdInfo& info);

// Of a text that was read, the member that was changed since is sent; of a new one szContent, unless the other is set.
template <class Osd>
void ListContent(Io& io, Osd& osd)
{
    const bool longOne = io.Prefers(osd.szContentEx, osd.szContent, osd.szContentEx[0] != 0);
    if (io.reads || !longOne) io("Content", osd.szContent);
    if (io.reads || longOne) io("Content", osd.szContentEx);
}
void CopyWindowOsd(const WindowOsdInfo* from, WindowOsdInfo* to);

// ---- windows ----

inline constexpr uint32_t kMostWindowTexts = 256;

struct SceneWindowInfo  // the table form; a new one is sent with up to kMostWindowTexts texts
{
    uint32_t dwSize = sizeof(SceneWindowInfo);
    int32_t nEnable;
    int32_t nWindowID;
    char szControlID[128];
    LongRect rcRect;
    int32_t nDirectable;
    int32_t nZOrder;
    WindowSourceInfo stuSource;
    std::vector<WindowOsdInfo> osd;
    BOOL bLock, bDock, bMeetingMode, bAudioEnable, bTourEnable;
    Original original;
};
void Fields(Io& io, SceneWindowInfo& info);
void CopySceneWindow(const SceneWindowInfo* from, SceneWindowInfo* to);
void CopySceneWindowShallow(const SceneWindowInfo* from, SceneWindowInfo* to);

struct SceneWindowInfoEx  // the list form, with any number of them
{
    uint32_t dwSize = sizeof(SceneWindowInfoEx);
    int32_t nEnable;
    int32_t nWindowID;
    char szControlID[128];
    LongRect rcRect;
    int32_t nDirectable;
    int32_t nZOrder;
    WindowSourceInfo stuSource;
    BOOL bLock, bDock, bMeetingMode, bAudioEnable, bTourEnable;
    std::vector<WindowOsdInfo> osd;
    Original original;
};
void Fields(Io& io, SceneWindowInfoEx& info);
void CopySceneWindowEx(const SceneWindowInfoEx* from, SceneWindowInfoEx* to);
void CopySceneWindowExShallow(const SceneWindowInfoEx* from, SceneWindowInfoEx* to);

// Reading fills both lists; the one that was changed since is sent. Of a new record the second is sent only when the
// first is empty.
struct CompositeScreenInfo
{
    uint32_t dwSize = sizeof(CompositeScreenInfo);
    char szCompositeID[128];  // the name under which a scene has it; filled by who reads the scene
    char szControlID[128];
    SplitModeNumber emSplitMode = 1;
    std::vector<SceneWindowInfo> windows;
    std::vector<SceneWindowInfoEx> windowsEx;
    Original original;
};
void Fields(Io& io, CompositeScreenInfo& info);
void CopyCompositeScreen(const CompositeScreenInfo* from, CompositeScreenInfo* to);
inline constexpr auto CopyCompositeScreenShallow = &CopyCompositeScreen;
inline constexpr auto ReadCompositeScreen = &ParseFreshRecord<CompositeScreenInfo>;
inline constexpr auto WriteCompositeScreen = &WriteRecord<CompositeScreenInfo>;
inline void ReleaseCompositeScreen(CompositeScreenInfo* screen)  // before its time; the record does so itself
{
    if (screen) *screen = {};
}

}  // namespace kt::split
