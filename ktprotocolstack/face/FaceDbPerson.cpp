#include "ktprotocolstack/face/FaceDbPerson.h"

#include <algorithm>
#include <cstring>

#include "ktprotocolstack/base/Versioned.h"

namespace kt::face {

namespace {

template <class T, class Work>
bool Copies(const T* from, T* to, Work work)
{
    return from && to && (from == to || WithinAllowance(work));
}

template <class Picture>
void CopyPath(const Picture* from, Picture* to)
{
    if (from->szFilePath && to->nFilePathLength > 0)
        to->szFilePath.Set(std::string_view(from->szFilePath.get()).substr(0, size_t(to->nFilePathLength) - 1));
    else
        to->szFilePath = from->szFilePath;
}

void CopyLentText(const char* from, uint8_t fromSize, char* to, uint8_t toSize)
{
    const size_t size = std::min(fromSize, toSize);
    if (!from || !to || size == 0) return;
    const size_t length = strnlen(from, size - 1);
    std::memmove(to, from, length);  // both may have been lent the same room
    to[length] = 0;
}

template <class Block>
void CopyLentBlock(const Block* from, Block* to)
{
    if (from && to) *to = *from;
}

template <class T>
void CopyIdentity(const T* from, T* to)
{
    CopyMembers(from, to, &T::szName, &T::stuBirthday, &T::szID, &T::byImportant, &T::bySex, &T::wImageNum, &T::byType,
                &T::byCertificateType, &T::byGlasses, &T::byAge, &T::szProvince, &T::szCity, &T::szUID, &T::szCountry,
                &T::bIsCustomType, &T::emEmotion);
}

template <class T>
void CopyPictures(const T* from, T* to)
{
    to->wImageNum = std::min<uint16_t>(from->wImageNum, uint16_t(std::size(to->stuImages)));
    CopyCounted(to->wImageNum, from->stuImages, to->stuImages, CopyFaceDbPictureInfo);
}

void CopyAllButPictures(const PersonInfo* from, PersonInfo* to)
{
    CopyIdentity(from, to);
    CopyMembers(from, to, &PersonInfo::szShortName, &PersonInfo::original);
    CopyLentText(from->szComment, from->byCommentSize, to->szComment, to->byCommentSize);
    CopyLentText(from->szGroupID, from->byGroupIDSize, to->szGroupID, to->byGroupIDSize);
    CopyLentText(from->szGroupName, from->byGroupNameSize, to->szGroupName, to->byGroupNameSize);
    CopyLentText(from->szFeatureValue, from->byFeatureValueSize, to->szFeatureValue, to->byFeatureValueSize);
}

// What both copies of an extended person take.
void CopyTraits(const PersonInfoEx* from, PersonInfoEx* to)
{
    using T = PersonInfoEx;
    CopyIdentity(from, to);
    CopyMembers(from, to, &T::szCustomType, &T::szComment, &T::szGroupID, &T::szGroupName, &T::szHomeAddress,
                &T::emGlassesType, &T::original, &T::nEye, &T::nMouth, &T::nMask, &T::nBeard, &T::nAttractive,
                &T::nFeatureState, &T::bAgeRange, &T::nAgeRange, &T::nEmotionNum, &T::emGroupAttribute,
                &T::stuEffectiveTime, &T::nFeatureErrCode, &T::dwFeatureValueOffset, &T::dwFeatureValueLength,
                &T::bFrozenStatus, &T::nFrequencyAlarmType, &T::nFrequencyTimes, &T::szUUID, &T::szRecordId);
}

template <class T>
void CopyMatch(const T* from, T* to)
{
    CopyMembers(from, to, &T::bySimilarity, &T::byRange, &T::byReserved, &T::stuTime, &T::szAddress, &T::bIsHit,
                &T::stuSceneImage, &T::nChannel, &T::szChannelString);
    if constexpr (std::is_same_v<T, FaceCandidateEx>)
        CopyMembers(from, to, &T::szSceneImagePath, &T::stuHuman, &T::byReserved2, &T::byReserved3);
}

}  // namespace

bool CopyFaceDbPictureInfo(const FaceDbPictureInfo* from, FaceDbPictureInfo* to)
{
    using T = FaceDbPictureInfo;
    return Copies(from, to, [&] {
        CopyMembers(from, to, &T::dwOffset, &T::dwLength, &T::wWidth, &T::wHeight, &T::bIsDetected, &T::byReserved,
                    &T::nReserved, &T::original);
        CopyPath(from, to);
    });
}

bool CopyFaceDbPictureInfoEx(const FaceDbPictureInfoEx* from, FaceDbPictureInfoEx* to)
{
    using T = FaceDbPictureInfoEx;
    return Copies(from, to, [&] {
        CopyMembers(from, to, &T::dwOffset, &T::dwLength, &T::dwWidth, &T::dwHeight, &T::bIsDetected, &T::szPictureID,
                    &T::nFeatureState, &T::nFeatureErrCode, &T::nPicOperate, &T::byReserved, &T::original);
        CopyPath(from, to);
    });
}

bool CopyFaceDbPersonInfo(const FaceDbPersonInfo* from, FaceDbPersonInfo* to)
{
    return Copies(from, to, [&] {
        CopyAllButPictures(from, to);
        CopyPictures(from, to);
    });
}

bool CopyFaceDbPersonInfoEx(const FaceDbPersonInfoEx* from, FaceDbPersonInfoEx* to)
{
    using T = FaceDbPersonInfoEx;
    return Copies(from, to, [&] {
        CopyTraits(from, to);
        CopyMembers(from, to, &T::emEmotions, &T::byReserved3);
        CopyPictures(from, to);
        to->nCustomPersonInfoNum =
            std::min<int32_t>(from->nCustomPersonInfoNum, int32_t(std::size(to->stuCustomPersonInfo)));
        for (int i = 0; i < to->nCustomPersonInfoNum; ++i)
            CopyMember(from->stuCustomPersonInfo[i].szPersonInfo, to->stuCustomPersonInfo[i].szPersonInfo);
        to->nImageExNum = std::min<int32_t>(from->nImageExNum, int32_t(std::size(to->stuImagesEx)));
        CopyCounted(to->nImageExNum, from->stuImagesEx, to->stuImagesEx, CopyFaceDbPictureInfoEx);
        CopyLentBlock(from->pstuPasserbyInfo, to->pstuPasserbyInfo);
        CopyLentBlock(from->pstuExamineeInfo, to->pstuExamineeInfo);
        CopyLentBlock(from->pstuResidentsInfo, to->pstuResidentsInfo);
        CopyLentBlock(from->pstuExtraInfo, to->pstuExtraInfo);
    });
}

bool CopyFaceMatchCandidate(const FaceMatchCandidate* from, FaceMatchCandidate* to)
{
    return Copies(from, to, [&] {
        CopyFaceDbPersonInfo(&from->stuPerson, &to->stuPerson);
        CopyMatch(from, to);
    });
}

bool CopyFaceMatchCandidateEx(const FaceMatchCandidateEx* from, FaceMatchCandidateEx* to)
{
    return Copies(from, to, [&] {
        CopyFaceDbPersonInfoEx(&from->stuPerson, &to->stuPerson);
        CopyMatch(from, to);
        CopyMembers(from, to, &FaceCandidateEx::stuTimeRealUTC, &FaceCandidateEx::bTimeRealUTC);
    });
}

bool CopyFacePersonInfo(const PersonInfo* from, PersonInfo* to)
{
    return Copies(from, to, [&] {
        CopyAllButPictures(from, to);
        CopyMember(from->stuImages, to->stuImages);
    });
}

bool CopyFaceCandidateInfo(const FaceCandidate* from, FaceCandidate* to)
{
    return Copies(from, to, [&] {
        CopyFacePersonInfo(&from->stuPerson, &to->stuPerson);
        CopyMatch(from, to);
    });
}

bool CopyFacePersonInfoEx(const PersonInfoEx* from, PersonInfoEx* to)
{
    using T = PersonInfoEx;
    return Copies(from, to, [&] {
        CopyTraits(from, to);
        CopyMembers(from, to, &T::stuImages, &T::nCustomPersonInfoNum, &T::stuCustomPersonInfo, &T::nImageExNum,
                    &T::stuImagesEx);
        std::copy_n(from->emEmotions, std::clamp<int32_t>(from->nEmotionNum, 0, int32_t(std::size(to->emEmotions))),
                    to->emEmotions);
    });
}

bool CopyFaceCandidateInfoExCore(const FaceCandidateEx* from, FaceCandidateEx* to)
{
    return Copies(from, to, [&] {
        CopyFacePersonInfoEx(&from->stuPerson, &to->stuPerson);
        CopyMatch(from, to);
    });
}

}  // namespace kt::face
