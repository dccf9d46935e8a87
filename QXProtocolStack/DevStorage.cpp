#include "QXProtocolStack/DevStorage.h"

namespace QX_QORLIX {

int CReqStorageDevInstance::ParseResult(Value& root)
{
    if (Instance::ParseResult(root) == 0) return 0;
    m_info.object = uint32_t(std::as_const(root)["result"].asInt());
    return m_info.object != 0 ? 0 : -1;
}

}  // namespace QX_QORLIX
