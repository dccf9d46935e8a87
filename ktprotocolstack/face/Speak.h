// The loudspeaker of a device: files and announcements that it plays, and channels to talk through.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::face {

inline constexpr const char* kSpeakOutputs[] = {"MicOut", "Speaker"};

struct SpeakSelectPlayParam
{
    uint32_t dwSize = sizeof(SpeakSelectPlayParam);
    const char* pszPath;  // allocated by the caller
    uint32_t dwType;      // a bit for each of kSpeakOutputs
};
static_assert(sizeof(SpeakSelectPlayParam) == 24);
bool Fields(Io& io, SpeakSelectPlayParam& param);

struct SpeakStartPlayParam
{
    uint32_t dwSize = sizeof(SpeakStartPlayParam);
    char szPath[260];
};
static_assert(sizeof(SpeakStartPlayParam) == 264);
void Fields(Io& io, SpeakStartPlayParam& param);

inline constexpr const char* kSpeakItemTypes[] = {"",      "Phrase", "File", "PlateNumber",
                                                  "Money", "Date",   "Time", "Empty"};
using SpeakItemType = Named<kSpeakItemTypes>;

inline constexpr const char* kSpeakItemNices[] = {"", "Front", "Back", "Emergency"};
using SpeakItemNice = Named<kSpeakItemNices>;

struct SpeakPlayItem
{
    uint32_t dwSize = sizeof(SpeakPlayItem);
    SpeakItemType emType;
    char szDetail[128];
    int32_t nTimes;
    SpeakItemNice emNice;
};
static_assert(sizeof(SpeakPlayItem) == 144);
void Fields(Io& io, SpeakPlayItem& item);

struct SpeakStartPlayExParam
{
    uint32_t dwSize = sizeof(SpeakStartPlayExParam);
    int32_t nCount;
    SpeakPlayItem stuItems[16];
    uint32_t nListRepeatTimes;
};
static_assert(sizeof(SpeakStartPlayExParam) == 2316);
void Fields(Io& io, SpeakStartPlayExParam& param);

struct SpeakPlayStatus
{
    char szStatus[128];  // "OK" unless the device says something else
};
void Fields(Io& io, SpeakPlayStatus& status);

inline constexpr const char* kSpeakFileActions[] = {"Update", "Add", "Del"};
using SpeakFileAction = Named<kSpeakFileActions>;

struct SpeakFileItem
{
    uint32_t dwSize = sizeof(SpeakFileItem);
    char szPath[260];
    SpeakFileAction emAction;
    int32_t nSaveFlag;
};
static_assert(sizeof(SpeakFileItem) == 272);
void Fields(Io& io, SpeakFileItem& item);

struct SpeakUpdateFilesParam
{
    uint32_t dwSize = sizeof(SpeakUpdateFilesParam);
    int32_t nCount;
    SpeakFileItem stuFiles[32];
};
static_assert(sizeof(SpeakUpdateFilesParam) == 8712);
void Fields(Io& io, SpeakUpdateFilesParam& param);

struct SpeakStartChannelParam
{
    uint32_t dwSize = sizeof(SpeakStartChannelParam);
    int32_t nChannelCount;
    int32_t nChannels[32];
    uint8_t byReserved[16];
};
static_assert(sizeof(SpeakStartChannelParam) == 152);
bool Fields(Io& io, SpeakStartChannelParam& param);  // false: no channel

inline constexpr NamedNumber kSpeakAudioCompressions[] = {
    {"", 0},         {"PCM", 1}, {"G.711A", 2}, {"AMR", 3},    {"G.711Mu", 4}, {"G.726", 5},         {"G.723.53", 6},
    {"G.723.63", 7}, {"AAC", 8}, {"OGG", 9},    {"G.729", 10}, {"MPEG2", 11},  {"MPEG2-Layer2", 12}, {"G.722.1", 13},
    {"ADPCM", 21},   {"MP3", 22}};
using SpeakAudioCompression = Named<kSpeakAudioCompressions>;

struct SpeakStartChannelInfo
{
    uint32_t dwSize = sizeof(SpeakStartChannelInfo);
    int32_t nToken;
    int32_t nFrequency;
    int32_t nDepth;
    SpeakAudioCompression emCompression;
};
static_assert(sizeof(SpeakStartChannelInfo) == 20);
void Fields(Io& io, SpeakStartChannelInfo& info);

using CReqSpeakInstance = Instance<"speak.factory.instance">;
using CReqSpeakDestroy = Request<"speak.destroy">;
using CReqSpeakSelectPlay = Request<"speak.selectPlay", SpeakSelectPlayParam>;
using CReqSpeakStartPlay = Request<"speak.startPlay", SpeakStartPlayParam, SpeakPlayStatus, Answer::Details>;
using CReqSpeakStartPlayEx = Request<"speak.startPlayEx", SpeakStartPlayExParam, SpeakPlayStatus, Answer::Details>;
class CReqSpeakStopPlay : public IREQ
{
public:
    explicit CReqSpeakStopPlay(bool list = false) : IREQ(list ? "speak.stopPlayEx" : "speak.stopPlay", 0) {}
};
using CReqSpeakUpdateFiles = Request<"speak.updateFiles", SpeakUpdateFilesParam>;
using CReqStartChannel = Request<"speak.startChannel", SpeakStartChannelParam, SpeakStartChannelInfo>;
using CReqTalkChannelSendData = Request<"speak.sendChannel", Member<"token", int32_t>>;
using CReqStopTalkChannel = Request<"speak.stopChannel", Member<"token", int32_t>>;

struct SpeakPlateNotInDB  // what is played for a plate that the device does not know
{
    char szPlateNotInDB[260];
    Original original;
};
void Fields(Io& io, SpeakPlateNotInDB& plate);
inline constexpr auto PackSpeakPlateNotInDB = &PackRecord<SpeakPlateNotInDB>;
inline constexpr auto ParseSpeakPlateNotInDB = &ParseRecord<SpeakPlateNotInDB>;

// Between versions of a record.
void CopySpeakSelectPlayParam(const SpeakSelectPlayParam* from, SpeakSelectPlayParam* to);
void CopySpeakStartPlayParam(const SpeakStartPlayParam* from, SpeakStartPlayParam* to);
void CopySpeakPlayItem(const SpeakPlayItem* from, SpeakPlayItem* to);
void CopySpeakStartPlayExParam(const SpeakStartPlayExParam* from, SpeakStartPlayExParam* to);
void CopySpeakFileItem(const SpeakFileItem* from, SpeakFileItem* to);
void CopySpeakUpdateFilesParam(const SpeakUpdateFilesParam* from, SpeakUpdateFilesParam* to);
void CopySpeakStartChannelParam(const SpeakStartChannelParam* from, SpeakStartChannelParam* to);
void CopySpeakStartChannelInfo(const SpeakStartChannelInfo* from, SpeakStartChannelInfo* to);

}  // namespace kt::face
