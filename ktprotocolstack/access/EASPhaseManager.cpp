#include "ktprotocolstack/access/EASPhaseManager.h"

namespace kt::access {

void Fields(Io& io, EASSequenceSection& r)
{
    io("Start", r.nStart)("Length", r.nLength);
}

void Fields(Io& io, EASPhaseSyncChannel& r)
{
    io("DeviceChannel", r.nDeviceChannel)("SyncMode", r.nSyncMode);
}

void Fields(Io& io, EASPhaseConfigChannel& r)
{
    io("DeviceChannel", r.nDeviceChannel)("PhaseValue", r.nPhaseValue);
    if (!r.pstuSequenceSection) return;
    io("SequenceSection",
       List{r.nSequenceSectionNum, r.pstuSequenceSection, r.nSequenceSectionNum, NegativeIsNone | ArrayWhenEmpty});
}

void Fields(Io& io, EASPhase& r)
{
    io("DeviceChannel", r.nDeviceChannel)("PhaseValue", r.nPhaseValue)("SyncMode", r.nSyncMode);
}

void Fields(Io& io, EASSequence& r)
{
    io("SequenceSection", AtMost{r.stuSequenceSection, 128});
}

void Fields(Io& io, EASPhaseConfigInfo& r)
{
    io("Info", AtMost{r.stuPhase, kMostEASChannels})("Info", AtMost{r.stuSequence, kMostEASChannels});
}

void Fields(Io& io, EASPhaseNotice& r)
{
    io("DeviceChannel", r.nDeviceChannel)("PhaseValue", r.nPhaseValue)("SyncMode", r.nSyncMode);
    io("SyncResult", r.nSyncResult);
    io("SequenceSection", OwnedList<EASSequenceSection>{r.nSequenceSectionNum, r.pstuSequenceSection, UINT32_MAX});
}

void Fields(Io& io, EASPhaseNotifyInfo& r)
{
    io("Info", List{r.nChannelNum, r.stuPhase});
}

}  // namespace kt::access
