/* Files on the device. */
#ifndef QORLIX_FILES_H
#define QORLIX_FILES_H

#include "QorlixTypes.h"

#ifdef __cplusplus
extern "C" {
#endif

/* Both callbacks run once, before the start call returns. */
typedef void (*QX_FileTransferProgressCallback)(QX_HANDLE hTransfer, int64_t nTotalSize, int64_t nTransferredSize,
                                                int32_t nReserved, uint64_t dwUser);
typedef void (*QX_FileTransferDataCallback)(QX_HANDLE hTransfer, const char* pData, int32_t nLength, int32_t nReserved,
                                            uint64_t dwUser);

typedef struct QX_UploadFileParam
{
    uint32_t dwSize;
    char szFileName[260];  /* on the device */
    int32_t nFileLength;   /* above 0: empty files are refused */
    const char* pFileData; /* all of the file */
    QX_FileTransferProgressCallback cbProgress;
    uint64_t dwProgressUser;
    int32_t nReserved;
} QX_UploadFileParam;
QX_SIZE(QX_UploadFileParam, 304);

typedef struct QX_DownloadFileParam
{
    uint32_t dwSize;
    char szFileName[260]; /* on the device */
    QX_FileTransferProgressCallback cbProgress;
    uint64_t dwProgressUser;
    QX_FileTransferDataCallback cbData;
    uint64_t dwDataUser;
    int32_t nReserved;
} QX_DownloadFileParam;
QX_SIZE(QX_DownloadFileParam, 304);

typedef struct QX_FileDirectoryParam
{
    uint32_t dwSize;
    char szDirectory[260];
    int32_t nReserved;
} QX_FileDirectoryParam;
QX_SIZE(QX_FileDirectoryParam, 268);

typedef struct QX_FileNameInfo
{
    uint32_t dwSize;
    char szFileName[260];
} QX_FileNameInfo;
QX_SIZE(QX_FileNameInfo, 264);

typedef struct QX_FileNameList
{
    uint32_t dwSize;
    QX_FileNameInfo* pFiles;
    int32_t nMaxNum; /* elements at pFiles */
    int32_t nReturnedNum;
} QX_FileNameList;
QX_SIZE(QX_FileNameList, 24);

typedef struct QX_RemoveFilesParam
{
    uint32_t dwSize;
    const char* const* ppszFileNames;
    int32_t nFileNum;
} QX_RemoveFilesParam;
QX_SIZE(QX_RemoveFilesParam, 24);

#ifdef __cplusplus
}
#endif

#endif
