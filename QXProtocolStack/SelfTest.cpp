#include "QXProtocolStack/SelfTest.h"

#include "Utils/ParamConvert.h"

void Fields(Qorlix::Json::Io& io, QX_DevSelfTestParam& test)
{
    io("selfTestItem", test.nSelfTestItem);
}

void Fields(Qorlix::Json::Io& io, QX_DevSelfTestResult& test)
{
    io("selfTestResult", test.nSelfTestResult);
}

namespace QX_QORLIX {

void CopyDevSelfTestParam(const QX_DevSelfTestParam* from, QX_DevSelfTestParam* to)
{
    using T = QX_DevSelfTestParam;
    CopyFields(from, to, &T::nSelfTestItem);
}

void CopyDevSelfTestResult(const QX_DevSelfTestResult* from, QX_DevSelfTestResult* to)
{
    using T = QX_DevSelfTestResult;
    CopyFields(from, to, &T::nSelfTestResult);
}

}  // namespace QX_QORLIX
