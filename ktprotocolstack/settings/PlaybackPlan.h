// Devices that play media files by a plan.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

inline constexpr const char* kPlanFileTypes[] = {"", "Video", "Image", "Audio"};
using PlanFileType = Named<kPlanFileTypes>;

struct PlanFile
{
    BOOL Downloaded;
    PlanFileType FileType;
    char LocalPath[128];
    int32_t Sustain;  // how long it is played
    char URL[128];
    char URLEx[512];  // the same, with more room
    uint8_t byReserved[512];
};
void Fields(Io& io, PlanFile& file);

struct PlanFileEx
{
    BOOL Downloaded;
    PlanFileType FileType;
    char LocalPath[128];
    int32_t Sustain;
    char URL[128];
    char URLEx[512];
    QX_WeekSchedule TimeSection;
    int32_t Size;
    int32_t ID;
    uint8_t byReserved[1024];
};
void Fields(Io& io, PlanFileEx& file);

using PlaybackPlanMode = Named<kPlaybackPlanModes>;

struct PlaybackPlan  // nearly 100 KB
{
    uint32_t dwSize = sizeof(PlaybackPlan);
    BOOL Enable;
    DateTime StartTime;
    DateTime EndTime;
    char Mode[20];
    int32_t FileCount;
    PlanFile Files[20];
    PlaybackPlanMode ModeValue;
    int32_t FileCountEx;
    PlanFileEx FilesEx[20];
    char Name[128];
    int32_t Number;
    QX_WeekSchedule TimeSection;
};
void Fields(Io& io, PlaybackPlan& plan);

struct PlaybackPlanList
{
    static constexpr auto Callers() { return std::tuple{&PlaybackPlanList::plans, &PlaybackPlanList::capacity}; }

    uint32_t dwSize = sizeof(PlaybackPlanList);
    int32_t capacity;
    int32_t returned;
    PlaybackPlan* plans;  // allocated by the caller
};
bool Fields(Io& io, PlaybackPlanList& list);  // only read; false: no plan, or no room
inline constexpr auto ParsePlaybackPlanList = &ParseRecord<PlaybackPlanList>;

}  // namespace kt::settings
