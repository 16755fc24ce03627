#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(GameDelayPolicyType, None, Hold, IBB, StraightBB)

struct GameDelayPolicyData {
    GameDelayPolicyType type{};
    int limit = 0;
    int PopupNoticeCount = 0;  // the text is shown at that count
    int stringTID = 0;

    COLUMNS(type, limit, PopupNoticeCount, stringTID)
};

// How often a side of a duel may do what holds up the game.
class GameDelayPolicyTBL : public ListTable<GameDelayPolicyTBL, GameDelayPolicyData> {
public:
    static int GetLimit(GameDelayPolicyType type);  // of its last row
    static Row<Data> GetData(GameDelayPolicyType type, int count);
};
