// What heads do beyond moving: area scans, pan groups, snapshots at presets, and the washing of windows.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::video {

inline constexpr const char* kPtzSerialProtocols[] = {"PELCO-D", "PELCO-P"};

struct AreaScanLimitParam
{
    uint32_t dwSize = sizeof(AreaScanLimitParam);
    uint32_t dwChannel;
    uint32_t dwIndex;
    char szLimitMode[16];
    uint32_t dwZoom;
};
void Fields(Io& io, AreaScanLimitParam& param);

struct AreaScanParam
{
    uint32_t dwSize = sizeof(AreaScanParam);
    uint32_t dwChannel;
    uint32_t dwIndex;
};
void Fields(Io& io, AreaScanParam& param);

struct AreaScanQueryParam
{
    uint32_t dwSize = sizeof(AreaScanQueryParam);
    uint32_t dwChannel;
    uint32_t dwCount;
};
void Fields(Io& io, AreaScanQueryParam& param);

struct AreaScanList
{
    uint32_t dwSize = sizeof(AreaScanList);
    int32_t nCount;
    BOOL bValid[32];
};
bool Fields(Io& io, AreaScanList& list);  // false: no list

struct AreaScanStartParam
{
    uint32_t dwSize = sizeof(AreaScanStartParam);
    uint32_t dwChannel;
    uint32_t dwIndex;
    uint32_t dwSpeed;
    uint32_t dwTitleAngle;
};
void Fields(Io& io, AreaScanStartParam& param);

struct PanGroupInfo
{
    char szName[32];
    uint32_t dwSpeed;
    BOOL bEnable;
    uint32_t dwInterval;
};
void Fields(Io& io, PanGroupInfo& group);

struct PanGroupParam
{
    uint32_t dwSize = sizeof(PanGroupParam);
    int32_t nChannel;
    uint32_t dwIndex;
    PanGroupInfo stuInfo;
};
void Fields(Io& io, PanGroupParam& param);

struct PanGroupList
{
    uint32_t dwSize = sizeof(PanGroupList);
    int32_t nCount;
    PanGroupInfo stuGroups[8];
};
bool Fields(Io& io, PanGroupList& list);  // false: no list

struct PanPositionParam
{
    uint32_t dwSize = sizeof(PanPositionParam);
    int32_t nChannel;
    uint32_t dwIndex;
};
void Fields(Io& io, PanPositionParam& param);

inline constexpr const char* kLimitModes[] = {"", "Left", "Right", "Up", "Down"};
using LimitMode = Named<kLimitModes>;

struct PanGroupLimitParam
{
    uint32_t dwSize = sizeof(PanGroupLimitParam);
    int32_t nChannel;
    uint32_t dwIndex;
    LimitMode emLimitMode;
};
void Fields(Io& io, PanGroupLimitParam& param);

struct PresetSnapParam
{
    int32_t nIndex;
    int32_t nChannel;
    float fSpeed[3];
};
void Fields(Io& io, PresetSnapParam& param);

struct PtzFuncPreset
{
    BOOL bEnable;
    char szName[256];
    double dbPosition[3];
    int32_t nTiltBoundary;
};
void Fields(Io& io, PtzFuncPreset& preset);

struct PtzFuncPresetList  // sent and read
{
    uint32_t dwSize = sizeof(PtzFuncPresetList);
    int32_t nChannel;
    int32_t nIndex;
    int32_t nPresetNum;
    PtzFuncPreset stuPresets[512];
};
void Fields(Io& io, PtzFuncPresetList& list);

struct PresetQueryParam
{
    uint32_t dwSize = sizeof(PresetQueryParam);
    int32_t nChannel;
    int32_t nIndex;
};
void Fields(Io& io, PresetQueryParam& param);

struct WashPositionParam
{
    uint32_t dwSize = sizeof(WashPositionParam);
    uint32_t dwIndex;
    float fHeight;
    uint32_t dwChannel;
};
void Fields(Io& io, WashPositionParam& param);

struct WashInfo
{
    uint32_t dwSize = sizeof(WashInfo);
    float fAngle;
    float fDistance;
};
void Fields(Io& io, WashInfo& info);

using CReqPtzControlAreaScan_Set = Request<"PtzFunc.setAreaScanLimit", AreaScanLimitParam, None, Answer::Result>;
using CReqPtzControlAreaScan_Del = Request<"PtzFunc.deleteAreaScan", AreaScanParam, None, Answer::Result>;
using CReqPtzControlAreaScan_Get = Request<"PtzFunc.getAreaScan", AreaScanQueryParam, AreaScanList, Answer::Params>;
using CReqPtzControlAreaScan_Start = Request<"PtzFunc.startAreaScan", AreaScanStartParam, None, Answer::Result>;
using CReqPtzControlAreaScan_Stop = Request<"PtzFunc.stopAreaScan", AreaScanParam, None, Answer::Result>;
using CReqSetPanGroup = Request<"PtzFunc.setPanGroup", PanGroupParam, None, Answer::Result>;
using CReqGetPanGroup = Request<"PtzFunc.getPanGroup", Member<"channel", int32_t>, PanGroupList>;
using CReqGotoPosition = Request<"PtzFunc.gotoPanPosition", PanPositionParam, None, Answer::Result>;
using CReqPausePtzAction = Request<"PtzFunc.pausePtzAction", Member<"channel", int32_t>, None, Answer::Result>;
using CReqResumeLastTask = Request<"PtzFunc.resumeLastTask", Member<"channel", int32_t>, None, Answer::Result>;
using CReqSetPanGroupLimit = Request<"PtzFunc.setPanGroupLimit", PanGroupLimitParam, None, Answer::Result>;
using CReqPtzFuncGotoPresetSnap = Request<"PtzFunc.gotoPresetSnap", PresetSnapParam, None, Answer::Result, ObjectNever>;
using CPTZSetPreset = Request<"PtzFunc.setPreset", PtzFuncPresetList, None, Answer::Result>;
using CPTZGetPreset = Request<"PtzFunc.getPreset", PresetQueryParam, PtzFuncPresetList>;
using CPtzSetWashPosistion = Request<"PtzFunc.setWashPosistion", WashPositionParam, None, Answer::Result>;
using CPtzGetWashInfo = Request<"PtzFunc.getWashInfo", Member<"channel", int32_t>, WashInfo>;

}  // namespace kt::video
