#include "modes/today/play/TodayModeSimulationTeamFactory.h"

#include "cards/PlayerFactory.h"
#include "cards/utility/PlayerUtility.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeTables.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"

using Today::TodayModePlayerData;

namespace {
constexpr size_t REGULAR_BATTER_COUNT = 9, SUBSTITUTE_BATTER_MAX_COUNT = 5, START_PITCHER_MAX_COUNT = 5,
                 RELAY_PITCHER_MAX_COUNT = 4;
constexpr int MAX_PRIORITY = 10;

struct Pitching {
    PlayerPosition role;
    int cardTID;
};

// Who plays, while the team is made.
class TeamMakeData {
public:
    explicit TeamMakeData(const Today::TeamDetailInfo& side)
        : teamTID(side.teamTID), regularBatters(side.roster.batters()) {
        if (regularBatters.size() > REGULAR_BATTER_COUNT)
            regularBatters.erase(regularBatters.begin() + REGULAR_BATTER_COUNT, regularBatters.end());
    }

    void AddSubstitutes();
    void AddStarter(int cardTID) { pitchers.push_back({PlayerPosition::SP, cardTID}); }
    // That many more, looked for among who plays these positions, one after the other.
    void AddPitchers(PlayerPosition role, size_t count, std::initializer_list<PlayerPosition> positions);
    PlayerList Build() const;

private:
    bool isContainBatter(int cardTID) const {
        return std::ranges::count(regularBatters, cardTID, &TodayModePlayerData::cardTID) ||
               std::ranges::count(substituteBatters, cardTID);
    }
    bool isContainPitcher(int cardTID) const { return std::ranges::count(pitchers, cardTID, &Pitching::cardTID); }
    void AddSubstitute(int cardTID) {
        if (substituteBatters.size() < SUBSTITUTE_BATTER_MAX_COUNT && !isContainBatter(cardTID))
            substituteBatters.push_back(cardTID);
    }

    int teamTID;
    std::vector<TodayModePlayerData> regularBatters;
    std::vector<int> substituteBatters;
    std::vector<Pitching> pitchers;  // in the order of their places
};

void TeamMakeData::AddSubstitutes() {
    for (auto& usual : TodayModeLivePredictTeamLineUpTBL::GetDatas(teamTID))
        if (PlayerDefinePositionIdTBL::IsBatter(usual.positionTID)) AddSubstitute(usual.cardTID);
    for (int priority = 1; priority <= MAX_PRIORITY; ++priority)
        for (auto& other : TodayModeLivePredictSubstituteListTBL::GetData(teamTID, priority, false))
            AddSubstitute(other.cardTID);
}

void TeamMakeData::AddPitchers(PlayerPosition role, size_t count, std::initializer_list<PlayerPosition> positions) {
    for (auto position : positions)
        for (int priority = 1; priority <= MAX_PRIORITY; ++priority)
            for (auto& other : TodayModeLivePredictSubstituteListTBL::GetData(teamTID, priority, true)) {
                if (!count) return;
                if (other.positionTID != position || isContainPitcher(other.cardTID)) continue;
                pitchers.push_back({role, other.cardTID});
                --count;
            }
}

PlayerList TeamMakeData::Build() const {
    PlayerList cards;
    auto add = [&](int cardTID, PlayerPosition position, int place) {
        if (auto card = PlayerFactory::BuildNewCard(cardTID, position, place)) cards.push_back(card);
    };
    for (int place = 0; auto& pitcher : pitchers) add(pitcher.cardTID, pitcher.role, place++);
    int turn = 0;
    for (auto& batter : regularBatters) add(batter.cardTID, batter.playerPosition, turn++);
    for (int cardTID : substituteBatters) add(cardTID, Manage::Utility::GetPlayerMainPosition(cardTID), turn++);
    return cards;
}
}  // namespace

PlayerList TodayModeSimulationTeamFactory::MakeTeam(const Today::MatchDetailInfo& detail, bool isHome) {
    using enum PlayerPosition;
    const Today::TeamDetailInfo& side = isHome ? detail.home : detail.away;
    const TodayModePlayerData* starter = side.roster.startPitcher();
    if (!starter) return {};  // its lineup hasn't come

    TeamMakeData team(side);
    team.AddSubstitutes();
    team.AddStarter(starter->cardTID);
    team.AddPitchers(SP, START_PITCHER_MAX_COUNT - 1, {SP, RP, CP});
    team.AddPitchers(RP, RELAY_PITCHER_MAX_COUNT + 1, {RP, CP});  // and who sets up
    team.AddPitchers(CP, 1, {CP, RP, SP});
    return team.Build();
}
