// The enumerations that several services of this folder share.
#pragma once

#include "api/QorlixEvents.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::events {

inline constexpr const char* kPlugActions[] = {"", "Add", "Remove"};
using PlugAction = Named<kPlugActions>;
inline constexpr const char* kEnclosureAlarmTypes[] = {"",          "LimitSpeed", "DriveAllow", "ForbidDrive",
                                                       "LoadGoods", "UploadGoods"};
using EnclosureAlarmType = Named<kEnclosureAlarmTypes>;
inline constexpr const char* kEnclosureCrossings[] = {"", "DriveIn", "DriveOut", "Overspeed", "SpeedClear"};
using EnclosureCrossing = Named<kEnclosureCrossings>;

using SensorType = int32_t;  // QX_SENSE_METHOD_…; -1: unknown
using MaskState = int32_t;   // one above the device's number; 0: unknown

// One above the device's number, which lies between 0 and `highest`; 0: it has sent none, or another.
template <int32_t highest>
struct PlusOneUpTo
{
    int32_t value;

    constexpr operator int32_t() const { return value; }
};
template <int32_t highest>
void Convert(Io& at, PlusOneUpTo<highest>& number)
{
    if (at.Sample(number.value, 1, highest + 1)) return;
    if (!at.reads) return Convert(at, PlusOne{number.value});
    Convert(at, Lenient{Range{number.value, 0, highest, -1}});
    ++number.value;
}

}  // namespace kt::events
