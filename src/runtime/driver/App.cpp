#include "runtime/driver/App.h"

#include <SDL.h>

#include <chrono>
#include <filesystem>
#include <thread>

#include "runtime/asset/Assets.h"
#include "runtime/asset/Picture.h"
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
#include "runtime/driver/KeptWindow.h"
#include "runtime/driver/SoleGame.h"
#include "runtime/driver/display/ReadLate.h"
#include "runtime/object/Stage.h"
#include "runtime/sound/Mixer.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Seen.h"
#include "runtime/ui/Touches.h"
#include "runtime/world/World.h"

namespace {
Options chosen;
// A desktop that shuts down ends the program in the middle of a frame. No window is left to be closed then.
std::unique_ptr<Window>& screen = *new std::unique_ptr<Window>;
std::unique_ptr<Renderer>& renderer = *new std::unique_ptr<Renderer>;
KeptWindow keptWindow;
bool isFullScreen = false;   // as the settings last asked for it
bool isPictureLost = false;  // another window has covered it
bool isTouched = false;      // since the last picture
double fieldDrawnAt = 0;     // in real time
double slowness = 0;         // seconds that each picture takes longer

void OpenWindow(bool hidden) {
    Window::Options look;
    look.hidden = hidden;
    if (hidden)
        look.place.size = Screen::size();
    else
        look.place = KeptWindow::Last();
    screen = std::make_unique<Window>(look);
    if (!chosen.headless) Device::SetGraphicsCard(Window::hasGraphicsCard());
    renderer = std::make_unique<Renderer>();
    if (hidden) return;
    Screen::Resize(screen->size());
    Device::SetFullScreen(isFullScreen = look.place.fullScreen);
    if (auto icon = Assets::Load<Sprite>("Pictures/icon")) screen->SetIcon(Picture::Unpack(icon->texture->packed));
}

// Over the field.
void DrawInterface() {
    const DrawList& list = Screen::Update();
    Device::hasGraphicsCard() ? renderer->Draw(list) : renderer->DrawOver(list);
}

// False when it is the same picture as before.
bool DrawFrame() {
    if (!World::isShown()) return renderer->DrawPage(Screen::Update(), Screen::size());
    World::Draw(*renderer, Screen::size());
    DrawInterface();
    return true;
}

// Where the processor draws the field, that takes its time, and the field as it was will do now and then.
bool MayFieldBeOld() { return World::isShown() && !Device::hasGraphicsCard() && Clock::SinceScene() > 1; }

// Behind a paused match's boxes it is drawn anew only now and then.
bool IsFieldStill() {
    constexpr double longEnough = 0.5;
    return MayFieldBeOld() && World::isStill() && Clock::RealTime() < fieldDrawnAt + longEnough;
}

// A button shows at once that it was pressed. The picture after it has a new field in any case.
bool IsAnswerDue() {
    static bool wasAnswer = false;
    return wasAnswer = std::exchange(isTouched, false) && !wasAnswer && MayFieldBeOld();
}

bool DrawOverOldField() {
    if (!renderer->BeginWithFieldAgain(Screen::size())) return false;
    DrawInterface();
    return true;
}

// Whether the interface is another than in the last frame: an idle menu leaves the machine in peace.
bool HasNewPage() {
    static uint64_t shownList = 0;
    static uint32_t shownTextures = 0;
    uint64_t list = Screen::Update().revision;
    bool isNew = list != shownList || Texture::changes != shownTextures;
    shownList = list;
    shownTextures = Texture::changes;
    return isNew;
}

void FollowSettings() {
    if (isFullScreen == Device::FullScreen()) return;
    isFullScreen = Device::FullScreen();
    screen->SetFullScreen(isFullScreen);
}

// Sleeps until the next frame is due.
void WaitForFrame(std::chrono::steady_clock::time_point last, double framesPerSecond) {
    auto length = std::chrono::duration<double>(1 / framesPerSecond);
    std::this_thread::sleep_until(last + std::chrono::duration_cast<std::chrono::steady_clock::duration>(length));
}

// The window counts in points and from the top, the interface in pixels and from the bottom.
Vec2 ToScreen(int x, int y) {
    const Vec2 pixels = Vec2(float(x), float(y)) * screen->pixelsPerPoint();
    return {pixels.x, float(Screen::size().y) - pixels.y};
}

void PressKey(const SDL_KeyboardEvent& event) {
    const SDL_Keysym& key = event.keysym;
    const bool isEnter = key.sym == SDLK_RETURN || key.sym == SDLK_KP_ENTER;
    // Who leans on one of these means it once.
    if (event.repeat && (isEnter || key.sym == SDLK_SPACE || key.sym == SDLK_ESCAPE || key.sym == SDLK_F11)) return;
    if (key.sym == SDLK_SPACE && Touches::PressSecond()) return;
    const char* name = isEnter ? key.mod & KMOD_ALT ? "F11" : "Return" : SDL_GetKeyName(key.sym);
    Touches::Key(name, key.mod & KMOD_CTRL, key.mod & KMOD_SHIFT);
}

void PressButton(int button) {
    if (button == SDL_BUTTON_LEFT) Touches::Press();
    if (button == SDL_BUTTON_RIGHT && !Touches::PressSecond()) Touches::LongTouch();
    if (button == SDL_BUTTON_X1) Touches::Key("Escape");  // the one that leads back
}

void HearWindow(int event) {
    switch (event) {
        case SDL_WINDOWEVENT_SIZE_CHANGED: Screen::Resize(screen->size()); break;
        case SDL_WINDOWEVENT_EXPOSED: isPictureLost = true; break;
        case SDL_WINDOWEVENT_FOCUS_LOST: Stage::onPaused()(true); break;
        case SDL_WINDOWEVENT_FOCUS_GAINED: Stage::onPaused()(false); break;
        case SDL_WINDOWEVENT_MINIMIZED: Stage::onMinimized()(); break;
        case SDL_WINDOWEVENT_CLOSE: Stage::Close(); break;
    }
}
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
                isTouched = true;
                Touches::Move(ToScreen(event.button.x, event.button.y));
                PressButton(event.button.button);
                break;
            case SDL_MOUSEBUTTONUP:
                isTouched = true;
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
                isTouched = true;
                PressKey(event.key);
                break;
            case SDL_WINDOWEVENT: HearWindow(event.window.event); break;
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
    keptWindow.Follow(*screen);
    if (screen->isMinimized()) return;
    const bool isLost = std::exchange(isPictureLost, false), isNewPage = HasNewPage() || isLost;
    const bool isStill = IsFieldStill(), isAnswerDue = IsAnswerDue();
    if (isStill && !isNewPage) return;
    // What moves on the field isn't seen by that.
    if ((isStill || isAnswerDue) && isNewPage && DrawOverOldField()) return screen->Show();
    const double began = Clock::RealTime();
    if ((World::isShown() || isNewPage) && (DrawFrame() || isLost)) {
        std::this_thread::sleep_for(std::chrono::duration<double>(slowness));
        screen->Show();
        fieldDrawnAt = Clock::RealTime();
        if (World::isShown() && !Device::hasGraphicsCard()) renderer->FieldTook(fieldDrawnAt - began);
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
    const bool isLook = options.scene != Options().scene;  // of a developer, beside the game
    std::optional<SoleGame> soleGame;
    if (!options.headless && !isLook && !(soleGame = SoleGame::Begin())) return 0;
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
        if (soleGame && soleGame->isCalled()) screen->Raise();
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
