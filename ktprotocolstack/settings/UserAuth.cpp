#include "ktprotocolstack/settings/UserAuth.h"

#include <algorithm>
#include <charconv>
#include <iterator>

namespace kt::settings {
namespace {

// The place in each table is the code.
constexpr const char* kAuthClasses[] = {"",           "AuthUserMag",   "AuthSysCfg",   "AuthOfflineUser",
                                        "AuthDfUd",   "AuthPtzCtr",    "AuthSysInfo",  "AuthManuCtr",
                                        "AuthBackup", "AuthColorSet",  "AuthStoreCfg", "AuthEventCfg",
                                        "AuthNetCfg", "AuthRmtDevice", "AuthDelLog",   "AuthShutdown"};
constexpr const char* kUserRights[] = {"",
                                       "ShutDown",
                                       "Monitor",
                                       "Monitor_xx",
                                       "Replay",
                                       "Replay_xx",
                                       "Backup",
                                       "MHardisk",
                                       "MPTZ",
                                       "Account",
                                       "QueryLog",
                                       "DelLog",
                                       "SysUpdate",
                                       "AutoMaintain",
                                       "GeneralConf",
                                       "EncodeConf",
                                       "Record",
                                       "RecordConf",
                                       "ComConf",
                                       "NetConf",
                                       "Alarm",
                                       "AlarmConf",
                                       "VideoConfig",
                                       "PtzConfig",
                                       "OutputConfig",
                                       "VideoInputConfig",
                                       "DefaultConfig",
                                       "bkConfig",
                                       "IntelliConfig",
                                       "RemoteDevice",
                                       "ATM_POS",
                                       "OfflineLoginedUser",
                                       "AudioAuth",
                                       "SpotSet",
                                       "TVSet",
                                       "IPSAN",
                                       "Config",
                                       "Arming",
                                       "Disarm",
                                       "Bypass",
                                       "Bypass_Partial",
                                       "AlarmBell",
                                       "AlarmConfirm_Partial",
                                       "DefenceConfig_Partial",
                                       "AlarmOut_Parital",
                                       "Talk",
                                       "WirelessConfig",
                                       "MobileConfig",
                                       "AudioDetectConfig",
                                       "NetPreview_xx",
                                       "Reboot",
                                       "SysLens",
                                       "RainBrushConfig",
                                       "LightingConfig",
                                       "AccessControl",
                                       "AccessControl_Partial",
                                       "DecodeTour",
                                       "VideoOut",
                                       "PTZ_xx",
                                       "ModifyLanguange",
                                       "ModifyVideo",
                                       "CourseRecord_Control",
                                       "CourseRecord_Schedule",
                                       "CourseRecord_ModifySchedule",
                                       "CourseRecord_IntellParam",
                                       "CameraPeripheral",
                                       "CourseRecord_DownloadMediaFile",
                                       "CourseRecord_ModifyMediaFile",
                                       "CourseRecord_DeleteMediaFile",
                                       "CourseRecord_BackupToUSB",
                                       "CourseRecord_BackupToFTP",
                                       "CourseRecord_ExportAcconut",
                                       "CourseRecord_QueryAccount",
                                       "CourseRecord_ModifyAccount",
                                       "CourseRecord_ResetPassword",
                                       "CourseRecord_Authority"};

template <size_t N>
int32_t Position(const char* const (&table)[N], const std::string& name)
{
    const auto found = std::find(std::begin(table), std::end(table), name);
    return found == std::end(table) ? 0 : int32_t(found - table);
}

}  // namespace

int32_t UserRightTables::GetClassCode(const std::string& name)
{
    return Position(kAuthClasses, name);
}

int32_t UserRightTables::GetRightCode(const std::string& name, int32_t* channel)
{
    *channel = -1;
    if (const int32_t code = Position(kUserRights, name)) return code;

    const size_t separator = name.rfind('_');
    if (separator == std::string::npos || name[separator + 1] == '-') return 0;
    const char *first = name.data() + separator + 1, *end = name.data() + name.size();
    int32_t number;
    const auto [last, error] = std::from_chars(first, end, number);
    if (error != std::errc() || last != end) return 0;
    const int32_t code = Position(kUserRights, name.substr(0, separator) + "_xx");
    if (code) *channel = number;
    return code;
}

}  // namespace kt::settings

void Fields(Qorlix::Json::Io& io, QX_AuthClassifyList& list)
{
    using kt::settings::UserRightTables;
    const Qorlix::Json::Value& rights = io.In()["list"];
    list.nItemNum = 0;
    if (rights.isNull() || !rights.isObject()) return;
    for (auto right = rights.begin(); right != rights.end() && list.nItemNum < int(std::size(list.stuItems)); ++right) {
        QX_AuthClassifyInfo& item = list.stuItems[list.nItemNum++];
        item.emClass = UserRightTables::GetClassCode(right->asString());
        item.emRight = UserRightTables::GetRightCode(right.memberName(), &item.nChannel);
    }
}
