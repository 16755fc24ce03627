#include <benchmark/benchmark.h>
#include <unistd.h>

#include <fstream>

#include "engine/ball/BallPhysics.h"
#include "engine/core/Geometry.h"
#include "engine/defense/Plans.h"
#include "foundation/tables/AppTables.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/ball/HomeRunEnd.h"
#include "match/presentation/players/FieldCast.h"
#include "match/stadium/StadiumManager.h"
#include "presentation/graphics/Graphics.h"
#include "presentation/park/Ballpark.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Clock.h"
#include "runtime/device/Device.h"
#include "runtime/draw/MeshDrawer.h"
#include "runtime/draw/Renderer.h"
#include "runtime/draw/Window.h"
#include "runtime/object/Stage.h"
#include "runtime/world/Camera.h"
#include "runtime/world/World.h"
#include "tools/matches/HeadlessGame.h"

namespace {
// A game in its stadium, with all its people.
struct SeenMatch {
    explicit SeenMatch(int n) {
        AppTables::Initialize();
        Match::Exhibition exhibition = Match::Exhibition::Scheduled(n);
        exhibition.seed = uint64_t(n);
        Stage::Create("Cast").Add<FieldCast>();
        Stage::Create("BatterCamera").Add<Camera>();
        auto data = exhibition.Describe();
        Match::StadiumManager::LoadStadium(data->setInfo, data->teamMgr.homeTeam()->teamTID);
        game.emplace(exhibition);
        Match::Instance::gameMgr->stadiumMgr->Initialize();
    }

    static bool isLive() { return Match::Instance::gameMgr->GetGameState() == Match::GameStateType::Control; }
    static bool isPitched() { return Match::Instance::gameMgr->GetGameState() == Match::GameStateType::Throw; }
    static void Frame() {
        Match::Instance::FixedUpdate();
        Stage::Frame(Clock::step);
    }

    std::optional<Match::PlayedGame> game;
};

double ResidentMegabytes() {
    long total = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> total >> resident;
    return double(resident * sysconf(_SC_PAGESIZE)) / 1e6;
}
}  // namespace

// The game's own work while a ball is in play: a step, all poses, and the bones for the card. It should take under 2
// ms.
static void SeenMatchFrame(benchmark::State& state) {
    SeenMatch match(1);
    RenderScene scene;
    auto parts = Stage::All<WorldPart>();
    for (auto _ : state) {
        if (!SeenMatch::isLive()) {
            state.PauseTiming();
            while (!SeenMatch::isLive()) SeenMatch::Frame();
            parts = Stage::All<WorldPart>();
            state.ResumeTiming();
        }
        SeenMatch::Frame();
        scene.Clear();
        for (auto& part : parts)
            if (part && part->isShown()) part->AddTo(scene);
    }
}
BENCHMARK(SeenMatchFrame)->Unit(benchmark::kMillisecond)->Iterations(2000);

static void SetQuality(int quality) {
    Device::SetQualityLevel(quality);
    Graphics::SetShaderQuality(std::array{Graphics::shaderQuality::Low, Graphics::shaderQuality::Medium,
                                          Graphics::shaderQuality::High}[size_t(quality)]);
    Graphics::SetQuality(2 - quality);
}

// Every tenth frame of live play at 1280×720, from the lowest quality up. It should need fewer than 150 draw calls.
// Without a graphics card the CPU column is the share that more cores can't take over.
static void SeenMatchPicture(benchmark::State& state) {
    const int quality = int(state.range(0));
    SetQuality(quality);
    Window window({.hidden = true, .waitsForScreen = false});
    Renderer renderer;
    SeenMatch match(1);
    Graphics::Search();
    Graphics::Change(0, 0, true);
    auto draw = [&] { World::Draw(renderer, window.size()), window.Show(), renderer.Finish(); };
    auto moveOn = [] {
        for (int frames = 0; frames < 10 || !SeenMatch::isLive(); ++frames) SeenMatch::Frame();
    };
    for (int i = 0; i < 5; ++i) moveOn(), draw();  // shaders are compiled
    int64_t mostCalls = 0;
    for (auto _ : state) {
        state.PauseTiming();
        moveOn();
        state.ResumeTiming();
        int64_t calls = MeshDrawer::drawCalls;
        draw();
        mostCalls = std::max(mostCalls, MeshDrawer::drawCalls - calls);
    }
    state.counters = {{"most_draw_calls", double(mostCalls)}, {"resident_MB", ResidentMegabytes()}};
}
BENCHMARK(SeenMatchPicture)->Unit(benchmark::kMillisecond)->ArgName("quality")->DenseRange(0, 2)->Iterations(60);

