// Groups of storage devices that work together.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/storage/LVM.h"
#include "ktprotocolstack/storage/StorageDevice.h"

namespace kt::settings {

using WorkGroupState = storage::LvmState;

struct WorkGroupInfo
{
    uint32_t dwSize = sizeof(WorkGroupInfo);
    WorkGroupState State;
    int32_t TotalSpace;
    int32_t FreeSpace;
};
static_assert(sizeof(WorkGroupInfo) == 16);
void Fields(Io& io, WorkGroupInfo& group);
inline constexpr auto ParseWorkGroupInfo = &ParseRecord<WorkGroupInfo>;

struct WorkGroupParam
{
    char name[32];
};
void Fields(Io& io, WorkGroupParam& param);

struct WorkGroupDeviceList
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(WorkGroupDeviceList);
    uint32_t dwReserved;
    storage::StorageDeviceInfo* records;  // allocated by the caller, filled as far as they reach
    int32_t capacity;
    int32_t found;  // at most 128
};
static_assert(sizeof(WorkGroupDeviceList) == 24);
void Fields(Io& io, WorkGroupDeviceList& devices);

using CWorkGroupInstance = Instance<"workGroup.factory.instance", WorkGroupParam>;
using CWorkGroupDestroy = Request<"workGroup.destroy", None, None, Answer::Result>;
// Set out.records and out.capacity before sending.
using CGetWorkGroupDeviceInfos = Request<"workGroup.getDeviceInfos", None, WorkGroupDeviceList>;

}  // namespace kt::settings
