// What heads do beyond moving: area scans, pan groups, snapshots at presets, and the washing of windows.
#pragma once

#include <vector>

#include "ktprotocolstack/video/Ptz.h"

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
void CopyAreaScanLimitParam(const AreaScanLimitParam* from, AreaScanLimitParam* to);

struct AreaScanParam
{
    uint32_t dwSize = sizeof(AreaScanParam);
    uint32_t dwChannel;
    uint32_t dwIndex;
};
void Fields(Io& io, AreaScanParam& param);
void CopyAreaScanParam(const AreaScanParam* from, AreaScanParam* to);

struct AreaScanQueryParam
{
    uint32_t dwSize = sizeof(AreaScanQueryParam);
    uint32_t dwChannel;
    uint32_t dwCount;
};
void Fields(Io& io, AreaScanQueryParam& param);
void CopyAreaScanQueryParam(const AreaScanQueryParam* from, AreaScanQueryParam* to);

struct AreaScanInfo
{
    BOOL bValid;
};
void Fields(Io& io, AreaScanInfo& r);

struct AreaScanList
{
    uint32_t dwSize = sizeof(AreaScanList);
    int32_t nCount;
    AreaScanInfo stuItems[32];
};
bool Fields(Io& io, AreaScanList& list);  // false: no list
void CopyAreaScanList(const AreaScanList* from, AreaScanList* to);

struct AreaScanStartParam
{
    uint32_t dwSize = sizeof(AreaScanStartParam);
    uint32_t dwChannel;
    uint32_t dwIndex;
    uint32_t dwSpeed;
    uint32_t dwTitleAngle;
};
void Fields(Io& io, AreaScanStartParam& param);
void CopyAreaScanStartParam(const AreaScanStartParam* from, AreaScanStartParam* to);

struct PanGroupInfo
{
    char szName[32];
    uint32_t dwSpeed;
    BOOL bEnable;
    uint32_t dwInterval;
    Original original;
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

inline constexpr const char* kPanGroupLimitModes[] = {"", "Left", "Right", "Up", "Down"};
using PanGroupLimitMode = Named<kPanGroupLimitModes>;

struct PanGroupLimitParam
{
    uint32_t dwSize = sizeof(PanGroupLimitParam);
    int32_t nChannel;
    uint32_t dwIndex;
    PanGroupLimitMode emLimitMode;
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
    Original original;
};
void Fields(Io& io, PtzFuncPreset& preset);

struct PresetSetParam
{
    uint32_t dwSize = sizeof(PresetSetParam);
    int32_t nChannel;
    int32_t nIndex;
    std::vector<PtzFuncPreset> presets;  // 512 are sent at the most
};
void Fields(Io& io, PresetSetParam& r);

struct PresetQueryResult
{
    uint32_t dwSize = sizeof(PresetQueryResult);
    int32_t nChannel;
    int32_t nIndex;
    std::vector<PtzFuncPreset> presets;
};
void Fields(Io& io, PresetQueryResult& r);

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

struct WashInfoQuery : PtzChannelParam  // its channel travels unsigned
{
};
void Fields(Io& io, WashInfoQuery& r);
bool PackPtzChannel(const PtzChannelParam* param, Value& value);  // likewise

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
using CReqGetPanGroup = Request<"PtzFunc.getPanGroup", PtzChannelParam, PanGroupList>;
using CReqGotoPosition = Request<"PtzFunc.gotoPanPosition", PanPositionParam, None, Answer::Result>;
using CReqPausePtzAction = Request<"PtzFunc.pausePtzAction", PtzChannelParam, None, Answer::Result>;
using CReqResumeLastTask = Request<"PtzFunc.resumeLastTask", PtzChannelParam, None, Answer::Result>;
using CReqSetPanGroupLimit = Request<"PtzFunc.setPanGroupLimit", PanGroupLimitParam, None, Answer::Result>;
using CReqPtzFuncGotoPresetSnap =
    Request<"PtzFunc.gotoPresetSnap", PresetSnapParam, None, Answer::Result, ObjectNever | SignedIds>;
using CPTZSetPreset = Request<"PtzFunc.setPreset", PresetSetParam, None, Answer::Result>;
using CPTZGetPreset = Request<"PtzFunc.getPreset", PresetQueryParam, PresetQueryResult>;
using CPtzSetWashPosistion = Request<"PtzFunc.setWashPosistion", WashPositionParam, None, Answer::Result>;
using CPtzGetWashInfo = Request<"PtzFunc.getWashInfo", WashInfoQuery, WashInfo>;

}  // namespace kt::video
