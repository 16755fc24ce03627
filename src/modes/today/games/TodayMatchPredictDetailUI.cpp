#include "modes/today/games/TodayMatchPredictDetailUI.h"

#include <ranges>

#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "match/screens/autoplay/SimulationScoreBoardUI.h"
#include "modes/today/play/TodayMatchLineupPopupUI.h"
#include "modes/today/play/TodayModeMatch.h"
#include "modes/today/scene/TodayModeScene.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TodayGames.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(TodayMatchPredictDetailUI)
COMPONENT(TodayMatchPredictDetailUI::TeamInfo)
COMPONENT(TodayMatchPredictDetailScoreBoardUI)
POPUP(TodayMatchPredictDetailUI, 152, Popup::Page, 920, UIResc(14022))

using namespace Manage::Utility;

static Today::LivePredictionData& LiveGames() { return DataCenter::Inst::todayMgr->live; }

void TodayMatchPredictDetailUI::TeamInfo::Apply(const Today::TeamDetailInfo& detail, const Today::TeamInfo& club,
                                                float predictRate) {
    auto starter = std::ranges::find_if(detail.roster.todayModePlayers, &Today::TodayModePlayerData::isPitcher);
    const float ERA = starter == detail.roster.todayModePlayers.end() ? 0 : starter->liveRecord[+PlayerBaseRecord::ERA];
    unit_Team->Apply(detail.teamTID);
    auto card = PlayerTBL::GetData(club.startPitcherTID);  // its year is not the one of the club's numbers
    UIUtil::SetText(label_PitcherInfo, Texts::pitcherAndERA, GetPlayerNameText(club.startPitcherTID),
                    Format("{0:0.00}", ERA), card ? card->year : 0);
    UIUtil::SetText(label_WDL, Texts::placeAndRecordToday, detail.rank, detail.win, detail.draw, detail.lose);
    UIUtil::SetText(label_AVG, "{0:.000}", detail.AVG);
    UIUtil::SetText(label_ERA, "{0:0.00}", detail.ERA);
    UIUtil::SetText(label_PredictRate, "{0:0.00}%", predictRate * 100);
    UIUtil::SetSlider(slider_PredictGauge, predictRate);
    ApplyNearestRecords(detail, club.teamGroupID);
}

void TodayMatchPredictDetailUI::TeamInfo::ApplyNearestRecords(const Today::TeamDetailInfo& detail, int teamGroupTID) {
    auto game = detail.nearestRecords.begin();
    for (auto& sprite : sprite_NearestRecord) {
        const bool isThere = game != detail.nearestRecords.end();
        TodayModeUtility::SetWDLImage(sprite, isThere ? game++->second.GetWDLType(teamGroupTID) : 0);
    }
}

void TodayMatchPredictDetailUI::Open(const std::string& gameKey, Action<const std::string&> onPlay) {
    if (!LiveGames().matchMgr.Get(gameKey) || !LiveGames().matchDetailInfoMgr.Get(gameKey)) return;
    auto box = MainUI::Open<TodayMatchPredictDetailUI>(UI::TodayMatchPredictDetailUI);
    box->onPlay = std::move(onPlay);
    box->Apply(gameKey);
    LiveGames().lastOpenMatchGameKey.clear();
}

void TodayMatchPredictDetailUI::Close() { MainUI::InactiveUI(UI::TodayMatchPredictDetailUI); }

std::string TodayMatchPredictDetailUI::OpenGame() {
    auto box = MainUI::GetUI<TodayMatchPredictDetailUI>(UI::TodayMatchPredictDetailUI);
    return box && box->isActive() ? box->gameKey : "";
}

void TodayMatchPredictDetailUI::OnBackKey() {
    Close();
    LiveGames().lastOpenMatchGameKey.clear();  // he is done with it
}

void TodayMatchPredictDetailUI::OnClose() {
    Shuts();
    AppSound::PlayUISound(UIEffectSound::Cancel);
}

