// Alarm inputs that measure: their sensors, their channels and what these report.
#pragma once

#include "ktprotocolstack/base/AddsRecords.h"
#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/Names.h"

namespace kt::access {

struct AnalogAlarmSensorListInfo
{
    uint32_t dwSize = sizeof(AnalogAlarmSensorListInfo);
    uint32_t nCount;
    char szNames[128][64];
};
bool Fields(Io& io, AnalogAlarmSensorListInfo& r);  // false: no list

struct AnalogAlarmInChannelInfo
{
    uint32_t dwSize = sizeof(AnalogAlarmInChannelInfo);
    int32_t nSlot;
    int32_t nLevel1;  // -1: none
    int32_t nLevel2;
    char szName[128];
    char szSenseMethod[32];
    uint8_t byIsNull;
};
void Fields(Io& io, AnalogAlarmInChannelInfo& r);

struct AlarmInChannelSlotInfo
{
    uint32_t dwSize = sizeof(AlarmInChannelSlotInfo);
    int32_t nSlot;
    int32_t nChannel;
    char szName[128];
};
void Fields(Io& io, AlarmInChannelSlotInfo& r);

struct AnalogAlarmData
{
    uint32_t dwSize = sizeof(AnalogAlarmData);
    int32_t nIndex;
    int32_t emSensorType;  // -1: not known
    float fValue;
    QX_NetTime stuTime;  // UTC
    AnalogState emStatus;
    GpsInfo stuGPS;
    TemperatureScale emUnit;
    int32_t nChannel;
};
void Fields(Io& io, AnalogAlarmData& r);

struct AnalogAlarmDataInfo
{
    uint32_t dwSize = sizeof(AnalogAlarmDataInfo);
    AnalogAlarmData stuData;
};
void InitRecord(AnalogAlarmDataInfo& r);
void Fields(Io& io, AnalogAlarmDataInfo& r);

struct AnalogAlarmNotice
{
    int32_t nChannel;
    std::vector<AnalogAlarmData> stuData;
};
void Fields(Io& io, AnalogAlarmNotice& r);

using AnalogAlarmIndex = Member<"index", int32_t[1]>;

using CReqAnalogAlarmInstance = Instance<"AnalogAlarm.factory.instance">;
using CReqAnalogAlarmDestroy = Request<"AnalogAlarm.destroy">;
using CReqAnalogAlarmGetSensorList = Request<"AnalogAlarm.getSensorList", None, AnalogAlarmSensorListInfo>;
using CReqAnalogAlarmInChannels =
    AddsRecords<"channels", AnalogAlarmInChannelInfo,
                Request<"AnalogAlarm.getAnalogAlarmInChannels", Member<"videoChannel", int32_t>>>;
using CReqAlarmInChannels = AddsRecords<"channels", AlarmInChannelSlotInfo, Request<"alarm.getAlarmInChannels">>;
using CReqGetAnalogAlarmData = Request<"AnalogAlarm.getInfo", AnalogAlarmIndex, AnalogAlarmDataInfo>;
using CReqAnalogAlarmDetach =
    Request<"AnalogAlarm.detach", Member<"proc", int32_t>, None, Answer::Default, ObjectAlways>;

class CReqAnalogAlarmAttach : public Attach<"AnalogAlarm.attach", "client.notifyAnalogAlarm", AnalogAlarmNotice,
                                            AnalogAlarmIndex, Proc::IdXorSession>
{
protected:
    bool PackParams(Value& root) override
    {
        root["object"] = GetObject();  // also when it is 0
        return Attach::PackParams(root);
    }
};

}  // namespace kt::access
