#include "ktprotocolstack/smartevents/ShopEvents.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_INTELLI_SHELF_INFO& r)
{
    io("Class", r.emClass)("AreaID", r.dwAreaID)("PresetID", r.dwPresetID);
    io("Percent", r.nPercent)("SceneImage", r.stuSceneImage);
}

void Fields(Io& io, ShopFrontEvent& r)
{
    io("Class", r.emClass)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("Objects", List{r.nObjectsNum, r.stuObjects})("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io("ShopAddress", r.szShopAddress)("ViolationDuration", r.dwViolationDuration);
}

void Fields(Io& io, CounterEvent& r)
{
    io("RuleID", r.dwRuleID)("Class", r.emClass)("PresetID", r.dwPresetID);
    io("DetectRegion", Points{r.nDetectRegionNum, r.stuDetectRegion});
    io("HumanDetectRegion", Points{r.nHumanDetectRegionNum, r.stuHumanDetectRegion});
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, DEV_EVENT_FINANCE_CASH_TRANSACTION_INFO& r)
{
    Fields(io, static_cast<CounterEvent&>(r));
    io("SceneImage", Flagged{r.bSceneImage, r.stuSceneImage});
}

void Fields(Io& io, DEV_EVENT_FINANCIAL_CABINET_ALARM_EVENT_INFO& r)
{
    io("UserID", r.szUserID)("AlarmType", r.szAlarmType);
    io.At("AlarmInfo").At("BatteryLowPower")("Voltage", r.dwVoltage)("Percent", r.dwPercent);
    io.At("AlarmInfo").At("TempSensor")("Value", r.dbTemperature)("Unit", r.szTemperatureUnit);
    io.At("AlarmInfo").At("HumiditySensor")("Value", r.dbHumidity)("Unit", r.szHumidityUnit);
    io("AlarmLevel", r.dwAlarmLevel);
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_INTELLI_SHELF_INFO>("IntelliShelf"),
    PlainEventOf<DEV_EVENT_SHOP_WINDOW_POST_INFO>("ShopWindowPost"),
    PlainEventOf<DEV_EVENT_SHOP_SIGN_ABNORMAL_INFO>("ShopSignAbnormal"),
    PlainEventOf<DEV_EVENT_FINANCE_CONTRABAND_DETECT_INFO>("FinanceContrabandDetect"),
    EventOf<DEV_EVENT_FINANCE_CASH_TRANSACTION_INFO>("FinanceCashTransaction"),
    EventOf<DEV_EVENT_FINANCIAL_CABINET_ALARM_EVENT_INFO>("FinancialCabinetAlarmEvent"),
};
const std::span<const EventRow> kShopEvents = kRows;

}  // namespace kt::smartevents
