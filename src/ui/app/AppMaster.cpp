#include "ui/app/AppMaster.h"

#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "foundation/config/AppConfig.h"
#include "foundation/diagnostics/LogManager.h"
#include "foundation/settings/GameSetting.h"
#include "net/NetScreens.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/driver/App.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Touches.h"
#include "texts/Saves.h"
#include "ui/MainUI.h"
#include "ui/app/AppCrash.h"
#include "ui/app/AppScene.h"
#include "ui/app/ClosingBox.h"
#include "ui/boxes/SystemMessageBoxUI.h"

COMPONENT(g_AppManager)

namespace {
constexpr float backPause = 0.5f;  // seconds in which another back key doesn't count
Ref<g_AppManager> m_appMgr;
const bool hasSound =
    AppData::Add("AppSound", {[] { AppSound::Initialize(AppMaster::appMgr().object()); }, AppSound::Destroy});
}  // namespace

bool (*AppMaster::takesBackKeyFirst)() = nullptr;

bool g_AppManager::isBackKeyTaken() {
    if (!Touches::wasKeyPressed("Escape")) return false;
    if (AppMaster::takesBackKeyFirst && AppMaster::takesBackKeyFirst()) return true;
    if (Clock::UnscaledTime() > backTime + backPause) {
        backTime = float(Clock::UnscaledTime());
        AppMaster::OnBack();
    }
    return false;
}

void g_AppManager::OnFrame() {
    if (Touches::wasKeyPressed("F11")) GameSetting::SetFullScreen(GameSetting::UseGameResolution);
    if (!isBackKeyTaken()) AppData::Update();
}

void g_AppManager::OnStep() { AppData::FixedStep(); }

void g_AppManager::OnRemoved() {
    MainUI::CleanUIs();
    AppData::Destroy();
}

g_AppManager& AppMaster::appMgr() {
    if (!m_appMgr) m_appMgr = Stage::Create("[App]", &Stage::Kept()).Add<g_AppManager>();
    return *m_appMgr;
}

void AppMaster::Initialize() {
    LogManager::Inst();  // from here on the log can be read in the game
    GameSetting::Initialize();
    AppConfig::Setting();
    AppString::Initialize();
    Stage::mayClose = ClosingBox::MayClose;
    NetScreens::lost = [](auto& text) {
        if (App::options().join.empty()) return void(SystemMessageBoxUI::Open(text, AppCrash::RestartGame));
        SystemMessageBoxUI::Open({.msg = AppString::GetString(Texts::friendsGameIsGone),
                                  .onOk = AppCrash::RestartGame,
                                  .ok = AppString::GetString(Texts::tryAgain)});
    };
    appMgr();
}

bool AppMaster::OnBack() {
    auto scene = AppScene::scene();
    if (MainUI::Shuts() || (scene && scene->OnBack()))
        AppSound::PlayUISound(UIEffectSound::Cancel);
    else
        AppSound::PlayRandomBGM();  // no scene leads back to another by itself
    return true;
}
