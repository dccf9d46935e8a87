// The buckets of a storage, and the files in one of them.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::servers {

struct BucketListParam
{
    uint32_t nOffset;
    uint32_t nCount;
};
void Fields(Io& io, BucketListParam& r);

struct BucketListResult
{
    uint32_t nTotal;
    std::vector<std::string> strNames;
};
void Fields(Io& io, BucketListResult& r);

struct FileNameListParam
{
    uint32_t nOffset;
    uint32_t nCount;
    char szBucketName[260];
};
void Fields(Io& io, FileNameListParam& r);

struct FileNameListResult
{
    uint32_t nTotal;
    std::vector<std::string> strNames;
};
void Fields(Io& io, FileNameListResult& r);

}  // namespace kt::servers
