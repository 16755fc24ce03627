#pragma once
#include <deque>

#include "match/rules/simulator/MatchSimulator.h"

namespace Match {
// A turn of the statistical game, to be booked later or to be acted out on the field.
struct HighlightSimulData {
    SimulatedTurn turn;
    GameSituationType situation = GameSituationType::Max;
    Player* pitcher = nullptr;
    int batterIndex = 0;                                    // his place in the order
    int pitchingCount = 0, strikeCount = 0, ballCount = 0;  // the count stands before the pitch that decides
};

// The statistical game behind a match of highlights. It plays each half inning ahead, and keeps its turns. A half that
// brings nothing is booked and passed over. One that does begins again on the field, a batter at a time; what happens
// there counts, and only what is forced there need end as it did here.
class MatchSimulatorHighlight : public MatchSimulator {
public:
    using MatchSimulator::MatchSimulator;

    SimulationTurnResult GameUpdate() override;  // up to the next batter to be seen, half inning or end
    const HighlightSimulData* GetSimulationData() const override;

    void ContinueHighlight() { playingHighlight = true; }  // this half is on the field already

private:
    SimulationTurnResult CalcOffence() override;
    void OnSimulationTurnResult_InningChange() override;
    void OnSituation(GameSituationType type, Player* player, int extraValue) override;
    void OnRunnerOut() override {}  // booked with the half
    void AddScore(int runs) override { inningScore += runs; }
    void InitBatter() override;
    void InitRunner(Player& player, E_PLAYER_POSITION role) override;
    void OnPlayerChange() override;

    void TakeDownTurn();
    bool OnHighlight(GameSituationType type);
    bool IsDecidedAfter(int outCount) const;
    void PlayHighlight();
    void ExceptHighLightScene();
    void RecordingSituationData();

    std::deque<HighlightSimulData> lstHighlightData;  // of this half inning; the first is the one to be played
    bool playableHighlight = false;                   // it has been worth seeing
    bool playingHighlight = false;                    // it is on the field
    int inningScore = 0;                              // its runs, which the scoreboard doesn't show yet
    int consecutiveSO = 0;
};
}  // namespace Match
