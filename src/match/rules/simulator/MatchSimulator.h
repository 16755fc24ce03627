#pragma once
#include "match/data/GameSituationType.h"
#include "match/rules/simulator/SimulatedTurn.h"

namespace Match {
class GameManager;

ENUM(SimulatorType, Quick, Highlight, Replay, Max)
ENUM(SimulationTurnResult, _NONE, _CHANGE_PITCHER, _NEXT_BATTER, _STEAL_BASE, _SCORE, _INNING_CHANGE, _GAME_END,
     _HIGHLIGHT)

// Plays a match by its ratings alone, without a ball: each turn is a steal or a whole plate appearance.
class MatchSimulator {
public:
    // Throws when a table that it needs is missing.
    explicit MatchSimulator(GameManager& gameMgr, SimulatorType simulatorType = SimulatorType::Quick);
    virtual ~MatchSimulator() = default;

    bool Play();  // the whole game. False, with an error logged and no result, for one that never ends

    void GameStart();
    SimulationTurnResult GameUpdate();  // up to the next half inning
    SimulationTurnResult Step();        // one turn, or the change of sides, or the end
    void GameFinish();

    static void InitActor(Player& player, E_PLAYER_POSITION role);  // he takes that role, without a body

    const SimulatorType simulatorType;
    SimulatedTurn turn;  // the latest

protected:
    virtual SimulationTurnResult CalcOffence();
    virtual void OnSimulationTurnResult_InningChange();
    virtual void OnSituation(GameSituationType type, Player* player, int extraValue);

    GameManager& gameMgr;
    bool bSteal = false;        // the batter of the latest turn is still up
    int addRunnerOutCount = 0;  // a highlight books these two later
    int inningScore = 0;

private:
    bool isHighlight() const { return simulatorType == SimulatorType::Highlight; }
    void CalcPlayerChange();
    bool ChangeRunner();
    bool ChangeDefenders();
    void ResetTurn();
    void Recording();
    int CalcPitchCount(GameSituationType type);
    void SendRunners();
    SimulationTurnResult CalcAITurnEnd();
    void CalcError();
    void InitDefender();
    void InitBatter();
};
}  // namespace Match
