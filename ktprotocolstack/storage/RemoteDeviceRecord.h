// Between the library's record of a source device and that of the application.
#pragma once

#include "ktprotocolstack/storage/RemoteDevice.h"
#include "ktprotocolstack/storage/RemoteDeviceParam.h"

namespace kt::storage {

// `out` is a record of this version, into which the application's was copied first (CopyRemoteDeviceParam).
void ConvertRemoteDeviceToParam(const KTRemoteDevice* device, RemoteDeviceParam* out);
void ConvertParamToRemoteDevice(const RemoteDeviceParam* in, KTRemoteDevice* device);

VideoInputServiceType ConvertServiceTypeToParam(RemoteServiceType type);

void CopyRemoteDeviceVideoInputParam(const RemoteDeviceVideoInputParam* from, RemoteDeviceVideoInputParam* to);

}  // namespace kt::storage
