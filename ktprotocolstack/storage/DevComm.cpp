#include "ktprotocolstack/storage/DevComm.h"
#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Packet.h"

namespace kt::storage {

void Fields(Io& io, CommData& data)
{
    if (!io.reads) {
        io("content", data.content);
        return;
    }
    const Value& content = io.In()["content"];
    data.content.assign(ListSize<uint8_t>(content), 0);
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
    const bool sends = param.emMode == CommSendsData;
    info.Out()["length"] = sends ? int32_t(param.data.size()) : 0;
    info("timeout", param.nTimeout);
    if (sends) info("data", param.data);
}

bool Fields(Io& io, CommExternalData& answer)
{
    return io.Needs("data", answer.data);
}

char* CReqCommDevice::Serialize(int* outLen)
{
    *outLen = 0;
    Value root;
    return requestType == 0 ? WriteRequest(root, "devComm.getExternalData", outLen, ObjectAlways) : nullptr;
}

int CReqCommDevice::OnPacket(const char* buf, int len)
{
    Value root;
    if (requestType != 0 || !ReadPacket(buf, len, root)) return 0;
    const Value& answer = root;
    if (answer["result"].isNull()) return 1;
    if (pText) {
        const Value& params = answer["params"];
        if (!params["data"].isNull()) Read(Value(params.toCompactString()), pText->szText);
        pText->dwSize = sizeof *pText;
    }
    notifyFlag = 0;
    result = answer["result"].asBool();
    return 1;
}

void CopyCommCollectInfo(const CommCollectInfo* from, CommCollectInfo* to)
{
    CopyFields(from, to, &CommCollectInfo::nChannels);
}

void CopyCommExternalDataParam(const CommExternalDataParam* from, CommExternalDataParam* to)
{
    using T = CommExternalDataParam;
    CopyFields(from, to, &T::nReserved, &T::emMode, &T::nTimeout, &T::data);
}

}  // namespace kt::storage
