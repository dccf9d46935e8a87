#include "ktprotocolstack/devices/NetworkSnifferManager.h"

namespace kt::devices {

void Fields(Io& io, SnifferCardParam& r)
{
    io.At("condition")("NetworkCard", r.strNetworkCard);
}

void Fields(Io& io, SnifferPath& r)
{
    io("Path", r.szPath)("FileSize", r.nFileSize);
}

void Fields(Io& io, SnifferInfo& r)
{
    io("NetworkSnifferID", r.nNetworkSnifferID)("Path", r.szPath)("PathEx", List{r.nPathNum, r.stuPaths});
}

void Fields(Io& io, SnifferInfos& r)
{
    io("snifferInfos", r.stuInfos);
}

void Fields(Io& io, SnifferCaptureInfo& r)
{
    io("SrcIP", r.szSrcIP)("DstIP", r.szDstIP)("SrcPort", r.nSrcPort)("DstPort", r.nDstPort);
    io("Protocol", r.emProtocol);
}

void Fields(Io& io, SnifferFilterEx& r)
{
    io("CapType", r.nCapType)("CapInfo", List{r.nCaptureNum, r.stuCaptures});
}

void Fields(Io& io, SnifferStartParam& r)
{
    if (r.pszNetworkCard && r.pszNetworkCard[0]) io("networkCard", r.pszNetworkCard);
    io("path", r.pszPath)("saveType", r.emSaveType)("filter", r.pszFilter);
    io.IfSet("captureTime", r.nCaptureTime)("currentFileSize", r.nCurrentFileSize);
    if (io.reads) r.bFilterEx = io.Has("filterEx");
    if (r.bFilterEx) io("filterEx", r.stuFilterEx);
}

bool Fields(Io& io, SnifferStartResult& r)
{
    io("networkSnifferID", r.nNetworkSnifferID);
    return r.nNetworkSnifferID != 0;
}

}  // namespace kt::devices
