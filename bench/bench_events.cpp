// From a notification's text to decoded events, and from the device to the application's callback, beside parsing the
// texts alone: at least half as fast. The sides take turns, so that what else the machine does hits them alike.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>

#include "Json/Reader.h"
#include "QXProtocolStack/EventStream.h"
#include "QXProtocolStack/Packet.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"
#include "tests/device/StandInDevice.h"

using namespace QX_QORLIX;

using Clock = std::chrono::steady_clock;

static constexpr int kRounds = 101;
static constexpr int kMessages = 2000;  // in a round
static constexpr int kEventsInMessage = 20;
static constexpr int kEvents = kMessages * kEventsInMessage;

static std::string Text()
{
    const char* const events[] = {
        R"({"Code":"AccessControl","Action":"Pulse","Index":0,"Data":{"CardNo":"8A3F1001","CardType":0,"Method":1,"Name":"Front gate","ReaderID":"1","RealUTC":1719828000,"RecNo":5,"SnapURL":"/mnt/appdata1/5.jpg","Status":1,"Type":"Entry","UTC":1719835200,"UserID":"10"}})",
        R"({"Code":"AlarmLocal","Action":"Start","Index":3,"Data":{"EventID":10,"SenseMethod":"PassiveInfrared","UTC":1719835200}})",
        R"({"Code":"DoorStatus","Action":"Pulse","Index":0,"Data":{"Status":"Open","UTC":1719835200,"RealUTC":1719828000}})",
        R"({"Code":"VideoMotion","Action":"Start","Index":2,"Data":{"Id":[0],"RegionName":["Region1"]}})",
        R"({"Code":"AlarmSubSystemStatus","Action":"Pulse","Index":1,"Data":{"Name":"Ground floor","Status":"AllArming","TriggerMode":"Net","UTC":1719835200}})",
    };
    std::string text = R"({"id":7,"method":"client.notifyEventStream","params":{"SID":513,"eventList":[)";
    for (int i = 0; i < kEventsInMessage; ++i) text.append(i ? "," : "").append(events[i % 5]);
    return text + R"(]},"session":2147483647})";
}

static const std::string kText = Text();

static void Check(bool done, const char* what)
{
    if (done) return;
    fprintf(stderr, "%s has failed\n", what);
    exit(1);
}

static double EventsASecond(Clock::time_point start)
{
    return kEvents / std::chrono::duration<double>(Clock::now() - start).count();
}

static double Parse()
{
    const auto start = Clock::now();
    for (int i = 0; i < kMessages; ++i) {
        Value root;
        Check(Reader().parse(kText, root), "parsing");
    }
    return EventsASecond(start);
}

static double Decode()
{
    const auto start = Clock::now();
    for (int i = 0; i < kMessages; ++i) {
        CReqEventNotifyServerToClient request;
        request.DeserializeWithBinary(kText.data(), int(kText.size()), 0);
        Check(request.GetEventList().size() == kEventsInMessage, "decoding");
    }
    return EventsASecond(start);
}

static double Median(std::vector<double> values)
{
    std::sort(values.begin(), values.end());
    return values[values.size() / 2];
}

static void Print(const char* what, const std::vector<double>& rates, const std::vector<double>& parsed)
{
    std::vector<double> ratios;
    for (size_t i = 0; i < rates.size(); ++i) ratios.push_back(rates[i] / parsed[i]);
    printf("%s: %.2f million a second, parsing alone %.2f million, median ratio %.2f\n", what, Median(rates) / 1e6,
           Median(parsed) / 1e6, Median(ratios));
}

int main()
{
    StandInDevice device;
    device.Answer("eventManager.attach", R"({"SID":513})");
    device.Answer("test.start");
    CManager& manager = CManager::Instance();
    manager.Startup(2);
    const QX_LoginParam login{sizeof(login), "127.0.0.1", device.Port(), "admin", "secret"};
    QX_LoginResult result{sizeof(result)};
    const QX_HANDLE handle = manager.GetDeviceFunMdl()->Login(&login, &result);
    Check(handle != 0, "the login");
    const auto session = manager.GetDeviceFunMdl()->CheckDevice(handle)->Share();

    static std::atomic<int> bursts{0};
    QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter), "All"}};
    param.cbEvent = [](QX_HANDLE, const char*, const QX_EventStreamRecord*, uint64_t) {
        static int events = 0;
        if (++events % kEvents != 0) return;
        ++bursts;
        bursts.notify_one();
    };
    Check(manager.GetAlarmFunMdl()->Subscribe(session.get(), &param, 0) != 0, "the subscription");

    int length = 0;
    const std::unique_ptr<char[]> packet(BuildPacket(session->GetSessionId(), 0, kText, &length));
    std::string burst;
    for (int i = 0; i < kMessages; ++i) burst.append(packet.get(), size_t(length));

    std::vector<double> parsed, decoded, delivered;
    for (int round = 0; round < kRounds; ++round) {
        const auto packets = std::make_shared<std::string>(burst);
        device.Next(DeviceFault::Change([=](auto& answer) { answer.push_back(std::move(*packets)); }), "test.start");
        decoded.push_back(Decode());
        parsed.push_back(Parse());

        // The events follow this answer. Until it arrives the device is copying them, which is not the library's time.
        std::atomic<Clock::time_point> start;
        auto request = std::make_unique<JsonReqRes>("test.start");
        Stamp(session.get(), *request);
        manager.GetDeviceFunMdl()->SendWithCallback(session.get(), std::move(request), 0, [&](int status, IPDU&) {
            Check(status == QX_OK, "the start");
            start = Clock::now();
        });
        bursts.wait(round);
        delivered.push_back(EventsASecond(start));
    }
    manager.Cleanup();
    Print("events decoded", decoded, parsed);
    Print("events to the callback", delivered, parsed);
    return 0;
}
