#include "ktprotocolstack/events/InspectionEvents.h"

#include <algorithm>

#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, XRayMachineShellOpenEventInfo& r)
{
    io("Position", ListOf<Range>(r.nPositionNum, r.nPosition, 0, 4, -1));
}

void Fields(Io& io, XRaySourceAbnormityEventInfo& r)
{
    if (io.reads) std::fill(std::begin(r.nAbnormalDetail), std::end(r.nAbnormalDetail), -1);
    io("AbnormalDetail", ListOf<Range>(r.nAbnormalDetailNum, r.nAbnormalDetail, 0, 18, -1));
}

void Fields(Io& io, ASGAlarmEventInfo& r)
{
    io("AlarmType", Lenient{Numbers{r.emAlarmType, kGateAlarms}});
}

void Fields(Io& io, ASGBreakDownEventInfo& r)
{
    io("AlarmType", Lenient{Range{r.nAlarmType, 0, 3, 0}});
}

void Fields(Io& io, ASGIntrudedEventInfo& r)
{
    io("ASGChannel", r.nASGChannel)("ASGRole", r.emASGRole);
}

void Fields(Io& io, SmartHomeGetAuthorizedEventInfo& r)
{
    io("IsTest", Flag{r.bIsTest});
}

void Fields(Io& io, DangerousSubstance& r)
{
    io("Name", r.szName)("Concentration", r.nConcentration);
}

void Fields(Io& io, DrugExplosiveDetectionEventInfo& r)
{
    io("UserName", r.szUserName).IfPresent("Grade", UnsignedPlusOne{r.nGrade});
    io("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, DetectedLiquid& r)
{
    io.IfPresent("Type", UnsignedPlusOne{r.nType}).IfPresent("Grade", UnsignedPlusOne{r.nGrade});
}

void Fields(Io& io, LiquidDetectionEventInfo& r)
{
    io.IfPresent("Grade", UnsignedPlusOne{r.nGrade})("Objects", List{r.nObjectsNum, r.stuObjects});
}

static constexpr EventRow kRows[] = {
    PlainEventOf<XRayPIPCommunicationAbnormityEventInfo>("XRayPIPCommunicationAbnormity"),
    PlainEventOf<XRayPIPCommunicationAbnormityEventInfo>("XRayAcquisitionSystemAbnormity"),
    PlainEventOf<XRayPIPCommunicationAbnormityEventInfo>("XRayEmergencyStop"),
    PlainEventOf<XRayPIPCommunicationAbnormityEventInfo>("XRayDetectorProtectionOpen"),
    PlainEventOf<XRayPIPCommunicationAbnormityEventInfo>("XRayKeyboardAbnormity"),
    EventOf<XRayMachineShellOpenEventInfo>("XRayMachineShellOpen"),
    EventOf<XRaySourceAbnormityEventInfo>("XRaySourceAbnormity"),
    PlainEventOf<XRayTransmissionBeltAbnormityEventInfo>("XRayTransmissionBeltAbnormity"),
    PlainEventOf<XRayTransmissionBeltAbnormityEventInfo>("PowerGroundDetectionAbnormal"),
    PlainEventOf<XRayEmergencyAlarmEventInfo>("XRayEmergencyAlarm"),
    EventOf<ASGAlarmEventInfo>("ASGAlarm"),
    PlainEventOf<ASGStayEventInfo>("ASGStay"),
    PlainEventOf<ASGStayEventInfo>("ASGFollowing"),
    PlainEventOf<ASGStayEventInfo>("ASGClimbOver"),
    EventOf<ASGBreakDownEventInfo>("ASGBreakDown"),
    EventOf<ASGIntrudedEventInfo>("ASGIntruded"),
    PlainEventOf<ASGAntiPinchEventInfo>("ASGAntiPinch"),
    EventOf<SmartHomeGetAuthorizedEventInfo>("SmartHomeGetAuthorized"),
    PlainEventOf<ReqSmartHomeSceneUpdateEventInfo>("ReqSmartHomeSceneUpdate"),
    EventOf<DrugExplosiveDetectionEventInfo>("DrugExplosiveDetection"),
    EventOf<LiquidDetectionEventInfo>("LiquidDetection"),
};
const std::span<const EventRow> kInspectionEvents = kRows;

}  // namespace kt::events
