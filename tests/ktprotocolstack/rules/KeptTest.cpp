#include "ktprotocolstack/rules/EventHandler.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::rules;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<RuleEventHandler>({{"MatrixEnable", "open: 2 becomes false"},
                                {"PtzLink", "open: 2 is gone"},
                                {"SDK_AlarmOutChannel", "open: 2 is gone"},
                                {"SDK_RecordChannel", "open: 2 is gone"},
                                {"TourEnable", "open: 2 becomes 1"},
                                {"TourSplit", "open: 2 is gone"},
                                {"Voice.LinkTime", "open: 2 is gone"},
                                {"Voice.PlayTimes", "open: 2 is gone"},
                                {"MonitorTour.Split", "open: another name becomes 'Split1'"}}),
    });
}

}  // namespace
