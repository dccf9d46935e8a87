// Configuration, state and time of a device; arming, capsules, lifts and lock users.
#pragma once

#include <string>
#include <vector>

#include "api/Qorlix.h"
#include "frontend/FunMdl.h"

namespace QX_QORLIX {

class CConfigFunMdl : public IFunMdl
{
public:
    using IFunMdl::IFunMdl;

    int QueryConfig(CDevice* device, const QX_QueryConfigParam* pIn, QX_QueryConfigResult* pOut, int nWaitTime);
    int SetupConfig(CDevice* device, const QX_SetupConfigParam* pIn, QX_SetupConfigResult* pOut, int nWaitTime);
    int QueryState(CDevice* device, const QX_StateQueryParam* pIn, QX_StateQueryInfo* pOut, int nWaitTime);
    int QueryNewSystemInfo(CDevice* device, QX_SystemInfoQuery* pQuery);
    int GetDevCaps(CDevice* device, QX_DevCapsParam* pParam);
    int GetDeviceTime(CDevice* device, const QX_SizeOnlyRecord* pIn, QX_DeviceTimeParam* pOut, int nWaitTime);
    int SetDeviceTime(CDevice* device, const QX_DeviceTimeParam* pIn, QX_SizeOnlyRecord* pOut, int nWaitTime);
    // nStreamType: 0 the main stream, 1 to 3 an extra one, -1 the device's choice.
    int GetAudioEncodeFormats(CDevice* device, int nChannel, int nStreamType, std::vector<QX_AudioFormatInfo>& formats,
                              int nWaitTime);
    int GetStorageDeviceNames(CDevice* device, std::vector<std::string>& names, int nWaitTime);
    int GetAuthClassifyList(CDevice* device, QX_AuthClassifyList* pOut, int nWaitTime);
    int SetQRCodeDecodeInfo(CDevice* device, const QX_QRCodeDecodeInfo* pIn, int nWaitTime);
    int GetCapsuleLockState(CDevice* device, const QX_CapsuleChannelParam* pIn, QX_CapsuleLockState* pOut,
                            int nWaitTime);
    int GetCapsuleHumanNum(CDevice* device, const QX_CapsuleChannelParam* pIn, QX_CapsuleHumanNum* pOut, int nWaitTime);
    int CallLift(CDevice* device, const QX_CallLiftParam* pIn, int nWaitTime);
    int ControlLift(CDevice* device, const QX_ControlLiftParam* pIn, int nWaitTime);
    int UpdateSmartLockUser(CDevice* device, const QX_SmartLockUserInfo* pIn, int nWaitTime);
    int RemoveSmartLockUser(CDevice* device, const QX_SmartLockRemoveInfo* pIn, int nWaitTime);
    int SetSubsystemArmMode(CDevice* device, const QX_SubsystemArmModeParam* pIn, QX_ArmModeDetailInfo* pOut,
                            int nWaitTime);
    int GetSubsystemArmMode(CDevice* device, QX_SubsystemArmState* pOut, int nWaitTime);
    int SetDefenceArmMode(CDevice* device, const QX_DefenceArmModeParam* pIn, QX_SizeOnlyRecord* pOut, int nWaitTime);
    int GetDefenceArmMode(CDevice* device, const QX_DefenceArmModeQuery* pIn, QX_DefenceArmState* pOut, int nWaitTime);
    int QueryWPANConfig(CDevice* device, int emType, const char* pszSerialNo, void* pBuffer, int nBufferSize,
                        int nWaitTime);
    int SetupWPANConfig(CDevice* device, int emType, const char* pszSerialNo, const void* pBuffer, int nBufferSize,
                        int nWaitTime, int32_t* pOptions);

    // What a device is. An output keeps its value when the device does not report it.
    int GetSerialNumber(CDevice* device, std::string* serialNo, int nWaitTime);
    int GetDeviceType(CDevice* device, std::string* type, int nWaitTime);
    // The status is that of the request for the class; the type may be missing all the same.
    int GetDeviceClassAndType(CDevice* device, int32_t* pClass, char* pszType, int nTypeSize, int nWaitTime);
    int GetHardwareVersion(CDevice* device, std::string* version, int nWaitTime);
    int GetApiVersion(CDevice* device, std::string* version, int nWaitTime);
    // Each output may be null.
    int GetSoftwareVersion(CDevice* device, std::string* version, QX_TimeInfo* pBuildDate, std::string* webVersion,
                           int nWaitTime);
    // For devices that do not report their software's version as one text; "" when they do not report its parts either.
    int ComposeSoftwareVersion(CDevice* device, std::string* version, int nWaitTime);
    int GetProductDefinition(CDevice* device, int nWaitTime);  // QX_OK: the device has one
    int GetVideoInputCount(CDevice* device, int32_t* pCount, int nWaitTime);
    int GetServiceList(CDevice* device, std::vector<std::string>* services, int nWaitTime);  // empty after a failure
    int GetMethodList(CDevice* device, std::vector<std::string>* methods, int nWaitTime);    // of the service "system"
    bool HasMethod(CDevice* device, const char* method, int nWaitTime);  // in that list, which is read every time

    // For QX_ControlDevice
    int RestoreConfig(CDevice* device, const QX_RestoreConfigParam* pIn, int nWaitTime);
    int DeleteConfigFile(CDevice* device, int nWaitTime);  // all configurations go back to their defaults
    int SetSafeLevel(CDevice* device, const QX_SafeLevelParam* pIn, int nWaitTime);
};

}  // namespace QX_QORLIX
