#include "replay/ReplayKeepData.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"

ReplayKeepData::Lineup::Lineup(const Match::Team& team)
    : curBattingOrder(team.curBattingOrder), defender(team.defender), batters(team.batters) {
    for (const auto& player : team.players)
        efforts.push_back({player->pitchCount, player->useStaminaInGame, player->useStamina, player->fatigue});
}

void ReplayKeepData::Lineup::Setting(Match::Team& team) const {
    team.defender = defender;
    team.batters = batters;
    team.curBattingOrder = curBattingOrder;
    for (size_t i = 0; i < efforts.size(); ++i) {
        Match::Player& player = *team.players.at(i);
        player.pitchCount = efforts[i].pitchCount;
        player.useStaminaInGame = efforts[i].useStaminaInGame;
        player.useStamina = efforts[i].useStamina;
        player.fatigue = efforts[i].fatigue;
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
    kept.reset();
}
