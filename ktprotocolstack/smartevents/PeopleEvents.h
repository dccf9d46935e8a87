// People who smoke, phone, walk or carry.
#pragma once

#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct HabitEvent
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwUTCMS;
    KT_MSG_OBJECT stuObject;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    int32_t emClass;
    uint32_t dwPresetID;
    uint8_t byReserved[124];
};
void Fields(Io& io, HabitEvent& r);

struct PhoneCallDetectEventInfo : HabitEvent
{
    uint32_t dwRuleID;
    int32_t nObjectsNum;
    KT_MSG_OBJECT stuObjects[128];
    int32_t nSerialNum;  // of "Objects", or else of "Object"
    char szSerialUUID[128][22];
    BOOL bSceneImage;
    ImageInfo stuSceneImage;
    uint8_t byReserved[508];
    char szUserName[32];
    Owned<EventImageInfo> pstuImages;
    int32_t nImageNum;
    BOOL bRealUTC;
    uint32_t dwReserved2;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved3[1208];
};
void Fields(Io& io, PhoneCallDetectEventInfo& r);

struct SmokingDetectEventInfo : HabitEvent
{
    char szSerialUUID[22];
    ImageBlock stuSceneImage;
    uint8_t byReserved[52];
    char szUserName[32];
    EventImageInfo stuImages[32];
    int32_t nImageNum;
    BOOL bRealUTC;
    uint32_t dwReserved2;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved3[2044];
};
void Fields(Io& io, SmokingDetectEventInfo& r);

struct WalkEvent
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    int32_t emClass;
    QX_DateTimeEx stuUTC;
    double dbPTS;
    uint32_t dwEventID;
    int32_t nPresetID;
};
void Fields(Io& io, WalkEvent& r);

struct WalkDetectionEventInfo : WalkEvent
{
    uint8_t byReserved[1024];
};
void Fields(Io& io, WalkDetectionEventInfo& r);

struct BackToDetectionEventInfo : WalkEvent
{
    BOOL bRealUTC;
    uint32_t dwReserved;
    QX_DateTimeEx stuRealUTC;
    uint8_t byReserved2[2044];
};
void Fields(Io& io, BackToDetectionEventInfo& r);

struct LeHeadDetectionEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    uint8_t byReserved[1024];
};

struct PramDetectionEventInfo
{
    int32_t nChannelID;
    int32_t nAction;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
    int32_t emClass;
    uint32_t dwRuleID;
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwPresetID;
    KT_MSG_OBJECT stuObjects[128];
    int32_t nObjectsNum;
    int32_t nDetectRegionNum;
    ShortPoint stuDetectRegion[20];
    uint8_t byReserved[1024];
};
void Fields(Io& io, PramDetectionEventInfo& r);

}  // namespace kt::smartevents
