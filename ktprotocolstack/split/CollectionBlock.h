// One block of a collection, the layout that a monitor wall or a decoder keeps under a name.
#pragma once

#include <vector>

#include "ktprotocolstack/split/CompositeScreen.h"

namespace kt::split {

struct MonitorWallCollectionDeviceInfo
{
    char szName[64];
    char szPassword[64];
    char szUserName[64];
    uint32_t nPort;
    uint8_t byReserved[256];
};
void Fields(Io& io, MonitorWallCollectionDeviceInfo& info);

struct MonitorWallCollectionWindowInfo
{
    uint32_t dwSize = sizeof(MonitorWallCollectionWindowInfo);
    int32_t nWindowID;
    int32_t nEnable;
    LongRect rcRect;
    int32_t nDirectable;
    int32_t nZOrder;
    int32_t nSourceEnable;
    char szDevice[128];
    int32_t nVideoChannel;
    SplitStreamType emVideoStream;
    int32_t nAudioChannel;
    SplitStreamType emAudioStream;
    int32_t nUniqueChannel;
    MonitorWallCollectionDeviceInfo stuDeviceInfo;
    int32_t nInterval;
};
void Fields(Io& io, MonitorWallCollectionWindowInfo& info);
void CopyMonitorWallCollectionWindow(const MonitorWallCollectionWindowInfo* from, MonitorWallCollectionWindowInfo* to);

struct MonitorWallScreenBackgroundInfo
{
    BOOL bEnable;
    char szName[260];  // a device's has up to 129 characters
};
void Fields(Io& io, MonitorWallScreenBackgroundInfo& info);

struct MonitorWallCollectionBlockInfo
{
    uint32_t dwSize = sizeof(MonitorWallCollectionBlockInfo);
    SplitModeNumber emSplitMode;
    std::vector<MonitorWallCollectionWindowInfo> windows;
    char szText[64];  // for the application's own use; no device fills it
    int32_t nScreen;
    char szBlockID[128];
    std::vector<MonitorWallCollectionWindowInfo> allWindows;  // the same once more
    std::vector<WindowOsdInfo> titles;
    MonitorWallScreenBackgroundInfo stuBackground;
};
void Fields(Io& io, MonitorWallCollectionBlockInfo& info);
void CopyMonitorWallCollectionBlock(const MonitorWallCollectionBlockInfo* from, MonitorWallCollectionBlockInfo* to);
inline constexpr auto CopyMonitorWallCollectionBlockDeep = &CopyMonitorWallCollectionBlock;

}  // namespace kt::split
