#include "ktprotocolstack/face/RemoteTalkControl.h"

#include "Utils/EnumText.h"

namespace kt::face {

std::string RemoteTalkActionToText(int action)
{
    static constexpr const char* kActions[] = {"", "Invite"};
    return Qorlix::Utils::ConvertEnumToString(action, kActions, true);
}

void PackRemoteTalkControl(Qorlix::Json::Value& params, const QX_RemoteTalkControlParam& in)
{
    params["action"] = RemoteTalkActionToText(in.emAction);
}

}  // namespace kt::face
