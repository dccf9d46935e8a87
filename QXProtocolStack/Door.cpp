#include "QXProtocolStack/Door.h"

#include "QXProtocolStack/Texts.h"
#include "Utils/ParamConvert.h"

using namespace Qorlix::Json;

namespace {

constexpr const char* kWorkModes[] = {"", "Normal", "ShutLock", "Unused", "OpenDoorContinue"};

}  // namespace

void Fields(Io& io, QX_DoorStatusInfo& door)
{
    static constexpr const char* kStates[] = {"", "Open", "Close", "Break"};
    io.At("Info")("status", Names{door.emState, kStates, 0, NoCase});
}

void Fields(Io& io, QX_DoorWorkModeInfo& door)
{
    io("mode", Names{door.emWorkMode, kWorkModes, 0, NoCase});
}

void Fields(Io& io, QX_DoorWorkModeParam& mode)
{
    if (mode.emWorkMode >= QX_DOOR_WORK_MODE_NORMAL && mode.emWorkMode <= QX_DOOR_WORK_MODE_OPEN_DOOR_CONTINUE) {
        io("mode", Names{mode.emWorkMode, kWorkModes});
    }
}

void Fields(Io& io, QX_LockVersionInfo& lock)
{
    Io version = io.At("version");
    version("Version", lock.szVersion);
    version("BuildDate", QX_QORLIX::TimeText{lock.stuBuildDate});
}

void Fields(Io& io, QX_OpenDoorParam& door)
{
    static constexpr const char* kTypes[] = {"", "Remote", "Password", "Card", "Button"};
    io("DoorIndex", door.nChannel);
    io("UserID", door.szUserID);
    io("Type", Names{door.emOpenType, kTypes});
    if (door.nRemoteCheckCode != -1) io("RemoteCheckCode", door.nRemoteCheckCode);
}

void Fields(Io& io, QX_CaptureFingerprintParam& capture)
{
    io.At("info")("ReaderID", capture.szReaderID);
}

namespace QX_QORLIX {

// The target is sent beside "params", not in it.
bool CReqControlOpendoor::PackParams(Value& root)
{
    root["target"] = in.pszTarget ? Value(in.pszTarget) : Value();
    return Request::PackParams(root);
}

void CopyDoorWorkModeInfo(const QX_DoorWorkModeInfo* from, QX_DoorWorkModeInfo* to)
{
    using T = QX_DoorWorkModeInfo;
    CopyFields(from, to, &T::nChannel, &T::emWorkMode);
}

void CopyDoorWorkModeParam(const QX_DoorWorkModeParam* from, QX_DoorWorkModeParam* to)
{
    using T = QX_DoorWorkModeParam;
    CopyFields(from, to, &T::emWorkMode);
}

void CopyCaptureFingerprintParam(const QX_CaptureFingerprintParam* from, QX_CaptureFingerprintParam* to)
{
    using T = QX_CaptureFingerprintParam;
    CopyFields(from, to, &T::nChannel, &T::szReaderID);
}

void CopyOpenDoorParam(const QX_OpenDoorParam* from, QX_OpenDoorParam* to)
{
    using T = QX_OpenDoorParam;
    CopyFields(from, to, &T::nChannel, &T::pszTarget, &T::szUserID, &T::emOpenType, &T::nRemoteCheckCode);
}

}  // namespace QX_QORLIX
