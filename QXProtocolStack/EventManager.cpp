#include "QXProtocolStack/EventManager.h"

#include <cstring>

#include "QXProtocolStack/PasswordDigest.h"
#include "Utils/JsonText.h"
#include "Utils/ParamConvert.h"
#include "Utils/StrParse.h"

namespace QX_QORLIX {
namespace {

bool PackCodes(Value& params, const QX_EventCodeFilter& filter)
{
    CStrParse codes(std::string(filter.szCodes, strnlen(filter.szCodes, sizeof(filter.szCodes))), "&&");
    for (int i = 0; i < codes.Size(); ++i) params["codes"][i] = codes.GetWord(i);
    return codes.Size() > 0;
}

}  // namespace

void Fields(Io& io, EventAttachInfo& info)
{
    if (info.nProc != 0) io("proc", info.nProc)("object", info.nObject);
}

void Fields(Io& io, EventSubscription& subscription)
{
    io("SID", subscription.nSID);
}

void Fields(Io& io, EventDetachInfo& info)
{
    io("SID", info.nSID).IfSet("proc", info.nProc);
}

bool CReqEventAttach::PackParams(Value& root)
{
    return Request::PackParams(root) && PackCodes(root["params"], in.stuFilter);
}

bool CReqEventDetach::PackParams(Value& root)
{
    root["object"] = GetObject();  // also when it is 0
    return Request::PackParams(root) && PackCodes(root["params"], in.stuFilter);
}

bool CReqEventConfirmEvent::PackParams(Value& root)
{
    SetMethod(HasPassword() ? GetPasswordMethodName() : GetMethodName());
    Value& params = root["params"];
    params["index"] = in.nIndex;
    params["name"] = Value();
    SetJsonString(params["code"], in.pszCode);
    return !HasPassword() || MakePasswordDigest(m_userName, in.pszPassword, m_challenge, params["password"]);
}

int CReqEventConfirmEvent::ParseResult(Value& root)
{
    return std::as_const(root)["result"].asBool() ? 0 : -1;
}

void CopyEventCodeFilter(const QX_EventCodeFilter* from, QX_EventCodeFilter* to)
{
    CopyFields(from, to, &QX_EventCodeFilter::szCodes);
}

void CopySubscribeParam(const QX_SubscribeParam* from, QX_SubscribeParam* to)
{
    CopyFields(from, to, Nested(&QX_SubscribeParam::stuFilter, &CopyEventCodeFilter), &QX_SubscribeParam::cbEvent,
               &QX_SubscribeParam::dwUser);
}

void CopyConfirmEventParam(const QX_ConfirmEventParam* from, QX_ConfirmEventParam* to)
{
    CopyFields(from, to, &QX_ConfirmEventParam::nIndex, &QX_ConfirmEventParam::pszPassword,
               &QX_ConfirmEventParam::pszCode);
}

}  // namespace QX_QORLIX
