#pragma once
#include <array>
#include <optional>
#include <span>
#include <vector>

#include "cards/PlayerPosition.h"
#include "cards/records/IRecord.h"
#include "runtime/object/Shared.h"

class TeamRecord;

namespace Match {
class GameResult;
}

namespace MyClub::Season {
class Team;

struct PlayerPoint {
    // Who has played enough, by points; of equals the player's own, then by team.
    static bool Compare(const PlayerPoint& a, const PlayerPoint& b);

    Shared<IRecord> record;
    int point = 0;
    bool satisfy = true;  // he has played enough
    bool userTeam = false;
};

// The players of each position, by the points of their seasons. P has all pitchers; SP, RP and CP those of that role.
class PlayerPosRanking {
public:
    enum class Group { All, Pitchers, Batters };

    explicit PlayerPosRanking(std::span<const Shared<Team>> teams);

    const std::vector<PlayerPoint>& FindPlayerPosInfo(PlayerPosition position) const { return lists.at(+position); }
    // Of equals the one of that team. None when nobody has played there.
    const PlayerPoint* GetTopPlayer(PlayerPosition position, int userTeamID) const;
    const PlayerPoint* GetTopPlayer(Group group, int userTeamID) const;

    static std::optional<PlayerPoint> GetTeamMVP(const TeamRecord& record);
    static std::optional<PlayerPoint> GetMatchMVP(const Match::GameResult& result);  // of equals the home side's

private:
    void AddBatters(const Team& team);
    void AddPitchers(const Team& team);

    std::array<std::vector<PlayerPoint>, +PlayerPosition::Max> lists;
};
}  // namespace MyClub::Season
