// A member that is added to a record must be added to the function that copies the record, too.
#include "QXProtocolStack/AccessControlManager.h"
#include "QXProtocolStack/Alarm.h"
#include "QXProtocolStack/AlarmSubSystem.h"
#include "QXProtocolStack/AnalogAlarm.h"
#include "QXProtocolStack/AtmTradeType.h"
#include "QXProtocolStack/AudioEncode.h"
#include "QXProtocolStack/CabinLed.h"
#include "QXProtocolStack/CommPort.h"
#include "QXProtocolStack/ConfigManager.h"
#include "QXProtocolStack/CopiedParts.h"
#include "QXProtocolStack/Door.h"
#include "QXProtocolStack/EventManager.h"
#include "QXProtocolStack/ExAlarm.h"
#include "QXProtocolStack/FaceBoard.h"
#include "QXProtocolStack/FileManager.h"
#include "QXProtocolStack/GlobalTime.h"
#include "QXProtocolStack/Log.h"
#include "QXProtocolStack/Login.h"
#include "QXProtocolStack/LowRateWPAN.h"
#include "QXProtocolStack/MagicBox.h"
#include "QXProtocolStack/NetApp.h"
#include "QXProtocolStack/RecordFinder.h"
#include "QXProtocolStack/RecordSets.h"
#include "QXProtocolStack/RecordUpdater.h"
#include "QXProtocolStack/SelfTest.h"
#include "QXProtocolStack/SmartLockAuth.h"
#include "QXProtocolStack/Speak.h"
#include "QXProtocolStack/System.h"
#include "QXProtocolStack/Upgrader.h"
#include "QXProtocolStack/UserManager.h"
#include "QXProtocolStack/VideoIn.h"
#include "QXProtocolStack/VideoTalkPeer.h"
#include "QXProtocolStack/WorkDirectory.h"
#include "tests/Copies.h"

using namespace QX_QORLIX;

