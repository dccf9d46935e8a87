// The evidence of the police: docks for body cameras, their states, and recordings tagged with a crime.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::settings {

struct TextList  // travels as an array
{
    char texts[64][32];
    int32_t count;
    Original original;
};
void Fields(Io& io, TextList& list);
inline constexpr auto PackTextList = &PackRecord<TextList>;
inline constexpr auto ParseTextList = &ParseRecord<TextList>;

struct ListRange
{
    uint32_t dwSize = sizeof(ListRange);
    uint32_t offset;
    uint32_t count;
};
void Fields(Io& io, ListRange& range);
inline constexpr auto PackListRange = &PackRecord<ListRange>;

struct DeviceState
{
    int32_t State;
    char SN[32];
};
void Fields(Io& io, DeviceState& state);

struct DeviceStateList
{
    uint32_t dwSize = sizeof(DeviceStateList);
    int32_t total;  // on the device
    int32_t count;
    DeviceState list[64];
};
void Fields(Io& io, DeviceStateList& states);
inline constexpr auto ParseDeviceStateList = &ParseRecord<DeviceStateList>;

struct SlotPoliceIds
{
    int32_t Slot;
    int32_t PoliceIDCount;
    char PoliceID[32][32];
    uint8_t byReserved[512];
};
void Fields(Io& io, SlotPoliceIds& slot);

struct SlotPoliceIdList
{
    uint32_t dwSize = sizeof(SlotPoliceIdList);
    int32_t count;
    SlotPoliceIds list[64];
};
void Fields(Io& io, SlotPoliceIdList& slots);
inline constexpr auto PackSlotPoliceIds = &PackRecord<SlotPoliceIdList>;

struct SwitchList
{
    uint32_t dwSize = sizeof(SwitchList);
    int32_t count;
    BOOL values[64];
};
void Fields(Io& io, SwitchList& switches);
inline constexpr auto ParseSwitchList = &ParseRecord<SwitchList>;

inline constexpr const char* kCrimeFileTypes[] = {"", "jpg", "kav"};
using CrimeFileType = Named<kCrimeFileTypes, 0, ElseNothing>;

struct CrimeTagInfo
{
    uint32_t dwSize = sizeof(CrimeTagInfo);
    int32_t Channel;
    DateTime StartTime;
    DateTime EndTime;
    int32_t TypeCount;
    CrimeFileType Types[64];  // one that is not in the table leaves its place empty
    int32_t CrimeType;
    int32_t CrimeTag;
    char Comment[1024];
};
void Fields(Io& io, CrimeTagInfo& tag);  // only written
inline constexpr auto PackCrimeTag = &PackRecord<CrimeTagInfo>;

}  // namespace kt::settings
