#include "ktprotocolstack/traffic/TrafficParking.h"

#include "Utils/ParamConvert.h"

namespace kt::traffic {

void Fields(Io& io, ParkingOrderState& r)
{
    io("Lane", r.lane)("State", r.state);
}

void Fields(Io& io, ParkingOrderStateParam& r)
{
    io("state", r.states);
}

void Fields(Io& io, ParkInfo& r)
{
    io("PlateNumber", r.plateNumber)("ParkTime", r.parkTime)("MasterofCar", r.masterOfCar)("UserType", r.userType);
    io("RemainDay", r.remainingDays)("ParkCharge", r.parkingCharge);
    io("RemainSpace", r.remainingSpaces)("PassEnable", r.passEnable)("InTime", r.inTime)("OutTime", r.outTime);
    io("Status", r.status)("Custom", r.custom)("SubUserType", r.subUserType)("Remarks", r.remarks);
    io("Resource", r.resource)("ParkTimeout", r.parkTimeout);
}

bool Fields(Io& io, RemoveParkingCarParam& r)
{
    const bool isSpaceNamed = io.Targets("ParkingNo", r.parkingNo);
    return io.Targets("PlateNumber", List{r.plateCount, r.plateNumbers}) || isSpaceNamed;
}

void Fields(Io& io, ParkScreenShowInfo& r)
{
    io("ScreenNo", r.screenNo)("Text", r.text)("Type", r.type)("Color", r.color)("RollMode", r.rollMode);
    io("RollSpeed", r.rollSpeed)("DisplayEffect", r.displayEffect);
}

void Fields(Io& io, ParkBroadcastInfo& r)
{
    io("Text", r.text)("Type", r.type);
}

void Fields(Io& io, ParkScreenInfo& r)
{
    io("ScreenShowInfo", List{r.screenCount, r.screens})("BroadcastInfo", List{r.broadcastCount, r.broadcasts});
}

void Fields(Io& io, ParkLightColors& r)
{
    io("Red", r.red)("Yellow", r.yellow)("Bule", r.blue)("Green", r.green)("Purple", r.purple)("White", r.white);
}

void Fields(Io& io, ParkSpaceLights& r)
{
    io("SpaceFree", r.free)("SpaceFull", r.full)("SpaceOrder", r.ordered);
}

void Fields(Io& io, ParkSpaceLightGroup& r)
{
    io("NormalSpace", r.normal)("SpecialSpace", r.special);
}

void Fields(Io& io, ParkLightPlanStep& r)
{
    io("Color", r.color)("State", r.state)("KeepTime", r.keepTime);
}

bool Fields(Io& io, ParkSpaceLightPlan& r)
{
    if (r.physicalLane > 255) return false;
    if (io.reads || r.physicalLane >= 0) io("PhysicalLane", r.physicalLane);
    io("CustomParkNo", r.customParkNo);
    if (io.reads) {
        io("LightPlan", r.steps);
        return true;
    }
    std::vector<ParkLightPlanStep> steps;
    for (const ParkLightPlanStep& step : r.steps) {
        if (step.state >= 0 && step.state <= 3) steps.push_back(step);
    }
    io("LightPlan", steps);
    return true;
}

void Fields(Io& io, ParkingCarBrief& r)
{
    io("Channel", r.channel)("PlateNumber", r.plateNumber)("ParkingNo", r.parkingNo);
}

void Fields(Io& io, ParkingCarInfo& r)
{
    io("Channel", r.channel)("PlateNumber", r.plateNumber)("ParkingNo", r.parkingNo);
    io("Status", Default{r.status, -1});
    int32_t need = r.needPicData == 1;
    io("NeedPicData", OneOrZero{io.reads ? r.needPicData : need});
}

void Fields(Io& io, ParkingInfoChange& r)
{
    io("ParkingInfoOld", r.before)("ModifiedParkingInfo", r.after);
}

void Fields(Io& io, ParkingRuleParam& r)
{
    io("ParkingTimeThreshold", r.parkingTimeThreshold);
}

void Fields(Io& io, ParkRemainSpace& r)
{
    io("RemainSpace", r.remainingSpaces);
}

void CopyParkingOrderState(const ParkingOrderState* from, ParkingOrderState* to)
{
    using T = ParkingOrderState;
    CopyFields(from, to, &T::lane, &T::state);
}

void CopyParkingOrderStateParam(const ParkingOrderStateParam* from, ParkingOrderStateParam* to)
{
    using T = ParkingOrderStateParam;
    CopyFields(from, to, &T::states);
}

void CopyParkInfo(const ParkInfo* from, ParkInfo* to)
{
    using T = ParkInfo;
    CopyFields(from, to, &T::plateNumber, &T::parkTime, &T::masterOfCar, &T::userType, &T::remainingDays,
               &T::parkingCharge, &T::remainingSpaces, &T::passEnable, &T::inTime, &T::outTime, &T::status, &T::custom,
               &T::subUserType, &T::remarks, &T::resource, &T::parkTimeout);
}

}  // namespace kt::traffic