void TodayMatchPredictDetailUI::Apply(const std::string& key) {
    gameKey = key;
    auto& match = *LiveGames().matchMgr.Get(key);
    auto& detail = *LiveGames().matchDetailInfoMgr.Get(key);
    TodayModeUtility::SetMatchTime(label_MatchTime, match);
    away->Apply(detail.away, match.away, match.awayPredictRate());
    home->Apply(detail.home, match.home, match.homePredictRate());
    const bool isPredictable = DataCenter::Inst::todayMgr->state.currState == Today::LiveMatchStatus::Predictable;
    UIUtil::SetActive(predictStateGroup, isPredictable);
    UIUtil::SetActive(scoreBoardUI, !isPredictable);
    if (!isPredictable) scoreBoardUI->Apply(detail, match);
    ApplySimulation();
}

// Each game is simulated once a day. From then on its button tells how it went.
void TodayMatchPredictDetailUI::ApplySimulation() {
    auto* played = LiveGames().matchSimulationMgr.GetData(DataCenter::Inst::todayMgr->state.serverTime, gameKey);
    UIUtil::SetButtonEnabled(button_Simulation, !played);
    if (!played) return UIUtil::SetText(text_ButtonName, Texts::simulate);
    auto& match = *LiveGames().matchMgr.Get(gameKey);
    const int away = played->awayScore, home = played->homeScore;
    if (away == home) return UIUtil::SetText(text_ButtonName, Texts::simulatedDraw, away, home);
    const int winner = (away > home ? match.away : match.home).teamGroupID;
    UIUtil::SetText(text_ButtonName, Texts::simulatedAndWon, GetTeamGroupName(winner, false, true), away, home);
}

void TodayMatchPredictDetailUI::OnClickRosterList() {
    AppSound::PlayUISound(UIEffectSound::Select);
    TodayMatchLineupPopupUI::Open(gameKey);
}

void TodayMatchPredictDetailUI::OnClickPlay() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onPlay(gameKey);
    LiveGames().lastOpenMatchGameKey = gameKey;
}

void TodayMatchPredictDetailUI::OnClickSimulation() {
    AppSound::PlayUISound(UIEffectSound::Select);
    MessageBoxUI::Ask(Texts::askToSimulate, Bind(this, &TodayMatchPredictDetailUI::OnSimulation));
}

void TodayMatchPredictDetailUI::OnSimulation() {
    auto* detail = LiveGames().matchDetailInfoMgr.Get(gameKey);
    if (!detail || !TodayModeUtility::OnStartSimulation(*detail)) return;
    LiveGames().lastOpenMatchGameKey = gameKey;
    if (auto scene = AppScene::scene<TodayModeScene>()) scene->ChangeSubScene(TodayModeScene::SubScene::MatchResult);
}

void TodayMatchPredictDetailScoreBoardUI::Apply(const Today::MatchDetailInfo& detail, const Today::MatchInfo& match) {
    auto runsIn = [](const Today::TeamDetailInfo& team, int inning) {
        auto found = team.liveScore.find(inning);
        return found == team.liveScore.end() ? "-" : ToText(found->second);
    };
    for (int inning = 0; auto& column : items) {
        ++inning;
        column->Apply_REC(ToText(inning), runsIn(detail.away, inning), runsIn(detail.home, inning));
    }
    auto &away = detail.away.liveRHEB, &home = detail.home.liveRHEB;
    runs->Apply_REC("R", detail.away.liveTotalScore(), detail.home.liveTotalScore());
    hits->Apply_REC("H", away.hits, home.hits);
    errors->Apply_REC("E", away.errors, home.errors);
    ballFours->Apply_REC("B", away.ballfours, home.ballfours);
    const size_t awayPlayed = detail.away.liveScore.size(), homePlayed = detail.home.liveScore.size();
    const bool isBottom = homePlayed && homePlayed >= awayPlayed;
    UIUtil::SetText(text_Inning, Texts::inningAndHalf, int(std::max({awayPlayed, homePlayed, size_t(1)})),
                    GetString(isBottom ? Texts::bottomHalf : Texts::topHalf));
    if (match.isMatchEnd) UIUtil::SetText(text_Inning, Texts::gameOver);
    if (match.IsMatchCancel()) UIUtil::SetText(text_Inning, Texts::gameCalledOff);
    UIUtil::SetText(text_AwayTeamName, GetTeamNameFromTeamTID(detail.away.teamTID, false, true));
    UIUtil::SetText(text_HomeTeamName, GetTeamNameFromTeamTID(detail.home.teamTID, false, true));
}
