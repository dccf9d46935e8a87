#include "ktprotocolstack/servers/VideoDiagnosis.h"
#include "ktprotocolstack/servers/VideoJoinServer.h"
#include "ktprotocolstack/servers/VideoSynopsisServer.h"
#include "ktprotocolstack/servers/WorkSuitCompareServer.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::servers;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<VideoDiagnosisPlatformInfo>(),
        Kept<VideoJoinPointPair>(),
        Kept<VideoJoinPointGroup>(),
        Kept<VideoJoinCalibrateInfo>(),
        Kept<SynopsisAnalyseRule>(),
        Kept<WorkSuitCompareGroupInfo>(),
    });
}

}  // namespace
