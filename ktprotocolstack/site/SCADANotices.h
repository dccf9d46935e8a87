// What a site controller reports by itself: point values and alarms.
#pragma once

#include "ktprotocolstack/base/ServiceAttachParam.h"
#include "ktprotocolstack/site/SCADA.h"

namespace kt::site {

struct SCADAPointInfoAttachParam
{
    uint32_t dwSize = sizeof(SCADAPointInfoAttachParam);
    SCADAPointType nType;  // all, telemetry or telesignals
};
void Fields(Io& io, SCADAPointInfoAttachParam& r);

struct SCADAPointInfo
{
    uint32_t dwSize = sizeof(SCADAPointInfo);
    char szDevName[64];
    SCADAPointType nType;
    char szPointName[64];
    float fValue;    // of telemetry
    int32_t nValue;  // of all others
    char szFSUID[64];
    char szID[64];
    char szDeviceID[64];
    QX_DateTimeEx stuRecordTime;
};
static_assert(sizeof(SCADAPointInfo) == 372);
void Fields(Io& io, SCADAPointInfo& r);

struct SCADAPointInfoList
{
    uint32_t dwSize = sizeof(SCADAPointInfoList);
    int32_t nCount;
    std::vector<SCADAPointInfo> stuPoints;
};
void Fields(Io& io, SCADAPointInfoList& r);

using CReqSCADAPointInfoAttach = Attach<"SCADA.attach", "client.notifyPointInfo", SCADAPointInfoList,
                                        SCADAPointInfoAttachParam, ObjectNever, PlainRefusal, MemoryError>;

// ---- alarms ----

struct SCADAAlarmInfo
{
    uint32_t dwSize = sizeof(SCADAAlarmInfo);
    char szDeviceID[64];
    char szID[128];
    BOOL bAlarmFlag;
    DateTime stuAlarmTime;
    int32_t nAlarmLevel;
    int32_t nSerialNo;
    char szAlarmDesc[128];
    char szSignalName[64];
};
void Fields(Io& io, SCADAAlarmInfo& r);

struct SCADAAlarmExt
{
    float fEventValue;
    uint8_t byReserved[1020];
};

struct SCADAAlarmNotifyInfo
{
    uint32_t dwSize = sizeof(SCADAAlarmNotifyInfo);
    int32_t nCount;
    std::vector<SCADAAlarmInfo> stuAlarms;
    std::vector<SCADAAlarmExt> stuAlarmExt;  // of each alarm
};
bool Fields(Io& io, SCADAAlarmNotifyInfo& r);  // false: no list

using CReqSCADAAlarmAttach = Attach<"SCADA.alarmAttach", "", None, None, Proc::Session, AnyAnswer>;
using CReqSCADAAlarmDetach = DetachProc<"SCADA.alarmDetach", Proc::Session>;
using CReqSCADAAlarmNotify = Notification<"client.notifyAlarmInfo", SCADAAlarmNotifyInfo>;

// ---- data ----

struct SCADADataItem
{
    char szID[64];
    QX_DateTimeEx stuTime;
    int32_t nStatus;
    char szType[8];
    char szUnit[8];
    float fSetupVal;
    float fMeasuredVal;
    char szAddress[16];
    uint8_t byReserved[256];
};
void Fields(Io& io, SCADADataItem& r);

struct SCADADataNotifyInfo
{
    char szDeviceID[256];
    int32_t nCount;
    std::vector<SCADADataItem> stuItems;
    uint8_t byReserved[1024];
};
void Fields(Io& io, SCADADataNotifyInfo& r);

using CAttachSCADAData =
    Attach<"SCADA.attachData", "client.notifyData", SCADADataNotifyInfo, None, Proc::None, TakesSid>;
using CDetachSCADAData = Detach<"SCADA.detachData">;

}  // namespace kt::site
