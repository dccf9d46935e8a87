// The pool of render ports. They are used again, also after a clean-up.
#pragma once

#include <list>
#include <mutex>

#include "frontend/FunMdl.h"
#include "frontend/Include/VideoRender.h"

namespace QX_QORLIX {

class CRenderManagerMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    // Null without a window. A window may have several ports.
    CVideoRender* OpenPort(uint64_t window);
    void ClosePort(CVideoRender* port);  // which may be null

    int Cleanup() override;

private:
    struct RenderPortInfo
    {
        CVideoRender port;
        bool free = false;
    };

    std::mutex m_mutex;
    std::list<RenderPortInfo> m_ports;
};

}  // namespace QX_QORLIX
