#include "ktprotocolstack/devices/MPTStatus.h"

#include "Utils/Log.h"
#include "Utils/ParamConvert.h"

namespace kt::devices {

namespace {

constexpr struct
{
    const NameTable& states;
    const char* subject;
} kKinds[] = {{MPTBaseState::kTable, "mpt base"},
              {MPTCameraState::kTable, "ext camera"},
              {MPTConnection::kTable, "net connection"}};

bool IsKnown(MPTStatusType type)
{
    return type > 0 && type <= int32_t(std::size(kKinds));
}

}  // namespace

void Fields(Io& io, MPTStatusQuery& r)
{
    io("name", r.emType);
}

bool CReqQueryMPTStatus::ParseResult(const Value& answer)
{
    if (!Request::ParseResult(answer)) return false;
    if (const Value& params = answer["params"]; IsKnown(in.emType) && !params.isNull())
        m_statuses[in.emType - 1].nStatus =
            kKinds[in.emType - 1].states.NumberOf(params["status"].asString().c_str(), 0);
    return true;
}

int CReqQueryMPTStatus::GetStatus(MPTStatus* status) const
{
    if (!IsKnown(in.emType)) return LOG_FAIL(QX_ERROR_PARAMETER, "The MPT state type is invalid");
    if (!status) return LOG_FAIL(QX_ERROR_PARAMETER, "The input pstOutBuf is null");
    if (status->dwSize == 0)
        return LOG_FAIL(QX_ERROR_PARAMETER, "The dwsize of %s is invalid", kKinds[in.emType - 1].subject);
    CopyFields(&m_statuses[in.emType - 1], status, &MPTStatus::nStatus);
    return 0;
}

}  // namespace kt::devices
