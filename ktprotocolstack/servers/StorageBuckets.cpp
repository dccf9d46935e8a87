#include "ktprotocolstack/servers/StorageBuckets.h"

#include "Utils/ParamConvert.h"

namespace kt::servers {

template <class Result>
static void NameList(Io& io, const char* key, Result& r)
{
    io("total", r.nTotal);
    if (r.pstuItems && r.nMaxCount != 0) io.IfArray(key, List{r.nCount, r.pstuItems, r.nMaxCount, 0});
}

void Fields(Io& io, BucketListParam& r)
{
    io("offset", r.nOffset)("count", r.nCount);
}

void Fields(Io& io, BucketNameEntry& r)
{
    Convert(io, r.szName);
}

void Fields(Io& io, BucketListResult& r)
{
    NameList(io, "bucketName", r);
}

void Fields(Io& io, FileNameListParam& r)
{
    io("offset", r.nOffset)("count", r.nCount)("bucketName", r.szBucketName);
}

void Fields(Io& io, FileNameEntry& r)
{
    Convert(io, r.szName);
}

void Fields(Io& io, FileNameListResult& r)
{
    NameList(io, "fileName", r);
}

void CopyBucketListResult(const BucketListResult* from, BucketListResult* to)
{
    using T = BucketListResult;
    CopyFields(from, to, &T::nTotal, &T::nCount, &T::pstuItems, &T::nMaxCount, &T::dwReserved);
}

void CopyBucketListResult(const FileNameListResult* from, FileNameListResult* to)
{
    using T = FileNameListResult;
    CopyFields(from, to, &T::nTotal, &T::nCount, &T::pstuItems, &T::nMaxCount, &T::dwReserved);
}

void CopyFileNameListParam(const FileNameListParam* from, FileNameListParam* to)
{
    using T = FileNameListParam;
    CopyFields(from, to, &T::nOffset, &T::nCount, &T::szBucketName, &T::szReserved);
}

}  // namespace kt::servers
