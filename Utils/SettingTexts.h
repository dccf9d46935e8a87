// An older, compact text form of settings: the fields of a record joined by "&&" or "::". Parsers return 0 or -1, keep
// what they read before a failure and expect cleared records. Packers write no terminator; outLen is the text's length.
#pragma once

#include <cstdint>

namespace Qorlix::Utils {

// The fields have the numbers of their places in the text. `flags` says which of those from 9 on a record has.
struct AmpersandRecord
{
    uint32_t dwField0;
    uint32_t bField1;
    char szField2[32];
    char szField3[256];
    uint32_t dwField4;
    char szField5[256];
    char szField6[64];
    char szField7[32];
    char szField8[32];
    uint32_t dwField9;
    uint8_t byField11;  // 1: "Default", 0: "Manual"
    char szField12[60];
    char byAligned[3];
    char szField10[64];
    char byReserved[128];
};

enum AmpersandField
{
    HasField9 = 8,
    HasField10 = 16,
    HasFields11And12 = 32
};

struct AmpersandRecordList
{
    uint32_t dwSize;
    int nCount;
    AmpersandRecord stuRecords[10];
};
static_assert(sizeof(AmpersandRecordList) == 9448);

struct ColonRecord
{
    uint32_t dwReserved;
    uint32_t bField0;
    uint32_t dwField1;
    char szField2[16];
    uint16_t wField3;
    uint32_t dwField4;
    char szField5[128];
    char szField6[128];
    char szField9[48];
};

struct PriorityRecord
{
    uint32_t dwReserved;
    uint32_t bEnable;
    uint32_t dwPriority;  // 0 picture quality first, 1 fluency first, 2 automatic
};

struct EnableRecord
{
    uint32_t dwReserved;
    uint32_t bEnable;
};

int ParseAmpersandRecord(const char* text, int textLen, AmpersandRecord* record, int* flags);
int ParseAmpersandRecordList(const char* text, int textLen, AmpersandRecordList* list, int* flags);  // adds to flags
int ParseColonRecord(const char* text, int textLen, ColonRecord* record);
int ParsePriorityRecord(const char* text, int textLen, PriorityRecord* record);
int ParseEnableRecord(const char* text, int textLen, EnableRecord* record);

int PackAmpersandRecord(const AmpersandRecord* record, char* out, int* outLen, int flags);  // 858 characters at most
int PackAmpersandRecordList(const AmpersandRecordList* list, char* out, int* outLen, int flags);  // outLen: room before
int PackColonRecord(const ColonRecord* record, char* out, int* outLen);        // 364 characters at most
int PackPriorityRecord(const PriorityRecord* record, char* out, int* outLen);  // 16 characters at most
int PackEnableRecord(const EnableRecord* record, char* out, int* outLen);      // one character

// Pieces between "&&" into slots of slotSize bytes, cut and terminated. Returns the number of slots filled.
int SplitDoubleAmpersandList(const char* text, int textLen, char* out, int outLen, int slotSize);
int ParseDottedPair(const char* text, int textLen, int* out);  // "3.4" is 0x00030004

}  // namespace Qorlix::Utils
