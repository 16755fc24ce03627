#pragma once
#include "facts/match/LineupData.h"

namespace Match {
class Player;

// A substitution as it is planned and sent.
struct ChangeData {
    int inCardTID = 0, outCardTID = 0;

    bool operator==(const ChangeData&) const = default;
};

// A substitution that was made, until the match has shown it.
struct ChangeInfo {
    NESTED_ENUM(ChangeType, None, PlayerChange, PositionChange)

    Player* inPlayer = nullptr;
    Player* outPlayer = nullptr;
    ChangeType changeType = ChangeType::None;
};

// A line of the change sheet: a player, and the places that the sheet gives him.
class PlayerChangeData {
public:
    explicit PlayerChangeData(Player* player = nullptr) { Set(player); }
    void Set(Player* newPlayer);  // none changes nothing

    bool isValid() const { return player; }
    int cardTID() const;
    PlayerPosition position() const;
    int slotIndex() const;  // that he really has
    bool IsChanged(const LineupData& real) const;

    // Each line takes the other's player and keeps its position. A substitute also takes the place in the order.
    static void PlayerChange(PlayerChangeData& in, PlayerChangeData& out);
    static void PositionChange(PlayerChangeData& in, PlayerChangeData& out);

    Player* player = nullptr;
    LineupData lineupData;
};
}  // namespace Match
