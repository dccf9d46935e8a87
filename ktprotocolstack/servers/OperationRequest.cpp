#include "ktprotocolstack/servers/OperationRequest.h"

#include <cstring>

namespace kt::servers {

char* COperationRequest::Serialize(int* length)
{
    char* text = nullptr;
    WithinAllowance([&] {
        Value root;
        Io params = Io::Writer(root["params"]);
        const char* method = nullptr;
        if (!PackOperation(params, method)) return;
        if (method) root["method"] = method;
        if (m_sendsObject) root["object"] = object;
        root["id"] = requestId;
        root["session"] = session;
        const std::string written = root.toCompactString();
        text = std::strcpy(new char[written.size() + 1], written.c_str());
        *length = int(written.size());
    });
    return text;
}

}  // namespace kt::servers
