// Persons of face databases, and the candidates for a recognised face.
#pragma once

#include "ktprotocolstack/base/Attributes.h"
#include "ktprotocolstack/base/NonMotor.h"
#include "ktprotocolstack/base/OwnRoom.h"
#include "ktprotocolstack/base/Pictures.h"
#include "ktprotocolstack/base/Vehicle.h"

namespace kt {

inline constexpr const char* kPersonEmotions[] = {"",          "WearGlasses", "Smile",    "Anger",   "Sadness",
                                                  "Disgust",   "Fear",        "Surprise", "Neutral", "Laugh",
                                                  "NoGlasses", "Happy",       "Confused", "Scream",  "SunGlasses"};
using PersonEmotion = Named<kPersonEmotions>;
inline constexpr const char* kGlassesTypes[] = {"", "SunGlasses", "Glasses"};
using GlassesType = Named<kGlassesTypes>;
inline constexpr const char* kGroupAttributes[] = {"", "Normal", "BlackList", "WhiteList", "VIP", "Staff", "Leader"};
using GroupAttribute = Named<kGroupAttributes>;

inline constexpr NamedNumber kPersonTypes[] = {{"Normal", 1}, {"Suspicion", 2}, {"Thief", 3}, {"ArgXT", 3},
                                               {"VIP", 4},    {"FateCheck", 5}, {"Staff", 6}};
using PersonType = Named<kPersonTypes, 0, NoCase | ElseKeep | ElseNothing>;

struct Birthday  // 1990-5-7
{
    uint16_t wYear;
    uint8_t byMonth;
    uint8_t byDay;
};
void Convert(Io& at, Birthday& birthday);

struct PersonTextPointers  // of a PersonInfo: buffers of the application's or its own, and their sizes
{
    char* szComment;
    char* szGroupID;
    char* szGroupName;
    char* szFeatureValue;
    uint8_t byGroupIDSize;
    uint8_t byGroupNameSize;
    uint8_t byFeatureValueSize;
    uint8_t byCommentSize;
};

struct PersonTexts  // room for them
{
    void LendTo(PersonTextPointers& person);

    char szComment[100];
    char szGroupID[64];
    char szGroupName[128];
    char szFeatureValue[128];
};

struct PersonInfo : WithOwnRoom<PersonInfo, PersonTextPointers, PersonTexts>
{
    static constexpr auto Callers()
    {
        return std::tuple{&PersonInfo::szComment,      &PersonInfo::byCommentSize,      &PersonInfo::szGroupID,
                          &PersonInfo::byGroupIDSize,  &PersonInfo::szGroupName,        &PersonInfo::byGroupNameSize,
                          &PersonInfo::szFeatureValue, &PersonInfo::byFeatureValueSize, &PersonInfo::ownRoom};
    }

