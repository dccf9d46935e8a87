#include "QXProtocolStack/Upgrader.h"

#include "Utils/ParamConvert.h"

void Fields(Qorlix::Json::Io& io, QX_UpgradeProgressInfo& progress)
{
    static constexpr const char* kStates[] = {"Preparing", "Downloading", "Upgrading", "Invalid",
                                              "Failed",    "Succeeded",   "Cancelled", "NotEnoughMemory"};
    io("State", Qorlix::Json::Names{progress.emState, kStates});
    io("Progress", progress.nPercent);
    io("File", progress.szFileName);
}

namespace QX_QORLIX {

void Fields(Io& io, UpgradePiece& piece)
{
    io("length", piece.nLength);
    io("totalLength", piece.nTotalLength);
}

int CReqUpgradeState::ParseResult(Value& root)
{
    const int status = Request::ParseResult(root);
    if (status != 0 || std::as_const(root)["params"].type() != objectValue) out.dwSize = 0;
    return status;
}

void CopyStartUpgradeParam(const QX_StartUpgradeParam* from, QX_StartUpgradeParam* to)
{
    using T = QX_StartUpgradeParam;
    CopyFields(from, to, &T::pszFileName, &T::cbProgress, &T::dwUser);
}

}  // namespace QX_QORLIX
