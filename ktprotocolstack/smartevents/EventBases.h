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

struct SmartEvent : EventInfoHeader  // what every event brings, with what its notification says of it
{
    EventAction nAction;
    uint32_t nPTS;  // the whole part of dbPTS, its low 32 bits
    BOOL bRealUTC;  // is there a stuRealUTC?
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

struct GroupedEvent : SmartEvent  // many say the numbers of their group themselves
{
    char szClass[128];
    int32_t nGroupID;
    int32_t nCountInGroup;
    int32_t nIndexInGroup;
    uint32_t dwUTCMS;
};
void Fields(Io& io, GroupedEvent& r);
void IntegerGroupFields(Io& io, GroupedEvent& r);  // the same where a number such as 2.0 does not count

// ---- the group of pictures ----
// Each says how the event's own "GroupID", "CountInGroup" and "IndexInGroup" count. They stay for the events that
// follow in the notification.

struct WithGroup  // those that the event has
{
    EventGroupInfo stuGroup;
};

struct WithGroupOrZero  // a missing one is 0
{
    EventGroupInfo stuGroup;
};

struct WithUnsignedGroup  // so is a negative one
{
    EventGroupInfo stuGroup;
};

struct WithIntegerGroup  // all that is no integer is 0
{
    EventGroupInfo stuGroup;
};

struct WithGroupUnread  // as the decoder has it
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

struct WithCommPaths  // the record's stuCommInfo gets the paths of the file, on the FTP server and of the video
{
};

}  // namespace kt::smartevents
