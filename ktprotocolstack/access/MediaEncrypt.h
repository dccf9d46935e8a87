// The keys with which a device encrypts its streams.
#pragma once

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/settings/MediaEncrypt.h"

namespace kt::access {

struct GetCurrentVKParam
{
    uint32_t dwSize = sizeof(GetCurrentVKParam);
    int32_t nChannel;
};
void Fields(Io& io, GetCurrentVKParam& r);

using VideoKeyAlgorithm = settings::MediaEncryptAlgorithm;

struct VideoKeyInfo
{
    uint8_t byVKID[128];
    uint8_t byVK[128];
    VideoKeyAlgorithm emAlgorithm;
    int32_t nVKIDLen;
    int32_t nVKLen;
    uint8_t byReserved[8];
    uint8_t byMACKey[48];
    int32_t nMACKeyLen;
    uint8_t byReserved2[440];
};

struct CurrentVKInfo
{
    uint32_t dwSize = sizeof(CurrentVKInfo);
    VideoKeyInfo stuCurrent;
    BOOL bPrevValid;  // the previous key has an id
    VideoKeyInfo stuPrevious;
};
bool Fields(Io& io, CurrentVKInfo& r);  // only reads; false: the current key is missing, or one does not fit

class CReqGetCurrentVK : public Request<"MediaEncrypt.getCurrentVK", GetCurrentVKParam, CurrentVKInfo, Answer::Always>
{
public:
    bool GetOutParam(CurrentVKInfo* keys) const { return ParamConvert(&out, keys); }  // as far as their dwSize reaches
};

}  // namespace kt::access
