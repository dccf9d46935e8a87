#include "ktprotocolstack/smartevents/WasteEvents.h"

namespace kt::smartevents {
namespace {

// A list that begins with null is ignored.
template <class Wrapper>
void Begun(Io& io, const char* key, const Wrapper& list)
{
    if (io.In()[key].isNull() || !io.In()[key][0].isNull()) io(key, list);
}

}  // namespace

void Fields(Io& io, DEV_EVENT_DUSTBIN_RETREAT_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", ListOf<Unchecked<UShortPoint>>(r.nDetectRegionNum, r.stuDetectRegion));
    io("PresetID", r.dwPresetID)("PresetName", r.szPresetName)("ViolationDuration", r.dwViolationDuration);
    io("PictureType", r.dwPictureType)("SourceID", r.szSourceID)("RuleId", r.dwRuleId)("RuleName", r.szRuleName);
    io("AlarmType", Default{r.nAlarmType, io.In().isMember("AlarmType") ? 0 : -1});
}

void Fields(Io& io, DEV_EVENT_WASTE_MIXED_INVEST_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleId", r.dwRuleId)("PresetID", r.dwPresetID)("PresetName", r.szPresetName);
    io("Objects", List{r.nObjectsNum, r.stuObjects})("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("SourceID", r.szSourceID)("RuleName", r.szRuleName)("ViolationDuration", r.dwViolationDuration);
}

void Fields(Io& io, DEV_EVENT_PASS_WINDOW_DELIVERY_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleID", r.dwRuleID)("Objects", List{r.nObjectsNum, r.stuObjects});
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("DeliveryRegion", List{r.nDeliveryRegionNum, r.stuDeliveryRegion});
    io.At("SceneImage")("IndexInData", Default{r.nIndexInData, -1});
}

void Fields(Io& io, DEV_EVENT_DOOR_STATE_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("RuleId", r.nRuleId)("PresetID", r.dwPresetID)("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
    io("SceneImage", r.stuSceneImage)("AlarmType", r.szAlarmType);
    io.At("DoorStateAbnormal")("DSTimeSection", r.stuDSTimeSection);
    io.At("OpenDoorAbnormal")("ODTimeSection", r.stuODTimeSection);
    io.At("DoorStateAbnormal")("DoorState", r.dwDoorState);
    io.At("OpenDoorAbnormal")("LongTime", r.dwLongTime);
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
}

void Fields(Io& io, DEV_EVENT_CHANGE_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", OwnedList<KT_MSG_OBJECT>{r.nObjectsNum, r.pstuObjects, kMostOnHeap});
}

void Fields(Io& io, DEV_EVENT_DROP_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Objects", List{r.nObjectsNum, r.stuObjects});
    io.At("SceneImage")("IndexInData", Default{r.nIndexInData, -1});
}

void Fields(Io& io, CountingRegion& r)
{
    io("DetectRegion", List{r.nDetectRegionNum, r.stuDetectRegion});
}

void Fields(Io& io, DEV_EVENT_MULTI_MAN_NUM_DETECTION_INFO& r)
{
    io("Class", r.szClass);
    Begun(io, "Objects", List{r.nObjectsNum, r.stuObjects});
    Begun(io, "Info", OwnedList<CountingRegion>{r.nInfoNum, r.pstuInfo, kMostOnHeap});
}

void Fields(Io& io, DEV_EVENT_OBJECT_QUANTITY_DETECTION_INFO& r)
{
    io("Class", r.szClass);
    Begun(io, "Objects", List{r.nObjectsNum, r.stuObjects});
    Begun(io, "DetectRegion", ListOf<Unchecked<UIntPair>>(r.nDetectRegionNum, r.stuDetectRegion));
}

void Fields(Io& io, DEV_EVENT_PERSON_TRANS_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("Violation", List{r.nViolationNum, r.szViolation});
}

void Fields(Io& io, ComparePicture& r)
{
    io("IndexInData", Default{r.nIndexInData, -1})("PicType", r.dwPicType)("Offset", r.dwOffset);
    io("Length", r.dwLength)("FilePath", r.szFilePath)("BoundingBox", r.stuBoundingBox);
}

void Fields(Io& io, DEV_EVENT_PIC_COMPARE_DETECTION_INFO& r)
{
    Fields(io, static_cast<GroupedEvent&>(r));
    io("PresetID", r.dwPresetID)("TaskID", r.szTaskID)("IsAlarm", r.bIsAlarm);
    io("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
}

void Fields(Io& io, UserPicture& r)
{
    io("Offset", r.dwOffset)("Length", r.dwLength)("Width", r.wWidth)("Height", r.wHeight);
    io("Type", Range{r.nType, 0, 5, -1});
}

void Fields(Io& io, DEV_EVENT_USER_MANAGER_FOR_PN_SDK_INFO& r)
{
    io("UserID", r.szUserID)("UserName", r.szUserName)("UserType", Default{r.nUserType, -1})("UseTime", r.nUseTime);
    io("Authority", r.nAuthority)("TimeSections", List{r.nTimeSectionsNum, r.dwTimeSections});
    io("ValidTo", r.stuValidTo)("SpecialDaysSchedule", List{r.nSpecialDaysScheduleNum, r.dwSpecialDaysSchedule});
    io("Type", r.nType)("Password", r.szPassword)("FaceList", List{r.nFaceListNum, r.szFaceList});
    io("CardList", List{r.nCardListNum, r.szCardList})("FingerList", List{r.nFingerListNum, r.szFingerList});
    io("DelAllUser", r.bDelAllUser)("ValidFrom", r.stuValidFrom)("SN", r.szSN)("UserCount", r.dwUserCount);
    io("FingerCount", r.dwFingerCount)("FaceCount", r.dwFaceCount)("CardCount", r.dwCardCount);
    io("ImageInfo", List{r.nImageInfoNum, r.stuImageInfo});
}

static constexpr EventRow kRows[] = {
    EventOf<DEV_EVENT_DUSTBIN_RETREAT_INFO>("DustbinRetreat"),
    EventOf<DEV_EVENT_WASTE_MIXED_INVEST_INFO>("WasteMixedInvest"),
    EventOf<DEV_EVENT_UNBROKEN_TRASH_BAG_INFO>("UnbrokenTrashBag"),
    EventOf<DEV_EVENT_PERSON_CARRY_TRASH_BAG_INFO>("PersonCarryTrashBag"),
    EventOf<DEV_EVENT_PASS_WINDOW_DELIVERY_INFO>("PassWindowDelivery"),
    EventOf<DEV_EVENT_DOOR_STATE_DETECTION_INFO>("DoorStateDetection"),
    EventOf<DEV_EVENT_CHANGE_DETECTION_INFO>("ChangeDetection"),
    EventOf<DEV_EVENT_DROP_DETECTION_INFO>("DropDetection"),
    EventOf<DEV_EVENT_MULTI_MAN_NUM_DETECTION_INFO>("MultiManNumDetection"),
    EventOf<DEV_EVENT_OBJECT_QUANTITY_DETECTION_INFO>("ObjectQuantityDetection"),
    EventOf<DEV_EVENT_PERSON_TRANS_DETECTION_INFO>("PersonTransDetection"),
    EventOf<DEV_EVENT_PIC_COMPARE_DETECTION_INFO>("PicCompareDetection"),
    EventOf<DEV_EVENT_USER_MANAGER_FOR_PN_SDK_INFO>("UserManagerForZbSDK"),
};
const std::span<const EventRow> kWasteEvents = kRows;

}  // namespace kt::smartevents
