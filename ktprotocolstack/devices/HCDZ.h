// Boxes with analogue and digital inputs and digital outputs.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct HCDZInfoQuery
{
    uint32_t dwSize = sizeof(HCDZInfoQuery);
    uint32_t nCount;
    uint32_t nIndexes[64];
};
void Fields(Io& io, HCDZInfoQuery& query);
void CopyHCDZInfoQuery(const HCDZInfoQuery* from, HCDZInfoQuery* to);

struct HCDZInfo
{
    uint32_t nIndex;
    uint32_t nAIMode;
    uint32_t nAIO;
    uint32_t nAICount;
    uint32_t nAI[8];
    uint32_t nDICount;
    uint32_t nDI[4];
    uint32_t nDOCount;
    uint32_t nDO[4];
};
void Fields(Io& io, HCDZInfo& info);

struct HCDZInfoList
{
    uint32_t dwSize = sizeof(HCDZInfoList);
    uint32_t nCount;
    HCDZInfo stuInfos[64];
};
bool Fields(Io& io, HCDZInfoList& list);
void CopyHCDZInfoList(const HCDZInfoList* from, HCDZInfoList* to);

struct HCDZCaps
{
    uint32_t dwSize = sizeof(HCDZCaps);
    char szMod[32];
    uint32_t nVer;
    uint32_t nAnalogs;
    uint32_t nDI;
    uint32_t nDO;
};
bool Fields(Io& io, HCDZCaps& caps);
void CopyHCDZCaps(const HCDZCaps* from, HCDZCaps* to);

struct RegulatorAlarmCaps
{
    uint32_t dwSize = sizeof(RegulatorAlarmCaps);
    BOOL bSupport;
};
void Fields(Io& io, RegulatorAlarmCaps& caps);

struct RegulatorAlarmCapsQuery
{
    uint32_t dwSize = sizeof(RegulatorAlarmCapsQuery);
    int32_t nChannel;
};
void Fields(Io& io, RegulatorAlarmCapsQuery& r);

using CReqGetHCDZData = Request<"HCDZ.getInfo", HCDZInfoQuery, HCDZInfoList, Answer::Params>;
using CReqGetHCDZCaps = Request<"HCDZ.getCaps", None, HCDZCaps, Answer::Params>;

inline constexpr auto PackRegulatorAlarmChannel = &PackRecord<RegulatorAlarmCapsQuery>;
inline constexpr auto ParseRegulatorAlarmCaps = &ParseRecord<RegulatorAlarmCaps>;

}  // namespace kt::devices
