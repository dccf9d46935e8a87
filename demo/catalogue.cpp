// catalogue ADDRESS PORT USER PASSWORD: asks an alarm panel which of its outputs are on, by a request of the catalogue.
#include <cstdio>
#include <cstdlib>
#include <memory>
#include <string>

#include "Qorlix.h"
#include "ktprotocolstack/access/AlarmRegion.h"

// Sends any request of the catalogue; its `out` then holds the answer.
static bool Ask(QX_HANDLE session, kt::IREQ& request)
{
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    if (!text) return false;
    std::string answer(64 << 10, '\0');
    QX_TransmitInParam in{sizeof(in), text.get(), length};
    QX_TransmitOutParam out{sizeof(out), answer.data(), int(answer.size())};
    return QX_TransmitInfo(session, &in, &out, 0) && request.Deserialize(answer.data(), out.nOutJsonLength) == 0;
}

int main(int argc, char** argv)
{
    if (argc < 5) {
        std::fprintf(stderr, "usage: catalogue ADDRESS PORT USER PASSWORD\n");
        return 2;
    }
    QX_Startup(0);
    QX_LoginParam login{sizeof(login), argv[1], std::atoi(argv[2]), argv[3], argv[4]};
    QX_LoginResult device{sizeof(device)};
    const QX_HANDLE session = QX_Login(&login, &device);

    kt::access::CReqGetOutputStateOfAlarmRegion request;
    request.in.emType = "AlarmOut";
    const bool answered = session && Ask(session, request);
    if (answered) {
        for (int i = 0; i < request.out.nStateNum; ++i)
            std::printf("output %d is %s\n", i + 1, request.out.byStates[i] ? "on" : "off");
    } else {
        std::fprintf(stderr, "failed: 0x%08x\n", unsigned(QX_GetLastError()));
    }
    QX_Cleanup();
    return answered ? 0 : 1;
}
