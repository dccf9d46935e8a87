#include "QXProtocolStack/AtmTradeType.h"

#include "Utils/ParamConvert.h"

namespace QX_QORLIX {

void CopyATMTradeTypeInfo(const QX_ATMTradeTypeInfo* from, QX_ATMTradeTypeInfo* to)
{
    CopyFields(from, to, &QX_ATMTradeTypeInfo::szName);
}

void CopyATMTradeTypeList(const QX_ATMTradeTypeList* from, QX_ATMTradeTypeList* to)
{
    using T = QX_ATMTradeTypeList;
    CopyFields(from, to, &T::nTradeTypeNum, Entries(&T::stuTradeTypes, CopyATMTradeTypeInfo));
}

}  // namespace QX_QORLIX
