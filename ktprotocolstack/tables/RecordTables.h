// The older record of when and what a device records.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::tables {

struct CFG_RECORD_LEGACY
{
    uint32_t dwReserved;
    QX_TimeSection stuTimeSection[7][6];
    uint8_t byPreRecord;
    uint8_t byReserved;
    uint8_t byRecordStream;  // 0: main, from 1 on the extra streams
};

}  // namespace kt::tables
