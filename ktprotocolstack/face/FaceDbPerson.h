// Persons and candidates of a face database, and functions that copy them from a request's records to the caller's.
#pragma once

#include "ktprotocolstack/base/Person.h"

namespace kt::face {

// The databases have the same records as the events.
using FaceDbPictureInfo = PersonImageInfo;
using FaceDbPictureInfoEx = PersonImageInfoEx;
using FaceDbPersonInfo = PersonInfo;
using FaceDbPersonInfoEx = PersonInfoEx;
using FaceDbPasserbyInfo = PasserbyInfo;
using FaceDbExamineeInfo = ExamineeInfo;
using FaceDbResidentsInfo = ResidentsInfo;
using FaceDbPersonExtraInfo = PersonExtraInfo;
using FaceSceneImageInfo = SceneImageInfo;
using FaceMatchCandidate = FaceCandidate;
using FaceMatchCandidateEx = FaceCandidateEx;
using FaceMatchCandidateWithObjects = FaceCandidateWithObjects;

using kt::PersonTexts;

// A plain assignment copies a person's own texts and blocks, but only points to those of the application. These
// functions copy all to where the target points, as far as there is room, and leave out what it has none for. A
// picture gets a path of its own, shorter than the target's nFilePathLength where that is set. False: a record is null,
// or there was no memory.
bool CopyFaceDbPictureInfo(const FaceDbPictureInfo* from, FaceDbPictureInfo* to);
bool CopyFaceDbPictureInfoEx(const FaceDbPictureInfoEx* from, FaceDbPictureInfoEx* to);
bool CopyFaceDbPersonInfo(const FaceDbPersonInfo* from, FaceDbPersonInfo* to);
bool CopyFaceDbPersonInfoEx(const FaceDbPersonInfoEx* from, FaceDbPersonInfoEx* to);
bool CopyFaceMatchCandidate(const FaceMatchCandidate* from, FaceMatchCandidate* to);
bool CopyFaceMatchCandidateEx(const FaceMatchCandidateEx* from, FaceMatchCandidateEx* to);

// For records of recognitions: all pictures go whole, whatever their count.
bool CopyFacePersonInfo(const PersonInfo* from, PersonInfo* to);
bool CopyFaceCandidateInfo(const FaceCandidate* from, FaceCandidate* to);
// These also leave all blocks unchanged.
bool CopyFacePersonInfoEx(const PersonInfoEx* from, PersonInfoEx* to);
bool CopyFaceCandidateInfoExCore(const FaceCandidateEx* from, FaceCandidateEx* to);  // without the time in UTC

}  // namespace kt::face
