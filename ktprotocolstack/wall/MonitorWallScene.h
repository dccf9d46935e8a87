// A monitor wall, its blocks and outputs, and its scene: what the composite screens of the blocks show.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/split/CompositeScreen.h"
#include "ktprotocolstack/wall/MonitorWallAddress.h"

namespace kt::wall {

struct MonitorWallOutputInfo
{
    char szDevice[128];
    int32_t nChannel;
    char szName[128];
    BOOL bVirtual;
    char szAddress[40];
    int32_t nWidth;
    int32_t nHeight;
};
void Fields(Io& io, MonitorWallOutputInfo& output);

struct MonitorWallBlockInfo
{
    char szName[128];
    char szCompositeID[128];
    char szControlID[128];
    int32_t nColumn;
    int32_t nLine;
    LongRect rcRect;
    QX_TimeSection stuPowerSchedule[8][6];
    std::vector<MonitorWallOutputInfo> outputs;
    char szBlockType[32];
    int32_t nDelay;
};
void Fields(Io& io, MonitorWallBlockInfo& block);

struct MonitorWallInfo
{
    char szName[128];
    int32_t nGridLine;
    int32_t nGridColumn;
    std::vector<MonitorWallBlockInfo> blocks;
    BOOL bEnable = 1;
    char szDesc[256];
};
void Fields(Io& io, MonitorWallInfo& wall);

struct MonitorWallSceneInfo
{
    char szName[128];  // filled by who reads the scene
    MonitorWallInfo stuWall;
    std::vector<split::CompositeScreenInfo> screens;
};
void Fields(Io& io, MonitorWallSceneInfo& scene);

struct MonitorWallGetSceneInfo
{
    char szCurrentCollection[128];
    MonitorWallSceneInfo stuScene;
};
void Fields(Io& io, MonitorWallGetSceneInfo& info);

struct MonitorWallWindowCountInfo
{
    std::vector<int32_t> counts;  // the windows of each composite screen
};
void Fields(Io& io, MonitorWallWindowCountInfo& info);  // only reads

struct MonitorWallSceneNotifyInfo
{
    char szCurrentCollection[32];
    MonitorWallSceneInfo stuScene;
};
bool Fields(Io& io, MonitorWallSceneNotifyInfo& notice);

using CReqMonitorWallGetScene = ForWall<Request<"monitorWall.getScene", None, MonitorWallGetSceneInfo>>;
using CReqMonitorWallGetWindowCount = ForWall<Request<"monitorWall.getScene", None, MonitorWallWindowCountInfo>>;
using CReqMonitorWallSetScene = ForWall<Request<"monitorWall.setScene", Member<"infos", MonitorWallSceneInfo>>>;
using CReqAttachMonitorWallScene = WallAttach<"monitorWall.attachScene">;
using CReqNotifyMonitorWallScene = Notification<"client.notifyMonitorWallScene", MonitorWallSceneNotifyInfo>;
using CReqDetachMonitorWallScene = WallDetach<"monitorWall.detachScene">;

}  // namespace kt::wall
