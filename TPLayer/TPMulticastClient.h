// UDP to many: a member of a multicast group, and broadcasts.
#pragma once

#include "TPLayer/TPUDPClient.h"

namespace NET_TOOL {

// The local address chooses the interface. Own datagrams do not come back. Closing leaves the group.
class TPMulticastClient : public TPUDPClient
{
public:
    using TPUDPClient::TPUDPClient;
    ~TPMulticastClient() override { Close(); }

    int Create(const char* groupIp, int port) override;  // with an IPv6 local address the group is always FF02::B
    int CreateFrom(const char* localIp, int localPort, const char* groupIp, int groupPort) override;

private:
    bool Join(const IPAddress& group, const IPAddress& local);
};

class TPBroadcast : public TPUDPClient
{
public:
    TPBroadcast(ITPListener* listener, TPEngine* engine) : TPUDPClient(engine, 102400, listener)
    {
        m_sharesPort = true;  // a broadcast reaches every socket on it
    }
    ~TPBroadcast() override { Close(); }

    int Create(const char* ip, int port) override;  // 1 or -1; null: 255.255.255.255
    // An IPv6 local address gives 1, but there is no IPv6 broadcast: nothing is opened.
    int CreateFrom(const char* localIp, int localPort, const char* ip, int port) override;
    int CreateBoundSocket();  // on the interface of the local address; 0 or -1
};

}  // namespace NET_TOOL
