// From a notification's text to decoded events, and from the device to the application's callback, beside parsing the
// texts alone: at least half as fast.
#include <benchmark/benchmark.h>

#include "Json/Reader.h"
#include "QXProtocolStack/EventStream.h"
#include "QXProtocolStack/Packet.h"
#include "frontend/AlarmFunMdl.h"
#include "frontend/DeviceFunMdl.h"
#include "frontend/Include/Operation.h"
#include "frontend/Manager.h"
#include "tests/device/StandInDevice.h"

using namespace QX_QORLIX;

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
    for (int i = 0; i < 20; ++i) text.append(i ? "," : "").append(events[i % 5]);
    return text + R"(]},"session":2147483647})";
}

static const std::string kText = Text();

static void Parse(benchmark::State& state)
{
    for (auto _ : state) {
        Value root;
        if (!Reader().parse(kText, root)) state.SkipWithError("not parsed");
        benchmark::DoNotOptimize(root);
    }
    state.SetItemsProcessed(state.iterations() * 20);
}

static void Decode(benchmark::State& state)
{
    for (auto _ : state) {
        CReqEventNotifyServerToClient request;
        request.DeserializeWithBinary(kText.data(), int(kText.size()), 0);
        if (request.GetEventList().size() != 20) state.SkipWithError("not decoded");
    }
    state.SetItemsProcessed(state.iterations() * 20);
}

static void Deliver(benchmark::State& state)
{
    constexpr int kMessages = 2000;
    StandInDevice device;
    device.Answer("eventManager.attach", R"({"SID":513})");
    device.Answer("test.start");
    CManager& manager = CManager::Instance();
    manager.Startup(2);
    const QX_LoginParam login{sizeof(login), "127.0.0.1", device.Port(), "admin", "secret"};
    QX_LoginResult result{sizeof(result)};
    const QX_HANDLE handle = manager.GetDeviceFunMdl()->Login(&login, &result);
    {
        const SessionCall session = manager.GetDeviceFunMdl()->CheckDevice(handle);
        std::atomic<int> events{0};
        QX_SubscribeParam param{sizeof(param), {sizeof(param.stuFilter), "All"}};
        param.cbEvent = [](QX_HANDLE, const char*, const QX_EventStreamRecord*, uint64_t user) {
            auto& count = *reinterpret_cast<std::atomic<int>*>(user);
            if (++count % (20 * kMessages) == 0) count.notify_one();
        };
        param.dwUser = reinterpret_cast<uint64_t>(&events);
        const QX_HANDLE subscription = manager.GetAlarmFunMdl()->Subscribe(session.Get(), &param, 0);

        KTIPHeader header;
        header.nSession = session->GetSessionId();
        header.nBodyLength = header.nJsonLength = uint32_t(kText.size());
        std::string burst;
        for (int i = 0; i < kMessages; ++i)
            burst.append(reinterpret_cast<const char*>(&header), sizeof(header)).append(kText);
        // What the device sends is ready before the time runs.
        const auto prepare = [&] {
            events = 0;
            const auto packet = std::make_shared<std::string>(burst);
            device.Next(DeviceFault::Change([=](auto& packets) { packets.push_back(std::move(*packet)); }),
                        "test.start");
        };
        const auto deliver = [&] {
            JsonReqRes start("test.start");
            if (RunRequest(session.Get(), start, 0) != QX_OK) state.SkipWithError("not started");
            for (int count; (count = events) < 20 * kMessages;) events.wait(count);
        };
        prepare();
        deliver();
        for (auto _ : state) {
            state.PauseTiming();
            prepare();
            state.ResumeTiming();
            deliver();
        }
        manager.GetAlarmFunMdl()->StopSubscribe(subscription);
    }
    manager.Cleanup();
    state.SetItemsProcessed(state.iterations() * 20 * kMessages);
}

BENCHMARK(Parse)->UseRealTime();
BENCHMARK(Decode)->UseRealTime();
BENCHMARK(Deliver)->UseRealTime();
BENCHMARK_MAIN();
