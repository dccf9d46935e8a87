#include "ktprotocolstack/system/DiscoverySearch.h"

#include <cstdint>
#include <cstring>

#include "Json/Value.h"

namespace kt::system {

void DiscoverySearchBuilder::BuildSearchPacket(std::vector<char>& out, int tag)
{
    FrameSearchPacket(BuildSearchText(), out, tag);
}

std::string DiscoverySearchBuilder::BuildSearchText()
{
    Qorlix::Json::Value root;
    root["method"] = "KTDiscover.search";
    root["params"]["mac"] = "";
    root["params"]["uni"] = 1;
    return root.toCompactString();
}

void DiscoverySearchBuilder::FrameSearchPacket(const std::string& text, std::vector<char>& out, int tag)
{
    const uint32_t length = uint32_t(text.size());
    struct
    {
        uint32_t nHeaderLength = 32;
        char szMagic[4] = {'K', 'T', 'I', 'P'};
        uint32_t nSession = 0, nRequestId = 0;
        uint32_t nBodyLength = 0, nFragment = 0, nJsonLength = 0;
        uint8_t byTag = 0, byReserved[3] = {};
    } header;
    static_assert(sizeof header == 32);
    header.nBodyLength = header.nJsonLength = length;
    header.byTag = uint8_t(tag);
    out.resize(sizeof header + length);
    std::memcpy(out.data(), &header, sizeof header);
    std::memcpy(out.data() + sizeof header, text.data(), length);
}

void DiscoverySearchBuilder::BuildLegacySearchPacket(std::vector<char>& out)
{
    out.assign(32, 0);
    out[0] = char(0xA3);
    out[1] = out[3] = 1;
    out[16] = 2;
}

}  // namespace kt::system
