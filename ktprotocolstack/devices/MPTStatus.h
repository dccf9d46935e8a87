// The state of a mobile terminal's base, of its external camera or of its network connection.
#pragma once

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/devices/Names.h"

namespace kt::devices {

inline constexpr const char* kMPTStatusTypes[] = {"", "MPTBase", "ExtCamera", "NetConnection"};
using MPTStatusType = Named<kMPTStatusTypes>;

struct MPTStatusQuery
{
    MPTStatusType emType;
};
void Fields(Io& io, MPTStatusQuery& query);

inline constexpr const char* kMPTBaseStates[] = {"", "ON", "OFF"};
using MPTBaseState = Named<kMPTBaseStates>;
using MPTCameraState = WorkingState;
inline constexpr const char* kMPTConnections[] = {"", "WIFI", "Mobile", "Cable", "MPTBase"};
using MPTConnection = Named<kMPTConnections>;

struct MPTStatus
{
    uint32_t dwSize = sizeof(MPTStatus);
    int32_t nStatus;  // by the type that was asked for: an MPTBaseState, an MPTCameraState or an MPTConnection
};

class CReqQueryMPTStatus : public Request<"MPTStatus.getStatus", MPTStatusQuery, None, Answer::Result>
{
public:
    int GetStatus(MPTStatus* status) const;  // the last one of the type in `in`; 0 or QX_ERROR_PARAMETER

protected:
    bool ParseResult(const Value& answer) override;

private:
    MPTStatus m_statuses[3]{};
};

}  // namespace kt::devices
