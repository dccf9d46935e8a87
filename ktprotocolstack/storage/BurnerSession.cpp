#include "ktprotocolstack/storage/BurnerSession.h"

#include "Utils/ParamConvert.h"

namespace kt::storage {
namespace {

constexpr const char* kChangeSteps[] = {"start", "end"};

struct Burners  // travel as a list of their numbers
{
    uint32_t& bits;
};
void Convert(Io& at, const Burners& burners)
{
    if (at.Sample(burners.bits, 1, INT32_MAX)) return;
    if (at.reads) {
        burners.bits = 0;
        const uint32_t size = at.In().isArray() ? at.In().size() : 0;
        for (uint32_t i = 0; i < size; ++i) {
            const int number = at.In()[i].asInt();
            if (number >= 0 && number < 32) burners.bits |= 1u << number;
        }
    } else {
        for (int number = 0; number < 32; ++number) {
            if (burners.bits >> number & 1) at.Out().append(number);
        }
    }
}

}  // namespace

void Fields(Io& io, BurnSessionInstanceParam& r)
{
    io("channel", r.nChannel);
}

bool Fields(Io& io, BurnSessionStartParam& r)
{
    io("mode", r.emMode)("recordpack", r.emPackFormat);
    io("channels", List{r.nChannelCount, r.nChannels})("devices", Burners{r.dwDevices});
    io("extmode", r.emExtMode);
    return int32_t(r.nChannelCount) >= 0;
}

void Fields(Io& io, BurnSessionMarkTagParam& r)
{
    const char* text = r.pszDescInfo ? r.pszDescInfo : "";
    io("descinfo", text);
}

void Fields(Io& io, BurnSessionChangeDiskParam& r)
{
    int32_t step = r.bEnd != 0;
    io("action", Names{step, kChangeSteps});
    if (io.reads) r.bEnd = step;
}

void Fields(Io& io, BurnSubSessionInfo& r)
{
    if (!io.Has("device")) return void(r.dwSize = 0);
    Io device = io.At("device");
    device("id", r.nId)("name", r.szName)("totalSpace", r.nTotalSpace)("remainSpace", r.nRemainSpace);
    device("state", r.emState).IfPresent("errorcode", r.emErrorCode)("diskState", r.emDiskState);
}

void Fields(Io& io, BurnSessionStateInfo& r)
{
    Io info = io.At("Info");
    info("state", r.emState).IfPresent("errorcode", r.emErrorCode)("extmode", r.emExtMode)("mode", r.emMode);
    info("recordpack", r.emPackFormat)("fileindex", r.nFileIndex)("starttime", r.stuStartTime);
    ListRemainTime(info, r.nRemainTime);
    info("devices", Burners{r.dwDevices})("channels", List{r.nChannelCount, r.nChannels});
    if (io.reads) {
        for (BurnSubSessionInfo& burner : r.stuSubSessions) burner = {.dwSize = 0};
    }
    info("subSession", r.stuSubSessions);
}

void ListRemainTime(Io& io, int32_t& time)
{
    io("remaintime", Default{time, io.In().isMember("remaintime") ? 0 : -1});
}

void Fields(Io& io, BurnSessionDetachParam& r)
{
    io.IfSet("SID", r.SID);
}

void Fields(Io& io, BurnFileUploadStartParam& r)
{
    const char* mode = r.pszMode ? r.pszMode : "append";
    io("mode", mode);
    if (!io.reads) io.Out()["filename"] = Value();  // stays null without a name
    io("filename", r.pszFileName)("filelength", r.nFileLength);
}

void Fields(Io& io, BurnFileUploadStateInfo& r)
{
    io("state", r.szState);
}

bool Fields(Io& io, BurnFileChunk& r)
{
    io("length", r.nLength);
    return r.nLength > 0 && r.nLength <= kBurnChunk;
}

bool CReqBurnSessionFileUploadStart::PackParams(Value& root)
{
    return in.nFileLength > 0 && Request::PackParams(root);
}

bool CReqBurnSessionFileUploadStart::ParseResult(const Value& answer)
{
    return answer["result"].asBool() && ReadOut(answer);
}

void CopyBurnSessionInstanceParam(const BurnSessionInstanceParam* from, BurnSessionInstanceParam* to)
{
    CopyFields(from, to, &BurnSessionInstanceParam::nChannel);
}

void CopyBurnSessionStartParam(const BurnSessionStartParam* from, BurnSessionStartParam* to)
{
    using T = BurnSessionStartParam;
    CopyFields(from, to, &T::dwDevices, &T::nChannels, &T::nChannelCount, &T::emMode, &T::emPackFormat, &T::emExtMode);
}

void CopyBurnSessionMarkTagParam(const BurnSessionMarkTagParam* from, BurnSessionMarkTagParam* to)
{
    CopyFields(from, to, &BurnSessionMarkTagParam::pszDescInfo);
}

void CopyBurnSessionChangeDiskParam(const BurnSessionChangeDiskParam* from, BurnSessionChangeDiskParam* to)
{
    CopyFields(from, to, &BurnSessionChangeDiskParam::bEnd);
}

void CopyBurnSubSessionInfo(const BurnSubSessionInfo* from, BurnSubSessionInfo* to)
{
    using T = BurnSubSessionInfo;
    CopyFields(from, to, &T::nId, &T::szName, &T::nTotalSpace, &T::nRemainSpace, &T::emState, &T::emErrorCode,
               &T::emDiskState);
}

void CopyBurnSessionStateInfo(const BurnSessionStateInfo* from, BurnSessionStateInfo* to)
{
    using T = BurnSessionStateInfo;
    CopyFields(from, to, &T::emState, &T::emErrorCode, &T::dwDevices, &T::nChannels, &T::nChannelCount, &T::emMode,
               &T::emPackFormat, &T::nFileIndex, &T::stuStartTime, Entries(&T::stuSubSessions, CopyBurnSubSessionInfo),
               &T::nRemainTime, &T::emExtMode);
}

void CopyBurnFileUploadStartParam(const BurnFileUploadStartParam* from, BurnFileUploadStartParam* to)
{
    using T = BurnFileUploadStartParam;
    CopyFields(from, to, &T::pszMode, &T::pReserved, &T::pszFileName, &T::pReserved2, &T::nFileLength);
}

void CopyBurnFileUploadStateInfo(const BurnFileUploadStateInfo* from, BurnFileUploadStateInfo* to)
{
    CopyFields(from, to, &BurnFileUploadStateInfo::szState);
}

}  // namespace kt::storage
