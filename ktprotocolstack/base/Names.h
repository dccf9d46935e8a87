// Texts that many services share, as tables for field lists:
//     io("Type", Names{r.emType, kStorageFailures})("Action", Names{r.emAction, kObjectActions, 0, NoCase})
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt {

inline constexpr const char* kStorageFailures[] = {"",
                                                   "Partition",
                                                   "InitializeFS",
                                                   "ReadData",
                                                   "WriteData",
                                                   "RaidFailed",
                                                   "RaidDegraded",
                                                   "ISCSIFailed",
                                                   "StoragePoolFailed",
                                                   "DiskFailed",
                                                   "FSAbnormal",
                                                   "RecognitionFailed",
                                                   "CapacityFailed",
                                                   "PredictDiskFailed",
                                                   "IOError",
                                                   "IOHung",
                                                   "IOSlow",
                                                   "ControllerOrOtherError"};
inline constexpr const char* kRaidFailures[] = {"", "RaidFailed", "RaidDegraded"};
inline constexpr const char* kDataTypes[] = {"", "RealTime", "History"};  // in any letter case
inline constexpr const char* kObjectActions[] = {"",          "Appear", "Move",  "Stay",  "Remove",
                                                 "Disappear", "Split",  "Merge", "Rename"};  // in any letter case

inline constexpr const char* kOpenStrobeStates[] = {"", "Close", "Auto", "Manual"};        // in any letter case
inline constexpr const char* kSafeBeltStates[] = {"", "WithSafeBelt", "WithoutSafeBelt"};  // in any letter case
inline constexpr const char* kYesNo[] = {"", "Yes", "No"};                                 // in any letter case
inline constexpr const char* kCallerRoles[] = {"", "Platform", "Leader", "Security"};
inline constexpr const char* kFaceDbTypes[] = {"",        "HistoryDB", "BlackListDB", "WhiteListDB",
                                               "AlarmDB", "PasserbyDB"};  // in any letter case

int GetStorageFailureType(const std::string& text);
int GetRaidFailureType(const std::string& text);
int GetSafeBeltState(const std::string& text);
int ConvertObjectAction(const char* text);

// What a monitor wall calls the size of a picture: 0 to 49, or more finely 0 to 61; 255: unknown.
int GetResolutionClass(const char* name);
int GetResolutionFormat(const char* name);

// Texts of a log query ("System Log") as up to `maxCount` codes, each once. `count` stays as it was for null.
void ParseCategoryKeywords(const Value& texts, int* codes, unsigned maxCount, int* count);

}  // namespace kt
