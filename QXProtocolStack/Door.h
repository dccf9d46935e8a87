// One door of an access controller: an instance stands for the door's channel.
#pragma once

#include "QXProtocolStack/Request.h"
#include "Utils/SharedCopies.h"
#include "api/QorlixAccess.h"

void Fields(Qorlix::Json::Io& io, QX_DoorStatusInfo& door);
void Fields(Qorlix::Json::Io& io, QX_DoorWorkModeInfo& door);
void Fields(Qorlix::Json::Io& io, QX_DoorWorkModeParam& mode);
void Fields(Qorlix::Json::Io& io, QX_LockVersionInfo& lock);
void Fields(Qorlix::Json::Io& io, QX_OpenDoorParam& door);
void Fields(Qorlix::Json::Io& io, QX_CaptureFingerprintParam& capture);

namespace QX_QORLIX {

inline constexpr int32_t kAllDoors = -1;

// `in.value` is the door.
struct CReqAccessInstance : Instance<"accessControl.factory.instance", Member<"channel", int32_t>>
{
    CReqAccessInstance() { in.value = kAllDoors; }
};

using CReqAccessDestroy = Request<"accessControl.destroy">;
using CReqAccessGetDoorStatus = Request<"accessControl.getDoorStatus", None, QX_DoorStatusInfo>;
using CReqAccessGetControlMode = Request<"accessControl.getDoorWorkMode", None, QX_DoorWorkModeInfo>;
using CReqControlAccessSetDoorWorkMode = Request<"accessControl.setDoorWorkMode", QX_DoorWorkModeParam>;
using CReqControlGetLockVer = Request<"accessControl.getLockVersion", None, QX_LockVersionInfo>;
using CReqControlCloseDoor = Request<"accessControl.closeDoor", NullParams>;
using CReqCaptureFingerPrint = Request<"accessControl.captureFingerprint", QX_CaptureFingerprintParam>;

class CReqControlOpendoor : public Request<"accessControl.openDoor", QX_OpenDoorParam>
{
protected:
    bool PackParams(Value& root) override;
};

void CopyDoorWorkModeInfo(const QX_DoorWorkModeInfo* from, QX_DoorWorkModeInfo* to);
void CopyDoorWorkModeParam(const QX_DoorWorkModeParam* from, QX_DoorWorkModeParam* to);
void CopyCaptureFingerprintParam(const QX_CaptureFingerprintParam* from, QX_CaptureFingerprintParam* to);
void CopyOpenDoorParam(const QX_OpenDoorParam* from, QX_OpenDoorParam* to);

}  // namespace QX_QORLIX
