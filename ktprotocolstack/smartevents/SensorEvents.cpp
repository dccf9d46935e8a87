#include "ktprotocolstack/smartevents/SensorEvents.h"

namespace kt::smartevents {
namespace {

constexpr const char* kFirePictures[] = {"", "None", "Overview", "Detail"};

}  // namespace

void Fields(Io& io, FireWarningEventInfo& r)
{
    io("FSID", r.dwFSID)("PicType", Names{r.emPicType, kFirePictures})("IsLeaveFireDetect", r.bIsLeaveFireDetect);
}

static constexpr EventRow kRows[] = {
    EventOf<FireWarningEventInfo>("FireWarning"),
};
const std::span<const EventRow> kSensorEvents = kRows;

}  // namespace kt::smartevents
