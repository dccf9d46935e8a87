/*
 * Passes twelve config structs, many of them parts nested in larger records, to ExpectKept as one
 * list. A struct is covered here only if it has its own Kept entry.
 */
#include "ktprotocolstack/tables/ConfigManager.h"
#include "ktprotocolstack/tables/EventHandler.h"
#include "ktprotocolstack/tables/GeneralTables.h"
#include "ktprotocolstack/tables/NetworkTables.h"
#include "ktprotocolstack/tables/ServerTables.h"
#include "ktprotocolstack/tables/VideoTables.h"
#include "ktprotocolstack/tables/VideoWidget.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::tables;

namespace {

TEST(Kept, Records)
{
    // An entry can name fields to be excepted, each with its reason, as the event handler does for
    // PtzLink.
    ExpectKept({
        Kept<CFG_MULTICAST_INFO>(),
        Kept<CFG_MULTICAST_GROUP>(),
        Kept<CFG_EVENT_HANDLER_LEGACY>({{"PtzLink", "its links are lists, which samples are not"}}),
        Kept<CFG_LOCALES_DST_LEGACY_POINT>(),
        Kept<CFG_DVRIP_REGISTER_LEGACY_SERVER>(),
        Kept<CFG_DDNS_LEGACY_SERVER>(),
        Kept<CFG_REMOTEDEVICE_LEGACY_DEVICE>(),
        Kept<CFG_VIDEOCOLOR_LEGACY_SECTION>(),
        Kept<CFG_VIDEOINOPTIONS_LEGACY_NIGHT>(),
        Kept<CFG_VIDEOWIDGET_OSD_LEGACY_TITLE>(),
        Kept<CFG_VIDEOWIDGET_COVER_LEGACY_BLOCK>(),
        Kept<CFG_VIDEOWIDGET_CHANNEL_LEGACY_TITLE>(),
    });
}

}  // namespace
