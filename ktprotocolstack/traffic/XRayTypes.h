// What X-ray machines recognise. A type that is not known travels by the name that the record keeps beside it.
#pragma once

#include "ktprotocolstack/base/SceneNames.h"

namespace kt::traffic {

struct XRayObjectType
{
    int32_t& type;
    char (&name)[32];
};
inline void Convert(Io& at, const XRayObjectType& object)
{
    Convert(at, Names{object.type, kXRayObjectTypes, 0, ZeroIsEmpty});
    if (object.type == 0) Convert(at, object.name);
}

}  // namespace kt::traffic
