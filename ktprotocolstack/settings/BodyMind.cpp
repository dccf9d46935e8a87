#include "ktprotocolstack/settings/BodyMind.h"

namespace kt::settings {

void Fields(Io& io, BodyMindDataInfo& body)
{
    Io info = io.At("info");
    info("ECG", body.ECG)("ECG_High", body.ECG_High)("ECG_Low", body.ECG_Low);
    info("SPO2", body.SPO2)("SPO2_High", body.SPO2_High)("SPO2_Low", body.SPO2_Low);
    info("RESP", body.RESP)("RESP_High", body.RESP_High)("RESP_Low", body.RESP_Low);
    info("NIBP_SYS", body.NIBP_SYS)("NIBP_SYS_High", body.NIBP_SYS_High)("NIBP_SYS_Low", body.NIBP_SYS_Low);
    info("NIBP_AVG", body.NIBP_AVG)("NIBP_AVG_High", body.NIBP_AVG_High)("NIBP_AVG_Low", body.NIBP_AVG_Low);
    info("NIBP_DIA", body.NIBP_DIA)("NIBP_DIA_High", body.NIBP_DIA_High)("NIBP_DIA_Low", body.NIBP_DIA_Low);
}

void Fields(Io& io, AttachProcParam& param)
{
    io("proc", param.proc);
}

}  // namespace kt::settings
