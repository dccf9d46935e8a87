#include "QXProtocolStack/AccessControlManager.h"

#include "Utils/ParamConvert.h"

void Fields(Qorlix::Json::Io& io, QX_QRCodeDecodeInfo& info)
{
    static constexpr const char* kCiphers[] = {"", "AES-256"};
    io("cipher", Qorlix::Json::Names{info.emCipher, kCiphers});
    io("key", info.szKey);
}

void Fields(Qorlix::Json::Io& io, QX_SafeLevelParam& level)
{
    io("level", level.byLevel);
}

namespace QX_QORLIX {

void Fields(Io& io, AccessControlCapsInfo& caps)
{
    Io members = io.At("caps");
    members("AccessControlChannels", caps.nChannelNum);
    members("SupportESD", Flag{caps.bSupportESD});
}

void CopyAccessControlCapsInfo(const AccessControlCapsInfo* from, AccessControlCapsInfo* to)
{
    using T = AccessControlCapsInfo;
    CopyFields(from, to, &T::nChannelNum, &T::bSupportESD);
}

void CopySafeLevelParam(const QX_SafeLevelParam* from, QX_SafeLevelParam* to)
{
    using T = QX_SafeLevelParam;
    CopyFields(from, to, &T::byLevel);
}

}  // namespace QX_QORLIX
