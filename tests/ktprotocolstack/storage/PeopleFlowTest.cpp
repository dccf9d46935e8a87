#include "ktprotocolstack/storage/PeopleFlow.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(PeopleFlow, ComesBack)
{
    Echo::ExpectAll<PeopleFlowCountCondition, PeopleFlowCountToken, PeopleFlowCountResult>();
}
