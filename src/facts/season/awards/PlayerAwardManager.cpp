/*
 * Turns rankings into a list of given awards and answers questions about it. The Apply methods
 * fill the list by way of Add, which keeps one entry for each pair of type and ranking, so they
 * can be run again as the season goes on. The getters only read what has been applied so far.
 */
#include "facts/season/awards/PlayerAwardManager.h"

#include "facts/season/awards/PlayerPosRanking.h"
#include "facts/season/awards/PlayerRecRanking.h"
#include "facts/season/league/SeasonTeam.h"

namespace MyClub::Season {
void PlayerAwardManager::ApplyPlayerPosAwards(const PlayerPosRanking& ranking, int userTeamID) {
    using enum PlayerPosition;
    using Group = PlayerPosRanking::Group;
    // The positions stand in the order of the Golden types, since glove just counts up: P gets
    // Golden_P, C the next, and DH, the tenth, Golden_DH. Changing one order without the other
    // hands out the wrong gloves.
    for (int glove = +PlayerAwardType::Golden_P; PlayerPosition position : {P, C, FB, SB, TB, SS, LF, CF, RF, DH})
        AddPlayerPosAward(PlayerAwardType(glove++), ranking.GetTopPlayer(position, userTeamID));
    AddPlayerPosAward(PlayerAwardType::Best_Pitcher, ranking.GetTopPlayer(Group::Pitchers, userTeamID));
    AddPlayerPosAward(PlayerAwardType::Best_Batter, ranking.GetTopPlayer(Group::Batters, userTeamID));
    AddPlayerPosAward(PlayerAwardType::Season_MVP, ranking.GetTopPlayer(Group::All, userTeamID));
}

// Walks the types from Batter_AVG to Pitcher_Hold, so the titles must stay together in the enum.
// Places are counted here and not taken from the board: a board with places 1, 1, 3 gives awards
// ranked 1, 2, 3.
void PlayerAwardManager::ApplyPlayerRecAwards(const PlayerRecRanking& ranking) {
    constexpr size_t honoured = 3;
    for (int title = +PlayerAwardType::Batter_AVG; title <= +PlayerAwardType::Pitcher_Hold; ++title) {
        auto type = PlayerAwardType(title);
        for (int place = 0; auto& ranker : ranking.GetTopPlayers(Utility::ConvertToRecord(type), honoured))
            Add({type, ranker.record, ++place});
    }
}

bool PlayerAwardManager::ApplyFinalSeriesMVP(const Team& champion) {
    auto best = PlayerPosRanking::GetTeamMVP(champion.recordInfoPS);
    if (!best) best = PlayerPosRanking::GetTeamMVP(champion.recordInfo);  // a load seldom brings the post-season's
    // The pointer leads into a local value; that holds because the record and points are copied
    // before the call returns.
    if (best) AddPlayerPosAward(PlayerAwardType::Series_MVP, &*best);
    return bool(best);
}

// Null means that nobody qualifies: nothing is added, and an award given earlier for this type
// stays.
void PlayerAwardManager::AddPlayerPosAward(PlayerAwardType type, const PlayerPoint* player) {
    if (player) Add({type, player->record, 1, player->point});
}

// The older entry goes first, so a pair of type and ranking is never there twice. Pointers from
// GetPlayerAwardInfo don't outlast this call.
void PlayerAwardManager::Add(PlayerAwardInfo award) {
    std::erase_if(lstPlayerAwards,
                  [&](auto& given) { return given.type == award.type && given.ranking == award.ranking; });
    lstPlayerAwards.push_back(std::move(award));
}

const PlayerAwardInfo* PlayerAwardManager::GetPlayerAwardInfo(PlayerAwardType type, int ranking) const {
    auto found = std::ranges::find_if(lstPlayerAwards,
                                      [=](auto& award) { return award.type == type && award.ranking == ranking; });
    return found == lstPlayerAwards.end() ? nullptr : &*found;
}

PlayerAwards PlayerAwardManager::GatherAwardPlayers(PlayerAwardType first, PlayerAwardType last, int ranking,
                                                    int teamID) const {
    PlayerAwards awards;
    std::ranges::copy_if(lstPlayerAwards, std::back_inserter(awards), [=](const PlayerAwardInfo& award) {
        return award.type >= first && award.type <= last && (ranking < 1 || award.ranking == ranking) &&
               (!teamID || award.record->teamTID == teamID);
    });
    return awards;
}
}  // namespace MyClub::Season
