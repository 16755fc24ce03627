/*
 * Copies the counts, records and lineups of a match, and later writes them back into the same
 * match. Save replaces a state that was kept before, and Setting empties the store when it is
 * done.
 */
#include "match/replay/ReplayKeepData.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"

ReplayKeepData::Lineup::Lineup(const Match::Team& team)
    : curBattingOrder(team.curBattingOrder), defender(team.defender), batters(team.batters), pitchers(team.pitchers) {
    // Kept by position in team.players, so the list must have the same order when it is set back;
    // a shorter one makes at() throw.
    for (const auto& player : team.players)
        players.push_back(
            {player->lineupData, player->pitchCount, player->useStaminaInGame, player->useStamina, player->fatigue});
}

void ReplayKeepData::Lineup::Setting(Match::Team& team) const {
    team.curBattingOrder = curBattingOrder;
    // Pointers were copied here, not players, so the team's Player objects have to outlive the
    // replay.
    team.defender = defender;
    team.batters = batters;
    team.pitchers = pitchers;
    for (size_t i = 0; i < players.size(); ++i) {
        Match::Player& player = *team.players.at(i);
        player.lineupData = players[i].lineupData;
        player.pitchCount = players[i].pitchCount;
        player.useStaminaInGame = players[i].useStaminaInGame;
        player.useStamina = players[i].useStamina;
        player.fatigue = players[i].fatigue;
    }
}

void ReplayKeepData::Save(const Match::GameManager& game) {
    kept.emplace(Kept{{}, {}, {}, Lineup(*game.awayTeam), Lineup(*game.homeTeam)});
    kept->common.Save(game);
    kept->record_A.Save(*game.awayTeam);
    kept->record_H.Save(*game.homeTeam);
}

void ReplayKeepData::Setting(Match::GameManager& game) {
    if (!kept) return;
    kept->away.Setting(*game.awayTeam);
    kept->home.Setting(*game.homeTeam);
    kept->common.Setting(game);
    kept->record_A.Setting(*game.awayTeam);
    kept->record_H.Setting(*game.homeTeam);
    // From here on common() has nothing to return until the next Save.
    kept.reset();
}
