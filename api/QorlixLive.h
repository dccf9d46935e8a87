/* Live video. */
#ifndef QORLIX_LIVE_H
#define QORLIX_LIVE_H

#include "QorlixTypes.h"

#ifdef __cplusplus
extern "C" {
#endif

typedef struct QX_RealPlayUrlQuery
{
    uint32_t dwSize;
    int32_t nReserved;
    int32_t nChannel; /* from 0 */
    int32_t nSubType; /* 0 main stream, 1 and up extra streams */
} QX_RealPlayUrlQuery;
QX_SIZE(QX_RealPlayUrlQuery, 16);

typedef struct QX_RealPlayUrl
{
    uint32_t dwSize;
    char szUrl[256]; /* without user name and password: those of the session are used, and a URL with any is refused */
} QX_RealPlayUrl;
QX_SIZE(QX_RealPlayUrl, 260);

/* pData is a frame as the device sends it, normally in the format "KTAV". Its numbers are little-endian:
 *
 *   offset   bytes
 *   0        4       "KTAV"
 *   4        1       0xFD: key frame; 0xFC, 0xFE: other picture; 0xF0: sound
 *   12       4       length of the whole frame
 *   22       1       length n of the details that follow
 *   24 + n           the picture or sound; 8 more bytes end the frame
 *
 * The result is not read. nDataType is 0. */
typedef int32_t (*QX_RealDataCallback)(QX_HANDLE hPlay, const char* pData, int32_t nLength, int32_t nDataType,
                                       uint64_t dwUser);

/* A view reconnects by itself, but gives up when the connection breaks before the device has begun to play, and at the
 * third 401 with one password, until the session changes that. Nothing reports it, and the handle stays valid: when no
 * data comes, stop it and start a new one. */
typedef struct QX_RealPlayParam
{
    uint32_t dwSize;
    const QX_RealPlayUrl* pUrl;
    QX_RealDataCallback cbRealData;
    uint64_t dwUser;
    uint64_t hWnd; /* 0 for no window */
    uint64_t dwReserved[2];
} QX_RealPlayParam;
QX_SIZE(QX_RealPlayParam, 56);

/* Called once when the live view runs, with lPlayStartedArg, cbRealDataCallBack and dwUser of its parameters. */
typedef void (*QX_PlayStartedCallback)(int64_t lPlayStartedArg, QX_HANDLE hPlay, QX_RealDataCallback cbRealDataCallBack,
                                       uint64_t dwUser);

/* A failed attempt starts over after a pause, which grows to 8 s, until QX_StopAsynRealPlay: also when the session was
 * logged out. */
enum
{
    QX_ASYN_PLAY_IN_PROGRESS = 0,
    QX_ASYN_PLAY_DONE = 1, /* connected, see QX_RealPlay; the task is gone, hPlay lives on */
    QX_ASYN_PLAY_UNKNOWN_DEVICE = 2,
    QX_ASYN_PLAY_RENDER_FAILED = 6,
    QX_ASYN_PLAY_STREAM_FAILED = 7
};

/* Called after every step. emResult: QX_ASYN_PLAY_… */
typedef void (*QX_AsynPlayCallback)(QX_HANDLE hTask, QX_HANDLE hPlay, QX_HANDLE hSession, int32_t nCallBackParam,
                                    int32_t emResult, uint64_t dwAsynUser);

typedef struct QX_AsynRealPlayParam
{
    uint32_t dwSize;
    int64_t lPlayStartedArg;
    const QX_RealPlayUrl* pRealPlayURL;
    QX_RealDataCallback cbRealData;
    uint64_t dwUser;
    int32_t nCallBackParam;
    uint64_t hWnd; /* 0 for no window; then cbRealDataCallBack must be given */
    uint64_t dwReserved;
    QX_PlayStartedCallback cbPlayStarted;
    QX_RealDataCallback cbRealDataCallBack; /* handed to cbPlayStarted, never called */
    QX_AsynPlayCallback cbAsynPlayCallBack; /* must be given */
    uint64_t dwAsynUser;
    uint64_t dwReserved2[2];
} QX_AsynRealPlayParam;
QX_SIZE(QX_AsynRealPlayParam, 112);

typedef struct QX_FluencyParam
{
    uint32_t dwSize;
    int32_t nLevel; /* 0 to 6 */
} QX_FluencyParam;
QX_SIZE(QX_FluencyParam, 8);

typedef struct QX_VideoEffectParam
{
    uint32_t dwSize;
    uint8_t byValues[4];
} QX_VideoEffectParam;
QX_SIZE(QX_VideoEffectParam, 8);

typedef struct QX_SaveRealDataParam
{
    uint32_t dwSize;
    const char* pszFileName; /* emptied if it exists; gets exactly the bytes that cbRealData gets */
} QX_SaveRealDataParam;
QX_SIZE(QX_SaveRealDataParam, 16);

typedef struct QX_CapturePictureParam
{
    uint32_t dwSize;
    const char* pszFileName;
} QX_CapturePictureParam;
QX_SIZE(QX_CapturePictureParam, 16);

/* For a local player; the library has none yet and calls neither. */
typedef void (*QX_DrawCallback)(QX_HANDLE hSession, QX_HANDLE hPlay, uint64_t dwUser);
typedef void (*QX_DecodeCallback)(QX_HANDLE hSession, QX_HANDLE hPlay, uint64_t dwUser, uint64_t dwUser2);

#ifdef __cplusplus
}
#endif

#endif
