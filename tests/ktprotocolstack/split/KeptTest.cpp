#include "ktprotocolstack/split/CompositeScreen.h"
#include "ktprotocolstack/split/Split.h"
#include "ktprotocolstack/split/SplitSource.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::split;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<WindowSourceInfo>({{"DeviceInfo.Definition", "open: 2 becomes 'Standard'"},
                                {"DeviceInfo.ProtocolType", "open: 2 becomes 'Private'"},
                                {"UniqueChannel", "open: 2 is gone"}}),
        Kept<WindowOsdInfo>(),
        Kept<SceneWindowInfo>({{"Source.DeviceInfo.Definition", "open: 2 becomes 'Standard'"},
                               {"Source.DeviceInfo.ProtocolType", "open: 2 becomes 'Private'"},
                               {"Source.UniqueChannel", "open: 2 is gone"}}),
        Kept<SceneWindowInfoEx>({{"Source.DeviceInfo.Definition", "open: 2 becomes 'Standard'"},
                                 {"Source.DeviceInfo.ProtocolType", "open: 2 becomes 'Private'"},
                                 {"Source.UniqueChannel", "open: 2 is gone"}}),
        Kept<CompositeScreenInfo>(),
        Kept<SplitModeInfo>(),
        Kept<SplitOSDInfo>(),
        Kept<SplitCascadeAuth>(),
    });
}

}  // namespace
