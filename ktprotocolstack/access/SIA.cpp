#include "ktprotocolstack/access/SIA.h"

namespace kt::access {

void Fields(Io& io, ManualTestParam& r)
{
    io.At("Info")("TestID", r.nTestID)("Channel", r.nChannel);
}

void Fields(Io& io, ManualTestInfo& r)
{
    io.At("Info")("TestResult", r.nTestResult);
}

}  // namespace kt::access
