/* What QX_GetLastError returns, and what the library's own calls return for a failure. */
#ifndef QORLIX_ERRORS_H
#define QORLIX_ERRORS_H

/* When a device refuses a request, the error is mostly QX_ERROR_FAILED or QX_ERROR_ANSWER. The device's own code is in
 * the log, and in the answer's text of QX_TransmitInfo. Only QX_UpdateSmartLockUser, QX_RemoveSmartLockUser and the
 * catalogue translate it, into further codes of this form. A positive number is the device's reason to refuse a login,
 * such as QX_LOGIN_WRONG_PASSWORD. */

/* Printed as hexadecimal numbers they are 0x80000001 and up; as an int32_t they are negative. */
enum
{
    QX_OK = 0,
    QX_ERROR_FAILED = -1, /* the request cannot be written, or the device refuses it */
    QX_ERROR_MEMORY = 0x80000001 - 0x100000000,
    QX_ERROR_TIMEOUT = 0x80000002 - 0x100000000, /* no answer in time; what was asked may be done all the same */
    QX_ERROR_HANDLE = 0x80000004 - 0x100000000,  /* unknown, or released already */
    QX_ERROR_SEND = 0x80000005 - 0x100000000,    /* not connected, or the line is too slow; the device was not asked */
    QX_ERROR_STREAM_CLOSE = 0x80000006 - 0x100000000,
    QX_ERROR_PARAMETER = 0x80000007 - 0x100000000,
    QX_ERROR_STARTUP = 0x80000008 - 0x100000000,
    QX_ERROR_CLEANUP = 0x80000009 - 0x100000000,
    QX_ERROR_RENDER_OPEN = 0x8000000a - 0x100000000,
    QX_ERROR_DECODER_OPEN = 0x8000000b - 0x100000000,
    QX_ERROR_DECODER_CLOSE = 0x8000000c - 0x100000000,
    QX_ERROR_ALREADY_SAVING = 0x80000011 - 0x100000000, /* the live view is being saved to a file */
    QX_ERROR_NOT_SAVING = 0x80000012 - 0x100000000,
    QX_ERROR_ANSWER = 0x80000015 - 0x100000000, /* the device refuses, or its answer is not understood */
    QX_ERROR_BUFFER_TOO_SMALL = 0x80000016 - 0x100000000,
    QX_ERROR_TYPE = 0x80000017 - 0x100000000,          /* no such state, control or operation type, or talk format */
    QX_ERROR_NO_AUDIO_PORT = 0x8000001b - 0x100000000, /* no local decoder for talk */
    QX_ERROR_NO_SOUND = 0x8000001c - 0x100000000,      /* no live view plays sound */
    QX_ERROR_NOT_SUPPORTED = 0x8000004f - 0x100000000, /* by this device, or by this library */
    QX_ERROR_LOGIN_TIMEOUT = 0x80000066 - 0x100000000,
    QX_ERROR_CONNECT = 0x8000006b - 0x100000000, /* cannot be reached; also without QX_Startup, dwSize or pszAddress */
    QX_ERROR_SOUND_OPEN = 0x80000078 - 0x100000000,
    QX_ERROR_SOUND_CLOSE = 0x80000079 - 0x100000000,
    QX_ERROR_VOLUME = 0x8000007a - 0x100000000,
    QX_ERROR_VIDEO_EFFECT = 0x8000007b - 0x100000000,
    QX_ERROR_CAPTURE_PICTURE = 0x8000007d - 0x100000000,
    QX_ERROR_LOGOUT = 0x8000015d - 0x100000000,        /* the connection could not be closed in order */
    QX_ERROR_INSTANCE = 0x80000181 - 0x100000000,      /* the device did not open the service */
    QX_ERROR_SECURE_ANSWER = 0x80000183 - 0x100000000, /* the encrypted answer is not understood */
    QX_ERROR_LOG_FILE = 0x800001a6 - 0x100000000,
    QX_ERROR_RECORD_SIZE = 0x800001a7 - 0x100000000, /* only from QX_CONTROL_UPDATE_SPEAK_FILES; a wrong dwSize is
                                                        mostly QX_ERROR_PARAMETER, or no error */
    QX_ERROR_FILE_OPEN = 0x800003ea - 0x100000000,
    QX_ERROR_FILE_EMPTY = 0x800003eb - 0x100000000,     /* an empty file, or no file name */
    QX_ERROR_FILE_WRITE = 0x800003ec - 0x100000000,     /* such as on a full disk; the file ends before */
    QX_ERROR_REDIRECT = 0x800003ed - 0x100000000,       /* the device names no port to log in at */
    QX_ERROR_NOT_ANSWERED = 0x800003f0 - 0x100000000,   /* the device has not taken the call yet */
    QX_ERROR_ALREADY_MEMBER = 0x800003f1 - 0x100000000, /* of the audio broadcast */
    QX_ERROR_PACK = 0x800003f2 - 0x100000000,           /* the input record cannot be written into a request */
    QX_ERROR_PARSE = 0x800003f3 - 0x100000000,          /* the answer lacks what the output record needs */
    QX_ERROR_ENCRYPT = 0x800003f7 - 0x100000000,        /* the device has not said how to encrypt; nothing was sent */
    QX_ERROR_DECRYPT = 0x800003fe - 0x100000000
};

#endif
