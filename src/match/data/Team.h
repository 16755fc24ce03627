#pragma once
#include "facts/match/TeamInfo.h"
#include "match/data/Player.h"
#include "protocol/packets/MatchStatus.h"

namespace Match {
class GameManager;

using ControlType = MControlType;
using Net::MatchPlayerStatus;

// One side of a match that is being played. Its slots and positions are empty where nobody has them.
class Team {
public:
    explicit Team(GameManager& gameMgr) : gameMgr(gameMgr) {}

    // Throws for a lineup that can't play a game, and says what it lacks.
    void Initialize(Shared<TeamInfo> info);
    void Initialize_Tutorial(Shared<TeamInfo> info);        // without players
    void LocatePosition(Player& player);                    // where his lineupData says
    void ReLocatePositions(const TeamInfo& info);           // everybody back to where he began
    void MoveToCardPlaces(std::span<Player* const> moved);  // as their cards now say
    void LateUpdate();

    FieldType fieldType() const { return teamInfo->fieldType; }
    bool isMyTeam() const { return teamInfo->myTeam; }
    bool isControl() const { return controlType == ControlType::Player && isMyTeam(); }
    bool isAI() const;  // and it is this machine that decides for it
    bool isUserThere() const { return matchPlayerState >= MatchPlayerStatus::Play; }  // he plays, or watches
    bool isPlayedByPerson() const;
    float Overall() const { return float(teamInfo->GetLineupTotalOverall()); }

    Player* GetDefender(PlayerPosition position) const {
        return size_t(position) < defender.size() ? defender[size_t(position)] : nullptr;
    }
    Player* pitcher() const { return GetDefender(PlayerPosition::P); }
    Player* catcher() const { return GetDefender(PlayerPosition::C); }
    Player* curBatter() const { return batters[size_t(curBattingOrder)]; }
    Player* FindBatterByIndex(int slot) const {
        return size_t(slot) < batters.size() ? batters[size_t(slot)] : nullptr;
    }
    Player* FindBatter(int cardTID) const;
    Player* FindPitcher(int cardTID) const;
    Player* FindPlayer(int cardTID) const;

    void IncBattingOrder() { SetBattingOrder(curBattingOrder + 1); }
    void SetBattingOrder(int slot) { curBattingOrder = slot >= 0 && slot < battingOrderCount ? slot : 0; }
    void OnNextBatter();  // the one who is still in the box leaves it

    // A substitution, or two fielders who trade places. False, and nothing changes, when it can't be made.
    bool ChangePlayer(int outCardTID, int inCardTID);

    int userCode = 0;
    Shared<TeamInfo> teamInfo;
    ControlType controlType = ControlType::None;
    MatchPlayerStatus matchPlayerState = MatchPlayerStatus::Disconnect;
    bool hasForfeited = false;  // he has left, and lost by it, whatever the score
    int pauseCount = 0;
    bool isPitcherChange = false;  // in this half inning
    int curBattingOrder = 0;

    std::vector<std::unique_ptr<Player>> players;             // everybody, once
    std::array<Player*, +PlayerPosition::RF + 1> defender{};  // by position, from P
    std::array<Player*, batterCount> batters{};
    std::array<Player*, pitcherCount> pitchers{};

private:
    void Place(Player& player);
    void SetDefender(PlayerPosition position, Player& player);
    void CheckLineup() const;
    void Substitute(Player& out, Player& in);
    void RecordSubstitution(Player& out, Player& in);
    void TradePositions(Player& out, Player& in);

    GameManager& gameMgr;
};
}  // namespace Match
