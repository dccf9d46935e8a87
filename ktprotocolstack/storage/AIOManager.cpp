#include "ktprotocolstack/storage/AIOManager.h"

#include "ktprotocolstack/base/Names.h"

namespace kt::storage {

constexpr const char* kTypes[] = {"", "upSystem", "upApp"};
constexpr const char* kActions[] = {"", "start", "stop"};
constexpr const char* kPositions[] = {"", "top", "middle", "bottom"};

// Writes no member for what has no name.
template <size_t N>
static void Named(Io& io, const char* key, int32_t& value, const char* const (&names)[N])
{
    if (io.reads || value != 0) io.IfPresent(key, Names{value, names, 0, ElseKeep | ElseNothing});
}

void Fields(Io& io, AioFileNotifyInfo& info)
{
    Named(io, "status", info.emStatus, kUploadSteps);
    Named(io, "type", info.emType, kTypes);
    io("length", info.nLength);
}

void Fields(Io& io, AioAdvertParam& param)
{
    Named(io, "action", param.emAction, kActions);
    io("speed", param.dwSpeed);
    Named(io, "Position", param.emPosition, kPositions);
}

bool Fields(Io& io, AioUploadParam& param)
{
    if (!io.reads && param.strFile.empty()) return false;
    io("length", param.dwLength);
    Named(io, "status", param.emStatus, kUploadSteps);
    Named(io, "type", param.emType, kTypes);
    return true;
}

}  // namespace kt::storage
