// Pictures with measurements of their own kind: the temperatures of pigs.
#pragma once

#include "ktprotocolstack/analysis/NotificationText.h"
#include "ktprotocolstack/base/Geometry.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::analysis {

struct CustomSnapSubscribe
{
    uint32_t dwSize = sizeof(CustomSnapSubscribe);
    int32_t nChannel;
};
void Fields(Io& io, CustomSnapSubscribe& subscribe);

struct PigTemperInfo
{
    Rect stuRect;
    uint32_t nID;
    float fTemper[3];
};
void Fields(Io& io, PigTemperInfo& pig);

struct PigTemperDetail
{
    uint32_t nPigNum;
    PigTemperInfo stuPigs[48];
};
void Fields(Io& io, PigTemperDetail& detail);

inline constexpr const char* kCustomSnapPicTypes[] = {"", "PigTemper"};
using CustomSnapPicType = Named<kCustomSnapPicTypes>;

struct CustomSnapData
{
    int32_t nChannel;
    DateTime stuTime;
    CustomSnapPicType emPicType;
    PigTemperDetail stuDetail;  // only of "PigTemper"
};
void Fields(Io& io, CustomSnapData& data);
inline constexpr auto ParseCustomSnapNotification =
    &ParseNotificationText<"client.notifyCustomSnapData", CustomSnapData, From<"DataInfo">>;

struct CustomSnapDetachParam
{
    uint32_t SID;
    uint32_t proc;
    uint32_t nChannel;
};
void Fields(Io& io, CustomSnapDetachParam& param);

using CReqAttachCustomSnapPic = Attach<"CustomSnap.attachProc", "client.notifyCustomSnapData", CustomSnapData,
                                       CustomSnapSubscribe, From<"DataInfo">, AnyAnswer, SidOfRefusal>;
using CDetachReqCustomSnapPic = Request<"CustomSnap.detachProc", CustomSnapDetachParam>;

}  // namespace kt::analysis
