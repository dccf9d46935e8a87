// Extended alarm boxes, as the device's alarm service reports them.
#pragma once

#include "QXProtocolStack/Alarm.h"
#include "Utils/SharedCopies.h"

void Fields(Qorlix::Json::Io& io, QX_ExAlarmChannelsInfo& channels);

namespace QX_QORLIX {

struct ExAlarmBoxCapsInfo
{
    uint32_t dwSize;
    int32_t nAlarmInNum;
    int32_t nAlarmOutNum;
};
static_assert(sizeof(ExAlarmBoxCapsInfo) == 12);
void Fields(Io& io, ExAlarmBoxCapsInfo& caps);

// The first of QX_SENSE_METHOD_…, with their numbers.
inline constexpr const char* kBoxSenseMethods[] = {
    "DoorMagnetism",  "PassiveInfrared",  "GasSensor",       "SmokingSensor", "WaterSensor",
    "ActiveInfrared", "GlassSensor",      "EmergencySwitch", "ShockSensor",   "DoubleMethod",
    "ThreeMethod",    "TempSensor",       "HumiditySensor",  "WindSensor",    "CallButton",
    "GasPressure",    "GasConcentration", "GasFlow",         "OtherSensor"};
using BoxSenseMethod = Named<kBoxSenseMethods, 0, NoCase>;

inline constexpr const char* kBoxProtocols[] = {"", "KT_AlarmBox"};
using BoxProtocol = Named<kBoxProtocols>;

struct SenseMethodItem
{
    uint32_t dwSize;
    int32_t nMethodNum;
    BoxSenseMethod emMethods[16];
};
static_assert(sizeof(SenseMethodItem) == 72);

struct ExAlarmCapsInfo
{
    uint32_t dwSize;
    int32_t nAlarmInNum;
    int32_t nAlarmOutNum;
    int32_t nMaxDelay;
    int32_t nDefenceAreaTypeNum;
    DefenceAreaType emDefenceAreaTypes[8];
    int32_t nSenseMethodNum;
    SenseMethodItem stuSenseMethods[256];  // the first one's dwSize is that of all
    int32_t nProtocolNum;
    BoxProtocol emProtocols[8];
};
static_assert(sizeof(ExAlarmCapsInfo) == 56 + 256 * 72 + 36);
void InitRecord(ExAlarmCapsInfo& caps);
void Fields(Io& io, ExAlarmCapsInfo& caps);

using CReqExAlarmBoxCaps = Request<"alarm.getExAlarmBoxCaps", AlarmChannel, ExAlarmBoxCapsInfo>;
using CReqExAlarmCaps = Request<"alarm.getExAlarmCaps", None, ExAlarmCapsInfo>;

class CReqExAlarmChannels : public FillRequest<"alarm.getExAlarmChannels", QX_ExAlarmChannelsInfo>
{
protected:
    int ParseResult(Value& root) override;
};

void CopyExAlarmBoxCapsInfo(const ExAlarmBoxCapsInfo* from, ExAlarmBoxCapsInfo* to);
void CopySenseMethodItem(const SenseMethodItem* from, SenseMethodItem* to);
void CopyExAlarmCapsInfo(const ExAlarmCapsInfo* from, ExAlarmCapsInfo* to);

}  // namespace QX_QORLIX
