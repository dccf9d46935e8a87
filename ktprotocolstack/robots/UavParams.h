// The settings of drones: limits, speeds and what they do in an emergency.
#pragma once

#include "ktprotocolstack/robots/UavFrame.h"

namespace kt::robots {

inline constexpr const char* kUavParamNames[] = {
    "FENCE_ACTION",     "FENCE_ALT_MAX",  "FENCE_ENABLE",   "FENCE_MARGIN",   "FENCE_RADIUS", "FENCE_TYPE",
    "FP_ACTION",        "FP_ALT_MAX",     "FP_ALT_RADIUS",  "FP_ENABLE",      "FP_MARGIN",    "FP_POINTS_MAX",
    "FP_TYPE",          "FS_GCS_ENABLE",  "FS_THR_ENABLE",  "FS_TIME_ENABLE", "LAND_SPEED",   "RTL_ALT",
    "WPNAV_LOIT_SPEED", "WPNAV_SPEED",    "WPNAV_SPEED_DN", "WPNAV_SPEED_UP", "RALLY_ENABLE", "RTL_TYPE",
    "BOUNDARY_UI_TOT",  "BOUNDARY_N_TOT", "BOUNDARY_ON"};
using UavParamName = Named<kUavParamNames, -1>;

inline const char* GetUAVParamName(int position)
{
    return UavParamName(position).Name();
}
inline int GetUAVParamIndex(const std::string& name)  // -1: not known
{
    return UavParamName::FromName(name);
}

struct NET_UAV_PARAM
{
    static constexpr UavMessage kMessage{22, 25};
    UavParamName nParam;  // -1: not known
    float fValue;
};
void Layout(UavPayload& at, NET_UAV_PARAM& r);

struct NET_UAV_PARAM_GET_IN
{
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    std::vector<UavParamName> params;
};
bool PackUavFrames(const NET_UAV_PARAM_GET_IN& r, std::string* frames);

struct NET_UAV_PARAM_SET_IN
{
    int32_t nTargetSystem;
    int32_t nTargetComponent;
    std::vector<NET_UAV_PARAM> params;
};
bool PackUavFrames(const NET_UAV_PARAM_SET_IN& r, std::string* frames);

// The values come in the drone's order, and no more than were asked for.
class CReqGetUAVParam : public UavRequest<"uavParams.get", NET_UAV_PARAM_GET_IN, NET_UAV_PARAM>
{
public:
    bool ParseAnswerData(const char* data, int length) { return ParseFrames(data, length, in.params.size()); }
};
using CReqSetUAVParam = UavRequest<"uavParams.set", NET_UAV_PARAM_SET_IN>;
using CReqNotifyUAVParam = UavNotification<"client.notifyUAVParams", NET_UAV_PARAM, true>;

}  // namespace kt::robots
