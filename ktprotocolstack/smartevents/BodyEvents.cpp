#include "ktprotocolstack/smartevents/BodyEvents.h"

namespace kt::smartevents {

void Fields(Io& io, DEV_EVENT_FACE_BODY_DETECT_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Class", r.emClass)("ObjectID", r.dwObjectID)("RuleID", r.dwRuleID);
    io("Sequence", r.dwSequence).IfPresent("FaceAttributes", r.stuFaceAttributes);
    io.IfPresent("HumanAttributes", r.stuHumanAttributes)("BodyImage", r.stuBodyImage)("FaceImage", r.stuFaceImage);
    io("SceneImage", r.stuSceneImage).IfPresent("FaceObject", r.stuFaceObject);
    io.IfPresent("HumanObject", r.stuHumanObject);
}

void Fields(Io& io, DEV_EVENT_FACE_BODY_ANALYSE_INFO& r)
{
    Fields(io, static_cast<DEV_EVENT_FACE_BODY_DETECT_INFO&>(r));
    io("Candidates", List{r.nCandidatesNum, r.stuCandidates});
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_FACE_BODY_DETECT_INFO>("FaceBodyDetect"),
    EventOf<DEV_EVENT_FACE_BODY_ANALYSE_INFO>("FaceBodyAnalyse"),
};
const std::span<const EventRow> kBodyEvents = kRows;

}  // namespace kt::smartevents
