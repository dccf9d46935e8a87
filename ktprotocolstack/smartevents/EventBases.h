// What records of events with pictures begin with. The decoder fills these bases before the record's list runs.
#pragma once

#include "ktprotocolstack/smartevents/Notice.h"

namespace kt::smartevents {

inline constexpr const char* kEventActions[] = {"Pulse", "Start", "Stop"};
using EventAction = Named<kEventActions, 0, NoCase>;  // the numbers of events::EventAction

struct EventInfoHeader
{
    int32_t nChannelID;
    char szName[128];
    double dbPTS;
    QX_DateTimeEx stuUTC;
    uint32_t dwEventID;
};
using EventHeader = EventInfoHeader;

struct SmartEvent : EventInfoHeader  // what every event has, and what its notification says about it
{
    EventAction nAction;
    uint32_t nPTS;  // the whole part of dbPTS, its low 32 bits
    BOOL bRealUTC;  // whether stuRealUTC was sent
    QX_DateTimeEx stuRealUTC;
    int32_t nSourceIndex;  // -1: none
    char szSourceDevice[260];
    uint32_t dwEventCount;
    int32_t nRepeat;
    uint32_t dwFlags;  // a bit for each of kPictureFlags
    Resolution stuResolution;
    int32_t nImageNum;
    Owned<NET_IMAGE_INFO_EX3> pstuImages;
};

struct GroupedEvent : SmartEvent  // has the numbers of its group as members of its own
{
    char szClass[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwUTCMS;
};
void Fields(Io& io, GroupedEvent& r);
void IntegerGroupFields(Io& io, GroupedEvent& r);  // the same, but a number such as 2.0 is ignored

// ---- the group of pictures ----
// The event's "GroupID", "CountInGroup" and "IndexInGroup", which also hold for later events of the notification that
// have none. The bases differ in how they read a number that is missing or wrong.

struct WithGroup  // a missing number stays that of the event before
{
    EventGroupInfo stuGroup;
};

struct WithGroupOrZero  // a missing number is 0
{
    EventGroupInfo stuGroup;
};

struct WithUnsignedGroup  // a missing or negative number is 0
{
    EventGroupInfo stuGroup;
};

struct WithIntegerGroup  // a number that is missing or no integer is 0
{
    EventGroupInfo stuGroup;
};

struct WithGroupUnread  // as WithGroup, but a negative "GroupID" is 0; not read without a notification
{
    EventGroupInfo stuGroup;
};

struct WithGroupTime
{
    QX_DateTimeEx stuGroupTime;
};

// ---- more of the event ----

struct WithNotStarted
{
    int32_t bNotStarted;  // 0 for "Start", else 1
};

struct WithPtzPreset
{
    uint32_t dwPtzPresetId;
};

struct WithAlarmRecord
{
    BOOL bExistAlarmRecord;
    uint32_t dwAlarmRecordSize;
    char szAlarmRecordPath[256];
};

struct WithInitialUTC
{
    double dbInitialUTC;
};

// ---- more of the notification ----

struct WithTransferMode
{
    TransferMode nTransferMode;
};

struct WithFilePath
{
    char szFilePath[260];
};

struct WithVideoPath
{
    char szVideoPath[256];
};

struct WithFTPPath
{
    char szFTPPath[256];
};

struct WithCameraID
{
    char szCameraID[64];
};

struct WithRecordFile
{
    char szRecordFile[128];
};

struct WithRelatedVideos
{
    int32_t nRelatedVideoNum;
    RelatedVideo stuRelatedVideos[16];
};

struct WithCommPaths  // fills szFilePath, szFTPPath and szVideoPath of the record's stuCommInfo
{
};

}  // namespace kt::smartevents
