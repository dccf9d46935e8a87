// Article surveillance: the phase of the gates' transmitters.
#pragma once

#include <vector>

#include "ktprotocolstack/access/EASChannels.h"

namespace kt::access {

struct EASSequenceSection
{
    uint32_t nStart;
    uint32_t nLength;
    uint8_t byReserved[1024];
    Original original;
};
void Fields(Io& io, EASSequenceSection& r);

struct EASPhaseSyncChannel
{
    int32_t nDeviceChannel;
    uint32_t nSyncMode;
    uint8_t byReserved[128];
};
void Fields(Io& io, EASPhaseSyncChannel& r);

struct EASPhaseConfigChannel
{
    int32_t nDeviceChannel;
    uint32_t nPhaseValue;
    EASSequenceSection* pstuSequenceSection;  // allocated by the caller; null leaves them as they are
    int32_t nSequenceSectionNum;
    uint8_t byReserved[116];
};
void Fields(Io& io, EASPhaseConfigChannel& r);

using EASPhaseSyncParam = EASChannels<EASPhaseSyncChannel>;
using EASPhaseConfigParam = EASChannels<EASPhaseConfigChannel>;

struct EASPhase
{
    uint32_t nDeviceChannel;
    uint32_t nPhaseValue;
    uint32_t nSyncMode;
    uint8_t byReserved[128];
};
void Fields(Io& io, EASPhase& r);

struct EASSequence
{
    std::vector<EASSequenceSection> stuSequenceSection;
    uint8_t byReserved[1024];
};
void Fields(Io& io, EASSequence& r);

struct EASPhaseConfigInfo
{
    uint32_t dwSize = sizeof(EASPhaseConfigInfo);
    std::vector<EASPhase> stuPhase;
    std::vector<EASSequence> stuSequence;  // of each entry
};
void Fields(Io& io, EASPhaseConfigInfo& r);

using CStartPhaseSync = Request<"EASPhaseManager.startPhaseSync", EASPhaseSyncParam>;
using CSetPhaseConfig = Request<"EASPhaseManager.setPhaseConfig", EASPhaseConfigParam>;
using CGetPhaseConfig =
    Request<"EASPhaseManager.getPhaseConfig", EASChannelQueryParam, EASPhaseConfigInfo, Answer::Always>;

struct EASPhaseNotice
{
    uint32_t nDeviceChannel;
    uint32_t nPhaseValue;
    uint32_t nSyncMode;
    uint32_t nSyncResult;
    Owned<EASSequenceSection> pstuSequenceSection;
    int32_t nSequenceSectionNum;
    uint8_t byReserved[240];
};
void Fields(Io& io, EASPhaseNotice& r);

struct EASPhaseNotifyInfo
{
    int32_t nChannelNum;
    EASPhaseNotice stuPhase[kMostEASChannels];
    uint8_t byReserved[256];
};
void Fields(Io& io, EASPhaseNotifyInfo& r);

using CAttachEASPhaseConfig = SidAttach<"EASPhaseManager.attachPhaseConfig", "client.notifyEASPhaseManager",
                                        EASPhaseNotifyInfo, EASAttachChannelParam>;
using CDetachEASPhaseConfig = Detach<"EASPhaseManager.detachPhaseConfig">;

}  // namespace kt::access
