// The picture that one block of a monitor wall shows: its windows, what they show and the texts on them.
#pragma once

#include <vector>

#include "ktprotocolstack/split/Split.h"
#include "ktprotocolstack/storage/RemoteDevice.h"

namespace kt::split {

struct WindowSourceInfo
{
    BOOL bEnable;
    char szDevice[128];
    char szControlID[128];
    int32_t nVideoChannel;
    int32_t nVideoStream;  // of base/SourceNames.h
    int32_t nAudioChannel;
    int32_t nAudioStream;
    int32_t nUniqueChannel;  // only read
    BOOL bHasDeviceInfo;
    storage::KTRemoteDevice stuDeviceInfo;
    Rect rcSourceRect;
    int32_t nInterval;
};
void Fields(Io& io, WindowSourceInfo& source);

struct WindowOsdInfo : SplitOSDInfo  // byType: 0 "Text", 1 "Icon", 2 "Time"
{
};
void Fields(Io& io, WindowOsdInfo& osd);

struct SceneWindowInfo
{
    BOOL bEnable;
    int32_t nWindowID;
    char szControlID[128];
    LongRect rcRect;
    BOOL bDirectable;
    int32_t nZOrder;
    WindowSourceInfo stuSource;
    std::vector<WindowOsdInfo> osd;
    BOOL bLock;
    BOOL bDock;
    BOOL bMeetingMode;
    BOOL bAudioEnable;
    BOOL bTourEnable;
};
void Fields(Io& io, SceneWindowInfo& window);

struct CompositeScreenInfo
{
    char szCompositeID[128];  // the name under which a scene has it; filled by who reads the scene
    char szControlID[128];
    int32_t emSplitMode = 1;
    std::vector<SceneWindowInfo> windows;
};
void Fields(Io& io, CompositeScreenInfo& screen);

inline bool ReadWindowSource(const Value& source, WindowSourceInfo* out)  // false: there is none
{
    return !source.isNull() && (Read(source, *out), true);
}
inline bool ReadCompositeScreen(const Value& scene, CompositeScreenInfo* out)
{
    return Read(scene, *out), true;
}
inline bool WriteCompositeScreen(Value& scene, const CompositeScreenInfo* in)
{
    return Write(scene, *in), true;
}

}  // namespace kt::split
