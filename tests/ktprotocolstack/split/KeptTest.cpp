/*
 * Lists the split records, some with their copy function, for one shared check. The pairs given to
 * an entry name a member and the reason for its special treatment.
 */
#include "ktprotocolstack/split/CompositeScreen.h"
#include "ktprotocolstack/split/Split.h"
#include "ktprotocolstack/split/SplitSource.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::split;

namespace {

constexpr char kNumbered[] = "the device numbers its sources itself";

TEST(Kept, Records)
{
    // Paths start at the record itself, so a window reaches the number through Source while a
    // source names it directly.
    ExpectKept({
        KeptCopy<CopyWindowSource, WindowSourceInfo>({{"UniqueChannel", kNumbered}}),
        KeptCopy<CopyWindowOsd, WindowOsdInfo>(),
        KeptCopy<CopySceneWindow, SceneWindowInfo>({{"Source.UniqueChannel", kNumbered}}),
        KeptCopy<CopySceneWindowEx, SceneWindowInfoEx>({{"Source.UniqueChannel", kNumbered}}),
        KeptCopy<CopyCompositeScreen, CompositeScreenInfo>(),
        Kept<SplitModeInfo>(),
        Kept<SplitOSDInfo>(),
        Kept<SplitCascadeAuth>(),
        Kept<SplitGetOSDInfo>(),
        Kept<SplitBackgroundInfo>(),
        Kept<SplitRectInfo>(),
        Kept<SplitDecoderPolicyInfo>(),
        Kept<SplitAudioOutputInfo>(),
    });
}

}  // namespace
