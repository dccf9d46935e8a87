// Platforms above and below each other, and their devices.
#pragma once

#include <vector>

#include "ktprotocolstack/storage/RemoteDeviceRecord.h"

namespace kt::devices {

struct CascadeSearchCondition  // the texts are allocated by the caller; null: any
{
    uint32_t dwSize = sizeof(CascadeSearchCondition);
    const char* pszMachineName;
    const char* pszMachineAddress;
    const char* pszSerialNo;
    const char* pszChannelName;
};
void Fields(Io& io, CascadeSearchCondition& r);
void CopyCascadeSearchCondition(const CascadeSearchCondition* from, CascadeSearchCondition* to);

struct CascadeSearchParam
{
    uint32_t dwSize = sizeof(CascadeSearchParam);
    const char* pszDeviceSerialNo;
    CascadeSearchCondition stuCondition;
};
void Fields(Io& io, CascadeSearchParam& r);
void CopyCascadeSearchParam(const CascadeSearchParam* from, CascadeSearchParam* to);

struct CascadeDevices
{
    std::vector<storage::KTRemoteDevice> stuDevices;
};
void Fields(Io& io, CascadeDevices& r);

struct CascadeSuperiors : CascadeDevices  // here a null element is a device, too
{
};
void Fields(Io& io, CascadeSuperiors& r);

struct CascadeTreeParam
{
    uint32_t dwSize = sizeof(CascadeTreeParam);
    const char* pszDeviceSerialNo;
    int32_t nLevel;
};
void Fields(Io& io, CascadeTreeParam& r);
void CopyCascadeTreeParam(const CascadeTreeParam* from, CascadeTreeParam* to);

struct CascadeTreeNode
{
    int32_t nLevel;       // 0: the top
    std::string strPath;  // the serial numbers from the top, each after a '.'
    storage::KTRemoteDevice stuDevice;
};

struct CascadeTree
{
    std::vector<CascadeTreeNode> stuNodes;  // each before those below it
};
void Fields(Io& io, CascadeTree& r);

struct CascadeTreeNodeInfo  // of an application
{
    uint32_t dwSize = sizeof(CascadeTreeNodeInfo);
    int32_t nLevel;
    char szPath[260];
    storage::RemoteDeviceParam stuDevice;
};
void CopyCascadeTreeNodeInfo(const CascadeTreeNodeInfo* from, CascadeTreeNodeInfo* to);

// The application's arrays, whose entries may be of any version.
struct CascadeDeviceListResult
{
    uint32_t dwSize = sizeof(CascadeDeviceListResult);
    storage::RemoteDeviceParam* pstuEntries;
    int32_t nMaxCount;
    int32_t nRetCount;
};
void CopyCascadeListResult(const CascadeDeviceListResult* from, CascadeDeviceListResult* to);

struct CascadeTreeResult
{
    uint32_t dwSize = sizeof(CascadeTreeResult);
    CascadeTreeNodeInfo* pstuEntries;
    int32_t nMaxCount;
    int32_t nRetCount;
};
void CopyCascadeListResult(const CascadeTreeResult* from, CascadeTreeResult* to);

using CReqCascadeInstance = Instance<"cascade.factory.instance">;
using CReqCascadeDestroy = Request<"cascade.destroy">;

class CReqCascadeSearch : public Request<"cascade.search", CascadeSearchParam, CascadeDevices>
{
public:
    void GetResult(CascadeDeviceListResult* result) const;
};

class CReqCascadeGetSuperiorList : public Request<"cascade.getSuperiorList", None, CascadeSuperiors>
{
public:
    void GetResult(CascadeDeviceListResult* result) const;  // does nothing without an array
};

class CReqCascadeGetMatrixTree : public Request<"cascade.getTree", CascadeTreeParam, CascadeTree>
{
public:
    void GetResult(CascadeTreeResult* result) const;  // the same
};

}  // namespace kt::devices
