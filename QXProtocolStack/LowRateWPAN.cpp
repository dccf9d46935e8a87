#include "QXProtocolStack/LowRateWPAN.h"

#include "Utils/ParamConvert.h"
#include "Utils/Text.h"
#include "Utils/TextFields.h"

using namespace Qorlix::Json;

namespace {

constexpr const char* kTypes[] = {"", "KeyBoard", "Defence", "RemoteControl", "Magnetomer"};
constexpr NamedNumber kListedTypes[] = {{"KeyBoard", QX_WIRELESS_DEVICE_KEYBOARD},
                                        {"Defence", QX_WIRELESS_DEVICE_DEFENCE},
                                        {"RemoteControl", QX_WIRELESS_DEVICE_REMOTE_CONTROL},
                                        {"Magnetomer", QX_WIRELESS_DEVICE_MAGNETOMETER},
                                        {"SmartLock", QX_WIRELESS_DEVICE_SMART_LOCK}};
constexpr const char* kModes[] = {"", "Normal", "Polling"};

void Id(Io& io, uint64_t& id)
{
    uint32_t low = uint32_t(id), high = uint32_t(id >> 32);
    io("ID", low)("IDH", high);
    if (io.reads) id = uint64_t{high} << 32 | low;
}

// In a change: what has no name here stays as the device has it.
constexpr unsigned kNamedOnly = ZeroIsEmpty | ElseNothing;

// The members that an accessory has in every exchange.
void Always(Io& io, QX_WirelessDeviceInfo& device, unsigned options = 0)
{
    static constexpr const char* kSenseMethods[] = {"", "DoorMagnetism", "GasSensor", "CurtainSensor", "MobileSensor"};
    Id(io, device.nID);
    io("SN", device.szSN);
    io("SenseMethod", Names{device.emSenseMethod, kSenseMethods, 0, options});
    io("TaskID", device.nTaskID);
    io("RoomNo", device.szRoomNo);
}

void NotifiedDevice(Io& io, QX_WirelessDeviceInfo& device)
{
    Always(io, device);
    io("Type", Names{device.emType, kTypes, 0, NoCase});
    io("User", device.szUser);
    io("Enable", Flag{device.bEnable});
}

}  // namespace

void InitRecord(QX_WirelessDeviceParam& param)
{
    param.dwSize = sizeof(param);
    param.stuDevice.dwSize = sizeof(param.stuDevice);
}

void Fields(Io& io, QX_WirelessDeviceInfo& device)
{
    Always(io, device);
    if (!io.Has("ID") || !io.Has("IDH")) device.nID = 0;
    io("Enable", Flag{device.bEnable});
    io("Type", Names{device.emType, kListedTypes, 0, NoCase});
    io("Mode", Names{device.emMode, kModes});
    io("Channel", device.nChannel);
    io("User", device.szUser);
    io("Name", device.szName);
    io("MaxFingerprints", device.nMaxFingerprints);
    io("MaxCards", device.nMaxCards);
    io("MaxPwd", device.nMaxPasswords);
    io("RandSalt", device.szRandSalt);
}

void Fields(Io& io, QX_WirelessDeviceParam& param)
{
    Io info = io.At("info");
    Always(info, param.stuDevice);
    info("Type", Names{param.stuDevice.emType, kTypes});
    info("Name", param.stuDevice.szName);
}

void Fields(Io& io, QX_WirelessDeviceRemoveParam& device)
{
    Id(io, device.nID);
    io("SN", device.szSN);
}

void Fields(Io& io, QX_WirelessCodeIDNumInfo& number)
{
    io("totalNum", number.nTotalNum);
}

void Fields(Io& io, QX_WirelessDeviceListParam& page)
{
    io("startIndex", page.nStartIndex)("num", page.nWantedNum);
}

void Fields(Io& io, QX_WirelessDeviceSignalInfo& signal)
{
    io("Signal", signal.nSignal)("SN", signal.szSN);
}

void Fields(Io& io, QX_WirelessCapsParam& query)
{
    if (query.nModuleType != 0) return;
    const char* type = "SmartLock";
    io("ModuleType", type);
    Value serialNumbers;
    for (size_t i = 0; i < std::size(query.szSNs); ++i) {
        const std::string serialNumber(Qorlix::Utils::FieldText(query.szSNs[i]));
        if (!serialNumber.empty()) serialNumbers[i] = serialNumber;  // the others keep their places
    }
    if (!serialNumbers.isNull()) io("ModuleSNList", serialNumbers);
}

