#include "ktprotocolstack/devices/VideoOutput.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Names.h"

using namespace Qorlix::Json;

namespace {

template <class File>
void FileFields(Io& io, File& file)
{
    static constexpr const char* kTypes[] = {"", "Video", "Image", "Audio", "TXT"};
    io("FileType", Names{file.emFileType, kTypes})("URL", file.szURL)("Sustain", file.nSustain);
    io("PlayWithMode", file.nPlayWithMode)("URLEx", file.szURLEx);
}

}  // namespace

static void Fields(Io& io, QX_DeliveryFileItem& file)
{
    FileFields(io, file);
}

static void Fields(Io& io, QX_DeliveryFileItemEx& file)
{
    FileFields(io, file);
    io("TimeSection", file.stuTimeSection)("Size", file.nSize)("ID", file.nID)("TXTContents", file.szTXTContents);
}

// Only written.
static void Fields(Io& io, QX_DeliveryFileParam& delivery)
{
    static constexpr const char* kTypes[] = {"", "Replace", "Add", "Remove", "Clear"};
    io("Port", delivery.nPort)("Mode", Names{delivery.emMode, kt::kPlaybackPlanModes});
    io("StartTime", delivery.stuStartTime)("EndTime", delivery.stuEndTime);
    if (delivery.nFileNumEx != 0)
        io("FileList", List{delivery.nFileNumEx, delivery.stuFilesEx});
    else
        io("FileList", List{delivery.nFileNum, delivery.stuFiles, ArrayWhenEmpty});
    io("Type", Names{delivery.emType, kTypes})("Number", delivery.nNumber);
    io("TimeSection", delivery.stuTimeSection)("Enable", Flag{delivery.bEnable})("Name", delivery.szName);
}

namespace kt::devices {

void Fields(Io& io, DeliveryFileTimedItem& file)
{
    io("FileType", file.FileType)("URL", file.URL)("Sustain", file.Sustain);
    io("StartTime", file.StartTime)("EndTime", file.EndTime);
}

void Fields(Io& io, DeliveryFileTimedParam& delivery)
{
    io("Port", delivery.Port)("Mode", delivery.Mode);
    io("FileList", List{delivery.fileCount, delivery.files});
}

template <class Param>
static bool PackAnyVersion(const Param* in, Value& params)
{
    return in && WithinAllowance([&] {
               if (in->dwSize == 0 || in->dwSize >= sizeof(*in)) return void(Write(params, *in));
               const auto whole = MakeRecord<Param>();
               ParamConvert(in, whole.get());
               Write(params, *whole);
           });
}

bool PackDeliveryFileParams(const QX_DeliveryFileParam* in, Value& params)
{
    return PackAnyVersion(in, params);
}

bool PackDeliveryFileTimedParams(const DeliveryFileTimedParam* in, Value& params)
{
    return PackAnyVersion(in, params);
}

}  // namespace kt::devices
