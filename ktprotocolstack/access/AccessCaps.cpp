/*
 * Ties the capability records to the names used by the device, with one function for each record
 * that serves both reading and writing. The query says what is wanted; the answer is taken apart
 * by the last function, which opens "Caps" and passes each group to the function for its record.
 * The groups for routes and interlocks are nested on the wire but flat in memory.
 */
#include "ktprotocolstack/access/AccessCaps.h"

namespace kt::access {

void Fields(Io& io, AccessCapsQuery& r)
{
    io("WantCaps", r.bWantCaps)("WantMethods", r.bWantMethods);
}

void Fields(Io& io, AccessScheduleCaps& r)
{
    io("Support", r.bSupport)("MaxSchedules", r.nMaxSchedules)("MaxTimePeriodsPerDay", r.nMaxTimePeriodsPerDay);
    io("MaxSpecialDayGroups", r.nMaxSpecialDayGroups)("MaxDaysInSpecialDayGroup", r.nMaxDaysInSpecialDayGroup);
}

// Flags and plain numbers are mixed here: HasFingerprintAuth and SupportHelmet are kept as
// numbers, while HasCardAuth and HasFaceAuth are BOOL.
void Fields(Io& io, AccessACCaps& r)
{
    io("Channels", r.nChannels)("HasAlarmRecord", r.bHasAlarmRecord)("EncryptionMethod", r.nEncryptionMethod);
    io("HasFingerprintAuth", r.nHasFingerprintAuth)("HasCardAuth", r.bHasCardAuth)("HasFaceAuth", r.bHasFaceAuth);
    io("OnlySingleDoorAuth", IsOne{r.bOnlySingleDoorAuth})("IsAsynAuth", IsOne{r.bIsAsynAuth});
    io("IsUserIsolate", IsOne{r.bIsUserIsolate});
    // The schedule's limits are an object of their own, handled by the function above.
    io("MaxInsertRate", r.nMaxInsertRate)("ScheduleCaps", r.stuScheduleCaps);
    // Count and array go together; the array has 128 places.
    io("UnlockModes", ListOf<PlusOne>(r.nUnlockModeNum, r.nUnlockModes))("SupportHelmet", r.nSupportHelmet);
    io("UserNameMaxLen", r.nUserNameMaxLen)("SupportASGManager", r.bSupportASGManager)("HasIrisAuth", r.bHasIrisAuth);
    io("SupportDoorMultiSection", r.bSupportDoorMultiSection);
}

void Fields(Io& io, AccessUserCaps& r)
{
    io("MaxInsertRate", r.nMaxInsertRate)("MaxUsers", r.nMaxUsers);
    io("MaxFingerPrintsPerUser", r.nMaxFingerPrintsPerUser)("MaxCardsPerUser", r.nMaxCardsPerUser);
}

// "MaxInsertRate" also appears in other groups; each has its own, as the name is looked up inside
// its group.
void Fields(Io& io, AccessCardCaps& r)
{
    io("MaxInsertRate", r.nMaxInsertRate)("MaxCards", r.nMaxCards);
}

void Fields(Io& io, AccessFingerprintCaps& r)
{
    io("MaxInsertRate", r.nMaxInsertRate)("MaxFingerprintSize", r.nMaxFingerprintSize);
    io("MaxFingerprints", r.nMaxFingerprints);
}

void Fields(Io& io, AccessFaceCaps& r)
{
    io("MaxInsertRate", r.nMaxInsertRate)("MaxFaces", r.nMaxFaces)("RecognitionType", r.nRecognitionType);
    io("RecognitionAlgorithmVender", r.nRecognitionAlgorithmVender)("RecognitionVersion", r.nRecognitionVersion);
    io("MinPhotoSize", r.nMinPhotoSize)("MaxPhotoSize", r.nMaxPhotoSize)("MaxGetPhotoRate", r.nMaxGetPhotoRate);
    io("IsSupportGetPhoto", r.bIsSupportGetPhoto)("IsSupportOnlyIssueFaceEigen", r.bIsSupportOnlyIssueFaceEigen);
    io("IsSupportOnlyImportFaceEigen", r.bIsSupportOnlyImportFaceEigen);
}

void Fields(Io& io, AccessIrisCaps& r)
{
    io("MaxInsertRate", r.nMaxInsertRate)("MinIrisPhotoSize", r.nMinIrisPhotoSize);
    io("MaxIrisPhotoSize", r.nMaxIrisPhotoSize)("MaxIrisGroup", r.nMaxIrisGroup);
    io("RecognitionAlgorithmVender", r.nRecognitionAlgorithmVender)("RecognitionVersion", r.nRecognitionVersion);
    io("MaxIrisesCount", r.nMaxIrisesCount);
}

// "Types" stands beside "Main", not in it: the limits are reached as Main.MaxRouteRule and so on.
void Fields(Io& io, AccessAntisubmarineCaps& r)
{
    Io route = io("Types", r.nTypes).At("Main");
    route("MaxRouteRule", r.nMaxRouteRule)("OneRouteMaxNode", r.nOneRouteMaxNode);
    route("OneNodeMaxReaderID", r.nOneNodeMaxReaderID);
}

void Fields(Io& io, AccessInterLockCaps& r)
{
    Io rule = io("Types", r.nTypes).At("Main");
    rule("MaxRule", r.nMaxRule);
    // The same name is used twice, so the group decides: Main.Within.MaxDoors goes to
    // nWithinMaxDoors, Main.Between.MaxDoors to nBetweenMaxDoors. Both groups have to be opened
    // from `rule`.
    rule.At("Within")("MaxDoors", r.nWithinMaxDoors);
    rule.At("Between")("MaxDoors", r.nBetweenMaxDoors);
}

void Fields(Io& io, AccessServiceCapsInfo& r)
{
    Io caps = io.At("Caps");
    // Writing always takes the newer spelling. Reading takes it if that member is there and not
    // null: an answer with just "AccessFingerprint" makes this false, and the older name is read
    // below. If neither is there, the older name is tried and finds nothing.
    const bool newer = !io.reads || !caps.In()["AccessFingerPrint"].isNull();  // older devices spell it otherwise
    caps("AC", r.stuAC)("AccessUser", r.stuAccessUser)("AccessCard", r.stuAccessCard);
    caps(newer ? "AccessFingerPrint" : "AccessFingerprint", r.stuAccessFingerprint)("AccessFace", r.stuAccessFace);
    // The interlock group is called "InterLockCaps" on the wire, unlike its neighbours, whose
    // names have no such ending.
    caps("AccessIris", r.stuAccessIris)("Antisubmarine", r.stuAntisubmarine)("InterLockCaps", r.stuInterLock);
}

}  // namespace kt::access
