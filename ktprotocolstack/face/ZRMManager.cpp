#include "ktprotocolstack/face/ZRMManager.h"

namespace kt::face {

void Fields(Io& io, HostTransferResultParam& param)
{
    io("Operator", param.nOperator)("Result", param.bResult)("ErrorInfo", param.szErrorInfo);
    io("SrcHostCode", param.szSrcHostCode)("DestHostCode", param.szDestHostCode);
}

}  // namespace kt::face
