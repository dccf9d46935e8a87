// A source device as the application describes it to decoders and matrix devices, and its object "DeviceInfo".
//
// The application allocates its video inputs. The dwSize of the first one is the distance between them.
#pragma once

#include <functional>
#include <memory>
#include <string>

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/SourceNames.h"
#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/storage/Names.h"

namespace kt::storage {

struct VideoInputEncrypt
{
    EncryptLevel emLevel;
    EncryptAlgorithm emAlgorithm;
    KeyExchange emExchange;
    BOOL bUnvarnished;
    char szPsk[1032];
};
void Fields(Io& io, VideoInputEncrypt& encrypt);

struct RemoteDeviceVideoInputParam
{
    uint32_t dwSize = sizeof(RemoteDeviceVideoInputParam);
    char szName[64];
    BOOL bEnable;
    char szControlID[128];
    char szMainStreamUrl[260];
    char szExtraStreamUrl[260];
    int32_t nOptionalMainUrlCount;
    char szOptionalMainUrls[8][260];
    int32_t nOptionalExtraUrlCount;
    char szOptionalExtraUrls[8][260];
    char szCaption[32];
    VideoInputServiceType emServiceType;
    VideoInputEncrypt stuEncrypt;
    uint8_t byReserved[1024];
    Original original;
};
void Fields(Io& io, RemoteDeviceVideoInputParam& input);
// The application's may be of an older version, which ends earlier: GiveVideoInputs fills them anew.
inline void Renew(RemoteDeviceVideoInputParam&) {}

struct RemoteDeviceExtension
{
    char szPassword[128];
    BOOL bUsePassword;  // 1: this password is used
    char szAddress[64];
    BOOL bUseAddress;  // 1: this address is used
};

struct RemoteDeviceParam
{
    static constexpr auto Callers()
    {
        return std::tuple{&RemoteDeviceParam::pstuVideoInputs, &RemoteDeviceParam::nMaxVideoInputs,
                          &RemoteDeviceParam::pstuExtension};
    }

    uint32_t dwSize = sizeof(RemoteDeviceParam);
    BOOL bEnable;
    char szIP[64];
    char szUserName[8];
    char szPassword[8];
    int32_t nPort;
    RemoteDeviceDefinition emDefinition;
    RemoteDeviceProtocol nProtocolType;
    char szName[64];
    int32_t nVideoInputChannels;
    int32_t nAudioInputChannels;
    char szDeviceClass[32];
    char szDeviceType[32];
    int32_t nHttpPort;
    int32_t nMaxVideoInputs;
    int32_t nRetVideoInputs;
    RemoteDeviceVideoInputParam* pstuVideoInputs;
    char szMachineAddress[260];
    char szSerialNo[128];
    int32_t nRtspPort;
    char szUserNameEx[128];
    char szPasswordEx[128];
    char szVendorAbbr[32];
    char szSoftwareVersion[64];
    DateTime stuActivationTime;
    char szMac[20];
    int32_t nHttpsPort;
    RemoteDeviceExtension* pstuExtension;
    int32_t nVendor;  // 0 "Kelto", else a protocol of Utils/NameTables.h
    RemoteDeviceHint emHint;
    Original original;
};
void Fields(Io& io, RemoteDeviceParam& device);

struct RemoteDeviceTexts
{
    std::string address, userName, password;
};
RemoteDeviceTexts TextsOf(const RemoteDeviceParam& param);  // each has several members; this is the one that is sent

bool PackDeviceInfo(Value& info, const RemoteDeviceParam& param);
bool PackDeviceInfoWithVendor(Value& info, const RemoteDeviceParam& param);
void ParseDeviceInfo(const Value& info, RemoteDeviceParam& param);

void CopyRemoteDeviceParam(const RemoteDeviceParam* from, RemoteDeviceParam* to);
void CopyRemoteDeviceParamBase(const RemoteDeviceParam* from, RemoteDeviceParam* to);  // up to szPasswordEx
// The same, but the video inputs are copied into the target's own array, as far as it has room.
void CopyRemoteDeviceParamDeep(const RemoteDeviceParam* from, RemoteDeviceParam* to);

// As a window's source has it: with all its video inputs, which last as long as `inputs` or a copy of that.
using SharedVideoInputs = std::shared_ptr<RemoteDeviceVideoInputParam[]>;
bool ReadRemoteDeviceParam(const Value& info, RemoteDeviceParam* out, SharedVideoInputs& inputs);

// How many video inputs it describes. Without nRetVideoInputs, a new record has all that there is room for, and one
// that was read has none.
int32_t CountVideoInputs(const RemoteDeviceParam& param);
// The application's video input as a record of this version.
void TakeVideoInput(const RemoteDeviceParam& param, int index, RemoteDeviceVideoInputParam& input);
// `fill` makes each video input; the application's get as much of it as their version holds.
void GiveVideoInputs(RemoteDeviceParam& param, size_t count,
                     const std::function<void(int, RemoteDeviceVideoInputParam&)>& fill);

}  // namespace kt::storage
