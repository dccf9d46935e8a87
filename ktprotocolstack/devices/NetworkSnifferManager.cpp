#include "ktprotocolstack/devices/NetworkSnifferManager.h"

#include "Utils/ParamConvert.h"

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

void Fields(Io& io, SnifferListParam& r)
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

bool Fields(Io& io, SnifferIdParam& r)
{
    io("networkSnifferID", r.nNetworkSnifferID);
    return !io.reads || r.nNetworkSnifferID != 0;
}

void CopySnifferCardParam(const SnifferCardParam* from, SnifferCardParam* to)
{
    using T = SnifferCardParam;
    CopyFields(from, to, &T::strNetworkCard);
}

void CopySnifferListParam(const SnifferListParam* from, SnifferListParam* to)
{
    using T = SnifferListParam;
    CopyFields(from, to, &T::stuInfos);
}

void CopySnifferStartParam(const SnifferStartParam* from, SnifferStartParam* to)
{
    using T = SnifferStartParam;
    CopyFields(from, to, &T::pszNetworkCard, &T::pszPath, &T::emSaveType, &T::pszFilter);
}

void CopySnifferIdParam(const SnifferIdParam* from, SnifferIdParam* to)
{
    using T = SnifferIdParam;
    CopyFields(from, to, &T::nNetworkSnifferID);
}

}  // namespace kt::devices
