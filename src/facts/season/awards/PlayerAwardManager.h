#pragma once
#include <vector>

#include "cards/records/IRecord.h"
#include "facts/season/awards/PlayerAwardType.h"
#include "runtime/object/Shared.h"

namespace MyClub::Season {
class PlayerPosRanking;
class PlayerRecRanking;
struct PlayerPoint;
class Team;

struct PlayerAwardInfo {
    PlayerAwardType type{};
    Shared<IRecord> record;
    int ranking = 1;    // titles go to three; equals take them one after the other
    int posPoint = -1;  // of the awards that go by points
};
using PlayerAwards = std::vector<PlayerAwardInfo>;

// Who would get which award if the season ended now.
class PlayerAwardManager {
public:
    void ApplyPlayerPosAwards(const PlayerPosRanking& ranking, int userTeamID);  // gloves, the best, the MVP
    void ApplyPlayerRecAwards(const PlayerRecRanking& ranking);                  // the titles
    bool ApplyFinalSeriesMVP(const Team& champion);

    const PlayerAwardInfo* GetPlayerAwardInfo(PlayerAwardType type, int ranking = 1) const;  // none when not given
    // A ranking or a team of 0 stands for any.
    PlayerAwards GatherAwardPlayers(PlayerAwardType first, PlayerAwardType last, int ranking, int teamID = 0) const;
    PlayerAwards GatherAwardPlayers(int ranking, int teamID = 0) const {
        return GatherAwardPlayers(PlayerAwardType::None, PlayerAwardType::MaxType, ranking, teamID);
    }

private:
    void AddPlayerPosAward(PlayerAwardType type, const PlayerPoint* player);
    void Add(PlayerAwardInfo award);

    PlayerAwards lstPlayerAwards;
};
}  // namespace MyClub::Season
