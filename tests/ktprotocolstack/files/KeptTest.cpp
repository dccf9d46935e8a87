#include "ktprotocolstack/files/FileStream.h"
#include "tests/ktprotocolstack/Kept.h"

using namespace kt::files;

namespace {

TEST(Kept, Records)
{
    ExpectKept({
        Kept<FileStreamMark>(),
        Kept<FileStreamTag>(),
    });
}

}  // namespace
