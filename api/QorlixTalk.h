/* Talk with a device, audio broadcast and the device's loudspeaker. */
#ifndef QORLIX_TALK_H
#define QORLIX_TALK_H

#include "QorlixTypes.h"

#ifdef __cplusplus
extern "C" {
#endif

enum
{
    QX_AUDIO_PCM = 0,
    QX_AUDIO_ADPCM = 1,
    QX_AUDIO_G711A = 2,
    QX_AUDIO_G711MU = 3,
    QX_AUDIO_G726 = 4,
    QX_AUDIO_G729 = 5,
    QX_AUDIO_MPEG2 = 6,
    QX_AUDIO_AMR = 7,
    QX_AUDIO_AAC = 8
};

enum
{
    QX_VIDEO_MPEG4 = 0,
    QX_VIDEO_MPEG2 = 1,
    QX_VIDEO_MPEG1 = 2,
    QX_VIDEO_MJPG = 3,
    QX_VIDEO_H263 = 4,
    QX_VIDEO_H264 = 5,
    QX_VIDEO_H265 = 6,
    QX_VIDEO_SVAC = 7
};

typedef struct QX_TalkAudioFormat
{
    uint32_t dwSize;
    int32_t emCompression; /* QX_AUDIO_… */
    int32_t nFrequency;    /* Hz */
    int32_t nDepth;        /* bits per sample */
    int32_t nPacketPeriod; /* milliseconds */
    int32_t nReserved[2];
} QX_TalkAudioFormat;
QX_SIZE(QX_TalkAudioFormat, 28);

typedef struct QX_TalkVideoFormat
{
    uint32_t dwSize;
    int32_t emCompression; /* QX_VIDEO_… */
    int32_t nFrequency;
} QX_TalkVideoFormat;
QX_SIZE(QX_TalkVideoFormat, 12);

typedef struct QX_BroadcastAddressParam
{
    uint32_t dwSize;
    char szMediaAddress[48];
    int32_t nMediaPort; /* where the devices listen */
    int32_t nLocalPort;
} QX_BroadcastAddressParam;
QX_SIZE(QX_BroadcastAddressParam, 60);

/* What QX_SetDeviceMode sets, and the record that it takes. */
enum
{
    QX_DEVICE_MODE_TALK_WITH_DECODER = 0, /* the library opens its own decoder for the talk */
    QX_DEVICE_MODE_TALK_DATA_ONLY = 1,
    /* QX_TalkAudioFormat; a talk needs QX_AUDIO_PCM. Set it before a talk: else the device is told 0 Hz. */
    QX_DEVICE_MODE_TALK_AUDIO_FORMAT = 2,
    QX_DEVICE_MODE_TALK_VIDEO_FORMAT = 3, /* QX_TalkVideoFormat */
    QX_DEVICE_MODE_BROADCAST_ADDRESS = 4  /* QX_BroadcastAddressParam */
};

enum
{
    QX_TALK_DATA_STATE = 0, /* the talk's state has changed: see QX_SendTalkData; pData is an int32_t 1 */
    QX_TALK_DATA_AUDIO = 2, /* a frame, see QX_RealDataCallback; its samples begin at offset 36 */
    QX_TALK_DATA_VIDEO = 3  /* likewise */
};

/* emDataType: QX_TALK_DATA_…. The calls of one talk come one after the other. */
typedef void (*QX_TalkDataCallback)(QX_HANDLE hTalk, int32_t emDataType, const char* pData, int32_t nLength,
                                    int32_t nReserved, uint64_t dwUser);

typedef struct QX_TalkStartParam
{
    uint32_t dwSize;
    int32_t nChannel;
    char szReserved[2][64];
    char szMediaAddress[48]; /* where the device sends to; empty for the address of the session */
    /* The local port; video uses the next one. With 0, the device is not told where to send to. If the port is in use,
     * also by another talk, QX_SendTalkData fails with QX_ERROR_SEND; if only the next one is, no picture comes. */
    int32_t nAudioPort;
    QX_TalkDataCallback cbTalkData;
    uint64_t dwUser;
    int32_t nWaitTime; /* milliseconds */
    uint64_t hWnd;     /* 0 for no window */
} QX_TalkStartParam;
QX_SIZE(QX_TalkStartParam, 224);

/* Sent at once, as one packet: the application keeps the pace of the sound. */
typedef struct QX_TalkDataParam
{
    uint32_t dwSize;
    const char* pData;
    int32_t nLength; /* up to 65495 */
} QX_TalkDataParam;
QX_SIZE(QX_TalkDataParam, 24);

enum
{
    QX_SPEAK_FILE_UPDATE = 0,
    QX_SPEAK_FILE_ADD = 1,
    QX_SPEAK_FILE_DELETE = 2
};

/* An audio file that the device can play. */
typedef struct QX_SpeakFileInfo
{
    uint32_t dwSize;
    char szPath[260];
    int32_t emAction; /* QX_SPEAK_FILE_… */
    BOOL bSave;
} QX_SpeakFileInfo;
QX_SIZE(QX_SpeakFileInfo, 272);

typedef struct QX_SpeakFileList
{
    uint32_t dwSize;
    int32_t nFileNum;
    QX_SpeakFileInfo stuFiles[32];
} QX_SpeakFileList;
QX_SIZE(QX_SpeakFileList, 8712);

#ifdef __cplusplus
}
#endif

#endif
