#include "frontend/RenderManagerMdl.h"

#include <algorithm>

namespace QX_QORLIX {

CVideoRender* CRenderManagerMdl::OpenPort(uint64_t window)
{
    if (window == 0) return nullptr;
    const std::lock_guard lock(m_mutex);
    auto found = std::find_if(m_ports.begin(), m_ports.end(), [](const RenderPortInfo& info) { return info.free; });
    if (found == m_ports.end()) found = m_ports.emplace(m_ports.end());
    found->free = false;
    found->port.SetWindow(window);
    return &found->port;
}

void CRenderManagerMdl::ClosePort(CVideoRender* port)
{
    const std::lock_guard lock(m_mutex);
    for (RenderPortInfo& info : m_ports) {
        if (&info.port == port) info.free = true;
    }
}

int CRenderManagerMdl::Cleanup()
{
    const std::lock_guard lock(m_mutex);
    // No port is destroyed: modules that stop later, and calls in progress, may still use theirs.
    for (RenderPortInfo& info : m_ports) info.free = true;
    return QX_OK;
}

}  // namespace QX_QORLIX
