#include <benchmark/benchmark.h>

#include "facts/shop/ShopManager.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "lobby/shop/screens/ShopBoxUI.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Screen.h"
#include "ui/MainUI.h"

OTHER_POPUPS(ShopBoxUI)

namespace {
// The longest shelf, from the template to the first frame.
void OpenShop(benchmark::State& state) {
    constexpr int style = 4, emblems = 41, firstEmblem = 202, count = 22;
    Clock::DriveByFrames(Clock::UtcNow());
    AppString::Initialize();
    AppData::Initialize();
    ShopManager::Inst().ClearGoods(style);
    for (int i = 0; i < count; ++i)
        ShopManager::Inst().AddGoods(style, {.shopUID = i,
                                             .itemTID = firstEmblem + i,
                                             .subCategory = emblems,
                                             .goodsTitle = "Emblem",
                                             .buyOptions = {{.itemCount = 1, .priceOriginal = 5000}},
                                             .isMainGoods = i < 2});
    for (auto _ : state) {
        ShopBoxUI::Open(style, emblems);
        ShopBoxUI::Active();
        ShopManager::changed.Raise();
        Stage::Frame(0);
        Screen::Update();
        MainUI::RemoveUI(UI::ShopBoxUI);
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK(OpenShop)->Unit(benchmark::kMillisecond);
}  // namespace
