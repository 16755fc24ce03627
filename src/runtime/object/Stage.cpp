#include "runtime/object/Stage.h"

#include "runtime/asset/Assets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/object/CallList.h"
#include "runtime/object/Clone.h"
#include "runtime/object/DelayedCalls.h"
#include "runtime/object/Guard.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Signal.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Tween.h"

std::function<void()> Stage::present;
std::function<bool()> Stage::mayClose;

namespace {
struct State {
    SceneObject top;
    Ref<SceneObject> kept, scene;
    std::string sceneName, wantedScene;
    std::shared_ptr<SceneLoad> load;
    bool quitting = false;
    Event<bool> paused;
    Event<> minimized, quit;
};
State& Now() {
    static auto* state = new State;
    return *state;
}
}  // namespace

SceneObject& Stage::Kept() {
    State& now = Now();
    if (!now.kept) {
        now.top.awake_ = true;
        now.kept = &now.top.Adopt(std::make_unique<SceneObject>("Kept"));
        Lifecycle::Wake(*now.kept);
    }
    return *now.kept;
}

SceneObject& Stage::Scene() {
    State& now = Now();
    Kept();
    if (!now.scene) {
        now.scene = &now.top.Adopt(std::make_unique<SceneObject>(now.sceneName));
        Lifecycle::Wake(*now.scene);
    }
    return *now.scene;
}

void Stage::Keep(SceneObject& object) { object.SetParent(&Kept(), true); }

SceneObject& Stage::Create(std::string name, SceneObject* parent) {
    SceneObject& object = (parent ? *parent : Scene()).Adopt(std::make_unique<SceneObject>(std::move(name)));
    if (object.parent()->isShown()) Lifecycle::Wake(object);
    return object;
}

SceneObject& Stage::Clone(const SceneObject& from, SceneObject* parent) {
    SceneObject& object = (parent ? *parent : Scene()).Adopt(CloneTree(from));
    object.name += "(Clone)";
    if (object.parent()->isShown()) Lifecycle::Wake(object);
    return object;
}

Ref<SceneObject> Stage::Find(std::string_view name) {
    if (auto found = Scene().FindBelow(name)) return found;
    return Kept().FindBelow(name);
}

std::shared_ptr<const SceneLoad> Stage::Load(std::string name) {
    State& now = Now();
    if (now.load) {
        now.load->error = "another scene was asked for: " + name;
        now.load->isDone = true;
    }
    now.load = std::make_shared<SceneLoad>();
    now.wantedScene = std::move(name);
    return now.load;
}

const std::string& Stage::SceneName() { return Now().sceneName; }

void Stage::ChangeScene() {
    State& now = Now();
    if (!now.load) return;
    auto load = std::exchange(now.load, nullptr);
    auto scene = Template::Load("scenes/" + now.wantedScene);
    if (!scene) {
        load->error = "there is no scene " + now.wantedScene;
        Log::Error(load->error);
    } else {
        if (now.scene) Lifecycle::Remove(*now.scene);
        Lifecycle::FreeRemoved();
        now.sceneName = now.wantedScene;
        Clock::SceneChanged();
        now.scene = &now.top.Adopt(CloneTree(scene->root()));
        Lifecycle::Wake(*now.scene);
        Lifecycle::RunStarts();
        Assets::FreeUnused();  // what both scenes show was kept
    }
    load->isDone = true;
}

void Stage::Frame(double realSeconds) {
    Clock::BeginFrame(realSeconds);
    while (Clock::BeginStep()) {
        Lifecycle::RunStarts();
        CallList::Run(Call::Step);
    }
    Signal::TellAll();  // packets have come in the steps; rows that are made now are started before they are drawn
    Lifecycle::RunStarts();
    CallList::Run(Call::Frame);
    DelayedCalls::RunDue();
    Routines::RunFrame();
    Tween::RunFrame();
    CallList::Run(Call::LateFrame);
    if (present) Guarded("the screen", "drawing", present);
    Lifecycle::FreeRemoved();
    Guarded("the stage", "changing the scene", ChangeScene);
}

const Event<bool>& Stage::onPaused() { return Now().paused; }
const Event<>& Stage::onMinimized() { return Now().minimized; }
const Event<>& Stage::onQuit() { return Now().quit; }
void Stage::Close() {
    if (!mayClose || mayClose()) Quit();
}
bool Stage::isQuitting() { return Now().quitting; }
void Stage::Quit() { Now().quitting = true; }

void Stage::Clear() {
    State& now = Now();
    if (now.scene) Lifecycle::Remove(*now.scene);
    if (now.kept) Lifecycle::Remove(*now.kept);
    Lifecycle::FreeRemoved();
    now.sceneName.clear();
    now.load = nullptr;
    now.quitting = false;
}
