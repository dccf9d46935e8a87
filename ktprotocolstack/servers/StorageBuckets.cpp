#include "ktprotocolstack/servers/StorageBuckets.h"

namespace kt::servers {

void Fields(Io& io, BucketListParam& r)
{
    io("offset", r.nOffset)("count", r.nCount);
}

void Fields(Io& io, BucketListResult& r)
{
    io("total", r.nTotal)("bucketName", r.strNames);
}

void Fields(Io& io, FileNameListParam& r)
{
    io("offset", r.nOffset)("count", r.nCount)("bucketName", r.szBucketName);
}

void Fields(Io& io, FileNameListResult& r)
{
    io("total", r.nTotal)("fileName", r.strNames);
}

}  // namespace kt::servers
