#include "ktprotocolstack/events/PeopleEvents.h"

#include "ktprotocolstack/events/EventRows.h"

namespace kt::events {

void Fields(Io& io, DistanceDetectionEventInfo& r)
{
    io("PresetID", r.nPresetID);
}

void Fields(Io& io, StayDetectionEventInfo& r)
{
    io("GroupID", r.nGroupID)("CountInGroup", r.nCountInGroup)("IndexInGroup", r.nIndexInGroup);
    io("Count", r.nCount)("PresetID", r.nPresetID);
}

void Fields(Io& io, AbnPostDetectionEventInfo& r)
{
    io("UTCMS", r.nUTCMS);
}

void Fields(Io& io, CrowdCircle& r)
{
    io("Center", r.stuCenter)("Radius", r.nRadius);
}

void Fields(Io& io, CrowdRegion& r)
{
    io("RegionID", r.nRegionID)("PeopleNum", r.nPeopleNum);
}

void Fields(Io& io, CrowdDetectionEventInfo& r)
{
    io("AlarmMask", r.nAlarmMask);
    if (io.reads) r.nAlarmMask &= 3;
    io("CrowdList", List{r.nCrowdListNum, r.stuCrowdList})("RegionList", List{r.nRegionListNum, r.stuRegionList});
}

void Fields(Io& io, FaceRecognitionEventInfo& r)
{
    Io faceBoxColor = io.At("FaceBoxColor");
    faceBoxColor("FaceID", r.nFaceID)("Color", r.stuColor);
}

void Fields(Io& io, NonMotorEntryingEventInfo& r)
{
    io("Sequence", r.nSequence)("Objects", List{r.nObjectsNum, r.stuObjects});
}

void Fields(Io& io, WorkSuitFeatureAbstractEventInfo& r)
{
    io("Infos", List{r.nInfosNum, r.stuInfos});
}

void Fields(Io& io, WorkSuitProgress& r)
{
    io("GroupID", r.szGroupID)("Process", r.nProcess)("Token", r.nToken)("SucceedCnt", r.nSucceedCnt);
    io("FailedCnt", r.nFailedCnt);
    io("FailedSourceFileNames", List{r.nFailedSourceFileNamesNum, r.szFailedSourceFileNames});
    io("FailedSourceUID", List{r.nFailedSourceUIDNum, r.szFailedSourceUID});
    io("Errcodes", ListOf<Range>(r.nErrcodesNum, r.nErrcodes, 1, 5, 0));
}

void Fields(Io& io, FaceFeatureAbstractEventInfo& r)
{
    io("Infos", List{r.nInfosNum, r.stuInfos});
}

void Fields(Io& io, FaceProgress& r)
{
    io("State", r.emState)("Process", r.nProcess)("UID", r.szUID)("GroupID", r.szGroupID);
    io("SucceedCnt", r.nSucceedCnt)("FailedCnt", r.nFailedCnt).IfPresent("Errcode", Range{r.nErrcode, 0, 25, 1});
    io("Token", r.nToken);
}

static constexpr EventRow kRows[] = {
    EventOf<DistanceDetectionEventInfo>("DistanceDetection"),
    EventOf<StayDetectionEventInfo>("StayDetection"),
    PlainEventOf<LeaveDetectionEventInfo>("LeaveDetection"),
    EventOf<AbnPostDetectionEventInfo>("AbnPostDetection"),
    EventOf<CrowdDetectionEventInfo>("CrowdDetection"),
    PlainEventOf<StrangerAlarmEventInfo>("StrangerAlarm"),
    EventOf<FaceRecognitionEventInfo>("FaceRecognition"),
    EventOf<NonMotorEntryingEventInfo>("NonMotorEntrying"),
    EventOf<WorkSuitFeatureAbstractEventInfo>("WorkSuitFeatureAbstract"),
    EventOf<FaceFeatureAbstractEventInfo>("FaceFeatureAbstract"),
};
const std::span<const EventRow> kPeopleEvents = kRows;

}  // namespace kt::events
