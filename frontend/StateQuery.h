// What QX_QueryState asks: the operation of each type reads the device and fills the caller's buffer.
#pragma once

#include <cstring>

#include "QXProtocolStack/Request.h"
#include "api/Qorlix.h"

namespace QX_QORLIX {

class CDevice;

struct StateQuery
{
    CDevice* device;
    const void* pInParam;  // for the types that have one
    void* pBuffer;
    int nBufferSize;
    int nWaitTime;
    int nReturnedLength = 0;  // written by the operation

    uint32_t RecordSize() const
    {
        uint32_t size;
        std::memcpy(&size, pBuffer, sizeof(size));
        return size;
    }
    int GiveNumber(int32_t number)
    {
        std::memcpy(pBuffer, &number, sizeof(number));
        nReturnedLength = sizeof(number);
        return QX_OK;
    }
    template <class Record>
    int Give(const Record& record, void (*copy)(const Record*, Record*))
    {
        copy(&record, static_cast<Record*>(pBuffer));
        nReturnedLength = int(RecordSize());
        return QX_OK;
    }
};

int QueryDeviceIdentity(StateQuery& query);
int QueryApiVersion(StateQuery& query);
int QueryVideoStandards(StateQuery& query);
int QueryExtraStreamNum(StateQuery& query);
int QueryServices(StateQuery& query);

int QueryAudioFormats(StateQuery& query);
int QueryRemoteDevices(StateQuery& query);
int QueryNetInterfaces(StateQuery& query);
int QueryWorkDirectories(StateQuery& query);

int QueryConnected(StateQuery& query);
int QueryPower(StateQuery& query);
int QueryRedundantPower(StateQuery& query);

int QueryRecord(StateQuery& query);
int QueryCardWithFingerprints(StateQuery& query);

int QueryWirelessCodeIDNum(StateQuery& query);
int QueryWirelessCodeIDs(StateQuery& query);
int QueryWirelessSignals(StateQuery& query);

}  // namespace QX_QORLIX
