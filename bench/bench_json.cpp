// Parsing and compact writing beside nlohmann-json: a typical answer of 2 KB and a list of 1 MB.
#include <benchmark/benchmark.h>

#include <cstdio>
#include <map>
#include <nlohmann/json.hpp>

#include "Json/Reader.h"
#include "Json/Writer.h"

using namespace Qorlix::Json;

static std::string Record(int i)
{
    const std::string number = std::to_string(i);
    return R"({"RecNo":)" + number + R"(,"UserID":"10)" + number + R"(","CardName":"Visitor )" + number +
           R"(","CardNo":"8A3F)" + std::to_string(100000 + i) +
           R"(","CreateTime":"2024-03-05 07:08:09","Doors":[0,1,2,3],"TimeSections":[255,255],"IsValid":true,)"
           R"("CardStatus":0,"Temperature":36.6,"URL":"\/mnt\/appdata1\/userpic\/SnapShot\/2024-03-05\/)" +
           number + R"(.jpg","ValidDateStart":"2024-01-01 00:00:00","Position":{"Left":)" + std::to_string(i % 8192) +
           R"(,"Top":4096,"Right":8191,"Bottom":8191},"VTOPosition":null})";
}

static std::string List(size_t size)
{
    std::string text = R"({"id":1234,"result":true,"session":2147483647,"params":{"found":5,"records":[)";
    for (int i = 0; text.size() < size; ++i) text.append(i ? "," : "").append(Record(i));
    return text + "]}}";
}

static const std::string& Text(bool large)
{
    static const std::string texts[] = {List(1700), List(1 << 20)};
    return texts[large];
}

static void ParseOurs(benchmark::State& state)
{
    const std::string& text = Text(state.range(0));
    for (auto _ : state) {
        Value root;
        if (!Reader().parse(text, root)) state.SkipWithError("not parsed");
        benchmark::DoNotOptimize(root);
    }
    state.SetBytesProcessed(state.iterations() * text.size());
}

static void ParseNlohmann(benchmark::State& state)
{
    const std::string& text = Text(state.range(0));
    for (auto _ : state) benchmark::DoNotOptimize(nlohmann::json::parse(text));
    state.SetBytesProcessed(state.iterations() * text.size());
}

static void WriteOurs(benchmark::State& state)
{
    Value root;
    Reader().parse(Text(state.range(0)), root);
    for (auto _ : state) benchmark::DoNotOptimize(root.toCompactString());
    state.SetBytesProcessed(state.iterations() * Text(state.range(0)).size());
}

static void WriteNlohmann(benchmark::State& state)
{
    const auto root = nlohmann::json::parse(Text(state.range(0)));
    for (auto _ : state) benchmark::DoNotOptimize(root.dump());
    state.SetBytesProcessed(state.iterations() * Text(state.range(0)).size());
}

BENCHMARK(ParseOurs)->ArgName("large")->Arg(0)->Arg(1);
BENCHMARK(ParseNlohmann)->ArgName("large")->Arg(0)->Arg(1);
BENCHMARK(WriteOurs)->ArgName("large")->Arg(0)->Arg(1);
BENCHMARK(WriteNlohmann)->ArgName("large")->Arg(0)->Arg(1);

class Ratios : public benchmark::ConsoleReporter
{
public:
    void ReportRuns(const std::vector<Run>& runs) override
    {
        ConsoleReporter::ReportRuns(runs);
        for (const Run& run : runs) m_times[run.benchmark_name()] = run.GetAdjustedCPUTime();
    }
    void Finalize() override
    {
        for (const std::string what : {"Parse", "Write"}) {
            for (const std::string size : {"/large:0", "/large:1"}) {
                const double ours = m_times[what + "Ours" + size], theirs = m_times[what + "Nlohmann" + size];
                if (ours > 0) std::printf("%s%s: %.2f times as fast\n", what.c_str(), size.c_str(), theirs / ours);
            }
        }
    }

private:
    std::map<std::string, double> m_times;
};

int main(int argc, char** argv)
{
    benchmark::Initialize(&argc, argv);
    Ratios reporter;
    benchmark::RunSpecifiedBenchmarks(&reporter);
}
