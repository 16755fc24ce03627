// Where the season goes once the service has answered. The readers have put the answer into the season by then.
#include "club/scene/MyClubLoadScene.h"
#include "club/scene/MyClubScene.h"
#include "club/season/flow/MyClubSeasonLoadScene.h"
#include "club/season/flow/SeasonFlow.h"
#include "club/season/hub/MyClubSeasonMatchMainScene.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "match/missions/PlayMissionPresenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/AllStarPackets.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "protocol/packets/SeasonPackets.h"
#include "protocol/season/PostSeason.h"
#include "protocol/season/SeasonInfo.h"
#include "protocol/season/SeasonMatch.h"
#include "texts/TranslatedString.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace MyClub::Season;
using namespace Net::GProtocol;
using DataGlobalProtocol::OrShowFailure;
using Mission::Play::ContentsType;
using MyClub::Utility::scheduleMgr, MyClub::Utility::seasonMgr;
using Net::Result;
using Place = MyClubSubScene::Type;

namespace {
Ref<MyClubScene> Club() { return AppScene::scene<MyClubScene>(); }
bool IsAt(Place place) { return Club() && Club()->currentType() == place; }
auto Loading() { return MyClubScene::Current<MyClubSeasonLoadScene>(); }

void GoTo(Place place) {
    if (Club()) Club()->ChangeSubScene(place);
}

// The loading screen has no way out of its own.
Result LoadOn(const Result& slice) {
    if (auto load = Loading()) slice.isOK() ? load->NextLoad() : Leave();
    return OrShowFailure(slice);
}

// For slices that are asked for outside the load too: their readers leave its state alone.
Result LoadOn(const Result& slice, SeasonLoadState next) {
    if (slice.isOK()) seasonMgr().loadState = next;
    return LoadOn(slice);
}

// These come where no button is left to try again with.
Result GoToNextRound(const Result& result, bool isReset) {
    if (Club()) result.isOK() ? Club()->ChangeSeasonScene(scheduleMgr().OnNextRound(isReset)) : Leave();
    return OrShowFailure(result);
}

void OnMayPlay(const Result& result) {
    if (!Club()) return;
    if (!result.isOK()) return void(MessageBoxUI::Open(MsgType::Ok, Texts::gamesAreClosed));
    if (auto hub = MyClubScene::Current<MyClubSeasonMatchMainScene>())
        scheduleMgr().scheduleInfo.isMatchPlaying() ? hub->MatchContinue() : hub->MatchStart();
}

void OnMatchStarted(const Result& result) {
    if (!Club()) return;
    if (isMatchOpen(result)) return void(OnSend_R_SEASON_MATCH_CONTINUE());
    if (!OrShowFailure(result).isOK()) return;
    if (!scheduleMgr().isPlayAllStar())
        PlayMissionPresenter::FillMissions(ContentsType::MyClubSeason, {Mission::Play::MissionType::Team});
    Club()->OnMatchStart();
}

void OnMatchResumed(const Result& result) {
    if (!Club() || isMatchTold(result)) return;
    if (isMatchOver(result)) return GoTo(Place::SeasonMatchFinish);
    if (OrShowFailure(result).isOK()) Club()->OnMatchStart();
}

// The round counts here only once it has counted in the service.
void OnMatchBooked(const Result& result) {
    if (!IsAt(Place::SeasonMatchFinish)) return;
    if (!OrShowFailure(result).isOK()) return Reload();
    scheduleMgr().ApplyRoundResult();
    GoTo(Place::SeasonMatchResult);
    PlayMissionPresenter::EndMatch(ContentsType::MyClubSeason);
}

void OnAllStarsBooked(const Result& result) {
    if (!IsAt(Place::SeasonMatchFinish)) return;
    if (!OrShowFailure(result).isOK()) return Reload();
    scheduleMgr().ApplyRoundResult();
    GoTo(Place::SeasonMatchResult);
}

const bool listens = [] {
    using DataGlobalProtocol::Received;
    using namespace Net;
    Received(A_SEASON_ACTION_PLAY::id).Add(OnMayPlay);
    Received(A_SEASON_HIGHLIGHT_PLAY::id).Add(OnMayPlay);
    Received(A_SEASON_MATCH_START::id).Add(OnMatchStarted);
    Received(A_SEASON_MATCH_CONTINUE::id).Add(OnMatchResumed);
    Received(A_SEASON_MATCH_END::id).Add(OnMatchBooked);
    Received(A_SEASON_ALLSTAR_START::id).Add(OnMatchStarted);
    Received(A_SEASON_ALLSTAR_END::id).Add(OnAllStarsBooked);
    return true;
}();
}  // namespace