    char szShortName[16];  // or the type's text, with bIsCustomType
    Birthday stuBirthday;
    char szID[32];
    uint8_t byImportant;
    Sex::Byte bySex;
    uint16_t wImageNum;
    PersonImageInfo stuImages[48];
    PersonType::Byte byType;
    PersonCertificate::Byte byCertificateType;
    uint8_t byGlasses;
    uint8_t byAge;
    char szProvince[64];
    char szCity[64];
    char szName[64];
    char szUID[32];
    char szCountry[3];
    uint8_t bIsCustomType;
    PersonEmotion emEmotion;
    Original original;
};
void Fields(Io& io, PersonInfo& person);

struct CustomPersonInfo
{
    char szPersonInfo[64];
    uint8_t byReserved[124];
};
void Convert(Io& at, CustomPersonInfo& info);

struct PasserbyInfo
{
    int32_t nStorageAddrChannel;
    int32_t nStoragePresetID;
    DateTime stuStorageTime;
    DateTime stuLastAppearTime;
    int32_t nLastAppearAddrChannel;
    int32_t nLastAppearPresetID;
    uint32_t dwOccurrenceNumber;
    uint8_t byReserved[1020];
    Original original;
};
void Fields(Io& io, PasserbyInfo& passerby);

struct ExamineeInfo
{
    char szExamineeNumber[64];
    char szExamineeRoomNumber[64];
    char szExamineeSeatNumber[64];
    Original original;
};
void Fields(Io& io, ExamineeInfo& examinee);

struct HouseInfo
{
    uint32_t dwHousePayState;
    uint32_t dwFloor;
    char szHouseNo[64];
    uint8_t byReserved[952];
    Original original;
};
void Fields(Io& io, HouseInfo& house);

struct ResidentsInfo
{
    HouseInfo stuHouses[8];
    int32_t nHouseNum;
    uint8_t byReserved[2044];
    Original original;
};
void Fields(Io& io, ResidentsInfo& residents);

struct PersonExtraInfo
{
    char szComment[104];  // sent in place of the person's own, unless only that was changed since reading filled both
    DateTime stuAppointmentStartTime;
    DateTime stuAppointmentEndTime;
    char szAllowFloors[32];
    char szNameEX[128];
    char szIDEX[128];
    uint8_t byReserved[732];
};

struct PersonBlockPointers  // of a PersonInfoEx, which reading fills: blocks of the application's or its own
{
    PasserbyInfo* pstuPasserbyInfo;
    ExamineeInfo* pstuExamineeInfo;
    ResidentsInfo* pstuResidentsInfo;
    PersonExtraInfo* pstuExtraInfo;
};

struct PersonBlocks  // room for them; examinees are not searched for
{
    void LendTo(PersonBlockPointers& person);

    PasserbyInfo stuPasserbyInfo;
    ResidentsInfo stuResidentsInfo;
    PersonExtraInfo stuExtraInfo;
};

struct PersonInfoEx : WithOwnRoom<PersonInfoEx, PersonBlockPointers, PersonBlocks>
{
    static constexpr auto Callers()
    {
        return std::tuple{&PersonInfoEx::pstuPasserbyInfo, &PersonInfoEx::pstuExamineeInfo,
                          &PersonInfoEx::pstuResidentsInfo, &PersonInfoEx::pstuExtraInfo, &PersonInfoEx::ownRoom};
    }

    char szName[64];
    Birthday stuBirthday;
    uint8_t byImportant;
    Sex::Byte bySex;
    char szID[32];
    uint16_t wImageNum;
    PersonImageInfo stuImages[48];
    PersonType::Byte byType;
    PersonCertificate::Byte byCertificateType;
    uint8_t byGlasses;
    uint8_t byAge;
    char szProvince[64];
    char szCity[64];
    char szUID[32];
    char szCountry[3];
    uint8_t bIsCustomType;
    char szCustomType[16];
    char szComment[100];
    char szGroupID[64];
    char szGroupName[128];
    PersonEmotion emEmotion;
    char szHomeAddress[128];
    GlassesType emGlassesType;
    int32_t nEye;  // eye, mouth, mask and beard: one above the device's number, 0: not given
    int32_t nMouth;
    int32_t nMask;
    int32_t nBeard;
    int32_t nAttractive;  // -1: not given
    int32_t nFeatureState;
    int32_t bAgeRange;
    int32_t nAgeRange[2];
    int32_t nEmotionNum;
    PersonEmotion emEmotions[32];  // 0: any
    int32_t nCustomPersonInfoNum;
    CustomPersonInfo stuCustomPersonInfo[4];
    GroupAttribute emGroupAttribute;
    DateTime stuEffectiveTime;
    int32_t nFeatureErrCode;
    int32_t nImageExNum;
    PersonImageInfoEx stuImagesEx[6];  // sent in place of the others when there are any; reading fills both, and then
                                       // those that were changed are sent
    uint32_t dwFeatureValueOffset;
    uint32_t dwFeatureValueLength;
    uint8_t byReserved[128];
    BOOL bFrozenStatus;
    uint32_t dwReserved2;
    int32_t nFrequencyAlarmType;  // -1: unknown
    int32_t nFrequencyTimes;
    uint8_t byReserved2[128];
    char szUUID[64];
    char szRecordId[64];
    uint8_t byReserved3[92];
    Original original;
};
void Fields(Io& io, PersonInfoEx& person);

struct PersonInfoWithCar  // only written
{
    int32_t bPerson;
    PersonInfoEx stuPerson;
    int32_t nImageNum;
    PersonImageInfoEx stuImages[48];
    int32_t nBoundingBoxNum;
    Rect stuBoundingBoxes[48];
    int32_t nAttributeNum;
    TrafficCarAttribute stuAttributes[48];
};
void Fields(Io& io, PersonInfoWithCar& person);

// A person who is searched for is sent without the members that a new record has, too: nobody asks for them.
template <class Person>
void PersonToFind(Io& io, const char* key, Person& person)
{
    if (io.reads) return (void)io(key, person);
    const auto blank = std::make_unique<Person>();
    if constexpr (requires { blank->bPerson; }) blank->bPerson = person.bPerson;
    Value said, nothing;
    Write(said, person);
    Write(nothing, *blank);
    for (auto at = said.begin(); at != said.end(); ++at) {
        if (!(*at == std::as_const(nothing)[at.memberName()])) io.Out()[key][at.memberName()].swap(*at);
    }
}

// Some devices have a name of their own for persons of type 3: bit 0 of `personTypeFlags`. `params` holds the "person"
// or "Person", one or a list, as they were written.
void RenameThirdType(Value& params, int32_t personTypeFlags);

// ---- candidates for a recognised face ----

struct FaceCandidate
{
    static constexpr auto Callers() { return std::tuple{&FaceCandidate::stuPerson}; }

