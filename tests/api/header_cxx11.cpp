// One include is all an application in C++ needs.
#include "Qorlix.h"
