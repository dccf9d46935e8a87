#include "QXProtocolStack/AlarmSubSystem.h"

#include "Utils/ParamConvert.h"

namespace QX_QORLIX {

int CReqAlarmSubSystemGetActiveStatus::ParseResult(Value& root)
{
    return std::as_const(root)["params"]["active"].isNull() ? QX_ERROR_ANSWER : Request::ParseResult(root);
}

void CopySubSystemActiveParam(const QX_SubSystemActiveParam* from, QX_SubSystemActiveParam* to)
{
    using T = QX_SubSystemActiveParam;
    CopyFields(from, to, &T::nSubSystem, &T::bActive);
}

}  // namespace QX_QORLIX
