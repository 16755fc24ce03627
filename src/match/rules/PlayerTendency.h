#pragma once
#include "cards/tables/PlayerDefineTendencyTBL.h"
#include "match/rules/PlayerTendencyEffect.h"

namespace Match {
class Player;

// The habits of a card, each of which shows only in some situations. They are tested anew before every pitch.
class PlayerTendency {
public:
    explicit PlayerTendency(const Player& player);

    void Reset();
    void Execute();
    std::array<bool, 4> Execute(int tendencyTID) const;  // which of its conditions hold; changes nothing
    bool CheckCondition(int conditionTID) const;
    bool IsValid(int conditionTID) const { return std::ranges::count(validTendency, conditionTID) > 0; }
    void ChangeTendency(int index, int tendencyTID);  // an empty place stays empty

    std::array<Row<PlayerDefineTendencyData>, 3> data;
    std::array<int, 3> validTendency{};  // the first conditions of the last one tested, if all of them held
    PlayerTendencyEffect effect;

private:
    bool IsExecute_contidion(std::span<const int> conditionTIDs);

    const Player& player;
};
}  // namespace Match
