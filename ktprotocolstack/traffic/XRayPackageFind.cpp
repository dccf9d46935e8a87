#include "ktprotocolstack/traffic/XRayPackageFind.h"

#include "Utils/TextFields.h"

namespace kt::traffic {

void Fields(Io& io, XRaySearch& r)
{
    io("Token", r.token)("Total", r.total);
}

void Fields(Io& io, XRayPage& r)
{
    io("Token", r.token)("Count", r.count);
}

void Fields(Io& io, XRayPackageFindCondition& r)
{
    Io condition = io.At("Condition");
    condition.IfSet("StartTime", r.startTime).IfSet("EndTime", r.endTime);
    if (r.timeOrder == 1 || r.timeOrder == 2) condition("TimeOrder", PlusOne{r.timeOrder});
    if (io.reads) return;
    Value& out = condition.Out();
    for (const int32_t similarity : r.similarityRange) {
        if (r.similarityRange[0] || r.similarityRange[1]) out["SimilarityRange"].append(uint32_t(uint8_t(similarity)));
    }
    condition("ObjectType", ListOf<Names>(r.objectTypeCount, r.objectTypes, 0, ZeroIsEmpty));
    for (uint32_t i = 0; i < r.customTypeCount && i < std::size(r.customTypes); ++i)
        out["ObjectType"].append(std::string(FieldText(r.customTypes[i])));
}

void Fields(Io& io, XRayPackageObjectInfo& r)
{
    io("Grade", Range{r.grade, 0, 2, -1})("Similarity", r.similarity)("Type", XRayTypeOrName{r.objectType, r.typeName});
}

void Fields(Io& io, XRayPackageViewInfo& r)
{
    io("ViewType", Lenient{Range{r.viewType, 0, 2, 0}})("EnergyLength", r.energyLength)("EnergyPath", r.energyPath);
    io("ColorLength", r.colorLength)("ColorPath", r.colorPath)("ColorOverlayLength", r.colorOverlayLength);
    io("ColorOverlayPath", r.colorOverlayPath)("Object", List{r.objectCount, r.objects});
}

void Fields(Io& io, XRayPackageInfo& r)
{
    io("Time", r.time)("ChannelIn", r.channelIn)("ChannelOut", r.channelOut)("User", r.user);
    Io views = io.At("ViewInfo");
    for (uint32_t i = 0; i < std::size(r.views); ++i) {
        Io view = views.Element(i);
        if (!view.Has()) break;
        Fields(view, r.views[i]);
    }
}

void Fields(Io& io, XRayPackageList& r)
{
    io("Items", List{r.count, r.items, r.capacity, 0});
}

void Fields(Io& io, XRayOffset& r)
{
    io("Token", r.token)("Offset", r.offset);
}

void Fields(Io& io, XRayPackageStatisticsCondition& r)
{
    io.At("Condition").IfSet("StartTime", r.startTime).IfSet("EndTime", r.endTime)("Granularity", r.granularity);
}

void Fields(Io& io, XRayGradeCount& r)
{
    io("Grade", Range{r.grade, 0, 2, -1})("Count", r.count);
}

void Fields(Io& io, XRayTypeCount& r)
{
    io("Count", r.count)("Type", XRayTypeOrName{r.objectType, r.typeName});
}

void Fields(Io& io, XRayPackageStatisticsInfo& r)
{
    io("StartTime", r.startTime)("EndTime", r.endTime)("TotalCount", r.totalCount);
    io("StatisticsByGrade", List{r.gradeCount, r.grades})("StatisticsByType", List{r.typeCount, r.types});
}

void Fields(Io& io, XRayPackageStatisticsList& r)
{
    io("ResultList", List{r.count, r.items, r.capacity, 0});
}

void Fields(Io& io, XRayPackageCapsInfo& r)
{
    io.At("Caps")("ObjectTypes", ListOf<Names>(r.count, r.objectTypes, 0, ZeroIsEmpty));
}

}  // namespace kt::traffic
