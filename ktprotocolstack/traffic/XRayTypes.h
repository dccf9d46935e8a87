// What X-ray machines recognise. A type that is not known travels by the name that the record keeps beside it.
#pragma once

#include "ktprotocolstack/base/SceneNames.h"

namespace kt::traffic {

using XRayObjectType = XRayObjectKind;

struct XRayTypeOrName
{
    AnyInt type;
    char (&name)[32];
};
inline void Convert(Io& at, const XRayTypeOrName& object)
{
    ConvertName(at, object.type, NameTable(kXRayObjectTypes, 0, ZeroIsEmpty));
    if (object.type.Get() == 0) Convert(at, object.name);
}

}  // namespace kt::traffic
