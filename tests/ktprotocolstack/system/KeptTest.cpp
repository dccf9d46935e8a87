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
        KeptBy(&GetAndSet<SecureConfigNAS>, {}, R"({"table":[{"Port":21,"Protocol":"Newer","More":{"Value":5}}]})"),
        KeptBy(&GetAndSet<SecureConfigEmail>, {}, R"({"table":[{"Port":25,"Receivers":["a@b.c","d@e.f"]}]})"),
        KeptBy(&GetAndSet<SecureConfigDDNS>, {},
               R"({"table":[{"Port":25,"DefaultHostName":{"Enable":false,"HostName":"a.b.c"}}]})"),
    });
}

TEST(Kept, Records)
{
    ExpectKept({
        Kept<UtcTimeInfo>(),
        Kept<ScenicPointInfo>({{"Position", "has two spellings"}, {"Postion", "has two spellings"}}),
        Kept<ScheduleIdList>(),
        Kept<SecureNASConfig>(),
        Kept<SecurePPPoEConfig>(),
        Kept<SecureEmailConfig>(),
        Kept<SecureDDNSEntry>(),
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
