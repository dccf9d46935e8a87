#include "Utils/NameTables.h"

#include <cstring>

#include "Utils/SensorNames.h"
#include "Utils/Text.h"

namespace Qorlix::Utils {
namespace {

constexpr NumberedName kSenseMethods[] = {{0, "DoorMagnetism"},
                                          {1, "PassiveInfrared"},
                                          {2, "GasSensor"},
                                          {3, "SmokingSensor"},
                                          {4, "WaterSensor"},
                                          {5, "ActiveInfrared"},
                                          {6, "GlassSensor"},
                                          {7, "EmergencySwitch"},
                                          {8, "ShockSensor"},
                                          {9, "DoubleMethod"},
                                          {10, "ThreeMethod"},
                                          {11, "TempSensor"},
                                          {12, "HumiditySensor"},
                                          {13, "WindSensor"},
                                          {14, "CallButton"},
                                          {15, "GasPressure"},
                                          {16, "GasConcentration"},
                                          {17, "GasFlow"},
                                          {18, "OtherSensor"},
                                          {19, "Oil"},
                                          {20, "MileageSensor"},
                                          {21, "UrgencyButton"},
                                          {22, "Steal"},
                                          {23, "Perimeter"},
                                          {24, "PreventRemove"},
                                          {25, "DoorBell"},
                                          {26, "AlterVolt"},
                                          {27, "DirectVolt"},
                                          {28, "AlterCur"},
                                          {29, "DirectCur"},
                                          {30, "RSUGeneral"},
                                          {31, "RSUDoor"},
                                          {32, "RSUPowerOff"},
                                          {33, "Temp1500"},
                                          {34, "TempDS18B20"},
                                          {35, "Humidity1500"},
                                          {36, "Infrared"},
                                          {37, "FireAlarm"},
                                          {38, "CO2"},
                                          {39, "Sound"},
                                          {40, "PM25"},
                                          {41, "SF6"},
                                          {42, "O3"},
                                          {43, "AmbientLight"},
                                          {44, "SignInButton"},
                                          {45, "LiquidLevel"},
                                          {46, "Distance"},
                                          {47, "WaterFlow"},
                                          {48, "KeypressSensor"},
                                          {49, "TempAndHumiSM7820B"},
                                          {50, "WattHurDDSU666"},
                                          {51, "CurtainSensor"},
                                          {52, "CasePreventRemove"}};

constexpr NumberedName kSensorUnits[] = {{0, "Centigrade"}, {1, "Fahrenheit"}, {2, "m/s"}, {3, "Percent"}};

constexpr struct
{
    int nType;
    const char* szName;
    bool bPrefix;  // the rest of the name says which one
} kStoragePartitions[] = {{0x1001, "ReadWrite", true}, {0x1002, "ReadOnly", false},  {0x1003, "Redundant", false},
                          {0x1004, "Backup", false},   {0x1005, "DrawFrame", false}, {0x1006, "NASFTP-", true},
                          {0x1007, "NASNFS-", true},   {0x1008, "NASSMB-", true},    {0x1009, "NASISCSI-", true},
                          {0x100A, "NASCloud-", true}};

constexpr NumberedName kVendorProtocols[] = {
    {0, "Private"},    {1, "AEBell"},     {2, "Panasonic"},    {3, "Sony"},       {4, "Dynacolor"},  {5, "TCWS"},
    {6, "Samsung"},    {7, "YOKO"},       {8, "AXIS"},         {9, "SANYO"},      {10, "Bosch"},     {11, "Pelco"},
    {12, "Provideo"},  {13, "ACTi"},      {14, "Vivotek"},     {15, "Arecont"},   {16, "PrivateEH"}, {17, "IMatek"},
    {18, "Shany"},     {19, "VideoTrec"}, {20, "Ura"},         {21, "Bticino"},   {22, "Onvif"},     {23, "Shepherd"},
    {24, "Yaan"},      {25, "Airpop"},    {26, "TYCO"},        {27, "Xunmei"},    {28, "HIKVISION"}, {29, "LG"},
    {30, "Aoqiman"},   {31, "BaoKang"},   {32, "Watchnet"},    {33, "Xvision"},   {34, "Fusitsu"},   {35, "Canon"},
    {36, "GE"},        {37, "Basler"},    {38, "Patro"},       {39, "CPKNC"},     {40, "CPRNC"},     {41, "CPUNC"},
    {42, "CPPLUS"},    {43, "XunmeiS"},   {44, "GDDW"},        {45, "PSIA"},      {46, "GB2818"},    {47, "GDYX"},
    {48, "General"},   {49, "CPUNR"},     {50, "CPUAR"},       {51, "AIRLIVE"},   {52, "NPE"},       {53, "AXVIEW"},
    {54, "DFWL"},      {56, "HYUNDAI"},   {57, "Aphd"},        {58, "WELLTRANS"}, {59, "CDJF"},      {60, "JVC"},
    {61, "INFINOVA"},  {62, "ADT"},       {63, "SIVIDI"},      {64, "CPUNP"},     {65, "HX"},        {66, "TJGS"},
    {79, "Multicast"}, {84, "RVi"},       {85, "MulticastTS"}, {95, "Honeywell"}, {98, "QNAP"}};

constexpr struct
{
    uint32_t nPoint;
    int nCode;
} kAlarmPoints[] = {{1, 0x2101},   {2, 0x2102},   {3, 0x2103},   {4, 0x2104},   {5, 0x2105},   {6, 0x2106},
                    {7, 0x2107},   {10, 0x210A},  {11, 0x210B},  {12, 0x210C},  {13, 0x210F},  {14, 0x2110},
                    {15, 0x2111},  {16, 0x2112},  {17, 0x2114},  {18, 0x2116},  {19, 0x2118},  {20, 0x2117},
                    {22, 0x2122},  {23, 0x2123},  {25, 0x2119},  {26, 0x211A},  {27, 0x211B},  {28, 0x211C},
                    {30, 0x211E},  {32, 0x211F},  {33, 0x2120},  {34, 0x2121},  {35, 0x2124},  {36, 0x2125},
                    {156, 0x210E}, {161, 0x2113}, {162, 0x2115}, {164, 0x211D}, {165, 0x2126}, {166, 0x2127},
                    {167, 0x2128}, {168, 0x212A}, {169, 0x212B}, {170, 0x2129}, {194, 0x2185}, {202, 0x2187}};

constexpr NumberedName kPlayModes[] = {{0, "Rotation"}, {0, "Tour"}, {1, "Real"}, {1, "RealTime"}};

constexpr NumberedName kDisconnectReasons[] = {{1, "Disconnect"},
                                               {2, "ChannelNotExist"},
                                               {3, "LoginOverTime"},
                                               {4, "NoVideo"},
                                               {5, "NoRight"},
                                               {6, "PlatformLoginFailed"},
                                               {7, "PlatformDisconnect"},
                                               {8, "GetStreamOverTime"},
                                               {9, "NoEnoughStream"},
                                               {10, "DecodeStreamFailed"},
                                               {11, "OffLine"},
                                               {13, "NotSD"},
                                               {14, "RtspProcessFailed"},
                                               {15, "PlayFailed"},
                                               {16, "SnapFailed"},
                                               {17, "FullChannelLinks"},
                                               {19, "AuthorizationError"}};

constexpr NumberedName kResolutions[] = {
    {0, "D1"},         {1, "HD1"},        {2, "BCIF"},     {2, "2CIF"},       {3, "CIF"},        {4, "QCIF"},
    {5, "VGA"},        {6, "QVGA"},       {7, "SVCD"},     {8, "QQVGA"},      {9, "SVGA"},       {10, "XVGA"},
    {11, "WXGA"},      {12, "SXGA"},      {13, "WSXGA"},   {14, "UXGA"},      {15, "WUXGA"},     {16, "ND1"},
    {17, "720"},       {17, "720P"},      {18, "1080"},    {18, "1080P"},     {19, "1_3M"},      {19, "1280x960"},
    {20, "2_5M"},      {20, "1872x1408"}, {21, "5M"},      {21, "3744x1408"}, {22, "3M"},        {22, "2048x1536"},
    {23, "5_0M"},      {23, "2432x2048"}, {24, "1_2M"},    {24, "1216x1024"}, {25, "1408x1024"}, {26, "3296x2472"},
    {27, "5_1M"},      {27, "2560x1920"}, {28, "960H"},    {29, "DV720P"},    {30, "2560x1600"}, {31, "2336x1752"},
    {32, "2592x2048"}, {33, "960x540"},   {34, "640x352"}, {35, "640x400"},   {36, "320x192"},   {37, "320x176"}};

constexpr NumberedName kStatusCodes[] = {{0, "OK"},
                                         {1, "InValidAuthority"},
                                         {3, "ResouceLimited"},
                                         {4, "Error"},
                                         {13, "Read_Limit"},
                                         {14, "PreviewOpened"},
                                         {15, "CompressOpened"},
                                         {16, "Offline"},
                                         {21, "CompressErrorUnknown"},
                                         {22, "CompressErrorOverDecode"},
                                         {23, "CompressErrorOverEncode"},
                                         {24, "CompressErrorNoneStream"},
                                         {25, "CompressErrorChipOffline"},
                                         {1001, "ChannelNotAdd"}};

}  // namespace

int NumberOf(std::span<const NumberedName> rows, const char* name, int otherwise)
{
    if (!name) return otherwise;
    for (const NumberedName& row : rows) {
        if (CompareStringNoCase(row.szName, name) == 0) return row.nNumber;
    }
    return otherwise;
}

const char* NameOf(std::span<const NumberedName> rows, int number, const char* otherwise)
{
    for (const NumberedName& row : rows) {
        if (row.nNumber == number) return row.szName;
    }
    return otherwise;
}

void GetSensorTypeIndex(const char* name, int* type)
{
    *type = NumberOf(kSenseMethods, name, -1);
}

const char* GetSensorTypeName(int type)
{
    return NameOf(kSenseMethods, type, "");
}

void GetSensorUnitIndex(const char* name, int* unit)
{
    *unit = NumberOf(kSensorUnits, name, -1);
}

int GetStoragePartitionType(const char* name)
{
    for (const auto& row : kStoragePartitions) {
        const int difference = row.bPrefix ? CompareStringNoCaseN(name, row.szName, int(strlen(row.szName)))
                                           : CompareStringNoCase(name, row.szName);
        if (difference == 0) return row.nType;
    }
    return 0;
}

uint8_t ConvertStringToVendorProtocol(const char* name)
{
    return uint8_t(NumberOf(kVendorProtocols, name, 0));
}

void ConvertVendorProtocolToString(uint8_t protocol, char* buf, int len)
{
    CopyTextToBuffer(NameOf(kVendorProtocols, protocol, nullptr), buf, len);
}

int ConvertAlarmPointTypeToEventCode(uint32_t type)
{
    for (const auto& row : kAlarmPoints) {
        if (row.nPoint == type) return row.nCode;
    }
    return -1;
}

int GetPlayModeType(const char* name)
{
    return NumberOf(kPlayModes, name, 2);
}

int GetDisconnectReason(const char* name)
{
    return NumberOf(kDisconnectReasons, name, 12);
}

int GetResolutionType(const char* name)
{
    return NumberOf(kResolutions, name, 255);
}

const char* GetResolutionName(int type)
{
    return NameOf(kResolutions, type, "Original");
}

int GetStatusCodeByName(const char* name)
{
    return NumberOf(kStatusCodes, name, -1);
}

}  // namespace Qorlix::Utils
