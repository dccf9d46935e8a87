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
        Kept<KTRemoteDevice>(),
        Kept<VideoInputEncrypt>(),
    });
}

}  // namespace
