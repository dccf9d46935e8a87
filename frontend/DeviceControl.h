// What QX_ControlDevice does: one operation for each type, or for several that are alike.
#pragma once

#include "api/Qorlix.h"

namespace QX_QORLIX {

class CDevice;

struct ControlCall
{
    CDevice* device;
    int emType;
    const void* pParam;               // the record of the type
    QX_ControlDeviceResult* pResult;  // may be null
    int nWaitTime;

    template <class Record>
    const Record* Param() const
    {
        return static_cast<const Record*>(pParam);
    }
};

void CopyControlDeviceParam(const QX_ControlDeviceParam* from, QX_ControlDeviceParam* to);
void CopyControlDeviceResult(const QX_ControlDeviceResult* from,
                             QX_ControlDeviceResult* to);  // stuArmDetail only if it has a size

int PlayAudio(const ControlCall& call);
int StopAudio(const ControlCall& call);
int UpdateSpeakFiles(const ControlCall& call);

int OpenDoor(const ControlCall& call);
int OperateRecord(const ControlCall& call);

int AddWirelessDevice(const ControlCall& call);
int ModifyWirelessDevice(const ControlCall& call);
int RemoveWirelessDevice(const ControlCall& call);
int RemoveAllWirelessDevices(const ControlCall& call);

}  // namespace QX_QORLIX