void Fields(Io& io, QX_WirelessCapsInfo& caps)
{
    io.At("ModuleCaps")("SmartLocker", Each(caps.nSmartLockerNum, caps.stuSmartLockers, [](Io& at, auto& lock) {
                            at("MaxFpAmount", lock.nMaxFingerprints);
                            at("MaxPwdAmount", lock.nMaxPasswords);
                            at("MaxCardAmount", lock.nMaxCards);
                        }));
}

namespace QX_QORLIX {

bool CReqLowRateWPANAdd::PackParams(Value& root)
{
    Request::PackParams(root);
    Io::Writer(root["params"]["info"])("Channel", in.stuDevice.nChannel);
    return true;
}

bool CReqLowRateWPANModify::PackParams(Value& root)
{
    QX_WirelessDeviceInfo& device = in.stuDevice;
    Io info = Io::Writer(root["params"]["info"]);
    Always(info, device, kNamedOnly);
    info("Type", Names{device.emType, kListedTypes, 0, ElseNothing});
    info("Mode", Names{device.emMode, kModes, 0, kNamedOnly});
    info("Name", device.szName);
    info("User", device.szUser);
    info("Enable", FlagOne{device.bEnable});
    return true;
}

void Fields(Io& io, WirelessNotice& notice)
{
    static constexpr const char* kErrors[] = {"", "AlreadyExist", "Other"};
    io("SID", notice.nSID);
    io("error", Names{notice.emError, kErrors, 0, NoCase});
    Io list = io.At("info"), first = list.Element(0);
    NotifiedDevice(first, notice.stuDevice);
}

int CReqLowRateWPANAttach::ParseResult(Value& root)
{
    const Value& message = root;
    const bool answer = !message["result"].isNull() && !message["params"]["SID"].isNull();
    const bool good = answer ? message["result"].asBool()
                             : CompareStringNoCase(message["method"].asCString(), "client.notifyLowRateWPAN") == 0;
    if (!good) return -1;
    ReadOut(message["params"]);
    return 0;
}

int CReqLowRateWPANGetCaps::ParseResult(Value& root)
{
    const Value& answer = root;
    if (!answer["result"].asBool() || answer["params"].isNull()) return -1;
    if (in.nModuleType == 0) ReadOut(answer["params"]);
    return 0;
}

void CopyWirelessDeviceInfo(const QX_WirelessDeviceInfo* from, QX_WirelessDeviceInfo* to)
{
    using T = QX_WirelessDeviceInfo;
    CopyFields(from, to, &T::nID, &T::emType, &T::szUser, &T::bEnable, &T::szName, &T::nChannel, &T::emMode,
               &T::emSenseMethod, &T::szSN, &T::nTaskID, &T::szRoomNo, &T::nMaxFingerprints, &T::nMaxCards,
               &T::nMaxPasswords, &T::szRandSalt);
}

void CopyWirelessDeviceParam(const QX_WirelessDeviceParam* from, QX_WirelessDeviceParam* to)
{
    using T = QX_WirelessDeviceParam;
    CopyFields(from, to, Nested(&T::stuDevice, &CopyWirelessDeviceInfo));
}

void CopyWirelessDeviceRemoveParam(const QX_WirelessDeviceRemoveParam* from, QX_WirelessDeviceRemoveParam* to)
{
    using T = QX_WirelessDeviceRemoveParam;
    CopyFields(from, to, &T::nID, &T::szSN);
}

void CopyWirelessCodeIDNumInfo(const QX_WirelessCodeIDNumInfo* from, QX_WirelessCodeIDNumInfo* to)
{
    using T = QX_WirelessCodeIDNumInfo;
    CopyFields(from, to, &T::nTotalNum);
}

void CopyWirelessDeviceListParam(const QX_WirelessDeviceListParam* from, QX_WirelessDeviceListParam* to)
{
    using T = QX_WirelessDeviceListParam;
    CopyFields(from, to, &T::nStartIndex, &T::nWantedNum, &T::nReturnedNum, &T::pRecords);
}

void CopyWirelessDeviceSignalInfo(const QX_WirelessDeviceSignalInfo* from, QX_WirelessDeviceSignalInfo* to)
{
    using T = QX_WirelessDeviceSignalInfo;
    CopyFields(from, to, &T::szSN, &T::nSignal);
}

void CopyWpanAttachParam(const QX_WpanAttachParam* from, QX_WpanAttachParam* to)
{
    using T = QX_WpanAttachParam;
    CopyFields(from, to, &T::cbNotify, &T::dwUser);
}

}  // namespace QX_QORLIX
