// How the cameras of a traffic device are: their work, storage, detectors and lamps.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/base/Request.h"

namespace kt::traffic {

struct TrafficStorageDetail
{
    double totalBytes;
    double usedBytes;
    BOOL isError;
    uint8_t byReserved[68];
};
static_assert(sizeof(TrafficStorageDetail) == 88);
void Fields(Io& io, TrafficStorageDetail& r);

struct TrafficStorageInfo
{
    StorageReadiness state;
    int32_t detailCount;
    TrafficStorageDetail details[8];
    uint8_t byReserved[128];
};
void Fields(Io& io, TrafficStorageInfo& r);

struct TrafficNetResources  // kbps
{
    uint32_t ipChannelIn;
    uint32_t netRemain;
    uint32_t netCapability;
    uint32_t remotePreview;
    uint32_t remotePlayAndDownload;
    uint32_t remoteSendRemain;
    uint32_t remoteSendCapability;
};
void Fields(Io& io, TrafficNetResources& r);

struct TrafficCameraWorkState
{
    BOOL online;
    char version[128];
    float temperature;
    float power;
    int32_t cpuUsage;
    int32_t storageCount;
    TrafficStorageInfo storages[8];
    int32_t upTimeLast;
    int32_t upTimeTotal;
    double memoryTotal;
    double memoryFree;
    uint8_t byReserved[4];
    char deviceType[32];
    TrafficNetResources netResources;
};
void Fields(Io& io, TrafficCameraWorkState& r);

struct TrafficPeripheralHeader
{
    char vendor[32];
    char type[32];
    char version[128];
    char serialNo[128];
    uint8_t byReserved[128];
};

struct TrafficDetectorInfo
{
    TrafficPeripheralHeader header;
    int32_t workingState;
    int32_t matchState;
    int32_t usageCount;
    int32_t usages[16];
    uint8_t byReserved[128];
};
void Fields(Io& io, TrafficDetectorInfo& r);

struct TrafficLampInfo
{
    TrafficPeripheralHeader header;
    int32_t workingState;
    int32_t matchState;
    uint8_t byReserved[128];
};
void Fields(Io& io, TrafficLampInfo& r);

struct TrafficLampExInfo
{
    TrafficPeripheralHeader header;
    int32_t workingState;
    int32_t matchState;
    int32_t address;
    int32_t workingStateCode;
    int32_t luminance;
    int32_t sensitivity;
    float power;
    uint8_t byReserved[128];
};
void Fields(Io& io, TrafficLampExInfo& r);

template <class Item>
struct TrafficPeripherals
{
    int32_t count;
    Item items[8];
};

struct TrafficCameraStateInfo
{
    int32_t channel;
    TrafficCameraWorkState workState;
    uint8_t byReserved1[40];
    TrafficPeripherals<TrafficDetectorInfo> detectors;
    uint8_t byReserved2[4676];
    TrafficPeripherals<TrafficLampInfo> stroboscopicLamps;
    TrafficPeripherals<TrafficLampInfo> flashLamps;
    TrafficPeripherals<TrafficLampExInfo> ktrsStroboscopicLamps;
    TrafficPeripherals<TrafficLampExInfo> ktrsFlashLamps;
    TrafficPeripherals<TrafficLampExInfo> ktrsSteadyLamps;
    uint8_t byReserved3[260];
};
void Fields(Io& io, TrafficCameraStateInfo& r);

// The device's own state, in place of a camera's.
bool ParseTrafficDeviceLocalState(const Value& value, TrafficCameraStateInfo* out);

using CReqRemoteCameraAttach =
    Attach<"TrafficDeviceFunc.attachCameraState", "", None, None, Proc::None, AnyAnswer, SignedSid>;
// Sends nothing, and reads a packet of any method.
using CReqRemoteCameraStateNotityObject =
    Request<"client.notifyTrafficCameraState", None, TrafficCameraStateInfo, Answer::Always>;
using CReqRemoteCameraDetach = Detach<"TrafficDeviceFunc.detachCameraState", Answer::Default, SignedSid>;

}  // namespace kt::traffic
