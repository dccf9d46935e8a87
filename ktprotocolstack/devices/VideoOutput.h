// Play lists of files that a video output shows.
#pragma once

#include "api/QorlixControl.h"
#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::devices {

inline constexpr const char* kDeliveryFileTimedTypes[] = {"", "Video", "Image"};
using DeliveryFileTimedType = Named<kDeliveryFileTimedTypes>;

struct DeliveryFileTimedItem
{
    DeliveryFileTimedType FileType;
    char URL[128];
    int32_t Sustain;
    DateTime StartTime;
    DateTime EndTime;
    uint8_t byReserved[1024];
};
void Fields(Io& io, DeliveryFileTimedItem& file);

inline constexpr const char* kDeliveryFileTimedModes[] = {"", "Once", "Repeat"};
using DeliveryFileTimedMode = Named<kDeliveryFileTimedModes>;

struct DeliveryFileTimedParam
{
    uint32_t dwSize = sizeof(DeliveryFileTimedParam);
    int32_t Port;
    DeliveryFileTimedMode Mode;
    int32_t fileCount;
    DeliveryFileTimedItem files[128];
};
void Fields(Io& io, DeliveryFileTimedParam& delivery);

// Members beyond the record's dwSize are sent as 0 or empty.
bool PackDeliveryFileParams(const QX_DeliveryFileParam* in, Value& params);
bool PackDeliveryFileTimedParams(const DeliveryFileTimedParam* in, Value& params);

}  // namespace kt::devices
