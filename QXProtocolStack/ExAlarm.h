// Extended alarm boxes, which the device's alarm service tells about.
#pragma once

#include "QXProtocolStack/Alarm.h"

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

struct SenseMethodItem
{
    uint32_t dwSize;
    int32_t nMethodNum;
    int32_t emMethods[16];  // QX_SENSE_METHOD_…, up to QX_SENSE_METHOD_OTHER_SENSOR
};
static_assert(sizeof(SenseMethodItem) == 72);

struct ExAlarmCapsInfo
{
    uint32_t dwSize;
    int32_t nAlarmInNum;
    int32_t nAlarmOutNum;
    int32_t nMaxDelay;
    int32_t nDefenceAreaTypeNum;
    int32_t emDefenceAreaTypes[8];  // positions in kDefenceAreaTypes
    int32_t nSenseMethodNum;
    SenseMethodItem stuSenseMethods[256];  // the first one's dwSize stands for all
    int32_t nProtocolNum;
    int32_t emProtocols[8];  // 1: "KT_AlarmBox", 0: another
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
void CopyExAlarmCapsInfo(const ExAlarmCapsInfo* from, ExAlarmCapsInfo* to);
void CopyExAlarmChannelsInfo(const QX_ExAlarmChannelsInfo* from, QX_ExAlarmChannelsInfo* to);

}  // namespace QX_QORLIX
