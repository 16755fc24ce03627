#include "match/replay/Clip.h"

#include <set>

#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/replay/HLDefineTBL.h"
#include "match/replay/HLSceneTables.h"

namespace Replay {
void Common::Save(const Match::GameManager& game) {
    const Match::GameInfo& info = *game.gameInfo;
    const Match::Player& pitcher = *game.defenseTeam().pitcher();
    gameScore = info.gameScore;
    count_S = info.strikeCount();
    count_B = info.ballCount();
    count_O = info.outCount();
    batterOrder = game.attackTeam().curBattingOrder;
    pitcherTID = pitcher.cardTID();
    pitchCount = pitcher.pitchCount;
    useStaminaInGame = pitcher.useStaminaInGame;
    useStamina = pitcher.useStamina;
    fatigue = pitcher.fatigue;
    runnerState = +Engine::AIFunc::GetBaseRunnerState();
}

void Common::Setting(Match::GameManager& game) const {
    SetCounts(game);
    game.attackTeam().SetBattingOrder(batterOrder);
    if (Match::Player* pitcher = game.defenseTeam().FindPlayer(pitcherTID)) SetPitcher(*pitcher);
}

void Common::SetCounts(Match::GameManager& game) const {
    Match::GameInfo& info = *game.gameInfo;
    if (gameScore) info.gameScore = *gameScore;
    info.SetInningType(info.inningType());  // and now the ball game knows the score too
    info.SetOutCount(count_O);
    info.SetBallCount(count_B);
    info.SetStrikeCount(count_S);
}

void Common::SetPitcher(Match::Player& pitcher) const {
    pitcher.pitchCount = pitchCount;
    pitcher.useStaminaInGame = useStaminaInGame;
    pitcher.useStamina = useStamina;
    pitcher.fatigue = fatigue;
}

namespace {
template <class Records, class Players, class Take>
void SaveEach(Records& records, const Players& players, Take recordOf) {
    records.resize(players.size());
    for (size_t slot = 0; slot < players.size(); ++slot) {
        const auto* record = players[slot] ? recordOf(*players[slot]) : nullptr;
        if (record)
            records[slot] = *record;
        else
            records[slot].reset();
    }
}

template <class Kept, class Record>
void Restore(const Kept& records, Record* record) {
    if (!record) return;
    auto isHis = [&](const auto& slot) { return slot && slot->cardTID == record->cardTID; };
    auto found = std::ranges::find_if(records, isHis);
    if (found == records.end()) return;
    const int position = record->position;
    *record = **found;
    record->position = position;
}
}  // namespace

void Record::Save(const Match::Team& team) {
    SaveEach(batterRec, team.batters, [](const Match::Player& player) { return player.batterRec(); });
    SaveEach(pitcherRec, team.pitchers, [](const Match::Player& player) { return player.pitcherRec(); });
    for (size_t slot = 0; slot < batterRec.size(); ++slot)
        if (batterRec[slot]) batterRec[slot]->position = +team.batters[slot]->batterPos();
}

void Record::TakePlaces(Match::Team& team) const {
    for (size_t slot = 0; slot < std::min(batterRec.size(), team.batters.size()); ++slot) {
        if (!batterRec[slot]) continue;
        const Match::Player* his = team.FindBatter(batterRec[slot]->cardTID);
        if (auto now = std::ranges::find(team.batters, his); his) std::swap(*now, team.batters[slot]);
    }
    auto fielders = team.defender;
    std::set<PlayerPosition> taken;
    for (size_t slot = 0; slot < std::min(batterRec.size(), size_t(Match::battingOrderCount)); ++slot) {
        const auto position = batterRec[slot] ? PlayerPosition(batterRec[slot]->position) : PlayerPosition::Max;
        if (!Match::IsFielderPosition(position)) continue;
        fielders[size_t(position)] = team.batters[slot];
        taken.insert(position);
    }
    constexpr size_t all = +PlayerPosition::RF - +PlayerPosition::P;
    if (taken.size() == all) team.defender = fielders;
}

void Record::Setting(const Match::Team& team) const {
    for (const auto& player : team.players) Setting(*player);
}

void Record::Setting(const Match::Player& player) const {
    Restore(batterRec, player.batterRec());
    Restore(pitcherRec, player.pitcherRec());
}

// What happened, where it led from and to, and how close the game was. Once it is close, the moments before count no
// more.
void Point::Execute() {
    const float before = HLSceneSituationTBL::GetValue(before_outcount, before_runnerstate);
    const float after = HLSceneSituationTBL::GetValue(after_outcount, after_runnerstate) + float(earnScore);
    const float play = HLDefineTBL::GetData(HLDefineType::RECORD_OFFSET) * HLSceneRecordTBL::GetValue(recType);
    const float gapBefore = HLSceneScoreGapTBL::GetValue(std::abs(before_score_H - before_score_A));
    const float gapAfter = HLSceneScoreGapTBL::GetValue(std::abs(after_score_H - after_score_A));
    const float closeness = gapAfter > 0 && gapBefore > 0 ? gapAfter : gapBefore + gapAfter;
    playPoint = (play + (before + std::abs(after - before))) * closeness;
}
}  // namespace Replay
