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
void CopyAnalogAlarmSensorListInfo(const AnalogAlarmSensorListInfo* from, AnalogAlarmSensorListInfo* to);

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
void CopyAnalogAlarmInChannelInfo(const AnalogAlarmInChannelInfo* from, AnalogAlarmInChannelInfo* to);

struct AlarmInChannelSlotInfo
{
    uint32_t dwSize = sizeof(AlarmInChannelSlotInfo);
    int32_t nSlot;
    int32_t nChannel;
    char szName[128];
};
void Fields(Io& io, AlarmInChannelSlotInfo& r);
void CopyAlarmInChannelSlotInfo(const AlarmInChannelSlotInfo* from, AlarmInChannelSlotInfo* to);

// Applications may keep such lists in these records, with arrays that they allocate.
struct AnalogAlarmInChannelsInfo
{
    uint32_t dwSize = sizeof(AnalogAlarmInChannelsInfo);
    int32_t nMaxNum;
    int32_t nRetNum;
    AnalogAlarmInChannelInfo* pstuChannels;
    int32_t nVideoChannel;
};
void CopyAnalogAlarmInChannelsInfo(const AnalogAlarmInChannelsInfo* from, AnalogAlarmInChannelsInfo* to);

struct AlarmInChannelSlotsInfo
{
    uint32_t dwSize = sizeof(AlarmInChannelSlotsInfo);
    int32_t nMaxNum;
    int32_t nRetNum;
    AlarmInChannelSlotInfo* pstuChannels;
};
void CopyAlarmInChannelSlotsInfo(const AlarmInChannelSlotsInfo* from, AlarmInChannelSlotsInfo* to);

using AnalogSensorType = int32_t;  // -1: not known; GetSensorTypeName of Utils/SensorNames.h names the others

struct AnalogAlarmData
{
    uint32_t dwSize = sizeof(AnalogAlarmData);
    int32_t nIndex;
    AnalogSensorType emSensorType;
    float fValue;
    QX_NetTime stuTime;  // UTC
    AnalogState emStatus;
    GpsInfo stuGPS;
    TemperatureScale emUnit;
    int32_t nChannel;
};
void Fields(Io& io, AnalogAlarmData& r);
void CopyAnalogAlarmData(const AnalogAlarmData* from, AnalogAlarmData* to);

struct AnalogAlarmDataInfo
{
    uint32_t dwSize = sizeof(AnalogAlarmDataInfo);
    int32_t nIndex;  // the channel that was asked for
    AnalogAlarmData stuData{sizeof(AnalogAlarmData), 0, -1, 0, {}, {}, {}, {}, 0};
};
void Fields(Io& io, AnalogAlarmDataInfo& r);
void CopyAnalogAlarmDataInfo(const AnalogAlarmDataInfo* from, AnalogAlarmDataInfo* to);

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
using CReqAnalogAlarmDetach =
    Request<"AnalogAlarm.detach", Member<"proc", int32_t>, None, Answer::Result, ObjectAlways>;

using CReqAnalogAlarmAttach = Attach<"AnalogAlarm.attach", "client.notifyAnalogAlarm", AnalogAlarmNotice,
                                     AnalogAlarmIndex, Proc::IdXorSession, ObjectAlways, PlainRefusal>;

class CReqGetAnalogAlarmData : public Request<"AnalogAlarm.getInfo", AnalogAlarmIndex, AnalogAlarmDataInfo>
{
protected:
    bool ParseResult(const Value& answer) override;
};

}  // namespace kt::access
