// The state of a mobile terminal's base, of its external camera or of its network connection.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

inline constexpr const char* kMPTStatusQueryTypes[] = {"", "MPTBase", "ExtCamera", "NetConnection"};
using MPTStatusQueryType = Named<kMPTStatusQueryTypes>;

struct MPTStatusQuery
{
    MPTStatusQueryType emType;
};
void Fields(Io& io, MPTStatusQuery& query);

struct MPTStatus
{
    int32_t emType;  // that of the query
    // 1 "ON", 2 "OFF"; 1 "Normal", 2 "Abnormal"; 1 "WIFI", 2 "Mobile", 3 "Cable", 4 "MPTBase"
    int32_t emStatus;
};
void Fields(Io& io, MPTStatus& status);

class CReqQueryMPTStatus : public Request<"MPTStatus.getStatus", MPTStatusQuery, MPTStatus>
{
protected:
    bool ParseResult(const Value& answer) override
    {
        out.emType = in.emType;
        return Request::ParseResult(answer);
    }
};

}  // namespace kt::devices
