#include "ktprotocolstack/robots/UavMission.h"

#include <algorithm>

namespace kt::robots {

void Layout(UavPayload& at, NET_UAV_WAYPOINT& r)
{
    UAV_MISSION_ITEM item{};
    UAV_COMMAND_LONG command{};
    if (at.reads) {
        Layout(at, item);
        std::copy_n(item.fParam, 7, command.fParam);
        command.nCommand = item.nCommand;
        command.nTargetSystem = item.nTargetSystem;
        command.nTargetComponent = item.nTargetComponent;
        r = {item.nCurrent, item.nAutoContinue, item.nSeq, -1, {}};
        r.nType = ConvertUAVCommand(command, &r.stParam);
        at.refused = r.nType < 0;
        return;
    }
    at.refused = !ConvertUAVCommand(r.nType, r.stParam, &command);
    std::copy_n(command.fParam, 7, item.fParam);
    item.nSeq = r.nSeq;
    item.nCommand = command.nCommand;
    item.nTargetSystem = command.nTargetSystem;
    item.nTargetComponent = command.nTargetComponent;
    item.nFrame = 3;  // heights count from the start
    item.nCurrent = r.nCurrent;
    item.nAutoContinue = r.nAutoContinue;
    Layout(at, item);
}

void Fields(Io& io, NET_UAV_WAYPOINT_EVENT& r)
{
    io("Type", r.emType)("State", r.emState);
    io("Count", r.nCount)("Index", r.nIndex);
}

static constexpr const char* kParams[] = {
    "FENCE_ACTION",     "FENCE_ALT_MAX",  "FENCE_ENABLE",   "FENCE_MARGIN",   "FENCE_RADIUS", "FENCE_TYPE",
    "FP_ACTION",        "FP_ALT_MAX",     "FP_ALT_RADIUS",  "FP_ENABLE",      "FP_MARGIN",    "FP_POINTS_MAX",
    "FP_TYPE",          "FS_GCS_ENABLE",  "FS_THR_ENABLE",  "FS_TIME_ENABLE", "LAND_SPEED",   "RTL_ALT",
    "WPNAV_LOIT_SPEED", "WPNAV_SPEED",    "WPNAV_SPEED_DN", "WPNAV_SPEED_UP", "RALLY_ENABLE", "RTL_TYPE",
    "BOUNDARY_UI_TOT",  "BOUNDARY_N_TOT", "BOUNDARY_ON"};

const char* GetUAVParamName(int position)
{
    return position >= 0 && position < int(std::size(kParams)) ? kParams[position] : "";
}

int GetUAVParamIndex(const std::string& name)
{
    const auto found = std::find(std::begin(kParams), std::end(kParams), name);
    return found == std::end(kParams) ? -1 : int(found - kParams);
}

// Sixteen bytes, which a long name fills without a zero.
static void LayoutName(UavPayload& at, size_t offset, int32_t& param)
{
    char* const field = reinterpret_cast<char*>(at.bytes) + offset;
    if (at.reads)
        param = GetUAVParamIndex(std::string(field, strnlen(field, 16)));
    else
        std::strncpy(field, GetUAVParamName(param), 16);
}

void Layout(UavPayload& at, NET_UAV_PARAM_GET& r)
{
    at.As<uint8_t>(2, r.nTargetSystem).As<uint8_t>(3, r.nTargetComponent);
    LayoutName(at, 4, r.nParam);
}

void Layout(UavPayload& at, NET_UAV_PARAM_SET& r)
{
    at(0, r.fValue).As<uint8_t>(4, r.nTargetSystem).As<uint8_t>(5, r.nTargetComponent);
    LayoutName(at, 6, r.nParam);
}

void Layout(UavPayload& at, NET_UAV_PARAM& r)
{
    at(0, r.fValue);
    LayoutName(at, 8, r.nParam);
}

void Layout(UavPayload& at, NET_UAV_RALLY_POINT& r)
{
    at(0, r.nLatitude)(4, r.nLongitude)(8, r.nAltitude)(10, r.nBreakAltitude)(12, r.nLandDirection);
    at(14, r.nTargetSystem)(15, r.nTargetComponent)(16, r.nIndex)(17, r.nPointCount)(18, r.nFlags);
}

void Layout(UavPayload& at, NET_UAV_RALLY_FETCH& r)
{
    at(0, r.nTargetSystem)(1, r.nTargetComponent)(2, r.nIndex);
}

void Layout(UavPayload& at, NET_UAV_FENCE_POINT& r)
{
    at(0, r.fValues)(16, r.wValues)(20, r.nPointCount)(22, r.byValues);
}

void Layout(UavPayload& at, NET_UAV_FENCE_FETCH& r)
{
    at(0, r.wValue)(2, r.byValues);
}

}  // namespace kt::robots
