#include "club/season/autoplay/MyClubSeasonAutoTool.h"

#include "cards/utility/TextUtility.h"
#include "club/scene/MyClubScene.h"
#include "club/season/autoplay/MyClubSeasonAutoPlayUI.h"
#include "club/season/finale/SeriesCeremony.h"
#include "club/season/flow/MyClubSeasonMatchResultScene.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Reflect.h"
#include "texts/AutoPlay.h"
#include "texts/MatchMenu.h"
#include "ui/MainUI.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/reward/RewardEffectBoxUI.h"

COMPONENT(MyClubSeasonAutoTool)

using MyClub::AutoPlayer;

MyClubSeasonAutoTool& MyClubSeasonAutoTool::Active() {
    if (!gcAuto)
        gcAuto = Stage::Create("[[_MYCLUB_SEASON_AUTO_TOOL_]]", &Stage::Kept()).GetOrAdd<MyClubSeasonAutoTool>();
    return *gcAuto;
}

bool MyClubSeasonAutoTool::AutoPlaying(int maxCount) {
    constexpr int neverDue = 99;
    auto& schedule = MyClub::Utility::scheduleMgr();
    if (!schedule.isValid()) return false;
    MyClubSeasonAutoTool& tool = Active();
    MyClub::Auto::Config& config = tool.autoConfig;
    if (!tool.isTesting) config = {.playType = schedule.playType(), .maxPlayCount = maxCount, .timeScale = 1};
    config.seriesType = schedule.seriesType();
    if (!config.isPlayAllStar) schedule.scheduleInfo.allStarIndex = neverDue;
    if (!config.isPlayHRDerby) schedule.scheduleInfo.hrDerbyIndex = neverDue;
    AutoPlayer::Inst().Play(config, &tool);
    return true;
}

// Whatever the player is told or asked ends the run: he couldn't answer through its screen.
void MyClubSeasonAutoTool::OnFrame() {
    AutoPlayer& player = AutoPlayer::Inst();
    if (!player.isPlaying()) return;
    if (MainUI::IsActiveUI(UI::MessageBox) || MainUI::IsActiveUI(UI::SystemMessageBox)) return player.Stop();
    MyClubSeasonAutoPlayUI::SetIngame(AppScene::sceneType() == SceneType::GamePlayScene);
    player.Update();
}

void MyClubSeasonAutoTool::OnRemoved() { AutoPlayer::Inst().Stop(); }

void MyClubSeasonAutoTool::OnActiveUI(int playCount, int maxCount, Action<> onBreak) {
    run.Begin();
    MyClubSeasonAutoPlayUI::Active({playCount, maxCount, std::move(onBreak)});
}

void MyClubSeasonAutoTool::OnRefreshUI(int playCount, int maxCount) {
    MyClubSeasonAutoPlayUI::Active({playCount, maxCount, MyClubSeasonAutoPlayUI::GetSetInfo().onBreakAction});
}

void MyClubSeasonAutoTool::OnBreakUI() { MyClubSeasonAutoPlayUI::Close(); }

// Whoever has played out a series sees the score for a moment, and then how it has come out: that says enough.
void MyClubSeasonAutoTool::OnLOG(MyClub::Auto::Step step, std::string_view logInfo) {
    constexpr float moment = 2;
    if (isStageOver() && MyClub::Season::IsSeriesDecided(autoConfig.seriesType))
        return CallLater(&MyClubSeasonAutoTool::GoOnUnlessHeHas, moment);
    MessageBoxData box{.msg = std::string(logInfo),
                       .onMessage = Bind(this, [this](MsgID) { GoOn(); }),
                       .title = Manage::Utility::GetString(Texts::autoPlay),
                       .delayTime = moment};
    run.Tell(box);
    if (step == MyClub::Auto::Step::RoundCheck) OfferToLetItRun(box);
    MessageBoxUI::Open(std::move(box));
}

// The run has stopped before a game that the player may want for himself. One click, and it goes on with that game.
void MyClubSeasonAutoTool::OfferToLetItRun(MessageBoxData& box) {
    const int gamesLeft = autoConfig.maxPlayCount - AutoPlayer::Inst().curPlayCount() + 1;
    if (gamesLeft < 1 || !MyClub::Utility::scheduleMgr().mayDecideSeries()) return;
    box.msgType = MsgType::OkAction;
    box.ok = Manage::Utility::GetString(Texts::playDecider);
    box.action = Manage::Utility::GetString(Texts::letItRun);
    box.onMessage = Bind(this, [this, gamesLeft](MsgID answer) {
        if (answer != MsgID::Action) return GoOn();
        RewardEffectBoxUI::TellNewLevels(Bind(this, [gamesLeft] { AutoPlaying(gamesLeft); }));
    });
}

bool MyClubSeasonAutoTool::isStageOver() const {
    return autoConfig.seriesType < MyClub::Utility::scheduleMgr().seriesType();
}

void MyClubSeasonAutoTool::GoOnUnlessHeHas() {
    auto result = MyClubScene::Current<MyClubSeasonMatchResultScene>();
    if (!RewardEffectBoxUI::IsActive() && !(result && result->isEndPage())) GoOn();
}

// One thing after the other: the levels of the run, then what follows the last result of a stage.
void MyClubSeasonAutoTool::GoOn() {
    RewardEffectBoxUI::TellNewLevels(Bind(this, [this] {
        auto result = MyClubScene::Current<MyClubSeasonMatchResultScene>();
        if (result && isStageOver()) result->OnNextMatch();
    }));
}
