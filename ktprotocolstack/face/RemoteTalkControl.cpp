#include "ktprotocolstack/face/RemoteTalkControl.h"

namespace kt::face {

std::string RemoteTalkActionToText(int action)
{
    return RemoteTalkAction(action).Name();
}

void PackRemoteTalkControl(Qorlix::Json::Value& params, const QX_RemoteTalkControlParam& in)
{
    params["action"] = RemoteTalkActionToText(in.emAction);
}

}  // namespace kt::face