    PersonInfo stuPerson;
    uint8_t bySimilarity;
    uint8_t byRange;
    uint8_t byReserved[2];
    DateTime stuTime;
    char szAddress[260];
    BOOL bIsHit;
    SceneImageInfo stuSceneImage;
    uint8_t byAfterImage[8];
    int32_t nChannel;
    char szChannelString[32];
};
void Fields(Io& io, FaceCandidate& candidate);

struct FaceCandidateEx
{
    static constexpr auto Callers() { return std::tuple{&FaceCandidateEx::stuPerson}; }

    PersonInfoEx stuPerson;
    uint8_t bySimilarity;
    uint8_t byRange;
    uint8_t byReserved[2];
    DateTime stuTime;
    char szAddress[260];
    BOOL bIsHit;
    SceneImageInfo stuSceneImage;
    uint8_t byAfterImage[8];
    int32_t nChannel;
    char szSceneImagePath[256];
    HumanInfo stuHuman;
    uint8_t byReserved2[256];
    char szChannelString[32];
    DateTime stuTimeRealUTC;
    int32_t bTimeRealUTC;
    uint8_t byReserved3[76];
};
void Fields(Io& io, FaceCandidateEx& candidate);

struct FaceCandidateWithObjects
{
    static constexpr auto Callers() { return std::tuple{&FaceCandidateWithObjects::stuCandidate}; }

    FaceCandidateEx stuCandidate;
    int32_t nSimilarity2;
    int32_t nTaskID;
    NonMotorInfo stuNonMotor;
    VehicleInfo stuTrafficCar;
};
void Fields(Io& io, FaceCandidateWithObjects& candidate);

inline constexpr auto ParsePersonInfo = &ParseRecord<PersonInfo>;
inline constexpr auto ParsePersonInfoEx = &ParseRecord<PersonInfoEx>;
// `flags` as for RenameThirdType; 1, or 0 without a record.
int PackPersonInfo(Value& value, const PersonInfo* person, int flags);
int PackPersonInfoEx(Value& value, const PersonInfoEx* person, int flags);
int PackPersonInfoWithCar(Value& value, const PersonInfoWithCar* person, int flags);

inline constexpr auto ParseFaceMatchResult = &ParseRecord<FaceCandidate>;
inline constexpr auto ParseFaceMatchResultEx = &ParseRecord<FaceCandidateEx>;
inline constexpr auto ParseFaceMatchResultWithObjects = &ParseRecord<FaceCandidateWithObjects>;

}  // namespace kt
