// What the service of access controllers that keeps users, cards, fingerprints, faces and irises can do.
#pragma once

#include "ktprotocolstack/access/AccessService.h"

namespace kt::access {

// Asks for both parts unless the caller clears one. It has no dwSize, unlike the record that is
// returned.
struct AccessCapsQuery
{
    BOOL bWantCaps = 1;
    BOOL bWantMethods = 1;
};
void Fields(Io& io, AccessCapsQuery& r);

// Part of AccessACCaps, so its size counts there: 5 members of 4 bytes and 128 in reserve make
// 148.
struct AccessScheduleCaps
{
    BOOL bSupport;
    int32_t nMaxSchedules;
    int32_t nMaxTimePeriodsPerDay;
    int32_t nMaxSpecialDayGroups;
    int32_t nMaxDaysInSpecialDayGroup;
    uint8_t byReserved[128];
};
void Fields(Io& io, AccessScheduleCaps& r);

// Takes 960 bytes: 40 up to nMaxInsertRate, 148 for the schedules, 516 for the unlock modes with
// their count, 20 for the last five members and 236 in reserve.
struct AccessACCaps
{
    int32_t nChannels;
    BOOL bHasAlarmRecord;
    int32_t nEncryptionMethod;
    int32_t nHasFingerprintAuth;
    BOOL bHasCardAuth;
    BOOL bHasFaceAuth;
    BOOL bOnlySingleDoorAuth;
    BOOL bIsAsynAuth;
    BOOL bIsUserIsolate;
    int32_t nMaxInsertRate;
    AccessScheduleCaps stuScheduleCaps;
    // How many entries of nUnlockModes are filled, at most 128.
    int32_t nUnlockModeNum;
    int32_t nUnlockModes[128];
    int32_t nSupportHelmet;
    uint32_t nUserNameMaxLen;
    BOOL bSupportASGManager;
    BOOL bHasIrisAuth;
    BOOL bSupportDoorMultiSection;
    uint8_t byReserved[236];
};
void Fields(Io& io, AccessACCaps& r);

// The 512 bytes in reserve follow 16 bytes of members, 528 in all.
struct AccessUserCaps
{
    int32_t nMaxInsertRate;
    int32_t nMaxUsers;
    int32_t nMaxFingerPrintsPerUser;
    int32_t nMaxCardsPerUser;
    uint8_t byReserved[512];
};
void Fields(Io& io, AccessUserCaps& r);

struct AccessCardCaps
{
    int32_t nMaxInsertRate;
    int32_t nMaxCards;
    uint8_t byReserved[512];
};
void Fields(Io& io, AccessCardCaps& r);

struct AccessFingerprintCaps
{
    int32_t nMaxInsertRate;
    int32_t nMaxFingerprintSize;
    int32_t nMaxFingerprints;
    uint8_t byReserved[512];
};
void Fields(Io& io, AccessFingerprintCaps& r);

// Has 11 members of 4 bytes and 496 in reserve, 540 in all. One more such member means 4 bytes
// less in reserve.
struct AccessFaceCaps
{
    int32_t nMaxInsertRate;
    int32_t nMaxFaces;
    int32_t nRecognitionType;
    int32_t nRecognitionAlgorithmVender;
    uint32_t nRecognitionVersion;
    int32_t nMinPhotoSize;
    int32_t nMaxPhotoSize;
    int32_t nMaxGetPhotoRate;
    BOOL bIsSupportGetPhoto;
    BOOL bIsSupportOnlyIssueFaceEigen;
    BOOL bIsSupportOnlyImportFaceEigen;
    uint8_t byReserved[496];
};
void Fields(Io& io, AccessFaceCaps& r);

// Here the numbers are unsigned, unlike those for faces. 7 members and 500 bytes in reserve make
// 528.
struct AccessIrisCaps
{
    uint32_t nMaxInsertRate;
    uint32_t nMinIrisPhotoSize;
    uint32_t nMaxIrisPhotoSize;
    uint32_t nMaxIrisGroup;
    uint32_t nRecognitionAlgorithmVender;
    uint32_t nRecognitionVersion;
    uint32_t nMaxIrisesCount;
    uint8_t byReserved[500];
};
void Fields(Io& io, AccessIrisCaps& r);

// Flat, though the device keeps the three limits one level deeper than nTypes.
struct AccessAntisubmarineCaps
{
    uint32_t nTypes;
    uint32_t nMaxRouteRule;
    uint32_t nOneRouteMaxNode;
    uint32_t nOneNodeMaxReaderID;
    uint8_t byReserved[512];
};
void Fields(Io& io, AccessAntisubmarineCaps& r);

// The last two hold members that have the same name on the wire but come from different groups.
struct AccessInterLockCaps
{
    uint32_t nTypes;
    uint32_t nMaxRule;
    uint32_t nWithinMaxDoors;
    uint32_t nBetweenMaxDoors;
    uint8_t byReserved[512];
};
void Fields(Io& io, AccessInterLockCaps& r);

// Holds the groups by value, so the order and size of each one fix where the next begins. The
// names on the wire are independent of this order.
struct AccessServiceCapsInfo
{
    uint32_t dwSize = sizeof(AccessServiceCapsInfo);
    AccessACCaps stuAC;
    AccessUserCaps stuAccessUser;
    AccessCardCaps stuAccessCard;
    AccessFingerprintCaps stuAccessFingerprint;
    AccessFaceCaps stuAccessFace;
    AccessIrisCaps stuAccessIris;
    AccessAntisubmarineCaps stuAntisubmarine;
    AccessInterLockCaps stuInterLock;
};
// 4 + 960 + 528 + 520 + 524 + 540 + 528 + 528 + 528 = 4660. If it fails after a member was added,
// the reserve of that record was not shortened to match.
static_assert(sizeof(AccessServiceCapsInfo) == 4660);
void Fields(Io& io, AccessServiceCapsInfo& r);

using COperateAccessService_GetCaps =
    AccessRequest<"AC.getCaps", AccessCapsQuery, AccessServiceCapsInfo, Answer::Always>;

}  // namespace kt::access
