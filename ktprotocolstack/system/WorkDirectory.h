// The folders in which a device keeps its recordings: "workDirectory.factory.instance" opens one.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

struct WorkDirectoryBitmapQuery
{
    uint32_t dwSize;
    int32_t nYear;
    int32_t nMonth;
    int32_t nChannel;
    int32_t nTypeCount;
    int32_t emTypes[32];  // 1 "zov", 2 "jpg", 3 "mp4"
    BOOL bEventsEnabled;  // 0: no events are sent
    int32_t nEventCount;
    int32_t emEvents[256];  // 1 "*", 2 "AlarmLocal", 3 "VideoMotion", 4 "FaceDetection"
};
void Fields(Io& io, WorkDirectoryBitmapQuery& query);

struct KindChannelList
{
    uint32_t dwSize;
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
