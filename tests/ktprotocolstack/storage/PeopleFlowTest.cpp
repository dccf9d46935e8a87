#include "ktprotocolstack/storage/PeopleFlow.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/NamedCodecs.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(PeopleFlow, ComesBack)
{
    Echo::ExpectAll<PeopleFlowCountCondition, PeopleFlowCountToken, PeopleFlowCountResult>();
}

TEST(PeopleFlow, IsAskedAndRead)
{
    ExpectPacks(PackPeopleFlowCountCondition,
                R"({"Condition":{"Channels":[1,2],"StartTime":"2024-01-02 03:04:05",)"
                R"("EndTime":"2024-01-03 03:04:05","Channel":3,"Direction":"*","TimeKey":"Day"}})");
    ExpectParses(ParsePeopleFlowCountToken, R"({"Token":7})");
    ExpectPacks(PackPeopleFlowCountToken, R"({"Token":4294967295})");
    ExpectParses(ParsePeopleFlowCountResult,
                 R"({"info":[{"StartTime":"2024-01-02 03:04:05.6","LeftToRightTotal":7}]})");
}
