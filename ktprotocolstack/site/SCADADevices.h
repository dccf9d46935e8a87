// The devices behind a site controller, and how its points are set up.
#pragma once

#include "ktprotocolstack/base/Names.h"
#include "ktprotocolstack/site/SCADA.h"

namespace kt::site {

inline constexpr NamedNumber kSCADACapsNames[] = {{"All", 1}, {"DevInfo", 2}};
using SCADACapsName = Named<kSCADACapsNames, 0, ElseNothing>;

struct SCADACapsParam
{
    uint32_t dwSize = sizeof(SCADACapsParam);
    SCADACapsName nName;
};
static_assert(sizeof(SCADACapsParam) == 8);
void Fields(Io& io, SCADACapsParam& r);

struct SCADADeviceTypeCaps
{
    uint32_t dwSize = sizeof(SCADADeviceTypeCaps);
    char szDevType[32];
    int32_t nDevNameCount;
    char szDevNames[16][32];
};
static_assert(sizeof(SCADADeviceTypeCaps) == 552);
void Fields(Io& io, SCADADeviceTypeCaps& r);

struct SCADACapsInfo
{
    uint32_t dwSize = sizeof(SCADACapsInfo);
    int32_t nCount;
    SCADADeviceTypeCaps stuDevTypes[16];
};
static_assert(sizeof(SCADACapsInfo) == 8840);
bool Fields(Io& io, SCADACapsInfo& r);  // false: no list

struct SCADADeviceInfo
{
    char szDeviceID[64];
    char szDevName[64];
    char szDevCode[64];
    int32_t nSlot;
    int32_t nLevel;
    uint8_t byReserved[952];
};
void Fields(Io& io, SCADADeviceInfo& r);

struct SCADADeviceList
{
    std::vector<SCADADeviceInfo> devices;
};
void Fields(Io& io, SCADADeviceList& r);

struct SCADADeviceState
{
    char szDeviceID[64];
    char szDevName[64];
    uint32_t nDevStatus;
};
void Fields(Io& io, SCADADeviceState& r);

using SCADADeviceType = SiteDevice;

struct SCADADeviceTypeStatus
{
    SCADADeviceType nDevType;
    int32_t nDevCount;
    std::vector<SCADADeviceState> stuDevices;
};
void Fields(Io& io, SCADADeviceTypeStatus& r);

struct SCADADeviceStatusInfo
{
    uint32_t dwSize = sizeof(SCADADeviceStatusInfo);
    int32_t nCount;
    std::vector<SCADADeviceTypeStatus> stuTypes;
};
void Fields(Io& io, SCADADeviceStatusInfo& r);

struct SCADAAttributeParam
{
    uint32_t dwSize = sizeof(SCADAAttributeParam);
    char szDeviceID[64];
    BOOL bUseIDs;  // else all points of the device
    char szIDs[256][256];
    int32_t nIDCount;
    uint8_t byReserved[256];
};
void Fields(Io& io, SCADAAttributeParam& r);

struct SCADAAttributeInfo
{
    char szSignalName[128];
    char szUnit[20];
    SCADAPointType nType;
    char szID[64];
    uint32_t nStartDelay;
    uint32_t nStopDelay;
    uint32_t nPeriod;
    float fThreshold;
    float fAlarmWaveVal;
    float fAbsoluteVal;
    float fRelativeVal;
    int32_t nStatus;     // 0 to 6, -1: another
    BOOL bDisplayFlag0;  // the lowest bits of the display options
    BOOL bDisplayFlag1;
    uint8_t byReserved1[120];
    BOOL bValid;
    uint32_t nDelay;
    char szDescribe[120];
    uint8_t byReserved2[136];
};
void Fields(Io& io, SCADAAttributeInfo& r);

struct SCADAAttributeList
{
    static constexpr bool kCallers = true;

    uint32_t dwSize = sizeof(SCADAAttributeList);
    int32_t nMaxCount;
    SCADAAttributeInfo* pstuAttributes;  // allocated by the caller
    int32_t nRetCount;
};
static_assert(sizeof(SCADAAttributeList) == 24);
void Fields(Io& io, SCADAAttributeList& r);

using CReqSCADAGetCaps = Request<"SCADA.getCaps", SCADACapsParam, SCADACapsInfo, Answer::Params>;
using CReqSCADAGetDeviceList = Request<"SCADA.getDeviceList", None, SCADADeviceList, Answer::Params>;
using CReqSCADAGetDeviceStatus = Request<"SCADA.getDeviceStatus", None, SCADADeviceStatusInfo, Answer::Always>;
using CReqSCADAGetAttributeInfo =
    Request<"SCADA.getAttribute", SCADAAttributeParam, SCADAAttributeList, Answer::Always>;

void CopySCADACapsParam(const SCADACapsParam* from, SCADACapsParam* to);
void CopySCADADeviceTypeCaps(const SCADADeviceTypeCaps* from, SCADADeviceTypeCaps* to);
void CopySCADACapsInfo(const SCADACapsInfo* from, SCADACapsInfo* to);

using SCADACapsPair = SCADAPair<SCADACapsParam, SCADACapsInfo>;
inline constexpr auto CopySCADACapsPair =
    &CopySCADAPair<SCADACapsParam, SCADACapsInfo, CopySCADACapsParam, CopySCADACapsInfo>;

}  // namespace kt::site
