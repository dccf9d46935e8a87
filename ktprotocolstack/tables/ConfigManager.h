// Deletes a configuration, lists the names of those that a device holds, and reads where it sends multicasts.
#pragma once

#include "ktprotocolstack/base/CRequest.h"

namespace kt::tables {

struct ConfigNameParam
{
    uint32_t dwSize = sizeof(ConfigNameParam);
    const char* szName;
};

inline constexpr const char* kDeleteConfigOptions[] = {"NeedRestart", "NeedReboot", "WriteFileError", "CapsNotSupport",
                                                       "ValidateFailed"};

struct DeleteConfigInfo
{
    uint32_t dwSize = sizeof(DeleteConfigInfo);
    uint32_t dwReserved[2];
    uint32_t dwOptions;  // a bit for each of these, from bit 0
};

struct ConfigNameBuffer
{
    static constexpr auto Callers()
    {
        return std::tuple{&ConfigNameBuffer::pBuffer, &ConfigNameBuffer::dwBufferLength};
    }

    uint32_t dwSize = sizeof(ConfigNameBuffer);
    char* pBuffer;
    uint32_t dwBufferLength;  // its room, then the length of the name with its end
    uint32_t dwReserved;
};

struct ConfigMemberNamesInfo
{
    uint32_t dwSize = sizeof(ConfigMemberNamesInfo);
    uint32_t dwReserved[2];
    int32_t nMaxCount;
    int32_t nRetCount;
    ConfigNameBuffer* pstuNames;
};

inline constexpr const char* kMulticastStreamTypes[] = {"Main", "Extra1", "Extra2", "Extra3", "Snapshot", "Object"};
using MulticastStreamType = Named<kMulticastStreamTypes, 0, NoCase>;
inline MulticastStreamType TextToStreamType(const char* text)
{
    return MulticastStreamType::FromName(text);
}

struct CFG_MULTICAST_INFO
{
    uint32_t dwSize = sizeof(CFG_MULTICAST_INFO);
    uint32_t dwReserved;
    int32_t bEnable;
    char szMulticastAddr[256];
    int32_t nPort;
    char szLocalAddr[256];
    int32_t nChannel;
    MulticastStreamType nStreamType;
};
void Fields(Io& io, CFG_MULTICAST_INFO& info);

struct CFG_MULTICAST_GROUP
{
    uint32_t dwSize = sizeof(CFG_MULTICAST_GROUP);
    CFG_MULTICAST_INFO stuMulticast[256];
    uint32_t nCount;
};
void Fields(Io& io, CFG_MULTICAST_GROUP& group);

struct CFG_MULTICASTS_INFO
{
    uint32_t dwSize = sizeof(CFG_MULTICASTS_INFO);
    CFG_MULTICAST_GROUP stuTS;
    CFG_MULTICAST_GROUP stuRTP;
    CFG_MULTICAST_GROUP stuKTII;
    CFG_MULTICAST_GROUP stuRTPAudio;
};

class CReqConfig : public CRequest
{
public:
    enum : uint32_t  // for requestType, with the records that m_pParam points to before and after
    {
        DeleteConfig = 0x70002,    // ConfigNameParam, DeleteConfigInfo
        GetMemberNames = 0x70004,  // ConfigNameParam, ConfigMemberNamesInfo
        ReadMulticast = 0x70006,   // only reads answers, into a CFG_MULTICASTS_INFO
    };

    char* Serialize(int* outLength) override;  // null without the name that is needed; other types have no "method"

    void* m_pParam = nullptr;

protected:
    int OnPacket(const char* text, int length) override;  // 1: read, whatever the device's result; 0: not
};

}  // namespace kt::tables
