// A monitor wall, its blocks and outputs, and its scene: what the composite screens of the blocks show.
//
// Lists are vectors, which every copy takes by value, the "shallow" ones too.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/split/CompositeScreen.h"
#include "ktprotocolstack/wall/MonitorWallAddress.h"

namespace kt::wall {

// ---- the wall ----

struct MonitorWallOutputInfo
{
    uint32_t dwSize = sizeof(MonitorWallOutputInfo);
    char szDevice[128];
    int32_t nChannel;
    char szName[128];
    BOOL bVirtual;
    char szAddress[40];
    int32_t nWidth;
    int32_t nHeight;
    uint8_t byReserved[256];
    Original original;
};
void Fields(Io& io, MonitorWallOutputInfo& info);
void CopyMonitorWallOutput(const MonitorWallOutputInfo* from, MonitorWallOutputInfo* to);

struct MonitorWallBlockInfo
{
    uint32_t dwSize = sizeof(MonitorWallBlockInfo);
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
    Original original;
};
void Fields(Io& io, MonitorWallBlockInfo& info);
void CopyMonitorWallBlock(const MonitorWallBlockInfo* from, MonitorWallBlockInfo* to);
inline constexpr auto CopyMonitorWallBlockShallow = &CopyMonitorWallBlock;

struct MonitorWallInfo
{
    uint32_t dwSize = sizeof(MonitorWallInfo);
    char szName[128];
    int32_t nGridLine;
    int32_t nGridColumn;
    std::vector<MonitorWallBlockInfo> blocks;
    BOOL bDisabled;
    char szDesc[256];
    Original original;
};
void Fields(Io& io, MonitorWallInfo& info);
void CopyMonitorWall(const MonitorWallInfo* from, MonitorWallInfo* to);
inline constexpr auto CopyMonitorWallShallow = &CopyMonitorWall;
inline constexpr auto ReadMonitorWall = &ParseFreshRecord<MonitorWallInfo>;
inline constexpr auto WriteMonitorWall = &WriteRecord<MonitorWallInfo>;

// ---- its scene ----

struct MonitorWallSceneInfo
{
    uint32_t dwSize = sizeof(MonitorWallSceneInfo);
    char szName[128];  // filled by who reads the scene
    char szText[128];  // for the application's own use; no device fills it
    MonitorWallInfo stuWall;
    std::vector<split::CompositeScreenInfo> screens;
    Original original;
};
void Fields(Io& io, MonitorWallSceneInfo& info);
void CopyMonitorWallScene(const MonitorWallSceneInfo* from, MonitorWallSceneInfo* to);
inline constexpr auto CopyMonitorWallSceneShallow = &CopyMonitorWallScene;
bool ReadMonitorWallScene(const Value& infos, MonitorWallSceneInfo* scene);  // false leaves it empty

using MonitorWallGetSceneParam = MonitorWallChannelParam;
inline constexpr auto CopyMonitorWallGetSceneParam = &CopyMonitorWallChannelParam;

struct MonitorWallGetSceneInfo
{
    uint32_t dwSize = sizeof(MonitorWallGetSceneInfo);
    char szCurrentCollection[128];
    MonitorWallSceneInfo stuScene;
};
void Fields(Io& io, MonitorWallGetSceneInfo& info);
void CopyMonitorWallGetSceneInfo(const MonitorWallGetSceneInfo* from, MonitorWallGetSceneInfo* to);

struct MonitorWallWindowCountInfo
{
    uint32_t dwSize = sizeof(MonitorWallWindowCountInfo);
    int32_t nCount;
    int32_t nWindows[300];  // of each composite screen
};
void Fields(Io& io, MonitorWallWindowCountInfo& info);  // only reads

struct MonitorWallSetSceneParam
{
    uint32_t dwSize = sizeof(MonitorWallSetSceneParam);
    int32_t nChannel;
    MonitorWallSceneInfo stuScene;
};
void Fields(Io& io, MonitorWallSetSceneParam& param);
void CopyMonitorWallSetSceneParam(const MonitorWallSetSceneParam* from, MonitorWallSetSceneParam* to);

struct MonitorWallSceneNotifyInfo
{
    char szCurrentCollection[128];
    MonitorWallSceneInfo stuScene;
    uint8_t byReserved[928];
};
bool Fields(Io& io, MonitorWallSceneNotifyInfo& info);  // false: there is no scene; the name is read even then

using CReqMonitorWallGetScene =
    ForWall<Request<"monitorWall.getScene", MonitorWallGetSceneParam, MonitorWallGetSceneInfo>>;
using CReqMonitorWallGetWindowCount =
    ForWall<Request<"monitorWall.getScene", MonitorWallGetSceneParam, MonitorWallWindowCountInfo>>;
using CReqMonitorWallSetScene = ForWall<Request<"monitorWall.setScene", MonitorWallSetSceneParam>>;
using CReqAttachMonitorWallScene = WallAttach<"monitorWall.attachScene">;
using CReqNotifyMonitorWallScene =
    WallNotification<"client.notifyMonitorWallScene", MonitorWallSceneNotifyInfo, ReadsBad>;
using CReqDetachMonitorWallScene = WallDetach<"monitorWall.detachScene">;

}  // namespace kt::wall
