// Vital signs, each with its upper and lower alarm limit.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::settings {

struct BodyMindDataInfo
{
    uint32_t dwSize = sizeof(BodyMindDataInfo);
    uint32_t ECG;
    uint32_t ECG_High;
    uint32_t ECG_Low;
    uint32_t SPO2;
    uint32_t SPO2_High;
    uint32_t SPO2_Low;
    uint32_t RESP;
    uint32_t RESP_High;
    uint32_t RESP_Low;
    uint32_t NIBP_SYS;
    uint32_t NIBP_SYS_High;
    uint32_t NIBP_SYS_Low;
    uint32_t NIBP_AVG;
    uint32_t NIBP_AVG_High;
    uint32_t NIBP_AVG_Low;
    uint32_t NIBP_DIA;
    uint32_t NIBP_DIA_High;
    uint32_t NIBP_DIA_Low;
};
void Fields(Io& io, BodyMindDataInfo& body);
inline constexpr auto ParseBodyMindData = &ParseRecord<BodyMindDataInfo>;

struct AttachProcParam
{
    uint32_t dwSize = sizeof(AttachProcParam);
    uint32_t proc;  // the number of the notifications
};
void Fields(Io& io, AttachProcParam& param);
inline constexpr auto PackAttachProc = &PackRecord<AttachProcParam>;

class CReqBodyMindDataAttach : public IREQ
{
public:
    CReqBodyMindDataAttach() : IREQ("BodyMind.attach", ObjectNever) {}

protected:
    bool PackParams(Value& root) override
    {
        root["params"]["proc"] = GetId();
        return true;
    }
};

}  // namespace kt::settings
