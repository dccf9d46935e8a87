/* What QX_GetLastError returns, and what the library's own calls return for a failure. */
#ifndef QORLIX_ERRORS_H
#define QORLIX_ERRORS_H

#define QX_OK 0
#define QX_ERROR_MEMORY ((int)0x80000001)
#define QX_ERROR_TIMEOUT ((int)0x80000002)        /* the device did not answer in time */
#define QX_ERROR_HANDLE ((int)0x80000004)         /* unknown, or released already */
#define QX_ERROR_SEND ((int)0x80000005)
#define QX_ERROR_PARAMETER ((int)0x80000007)
#define QX_ERROR_STARTUP ((int)0x80000008)
#define QX_ERROR_CLEANUP ((int)0x80000009)
#define QX_ERROR_ANSWER ((int)0x80000015)         /* the answer is not understood, or refuses without a known reason */
#define QX_ERROR_BUFFER_TOO_SMALL ((int)0x80000016)
#define QX_ERROR_NOT_SUPPORTED ((int)0x8000004f)  /* by this device, or by this library */
#define QX_ERROR_RECORD_SIZE ((int)0x800001a7)    /* dwSize is not that of any version of the record */

#endif
