// Shops and banks.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_INTELLI_SHELF_INFO : SmartEvent
{
    SceneClass emClass;
    uint32_t dwAreaID;
    uint32_t dwPresetID;
    int32_t nPercent;
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_INTELLI_SHELF_INFO& r);

struct ShopFrontEvent : SmartEvent, WithUnsignedGroup
{
    SceneClass emClass;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[200];
    uint32_t dwPresetID;
    char szPresetName[64];
    char szShopAddress[256];
    uint32_t dwViolationDuration;
};
void Fields(Io& io, ShopFrontEvent& r);

struct DEV_EVENT_SHOP_WINDOW_POST_INFO : ShopFrontEvent
{
};

struct DEV_EVENT_SHOP_SIGN_ABNORMAL_INFO : ShopFrontEvent
{
};

struct CounterEvent : SmartEvent, WithGroupUnread
{
    uint32_t dwRuleID;
    SceneClass emClass;
    uint32_t dwPresetID;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t nHumanDetectRegionNum;
    ShortPoint stuHumanDetectRegion[20];
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
};
void Fields(Io& io, CounterEvent& r);

struct DEV_EVENT_FINANCE_CONTRABAND_DETECT_INFO : CounterEvent
{
};

struct DEV_EVENT_FINANCE_CASH_TRANSACTION_INFO : CounterEvent
{
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
};
void Fields(Io& io, DEV_EVENT_FINANCE_CASH_TRANSACTION_INFO& r);

struct DEV_EVENT_FINANCIAL_CABINET_ALARM_EVENT_INFO : SmartEvent
{
    char szUserID[32];
    char szAlarmType[32];
    uint32_t dwVoltage;
    uint32_t dwPercent;
    double dbTemperature;
    char szTemperatureUnit[8];
    double dbHumidity;
    char szHumidityUnit[8];
    uint32_t dwAlarmLevel;
};
void Fields(Io& io, DEV_EVENT_FINANCIAL_CABINET_ALARM_EVENT_INFO& r);

}  // namespace kt::smartevents
