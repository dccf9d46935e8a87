// The monitor walls that a device keeps: adding, naming, removing and switching them.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/wall/MonitorWallScene.h"
#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

struct MonitorWallRenameParam
{
    std::string newName;
    int32_t nChannel;
};
bool Fields(Io& io, MonitorWallRenameParam& param);

struct MonitorWallEnableEntry
{
    BOOL bEnable;
    char szName[128];
};

struct MonitorWallSetEnableParam
{
    std::vector<MonitorWallEnableEntry> entries;
};
bool Fields(Io& io, MonitorWallSetEnableParam& param);

struct MonitorWallGetEnableParam
{
    bool bAll;  // else those named
    std::vector<std::string> names;
};
bool Fields(Io& io, MonitorWallGetEnableParam& param);

struct MonitorWallGetEnableInfo
{
    std::vector<MonitorWallEnableEntry> entries;  // none when the device's two lists differ in length
};
void Fields(Io& io, MonitorWallGetEnableInfo& info);

struct MonitorWallCompositeCapsParam
{
    std::vector<int32_t> channels;
    int32_t nLayout[2];
};
bool Fields(Io& io, MonitorWallCompositeCapsParam& param);  // only writes

struct MonitorWallCompositeCapsInfo
{
    uint32_t nModeCount;
    int32_t emModes[64];  // of base/SplitMode.h
    int32_t nMaxFreeWindow;
};
void Fields(Io& io, MonitorWallCompositeCapsInfo& info);

struct MonitorWallManagerCapsInfo
{
    int32_t nMonitorWallCount;
    BOOL bSupportPostil;
    BOOL bSupportMeetingMode;
    BOOL bSupportCrossDevice;
};
void Fields(Io& io, MonitorWallManagerCapsInfo& info);

using CReqMonitorWallManagerInstance = Instance<"monitorWallManager.factory.instance">;
using CReqMonitorWallManagerDestroy = Request<"monitorWallManager.destroy">;
using CReqMonitorWallIsNameExist =
    Request<"monitorWallManager.isNameExist", Needed<"name", std::string>, Member<"exist", BOOL>>;
using CReqMonitorWallReName = Request<"monitorWallManager.rename", MonitorWallRenameParam>;
using CReqMonitorWallManagerAddMonitorWall =
    Request<"monitorWallManager.addMonitorWall", Member<"monitorWall", MonitorWallInfo>, Member<"channel", int32_t>>;
using CReqMonitorWallManagerRemove = Request<"monitorWallManager.remove", Needed<"names", std::vector<std::string>>>;
using CReqMonitorWallManagerSetEnable = Request<"monitorWallManager.setEnable", MonitorWallSetEnableParam>;
using CReqMonitorWallManagerGetEnable =
    Request<"monitorWallManager.getEnable", MonitorWallGetEnableParam, MonitorWallGetEnableInfo>;
using CReqMonitorWallManagerGetCompositeCaps =
    Request<"monitorWallManager.getCompositeCaps", MonitorWallCompositeCapsParam,
            Member<"caps", MonitorWallCompositeCapsInfo>>;
using CReqMonitorWallManagerGetCaps =
    Request<"monitorWallManager.getCaps", None, Member<"caps", MonitorWallManagerCapsInfo>>;

}  // namespace kt::wall
