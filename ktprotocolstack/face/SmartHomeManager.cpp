#include "ktprotocolstack/face/SmartHomeManager.h"

namespace kt::face {
namespace {

void Device(Io& io, SmartHomeDevice& device)
{
    io("DeviceID", device.szDeviceID)("Name", device.szName)("Brand", device.szBrand)("Comm", device.stuAddress);
}

}  // namespace

void Fields(Io& io, SmartHomeDeviceItem& device)
{
    io("DeviceID", device.szDeviceID)("Name", device.szName);
}

void Fields(Io& io, SmartHomeDeviceList& list)
{
    const Value& classes = io.In()["Devices"];
    if (classes.type() != objectValue) return;
    for (const std::string& name : classes.getMemberNames()) {
        const Value& devices = classes[name];
        for (uint32_t i = 0; devices.isArray() && i < devices.size(); ++i) {
            if (devices[i].isNull()) continue;
            SmartHomeDeviceItem& device = Append(list.devices);
            Read(devices[i], device);
            Read(Value(name), device.emDeviceClass);
        }
    }
}

void Fields(Io& io, SceneChangeResultParam& param)
{
    io("SceneID", param.szSceneID);
    if (!io.reads) io.Out()["Result"] = param.nResultCode == 0 ? 1 : 0;
}

void Fields(Io& io, AuthorizedResultParam& param)
{
    if (!io.reads) io.Out()["QRCode"];  // null when there is none
    io("TriggerResult", param.nTriggerResult)("QRCode", param.pszQRCode)("IsTest", param.bIsTest);
    io("Timeout", param.nTimeout)("ExpiryTime", param.nExpiryTime);
}

void Fields(Io& io, SmartHomeCommAddress& address)
{
    io("Address", List{address.nCount, address.nAddress});
}

void Fields(Io& io, SmartHomeLightInfo& light)
{
    Device(io, light);
    io("PosID", light.nPosID)("Point", light.stuPoint)("State", light.emState);
    io("Range", light.nRange)("Type", light.emLightType);
}

void Fields(Io& io, SmartHomeCurtainInfo& curtain)
{
    Device(io, curtain);
    io("PosID", curtain.nPosID)("Point", curtain.stuPoint);
    io("State", curtain.emState);
    if (!io.reads) io.Out()["Type"] = "Curtain";
}

void Fields(Io& io, SmartHomeMotorDeviceInfo& motor)
{
    Device(io, motor);
    if (io.reads || motor.nMode != -1) io.IfPresent("Mode", motor.nMode);
    if (io.reads) return (void)io.IfArray("MotorSpeed", motor.nMotorSpeed);
    for (int i = 0; i < 2; ++i) {
        if (motor.nMotorSpeed[i] != -1) io.Out()["MotorSpeed"][i] = motor.nMotorSpeed[i];
    }
}

void Fields(Io& io, SmartHomeSwitchRangeInfo& device)
{
    Device(io, device);
    io("State", device.emState)("Range", device.nRange);
}

void Fields(Io& io, SmartHomeSceneProfile& profile)
{
    io("Brand", profile.szBrand)("SceneID", profile.nSceneID)("Name", profile.emSceneName);
    io("Comm", profile.stuAddress);
}

void Fields(Io& io, SmartHomeSceneProfiles& profiles)
{
    io("CurrentProfileID", profiles.nCurrentProfileID);
    io("Profiles", List{profiles.nCount, profiles.stuProfiles});
}

}  // namespace kt::face
