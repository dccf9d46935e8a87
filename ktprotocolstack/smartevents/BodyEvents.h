// Faces with the bodies they belong to.
#pragma once

#include "ktprotocolstack/base/Person.h"
#include "ktprotocolstack/smartevents/EventRows.h"

namespace kt::smartevents {

struct DEV_EVENT_FACE_BODY_DETECT_INFO : GroupedEvent
{
    SceneClass emClass;
    uint32_t dwObjectID;
    uint32_t dwRuleID;
    uint32_t dwSequence;
    FoundFaceAttributes stuFaceAttributes;
    HumanAttributes stuHumanAttributes;
    ImageInfo stuBodyImage;
    ImageInfo stuFaceImage;
    ImageInfo stuSceneImage;
    ObjectBoxes stuFaceObject;
    ObjectBoxes stuHumanObject;
};
void Fields(Io& io, DEV_EVENT_FACE_BODY_DETECT_INFO& r);

struct DEV_EVENT_FACE_BODY_ANALYSE_INFO : DEV_EVENT_FACE_BODY_DETECT_INFO
{
    FaceCandidateEx stuCandidates[50];
    int32_t nCandidatesNum;
};
void Fields(Io& io, DEV_EVENT_FACE_BODY_ANALYSE_INFO& r);

}  // namespace kt::smartevents
