#include "ktprotocolstack/storage/FileCompression.h"

namespace kt::storage {

static void ListPassword(Io& io, char (&password)[64])
{
    if (!io.reads) io.Out()["passwd"] = Value();  // stays null without one
    io.IfSet("passwd", password);
}

void Fields(Io& io, FileCompressParam& r)
{
    io("ID", r.szID)("srcFileList", List{r.nSrcFileNum, r.szSrcFileList})("dstFile", r.szDstFile);
    ListPassword(io, r.szPasswd);
    if (!io.reads && r.nCompressType == 1) io.Out()["compressType"] = 0;
}

void Fields(Io& io, FileDecompressParam& r)
{
    io("ID", r.szID)("srcFile", r.szSrcFile)("dstPath", r.szDstPath);
    ListPassword(io, r.szPasswd);
}

}  // namespace kt::storage
