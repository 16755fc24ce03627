#include "club/season/flow/MyClubSeasonLoadScene.h"

#include "club/scene/MyClubScene.h"
#include "club/season/flow/MyClubSeasonLoadingUI.h"
#include "club/season/flow/SeasonFlow.h"
#include "club/season/hub/MyClubSeasonMatchMainScene.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "protocol/season/PostSeason.h"
#include "protocol/season/SeasonInfo.h"
#include "texts/SeasonHub.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr, MyClub::Utility::seasonMgr;

SUB_SCENE(SeasonLoad, MyClubSeasonLoadScene)

static void GiveUp() {
    MessageBoxUI::Open(MsgType::Ok, Texts::seasonCannotBeLoaded);
    Leave();
}

// Who has gone off between a reward and the next stage finds the service further than the game.
static bool isBehindService() {
    return seasonMgr().isLoadComplete() && scheduleMgr().scheduleInfo.nextSeriesType != scheduleMgr().seriesType();
}

void MyClubSeasonLoadScene::Enter() {
    MyClubSubScene::Enter();
    if (isBehindService() || seasonMgr().loadState == SeasonLoadState::Failed) seasonMgr().CleanUp();
    loadingUI = MyClubSeasonLoadingUI::Open(sceneUI());
    isUseTimer = seasonMgr().createState == SeasonCreateState::NowCreate;
    OnLoad();
}

void MyClubSeasonLoadScene::Exit() {
    if (loadingUI) loadingUI->Exit();
    loadingUI = {};
    isTimerActive = false;
    pageAsked = Type::None;
}

void MyClubSeasonLoadScene::NextLoad() {
    if (!isUseTimer) return OnLoad();
    isTimerActive = true;
    exTimer.ActiveRealSeconds(1);
}

void MyClubSeasonLoadScene::Execute() {
    if (!isTimerActive || !exTimer.isExpire()) return;
    isTimerActive = false;
    OnLoad();
}

void MyClubSeasonLoadScene::OnLoad() {
    using namespace Net::GProtocol;
    using enum SeasonLoadState;
    auto& season = seasonMgr();
    if (season.loadState != PlayInfo && !season.isCreate()) return scene.ChangeSubScene(Type::SeasonStart, true);
    RefreshMessage();
    switch (season.loadState) {
        case PlayInfo: OnSend_R_SEASON_PLAY_INFO(); break;
        case BaseInfo:
            season.scheduleMgr.CleanUp();
            OnSend_R_SEASON_INFO();
            break;
        case TeamInfo: OnSend_R_SEASON_INFO_TEAM(); break;
        case Record: OnSend_R_SEASON_INFO_RECORD(); break;
        case Schedule: return LoadSchedule();
        case MatchInfo: OnSend_R_SEASON_INFO_ROUND(); break;
        case Complete: return HandOver();
        case Ending: OnSend_R_SEASON_END(); break;
        case Failed: return GiveUp();
    }
}

void MyClubSeasonLoadScene::RefreshMessage() {
    constexpr int messages[] = {Texts::openingSeasonsBooks, Texts::openingSeasonsBooks, Texts::clubsAreArriving,
                                Texts::readingRecords,      Texts::layingOutSchedule,   Texts::layingOutSchedule,
                                Texts::seasonGoesOn};  // by state
    if (auto state = seasonMgr().loadState; state <= SeasonLoadState::Complete) loadingUI->SetMessage(messages[+state]);
}

void MyClubSeasonLoadScene::LoadSchedule() {
    const SeriesType stage = scheduleMgr().seriesType();
    if (stage == SeriesType::None || stage > SeriesType::SeriesResult) return GiveUp();
    if (stage >= SeriesType::PostSeason_C) return void(Net::GProtocol::OnSend_R_SEASON_POSTSEASON_INFO());
    seasonMgr().loadState = SeasonLoadState::MatchInfo;
    NextLoad();
}

void MyClubSeasonLoadScene::HandOver() {
    const Type page = pageAsked;
    loadingUI->SetDone(true);
    seasonMgr().createState = SeasonCreateState::WasCreated;
    const NextRound next = scheduleMgr().OnNextRound(false);
    if (next == NextRound::None) return GiveUp();
    scene.ChangeSeasonScene(next);
    if (auto hub = MyClubScene::Current<MyClubSeasonMatchMainScene>(); hub && page != Type::None)
        hub->OnMoveSubScene(page);
}
