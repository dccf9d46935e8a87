// The folders in which a device keeps its recordings: "workDirectory.factory.instance" opens one.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kWorkDirectoryBitmapQueryTypes[] = {"", "zov", "jpg", "mp4"};
using WorkDirectoryBitmapQueryType = Named<kWorkDirectoryBitmapQueryTypes>;

inline constexpr const char* kWorkDirectoryBitmapQueryEvents[] = {"", "*", "AlarmLocal", "VideoMotion",
                                                                  "FaceDetection"};
using WorkDirectoryBitmapQueryEvent = Named<kWorkDirectoryBitmapQueryEvents>;

struct WorkDirectoryBitmapQuery
{
    uint32_t dwSize = sizeof(WorkDirectoryBitmapQuery);
    int32_t nYear;
    int32_t nMonth;
    int32_t nChannel;
    int32_t nTypeCount;
    WorkDirectoryBitmapQueryType emTypes[32];
    BOOL bEventsEnabled;  // 0: no events are sent
    int32_t nEventCount;
    WorkDirectoryBitmapQueryEvent emEvents[256];
};
void Fields(Io& io, WorkDirectoryBitmapQuery& query);

struct KindChannelList
{
    uint32_t dwSize = sizeof(KindChannelList);
    int32_t nKind;
    int32_t nChannelCount;
    int32_t nChannels[256];
};
void Fields(Io& io, KindChannelList& list);

class CWorkDirectoryInstance : public Instance<"workDirectory.factory.instance", Member<"name", char[256]>>
{
public:
    char szSubClassID[32]{};

protected:
    bool PackParams(Value& root) override;
};

using CWorkDirectoryDestroy = Request<"workDirectory.destroy", None, None, Answer::Result>;
using CSetWorkDirectoryGoup = Request<"workDirectory.setGroup", Member<"group", char[32]>, None, Answer::Result>;
using CGetWorkDirectoryBitmapEx =
    Request<"workDirectory.getBitmapEx", WorkDirectoryBitmapQuery, Member<"bitmap", uint32_t>>;

}  // namespace kt::system
