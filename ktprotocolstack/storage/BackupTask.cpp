#include "ktprotocolstack/storage/BackupTask.h"

namespace kt::storage {

void Fields(Io& io, BackupTaskSource& source)
{
    io("Type", source.emType)("Path", source.szPath)("Rename", source.szRename);
}

void Fields(Io& io, BackupTaskTarget& target)
{
    io("Type", target.emType)("Path", target.szPath)("Rename", target.szRename);
}

void Fields(Io& io, BackupTaskStartParam& param)
{
    io("SourceMode", param.emSourceMode)("TargetMode", param.emTargetMode);
    io("Source", param.stuSources);
    io("Target", param.stuTargets);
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
