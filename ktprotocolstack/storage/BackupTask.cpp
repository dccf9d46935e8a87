#include "ktprotocolstack/storage/BackupTask.h"

namespace kt::storage {

constexpr const char* kSources[] = {"RealTime", "Local", "Network"};
constexpr const char* kTargets[] = {"Local", "Network"};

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
    io("SourceMode", param.emSourceMode)("TargetMode", param.emTargetMode);
    if (io.reads || !param.stuSources.empty()) io("Source", param.stuSources);
    if (io.reads || !param.stuTargets.empty()) io("Target", param.stuTargets);
    io("Format", param.emFormat)("TakePlayer", param.bTakePlayer);
}

void Fields(Io& io, BackupTaskState& state)
{
    io("Progress", state.dwProgress)("State", state.emState)("DeviceName", state.szDeviceName);
}

void Fields(Io& io, BackupTaskStateList& list)
{
    io("States", List{list.dwCount, list.stuStates});
}

}  // namespace kt::storage
