// A vehicle passes a junction: what it did, who and what was in it.
#pragma once

#include "ktprotocolstack/base/Gps.h"
#include "ktprotocolstack/base/NonMotor.h"
#include "ktprotocolstack/base/Objects.h"
#include "ktprotocolstack/base/Traffic.h"
#include "ktprotocolstack/base/Vehicle.h"
#include "ktprotocolstack/events/StreamEvent.h"
#include "ktprotocolstack/smartevents/CommInfo.h"
#include "ktprotocolstack/smartevents/Notice.h"
#include "ktprotocolstack/smartevents/PassageEvents.h"

namespace kt::events {

using TrackStatus = int32_t;  // 0 to 2

struct TrafficJunctionEventInfo : NamedEvent, RealTime
{
    SafeBeltState::Byte emMainSeat;
    SafeBeltState::Byte emSlaveSeat;
    smartevents::TrafficJunctionVehicleDirection::Byte emVehicleDirection;
    OpenStrobeState::Byte emOpenStrobeState;
    KT_MSG_OBJECT stuObject;  // the plate
    int32_t nLane;
    uint32_t dwBreaking;  // a bit for each rule that was broken
    QX_DateTimeEx stuRedLightUTC;
    smartevents::EventGroupInfo stuGroup;
    int32_t nSequence;
    int32_t nSpeed;
    JunctionDirection::Byte emJunctionDirection;
    uint8_t byLightState;
    uint8_t byRepeat;  // this, the flags, the resolution and the file belong to messages with pictures
    KT_MSG_OBJECT stuVehicle;
    int32_t nFlags;
    int16_t wResolution[2];
    char szRecordFile[128];
    WeighInfo stuCustom;
    uint32_t dwCbirFeatureOffset;
    uint32_t dwCbirFeatureLength;
    uint32_t dwVehicleHeadDirection;
    uint8_t byTextSource;
    GpsPosition stuGPS;
    smartevents::RiderFeature stuNonMotorFeature;
    int32_t nTriggerType;
    TrafficCarInfo stuTrafficCar;
    uint8_t byCardInfoNum;
    smartevents::JunctionCard stuCardInfo[16];
    smartevents::EventCommInfo stuCommInfo;
    int32_t bNonMotor;
    NonMotorObject stuNonMotor;
    TrackStatus emTrackStatus;
    char szSerialNo[128];
    uint8_t byReserved[148];
    uint8_t byReserved2[4];
    uint8_t byReserved3[1880];
};

void Fields(Io& io, TrafficJunctionEventInfo& r);

}  // namespace kt::events
