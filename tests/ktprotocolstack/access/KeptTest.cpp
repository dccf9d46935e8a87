#include "ktprotocolstack/access/ASGManager.h"
#include "ktprotocolstack/access/AccessControl.h"
#include "ktprotocolstack/access/AccessControlManager.h"
#include "ktprotocolstack/access/AccessPartner.h"
#include "ktprotocolstack/access/AccessService.h"
#include "ktprotocolstack/access/AccessUser.h"
#include "ktprotocolstack/access/AlarmUserManager.h"
#include "ktprotocolstack/access/Attendance.h"
#include "ktprotocolstack/access/CitizenIdentityManager.h"
#include "ktprotocolstack/access/DynamicPasswordLockManager.h"
#include "ktprotocolstack/access/EASPhaseManager.h"
#include "ktprotocolstack/access/ExamPlanManager.h"
#include "ktprotocolstack/access/RingSetting.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::access;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<ASGVoiceInfo>(),           Kept<ASGConfigInfo>(),
        Kept<ArrearsTermInfo>(),        Kept<SubControllerAddrList>(),
        Kept<RouteReaderPoint>(),       Kept<RepeatEnterRoute>(),
        Kept<RouteDoorPoint>(),         Kept<ABLockRoute>(),
        Kept<HandFootCheckInfo>(),      Kept<AccessPartnerUserInfo>(),
        Kept<AccessFingerprintInfo>(),  Kept<AccessUserInfo>(),
        Kept<OneClickArmingInfo>(),     Kept<AlarmUserInfoEx>(),
        Kept<AlarmUserInfo>(),          Kept<AttendanceUserInfo>(),
        Kept<CitizenFingerprintInfo>(), Kept<CitizenCardInfo>(),
        Kept<CitizenFaceInfo>(),        Kept<CitizenCollectInfo>(),
        Kept<DynamicLockIdEntry>(),     Kept<EASSequenceSection>(),
        Kept<ExamPlanIdList>(),         Kept<RingSetting>(),
    });
}

}  // namespace
