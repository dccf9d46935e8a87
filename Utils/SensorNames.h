#pragma once

namespace Qorlix::Utils {

const char* GetSensorTypeName(int type);  // what GetSensorTypeIndex knows; empty: no such type

}  // namespace Qorlix::Utils
