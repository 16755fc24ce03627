#pragma once
#include <vector>

#include "match/data/ChangeData.h"

namespace Match {
class GameManager;
class Team;

// The sheet on which one side's substitutions are arranged, by the user or the computer, before they are made.
class ChangeManager {
public:
    explicit ChangeManager(GameManager& gameMgr) : gameMgr(gameMgr) {}

    void Start(bool attack);
    void Reset() { Start(isAttack); }  // as the side really stands
    void Clear();

    bool Change(int inCardTID, int outCardTID);      // false, and nothing moves, for what isn't allowed
    std::vector<ChangeData> ChangeComplete() const;  // what makes the lineup as the sheet has it, in order
    bool IsChanged() const;
    bool IsChangedPlayer(int cardTID) const;  // he goes to the bench, or comes from it

    // Who hasn't played yet
    static std::vector<Player*> GetChangeableSubBatters(const Team& team);
    static std::vector<Player*> GetChangeableSubPitchers(const Team& team, bool isAllStar);

    std::vector<PlayerChangeData> mainPlayers;  // the batter and the runners, or the fielders from the pitcher on
    std::vector<PlayerChangeData> subPitchers, subBatters;
    bool isStart = false, isAttack = false;

private:
    Player* RealPlayer(size_t line) const;
    std::vector<ChangeData> AttackChanges() const;
    std::vector<ChangeData> DefenseChanges() const;

    GameManager& gameMgr;
    std::vector<int> changeIDs;
};
}  // namespace Match
