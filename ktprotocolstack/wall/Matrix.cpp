#include "ktprotocolstack/wall/Matrix.h"

#include "Utils/ParamConvert.h"
#include "ktprotocolstack/base/Geometry.h"

namespace kt::wall {
namespace {

struct CardTypes  // a list of names, each for a bit
{
    uint32_t& bits;
};
void Convert(Io& at, const CardTypes& types)
{
    if (at.Sample(types.bits, 1, 0x1FF)) return;
    if (!at.reads) {
        for (const NamedNumber& type : kMatrixCardTypes) {
            if (types.bits & uint32_t(type.number)) at.Out().append(type.name);
        }
        return;
    }
    types.bits = 0;
    const Value& names = at.In();
    for (uint32_t i = 0; names.isArray() && i < names.size(); ++i)
        types.bits |= uint32_t(MatrixCardType::FromName(names[i].asString()));
}

}  // namespace

bool CReqMatrixGetCardInfo::PackParams(Value& root)
{
    root["object"] = 0;
    return Request::PackParams(root);
}

void Fields(Io& io, MatrixSwitchParam& r)
{
    Io action = io.At("action");
    action("in", AtMost{r.inputs, UINT32_MAX, NullWhenEmpty})("out", AtMost{r.outputs, UINT32_MAX, NullWhenEmpty});
    action("mode", SplitMode{r.emMode});
}

void CopyMatrixSwitchParam(const MatrixSwitchParam* from, MatrixSwitchParam* to)
{
    using T = MatrixSwitchParam;
    CopyFields(from, to, &T::emMode, &T::outputs, &T::inputs);
}

bool Fields(Io& io, MatrixSaveParam& r)
{
    io("name", r.name);
    return !r.name.empty();
}

void CopyMatrixSaveParam(const MatrixSaveParam* from, MatrixSaveParam* to)
{
    CopyFields(from, to, &MatrixSaveParam::name);
}

void Fields(Io& io, MatrixDeviceDelayParam& r)
{
    io("deviceID", r.szDeviceID)("delay", r.nDelay);
}

bool Fields(Io& io, MatrixCardParam& r)
{
    io("card", r.nCard);
    return r.nCard >= 0;
}

void Fields(Io& io, MatrixCardInfo& r)
{
    if (io.reads) r.bValid = 1;
    io("Type", CardTypes{r.dwTypes})("Interface", r.szInterface).IfPresent("Address", r.szAddress)("Port", r.nPort);
    io("Definition", r.emDefinition)("Status", r.emStatus);
    io("VideoInputChannels", r.nVideoInputChannels)("VideoInputChannelsRange", Unchecked{r.stuVideoInputRange});
    io("AudioInputChannels", r.nAudioInputChannels)("AudioInputChannelsRange", Unchecked{r.stuAudioInputRange});
    io("VideoOutputChannels", r.nVideoOutputChannels)("VideoOutputChannelsRange", Unchecked{r.stuVideoOutputRange});
    io("AudioOutputChannels", r.nAudioOutputChannels)("AudioOutputChannelsRange", Unchecked{r.stuAudioOutputRange});
    io("VideoEncodeChannels", r.nVideoEncodeChannels)("VideoEncodeChannelsRange", Unchecked{r.stuVideoEncodeRange});
    io("AudioEncodeChannels", r.nAudioEncodeChannels)("AudioEncodeChannelsRange", Unchecked{r.stuAudioEncodeRange});
    io("VideoDecodeChannels", r.nVideoDecodeChannels)("VideoDecodeChannelsRange", Unchecked{r.stuVideoDecodeRange});
    io("AudioDecodeChannels", r.nAudioDecodeChannels)("AudioDecodeChannelsRange", Unchecked{r.stuAudioDecodeRange});
    io("AlarmInputChannels", r.nAlarmInputChannels)("AlarmInputChannelsRange", Unchecked{r.stuAlarmInputRange});
    io("AlarmOutputChannels", r.nAlarmOutputChannels)("AlarmOutputChannelsRange", Unchecked{r.stuAlarmOutputRange});
    io("VideoAnalyseChannels", r.nVideoAnalyseChannels)("VideoAnalyseChannelsRange", Unchecked{r.stuVideoAnalyseRange});
    io("CommPorts", r.nCommPorts)("CommChannelsRange", Unchecked{r.stuCommRange});
    io("CascadeChannels", r.nCascadeChannels)("CascadeChannelBitrate", r.nCascadeChannelBitrate);
    io("Version", r.szVersion)("BuildTime", r.stuBuildTime)("BiosVersion", r.szBiosVersion)("Mac", r.szMac);
}

void CopyMatrixCardInfo(const MatrixCardInfo* from, MatrixCardInfo* to)
{
    using T = MatrixCardInfo;
    CopyFields(from, to, &T::bValid, &T::dwTypes, &T::szInterface, &T::szAddress, &T::nPort, &T::emDefinition,
               &T::nVideoInputChannels, &T::nAudioInputChannels, &T::nVideoOutputChannels, &T::nAudioOutputChannels,
               &T::nVideoEncodeChannels, &T::nAudioEncodeChannels, &T::nVideoDecodeChannels, &T::nAudioDecodeChannels,
               &T::emStatus, &T::nCommPorts, &T::stuVideoInputRange, &T::stuAudioInputRange, &T::stuVideoOutputRange,
               &T::stuAudioOutputRange, &T::stuVideoEncodeRange, &T::stuAudioEncodeRange, &T::stuVideoDecodeRange,
               &T::stuAudioDecodeRange, &T::nCascadeChannels, &T::nCascadeChannelBitrate, &T::nAlarmInputChannels,
               &T::stuAlarmInputRange, &T::nAlarmOutputChannels, &T::stuAlarmOutputRange, &T::nVideoAnalyseChannels,
               &T::stuVideoAnalyseRange, &T::stuCommRange, &T::szVersion, &T::stuBuildTime, &T::szBiosVersion,
               &T::szMac);
}

void CopyMatrixCardList(const MatrixCardList* from, MatrixCardList* to)
{
    using T = MatrixCardList;
    CopyFields(from, to, &T::nCount, Entries(&T::stuCards, CopyMatrixCardInfo));
}

}  // namespace kt::wall
