#include "ktprotocolstack/rules/EventHandler.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::rules;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<RuleEventHandler>(),
    });
}

}  // namespace
