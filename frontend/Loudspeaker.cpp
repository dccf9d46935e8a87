// The audio files that a device plays.
#include <algorithm>
#include <cstring>

#include "QXProtocolStack/Speak.h"
#include "Utils/ParamConvert.h"
#include "frontend/DeviceControl.h"
#include "frontend/Include/Operation.h"

namespace QX_QORLIX {
namespace {

// A device that refuses an instance still takes the request.
int RunPlayback(const ControlCall& call, IPDU& request)
{
    if (const int status = CheckOffered(call.device, request, call.nWaitTime)) return status;
    CReqSpeakInstance open;
    RemoteInstance speaker(call.device, "speak", open, call.nWaitTime);
    if (IsUnanswered(speaker.Status())) return speaker.Status();
    const int status = RunRequest(call.device, request, call.nWaitTime, speaker.Id());
    if (status == QX_OK) speaker.Keep();  // closing it may end what it plays
    return status;
}

// Every entry that is used has a size, and the record has room for all entries.
bool IsWhole(const QX_SpeakFileList& files)
{
    constexpr size_t kFirst = offsetof(QX_SpeakFileList, stuFiles), kMost = std::size(decltype(files.stuFiles){});
    if (files.dwSize < kFirst || files.nFileNum == 0) return files.dwSize > 0;
    if (files.dwSize < kFirst + sizeof(uint32_t)) return false;
    const size_t step = files.stuFiles[0].dwSize;
    if (step < sizeof(uint32_t) || files.dwSize < kFirst + kMost * step) return false;
    const char* entry = reinterpret_cast<const char*>(files.stuFiles);
    for (size_t i = 0; i < std::min<size_t>(uint32_t(files.nFileNum), kMost); ++i, entry += step) {
        int32_t size;
        std::memcpy(&size, entry, sizeof(size));
        if (size <= 0) return false;
    }
    return true;
}

}  // namespace

int PlayAudio(const ControlCall& call)
{
    const auto* const pParam = call.Param<QX_PlayAudioParam>();
    if (!pParam || !call.pResult) return QX_ERROR_PARAMETER;
    QX_PlayAudioParam in{sizeof(in)};
    CopyFields(pParam, &in, &QX_PlayAudioParam::szPath);
    CReqControlPlayAudio request;
    request.in.value = in.szPath;
    const int status = RunPlayback(call, request);
    if (status < 0 && status != QX_ERROR_NOT_SUPPORTED) {
        QX_ControlDeviceResult result{sizeof(result)};
        std::memcpy(result.szText, request.out.szStatus, sizeof(result.szText));
        CopyControlDeviceResult(&result, call.pResult);
    }
    return status;
}

int StopAudio(const ControlCall& call)
{
    if (!call.pResult) return QX_ERROR_PARAMETER;
    CReqControlStopAudio request;
    return RunPlayback(call, request);
}

int UpdateSpeakFiles(const ControlCall& call)
{
    const auto* const pParam = call.Param<QX_SpeakFileList>();
    if (!pParam) return QX_ERROR_PARAMETER;
    if (int32_t(pParam->dwSize) <= 0 || !IsWhole(*pParam)) return QX_ERROR_RECORD_SIZE;
    if (!Holds(pParam, &QX_SpeakFileList::nFileNum) || pParam->nFileNum == 0) return QX_ERROR_PARAMETER;
    CReqSpeakUpdateFiles request;
    if (const int status = CheckOffered(call.device, request, call.nWaitTime)) return status;
    CopySpeakFileList(pParam, &request.in);
    CReqSpeakInstance open;
    const RemoteInstance speaker(call.device, "speak", open, call.nWaitTime);
    return speaker ? RunRequest(call.device, request, call.nWaitTime, speaker.Id()) : speaker.Status();
}

}  // namespace QX_QORLIX
