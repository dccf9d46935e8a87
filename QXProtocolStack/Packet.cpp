#include "QXProtocolStack/Packet.h"

#include <cstring>
#include <new>

namespace QX_QORLIX {

char* BuildPacket(uint32_t session, uint32_t id, std::string_view json, int* outLen)
{
    *outLen = 0;
    const uint32_t length = uint32_t(json.size());
    const KTIPHeader header{.nSession = session, .nRequestId = id, .nBodyLength = length, .nJsonLength = length};
    char* packet = new (std::nothrow) char[sizeof(header) + length + 1];
    if (!packet) return nullptr;
    std::memcpy(packet, &header, sizeof(header));
    std::memcpy(packet + sizeof(header), json.data(), length);
    packet[sizeof(header) + length] = 0;
    *outLen = int(sizeof(header) + length);
    return packet;
}

char* BuildRequestPacket(IPDU& request, int* outLen)
{
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    if (!text) return nullptr;
    return BuildPacket(request.GetSession(), request.GetId(), {text.get(), size_t(length)}, outLen);
}

}  // namespace QX_QORLIX
