#include "ktprotocolstack/storage/FileCompression.h"

#include "tests/Echo.h"
#include "tests/Json/Parse.h"

using namespace kt;
using namespace kt::storage;

TEST(FileCompression, ComesBack)
{
    Echo::ExpectAll<FileCompressParam, FileDecompressParam>();
}

TEST(FileCompression, LeavesOutWhatIsNotSet)
{
    Value packed, unpacked;
    FileCompressParam param{};
    param.nCompressType = 2;
    Write(packed, param);
    EXPECT_EQ(packed, Parse(R"({"ID":"","dstFile":"","passwd":null})"));
    param.nCompressType = 1;
    param.nSrcFileNum = 12;
    Write(packed, param);
    EXPECT_EQ(packed["compressType"], Value(0));
    EXPECT_EQ(packed["srcFileList"].size(), 8u);
    Write(unpacked, FileDecompressParam{0, "i", "s", "d", "p"});
    EXPECT_EQ(unpacked, Parse(R"({"ID":"i","srcFile":"s","dstPath":"d","passwd":"p"})"));
}
