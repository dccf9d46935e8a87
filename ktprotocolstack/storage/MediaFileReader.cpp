#include "ktprotocolstack/storage/MediaFileReader.h"

#include "Json/Reader.h"
#include "Utils/Text.h"

namespace kt::storage {

void Fields(Io& io, FileReaderProcessInfo& r)
{
    io.IfPresent("Type", r.nType).IfPresent("Position", r.nPosition).IfString("filePath", r.strFilePath);
    io.IfInt("Length", r.nLength).IfInt("ConditionID", r.nConditionID);
}

void Fields(Io& io, FileReaderStreamInfo& r)
{
    io("port", r.nPort)("authInfo", r.strAuthInfo)("SID", r.nSID);
}

int CReqFileReader::OnPacket(const char* text, int length)
{
    Value root;
    if (requestType != kFollow || !text || length < 0 || !Reader().parse(text, text + length, root)) return 0;
    const Value &packet = root, &answer = packet["result"], &params = packet["params"];
    const std::string method = packet["method"].asString();
    if (!answer.isNull()) {
        notifyFlag = 0;
        result = answer.asBool();
        m_stProcess = {};
        if (result) Read(params, m_stStream);
    } else if (CompareStringNoCase(method.c_str(), "client.notifyMediaFileReaderStream") == 0 ||
               CompareStringNoCase(method.c_str(), "client.notifyMediaFileReaderStreamNew") == 0) {
        notifyFlag = 1;
        m_stProcess = {};
        Read(params["process"], m_stProcess);
    }
    return 1;
}

}  // namespace kt::storage
