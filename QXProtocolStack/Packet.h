// The packets in which requests, answers and notifications travel.
#pragma once

#include <cstdint>
#include <string_view>

#include "QXProtocolStack/Request.h"

namespace QX_QORLIX {

// Little-endian on the wire, as on every machine this library runs on. The body follows: the JSON text, then the
// binary part; long messages take several packets.
struct KTIPHeader
{
    uint32_t nHeaderLength = sizeof(KTIPHeader);
    char szMagic[4] = {'K', 'T', 'I', 'P'};
    uint32_t nSession = 0;
    uint32_t nRequestId = 0;
    uint32_t nBodyLength = 0;  // in this packet
    uint32_t nFragment = 0;
    uint32_t nJsonLength = 0;  // in the whole message
    uint32_t nBinaryLength = 0;
};
static_assert(sizeof(KTIPHeader) == 32);

// One packet, freed with delete[]; null without memory. A 0 follows it, which outLen does not include.
char* BuildPacket(uint32_t session, uint32_t id, std::string_view json, int* outLen);

// For requests that are written straight onto a connection; null also when the request cannot be written.
char* BuildRequestPacket(IPDU& request, int* outLen);

}  // namespace QX_QORLIX
