#pragma once
#include <map>
#include <span>
#include <vector>

#include "cards/records/IRecord.h"
#include "cards/records/PlayerRecord.h"
#include "runtime/object/Shared.h"

class BatterRecord;
class PitcherRecord;

namespace MyClub::Season {
class Team;

struct TopRankerInfo {
    UnitEnum::PlayerRecord recType{};
    Shared<IRecord> record;
    int ranking = 0;  // equals share a place
    bool isUserTeam = false;
};
using TopRankers = std::vector<TopRankerInfo>;

// Who leads the league in what. It holds the teams' records, as they were when it was made.
class PlayerRecRanking {
public:
    static constexpr int topRanking = 5;  // the last place on a board

    explicit PlayerRecRanking(std::span<const Shared<Team>> teams) : teams(teams.begin(), teams.end()) {}

    // The best first. isRequire: only who has played enough; isSkipValidCheck: also who has nothing to show there.
    std::vector<Shared<BatterRecord>> GetBatterRecordRanking(UnitEnum::PlayerRecord kind, bool isRequire,
                                                             bool isSkipValidCheck = false) const;
    std::vector<Shared<PitcherRecord>> GetPitcherRecordRanking(UnitEnum::PlayerRecord kind, bool isRequire,
                                                               bool isSkipValidCheck = false) const;

    // The board of one of the fifteen titles, ties included; within a place the player's own stand first.
    const TopRankers& GetTopRankers(UnitEnum::PlayerRecord kind) const;
    std::span<const TopRankerInfo> GetTopPlayers(UnitEnum::PlayerRecord kind, size_t count) const;

private:
    std::vector<Shared<Team>> teams;
    mutable std::map<UnitEnum::PlayerRecord, TopRankers> boards;  // each is made when it is first asked for
};
}  // namespace MyClub::Season
