#pragma once
#include "cards/records/GameSituationType.h"
#include "match/rules/simulator/SimulatedTurn.h"

namespace Match {
class GameManager;
struct HighlightSimulData;

ENUM(SimulationTurnResult, _NONE, _CHANGE_PITCHER, _NEXT_BATTER, _STEAL_BASE, _SCORE, _INNING_CHANGE, _GAME_END,
     _HIGHLIGHT)

// Plays a match by its ratings alone, without a ball: each turn is a steal or a whole plate appearance.
class MatchSimulator {
public:
    explicit MatchSimulator(GameManager& gameMgr);  // throws when a table that it needs is missing
    MatchSimulator(const MatchSimulator&) = delete;
    virtual ~MatchSimulator() = default;

    bool Play();  // the whole game. False, with an error logged and no result, for one that never ends

    void GameStart();
    virtual SimulationTurnResult GameUpdate();  // up to the next half inning
    SimulationTurnResult Step();                // one turn, or the change of sides, or the end
    void GameFinish();

    // The plate appearance that the field is to play next. There is one only in a highlight match.
    virtual const HighlightSimulData* GetSimulationData() const { return nullptr; }

    static void InitActor(Player& player, E_PLAYER_POSITION role);  // he bats or runs, without a body

    SimulatedTurn turn;  // the latest

protected:
    virtual SimulationTurnResult CalcOffence();
    virtual void OnSimulationTurnResult_InningChange();
    void PlayTurn(bool maySteal = true);
    SimulationTurnResult CalcAITurnEnd();
    void Recording();
    int CalcPitchCount(GameSituationType type);

    // What becomes of a turn
    virtual void OnSituation(GameSituationType type, Player* player, int extraValue);
    virtual void OnRunnerOut();
    virtual void AddScore(int runs);

    // Who takes a role. Nobody needs to stand in the field.
    virtual void InitBatter();
    virtual void InitRunner(Player& player, E_PLAYER_POSITION role) { InitActor(player, role); }
    virtual void OnPlayerChange() {}

    GameManager& gameMgr;

private:
    void CalcPlayerChange();
    bool ChangeRunner();
    bool ChangeDefenders();
    void ResetTurn();
    void SendRunners();
    void CalcError();
};
}  // namespace Match
