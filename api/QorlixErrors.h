/* What QX_GetLastError returns, and what the library's own calls return for a failure. */
#ifndef QORLIX_ERRORS_H
#define QORLIX_ERRORS_H

/* When a device refuses a request, the error is mostly QX_ERROR_FAILED or QX_ERROR_ANSWER. The device's own code is in
 * the log, and in the answer's text of QX_TransmitInfo. Only QX_UpdateSmartLockUser, QX_RemoveSmartLockUser and the
 * catalogue translate it, into further codes of this form. A positive number is the device's reason to refuse a login,
 * such as QX_LOGIN_WRONG_PASSWORD. */

#define QX_OK 0
#define QX_ERROR_FAILED (-1) /* the request cannot be written, or the device refuses it */
#define QX_ERROR_MEMORY ((int)0x80000001)
#define QX_ERROR_TIMEOUT ((int)0x80000002) /* no answer in time; what was asked may be done all the same */
#define QX_ERROR_HANDLE ((int)0x80000004)  /* unknown, or released already */
#define QX_ERROR_SEND ((int)0x80000005)    /* not connected, or the line is too slow; the device was not asked */
#define QX_ERROR_STREAM_CLOSE ((int)0x80000006)
#define QX_ERROR_PARAMETER ((int)0x80000007)
#define QX_ERROR_STARTUP ((int)0x80000008)
#define QX_ERROR_CLEANUP ((int)0x80000009)
#define QX_ERROR_RENDER_OPEN ((int)0x8000000a)
#define QX_ERROR_DECODER_OPEN ((int)0x8000000b)
#define QX_ERROR_DECODER_CLOSE ((int)0x8000000c)
#define QX_ERROR_ALREADY_SAVING ((int)0x80000011) /* the live view is being saved to a file */
#define QX_ERROR_NOT_SAVING ((int)0x80000012)
#define QX_ERROR_ANSWER ((int)0x80000015) /* the device refuses, or its answer is not understood */
#define QX_ERROR_BUFFER_TOO_SMALL ((int)0x80000016)
#define QX_ERROR_TYPE ((int)0x80000017)          /* no such state, control or operation type, or talk format */
#define QX_ERROR_NO_AUDIO_PORT ((int)0x8000001b) /* no local decoder for talk */
#define QX_ERROR_NO_SOUND ((int)0x8000001c)      /* no live view plays sound */
#define QX_ERROR_NOT_SUPPORTED ((int)0x8000004f) /* by this device, or by this library */
#define QX_ERROR_LOGIN_TIMEOUT ((int)0x80000066)
#define QX_ERROR_CONNECT \
    ((int)0x8000006b) /* the device cannot be reached; also when QX_Startup, dwSize or pszAddress is missing */
#define QX_ERROR_SOUND_OPEN ((int)0x80000078)
#define QX_ERROR_SOUND_CLOSE ((int)0x80000079)
#define QX_ERROR_VOLUME ((int)0x8000007a)
#define QX_ERROR_VIDEO_EFFECT ((int)0x8000007b)
#define QX_ERROR_CAPTURE_PICTURE ((int)0x8000007d)
#define QX_ERROR_LOGOUT ((int)0x8000015d)        /* the connection could not be closed in order */
#define QX_ERROR_INSTANCE ((int)0x80000181)      /* the device did not open the service */
#define QX_ERROR_SECURE_ANSWER ((int)0x80000183) /* the encrypted answer is not understood */
#define QX_ERROR_LOG_FILE ((int)0x800001a6)
#define QX_ERROR_RECORD_SIZE                                                                                         \
    ((int)0x800001a7) /* only from QX_CONTROL_UPDATE_SPEAK_FILES; a wrong dwSize is mostly QX_ERROR_PARAMETER, or no \
                         error */
#define QX_ERROR_FILE_OPEN ((int)0x800003ea)
#define QX_ERROR_FILE_EMPTY ((int)0x800003eb)     /* an empty file, or no file name */
#define QX_ERROR_FILE_WRITE ((int)0x800003ec)     /* such as on a full disk; the file ends before */
#define QX_ERROR_REDIRECT ((int)0x800003ed)       /* the device names no port to log in at */
#define QX_ERROR_NOT_ANSWERED ((int)0x800003f0)   /* the device has not taken the call yet */
#define QX_ERROR_ALREADY_MEMBER ((int)0x800003f1) /* of the audio broadcast */
#define QX_ERROR_PACK ((int)0x800003f2)           /* the input record cannot be written into a request */
#define QX_ERROR_PARSE ((int)0x800003f3)          /* the answer lacks what the output record needs */
#define QX_ERROR_ENCRYPT ((int)0x800003f7)
#define QX_ERROR_DECRYPT ((int)0x800003fe)

#endif
