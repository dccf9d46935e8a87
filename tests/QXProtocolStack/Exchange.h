#pragma once

#include "QXProtocolStack/Request.h"
#include "tests/Exchange.h"

inline int Answer(QX_QORLIX::IPDU& request, const std::string& text)
{
    return Receive(request, text);
}

// Behind the text stands the binary part.
inline int Answer(QX_QORLIX::IPDU& request, const std::string& text, const std::string& binary)
{
    return request.DeserializeWithBinary((text + binary).data(), int(text.size()), int(binary.size()));
}
