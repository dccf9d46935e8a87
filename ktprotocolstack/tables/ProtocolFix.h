// Converts named configuration tables between today's form and those that older programs hold: a binary record, or a
// JSON text with names of its own. Nothing is sent.
#pragma once

#include "ktprotocolstack/base/CRequest.h"

namespace kt::tables {

struct ProtocolFixParam
{
    int32_t nMode;            // 0: binary records, 1: JSON texts
    const char* szTableName;  // in any letter case
    int32_t nChannel;
    const void* pInput;  // what Serialize makes a table of
    uint32_t nInputLength;
    void* pOutput;  // what Deserialize merges the table into: what a table does not tell stays as it was
    uint32_t nOutputLength;
    int32_t nVideoStandard;  // 0: PAL, 1: NTSC
    int32_t nSubType;        // of "Locales" and "General", which have two records
    // The device's answer with the table that the input was made of. A table is then packed as the device had it, with
    // the changes: what the input has no room, no name or no number for stays. Without the answer a table has only what
    // the input holds, and must be laid over the device's own. Sub-type 1 needs it.
    const char* szBaseAnswer;
    void* pReserved;
};

class CReqConfigProtocolFix : public CRequest
{
public:
    void SetParam(const ProtocolFixParam* param) { m_stParam = param ? *param : ProtocolFixParam{}; }

    // An answer that holds the table; its "result" says whether everything was converted.
    char* Serialize(int* outLength) override;

protected:
    // The text of a table. 1: converted, -1: not, 0: no JSON, or a table that is not known.
    int OnPacket(const char* text, int length) override;

private:
    ProtocolFixParam m_stParam{};
};

}  // namespace kt::tables
