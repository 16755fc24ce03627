#include "runtime/driver/App.h"

#include <SDL.h>

#include <chrono>
#include <filesystem>
#include <thread>

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Pending.h"
#include "runtime/base/Random.h"
#include "runtime/device/Device.h"
#include "runtime/device/Folders.h"
#include "runtime/device/KeyValueStore.h"
#include "runtime/draw/Renderer.h"
#include "runtime/draw/Window.h"
#include "runtime/driver/Driver.h"
#include "runtime/driver/display/ReadLate.h"
#include "runtime/object/Stage.h"
#include "runtime/sound/Mixer.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Seen.h"
#include "runtime/ui/Touches.h"
#include "runtime/world/World.h"

namespace {
Options chosen;
std::unique_ptr<Window> screen;
std::unique_ptr<Renderer> renderer;
IntPair wantedSize{0};  // as the settings last asked for it
double slowness = 0;    // seconds that each picture takes longer

void OpenWindow(bool hidden) {
    Window::Options look;
    look.hidden = hidden;
    look.size = Screen::size();
    screen = std::make_unique<Window>(look);
    if (!chosen.headless) Device::SetGraphicsCard(Window::hasGraphicsCard());
    renderer = std::make_unique<Renderer>();
    if (!hidden) Screen::Resize(screen->size());
}

void DrawFrame() {
    World::Draw(*renderer, Screen::size());
    renderer->Draw(Screen::Update());
}

// Whether anything on the screen is another than in the last frame: an idle menu leaves the machine in peace.
bool HasSomethingNew() {
    static uint64_t shownList = 0;
    static uint32_t shownTextures = 0;
    uint64_t list = Screen::Update().revision;
    bool isNew = World::isShown() || list != shownList || Texture::changes != shownTextures;
    shownList = list;
    shownTextures = Texture::changes;
    return isNew;
}

void FollowSettings() {
    if (wantedSize == Device::Resolution()) return;
    wantedSize = Device::Resolution();
    screen->SetFullScreen(wantedSize == Device::ScreenSize());
    screen->SetSize(wantedSize);
}

// Sleeps until the next frame is due.
void WaitForFrame(std::chrono::steady_clock::time_point last, double framesPerSecond) {
    auto length = std::chrono::duration<double>(1 / framesPerSecond);
    std::this_thread::sleep_until(last + std::chrono::duration_cast<std::chrono::steady_clock::duration>(length));
}

// The window counts its rows from the top, the interface from the bottom.
Vec2 ToScreen(int x, int y) { return {float(x), float(Screen::size().y - y)}; }
}  // namespace

const Options& App::options() { return chosen; }
Window* App::window() { return chosen.headless ? nullptr : screen.get(); }

void App::ReadWindowEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
            case SDL_SYSWMEVENT: Seen::touchedAt = Clock::RealTime() - ReadLate::Seconds(event); break;
            case SDL_QUIT: Stage::Quit(); break;
            case SDL_MOUSEMOTION: Touches::Move(ToScreen(event.motion.x, event.motion.y)); break;
            case SDL_MOUSEBUTTONDOWN:
                Touches::Move(ToScreen(event.button.x, event.button.y));
                if (event.button.button == SDL_BUTTON_LEFT) Touches::Press();
                if (event.button.button == SDL_BUTTON_RIGHT) Touches::PressSecond();
                break;
            case SDL_MOUSEBUTTONUP:
                Touches::Move(ToScreen(event.button.x, event.button.y));
                if (event.button.button == SDL_BUTTON_LEFT) Touches::Release();
                if (event.button.button == SDL_BUTTON_RIGHT) Touches::ReleaseSecond();
                break;
            case SDL_MOUSEWHEEL: Touches::Wheel({event.wheel.preciseX, event.wheel.preciseY}); break;
            case SDL_TEXTINPUT: Touches::Text(event.text.text); break;
            case SDL_KEYUP:
                if (event.key.keysym.sym == SDLK_SPACE) Touches::ReleaseSecond();
                break;
            case SDL_KEYDOWN:
                if (event.key.keysym.sym == SDLK_SPACE && (event.key.repeat || Touches::PressSecond())) break;
                Touches::Key(SDL_GetKeyName(event.key.keysym.sym), event.key.keysym.mod & KMOD_CTRL,
                             event.key.keysym.mod & KMOD_SHIFT);
                break;
            case SDL_WINDOWEVENT:
                if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) Screen::Resize(screen->size());
                if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) Stage::onPaused()(true);
                if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) Stage::onPaused()(false);
                break;
        }
    }
    Seen::touchedAt.reset();
}

void App::Present() {
    if (chosen.headless) {
        Screen::Update();
        return Seen::PictureShown(Clock::RealTime() + slowness);
    }
    FollowSettings();
    if (HasSomethingNew()) {
        DrawFrame();
        std::this_thread::sleep_for(std::chrono::duration<double>(slowness));
        screen->Show();
    }
    Seen::PictureShown(Clock::RealTime());
}

void App::SlowDown(double seconds) { slowness = seconds; }

void App::SavePicture(const std::string& path) {
    // A hidden window never grows: another size needs another one.
    if (!screen || (chosen.headless && screen->size() != Screen::size())) OpenWindow(true);
    DrawFrame();
    auto folder = std::filesystem::path(path).parent_path();
    if (!folder.empty()) std::filesystem::create_directories(folder);
    renderer->SavePicture(path);
}

int App::Run(const Options& options, const std::string& firstScene) {
    chosen = options;
    Folders::Use(options.dataFolder);
    Log::ToFile(Folders::Data() + "/GameLog.txt");
    if (options.seed) Random::SeedAll(*options.seed);
    if (options.headless)
        Clock::DriveByFrames(Clock::UtcNow());
    else
        OpenWindow(false);
    if (options.date)
        Clock::SetUtcNow(DateTime::FromUnix(*options.date));
    else if (!options.driveFile.empty())
        Clock::SetUtcNow(Driver::FirstDate().toUtc());
    if (!options.headless) ReadLate::Listen(), Mixer::Open();
    Stage::present = Present;
    Stage::Load(firstScene);
    std::unique_ptr<Driver> driver;
    if (!options.driveFile.empty()) driver = std::make_unique<Driver>(options.driveFile);

    auto last = std::chrono::steady_clock::now();
    while (!Stage::isQuitting()) {
        if (!options.headless) ReadWindowEvents();
        if (driver && !driver->Next()) break;
        auto now = std::chrono::steady_clock::now();
        double seconds = std::chrono::duration<double>(now - last).count();
        last = now;
        Stage::Frame(seconds * options.speed.value_or(1));
        Mixer::Pass(Clock::UnscaledDelta());
        KeyValueStore::Settings().SaveChanges();
        Touches::BeginFrame();
        if (options.headless) Pending::Wait();
        if (!options.headless) WaitForFrame(last, std::max(Device::TargetFps(), 10));
        // Who plays somebody else must not be far ahead of him.
        if (options.headless && options.speed) WaitForFrame(last, *options.speed / Clock::UnscaledDelta());
    }
    bool held = !driver || driver->Finish();
    Stage::onQuit()();
    Stage::Clear();
    Mixer::Close();
    renderer = nullptr;
    screen = nullptr;
    return held ? 0 : 1;
}
