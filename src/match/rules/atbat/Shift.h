#pragma once
#include "match/rules/atbat/Act.h"

struct AutoFormationData;

namespace Match {
// Where the fielders stand: as the user says for this batter, or else as the table does for each pitch.
class Shift : public Act {
public:
    using Act::Act;

    void Reset() {
        shiftFormTID = 0;
        isChosen = false;
    }
    void SetShiftFormationTID(int TID);
    void OnDefenseFormation();
    int GetAutoShiftFormationTID() const;

    int shiftFormTID = 0;

private:
    bool isChosen = false;

    bool CheckGameSituation(const AutoFormationData& row) const;
    bool CheckRunnerSituation(const AutoFormationData& row) const;
    bool CheckBatter(const AutoFormationData& row) const;
};
}  // namespace Match
