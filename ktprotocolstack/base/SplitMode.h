// How an output is divided into windows. Lists say io("Split", SplitMode{r.nSplit}).
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt {

// 4 is "Split4", 1001 "PIP1", 2001 "Free1", 3001 "CompositeSplit1"; but 10 "Split3", 11 "Split3B", 4001 "Split4A".
using SplitModeNumber = int32_t;

struct SplitMode
{
    SplitModeNumber& mode;
};
void Convert(Io& at, const SplitMode& split);

int32_t ConvertStringToSplitMode(const std::string& text);  // 1: unknown
std::string ConvertSplitModeToString(int32_t mode);         // empty below 0
bool GetSplitModeName(int32_t mode, std::string& name);     // false: empty
bool ParseSplitModeName(const char* text, int32_t* mode);   // false for null

}  // namespace kt
