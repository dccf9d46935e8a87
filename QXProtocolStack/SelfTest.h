// Access controllers test their own parts on request.
#pragma once

#include "QXProtocolStack/Request.h"
#include "api/QorlixSession.h"

void Fields(Qorlix::Json::Io& io, QX_DevSelfTestParam& test);
void Fields(Qorlix::Json::Io& io, QX_DevSelfTestResult& test);

namespace QX_QORLIX {

class CReqAccessAppHelperDevSeflTest
    : public Request<"AccessAppHelper.devSelfTest", QX_DevSelfTestParam, QX_DevSelfTestResult, QX_ERROR_ANSWER>
{
protected:
    int ParseResultWithBinary(Value& root, const char*, int) override { return ParseResult(root); }
};

void CopyDevSelfTestParam(const QX_DevSelfTestParam* from, QX_DevSelfTestParam* to);
void CopyDevSelfTestResult(const QX_DevSelfTestResult* from, QX_DevSelfTestResult* to);

}  // namespace QX_QORLIX
