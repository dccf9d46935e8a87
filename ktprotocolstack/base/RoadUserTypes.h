#pragma once

#include <iterator>

namespace kt {

// What radars, traffic counts and analyses of roads tell apart; vehicle records have the shorter kVehicleCategories.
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
inline constexpr const char* kSunShades[] = {"Unknow", "WithSunShade", "WithoutSunShade"};
inline constexpr const char* kSeatBelts[] = {"Unknow", "WithSafeBelt", "WithoutSafeBelt"};
inline constexpr const char* kControlledVehicles[] = {
    "Other",          "OverdueNoCheck",      "BrigandageCar", "Breaking", "CausetroubleEscape",
    "OverdueParking", "CounterfeitPlateCar", "FakePlateCar",  "FocalCar", "GuaranteeCar",
    "FollowCar"};
inline constexpr const char* kRoadRanks[] = {"", "Rapid", "Trunk", "SubTrunk", "Branch"};
inline constexpr const char* kTurns[] = {"", "TurnLeft", "TurnRight", "Straight", "U-Turn"};
inline constexpr const char* kApproaches[] = {"", "Approach", "Leave"};
inline constexpr const char* kJams[] = {"", "Clear", "Jammed", "Slowed"};

}  // namespace kt
