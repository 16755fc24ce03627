// Pauses and substitutions, and what the two games and the match server tell each other between turns.
#include "account/UserPlayPattern.h"
#include "facts/match/FlowTables.h"
#include "facts/match/GameSituation.h"
#include "match/data/Team.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/rulings/Cues.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/GameRecorder.h"
#include "match/reports/InGameReports.h"
#include "match/rules/GameAct.h"
#include "net/Request.h"
#include "protocol/match/KeptMatch.h"
#include "protocol/packets/MatchStepPackets.h"
#include "protocol/quickmatch/MatchReport.h"

namespace Match {
namespace {
using ActState::Game, ActState::Info, ActState::Tell;

bool& PauseOf(const Team& side) { return side.isMyTeam() ? Info().isMyPause : Info().isOtherPause; }
bool IsControlledHere(const Team& side) { return side.isControl() || side.isAI(); }
Team& SideOf(bool isAway) { return isAway ? *Game().awayTeam : *Game().homeTeam; }

bool HasChangesToShow() {
    const Change& desk = Game().gameAct->change;
    return !desk.offenseTeamChangeList.empty() || !desk.defenseTeamChangeList.empty();
}

void ReportChangeSeen() { Instance::matchProtocol->OnSend_N_MATCH_STATUS(MatchStatus::ChangePlayerComplete); }

// What the two disagree on costs a pause, and nobody gets one back.
void CountPauses(Team& side, int left) {
    if (left != side.pauseCount) side.pauseCount = std::max(std::min(left, side.pauseCount - 1), 0);
}

void OnPause(const Net::E_MATCH_PAUSE& told) {
    CountPauses(*Game().homeTeam, told.homePauses);
    CountPauses(*Game().awayTeam, told.awayPauses);
    PauseOf(*Game().homeTeam) = told.isHome;
    PauseOf(*Game().awayTeam) = told.isAway;
    if ((!told.isHome && !told.isAway) || Game().GetGameState() == GameStateType::Pause) return;
    Info().changePlayerTime = float(IngameCommonTBL::GetData(IngameCommonData::VsUser_SubstituteTime));
    ActState::Sound(EffectSoundType::CallTime);
    Game().SetGameState(GameStateType::Pause, true);
}

void MakeChanges(Team& side, const std::vector<Net::MATCH_CHANGE>& told) {
    std::vector<ChangeData> changes;
    for (auto& change : told) changes.push_back({change.inCardTID, change.outCardTID});
    if (side.isMyTeam()) Info().isMyPause = false;
    Game().gameAct->change.ChangePlayer(side, changes, Change::CardsOnBase());
}

// Who is still loading finds everybody in his place when he comes.
void RebuildField() {
    Game().playerMgr->CreatePitcher();
    Game().playerMgr->CreateBatter();
    Game().playerMgr->CreateDefender();
    Tell(DEFENSE_EVENT_TYPE::Setup);
    Game().gameAct->change.Clear();
}

void LeavePause(const Team& side) {
    Instance::isPaused = false;
    const bool isInPause = Game().GetGameState() == GameStateType::Pause;  // also who was thought to have gone
    if (Game().myTeam().matchPlayerState < MatchPlayerStatus::Play && !isInPause) return RebuildField();
    PauseOf(side) = false;
    if (Game().GetGameState() == GameStateType::ChangePlayer) return;  // both sides had paused
    if (HasChangesToShow())
        Game().SetGameState(GameStateType::ChangePlayer);
    else if (IsControlledHere(side) || Game().curModuleType() == PlayModuleType::NetPlay)
        ReportChangeSeen();
    Game().gameAct->change.manager.Clear();
}

void OnPlayerChange(const Net::E_MATCH_PLAYER_CHANGE& told) {
    Team& side = SideOf(told.isAway);
    if (told.type == told.Nothing) return;
    if (told.type == told.Over) return LeavePause(side);
    if (told.type == told.List) MakeChanges(side, told.changes);
    if (IsControlledHere(side)) Instance::matchProtocol->OnSend_N_MATCH_PAUSE(false, told.isAway, false);
}

int SlotOf(uint8_t told) { return told == Net::MATCH_PLACES::none ? -1 : told; }

void OnTeamAdjust(const Net::E_MATCH_TEAM_ADJUST& told) {
    Team& side = SideOf(!told.isHome);
    std::vector<Player*> moved;
    for (auto& [cardTID, places] : told.players) {
        Player* player = side.FindPlayer(cardTID);
        if (!player) continue;
        PlayerBase& card = *player->playerBase;
        card.pitcherPosition = PlayerPosition(places.pitcherPosition);
        card.pitcherIndex = SlotOf(places.pitcherSlot);
        card.batterPosition = PlayerPosition(places.batterPosition);
        card.batterIndex = SlotOf(places.batterSlot);
        moved.push_back(player);
    }
    side.MoveToCardPlaces(moved);
    for (auto& change : told.changes) side.ChangePlayer(change.outCardTID, change.inCardTID);
    if (HasChangesToShow())
        Game().SetGameState(GameStateType::ChangePlayer, true);
    else if (IsControlledHere(side))
        ReportChangeSeen();
}

void OnInningChange(const Net::E_MATCH_INNING_CHANGE& told) {
    GameScoreboard& board = Info().gameScore;
    Info().AddScore(told.awayScore - Info().awayScore(), InningType::Top);
    Info().AddScore(told.homeScore - Info().homeScore(), InningType::Bottom);
    SideOf(!told.isHome).SetBattingOrder(told.battingIndex);
    for (auto [line, totals] :
         {std::pair(&board.awayRecord, &told.totals[0]), std::pair(&board.homeRecord, &told.totals[1])}) {
        line->hits = totals->hits;
        line->errors = totals->errors;
        line->balls = totals->walks;
    }
    Game().SetGameState(GameStateType::ChangeInning, true);
}

// Errors and hits count as the side in the field has seen them.
void CountWhatWasSeen(const GameSituationInfo& told) {
    using enum GameSituationType;
    if (told.situation == E)
        return GameRecorder::OnError(Instance::defenseTeam().FindPlayer(told.cardTID), told.extraValue);
    const Player* batter = Instance::attackTeam().FindPlayer(told.cardTID);
    if (!batter || !batter->recorder) return;
    batter->recorder->hitToCome = {};
    if (told.situation == ROE) batter->recorder->OnBaseByError();
    if (told.situation >= HIT && told.situation <= HR)
        batter->recorder->OnHit(BatterRecordType(+BatterRecordType::Hit1 + +told.situation - +HIT));
}

void OnSituation(const Net::E_MATCH_SITUATION& told) {
    GameSituation& story = *Game().gameSituation;
    for (auto& info : Net::GProtocol::OnRead_E_MATCH_GAME_RESULT_SITUATION(told.situations).lstInfo) {
        story.Happened(info);
        CountWhatWasSeen(info);
    }
    story.Sort();
}
}  // namespace

void MatchProtocol::OnSend_N_MATCH_PAUSE(bool isPause, bool isAway, bool isDecrease) {
    Net::Send(Net::N_MATCH_PAUSE{isDecrease, isPause, isAway});
}

void MatchProtocol::OnSend_N_MATCH_PLAYER_CHANGE(bool isAway, std::span<const ChangeData> changes) {
    Net::N_MATCH_PLAYER_CHANGE request{isAway};
    for (auto& change : changes) request.changes.push_back({change.outCardTID, change.inCardTID});
    Net::Send(request);
}

// What comes back from the server is the story of the match.
void MatchProtocol::OnSend_N_MATCH_SITUATION() {
    constexpr uint8_t ofDuel = 1;
    GameSituation& news = *gameMgr.sendSituation;
    if (isDefenseControl() && news.count() > 0) {
        Net::N_MATCH_SITUATION report{Net::GProtocol::OnPack_MATCH_SITUATION(news.lstInfo)};
        for (auto& situation : report.situations) situation.unused = ofDuel;
        Net::Send(report);
    }
    news.Destroy();
}

void MatchProtocol::OnSend_N_MATCH_PLAYPATTERN() {
    const auto& pattern = gameMgr.userPlayPattern;
    Net::Send(Net::N_MATCH_PLAYPATTERN{pattern ? Net::GProtocol::PackPlayPattern(*pattern) : Net::MATCH_PLAYPATTERN()});
}

bool MatchProtocol::OnRecvBetweenTurns(uint16_t id, PacketRead& packet) {
    using namespace Net;
    switch (id) {
        case E_MATCH_PAUSE::id: OnPause(ReadFields<Net::E_MATCH_PAUSE>(packet)); return true;
        case E_MATCH_PLAYER_CHANGE::id: OnPlayerChange(ReadFields<Net::E_MATCH_PLAYER_CHANGE>(packet)); return true;
        case E_MATCH_TEAM_ADJUST::id: OnTeamAdjust(ReadFields<Net::E_MATCH_TEAM_ADJUST>(packet)); return true;
        case E_MATCH_INNING_CHANGE::id: OnInningChange(ReadFields<Net::E_MATCH_INNING_CHANGE>(packet)); return true;
        case E_MATCH_SITUATION::id: OnSituation(ReadFields<Net::E_MATCH_SITUATION>(packet)); return true;
        case E_MATCH_EMOTICON::id: {
            const auto told = ReadFields<Net::E_MATCH_EMOTICON>(packet);
            gameMgr.gameInterface->OnShowEmoticon({told.TID, told.isBatting});
            return true;
        }
        default: return false;
    }
}
}  // namespace Match
