// The enumerations that several services of this folder share.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::files {

inline constexpr const char* kPictureTypes[] = {"", "Mosaic", "Cutout"};
using PictureType = Named<kPictureTypes>;

}  // namespace kt::files
