// What a device's talk peer is told to do for this host.
#pragma once

#include <string>

#include "Json/Value.h"
#include "api/QorlixControl.h"

namespace kt::face {

std::string RemoteTalkActionToText(int action);  // QX_REMOTE_TALK_…
// Into the parameters of "VideoTalkPeer.remoteTalkControl".
void PackRemoteTalkControl(Qorlix::Json::Value& params, const QX_RemoteTalkControlParam& in);

}  // namespace kt::face
