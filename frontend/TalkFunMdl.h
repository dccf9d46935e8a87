// Talk and audio broadcast.
#pragma once

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"

namespace QX_QORLIX {

class CTalkFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    int SetDeviceMode(CDevice* device, int emMode, const void* pRecord);
    QX_HANDLE StartTalk(CDevice* device, const QX_TalkStartParam* pIn, uint64_t dwFlag);
    int SendTalkData(QX_HANDLE hTalk, const QX_TalkDataParam* pIn);
    int StopTalk(QX_HANDLE hTalk);
    int StartRecord();
    int StopRecord();
    int AudioDec(char* pData, uint32_t nLength);
    int AudioDecEx(QX_HANDLE hTalk, char* pData, uint32_t nLength);
    int AudioBroadcastAddDev(CDevice* device);
    int AudioBroadcastDelDev(CDevice* device);
};

}  // namespace QX_QORLIX
