/* Logs in to a device, asks it who it is and what time it has, listens to its events for a few seconds and saves its
 * live video. Without arguments it prints how it is used. */
#include <stdio.h>
#include <stdlib.h>
#include <unistd.h>

#include "Qorlix.h"

static void OnDisconnect(QX_HANDLE hSession, BOOL bConnected, const char* pszAddress, int32_t nPort, uint64_t dwUser)
{
    (void)hSession, (void)dwUser;
    printf("connection to %s:%d %s\n", pszAddress, nPort, bConnected ? "is back" : "is lost");
}

static void OnEvent(QX_HANDLE hSession, const char* szCode, const QX_EventStreamRecord* pEvent, uint64_t dwUser)
{
    static const char* const actions[] = {"stop", "start", "pulse"};
    (void)hSession, (void)dwUser;
    printf("event     %s %s, index %d\n", szCode, pEvent->emAction >= 0 ? actions[pEvent->emAction] : "",
           pEvent->nIndex);
}

static int32_t OnVideo(QX_HANDLE hPlay, const char* pData, int32_t nLength, int32_t nDataType, uint64_t dwUser)
{
    (void)hPlay, (void)pData, (void)nDataType;
    *(uint64_t*)dwUser += (uint64_t)nLength; /* read after QX_StopRealPlay, when nothing is called any more */
    return 0;
}

static const char* InWords(int32_t nError)
{
    switch (nError) {
        case QX_ERROR_CONNECT:
            return "the device cannot be reached";
        case QX_ERROR_LOGIN_TIMEOUT:
        case QX_ERROR_TIMEOUT:
            return "the device does not answer";
        case QX_ERROR_SEND:
            return "the connection is lost";
        case QX_ERROR_REDIRECT:
            return "the device names no port to log in at";
        case QX_ERROR_NOT_SUPPORTED:
            return "the device does not offer that";
        case QX_ERROR_FAILED:
        case QX_ERROR_INSTANCE:
            return "the device refuses, or does not serve that address";
        case QX_ERROR_ANSWER:
            return "the device refuses, or its answer is not understood";
        case QX_ERROR_FILE_OPEN:
            return "the file cannot be opened";
        case QX_ERROR_FILE_WRITE:
            return "the file could not be written to its end";
        case QX_ERROR_STARTUP:
        case QX_ERROR_MEMORY:
            return "this machine lacks memory, threads or descriptors";
        default:
            return nError > 0 ? "the device refuses this user or password" : "see QorlixErrors.h";
    }
}

static int FailBecause(const char* pszWhat, const char* pszWhy)
{
    fprintf(stderr, "%s failed: %s (0x%08x)\n", pszWhat, pszWhy, (unsigned)QX_GetLastError());
    QX_Cleanup();
    return 1;
}

static int Fail(const char* pszWhat)
{
    return FailBecause(pszWhat, InWords(QX_GetLastError()));
}

int main(int argc, char** argv)
{
    if (argc < 5 || argc > 7) {
        fprintf(stderr,
                "usage: demo ADDRESS PORT USER PASSWORD [FILE [URL]]\n"
                "  FILE  takes the live video; live.kav unless given\n"
                "  URL   of the live video, rtsp://...; the device's first channel unless given\n");
        return 2;
    }
    const char* pszFile = argc > 5 ? argv[5] : "live.kav";
    if (!QX_Startup(0)) return Fail("start-up");

    QX_LoginParam login = {.dwSize = sizeof(login)};
    QX_LoginResult device = {.dwSize = sizeof(device)};
    login.pszAddress = argv[1];
    login.nPort = atoi(argv[2]);
    login.pszUserName = argv[3];
    login.pszPassword = argv[4];
    login.bAutoReconnect = TRUE;
    login.cbDisconnect = OnDisconnect;
    const QX_HANDLE hSession = QX_Login(&login, &device);
    if (!hSession) return Fail("login");
    printf("logged in %s, %d video and %d alarm inputs\n", device.szDeviceType, device.nVideoInputNum,
           device.nAlarmInputNum);

    QX_DeviceIdentityInfo identity = {.dwSize = sizeof(identity)};
    QX_StateQueryParam query = {.dwSize = sizeof(query), .emType = QX_STATE_DEVICE_IDENTITY};
    QX_StateQueryInfo state = {.dwSize = sizeof(state), .pBuffer = &identity, .nBufferSize = sizeof(identity)};
    if (!QX_QueryState(hSession, &query, &state, 0)) return Fail("identity");
    printf("identity  serial number %s, software %s\n", identity.szSerialNo, identity.szSoftwareVersion);

    QX_SizeOnlyRecord none = {sizeof(none)};
    QX_DeviceTimeParam clock = {.dwSize = sizeof(clock)};
    clock.stuTime.dwSize = sizeof(clock.stuTime);
    if (!QX_GetDeviceTime(hSession, &none, &clock, 0)) return Fail("time");
    printf("time      %04d-%02d-%02d %02d:%02d:%02d\n", clock.stuTime.nYear, clock.stuTime.nMonth, clock.stuTime.nDay,
           clock.stuTime.nHour, clock.stuTime.nMinute, clock.stuTime.nSecond);

    QX_SubscribeParam events = {.dwSize = sizeof(events), .cbEvent = OnEvent};
    events.stuFilter.dwSize = sizeof(events.stuFilter);
    snprintf(events.stuFilter.szCodes, sizeof(events.stuFilter.szCodes), "VideoMotion&&AlarmLocal");
    const QX_HANDLE hSubscription = QX_Subscribe(hSession, &events, NULL, 0);
    if (!hSubscription) return Fail("subscription");

    uint64_t received = 0;
    QX_RealPlayUrlQuery channel = {.dwSize = sizeof(channel)};
    QX_RealPlayUrl url = {.dwSize = sizeof(url)};
    if (!QX_QueryRealPlayURL(hSession, &channel, &url)) return Fail("video address");
    if (argc > 6) snprintf(url.szUrl, sizeof(url.szUrl), "%s", argv[6]);
    QX_RealPlayParam play = {
        .dwSize = sizeof(play), .pUrl = &url, .cbRealData = OnVideo, .dwUser = (uint64_t)&received};
    const QX_HANDLE hPlay = QX_RealPlay(hSession, &play, NULL);
    if (!hPlay) return Fail("live video");
    QX_SaveRealDataParam save = {.dwSize = sizeof(save), .pszFileName = pszFile};
    if (!QX_SaveRealData(hPlay, &save)) return Fail("saving");

    sleep(6);

    if (!QX_StopSaveRealData(hPlay)) return Fail("saving");
    QX_StopRealPlay(hPlay);
    printf("video     %llu bytes, saved to %s\n", (unsigned long long)received, pszFile);
    QX_StopSubscribe(hSubscription);
    QX_Logout(hSession);
    return QX_Cleanup();
}
