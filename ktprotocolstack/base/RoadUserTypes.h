#pragma once

#include <iterator>

#include "ktprotocolstack/base/Request.h"

namespace kt {

// What radars, traffic counts and analyses of roads distinguish; vehicle records have the shorter kVehicleCategories.
inline constexpr const char* kRoadUserTypes[] = {"",
                                                 "Unknown",
                                                 "Motor",
                                                 "Bus",
                                                 "UnlicensedMotor",
                                                 "LargeCar",
                                                 "MicroCar",
                                                 "EmbassyCar",
                                                 "MarginalCar",
                                                 "AreaoutCar",
                                                 "ForeignCar",
                                                 "FarmTransmitCar",
                                                 "Tractor",
                                                 "Trailer",
                                                 "CoachCar",
                                                 "TrialCar",
                                                 "TemporaryEntryCar",
                                                 "TemporaryEntryMotorcycle",
                                                 "TemporarySteerCar",
                                                 "LargeTruck",
                                                 "MidTruck",
                                                 "MicroTruck",
                                                 "Microbus",
                                                 "SaloonCar",
                                                 "Carriage",
                                                 "MiniCarriage",
                                                 "SUV-MPV",
                                                 "SUV",
                                                 "MPV",
                                                 "PassengerCar",
                                                 "MotorBus",
                                                 "MidPassengerCar",
                                                 "MiniBus",
                                                 "Pickup",
                                                 "OilTankTruck",
                                                 "TankCar",
                                                 "SlotTankCar",
                                                 "DregsCar",
                                                 "ConcreteMixerTruck",
                                                 "Taxi",
                                                 "Police",
                                                 "Ambulance",
                                                 "General",
                                                 "WateringCar",
                                                 "FireEngine",
                                                 "MachineshopTruck",
                                                 "PowerLotVehicle",
                                                 "SuctionSewageTruck",
                                                 "NormalTankTrunk",
                                                 "SchoolBus",
                                                 "Excavator",
                                                 "Bulldozer",
                                                 "Crane",
                                                 "PumpTruck",
                                                 "Forklift",
                                                 "Electricbike",
                                                 "Non-Motor"};
using RoadUserType = Named<kRoadUserTypes>;
static_assert(std::size(kRoadUserTypes) == 57);

inline constexpr const char* kSpecialVehicles[] = {"",
                                                   "TankCar",
                                                   "SlotTankCar",
                                                   "DregsCar",
                                                   "ConcreteMixerTruck",
                                                   "Taxi",
                                                   "Police",
                                                   "Ambulance",
                                                   "General",
                                                   "WateringCar",
                                                   "FireEngine",
                                                   "MachineshopTruck",
                                                   "PowerLotVehicle",
                                                   "SuctionSewageTruck",
                                                   "NormalTankTrunk",
                                                   "SchoolBus",
                                                   "Excavator",
                                                   "Bulldozer",
                                                   "Crane",
                                                   "PumpTruck",
                                                   "Poultry",
                                                   "Tractor"};
using SpecialVehicle = Named<kSpecialVehicles>;
inline constexpr const char* kSunShades[] = {"Unknow", "WithSunShade", "WithoutSunShade"};
using SunShade = Named<kSunShades>;
inline constexpr const char* kSeatBelts[] = {"Unknow", "WithSafeBelt", "WithoutSafeBelt"};
using SeatBelt = Named<kSeatBelts>;
inline constexpr const char* kControlledVehicles[] = {
    "Other",          "OverdueNoCheck",      "BrigandageCar", "Breaking", "CausetroubleEscape",
    "OverdueParking", "CounterfeitPlateCar", "FakePlateCar",  "FocalCar", "GuaranteeCar",
    "FollowCar"};
using ControlledVehicle = Named<kControlledVehicles>;
inline constexpr const char* kRoadRanks[] = {"", "Rapid", "Trunk", "SubTrunk", "Branch"};
using RoadRank = Named<kRoadRanks>;
inline constexpr const char* kTurns[] = {"", "TurnLeft", "TurnRight", "Straight", "U-Turn"};
using LaneTurn = Named<kTurns, 0, NoCase>;
inline constexpr const char* kApproaches[] = {"", "Approach", "Leave"};
using Approach = Named<kApproaches>;
inline constexpr const char* kJams[] = {"", "Clear", "Jammed", "Slowed"};
using Jam = Named<kJams>;

}  // namespace kt
