// The monitor walls that a device keeps: adding, naming, removing and switching them.
#pragma once

#include <string>

#include "ktprotocolstack/wall/MonitorWallScene.h"

namespace kt::wall {

struct MonitorWallNameExistParam
{
    uint32_t dwSize = sizeof(MonitorWallNameExistParam);
    std::string name;  // empty: nothing is sent
};
bool Fields(Io& io, MonitorWallNameExistParam& param);
void CopyMonitorWallNameExistParam(const MonitorWallNameExistParam* from, MonitorWallNameExistParam* to);

struct MonitorWallNameExistInfo
{
    uint32_t dwSize = sizeof(MonitorWallNameExistInfo);
    BOOL bExist;
};
void Fields(Io& io, MonitorWallNameExistInfo& info);
void CopyMonitorWallNameExistInfo(const MonitorWallNameExistInfo* from, MonitorWallNameExistInfo* to);

struct MonitorWallRenameParam
{
    std::string newName;  // empty: nothing is sent
    int32_t nChannel;
};
bool Fields(Io& io, MonitorWallRenameParam& param);

struct MonitorWallAddParam
{
    uint32_t dwSize = sizeof(MonitorWallAddParam);
    MonitorWallInfo stuWall;
};
void Fields(Io& io, MonitorWallAddParam& param);
void CopyMonitorWallAddParam(const MonitorWallAddParam* from, MonitorWallAddParam* to);

struct MonitorWallAddInfo
{
    uint32_t dwSize = sizeof(MonitorWallAddInfo);
    int32_t nChannel;
};
void Fields(Io& io, MonitorWallAddInfo& info);
void CopyMonitorWallAddInfo(const MonitorWallAddInfo* from, MonitorWallAddInfo* to);

struct MonitorWallRemoveParam
{
    uint32_t dwSize = sizeof(MonitorWallRemoveParam);
    int32_t nCount;  // 0: nothing is sent; negative: all 32 names are
    char szNames[32][128];
};
bool Fields(Io& io, MonitorWallRemoveParam& param);
void CopyMonitorWallRemoveParam(const MonitorWallRemoveParam* from, MonitorWallRemoveParam* to);

struct MonitorWallEnableEntry
{
    uint32_t dwSize = sizeof(MonitorWallEnableEntry);
    int32_t nEnable;
    char szName[128];
};
void CopyMonitorWallEnableEntry(const MonitorWallEnableEntry* from, MonitorWallEnableEntry* to);

struct MonitorWallSetEnableParam
{
    uint32_t dwSize = sizeof(MonitorWallSetEnableParam);
    int32_t nCount;  // 0: nothing is sent; negative: all 32 entries are
    MonitorWallEnableEntry stuEntries[32];
};
bool Fields(Io& io, MonitorWallSetEnableParam& param);
void CopyMonitorWallSetEnableParam(const MonitorWallSetEnableParam* from, MonitorWallSetEnableParam* to);

struct MonitorWallGetEnableParam
{
    uint32_t dwSize = sizeof(MonitorWallGetEnableParam);
    int32_t nCount;  // 0: nothing is sent; negative: asks for every wall
    char szNames[32][128];
};
bool Fields(Io& io, MonitorWallGetEnableParam& param);
void CopyMonitorWallGetEnableParam(const MonitorWallGetEnableParam* from, MonitorWallGetEnableParam* to);

struct MonitorWallGetEnableInfo
{
    uint32_t dwSize = sizeof(MonitorWallGetEnableInfo);
    uint32_t nCount;  // 0 when the device's two lists differ in length
    MonitorWallEnableEntry stuEntries[32];
};
void Fields(Io& io, MonitorWallGetEnableInfo& info);
void CopyMonitorWallGetEnableInfo(const MonitorWallGetEnableInfo* from, MonitorWallGetEnableInfo* to);

struct MonitorWallCompositeCapsParam
{
    uint32_t dwSize = sizeof(MonitorWallCompositeCapsParam);
    int32_t nCount;
    int32_t nChannels[256];
    int32_t nLayoutFirst;  // sent as "3x2"
    int32_t nLayoutSecond;
};
bool Fields(Io& io, MonitorWallCompositeCapsParam& param);  // false: the count or the layout is 0 or less
void CopyMonitorWallCompositeCapsParam(const MonitorWallCompositeCapsParam* from, MonitorWallCompositeCapsParam* to);

struct MonitorWallCompositeCapsInfo
{
    uint32_t dwSize = sizeof(MonitorWallCompositeCapsInfo);
    uint32_t nModeCount;
    SplitModeNumber emModes[64];
    int32_t nMaxFreeWindow;
};
void Fields(Io& io, MonitorWallCompositeCapsInfo& info);
void CopyMonitorWallCompositeCapsInfo(const MonitorWallCompositeCapsInfo* from, MonitorWallCompositeCapsInfo* to);

struct MonitorWallManagerCapsInfo
{
    uint32_t dwSize = sizeof(MonitorWallManagerCapsInfo);
    int32_t nMonitorWallCount;
    BOOL bSupportPostil;
    BOOL bSupportMeetingMode;
    BOOL bSupportCrossDevice;
};
void Fields(Io& io, MonitorWallManagerCapsInfo& info);
void CopyMonitorWallManagerCapsInfo(const MonitorWallManagerCapsInfo* from, MonitorWallManagerCapsInfo* to);

using CReqMonitorWallManagerInstance = Instance<"monitorWallManager.factory.instance">;
using CReqMonitorWallManagerDestroy = Request<"monitorWallManager.destroy">;
using CReqMonitorWallIsNameExist =
    Request<"monitorWallManager.isNameExist", MonitorWallNameExistParam, MonitorWallNameExistInfo>;
using CReqMonitorWallReName = Request<"monitorWallManager.rename", MonitorWallRenameParam>;
using CReqMonitorWallManagerAddMonitorWall =
    Request<"monitorWallManager.addMonitorWall", MonitorWallAddParam, MonitorWallAddInfo>;
using CReqMonitorWallManagerRemove = Request<"monitorWallManager.remove", MonitorWallRemoveParam>;
using CReqMonitorWallManagerSetEnable = Request<"monitorWallManager.setEnable", MonitorWallSetEnableParam>;
using CReqMonitorWallManagerGetEnable =
    Request<"monitorWallManager.getEnable", MonitorWallGetEnableParam, MonitorWallGetEnableInfo>;
using CReqMonitorWallManagerGetCompositeCaps =
    Request<"monitorWallManager.getCompositeCaps", MonitorWallCompositeCapsParam, MonitorWallCompositeCapsInfo>;
using CReqMonitorWallManagerGetCaps =
    Request<"monitorWallManager.getCaps", None, MonitorWallManagerCapsInfo, Answer::Result>;

}  // namespace kt::wall
