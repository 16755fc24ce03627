#include "match/data/DataLoader.h"

#include "cards/PlayerFactory.h"
#include "cards/TeamFactory.h"

namespace Match {
namespace {
xPlayerData MakePlayerData(const PlayerBase& card) {
    xPlayerData player;
    player.uniqueID = card.cardUID;
    player.cardTID = card.cardTID();
    player.useStamina = card.useStamina;
    player.fatigue = card.fatigue;
    player.condition = +card.conditionState();
    player.batter_pos = +card.batterPosition;
    player.batter_idx = card.batterIndex;
    player.pitcher_pos = +card.pitcherPosition;
    player.pitcher_idx = card.pitcherIndex;
    return player;
}

Shared<PlayerBase> BuildPlayer(const xPlayerData& player) {
    auto card = PlayerFactory::BuildNewCard(player.cardTID);
    if (!card) return {};
    if (player.uniqueID > 0) card->cardUID = player.uniqueID;
    card->useStamina = player.useStamina;
    card->fatigue = player.fatigue;
    card->SetCondition(ConditionState(player.condition));
    card->batterPosition = PlayerPosition(player.batter_pos);
    card->batterIndex = player.batter_idx;
    card->pitcherPosition = PlayerPosition(player.pitcher_pos);
    card->pitcherIndex = player.pitcher_idx;
    return card;
}

bool ApplyTeamData(DataManager& dataMgr, const xTeamLoadData& form, FieldType fieldType) {
    auto team = TeamFactory::NewTeam({form.userID, fieldType, form.teamTID, form.emblemTID, form.teamUniformTID,
                                      form.teamName, form.starter, form.isUserTeam});
    if (!team) return false;
    for (auto& player : form.players) team->players.push_back(BuildPlayer(player));
    if (std::ranges::none_of(team->players, [&](auto& card) { return card && card->pitcherIndex == team->starter; }))
        return false;
    dataMgr.teamMgr.AddTeam(team);
    return true;
}
}  // namespace

xTeamLoadData DataLoader::MakeTeamLoadData(const TeamInfo& team) {
    xTeamLoadData form{team.userCode, team.userEmblemTID,  team.teamTID, team.teamName,
                       team.myTeam,   team.teamUniformTID, team.starter};
    for (auto& card : team.players)
        if (card) form.players.push_back(MakePlayerData(*card));
    return form;
}

bool DataLoader::ApplyMatchData(DataManager& dataMgr) const {
    dataMgr.setInfo = *this;
    dataMgr.teamMgr = {};
    bool hasAway = ApplyTeamData(dataMgr, awayTeamData, FieldType::Away);
    return ApplyTeamData(dataMgr, homeTeamData, FieldType::Home) && hasAway;
}
}  // namespace Match
