// catalogue ADDRESS PORT USER PASSWORD: asks a device, by requests of the catalogue, which of its alarm outputs are on
// and how a door stands.
#include <cstdio>
#include <cstdlib>
#include <memory>
#include <string>

#include "Qorlix.h"
#include "ktprotocolstack/access/AccessControl.h"
#include "ktprotocolstack/access/AlarmRegion.h"

// Sends a request and reads its answer into its `out`. Gives 0, or the reason why not. The classes that are no IREQ are
// sent in the same way, but many of them give 1 when all went well: see IPDU::Deserialize.
static int Ask(QX_HANDLE session, kt::IREQ& request)
{
    int length = 0;
    const std::unique_ptr<char[]> text(request.Serialize(&length));
    if (!text) return QX_ERROR_PACK;
    std::string answer(1 << 20, '\0');
    QX_TransmitInParam in{sizeof(in), text.get(), length};
    in.bSecure = TRUE;  // encrypts requests for record sets such as cards, if the device offers it; no others
    QX_TransmitOutParam out{sizeof(out), answer.data(), int(answer.size())};
    const BOOL accepted = QX_TransmitInfo(session, &in, &out, 0);
    // A refusal is an answer too, from which the request learns the device's reason. Behind the text of some answers
    // lie binary data, such as a file.
    if (out.nOutJsonLength > 0) return request.Deserialize(answer.data(), out.nOutJsonLength + out.nOutBinaryLength);
    return accepted ? QX_ERROR_ANSWER : QX_GetLastError();
}

static int TellOutputs(QX_HANDLE session)
{
    kt::access::CReqGetOutputStateOfAlarmRegion request;
    request.in.emType = "AlarmOut";
    const int error = Ask(session, request);
    for (int i = 0; i < request.out.nStateNum; ++i)
        std::printf("output %d is %s\n", i + 1, request.out.byStates[i] ? "on" : "off");
    return error;
}

// A service with instances: one is opened, named in every request, and closed.
static int TellDoor(QX_HANDLE session, int door)
{
    kt::access::CReqAccessControlInstance open;
    open.in.value = door;
    if (const int error = Ask(session, open)) return error;
    const kt::RequestInfo instance{0, 0, open.GetObject()};  // QX_TransmitInfo fills in the session and the id

    kt::access::CReqAccessControlGetDoorStatus status;
    status.SetRequestInfo(instance);
    const int error = Ask(session, status);
    if (!error) std::printf("door %d: %s\n", door, kt::access::DoorStatus(status.out.emState).Name());

    kt::access::CReqAccessControlDestroy close;
    close.SetRequestInfo(instance);
    Ask(session, close);
    return error;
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
    int error = session ? TellOutputs(session) : QX_GetLastError();
    if (!error) error = TellDoor(session, 0);
    if (error) std::fprintf(stderr, "failed: 0x%08x\n", unsigned(error));
    QX_Cleanup();
    return error ? 1 : 0;
}
