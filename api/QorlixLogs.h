/* The log that the device keeps. */
#ifndef QORLIX_LOGS_H
#define QORLIX_LOGS_H

#include "QorlixTypes.h"

typedef struct QX_LogQueryCondition
{
    uint32_t dwSize;
    QX_TimeInfo stuStartTime;
    QX_TimeInfo stuEndTime;
    char szType[128]; /* All for every type */
    int32_t nStartNo; /* of the first entry to return */
} QX_LogQueryCondition;
QX_SIZE(QX_LogQueryCondition, 200);

typedef struct QX_LogDetailInfo
{
    uint32_t dwSize;
    char szDetail[1024]; /* JSON text; cut if it is longer, and then no valid JSON */
} QX_LogDetailInfo;
QX_SIZE(QX_LogDetailInfo, 1028);

typedef struct QX_LogItemInfo
{
    uint32_t dwSize;
    QX_TimeInfo stuTime;
    char szUser[32];
    char szType[128];
    QX_LogDetailInfo stuDetail;
} QX_LogItemInfo;
QX_SIZE(QX_LogItemInfo, 1224);

typedef struct QX_LogNextParam
{
    uint32_t dwSize;
    int32_t nItemNum; /* entries wanted */
} QX_LogNextParam;
QX_SIZE(QX_LogNextParam, 8);

typedef struct QX_LogNextResult
{
    uint32_t dwSize;
    int32_t nMaxNum; /* elements at pItems */
    QX_LogItemInfo* pItems;
    int32_t nReturnedNum; /* 0: there are no more */
} QX_LogNextResult;
QX_SIZE(QX_LogNextResult, 24);

typedef struct QX_LogCountInfo
{
    uint32_t dwSize;
    int32_t nItemNum;
} QX_LogCountInfo;
QX_SIZE(QX_LogCountInfo, 8);

#endif
