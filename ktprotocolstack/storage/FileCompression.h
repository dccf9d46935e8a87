// What a device is to pack into an archive, or to unpack: the parameters of such requests, with or without a password.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::storage {

struct FileCompressParam
{
    uint32_t dwSize = sizeof(FileCompressParam);
    char szID[128];
    uint32_t nSrcFileNum;
    char szSrcFileList[8][128];
    char szDstFile[128];
    char szPasswd[64];
    int32_t nCompressType;  // only 1 is sent
};
void Fields(Io& io, FileCompressParam& param);
inline constexpr auto PackFileCompressParams = &PackRecord<FileCompressParam>;

struct FileDecompressParam
{
    uint32_t dwSize = sizeof(FileDecompressParam);
    char szID[128];
    char szSrcFile[128];
    char szDstPath[128];
    char szPasswd[64];
};
void Fields(Io& io, FileDecompressParam& param);
inline constexpr auto PackFileDecompressParams = &PackRecord<FileDecompressParam>;

}  // namespace kt::storage
