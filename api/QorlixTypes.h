/*
 * The types that all records share.
 *
 * dwSize of a record is its sizeof in the application: set it before the call, also in the elements of arrays and in
 * records within records; some records have none. A smaller dwSize means an older record: members that do not end
 * within it are absent. In an array, the first dwSize is the distance between elements. Texts end with a zero.
 *
 * Every callback receives the dwUser that was given with it. All sessions share one QX_DisconnectCallback and its
 * dwUser.
 */
#ifndef QORLIX_TYPES_H
#define QORLIX_TYPES_H

#include <stddef.h>
#include <stdint.h>

#ifdef __cplusplus
#define QX_SIZE(record, bytes) static_assert(sizeof(record) == (bytes), #record " must have " #bytes " bytes")
#else
#define QX_SIZE(record, bytes) _Static_assert(sizeof(record) == (bytes), #record " must have " #bytes " bytes")
#endif

typedef int32_t BOOL;
#ifndef TRUE
#define TRUE 1
#define FALSE 0
#endif

/* A session, subscription, live view, search …; 0: none. */
typedef int64_t QX_HANDLE;

/* For 8-byte members that are aligned to 4 bytes only. Copy their values; do not use plain references or pointers to
 * them. */
typedef int64_t QX_Int64Align4 __attribute__((aligned(4)));
typedef uint64_t QX_UInt64Align4 __attribute__((aligned(4)));
typedef double QX_DoubleAlign4 __attribute__((aligned(4)));

/* For calls whose input or output has no members yet. dwSize must be set all the same. */
typedef struct QX_SizeOnlyRecord
{
    uint32_t dwSize;
} QX_SizeOnlyRecord;
QX_SIZE(QX_SizeOnlyRecord, 4);

/* Years are full, months begin with 1. */

typedef struct QX_TimeInfo
{
    uint32_t dwSize;
    int32_t nYear;
    int32_t nMonth;
    int32_t nDay;
    int32_t nHour;
    int32_t nMinute;
    int32_t nSecond;
    int32_t nMillisecond;
} QX_TimeInfo;
QX_SIZE(QX_TimeInfo, 32);

typedef struct QX_NetTime
{
    uint32_t nYear;
    uint32_t nMonth;
    uint32_t nDay;
    uint32_t nHour;
    uint32_t nMinute;
    uint32_t nSecond;
} QX_NetTime;
QX_SIZE(QX_NetTime, 24);

typedef struct QX_DateTimeEx
{
    int32_t nYear;
    int32_t nMonth;
    int32_t nDay;
    int32_t nHour;
    int32_t nMinute;
    int32_t nSecond;
    int32_t nMillisecond;
    int32_t nUTC; /* seconds since 1970 */
    int32_t nReserved;
} QX_DateTimeEx;
QX_SIZE(QX_DateTimeEx, 36);

/* Schedules. */

typedef struct QX_TimeSection
{
    BOOL bEnable;
    int32_t nBeginHour;
    int32_t nBeginMinute;
    int32_t nBeginSecond;
    int32_t nEndHour;
    int32_t nEndMinute;
    int32_t nEndSecond;
} QX_TimeSection;
QX_SIZE(QX_TimeSection, 28);

typedef struct QX_WeekSchedule
{
    BOOL bHoliday;                    /* 1: the row for holidays is used too */
    QX_TimeSection stuSections[8][6]; /* the seven days, and that for holidays */
} QX_WeekSchedule;
QX_SIZE(QX_WeekSchedule, 1348);

#endif
