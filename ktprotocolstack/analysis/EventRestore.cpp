#include "ktprotocolstack/analysis/EventRestore.h"

#include <algorithm>

#include "ktprotocolstack/base/Packet.h"

namespace kt::analysis {

void Fields(Io& io, EventRestoreAckInput& input)
{
    io("UUID", input.szUUID)("ACK", input.nACK);
}

void Fields(Io& io, EventRestoreAttachInput& input)
{
    io("UUID", input.szUUID);
}

char* CReqEventRestoreAttach::Serialize(int* length)
{
    Value root;
    Write(root["params"], in);
    root["params"]["proc"] = session;
    return WriteRequest(root, GetAttachMethod(), length, ObjectNever);
}

int CReqEventRestoreAttach::DeserializeWithBinary(const char* text, int jsonLength, int binaryLength)
{
    const bool sufficed = WithinAllowance([&] {
        Value root;
        errorCode = ReadPacket(text, jsonLength, root) ? TakePacket(root, text + std::max(jsonLength, 0), binaryLength)
                                                       : QX_ERROR_ANSWER;
    });
    if (!sufficed) errorCode = kNoMemory;
    return errorCode;
}

int CReqEventRestoreAttach::TakePacket(const Value& packet, const char* binary, int binaryLength)
{
    const Value &answer = packet["result"], &params = packet["params"];
    notifyFlag = answer.isNull();
    if (!notifyFlag) {
        result = answer.asBool();
        if (!result) return QX_ERROR_ANSWER;
        m_sid = params["SID"].asUInt();
        return 0;
    }
    if (packet["method"].asString() != GetNotifyMethod() || params["event"].isNull()) return QX_ERROR_ANSWER;
    ResultItem item;
    if (ParseEventItem(params["event"], &item, binary, binaryLength)) AddResult(std::move(item));
    return 0;
}

bool CReqEventRestoreDetach::PackParams(Value& root)
{
    root["params"]["proc"] = GetSession();
    return Request::PackParams(root);
}

}  // namespace kt::analysis
