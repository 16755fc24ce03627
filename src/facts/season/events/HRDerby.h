#pragma once
#include "facts/season/events/HRDerbyRounds.h"

namespace Match {
ENUM(HRDerbyStatus, Waiting, Playing, Ending)

struct HRDerbyInfo {
    int roundIndex() const { return roundNumber - 1; }
    void SetRoundIndex(int index) { roundNumber = index + 1; }
    int resultRound() const { return roundNumber - 1; }
    bool isWaiting() const { return status == HRDerbyStatus::Waiting; }
    bool isPlaying() const { return status == HRDerbyStatus::Playing; }
    bool isEnding() const { return status == HRDerbyStatus::Ending; }

    void Reset(HRDerbyStatus newStatus) { status = newStatus; }
    void Reset(HRDerbyStatus newStatus, int index, bool isDraw, int hrCount);

    int noMaxRound = 0;
    HRDerbyStatus status = HRDerbyStatus::Waiting;
    int roundNumber = 1;
    bool isDrawRound = false;  // it is played again
    int homerunCount = 0;
    float playTime = 0;
};

struct HRDerbyRoundResult {
    static int Compare(const HRDerbyRoundResult& a, const HRDerbyRoundResult& b) {
        return a.roundNumber - b.roundNumber;
    }

    int roundNumber = 0;
    int homeNoPlayer = 0, awayNoPlayer = 0;
    int homeHRCount = 0, awayHRCount = 0;
};

// The home run derby: a knockout of sluggers, two at a time. Who starts one lays out its pairings and entrants.
class HRDerby {
public:
    explicit HRDerby(int noMaxRound) : info{.noMaxRound = noMaxRound}, rounds(noMaxRound) {}

    int noMaxRound() const { return info.noMaxRound; }
    int roundNumber() const { return info.roundNumber; }
    int roundIndex() const { return info.roundIndex(); }
    bool isOver() const { return roundNumber() > noMaxRound(); }
    bool isRoundEnd() const { return rounds.IsRoundEnd(roundNumber()); }
    int GetRoundNumber() const;  // the last that was completed

    HRDerbyRound* GetPlayerRound() { return GetPlayerRound(roundNumber()); }
    HRDerbyRound* GetPlayerRound(int noRound);

    uint64_t seed = 0;  // of all that is reckoned in it
    HRDerbyInfo info;
    HRDerbyRounds rounds;
    HRDerbyPlayers players;
};
}  // namespace Match
