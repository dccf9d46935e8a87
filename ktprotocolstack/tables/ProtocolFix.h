// Converts named configuration tables between today's form and those that older programs hold: a binary record, or a
// JSON text with names of its own. Nothing is sent.
//
// The record of most tables bears their name in capitals: that of "NetAbort" is CFG_NETABORT_LEGACY. The others:
//
//     DVRIP_NET, Web, Multicast, PPPoE                  CFG_NETWORK_LEGACY, as "Network"
//     StorageNotExist, StorageLowSpace, StorageFailure  CFG_STORAGE_ALARM_LEGACY
//     RecordSource                                      CFG_RECORD_LEGACY, as "Record"
//     RemoteStorageLimit                                CFG_NAS_LEGACY, as "NAS"
//     Language, AutoMaintain, MediaGlobal,
//     StorageGlobal, StorageGroup                       CFG_GENERAL_SETTINGS_LEGACY
//     Locales                                           CFG_GENERAL_SETTINGS_LEGACY; sub-type 1: CFG_LOCALES_DST_LEGACY
//     General                                           CFG_GENERAL_LEGACY; sub-type 1: CFG_GENERAL_SETTINGS_LEGACY
//     ChannelTitle                                      a text
//     HealthMail, VideoWidget                           none, only the JSON text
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
    int32_t nSubType;        // 0 or 1: of "Locales" and "General", which have two records
    // The device's whole answer, with the table that the input was made of. A table is then packed as the device had
    // it, with the changes: what the input has no room, no name or no number for stays. Sub-type 1 needs the answer.
    // Without it a table has only what the input holds, and must be laid over the device's own. A record of "Encode"
    // then turns a resolution that kLegacyFrameSizes lacks, such as 3840x2160, into 704x576.
    const char* szBaseAnswer;
    void* pReserved;
};

class CReqConfigProtocolFix : public CRequest
{
public:
    void SetParam(const ProtocolFixParam* param) { m_stParam = param ? *param : ProtocolFixParam{}; }

    // An answer that holds the table; its "result" says whether everything was converted. Input into which Deserialize
    // should have read a whole answer is refused until it has read a table into it. What the application fills by
    // itself needs no Deserialize.
    char* Serialize(int* outLength) override;

protected:
    // Deserialize takes the text of "params.table" alone. 1: converted, -1: not, or a whole answer; 0: no JSON, or a
    // table that is not known.
    int OnPacket(const char* text, int length) override;

private:
    ProtocolFixParam m_stParam{};
    const void* m_unread = nullptr;  // an output that should hold a table, and does not
};

}  // namespace kt::tables
