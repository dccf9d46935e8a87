// Commands to a device's talk peer, for this host.
#pragma once

#include <string>

#include "Json/Named.h"
#include "Json/Value.h"
#include "api/QorlixControl.h"

namespace kt::face {

inline constexpr const char* kRemoteTalkActions[] = {"", "Invite"};  // QX_REMOTE_TALK_…
using RemoteTalkAction = Qorlix::Json::Named<kRemoteTalkActions>;

std::string RemoteTalkActionToText(int action);
// Into the parameters of "VideoTalkPeer.remoteTalkControl".
void PackRemoteTalkControl(Qorlix::Json::Value& params, const QX_RemoteTalkControlParam& in);

}  // namespace kt::face
