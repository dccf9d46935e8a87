// Packages that are opened by hand: what was seen in them, and what the check found.
#pragma once

#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/traffic/XRayTypes.h"

namespace kt::traffic {

struct XRayInsideObject
{
    int32_t grade;  // 0 to 2, -1: another
    XRayObjectType type;
    uint32_t similarity;
    Rect boundingBox;
    char typeName[32];  // of an unknown type
    Original original;
};
void Fields(Io& io, XRayInsideObject& r);

struct XRayUnpackingPackageInfo
{
    char packageTag[32];
    int32_t mainViewCount;
    XRayInsideObject mainViewInside[32];
    int32_t slaveViewCount;
    XRayInsideObject slaveViewInside[32];
    Original original;
};
void Fields(Io& io, XRayUnpackingPackageInfo& r);
inline constexpr auto ParseXRayPackageInfo = &ParseRecord<XRayUnpackingPackageInfo>;
inline constexpr auto PackXRayPackageInfo = &WriteRecord<XRayUnpackingPackageInfo>;

struct XRayUnpackingResult
{
    uint32_t dwSize = sizeof(XRayUnpackingResult);
    XRayUnpackingPackageInfo packageInfo;
};
void Fields(Io& io, XRayUnpackingResult& r);
inline constexpr auto PackXRayUnpackingContent = &PackRecord<XRayUnpackingResult>;

struct XRayRelatedImage
{
    uint32_t imageType;
    uint32_t offset;
    uint32_t length;
};
void Fields(Io& io, XRayRelatedImage& r);

struct XRayIdentityInfo
{
    char citizenName[128];
    Sex sex;
    char citizenIDNo[20];
    uint32_t age;
};
void Fields(Io& io, XRayIdentityInfo& r);

struct XRayUnpackingCheckInfo
{
    uint32_t dwSize = sizeof(XRayUnpackingCheckInfo);
    uint32_t UTC;
    uint32_t UTCMS;
    char packageTag[32];
    XRayRelatedImage relatedImages[64];
    uint32_t relatedImageCount;
    uint32_t alarmTime;
    XRayIdentityInfo identityInfo;
    uint32_t contrabandCount;
    int32_t processMode;  // -1: none
    char checker[128];
    char alarmLocation[256];
    XRayObjectType contrabandClasses[64];
    char placeOfDeparture[256];
    char destination[256];
};
void Fields(Io& io, XRayUnpackingCheckInfo& r);

using CReqXRayAttachUnpackingResult =
    Attach<"XRayCentralJudgementManager.attachUnpackingResult", "", None, None, Proc::None, AnyAnswer, SignedSid>;
using CReqXRayDetachUnpackingResult =
    Detach<"XRayCentralJudgementManager.detachUnpackingResult", Answer::Default, SignedSid>;
using CReqXRayUploadUppackingCheck =
    Request<"UnpackingManager.uploadUnpackingCheckInfo", XRayUnpackingCheckInfo, None, Answer::Result>;

}  // namespace kt::traffic
