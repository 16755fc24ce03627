#pragma once
#include "match/rules/atbat/Act.h"

struct AutoFormationData;

namespace Match {
// Where the fielders stand against this batter: as the user says, or else as the table does.
class Shift : public Act {
public:
    using Act::Act;

    void Reset() { shiftFormTID = 0; }
    void SetShiftFormationTID(int TID);
    void OnDefenseFormation();
    int GetAutoShiftFormationTID() const;

    int shiftFormTID = 0;

private:
    bool CheckGameSituation(const AutoFormationData& row) const;
    bool CheckRunnerSituation(const AutoFormationData& row) const;
    bool CheckBatter(const AutoFormationData& row) const;
};
}  // namespace Match
