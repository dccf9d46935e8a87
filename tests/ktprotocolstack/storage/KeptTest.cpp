#include "ktprotocolstack/storage/CollectDeviceManager.h"
#include "ktprotocolstack/storage/KtopFileManager.h"
#include "ktprotocolstack/storage/PeopleFlow.h"
#include "ktprotocolstack/storage/RemoteDevice.h"
#include "ktprotocolstack/storage/RemoteDeviceParam.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::storage;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<CollectSlotId>(),
        Kept<Upload2AppTokenParam>(),
        Kept<PeopleFlowCountToken>(),
        Kept<KTRemoteDeviceVideoInput>(),
        Kept<KTRemoteDevice>({{"ActivationTime", "open: '2024-02-03 05:06:07' is gone"},
                              {"HttpsPort", "open: 2 is gone"},
                              {"Mac", "open: '2024-02-03 05:06:07' is gone"},
                              {"SoftwareVersion", "open: '2024-02-03 05:06:07' is gone"}}),
        Kept<VideoInputEncrypt>(),
    });
}

}  // namespace
