// What can be done at a cash machine that a device watches.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixState.h"

namespace QX_QORLIX {

using CReqATMTradeType = Request<"", None, None, QX_ERROR_ANSWER>;

void CopyATMTradeTypeInfo(const QX_ATMTradeTypeInfo* from, QX_ATMTradeTypeInfo* to);
void CopyATMTradeTypeList(const QX_ATMTradeTypeList* from, QX_ATMTradeTypeList* to);

// Holds a request, and deletes it at the end when it owns it.
class COperation
{
public:
    explicit COperation(bool owns) : m_owns(owns) {}
    virtual ~COperation()
    {
        if (m_owns) delete pRequest;
    }
    COperation(const COperation&) = delete;
    COperation& operator=(const COperation&) = delete;

    IPDU* pRequest = nullptr;

private:
    const bool m_owns;
};

}  // namespace QX_QORLIX
