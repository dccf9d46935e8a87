// A video matrix: switching its inputs to its outputs, and the cards of which it is built.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/Time.h"
#include "ktprotocolstack/wall/NamedRecords.h"

namespace kt::wall {

struct MatrixSwitchParam
{
    int32_t emMode = 1;  // of base/SplitMode.h
    std::vector<int32_t> outputs;
    std::vector<int32_t> inputs;
};
void Fields(Io& io, MatrixSwitchParam& param);

struct MatrixCardParam
{
    int32_t nCard;
};
bool Fields(Io& io, MatrixCardParam& param);

inline constexpr const char* kMatrixCardDefinitions[] = {"Standard", "High"};
using MatrixCardDefinition = Named<kMatrixCardDefinitions, 0, ElseKeep>;

inline constexpr const char* kCardStates[] = {"Normal",    "NoResponse",      "NetAbort",       "IPConflict",
                                              "Upgrading", "LinkStatusError", "AdapterLinkOff", "ProgramInvalid"};
using CardState = Named<kCardStates, -1>;

struct MatrixCardInfo
{
    BOOL bValid;       // the device has told of it
    uint32_t dwTypes;  // 1 "Input", 2 "Output", 4 "Encode", 8 "Decode", 0x10 "Cascade", 0x20 "Intelligent",
                       // 0x40 "Alarm", 0x80 "Raid", 0x100 "NetDecode", 0x10000000 "Main"
    char szInterface[16];
    char szAddress[64];
    int32_t nPort;
    MatrixCardDefinition emDefinition;
    int32_t nVideoInputChannels;
    int32_t nAudioInputChannels;
    int32_t nVideoOutputChannels;
    int32_t nAudioOutputChannels;
    int32_t nVideoEncodeChannels;
    int32_t nAudioEncodeChannels;
    int32_t nVideoDecodeChannels;
    int32_t nAudioDecodeChannels;
    CardState emStatus;
    // 6 "AdapterLinkOff", 7 "ProgramInvalid", -1 unknown
    int32_t nCommPorts;
    int32_t nVideoInputChannelsRange[2];
    int32_t nAudioInputChannelsRange[2];
    int32_t nVideoOutputChannelsRange[2];
    int32_t nAudioOutputChannelsRange[2];
    int32_t nVideoEncodeChannelsRange[2];
    int32_t nAudioEncodeChannelsRange[2];
    int32_t nVideoDecodeChannelsRange[2];
    int32_t nAudioDecodeChannelsRange[2];
    int32_t nCascadeChannels;
    int32_t nCascadeChannelBitrate;
    int32_t nAlarmInputChannels;
    int32_t nAlarmInputChannelsRange[2];
    int32_t nAlarmOutputChannels;
    int32_t nAlarmOutputChannelsRange[2];
    int32_t nVideoAnalyseChannels;
    int32_t nVideoAnalyseChannelsRange[2];
    int32_t nCommChannelsRange[2];
    char szVersion[32];
    DateTime stuBuildTime;
    char szBiosVersion[64];
    char szMac[40];
};
void Fields(Io& io, MatrixCardInfo& card);

struct MatrixDeviceDelayParam
{
    char szDeviceID[64];
    int32_t nDelay;
};
void Fields(Io& io, MatrixDeviceDelayParam& param);

using CReqMatrixInstance = Instance<"matrix.factory.instance">;
using CReqMatrixDestroy = Request<"matrix.destroy">;
using CReqMatrixSwitch = Request<"matrix.switch", Member<"action", MatrixSwitchParam>>;
using CReqMatrixSave = Request<"matrix.saveSwitch", Needed<"name", std::string>>;
using CReqMatrixRestore = Request<"matrix.restoreSwitch", Needed<"name", std::string>>;
using CReqMatrixGetCardCount = Request<"matrix.getCards", None, Member<"cards", int32_t>, Answer::Result, ObjectAlways>;
using CReqMatrixGetCardInfo =  // goes to no instance, and says so
    Request<"matrix.getCardInfo", MatrixCardParam, Member<"info", MatrixCardInfo>, Answer::Result, ObjectAlways>;

}  // namespace kt::wall
