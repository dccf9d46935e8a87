// A video matrix: switching its inputs to its outputs, and the cards of which it is built.
#pragma once

#include <string>
#include <vector>

#include "ktprotocolstack/base/SourceNames.h"
#include "ktprotocolstack/base/SplitMode.h"
#include "ktprotocolstack/base/Time.h"

namespace kt::wall {

// ---- switching ----

struct MatrixSwitchParam
{
    uint32_t dwSize = sizeof(MatrixSwitchParam);
    SplitModeNumber emMode = 1;
    std::vector<int32_t> outputs;
    std::vector<int32_t> inputs;
};
void Fields(Io& io, MatrixSwitchParam& param);
void CopyMatrixSwitchParam(const MatrixSwitchParam* from, MatrixSwitchParam* to);

struct MatrixSaveParam
{
    uint32_t dwSize = sizeof(MatrixSaveParam);
    std::string name;  // empty: nothing is sent
};
bool Fields(Io& io, MatrixSaveParam& param);
void CopyMatrixSaveParam(const MatrixSaveParam* from, MatrixSaveParam* to);
using MatrixRestoreParam = MatrixSaveParam;
inline constexpr auto CopyMatrixRestoreParam = &CopyMatrixSaveParam;

struct MatrixDeviceDelayParam
{
    uint32_t dwSize = sizeof(MatrixDeviceDelayParam);
    char szDeviceID[64];
    int32_t nDelay;
};
void Fields(Io& io, MatrixDeviceDelayParam& param);
inline constexpr auto PackMatrixDeviceDelay = &PackRecord<MatrixDeviceDelayParam>;

using CReqMatrixInstance = Instance<"matrix.factory.instance">;
using CReqMatrixDestroy = Request<"matrix.destroy">;
using CReqMatrixSwitch = Request<"matrix.switch", MatrixSwitchParam>;
using CReqMatrixSave = Request<"matrix.saveSwitch", MatrixSaveParam>;
using CReqMatrixRestore = Request<"matrix.restoreSwitch", MatrixRestoreParam>;

// ---- cards ----

struct MatrixCardParam
{
    int32_t nCard;  // negative: nothing is sent
};
bool Fields(Io& io, MatrixCardParam& param);

inline constexpr NamedNumber kMatrixCardTypes[] = {
    {"Main", 0x10000000}, {"Input", 0x1},        {"Output", 0x2}, {"Encode", 0x4}, {"Decode", 0x8},
    {"Cascade", 0x10},    {"Intelligent", 0x20}, {"Alarm", 0x40}, {"Raid", 0x80},  {"NetDecode", 0x100}};
using MatrixCardType = Named<kMatrixCardTypes>;

using MatrixCardDefinition = Named<kRemoteDeviceDefinitions, 0, ElseKeep>;

inline constexpr const char* kMatrixCardStatuses[] = {"Normal",         "NoResponse",    "NetAbort",
                                                      "IPConflict",     "Upgrading",     "LinkStatusError",
                                                      "AdapterLinkOff", "ProgramInvalid"};
using MatrixCardStatus = Named<kMatrixCardStatuses, -1>;

struct MatrixChannelRange
{
    using Number = int32_t;
    Number nFirst, nLast;
};

struct MatrixCardInfo
{
    uint32_t dwSize = sizeof(MatrixCardInfo);
    BOOL bValid;       // the device has reported it
    uint32_t dwTypes;  // bits of MatrixCardType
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
    MatrixCardStatus emStatus;
    int32_t nCommPorts;
    MatrixChannelRange stuVideoInputRange;
    MatrixChannelRange stuAudioInputRange;
    MatrixChannelRange stuVideoOutputRange;
    MatrixChannelRange stuAudioOutputRange;
    MatrixChannelRange stuVideoEncodeRange;
    MatrixChannelRange stuAudioEncodeRange;
    MatrixChannelRange stuVideoDecodeRange;
    MatrixChannelRange stuAudioDecodeRange;
    int32_t nCascadeChannels;
    int32_t nCascadeChannelBitrate;
    int32_t nAlarmInputChannels;
    MatrixChannelRange stuAlarmInputRange;
    int32_t nAlarmOutputChannels;
    MatrixChannelRange stuAlarmOutputRange;
    int32_t nVideoAnalyseChannels;
    MatrixChannelRange stuVideoAnalyseRange;
    MatrixChannelRange stuCommRange;
    char szVersion[32];
    DateTime stuBuildTime;
    char szBiosVersion[64];
    char szMac[40];
};
void Fields(Io& io, MatrixCardInfo& info);
void CopyMatrixCardInfo(const MatrixCardInfo* from, MatrixCardInfo* to);

struct MatrixCardList
{
    uint32_t dwSize = sizeof(MatrixCardList);
    int32_t nCount;
    MatrixCardInfo stuCards[128];
};
void CopyMatrixCardList(const MatrixCardList* from, MatrixCardList* to);

using CReqMatrixGetCardCount = Request<"matrix.getCards", None, Member<"cards", int32_t>, Answer::Result, ObjectAlways>;

// Goes to no instance, and sends no "object".
class CReqMatrixGetCardInfo
    : public Request<"matrix.getCardInfo", MatrixCardParam, Member<"info", MatrixCardInfo>, Answer::Result, ObjectNever>
{
protected:
    bool PackParams(Value& root) override;
};

}  // namespace kt::wall
