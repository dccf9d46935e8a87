#include "ktprotocolstack/traffic/UnpackingManager.h"

namespace kt::traffic {

void Fields(Io& io, XRayInsideObject& r)
{
    io("Grade", Range{r.grade, 0, 2, -1})("Similarity", r.similarity);
    io("Type", XRayTypeOrName{r.type, r.typeName})("BoundingBox", r.boundingBox);
}

void Fields(Io& io, XRayUnpackingPackageInfo& r)
{
    io("PackageTag", r.packageTag).IfPresent("MainViewInside", List{r.mainViewCount, r.mainViewInside, NegativeIsNone});
    io.IfPresent("SlaveViewInside", List{r.slaveViewCount, r.slaveViewInside, NegativeIsNone});
}

void Fields(Io& io, XRayUnpackingResult& r)
{
    io.At("Content")("PackageInfo", r.packageInfo);
}

void Fields(Io& io, XRayRelatedImage& r)
{
    io("ImageType", r.imageType)("Offset", r.offset)("Length", r.length);
}

void Fields(Io& io, XRayIdentityInfo& r)
{
    io("CitizenIDNo", r.citizenIDNo)("CitizenName", r.citizenName)("Sex", r.sex)("Age", r.age);
}

void Fields(Io& io, XRayUnpackingCheckInfo& r)
{
    Io check = io.At("CheckInfo");
    check("UTC", r.UTC)("UTCMS", r.UTCMS)("PackageTag", r.packageTag);
    check("RelatedImage", List{r.relatedImageCount, r.relatedImages})("IdentityInfo", r.identityInfo);
    check("ContrabandClass", ListOf<Names>(r.contrabandCount, r.contrabandClasses, 0, ZeroIsEmpty));
    check("ProcessMode", Default{r.processMode, -1});
    check("Checker", r.checker)("AlarmLocation", r.alarmLocation)("AlarmTime", r.alarmTime);
    check("PlaceOfDeparture", r.placeOfDeparture)("Destination", r.destination);
}

}  // namespace kt::traffic
