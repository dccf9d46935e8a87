#include "ktprotocolstack/storage/BurnerSession.h"

namespace kt::storage {
namespace {

constexpr const char* kSubStates[] = {"Unknown", "Stop", "Burning"};
constexpr const char* kDiskStates[] = {"", "ExistDisk", "NoDisk", "NeedChangeDisk"};
constexpr const char* kChangeSteps[] = {"start", "end"};

struct Burners  // travel as a list of their numbers
{
    uint32_t& bits;
};
void Convert(Io& at, const Burners& burners)
{
    if (at.Probing()) {
        burners.bits = uint32_t(at.Probing()->Number(&burners.bits, sizeof(burners.bits), 1, INT32_MAX));
    } else if (at.reads) {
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

void Fields(Io& io, BurnSessionStartParam& r)
{
    io("mode", Names{r.emMode, 0, ElseFirst})("recordpack", r.emPackFormat);
    io("channels", List{r.nChannelCount, r.nChannels})("devices", Burners{r.dwDevices});
    io("extmode", r.emExtMode);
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
    if (io.reads && !io.Probing()) {
        r = {};
        if (io.In()["device"].isNull()) return;
        r.dwSize = sizeof(r);
    }
    Io device = io.At("device");
    device("id", r.nId)("name", r.szName)("totalSpace", r.nTotalSpace)("remainSpace", r.nRemainSpace);
    device("state", Names{r.emState, kSubStates, 0, ElseSize})("errorcode",
                                                               Names{r.emErrorCode, kBurnSessionStateErrors});
    device("diskState", Names{r.emDiskState, kDiskStates});
}

void Fields(Io& io, BurnSessionStateInfo& r)
{
    if (io.reads && !io.Probing()) {
        r = {};
        r.dwSize = sizeof(r);
    }
    io("state", r.emState)("errorcode", r.emErrorCode);
    io("extmode", r.emExtMode);
    io("mode", r.emMode)("recordpack", Names{r.emPackFormat, 0});
    io("fileindex", r.nFileIndex)("starttime", r.stuStartTime);
    ListRemainTime(io, r.nRemainTime);
    io("devices", Burners{r.dwDevices})("channels", List{r.nChannelCount, r.nChannels})("subSession", r.stuSubSessions);
}

void ListRemainTime(Io& io, int32_t& time)
{
    if (io.reads && !io.Probing() && !io.In().isMember("remaintime"))
        time = -1;
    else
        io("remaintime", time);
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
    if (!answer["result"].asBool()) return false;
    Read(answer, out);
    return true;
}

}  // namespace kt::storage
