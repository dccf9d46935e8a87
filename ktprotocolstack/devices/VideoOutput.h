// Play lists of files that a video output shows.
#pragma once

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::devices {

struct DeliveryFileTimedItem
{
    int32_t FileType;  // 1: video, 2: image
    char URL[128];
    int32_t Sustain;
    DateTime StartTime;
    DateTime EndTime;
    uint8_t byReserved[1024];
};
void Fields(Io& io, DeliveryFileTimedItem& file);

struct DeliveryFileTimedParam
{
    uint32_t dwSize;
    int32_t Port;
    int32_t Mode;  // 1: once, 2: repeat
    int32_t fileCount;
    DeliveryFileTimedItem files[128];
};
void Fields(Io& io, DeliveryFileTimedParam& delivery);

// What the record's size does not cover counts as 0 or empty.
bool PackDeliveryFileParams(const QX_DeliveryFileParam* in, Value& params);
inline bool PackDeliveryFileTimedParams(const DeliveryFileTimedParam* in, Value& params)
{
    return in && (Write(params, *in), true);
}

}  // namespace kt::devices
