// From a notification's text to decoded events, beside parsing the text alone: at least half as fast.
#include <benchmark/benchmark.h>

#include "Json/Reader.h"
#include "QXProtocolStack/EventStream.h"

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

BENCHMARK(Parse);
BENCHMARK(Decode);
BENCHMARK_MAIN();
