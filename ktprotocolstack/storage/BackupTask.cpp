#include "ktprotocolstack/storage/BackupTask.h"

namespace kt::storage {

constexpr const char* kSourceModes[] = {"Single", "Combin"};
constexpr const char* kTargetModes[] = {"Sync", "Turn", "Cycle"};
constexpr const char* kSources[] = {"RealTime", "Local", "Network"};
constexpr const char* kTargets[] = {"Local", "Network"};
constexpr const char* kFormats[] = {"asf", "kmf", "mp4"};
constexpr const char* kStates[] = {"Unknown", "Created", "Ready", "Running", "Finished", "Error", "Aborted", "Pause"};

void Fields(Io& io, BackupTaskSource& source)
{
    io("Type", Names{source.emType, kSources})("Path", source.szPath)("Rename", source.szRename);
}

void Fields(Io& io, BackupTaskTarget& target)
{
    io("Type", Names{target.emType, kTargets})("Path", target.szPath)("Rename", target.szRename);
}

void Fields(Io& io, BackupTaskStartParam& param)
{
    io("SourceMode", Names{param.emSourceMode, kSourceModes})("TargetMode", Names{param.emTargetMode, kTargetModes});
    if (io.reads || !param.stuSources.empty()) io("Source", param.stuSources);
    if (io.reads || !param.stuTargets.empty()) io("Target", param.stuTargets);
    io("Format", Names{param.emFormat, kFormats})("TakePlayer", param.bTakePlayer);
}

void Fields(Io& io, BackupTaskState& state)
{
    io("Progress", state.dwProgress)("State", Names{state.emState, kStates})("DeviceName", state.szDeviceName);
}

void Fields(Io& io, BackupTaskStateList& list)
{
    io("States", List{list.dwCount, list.stuStates});
}

}  // namespace kt::storage