// What one sees with each pitch that one throws: the plate, and those who sit behind it.
static void SeenMatchPitch(benchmark::State& state) {
    SetQuality(int(state.range(0)));
    Window window({.hidden = true, .waitsForScreen = false});
    Renderer renderer;
    SeenMatch match(1);
    const auto lookFromCentreField = [camera = Camera::Main()] {  // as with the classic controls
        const Quat turn = Engine::Yaw(176) * glm::angleAxis(glm::radians(2.91f), Vec3(1, 0, 0));
        camera->shownPose = {{-3, 3.6f, 50}, turn, 5.6f};
        camera->nearPlane = 20;
        camera->shadowDistance = 45;
    };
    Graphics::Search();
    Graphics::Change(0, 0, true);
    for (auto _ : state) {
        state.PauseTiming();
        do SeenMatch::Frame();
        while (!SeenMatch::isPitched());
        lookFromCentreField();
        state.ResumeTiming();
        World::Draw(renderer, window.size()), window.Show(), renderer.Finish();
    }
}
BENCHMARK(SeenMatchPitch)->Unit(benchmark::kMillisecond)->ArgName("quality")->DenseRange(0, 2)->Iterations(120);

// Where a home run comes down: the same moment with and without those fans who can be seen from near. At the lowest
// quality it should cost no more than the usual picture of live play.
static void SeenMatchHomeRun(benchmark::State& state) {
    SetQuality(int(state.range(0)));
    Window window({.hidden = true, .waitsForScreen = false});
    Renderer renderer;
    SeenMatch match(1);
    Graphics::Search();
    Graphics::Change(0, 0, true);
    const auto park = Stage::Find("Ballpark")->Get<Ballpark>();
    const auto draw = [&] { World::Draw(renderer, window.size()), window.Show(), renderer.Finish(); };
    bool isMeasured = false;
    match.game->step = SeenMatch::Frame;
    match.game->afterStep = [&] {
        constexpr float soon = 0.2f;
        if (isMeasured || !park->awaitsHomeRun()) return;
        const Engine::BallPhysics& ball = Engine::Plans::Ball();
        if (ball.ActionTime < HomeRunEnd::Now().time + soon) return;
        if (!state.range(1)) park->EndHomeRun();
        draw();  // shaders are compiled
        for (auto _ : state) draw();
        isMeasured = true;
    };
    match.game->PlayTurn(Match::Script::Hit({165, 30, -14}));
    if (!isMeasured) state.SkipWithError("no home run");
}
BENCHMARK(SeenMatchHomeRun)
    ->Unit(benchmark::kMillisecond)
    ->ArgNames({"quality", "guests"})
    ->ArgsProduct({{0, 1, 2}, {0, 1}})
    ->Iterations(60);

// Stadium, teams, and the first batter's turn. Ten in a row should leave the memory as the first did.
static void SeenMatchLoad(benchmark::State& state) {
    int n = 0;
    double first = 0;
    for (auto _ : state) {
        SeenMatch match(++n);
        match.game->PlayTurn();
        Stage::Frame(Clock::step);
        Assets::FreeUnused();
        if (n == 2) first = ResidentMegabytes();
    }
    state.counters = {{"grown_MB", ResidentMegabytes() - first}};
}
BENCHMARK(SeenMatchLoad)->Unit(benchmark::kMillisecond)->Iterations(11);
