#include "runtime/driver/App.h"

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
#include "runtime/driver/WindowEvents.h"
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
WindowEvents events;
bool isFullScreen = false;  // as the settings last asked for it
double fieldDrawnAt = 0;    // in real time
double slowness = 0;        // seconds that each picture takes longer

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
    return wasAnswer = std::exchange(events.isTouched, false) && !wasAnswer && MayFieldBeOld();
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

// Before the first scene.
void Open() {
    Log::ToFile(Folders::Data() + "/GameLog.txt");
    if (chosen.seed) Random::SeedAll(*chosen.seed);
    if (chosen.headless)
        Clock::DriveByFrames(Clock::UtcNow());
    else
        OpenWindow(false);
    if (chosen.date)
        Clock::SetUtcNow(DateTime::FromUnix(*chosen.date));
    else if (!chosen.driveFile.empty())
        Clock::SetUtcNow(Driver::FirstDate().toUtc());
    if (!chosen.headless) ReadLate::Listen(), Mixer::Open();
}

void RunFrame(std::chrono::steady_clock::time_point& last) {
    const auto now = std::chrono::steady_clock::now();
    const double seconds = std::chrono::duration<double>(now - last).count();
    last = now;
    Stage::Frame(seconds * chosen.speed.value_or(1));
    Mixer::Pass(Clock::UnscaledDelta());
    KeyValueStore::Settings().SaveChanges();
    Touches::BeginFrame();
    if (chosen.headless) Pending::Wait();
    if (!chosen.headless) WaitForFrame(last, std::max(Device::TargetFps(), 10));
    // Who plays somebody else must not be far ahead of him.
    if (chosen.headless && chosen.speed) WaitForFrame(last, *chosen.speed / Clock::UnscaledDelta());
}

void Close() {
    Stage::onQuit()();
    Stage::Clear();
    Mixer::Close();
    renderer = nullptr;
    screen = nullptr;
}
}  // namespace

const Options& App::options() { return chosen; }
Window* App::window() { return chosen.headless ? nullptr : screen.get(); }

void App::Present() {
    if (chosen.headless) {
        Screen::Update();
        return Seen::PictureShown(Clock::RealTime() + slowness);
    }
    FollowSettings();
    keptWindow.Follow(*screen);
    if (screen->isMinimized()) return;
    const bool isLost = std::exchange(events.isPictureLost, false), isNewPage = HasNewPage() || isLost;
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
    Open();
    Stage::present = Present;
    Stage::Load(firstScene);
    std::unique_ptr<Driver> driver;
    if (!options.driveFile.empty()) driver = std::make_unique<Driver>(options.driveFile);

    auto last = std::chrono::steady_clock::now();
    while (!Stage::isQuitting()) {
        if (!options.headless) events.Read(*screen);
        if (soleGame && soleGame->isCalled()) screen->Raise();
        if (driver && !driver->Next()) break;
        RunFrame(last);
    }
    bool held = !driver || driver->Finish();
    Close();
    return held ? 0 : 1;
}