TEST(Copies, LeaveNoMemberOut)
{
    ExpectMembers(CopyAccessControlCapsInfo);
    ExpectMembers(CopySafeLevelParam);
    ExpectMembers(CopyAlarmCapsInfo);
    ExpectMembers(CopySetArmModeParam);
    ExpectMembers(CopySubSystemStateInfo);
    ExpectMembers(CopyFaultStateParam);
    ExpectMembers(CopyFaultStateInfo);
    ExpectMembers(CopyDefenceStateParam);
    ExpectMembers(CopyDefenceStateInfo);
    ExpectMembers(CopyActivateDefenceAreaInfo);
    ExpectMembers(CopySubSystemActiveParam);
    ExpectMembers(CopyAnalogAlarmCapsInfo);
    ExpectMembers(CopyATMTradeTypeInfo);
    ExpectMembers(CopyATMTradeTypeList);
    ExpectMembers(CopyAudioFormatInfo);
    ExpectMembers(CopyAudioFormatList);
    ExpectMembers(CopyCabinLedPlayControlParam);
    ExpectMembers(CopyCabinLedContentParam);
    ExpectMembers(CopyDeviceCountInfo);
    ExpectMembers(CopyQueryConfigParam);
    ExpectMembers(CopyQueryConfigResult);
    ExpectMembers(CopySetupConfigParam);
    ExpectMembers(CopySetupConfigResult);
    ExpectMembers(CopyRestoreConfigParam);
    ExpectMembers(CopyDoorWorkModeInfo);
    ExpectMembers(CopyDoorWorkModeParam);
    ExpectMembers(CopyCaptureFingerprintParam);
    ExpectMembers(CopyOpenDoorParam);
    ExpectMembers(CopyEventCodeFilter);
    ExpectMembers(CopySubscribeParam);
    ExpectMembers(CopyConfirmEventParam);
    ExpectMembers(CopyExAlarmBoxCapsInfo);
    ExpectMembers(CopySenseMethodItem);
    ExpectMembers(CopyExAlarmCapsInfo);
    ExpectMembers(CopyPowerInfo);
    ExpectMembers(CopyBatteryInfo);
    ExpectMembers(CopyPowerStateInfo);
    ExpectMembers(CopyFileManagerCapsInfo);
    ExpectMembers(CopyUploadFileParam);
    ExpectMembers(CopyDownloadFileParam);
    ExpectMembers(CopyFileDirectoryParam, offsetof(QX_FileDirectoryParam, nReserved));
    ExpectMembers(CopyFileNameInfo);
    ExpectMembers(CopyFileNameList);
    ExpectMembers(CopyRemoveFilesParam);
    ExpectMembers(CopyTimeInfo);
    ExpectMembers(CopyInnerTimeInfo);
    ExpectMembers(CopyDeviceTimeParam);
    ExpectMembers(CopyLogCapsInfo);
    ExpectMembers(CopyLogQueryCondition);
    ExpectMembers(CopyLogDetailInfo);
    ExpectMembers(CopyLogItemInfo);
    ExpectMembers(CopyLogCountInfo);
    ExpectMembers(CopyLoginParam);
    ExpectMembers(CopyStartLoginParam);
    ExpectMembers(CopyLoginResult);
    ExpectMembers(CopyWirelessDeviceInfo);
    ExpectMembers(CopyWirelessDeviceParam);
    ExpectMembers(CopyWirelessDeviceRemoveParam);
    ExpectMembers(CopyWirelessCodeIDNumInfo);
    ExpectMembers(CopyWirelessDeviceListParam);
    ExpectMembers(CopyWirelessDeviceSignalInfo);
    ExpectMembers(CopyWpanAttachParam);
    ExpectMembers(CopySoftwareVersionInfo);
    ExpectMembers(CopyNetInterfaceInfo);
    ExpectMembers(CopyRemoteDevStatusInfo);
    ExpectMembers(CopyFindRecordParam);
    ExpectMembers(CopyFindNextRecordParam);
    ExpectMembers(CopyFindNextRecordResult);
    ExpectMembers(CopyRecordSetSizeInfo);
    ExpectMembers(CopyFingerprintPacketInfo);
    ExpectMembers(CopyAccessCardInfo);
    ExpectMembers(CopyAccessPasswordInfo);
    ExpectMembers(CopyAccessRecordInfo);
    ExpectMembers(CopyHolidayInfo);
    ExpectMembers(CopyTalkContactInfo);
    ExpectMembers(CopyTalkLogInfo);
    ExpectMembers(CopyRegisterUserStateInfo);
    ExpectMembers(CopyAnnouncementInfo);
    ExpectMembers(CopyAlarmRecordInfo);
    ExpectMembers(CopyRecordUpdaterParam);
    ExpectMembers(CopyDevSelfTestParam);
    ExpectMembers(CopyDevSelfTestResult);
    ExpectMembers(CopySmartLockAttachParam);
    ExpectMembers(CopyAckOfflineAuthParam);
    ExpectMembers(CopyOfflineAuthCredentialInfo, offsetof(QX_OfflineAuthCredentialInfo, byReserved));
    ExpectMembers(CopyOfflineAuthInfo, offsetof(QX_OfflineAuthInfo, byReserved));
    ExpectMembers(CopyAudioFormatProperty);
    ExpectMembers(CopyAudioFormatCaps);
    ExpectMembers(CopySpeakCapsInfo);
    ExpectMembers(CopySpeakFileInfo);
    ExpectMembers(CopySpeakFileList);
    ExpectMembers(CopyTransmitInParam);
    ExpectMembers(CopyTransmitOutParam);
    ExpectMembers(CopyRealPlayParam);
    ExpectMembers(CopyServiceName);
    ExpectMembers(CopyServiceList);
    ExpectMembers(CopyVersionStrings);
    ExpectMembers(CopyStartUpgradeParam);
    // CopyAuthorityDetail takes each count together with its array, or neither.
    ExpectMembers(CopyUserInfo);
    ExpectMembers(CopyUserGroupInfo);
    ExpectMembers(CopyActiveUserInfo);
    ExpectMembers(CopyAuthorityInfo);
    ExpectMembers(CopyOperateUserParam);
    ExpectMembers(CopyModifyGroupParam);
    ExpectMembers(CopyModifyUserParam);
    ExpectMembers(CopyModifyPasswordParam);
    ExpectMembers(CopyBlockPeerParam);
    ExpectMembers(CopyChannelCountInfo);
    ExpectMembers(CopyTalkStartParam);
    ExpectMembers(CopyTalkDataParam);
    ExpectMembers(CopyTalkRefuseParam);
    ExpectMembers(CopyWorkDirectoryInfo);
    ExpectMembers(CopyWorkDirectoryList);
}
