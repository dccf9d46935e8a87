#include "ktprotocolstack/wall/Matrix.h"

#include "ktprotocolstack/base/SplitMode.h"

namespace kt::wall {
namespace {

constexpr const char* kCardTypes[] = {"Input",       "Output", "Encode", "Decode",   "Cascade",
                                      "Intelligent", "Alarm",  "Raid",   "NetDecode"};
constexpr uint32_t kMainCard = 0x10000000;

}  // namespace

void Fields(Io& io, MatrixSwitchParam& r)
{
    for (const char* list : {"in", "out"}) io.At(list);  // null without any
    io("in", r.inputs)("out", r.outputs)("mode", SplitMode{r.emMode});
}

bool Fields(Io& io, MatrixCardParam& r)
{
    io("card", r.nCard);
    return r.nCard >= 0;
}

void Fields(Io& io, MatrixCardInfo& r)
{
    if (io.reads) r.bValid = 1, r.dwTypes = 0;
    io.IfArray("Type", NameBits{r.dwTypes, kCardTypes});
    if (io.reads) {
        const Value& types = io.In()["Type"];
        for (uint32_t i = 0; types.isArray() && i < types.size(); ++i) {
            if (types[i].asString() == "Main") r.dwTypes |= kMainCard;
        }
    }
    io("Interface", r.szInterface).IfPresent("Address", r.szAddress)("Port", r.nPort);
    io("Definition", r.emDefinition);
    io("VideoInputChannels", r.nVideoInputChannels)("VideoInputChannelsRange", r.nVideoInputChannelsRange);
    io("AudioInputChannels", r.nAudioInputChannels)("AudioInputChannelsRange", r.nAudioInputChannelsRange);
    io("VideoOutputChannels", r.nVideoOutputChannels)("VideoOutputChannelsRange", r.nVideoOutputChannelsRange);
    io("AudioOutputChannels", r.nAudioOutputChannels)("AudioOutputChannelsRange", r.nAudioOutputChannelsRange);
    io("VideoEncodeChannels", r.nVideoEncodeChannels)("VideoEncodeChannelsRange", r.nVideoEncodeChannelsRange);
    io("AudioEncodeChannels", r.nAudioEncodeChannels)("AudioEncodeChannelsRange", r.nAudioEncodeChannelsRange);
    io("VideoDecodeChannels", r.nVideoDecodeChannels)("VideoDecodeChannelsRange", r.nVideoDecodeChannelsRange);
    io("AudioDecodeChannels", r.nAudioDecodeChannels)("AudioDecodeChannelsRange", r.nAudioDecodeChannelsRange);
    io("Status", r.emStatus)("CommPorts", r.nCommPorts);
    io("CommChannelsRange", r.nCommChannelsRange)("CascadeChannels", r.nCascadeChannels);
    io("CascadeChannelBitrate", r.nCascadeChannelBitrate);
    io("AlarmInputChannels", r.nAlarmInputChannels)("AlarmInputChannelsRange", r.nAlarmInputChannelsRange);
    io("AlarmOutputChannels", r.nAlarmOutputChannels)("AlarmOutputChannelsRange", r.nAlarmOutputChannelsRange);
    io("VideoAnalyseChannels", r.nVideoAnalyseChannels)("VideoAnalyseChannelsRange", r.nVideoAnalyseChannelsRange);
    io("Version", r.szVersion)("BuildTime", r.stuBuildTime)("BiosVersion", r.szBiosVersion)("Mac", r.szMac);
}

void Fields(Io& io, MatrixDeviceDelayParam& r)
{
    io("deviceID", r.szDeviceID)("delay", r.nDelay);
}

}  // namespace kt::wall
