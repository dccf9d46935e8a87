// From a notification's text to decoded events, and from the device to the application's callback, beside parsing the
// texts alone: at least half as fast. The sides take turns, so that what else the machine does hits them alike.
// Then an event's way to the callback while another device sends more than anybody can read: at most 50 ms.
#include <algorithm>
#include <array>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <thread>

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

static std::shared_ptr<CDevice> Login(const StandInDevice& device)
{
    CDeviceFunMdl& devices = *CManager::Instance().GetDeviceFunMdl();
    const QX_LoginParam login{sizeof(login), "127.0.0.1", device.Port(), "admin", "secret"};
    QX_LoginResult result{sizeof(result)};
    const QX_HANDLE handle = devices.Login(&login, &result);
    Check(handle != 0, "the login");
    return devices.CheckDevice(handle)->Share();
}

static void Subscribe(CDevice& session, QX_EventCallback callback)
{
    QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter), "All"}};
    param.cbEvent = callback;
    Check(CManager::Instance().GetAlarmFunMdl()->Subscribe(&session, &param, 0) != 0, "the subscription");
}

// ---- Beside a flood ----

static constexpr int kDelays = 1000;
static std::array<Clock::time_point, kDelays> g_sent, g_called;
static std::atomic<int> g_calls{0};

// How long an event takes from the device to the callback, in milliseconds: 99 of 100 take no longer.
static double Delay(StandInDevice& device)
{
    g_calls = 0;
    for (int i = 0; i < kDelays; ++i) {
        g_sent[i] = Clock::now();
        device.Event("AlarmLocal", "Start", i);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    for (int calls; (calls = g_calls) < kDelays;) g_calls.wait(calls);
    std::vector<double> delays;
    for (int i = 0; i < kDelays; ++i)
        delays.push_back(std::chrono::duration<double, std::milli>(g_called[i] - g_sent[i]).count());
    std::sort(delays.begin(), delays.end());
    return delays[kDelays * 99 / 100];
}

static void MeasureFlood()
{
    StandInDevice quiet, flooding;
    Subscribe(*Login(quiet), [](QX_HANDLE, const char*, const QX_EventStreamRecord* event, uint64_t) {
        g_called[event->nIndex] = Clock::now();
        ++g_calls;
        g_calls.notify_one();
    });
    const double alone = Delay(quiet);

    const auto session = Login(flooding);
    flooding.Answer("eventManager.attach", R"({"SID":513})");
    flooding.Answer("test.start");
    static std::atomic<int> floods{0};
    Subscribe(*session, [](QX_HANDLE, const char*, const QX_EventStreamRecord*, uint64_t) {
        ++floods;
        floods.notify_one();
    });
    std::string text = R"({"method":"client.notifyEventStream","params":{"SID":513,"eventList":[0)";
    while (text.size() < 100'000) text += ",0";
    text += R"(,{"Code":"AlarmLocal","Action":"Start","Index":0}]}})";
    std::string message;
    KTIPHeader header{.nJsonLength = uint32_t(text.size())};
    for (size_t at = 0; at < text.size(); at += header.nBodyLength, ++header.nFragment) {
        header.nBodyLength = uint32_t(std::min<size_t>(text.size() - at, 0x8000));
        message.append(reinterpret_cast<const char*>(&header), sizeof(header)).append(text, at, header.nBodyLength);
    }
    std::atomic<bool> done{false};
    std::thread flood([&] {
        while (!done) {
            flooding.Next(DeviceFault::Change([&](auto& answer) { answer.insert(answer.end(), 20, message); }),
                          "test.start");
            JsonReqRes start("test.start");
            RunRequest(session.get(), start, 0);
        }
    });
    floods.wait(0);  // the first one takes the memory that the others are read in
    const double beside = Delay(quiet);
    done = true;
    flood.join();
    printf(
        "an event to the callback: 99 of 100 in %.2f ms, while another device sends dense messages of 100 KB in %.2f "
        "ms\n",
        alone, beside);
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
    const auto session = Login(device);

    static std::atomic<int> bursts{0};
    Subscribe(*session, [](QX_HANDLE, const char*, const QX_EventStreamRecord*, uint64_t) {
        static int events = 0;
        if (++events % kEvents != 0) return;
        ++bursts;
        bursts.notify_one();
    });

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
    MeasureFlood();
    manager.Cleanup();
    Print("events decoded", decoded, parsed);
    Print("events to the callback", delivered, parsed);
    return 0;
}
