#include <benchmark/benchmark.h>

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/UnitStringUI.h"

namespace {
// A full screen: 160 cells with pictures, texts and buttons, 2,000 nodes in all.
constexpr const char* cell = R"(
<Panel style="row" size="150 40">
  <Image sprite="Icons/ball" left="4" size="20 20"/>
  <Text name="name" style="strong" text="Pia Corvane" left="28" top="2" size="70 18"/>
  <Text style="small" color="mist" text="C, Lanterns" left="28" bottom="2" size="70 16"/>
  <Text name="number" style="number-s" text="87" right="44" size="30 24"/>
  <ToggleSwitch right="4" width="36" scale="0.6"/>
</Panel>)";

class Page {
public:
    Page() {
        Clock::DriveByFrames(Clock::UtcNow());
        auto canvas = Template::FromText(
            "page",
            R"(<Canvas><GridGroup name="grid" anchor="stretch" cell="150 40" spacing="6 4" columns="8"/></Canvas>)");
        auto one = Template::FromText("cell", cell);
        if (!canvas || !one || !one->problems().empty()) throw Error("the page can't be made");
        SceneObject& grid = *Stage::Clone(canvas->root()).Find("grid");
        for (size_t nodes = 0; nodes < 2000; nodes += grid.child(0).GetAllBelow<LayoutRect>().size())
            Stage::Clone(one->root(), &grid);
        rects = grid.GetAllBelow<LayoutRect>();
        texts = grid.GetAllBelow<Text>();
        Stage::present = [] { Screen::Update(); };
        for (int i = 0; i < 5; ++i) Stage::Frame(0);
    }
    ~Page() {
        Stage::present = nullptr;
        Stage::Clear();
    }

    std::vector<Ref<LayoutRect>> rects;
    std::vector<Ref<Text>> texts;
};

void Report(benchmark::State& state, const Page& page) {
    const DrawList& list = Screen::Update();
    state.counters["nodes"] = double(page.rects.size());
    state.counters["draws"] = double(list.batches.size());
    state.counters["quads"] = double(list.vertices.size() / 4);
}

void QuietScreen(benchmark::State& state) {
    Page page;
    for (auto _ : state) Stage::Frame(0);
    Report(state, page);
}
BENCHMARK(QuietScreen)->Unit(benchmark::kMicrosecond);

void OneNumberCounts(benchmark::State& state) {
    Page page;
    int count = 0;
    for (auto _ : state) {
        page.texts[2]->SetText(std::to_string(++count % 100));
        Stage::Frame(0);
    }
    Report(state, page);
}
BENCHMARK(OneNumberCounts)->Unit(benchmark::kMicrosecond);

void EverythingMoves(benchmark::State& state) {
    Page page;
    float way = 0;
    for (auto _ : state) {
        way = 1 - way;
        for (auto& rect : page.rects) rect->SetPosition(rect->Position() + Vec2(way * 2 - 1));
        Stage::Frame(0);
    }
    Report(state, page);
}
BENCHMARK(EverythingMoves)->Unit(benchmark::kMicrosecond);

void EverythingChangesSize(benchmark::State& state) {
    Page page;
    float way = 0;
    for (auto _ : state) {
        way = 1 - way;
        for (auto& rect : page.rects) rect->SetSize(rect->Size() + Vec2(way * 2 - 1));
        Stage::Frame(0);
    }
    Report(state, page);
}
BENCHMARK(EverythingChangesSize)->Unit(benchmark::kMicrosecond);

// A list of 1,000 rows, far more than a screen shows.
struct LongList {
    LongList() {
        Clock::DriveByFrames(Clock::UtcNow());
        Stage::present = [] { Screen::Update(); };
        auto view = Template::FromText("view", "<Canvas><ScrollView name=\"view\" size=\"400 600\"/></Canvas>");
        auto row = Template::FromText("row", R"(<ListRow><Text style="number-s" text="SP"/><Text style="strong"
                                              text="Pia Corvane"/><Text style="small" text="Lanterns"/></ListRow>)");
        if (!view || !row) throw Error("the list can't be made");
        scroll = Stage::Clone(view->root()).GetBelow<ScrollRect>();
        for (int i = 0; i < 1000; ++i) Stage::Clone(row->root(), &scroll->content->object());
        Stage::Frame(0);
    }
    ~LongList() {
        Stage::present = nullptr;
        Stage::Clear();
    }
    Ref<ScrollRect> scroll;
};

void LongListOpens(benchmark::State& state) {
    for (auto _ : state) LongList();
}
BENCHMARK(LongListOpens)->Unit(benchmark::kMillisecond);

void LongListScrolls(benchmark::State& state) {
    LongList list;
    float at = 0;
    for (auto _ : state) {
        at = at > 0.99f ? 0 : at + 0.001f;
        list.scroll->SetNormalizedPosition({0, at});
        Stage::Frame(0);
    }
}
BENCHMARK(LongListScrolls)->Unit(benchmark::kMicrosecond);

// 10,000 entries in the few rows that can be seen, at a fling's speed: units a frame.
void EndlessListScrolls(benchmark::State& state) {
    Clock::DriveByFrames(Clock::UtcNow());
    Stage::present = [] { Screen::Update(); };
    auto view =
        Template::FromText("view", R"(<Canvas><LongList itemTemplate="Gallery/FanRow" size="560 572"/></Canvas>)");
    auto list = Stage::Clone(view->root()).GetBelow<UnitScrollRectUI>();
    list->ShowList<UnitStringUI>(10000, [](UnitStringUI& row, int index) {
        UnitStringUI::Set(&row, 0, "{0:n0}", index + 1);
        UnitStringUI::Set(&row, 1, "Left Field Lou");
        UnitStringUI::Set(&row, 2, "{0:n0}", (10000 - index) * 37);
    });
    Stage::Frame(0);
    ScrollRect& scroll = *list->scrollRect();
    Vec2 by(0, float(state.range(0)));
    for (auto _ : state) {
        scroll.SetContentPosition(scroll.content->Position() + by);
        Stage::Frame(0);
        if (scroll.NormalizedPosition().y <= 0.01f) scroll.ScrollToTop();
    }
    state.counters["rows"] = double(list->count());
    Stage::present = nullptr;
    Stage::Clear();
}
BENCHMARK(EndlessListScrolls)->Arg(0)->Arg(20)->Arg(100)->Arg(500)->Unit(benchmark::kMicrosecond);
}  // namespace
