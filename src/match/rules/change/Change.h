#pragma once
#include <array>
#include <span>

#include "engine/core/EngineTypes.h"
#include "facts/match/FieldType.h"
#include "match/rules/change/ChangeManager.h"

namespace Match {
// The substitution desk of a match: it makes the computer's changes, applies everybody's, and holds those that are
// still to be shown.
class Change {
public:
    using RunnerIDs = std::array<int, 3>;  // the cards on first, second and third; 0 for nobody

    explicit Change(GameManager& gameMgr) : manager(gameMgr), gameMgr(gameMgr) {}

    void Clear();
    void AddData(const Team& team, const ChangeInfo& info);
    void SetChangePlayerRole(bool isAttack, E_PLAYER_POSITION role) {
        (isAttack ? offenseTeamChangeRole : defenseTeamChangeRole) = role;
    }

    // Those of the runners named who are replaced get their substitutes on base.
    void ChangePlayer(FieldType side, std::span<const ChangeData> changes, const RunnerIDs& runnerIDs = {});
    void ChangePlayer(Team& team, std::span<const ChangeData> changes, const RunnerIDs& runnerIDs = {});
    static RunnerIDs CardsOnBase();
    static void SynchRunner(E_PLAYER_POSITION role, int cardTID);
    static void SynchRunner(const RunnerIDs& runnerIDs);

    bool CheckChangeAIPlayer();  // as a batter comes up; true when a substitution has begun

    std::vector<ChangeInfo> offenseTeamChangeList, defenseTeamChangeList;  // the one to show comes first
    E_PLAYER_POSITION offenseTeamChangeRole = ePP_NONE, defenseTeamChangeRole = ePP_NONE;
    ChangeManager manager;

private:
    bool CheckPitcher();
    bool CheckDefender();
    bool CheckBatter();
    bool CheckRunner();
    bool Propose(Team& team, const Player& in, const Player& out, const RunnerIDs& runnerIDs = {});
    void Commit(Team& team, std::span<const ChangeData> changes, const RunnerIDs& runnerIDs);

    GameManager& gameMgr;
    bool alreadyChangedDefender = false;  // once a match, for both sides together
};
}  // namespace Match
