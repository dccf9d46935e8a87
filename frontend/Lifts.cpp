// Lifts, and the LED screens of their cabins.
#include "frontend/ConfigFunMdl.h"
#include "frontend/ControlFunMdl.h"
#include "frontend/Include/RecordExchange.h"
#include "ktprotocolstack/devices/LiftControl.h"
#include "ktprotocolstack/settings/CabinLed.h"

namespace QX_QORLIX {

using namespace kt::settings;

int CConfigFunMdl::CallLift(CDevice* device, const QX_CallLiftParam* pIn, int nWaitTime)
{
    return Tell(device, "LiftControl.callLift", pIn, &QX_CallLiftParam::szFloor, kt::devices::PackCallLiftParams,
                nWaitTime);
}

int CConfigFunMdl::ControlLift(CDevice* device, const QX_ControlLiftParam* pIn, int nWaitTime)
{
    return Tell(device, "LiftControl.controlLift", pIn, &QX_ControlLiftParam::szFloors,
                kt::devices::PackControlLiftParams, nWaitTime);
}

static int SetTimeSchedule(CDevice* device, const QX_CabinLedTimeScheduleParam* pIn, int waitTime)
{
    if (const int status = CheckRecords(pIn, pIn)) return status;
    using T = QX_CabinLedTimeScheduleParam;
    T schedule{sizeof(schedule)};
    CopyRecord(pIn, &schedule);
    const uint32_t given = WholeEntries(*pIn, &T::stuSections);
    if (given == 0) return QX_ERROR_PARAMETER;  // it would delete the schedule
    // A section that the record holds only in part would end at midnight.
    std::fill(schedule.stuSections + given, std::end(schedule.stuSections), QX_TimeSection{});
    return Tell(device, "CabinLed.setTimeSchedule", &schedule, PackCabinLedTimeSchedule, waitTime);
}

int CControlFunMdl::ControlCabinLED(CDevice* device, int emType, const void* pIn, void* pOut, int nWaitTime)
{
    const auto* const pQuery = static_cast<const QX_CabinLedQueryParam*>(pIn);
    switch (emType) {
        case QX_CABIN_LED_GET_CONTENT:
            return Ask(device, "CabinLed.getContent", pQuery, PackCabinLedMsgId,
                       static_cast<QX_CabinLedContentInfo*>(pOut), ParseCabinLedContent, nWaitTime);
        case QX_CABIN_LED_SET_TIME_SCHEDULE:
            return SetTimeSchedule(device, static_cast<const QX_CabinLedTimeScheduleParam*>(pIn), nWaitTime);
        case QX_CABIN_LED_GET_TIME_SCHEDULE:
            return Ask(device, "CabinLed.getTimeSchedule", pQuery, PackCabinLedIndex,
                       static_cast<QX_CabinLedTimeScheduleInfo*>(pOut), ParseCabinLedTimeSchedule, nWaitTime);
        case QX_CABIN_LED_GET_ENCODING:
            return Ask(device, "CabinLed.getCharacterEncoding", static_cast<QX_CabinLedEncodingInfo*>(pOut),
                       ParseCabinLedCharacterEncoding, nWaitTime);
        default:
            return QX_ERROR_TYPE;
    }
}

}  // namespace QX_QORLIX
