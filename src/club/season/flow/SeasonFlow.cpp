#include "club/season/flow/SeasonFlow.h"

#include "club/scene/MyClubScene.h"
#include "facts/match/DataManager.h"
#include "facts/match/GameData.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/events/HRDerby.h"
#include "foundation/app/DataCenter.h"
#include "match/scene/GamePlayScene.h"
#include "match/screens/GameLoadingPageUI.h"
#include "protocol/season/AllStarGame.h"
#include "protocol/season/Derby.h"
#include "protocol/season/PostSeason.h"
#include "protocol/season/SeasonMatch.h"

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr, MyClub::Utility::seasonMgr;
using Place = MyClubSubScene::Type;

namespace {
void ForgetAndGoTo(Place place) {
    seasonMgr().CleanUp();
    if (auto scene = AppScene::scene<MyClubScene>()) scene->ChangeSubScene(place, true);
}

// Who leaves a duel before its end begins it anew. It stays laid out, for he may ask to leave twice.
void ComeBackFromDuel(bool isEnded) {
    Match::HRDerbyRound& duel = *scheduleMgr().matchDataMgr->hrDerby->GetPlayerRound();
    if (!isEnded) duel.awayPlayer->Reset(), duel.homePlayer->Reset();
    duel.isPlaying = isEnded;
    AppScene::Load(SceneType::MyClubScene, +Place::SeasonMatchMain, true);
}

void ComeBackFromMatch(Match::GameSubMode subMode, bool isEnded) {
    if (subMode == Match::GameSubMode::MyClub_Season && scheduleMgr().matchDataMgr->hrDerby)
        return ComeBackFromDuel(isEnded);
    Place place = isEnded ? Place::VersusMatchResult : Place::MainMenu;
    if (subMode == Match::GameSubMode::MyClub_Season) {
        place = isEnded ? Place::SeasonMatchFinish : Place::SeasonMatchMain;
        if (isEnded) scheduleMgr().scheduleInfo.matchState = MatchState::Finish;
    }
    AppScene::Load(SceneType::MyClubScene, +place, true);
}
const bool hasWayBack = GamePlayScene::AddWayBack(Match::GameMode::MyClub, ComeBackFromMatch);
}  // namespace

Net::Result MyClub::Season::SendMatchStart(Match::PlayType playType, Match::PlayStyle playStyle, int ticketUID,
                                           bool isSkip) {
    using namespace Net::GProtocol;
    if (scheduleMgr().isPlayAllStar()) return OnSend_R_SEASON_ALLSTAR_START(playType, playStyle, isSkip);
    return scheduleMgr().scheduleInfo.isPennantRace()
               ? OnSend_R_SEASON_MATCH_START(playType, playStyle, ticketUID, isSkip)
               : OnSend_R_SEASON_POSTSEASON_MATCH_START(playType, playStyle, ticketUID, isSkip);
}

void MyClub::Season::StepUpInDerby() {
    auto& league = scheduleMgr();
    if (!league.ApplyHomerunDerby()) return Reload();
    league.matchDataMgr->reportEnd = [] { Net::GProtocol::OnSend_R_SEASON_HRDERBY_RESULT(); };
    GameData::OnMatchMode(league.matchDataMgr, Match::GameMode::MyClub, Match::GameSubMode::MyClub_Season);
    GameLoadingPageUI::Open();
    AppScene::Load(SceneType::GamePlayScene);
}

void MyClub::Season::Reload() { ForgetAndGoTo(Place::SeasonLoad); }
void MyClub::Season::Leave() { ForgetAndGoTo(Place::MainMenu); }

void MyClubScene::ChangeSeasonScene(NextRound next) {
    switch (next) {
        case NextRound::GoToMain: return ChangeSubScene(Place::SeasonMatchMain, true);
        case NextRound::GoToFinish: return ChangeSubScene(Place::SeasonFinish, true);
        case NextRound::GoToSimulation: return ChangeSubScene(Place::SeasonMatchSimul, true);
        case NextRound::GoToPostSeason: return void(Net::GProtocol::OnSend_R_SEASON_POSTSEASON_INFO());
        case NextRound::None: return;
    }
}

void MyClubScene::OnMatchStart() {
    auto& league = scheduleMgr();
    league.scheduleInfo.matchState = MatchState::Playing;
    GameData::OnMatchMode(league.matchDataMgr, Match::GameMode::MyClub, Match::GameSubMode::MyClub_Season);
    league.matchDataMgr->moduleType = MyClub::Utility::GetModuleType(league.playType());
    if (league.isQuickPlay()) return ChangeSubScene(Place::SeasonMatchQuick);
    GameLoadingPageUI::Open();
    AppScene::Load(SceneType::GamePlayScene);
}
