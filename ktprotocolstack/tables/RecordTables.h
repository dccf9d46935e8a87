// The older record of when and what a device records.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/tables/TimeSection.h"

namespace kt::tables {

struct CFG_RECORD_LEGACY
{
    uint32_t dwReserved;
    CFG_TIME_SECTION_LEGACY stuTimeSection[7][6];
    uint8_t byPreRecord;
    uint8_t byReserved;
    StreamKind::Byte byRecordStream;
};

}  // namespace kt::tables
