// What a device lists: audio formats, network interfaces, connected devices, directories for recordings.
#include <algorithm>

#include "QXProtocolStack/AudioEncode.h"
#include "QXProtocolStack/DevStorage.h"
#include "QXProtocolStack/NetApp.h"
#include "QXProtocolStack/WorkDirectory.h"
#include "Utils/ParamConvert.h"
#include "frontend/ConfigFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"
#include "frontend/StateQuery.h"

namespace QX_QORLIX {
namespace {

template <class Record>
int GiveArray(StateQuery& query, const std::vector<Record>& records, void (*copy)(const Record*, Record*))
{
    const int step = int(query.RecordSize());
    query.nReturnedLength =
        step * CopyToArray(records, static_cast<Record*>(query.pBuffer), query.nBufferSize / step, copy);
    return QX_OK;
}

}  // namespace

int CConfigFunMdl::GetAudioEncodeFormats(CDevice* device, int nChannel, int nStreamType,
                                         std::vector<QX_AudioFormatInfo>& formats, int nWaitTime)
{
    formats.clear();
    CReqAudioEncDevInstance open;
    open.in = {nChannel, nStreamType};
    const RemoteInstance encoder(device, "devAudioEncode", open, nWaitTime);
    if (!encoder) return encoder.Failure();
    CReqAudioEncDevFormatCaps request;
    const int status = RunRequest(device, request, nWaitTime, encoder.Id());
    if (status == QX_OK) formats = std::move(request.out.value);
    return status;
}

int CConfigFunMdl::GetStorageDeviceNames(CDevice* device, std::vector<std::string>& names, int nWaitTime)
{
    CReqStorageDevCollect request;
    const int status = RunRequest(device, request, nWaitTime);
    if (status == QX_OK) names = std::move(request.out.value);
    return status;
}

int QueryAudioFormats(StateQuery& query)
{
    std::vector<QX_AudioFormatInfo> formats;
    const int status =
        CManager::Instance().GetConfigFunMdl()->GetAudioEncodeFormats(query.device, 0, 0, formats, query.nWaitTime);
    if (status != QX_OK) return status;

    QX_AudioFormatList list{sizeof(list)};
    for (QX_AudioFormatInfo& format : list.stuFormats) format.dwSize = sizeof(format);
    list.nFormatNum = int32_t(std::min(formats.size(), std::size(list.stuFormats)));
    std::copy_n(formats.begin(), list.nFormatNum, list.stuFormats);
    return query.Give(list, CopyAudioFormatList);
}

int QueryRemoteDevices(StateQuery& query)
{
    const RemoteInstance netApp(query.device, "netApp", query.nWaitTime);
    if (!netApp) return netApp.Status();
    CReqNetAppGetRemoteDevStatus request;
    const int status = RunRequest(query.device, request, query.nWaitTime, netApp.Id());
    return status == QX_OK ? GiveArray(query, request.out.value, CopyRemoteDevStatusInfo) : status;
}

int QueryNetInterfaces(StateQuery& query)
{
    const RemoteInstance netApp(query.device, "netApp", query.nWaitTime);
    if (!netApp) return netApp.Status();
    CReqNetAppGetNetInterfaces request;
    const int status = RunRequest(query.device, request, query.nWaitTime, netApp.Id());
    if (status != QX_OK) return status;

    auto& interfaces = request.out.value;
    const size_t room = size_t(query.nBufferSize) / query.RecordSize();
    if (interfaces.size() > room) interfaces.resize(room);
    for (QX_NetInterfaceInfo& netInterface : interfaces) {
        CReqNetAppGetDialInfo addresses;
        addresses.SetNetInterface(&netInterface);
        const int told = RunRequest(query.device, addresses, query.nWaitTime, netApp.Id());
        if (IsUnanswered(told)) return told;  // but it may be refused: an interface need not have addresses
    }
    return GiveArray(query, interfaces, CopyNetInterfaceInfo);
}

int QueryWorkDirectories(StateQuery& query)
{
    CReqWorkDirectoryGetCollect names;
    int status = RunRequest(query.device, names, query.nWaitTime);
    if (status != QX_OK) return status;

    QX_WorkDirectoryList list{sizeof(list)};
    for (QX_WorkDirectoryInfo& directory : list.stuDirectories) directory.dwSize = sizeof(directory);
    for (const std::string& name : names.out.value) {
        if (list.nDirectoryNum == int32_t(std::size(list.stuDirectories))) break;
        CReqWorkDirectoryInstance open;
        open.in.value = name.c_str();
        const RemoteInstance directory(query.device, "workDirectory", open, query.nWaitTime);
        if (!directory) return directory.Status();
        CReqWorkDirectoryGetInfo request;
        status = RunRequest(query.device, request, query.nWaitTime, directory.Id());
        if (status != QX_OK) return status;
        QX_WorkDirectoryInfo& info = list.stuDirectories[list.nDirectoryNum++];
        info = request.out.value;
        info.dwSize = sizeof(info);
    }
    return query.Give(list, CopyWorkDirectoryList);
}

}  // namespace QX_QORLIX
