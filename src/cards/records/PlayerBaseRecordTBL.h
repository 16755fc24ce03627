#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(PlayerBaseRecord, AB, AVG, HIT, RBI, HOMERUN, SB, Balls, Runs, OBP, SLG, ERA, OUT, WIN, LOSE, SAVE, SO, HOLD,
     P_Balls, WHIP, GAME, BSD, OBA, Max)

struct PlayerBaseRecordData {
    int cardTID = 0;
    std::array<float, +PlayerBaseRecord::Max> baseRecord{};

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(cardTID, baseRecord);
        // The file tells innings, with thirds as .333; the game counts outs.
        float& outs = baseRecord[+PlayerBaseRecord::OUT];
        outs = outs * 3 + 0.01f;
    }
};

// What the player of a card did in his season.
class PlayerBaseRecordTBL
    : public KeyedTable<PlayerBaseRecordTBL, PlayerBaseRecordData, &PlayerBaseRecordData::cardTID> {};
