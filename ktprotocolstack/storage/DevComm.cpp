#include "ktprotocolstack/storage/DevComm.h"

namespace kt::storage {

void Fields(Io& io, CommData& data)
{
    if (!io.reads) {
        io("content", data.content);
        return;
    }
    const Value& content = io.In()["content"];
    data.content.assign(content.isArray() ? content.size() : 0, 0);
    for (uint32_t i = 0; i < data.content.size(); ++i) data.content[i] = uint8_t(content[i].asInt());
}

bool Fields(Io& io, CommCollectInfo& info)
{
    return io.Needs("channels", info.nChannels);
}

void Fields(Io& io, CommExternalDataParam& param)
{
    if (io.reads) return;
    Io info = io.At("info");
    info.Out()["data"];  // null when there are none
    info.Out()["length"] = int32_t(param.data.size());
    info("timeout", param.nTimeout)("data", param.data);
}

bool Fields(Io& io, CommExternalData& answer)
{
    return io.Needs("data", answer.data);
}

}  // namespace kt::storage
