/*
 * Carries sides of a match between live objects and plain load data. MakeTeamLoadData writes a
 * team down, card by card, through MakePlayerData. ApplyMatchData goes the other way: it clears
 * the manager, copies the settings, sorts the earlier games and has ApplyTeamData build each side.
 */
#include "facts/match/DataLoader.h"

#include "cards/club/MyClubInfo.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "facts/match/TeamFactory.h"

namespace Match {
namespace {
void Dress(TeamInfo& team, const xTeamLoadData& form) {
    auto uniform = UniformListTBL::GetData(form.teamUniformTID);
    // A uniform named by the form comes first, then the row of its teamUniformTID, then the team's
    // usual one. Without any row, what the form left open becomes 0.
    if (!uniform) uniform = UniformListTBL::GetData(TeamListTBL::GetData(form.teamTID)->teamUniform);
    team.awayUniformTID = form.awayUniformTID > 0 ? form.awayUniformTID : uniform ? uniform->awayTID : 0;
    team.homeUniformTID = form.homeUniformTID > 0 ? form.homeUniformTID : uniform ? uniform->homeTID : 0;
}

bool ApplyTeamData(DataManager& dataMgr, const xTeamLoadData& form, FieldType fieldType) {
    auto team = TeamFactory::NewTeam({form.userID, fieldType, form.teamTID, form.emblemTID, form.teamUniformTID,
                                      form.teamName, form.starter, form.isUserTeam});
    if (!team) return false;
    Dress(*team, form);
    team->countryCode = form.countryCode;
    team->teamDeckDatas = form.teamDecks;
    for (auto& player : form.players) team->players.push_back(player.BuildPlayer());
    // Asked once the players are in and before AddTeam, so a side that fails here never reaches
    // teamMgr.
    if (!team->startPitcher()) return false;
    dataMgr.teamMgr.AddTeam(team);
    return true;
}

std::vector<RecentRecordData> LatestFirst(std::vector<xTeamRecentRecord> games) {
    // Sorting has to come before the return, which keeps only the RecentRecordData part and drops
    // the date. Games of equal date keep their given order.
    std::ranges::stable_sort(games, std::greater(), &xTeamRecentRecord::date);
    return {games.begin(), games.end()};
}
}  // namespace

DataLoader::DataLoader() {
    Reset();
    weatherTID = timeTID = 0;  // the mode's to choose
}

xPlayerData DataLoader::MakePlayerData(PlayerBase& card) {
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
    if (auto training = card.myClubTrainingStatus())
        player.SetAddStat(+MyClub::PlayerStatus::Training, training->detailStats);
    return player;
}

xPlayerData DataLoader::MakeClubPlayerData(PlayerBase& card) {
    auto player = MakePlayerData(card);
    // Set before the early return, so that a card without myClubInfo goes out with a count of 0.
    player.trainingCount = 0;
    if (!card.myClubInfo) return player;
    const MyClubInfo& grown = *card.myClubInfo;
    player.exp = grown.training.exp;
    player.trainingCount = grown.training.count;
    player.enhance = grown.enhance.count;
    player.isAttribute = true;
    // Writes one tID for each entry of lst, so attributes must have room for as many.
    std::ranges::transform(grown.attribute.lst, player.attributes.begin(), &MyClub::Attribute::tID);
    for (int key = 0; key < +MyClub::PlayerStatus::Max; ++key)
        if (auto* layer = card.playerStatus[key]; layer && key != +MyClub::PlayerStatus::TeamDeck)
            player.SetAddStat(key, layer->detailStats);
    return player;
}

xTeamLoadData DataLoader::MakeTeamLoadData(const TeamInfo& team) {
    xTeamLoadData form{team.userCode, team.userEmblemTID,  team.teamTID,        team.teamName,
                       team.myTeam,   team.teamUniformTID, team.awayUniformTID, team.homeUniformTID,
                       team.starter,  team.countryCode,    team.teamDeckDatas};
    for (auto& card : team.players)
        if (card) form.players.push_back(MakePlayerData(*card));
    return form;
}

bool DataLoader::ApplyMatchData(DataManager& dataMgr) const {
    dataMgr.Initialize();
    // The round that stands after Initialize outlives the copy of the settings; the loader's own
    // roundNo is not taken over.
    const int round = dataMgr.setInfo.roundNo;
    dataMgr.setInfo = *this;
    dataMgr.setInfo.roundNo = round;
    dataMgr.awayTeamRecentRecords = LatestFirst(awayRecord);
    dataMgr.homeTeamRecentRecords = LatestFirst(homeRecord);
    bool hasAway = ApplyTeamData(dataMgr, awayTeamData, FieldType::Away);
    // The home side is built first in this expression and hasAway is tested last, so a failed away
    // side doesn't keep the home side from being added. After false the manager may hold one team.
    return ApplyTeamData(dataMgr, homeTeamData, FieldType::Home) && hasAway;
}
}  // namespace Match
