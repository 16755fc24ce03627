#include <benchmark/benchmark.h>

#include "foundation/tables/AppTables.h"
#include "foundation/tables/TableReader.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Format.h"

namespace {
struct SampleData {
    int TID = 0;
    std::string name;
    std::array<int, 10> stats{};
    float ratio = 0;
    bool isOpen = false;

    COLUMNS(TID, name, stats, ratio, isOpen)
};

class SampleTBL : public KeyedTable<SampleTBL, SampleData, &SampleData::TID> {};

std::string SampleText(int rows) {
    std::string text;
    for (int i = 0; i < rows; ++i)
        text += Format("{0},Player {0},61,{1},73,48,55,102,99,70,64,{2},0.125,1\n", i, i % 100, i % 37);
    return text;
}
}  // namespace

TABLE(SampleTBL)

static void LoadTable(benchmark::State& state) {
    std::string text = SampleText(100'000);
    for (auto _ : state) SampleTBL::Inst().LoadText(text);
    state.SetBytesProcessed(int64_t(state.iterations() * text.size()));
}
BENCHMARK(LoadTable)->Unit(benchmark::kMillisecond);

// The same without keeping the rows: what is left is the memory's share.
static void ParseTable(benchmark::State& state) {
    std::string text = SampleText(100'000);
    for (auto _ : state) {
        TableReader reader("Sample", text);
        SampleData row;
        for (Cells cells; reader.ReadLine(cells);) row.ReadColumns(cells);
        benchmark::DoNotOptimize(row);
    }
    state.SetBytesProcessed(int64_t(state.iterations() * text.size()));
}
BENCHMARK(ParseTable)->Unit(benchmark::kMillisecond);

static void FindRow(benchmark::State& state) {
    SampleTBL::Inst().LoadText(SampleText(100'000));
    int key = 0;
    for (auto _ : state) benchmark::DoNotOptimize(SampleTBL::GetData(key = (key + 7919) % 100'000));
}
BENCHMARK(FindRow);

static void LoadAllTables(benchmark::State& state) {
    if (!Assets::Mount("build/release/content/game.pack"))
        return state.SkipWithError("start it in the project's folder");
    for (auto _ : state) {
        AppTables::Initialize();
        AppTables::Destroy();
    }
}
BENCHMARK(LoadAllTables)->Unit(benchmark::kMillisecond);
