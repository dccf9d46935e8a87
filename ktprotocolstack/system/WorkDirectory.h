// The folders in which a device keeps its recordings: "workDirectory.factory.instance" opens one.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::system {

inline constexpr const char* kWorkDirectoryFileTypes[] = {"", "zov", "jpg", "mp4"};
using WorkDirectoryFileType = Named<kWorkDirectoryFileTypes>;

inline constexpr const char* kWorkDirectoryEventTypes[] = {"", "*", "AlarmLocal", "VideoMotion", "FaceDetection"};
using WorkDirectoryEventType = Named<kWorkDirectoryEventTypes>;

struct WorkDirectoryBitmapQuery
{
    uint32_t dwSize = sizeof(WorkDirectoryBitmapQuery);
    char szName[256];  // this and the next are not sent: the instance was opened for them
    char szSubClassID[32];
    int32_t nYear;
    int32_t nMonth;
    int32_t nChannel;
    int32_t nTypeCount;
    WorkDirectoryFileType emTypes[32];
    BOOL bEventsEnabled;  // 0: no events are sent
    int32_t nEventCount;
    WorkDirectoryEventType emEvents[256];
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

struct WorkDirectoryBitmap
{
    uint32_t dwSize = sizeof(WorkDirectoryBitmap);
    uint32_t nBitmap;
};
void Fields(Io& io, WorkDirectoryBitmap& r);

struct WorkDirectoryGroupInput
{
    uint32_t dwSize = sizeof(WorkDirectoryGroupInput);
    char szName[256];  // this and the next are not sent: the instance was opened for them
    char szSubClassID[32];
    char szGroup[32];
};
void Fields(Io& io, WorkDirectoryGroupInput& r);

using CWorkDirectoryDestroy = Request<"workDirectory.destroy", None, None, Answer::Result>;
using CSetWorkDirectoryGoup = Request<"workDirectory.setGroup", WorkDirectoryGroupInput, None, Answer::Result>;
using CGetWorkDirectoryBitmapEx = Request<"workDirectory.getBitmapEx", WorkDirectoryBitmapQuery, WorkDirectoryBitmap>;

inline constexpr auto PackKindChannelList = &PackRecord<KindChannelList>;

}  // namespace kt::system
