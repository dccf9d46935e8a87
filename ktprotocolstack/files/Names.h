// The enumerations that several services of this folder share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::files {

inline constexpr const char* kPictureTypes[] = {"", "Mosaic", "Cutout"};
using PictureType = Named<kPictureTypes>;

// Devices have two names for recorded video. Each search sends the one that it always sent; both are understood.
inline constexpr NamedNumber kFileTypes[] = {{"jpg", 1}, {"kav", 2}, {"zov", 2}};
using FileType = Named<kFileTypes, 1, NoCase>;
inline constexpr NamedNumber kEnforcementFileTypes[] = {{"jpg", 1}, {"zov", 2}, {"kav", 2}};  // of traffic and police
using EnforcementFileType = Named<kEnforcementFileTypes, 0, NoCase>;

enum TimeType : int32_t
{
    kLocalTime,  // the device's
    kRealUtcTime,
    kAnyTime,  // as does any other number
};

}  // namespace kt::files
