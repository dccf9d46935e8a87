// Grids of sources that a device encodes as one picture.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"
#include "ktprotocolstack/base/SourceNames.h"
#include "ktprotocolstack/storage/RemoteDevice.h"

namespace kt::devices {

struct EncodeGroupInfo
{
    char szGroupName[64];
    int32_t nRow;
    int32_t nColumn;
    int32_t nEncChannel;
    Original original;
};
void Fields(Io& io, EncodeGroupInfo& info);

struct EncodeGroupIDList  // those to remove
{
    uint32_t nCount;
    char szGroupIDs[16][32];
};
bool Fields(Io& io, EncodeGroupIDList& list);  // false: it names none

struct EncodeGroupModifyInput
{
    char szGroupID[32];
    EncodeGroupInfo stuInfo;
};
void Fields(Io& io, EncodeGroupModifyInput& input);

struct EncodeGroupInfoEntry
{
    char szGroupID[32];
    EncodeGroupInfo stuGroup;
};
void Fields(Io& io, EncodeGroupInfoEntry& entry);

struct EncodeGroupInfoList
{
    int32_t nCount;
    EncodeGroupInfoEntry stuInfos[16];
};
void Fields(Io& io, EncodeGroupInfoList& list);

struct EncodeGroupSourceDevice
{
    RemoteDeviceDefinition emDefinition;
    RemoteDeviceProtocol nProtocol;
    char szAddress[32];
    char szUserName[64];
    char szPassword[64];
    int32_t nPort;
    int32_t nVideoInputChannels;
    int32_t nAudioInputChannels;
    uint32_t nHttpPort;
    uint32_t nRtspPort;
    storage::RemoteDeviceHint emHint;
    char szDeviceClass[32];
    char szDeviceType[32];
    char szMainStreamUrl[260];  // of the source's channel
};

inline constexpr const char* kEncodeGroupSourceStreams[] = {"Main", "Extra1", "Extra2", "Extra3", "Auto", "Preview"};
using EncodeGroupSourceStream = Named<kEncodeGroupSourceStreams, -1, ElseNothing>;

struct EncodeGroupSource
{
    int32_t nChannel;
    EncodeGroupSourceStream emVideoStream;
    char szDeviceID[64];  // if it is empty, the next is used
    EncodeGroupSourceDevice stuDevice;
    Original original;
};
void Fields(Io& io, EncodeGroupSource& source);

struct EncodeGroupSourcesEntry
{
    char szGroupID[32];
    std::vector<EncodeGroupSource> sources;
    Original original;
};
void Fields(Io& io, EncodeGroupSourcesEntry& sources);

struct EncodeGroupSourcesList
{
    std::vector<EncodeGroupSourcesEntry> groups;
};
void Fields(Io& io, EncodeGroupSourcesList& list);

using EncodeGroupInfoInput = Member<"Info", EncodeGroupInfo>;
using EncodeGroupIDResult = Member<"GroupID", char[32]>;
using EncodeGroupSourcesInput = EncodeGroupSourcesEntry;

inline constexpr auto PackEncodeGroupInfo = &PackRecord<EncodeGroupInfoInput>;
inline constexpr auto ParseEncodeGroupID = &ParseRecord<EncodeGroupIDResult>;
inline constexpr auto PackEncodeGroupIDList = &PackRecord<EncodeGroupIDList>;
inline constexpr auto PackEncodeGroupModify = &PackRecord<EncodeGroupModifyInput>;
inline constexpr auto ParseEncodeGroupInfoList = &ParseRecord<EncodeGroupInfoList>;
inline constexpr auto PackEncodeGroupSources = &PackRecord<EncodeGroupSourcesInput>;
inline constexpr auto ParseEncodeGroupSourcesList = &ParseRecord<EncodeGroupSourcesList>;

}  // namespace kt::devices
