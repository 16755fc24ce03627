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
    bool CheckCondition(int conditionTID) const;

    std::array<Row<PlayerDefineTendencyData>, 3> data;
    std::array<bool, 3> isShowing{};  // which of them do at this pitch
    PlayerTendencyEffect effect;

private:
    bool Holds(const PlayerDefineTendencyData& tendency) const;

    const Player& player;
};
}  // namespace Match
