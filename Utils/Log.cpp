#include "Utils/Log.h"

void SetLogLocation(const char*, int, int) {}
void PrintLogMessage(const char*, ...) {}
