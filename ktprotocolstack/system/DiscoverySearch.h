// The packets that ask all devices of a network to answer.
#pragma once

#include <string>
#include <vector>

namespace kt::system {

struct DiscoverySearchBuilder
{
    static void BuildSearchPacket(std::vector<char>& out, int tag);
    static void BuildLegacySearchPacket(std::vector<char>& out);  // for older devices
    static std::string BuildSearchText();
    static void FrameSearchPacket(const std::string& text, std::vector<char>& out, int tag);
};

}  // namespace kt::system
