#pragma once
#include <optional>
#include <vector>

#include "cards/TeamOverallData.h"

namespace TeamSelect {
struct TeamBase {
    bool isValid() const { return teamTID > 0 && teamGroupTID > 0; }

    int teamTID = 0, teamGroupTID = 0;
    std::optional<TeamOverallData> teamOverall;  // none for a team without players
};

struct SetInfo {
    // Of the start team; without one, the middle.
    int StartPage() const {
        int count = int(lstTeams.size());
        if (!startTeam.isValid()) return count > 0 ? (count - 1) / 2 : 0;
        for (int page = count - 1; page > 0; --page)
            if (lstTeams[size_t(page)].teamTID == startTeam.teamTID) return page;
        return 0;
    }

    std::vector<TeamBase> lstTeams;
    TeamBase startTeam;
};
}  // namespace TeamSelect
