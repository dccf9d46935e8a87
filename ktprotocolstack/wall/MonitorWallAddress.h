// A request of the service "monitorWall" names its wall: by the instance that it goes to, else by its channel.
//
//     using CReqMonitorWallLoadCollection = ForWall<Request<"monitorWall.loadCollection", …>>;
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::wall {

template <class Base>
class ForWall : public Base
{
public:
    int32_t nChannel = 0;

protected:
    bool PackParams(Value& root) override
    {
        if (!Base::PackParams(root)) return false;
        if (this->GetObject() == 0) root["params"]["channel"] = nChannel;
        return true;
    }
};

// A subscription; who ends it sends its number again. Another class reads the notifications.
template <Literal method>
class WallAttach : public ForWall<Request<method>>
{
public:
    uint32_t GetProc() const { return this->GetId() ^ this->GetSession(); }

protected:
    bool PackParams(Value& root) override
    {
        root["params"]["proc"] = GetProc();
        return ForWall<Request<method>>::PackParams(root);
    }
};
template <Literal method>
using WallDetach = ForWall<Request<method, Member<"proc", uint32_t>>>;

}  // namespace kt::wall
