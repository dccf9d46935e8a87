/* Configuration tables, capabilities and the device's clock. */
#ifndef QORLIX_CONFIG_H
#define QORLIX_CONFIG_H

#include "QorlixTypes.h"

typedef struct QX_QueryConfigParam
{
    uint32_t dwSize;
    const char* pszName;
    int32_t nChannel; /* -1 for a table that is not per channel */
} QX_QueryConfigParam;
QX_SIZE(QX_QueryConfigParam, 24);

typedef struct QX_QueryConfigResult
{
    uint32_t dwSize;
    char* pBuffer; /* receives the answer as JSON text, the table under params.table. QX_ERROR_BUFFER_TOO_SMALL does not
                      say how much it needs */
    int32_t nBufferSize;
    int32_t nReturnedLength;
} QX_QueryConfigResult;
QX_SIZE(QX_QueryConfigResult, 24);

typedef struct QX_SetupConfigParam
{
    uint32_t dwSize;
    const char* pszName;
    int32_t nChannel;
    const char*
        pszTable; /* the whole table as JSON text: params.table of what QX_QueryConfig gives, never its whole answer */
} QX_SetupConfigParam;
QX_SIZE(QX_SetupConfigParam, 32);

/* What the device reports about a new table, also when the call succeeds; several may be set. With one of the last
 * three it has refused the table or could not save it. */
enum
{
    QX_CONFIG_NEED_RESTART = 0x01,
    QX_CONFIG_NEED_REBOOT = 0x02,
    QX_CONFIG_WRITE_FILE_ERROR = 0x04,
    QX_CONFIG_CAPS_NOT_SUPPORT = 0x08,
    QX_CONFIG_VALIDATE_FAILED = 0x10
};

typedef struct QX_SetupConfigResult
{
    uint32_t dwSize;
    uint32_t dwOptions; /* QX_CONFIG_… */
} QX_SetupConfigResult;
QX_SIZE(QX_SetupConfigResult, 8);

typedef struct QX_RestoreConfigParam
{
    uint32_t dwSize;
    const char* pszNames; /* joined by &&; NULL: deletes the whole configuration */
} QX_RestoreConfigParam;
QX_SIZE(QX_RestoreConfigParam, 16);

typedef struct QX_DeviceTimeParam
{
    uint32_t dwSize;
    QX_TimeInfo stuTime; /* the device's local time */
} QX_DeviceTimeParam;
QX_SIZE(QX_DeviceTimeParam, 36);

typedef struct QX_SystemInfoQuery
{
    uint32_t dwSize;
    const char* pszMethod; /* such as RecordFinder.getCaps */
    int32_t nChannel;
    char* pBuffer; /* receives the answer as JSON text */
    int32_t nBufferSize;
    int32_t nWaitTime; /* milliseconds */
} QX_SystemInfoQuery;
QX_SIZE(QX_SystemInfoQuery, 40);

#endif
