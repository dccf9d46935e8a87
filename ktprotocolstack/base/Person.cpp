#include "ktprotocolstack/base/Person.h"

#include <cstdio>

#include "ktprotocolstack/base/Names.h"

namespace kt {
namespace {

// The members of both records; only the text of a custom type has different places.
template <class Person, size_t N>
void PersonFields(Io& io, Person& person, char (&customType)[N])
{
    io.Optional("Sex", Names{person.bySex, 0, NoCase | ElseKeep | ElseNothing});
    io.Optional("CertificateType", Names{person.byCertificateType, 0, NoCase | ElseKeep | ElseNothing});
    const Birthday& day = person.stuBirthday;
    if (io.reads || (day.wYear && day.byMonth && day.byDay)) io.IfPresent("Birthday", person.stuBirthday);
    io.IfPresent("Province", person.szProvince).IfPresent("City", person.szCity).IfPresent("ID", person.szID);
    io.IfString("UID", person.szUID).IfPresent("Country", person.szCountry)("Glasses", person.byGlasses);
    io.Optional("Important", person.byImportant).IfPresent("IsCustomType", person.bIsCustomType);
    if (person.bIsCustomType == 1) io.IfPresent("Type", customType);
    if (person.bIsCustomType == 0 || io.reads) io.Optional("Type", person.byType);
    if (io.reads) io("Age", person.byAge)("Emotion", person.emEmotion);
}

// An answer takes no more than the buffer's room; what is sent ends where the text does.
void OwnersText(Io& io, const char* key, char* text, uint8_t room)
{
    const char* sent = text;
    if (io.reads)
        io(key, Buffer{text, room});
    else
        io(key, sent);
}

// Devices that tell a person's own texts as they are expect objects, too. So the changes are made in these.
void ExpectObjects(Io& io, const char* key)
{
    const Value* const told = MemberOf(io.Told(), key);
    if (!told || told->type() != arrayValue || !(*told)[0u].isString()) return;
    Value objects, before;
    for (uint32_t i = 0; i < told->size(); ++i)
        ((*told)[i].isString() ? objects[i]["PersonInfo"] : objects[i]) = (*told)[i];
    int32_t count = 0;
    decltype(PersonInfoEx::stuCustomPersonInfo) texts{};
    Read(*told, List{count, texts});
    Write(before, List{count, texts});
    Value& sent = io.Out()[key];
    if (std::optional<Value> changed = Changed({.told = &objects, .before = &before}, sent)) sent.swap(*changed);
    io.Expects(key);
}

void RenameThirdTypeOf(Value& person)
{
    const Value& sent = person;
    if (sent["Type"].asString() == "Thief" && sent["IsCustomType"].asInt() != 1) person["Type"] = "ArgXT";
}

template <class Person>
int PackPerson(Value& value, const Person* person, int flags)
{
    if (!PackRecord(person, value)) return 0;
    if (flags & 1) RenameThirdTypeOf(value);
    return 1;
}

template <class Candidate>
void CandidateFields(Io& io, Candidate& candidate)
{
    io.IfPresent("Person", candidate.stuPerson).IfPresent("Similarity", candidate.bySimilarity);
    io.IfPresent("Range", candidate.byRange)("Time", candidate.stuTime).IfPresent("Address", candidate.szAddress);
    io.IfPresent("IsHit", candidate.bIsHit).IfPresent("SceneImage", candidate.stuSceneImage);
    io.IfPresent("Channel", candidate.nChannel).IfPresent("ChannelString", candidate.szChannelString);
}

}  // namespace

void PersonTexts::LendTo(PersonTextPointers& person)
{
    person.szComment = szComment;
    person.byCommentSize = sizeof szComment;
    person.szGroupID = szGroupID;
    person.byGroupIDSize = sizeof szGroupID;
    person.szGroupName = szGroupName;
    person.byGroupNameSize = sizeof szGroupName;
    person.szFeatureValue = szFeatureValue;
    person.byFeatureValueSize = sizeof szFeatureValue;
}

void PersonBlocks::LendTo(PersonBlockPointers& person)
{
    person.pstuPasserbyInfo = &stuPasserbyInfo;
    person.pstuResidentsInfo = &stuResidentsInfo;
    person.pstuExtraInfo = &stuExtraInfo;
}

void Convert(Io& at, Birthday& birthday)
{
    if (at.Probing()) {
        birthday.wYear = uint16_t(at.Probing()->Number(&birthday, sizeof birthday, 1, 9999));
        birthday.byMonth = birthday.byDay = 1;
    } else if (at.reads) {
        int year = 0, month = 0, day = 0;
        sscanf(at.In().asString().c_str(), "%04d-%02d-%02d", &year, &month, &day);
        birthday = {uint16_t(year), uint8_t(month), uint8_t(day)};
    } else {
        char text[32];
        snprintf(text, sizeof text, "%d-%d-%d", birthday.wYear, birthday.byMonth, birthday.byDay);
        at.Out() = text;
    }
}

void Fields(Io& io, PersonInfo& person)
{
    PersonFields(io, person, person.szShortName);
    io.IfPresent("Image", List{person.wImageNum, person.stuImages});
    if (io.reads || person.szName[0])
        io.IfPresent("Name", person.szName);
    else
        io("Name", person.szShortName);
    OwnersText(io, "Comment", person.szComment, person.byCommentSize);
    OwnersText(io, "GroupID", person.szGroupID, person.byGroupIDSize);
    OwnersText(io, "GroupName", person.szGroupName, person.byGroupNameSize);
    OwnersText(io, "FeatureValue", person.szFeatureValue, person.byFeatureValueSize);
}

void Convert(Io& at, CustomPersonInfo& info)
{
    // Devices answer with texts or with what they are sent.
    if (at.In().isString())
        Convert(at, info.szPersonInfo);
    else
        at("PersonInfo", info.szPersonInfo);
}

void Fields(Io& io, PasserbyInfo& passerby)
{
    io("StorageAddrChannel", passerby.nStorageAddrChannel)("StoragePresetID", passerby.nStoragePresetID);
    io("StorageTime", passerby.stuStorageTime)("LastAppearTime", passerby.stuLastAppearTime);
    io("LastAppearAddrChannel", passerby.nLastAppearAddrChannel)("LastAppearPresetID", passerby.nLastAppearPresetID);
    io("OccurrenceNumber", passerby.dwOccurrenceNumber);
}

void Fields(Io& io, ExamineeInfo& examinee)
{
    io("ExamineeNumber", examinee.szExamineeNumber)("ExamineeRoomNumber", examinee.szExamineeRoomNumber);
    io("ExamineeSeatNumber", examinee.szExamineeSeatNumber);
}

void Fields(Io& io, HouseInfo& house)
{
    io.Optional("HousePayState", house.dwHousePayState)("Floor", house.dwFloor)("HouseNo", house.szHouseNo);
}

void Fields(Io& io, ResidentsInfo& residents)
{
    io.IfPresent("House", List{residents.nHouseNum, residents.stuHouses});
}

void Fields(Io& io, PersonInfoEx& person)
{
    PersonFields(io, person, person.szCustomType);
    io.IfPresent("Name", person.szName).IfString("Comment", person.szComment).IfString("GroupID", person.szGroupID);
    io.IfString("GroupName", person.szGroupName).IfString("HomeAddress", person.szHomeAddress);
    const bool usesEx = io.Prefers(std::tie(person.nImageExNum, person.stuImagesEx),
                                   std::tie(person.wImageNum, person.stuImages), person.nImageExNum != 0);
    if (io.reads || !usesEx) io.IfPresent("Image", List{person.wImageNum, person.stuImages});
    if (io.reads || usesEx) io.IfPresent("Image", List{person.nImageExNum, person.stuImagesEx});
    io.Optional("GlassesType", person.emGlassesType).Optional("Eye", PlusOne{person.nEye});
    io.Optional("Mouth", PlusOne{person.nMouth}).Optional("Mask", PlusOne{person.nMask});
    io.Optional("Beard", PlusOne{person.nBeard}).Optional("FeatureState", person.nFeatureState);
    if (io.reads || person.nAttractive >= 0) io("Attractive", Default{person.nAttractive, -1});
    io("EffectiveTime", person.stuEffectiveTime)("UUID", person.szUUID);
    io.IfPresent("FrozenStatus", person.bFrozenStatus);
    io.IfPresent("CustomPersonInfo", List{person.nCustomPersonInfoNum, person.stuCustomPersonInfo});
    ExpectObjects(io, "CustomPersonInfo");
    if (io.reads) {
        io("GroupAttribute", person.emGroupAttribute)("RecordId", person.szRecordId);
        io.IfPresent("FeatureErrCode", person.nFeatureErrCode);
        Io frequency = io.At("FrequencyInfo");
        if (frequency.Has())
            frequency("AlarmType", Range{person.nFrequencyAlarmType, 0, 1, -1})("Times", person.nFrequencyTimes);
        if (person.pstuPasserbyInfo) io.IfPresent("CustomPasserbyInfo", *person.pstuPasserbyInfo);
        if (person.pstuExamineeInfo) io.IfPresent("CustomExamineeInfo", *person.pstuExamineeInfo);
    } else {
        if (person.bAgeRange == 1) io("Age", person.nAgeRange);
        io("Emotion", Each(person.nEmotionNum, person.emEmotions, [](Io& at, PersonEmotion& emotion) {
               if (emotion == 0)
                   at.Out() = "*";
               else
                   Convert(at, emotion);
           }));
        io.At("FeatureValueInfo")("Offset", person.dwFeatureValueOffset)("Length", person.dwFeatureValueLength);
    }
    if (person.pstuResidentsInfo) io.IfPresent("CustomResidentsInfo", *person.pstuResidentsInfo);
    if (!person.pstuExtraInfo) return;
    PersonExtraInfo& extra = *person.pstuExtraInfo;
    io("NameEX", extra.szNameEX)("IDEX", extra.szIDEX);
    if (io.reads || io.Prefers(extra.szComment, person.szComment, extra.szComment[0] || io.IsWhole()))
        io("Comment", extra.szComment);
    io("AppointmentStartTime", extra.stuAppointmentStartTime)("AppointmentEndTime", extra.stuAppointmentEndTime);
    io("AllowFloors", extra.szAllowFloors);
}

void Fields(Io& io, PersonInfoWithCar& person)
{
    if (person.bPerson == 1) Fields(io, person.stuPerson);
    io("Image", List{person.nImageNum, person.stuImages});
    io("BoundingBox", List{person.nBoundingBoxNum, person.stuBoundingBoxes});
    io("TrafficCarAttribute", List{person.nAttributeNum, person.stuAttributes});
}

void RenameThirdType(Value& params, int32_t personTypeFlags)
{
    if (!(personTypeFlags & 1)) return;
    for (const char* key : {"person", "Person"}) {
        if (!params.isMember(key)) continue;
        Value& persons = params[key];
        if (persons.type() != arrayValue) RenameThirdTypeOf(persons);
        for (int i = 0; persons.type() == arrayValue && i < int(persons.size()); ++i) RenameThirdTypeOf(persons[i]);
    }
}

int PackPersonInfo(Value& value, const PersonInfo* person, int flags)
{
    return PackPerson(value, person, flags);
}

int PackPersonInfoEx(Value& value, const PersonInfoEx* person, int flags)
{
    return PackPerson(value, person, flags);
}

int PackPersonInfoWithCar(Value& value, const PersonInfoWithCar* person, int flags)
{
    return PackPerson(value, person, flags);
}

void Fields(Io& io, FaceCandidate& candidate)
{
    CandidateFields(io, candidate);
}

void Fields(Io& io, FaceCandidateEx& candidate)
{
    CandidateFields(io, candidate);
    if (io.reads) io.At("SceneImage").IfPresent("FilePath", candidate.szSceneImagePath);
    io.IfPresent("Human", candidate.stuHuman)("TimeRealUTC", TimeText{candidate.stuTimeRealUTC, Iso});
    if (io.reads && !io.In()["TimeRealUTC"].isNull()) candidate.bTimeRealUTC = 1;
}

void Fields(Io& io, FaceCandidateWithObjects& candidate)
{
    Fields(io, candidate.stuCandidate);
    io.IfPresent("Similarity2", candidate.nSimilarity2).IfPresent("TaskID", candidate.nTaskID);
    io.IfPresent("NonMotor", candidate.stuNonMotor).IfPresent("TrafficCar", candidate.stuTrafficCar);
}

}  // namespace kt
