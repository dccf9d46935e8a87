// A recorded file that a device reads for a client and serves on a port of its own.
#pragma once

#include <string>

#include "ktprotocolstack/base/CRequest.h"

namespace kt::storage {

struct FileReaderProcessInfo
{
    int32_t nType = 0;
    int32_t nPosition = 0;
    std::string strFilePath;
    int32_t nLength = 0;
    int32_t nConditionID = 0;
};
void Fields(Io& io, FileReaderProcessInfo& info);

struct FileReaderStreamInfo
{
    uint32_t nPort = 0;
    std::string strAuthInfo;  // to be shown on that port
    uint32_t nSID = 0;
};
void Fields(Io& io, FileReaderStreamInfo& info);

// Follows a reader that its user opens.
class CReqFileReader : public CRequest
{
public:
    static constexpr uint32_t kFollow = 0xF012;  // for requestType; without it nothing is read

    char* Serialize(int*) override { return nullptr; }

    FileReaderProcessInfo m_stProcess;
    FileReaderStreamInfo m_stStream;

protected:
    int OnPacket(const char* text, int length) override;  // 1: read, 0: not
};

}  // namespace kt::storage
