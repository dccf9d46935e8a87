// What a caller keeps beside a subscription. Nothing of it is sent.
#pragma once

#include "Utils/ParamConvert.h"

namespace kt {

struct ServiceAttachParam
{
    uint32_t dwSize = sizeof(ServiceAttachParam);
    uint64_t qwCallback;
    uint64_t qwUser;
};
static_assert(sizeof(ServiceAttachParam) == 24);

inline void CopyServiceAttachParam(const ServiceAttachParam* from, ServiceAttachParam* to)
{
    Qorlix::Utils::CopyFields(from, to, &ServiceAttachParam::qwCallback, &ServiceAttachParam::qwUser);
}

}  // namespace kt