RECEIVE(A_SEASON_PLAY_INFO) {
    auto result = OnRecv_A_SEASON_PLAY_INFO(packet);
    if (Loading()) return LoadOn(result);
    if (!result.isOK()) return OrShowFailure(result);
    if (auto clubLoad = MyClubScene::Current<MyClubLoadScene>())
        clubLoad->NextLoad();
    else
        MyClubScene::RefreshSubScene(Place::SeasonStart);
    return result;
}

RECEIVE(A_SEASON_INFO) {
    auto result = OnRecv_A_SEASON_INFO(packet);
    if (!isNoSeason(result)) return LoadOn(result);
    seasonMgr().CleanUp();
    if (Loading()) GoTo(Place::SeasonStart);
    return result;
}

RECEIVE(A_SEASON_INFO_TEAM) { return LoadOn(OnRecv_A_SEASON_INFO_TEAM(packet)); }
RECEIVE(A_SEASON_INFO_RECORD) { return LoadOn(OnRecv_A_SEASON_INFO_RECORD(packet)); }

RECEIVE(A_SEASON_INFO_ROUND) {
    auto result = OnRecv_A_SEASON_INFO_ROUND(packet);
    if (Loading()) return LoadOn(result, SeasonLoadState::Complete);
    if (result.isOK()) GoTo(Place::SeasonInfo);
    return OrShowFailure(result);
}

RECEIVE(A_SEASON_START) {
    auto result = OnRecv_A_SEASON_START(packet);
    if (result.isOK()) GoTo(Place::SeasonLoad);
    return OrShowFailure(result);
}

RECEIVE(A_SEASON_DESTROY) {
    auto result = OnRecv_A_SEASON_DESTROY(packet);
    if (!result.isOK()) return OrShowFailure(result);
    GoTo(Place::SeasonStart);
    PlayMissionPresenter::ResetMissions(ContentsType::MyClubSeason);
    return result;
}

RECEIVE(A_SEASON_POSTSEASON_INFO) {
    auto result = OnRecv_A_SEASON_POSTSEASON_INFO(packet);
    return Loading() ? LoadOn(result, SeasonLoadState::MatchInfo) : GoToNextRound(result, false);
}

RECEIVE(A_SEASON_POSTSEASON_SIMULATION) { return GoToNextRound(OnRecv_A_SEASON_POSTSEASON_SIMULATION(packet), true); }

RECEIVE(E_SEASON_POSTSEASON_SERVER_SIMULATION_END) {
    auto result = OnRecv_E_SEASON_POSTSEASON_SERVER_SIMULATION_END(packet);
    if (result.isOK()) MessageBoxUI::Open(MsgType::Ok, Texts::seriesPlayedOut);
    return OrShowFailure(result);
}

RECEIVE(A_SEASON_POSTSEASON_MATCH_START) {
    auto result = OnRecv_A_SEASON_POSTSEASON_MATCH_START(packet);
    OnMatchStarted(result);
    return result;
}

RECEIVE(A_SEASON_POSTSEASON_MATCH_END) {
    auto result = OnRecv_A_SEASON_POSTSEASON_MATCH_END(packet);
    OnMatchBooked(result);
    return result;
}
