// The older records of a device's general settings and of its serial ports.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::tables {

inline constexpr const char* kLegacyLanguages[] = {
    "English", "SimpChinese", "TradChinese", "Italian",  "Spanish",  "Japanese",   "Russian",    "French",
    "German",  "Portugal",    "Turkey",      "Poland",   "Romanian", "Hungarian",  "Finnish",    "Estonian",
    "Korean",  "Farsi",       "Dansk",       "Czechish", "Bulgaria", "Slovakian",  "Slovenia",   "Croatian",
    "Dutch",   "Greek",       "Ukrainian",   "Swedish",  "Serbian",  "Vietnamese", "Lithuanian", "Filipino",
    "Arabic",  "Catalan",     "Latvian",     "Thai",     "Hebrew",   "Bosnian"};
using LegacyLanguage = Named<kLegacyLanguages, 0, NoCase | ElseKeep | ElseNothing>;

// Days of restarts, and of reports: tables number those of a week from 0; 7 is every day, -1 none. Records say 0 for
// none and 1 for every day.
inline int32_t RebootDayFromLegacy(int32_t day)
{
    return day == 0 ? -1 : day == 1 ? 7 : int32_t(uint32_t(day) - 2);
}
inline int32_t RebootDayToLegacy(int32_t day)
{
    return day == -1 ? 0 : day == 7 ? 1 : int32_t(uint32_t(day) + 2);
}

struct CFG_GENERAL_SETTINGS_LEGACY  // each of several tables has its own fields
{
    uint8_t abyReserved1[4];
    uint8_t byAutoRebootDay;
    uint8_t byAutoRebootHour;
    uint8_t byFileHoldTime;
    uint8_t abyReserved2[191];
    uint8_t byOverWrite;
    uint8_t byPacketLength;
    uint8_t byDSTEnable;
    uint16_t wLocalNo;
    uint8_t byReserved3;
    uint8_t byDateFormat;  // 0: the year first, 1: the month, 2: the day
    uint8_t byReserved4;
    uint8_t byTimeFormat;  // 0: 24 hours, 1: 12
    LegacyLanguage::Byte byLanguage;
};

struct CFG_GENERAL_LEGACY
{
    char szMachineName[64];
    char szMachineAddress[64];
};

struct CFG_LOCALES_DST_LEGACY_POINT
{
    int32_t nYear;
    int32_t nMonth;
    int32_t nHour;
    int32_t nMinute;
    int32_t nWeek;  // 0: the point is a date
    int32_t nDay;
};
void Fields(Io& io, CFG_LOCALES_DST_LEGACY_POINT& point);

struct CFG_LOCALES_DST_LEGACY
{
    uint8_t abyReserved1[8];
    CFG_LOCALES_DST_LEGACY_POINT stuDSTStart;
    uint8_t abyReserved2[32];
    CFG_LOCALES_DST_LEGACY_POINT stuDSTEnd;
};

struct CFG_SERIAL_ATTRIBUTE_LEGACY
{
    uint8_t byDataBits;  // the number of data bits, minus 5
    StopBit::Byte byStopBits;
    Parity::Byte byParity;
    uint8_t byBaudRate;  // a position in kBaudRates
    uint8_t byProtocol;  // a position in the names beside it
    uint8_t byReserved;
    uint8_t byAddress;
    uint8_t byMatrixNumber;
};

struct CFG_PTZ_LEGACY
{
    uint32_t dwReserved;
    uint32_t nProtocolNum;
    char szProtocolName[100][16];
    CFG_SERIAL_ATTRIBUTE_LEGACY stuChannel[16];
};
void StartLike(const CFG_PTZ_LEGACY& record, CFG_PTZ_LEGACY& fresh);

struct CFG_COMM_LEGACY
{
    CFG_PTZ_LEGACY stuPtz;
    uint32_t nProtocolNum;
    char szProtocolName[10][16];
    uint32_t nPortNum;
    CFG_SERIAL_ATTRIBUTE_LEGACY stuPort[16];
};
void StartLike(const CFG_COMM_LEGACY& record, CFG_COMM_LEGACY& fresh);

}  // namespace kt::tables
