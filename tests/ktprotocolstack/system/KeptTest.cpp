#include "ktprotocolstack/system/Global.h"
#include "ktprotocolstack/system/ScenicSpot.h"
#include "ktprotocolstack/system/Schedule.h"
#include "ktprotocolstack/system/Security.h"
#include "ktprotocolstack/system/StateManager.h"
#include "ktprotocolstack/system/Thermography.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::system;

namespace {

template <int type>
void GetAndSet(CConfigGetSecureReq& get, CConfigSetSecureReq& set, const FullAnswer& answer)
{
    get.SetTableType(type);
    answer(get);
    set.in = get.out;
}

TEST(Kept, SecureTables)
{
    ExpectKept({
        KeptBy(&GetAndSet<SecureConfigEmail>, {{"table.Receivers", "open: 'a' is gone"}},
               R"({"table":[{"Port":25,"Receivers":["a@b.c","d@e.f"]}]})"),
        KeptBy(&GetAndSet<SecureConfigDDNS>, {{"table.DefaultHostName.HostName", "open: 'b' becomes ''"}},
               R"({"table":[{"Port":25,"DefaultHostName":{"Enable":false,"HostName":"a.b.c"}}]})"),
    });
}

TEST(Kept, Records)
{
    ExpectKept({
        Kept<UtcTimeInfo>(),
        Kept<ScenicPointInfo>({{"Position", "open: 16 becomes 2"}, {"Postion", "open: 2 is gone"}}),
        Kept<ScheduleIdList>(),
        Kept<SecureNASConfig>(),
        Kept<SecurePPPoEConfig>(),
        Kept<SecureEmailConfig>({{"HealthReport.Enable", "open: 2 is gone"},
                                 {"HealthReport.Interval", "open: 2 is gone"},
                                 {"Receivers", "open: 'two' is gone"}}),
        Kept<SecureDDNSEntry>({{"DefaultHostName.HostName", "open: '12' becomes ''"}}),
        Kept<SecureTableQuery>(),
        Kept<SecureTable>(),
        Kept<CaseAbnormalStateInfo>(),
        Kept<CaseElectricValue>(),
        Kept<CaseAirSwitch>(),
        Kept<CaseCommPort>(),
        Kept<CaseRunningStateInfo>(),
        Kept<CaseState>(),
        Kept<ThermoGainAutoSwitch>(),
        Kept<ThermoOptimizedRegion>(),
        Kept<ThermoPresetInfo>(),
        Kept<ThermoFFCMode>(),
        Kept<ThermoModeRate>(),
        Kept<ThermoLCEState>(),
    });
}

}  // namespace
