// Names that devices use in many services, and the numbers that records hold for them.
#pragma once

#include <cstdint>
#include <span>

namespace Qorlix::Utils {

struct NumberedName
{
    int nNumber;
    const char* szName;
};

// The first equal row is used. Letter case does not matter; a null name is in no table.
int NumberOf(std::span<const NumberedName> rows, const char* name, int otherwise);
const char* NameOf(std::span<const NumberedName> rows, int number, const char* otherwise);

void GetSensorTypeIndex(const char* name, int* type);  // detection method of an alarm input; -1: unknown
void GetSensorUnitIndex(const char* name, int* unit);  // -1: unknown
int GetStoragePartitionType(const char* name);         // disk group or network storage; 0: unknown

// Protocols by which a recorder reaches its cameras. 0 is "Private" and every unknown name.
uint8_t ConvertStringToVendorProtocol(const char* name);
void ConvertVendorProtocolToString(uint8_t protocol, char* buf, int len);  // unknown: buf stays as it was

int ConvertAlarmPointTypeToEventCode(uint32_t type);  // alarm points of a GPS report; -1: unknown

// Video diagnosis: 0 on a tour, 1 in real time, 2 unknown; why it failed, 12: another cause.
int GetPlayModeType(const char* name);
int GetDisconnectReason(const char* name);

int GetResolutionType(const char* name);    // 255: unknown
const char* GetResolutionName(int type);    // "Original": unknown
int GetStatusCodeByName(const char* name);  // -1: unknown

}  // namespace Qorlix::Utils
