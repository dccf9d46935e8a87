// Between the library's record of a source device and that of the application.
#pragma once

#include "ktprotocolstack/storage/RemoteDevice.h"
#include "ktprotocolstack/wall/RemoteDeviceParam.h"

namespace kt::devices {

// `out` is a record of this version, into which the application's was copied first (CopyRemoteDeviceParam).
void ConvertRemoteDeviceToParam(const storage::KTRemoteDevice* device, wall::RemoteDeviceParam* out);
void ConvertParamToRemoteDevice(const wall::RemoteDeviceParam* in, storage::KTRemoteDevice* device);

void CopyRemoteDeviceVideoInputParam(const wall::RemoteDeviceVideoInputParam* from,
                                     wall::RemoteDeviceVideoInputParam* to);

}  // namespace kt::devices
