#pragma once

#include "QXProtocolStack/Request.h"
#include "tests/Exchange.h"

// Behind the text stands the binary part.
inline int Receive(QX_QORLIX::IPDU& request, const std::string& text, const std::string& binary)
{
    const std::string both = text + binary;
    const std::vector<char> packet(both.begin(), both.end());
    return request.DeserializeWithBinary(packet.data(), int(text.size()), int(binary.size()));
}
