#include "club/season/autoplay/MyClubSeasonAutoTool.h"

#include "cards/utility/TextUtility.h"
#include "club/season/autoplay/MyClubSeasonAutoPlayUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "foundation/settings/GameSetting.h"
#include "runtime/object/Reflect.h"
#include "texts/AutoPlay.h"
#include "ui/app/AppScene.h"
#include "ui/app/Moment.h"
#include "ui/boxes/MessageBoxUI.h"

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

void MyClubSeasonAutoTool::OnFrame() {
    AutoPlayer& player = AutoPlayer::Inst();
    if (!player.isPlaying()) return;
    const bool hasTurnedAway = !GameSetting::IsAutoPlaying;  // to a friend who has invited him
    if (hasTurnedAway || !Moment::isForAutoPlay()) return player.Stop();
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

void MyClubSeasonAutoTool::OnLOG(MyClub::Auto::Step, std::string_view logInfo) {
    constexpr float moment = 2;
    MessageBoxData box{
        .msg = std::string(logInfo), .title = Manage::Utility::GetString(Texts::autoPlay), .delayTime = moment};
    run.Tell(box);
    MessageBoxUI::Open(std::move(box));
}
