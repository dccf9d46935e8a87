// The buckets of a storage, and the files in one of them.
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt::servers {

struct BucketListParam
{
    uint32_t dwSize = sizeof(BucketListParam);
    uint32_t nOffset;
    uint32_t nCount;
};
void Fields(Io& io, BucketListParam& r);

struct BucketNameEntry
{
    char szName[64];
    uint8_t byReserved[256];
};
void Fields(Io& io, BucketNameEntry& r);

struct BucketListResult
{
    static constexpr auto Callers() { return std::tuple{&BucketListResult::pstuItems, &BucketListResult::nMaxCount}; }

    uint32_t dwSize = sizeof(BucketListResult);
    uint32_t nTotal;
    uint32_t nCount;
    BucketNameEntry* pstuItems;  // allocated by the caller
    uint32_t nMaxCount;
    uint32_t dwReserved;
};
void Fields(Io& io, BucketListResult& r);
void CopyBucketListResult(const BucketListResult* from, BucketListResult* to);

struct FileNameListParam
{
    uint32_t dwSize = sizeof(FileNameListParam);
    uint32_t nOffset;
    uint32_t nCount;
    char szBucketName[260];
    char szReserved[260];
};
void Fields(Io& io, FileNameListParam& r);
void CopyFileNameListParam(const FileNameListParam* from, FileNameListParam* to);

struct FileNameEntry
{
    char szName[1024];
    uint8_t byReserved[256];
};
void Fields(Io& io, FileNameEntry& r);

struct FileNameListResult
{
    static constexpr auto Callers()
    {
        return std::tuple{&FileNameListResult::pstuItems, &FileNameListResult::nMaxCount};
    }

    uint32_t dwSize = sizeof(FileNameListResult);
    uint32_t nTotal;
    uint32_t nCount;
    FileNameEntry* pstuItems;  // allocated by the caller
    uint32_t nMaxCount;
    uint32_t dwReserved;
};
void Fields(Io& io, FileNameListResult& r);
void CopyBucketListResult(const FileNameListResult* from, FileNameListResult* to);

inline constexpr auto PackBucketListParams = &PackRecord<BucketListParam>;
inline constexpr auto ParseBucketListResult = &ParseRecord<BucketListResult>;
inline constexpr auto PackFileNameListParams = &PackRecord<FileNameListParam>;
inline constexpr auto ParseFileNameListResult = &ParseRecord<FileNameListResult>;

}  // namespace kt::servers
