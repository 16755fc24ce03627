#pragma once
#include <array>
#include <cstdint>

#include "cards/records/IRecord.h"

// How often in a row a card did something: now, and at its best.
class StreakRecord : public IRecord {
public:
    NESTED_ENUM(Type, Game_Hit, Game_Homerun, Game_RBI, Game_Runs, Game_Steal, Bat_Hit, Bat_Homerun, Game_QS,
                Bat_Strikeout, Bat_Out, Game_Win, Game_Lose, RecordMax)

    struct Value {
        uint16_t ongoing = 0, maximum = 0;
        bool operator==(const Value&) const = default;
    };

    StreakRecord(int uniqueID, int cardTID, int teamTID) : IRecord(uniqueID, cardTID, teamTID) {}

    RecordType recordType() const override { return RecordType::Streak; }
    // With isLastValue, the copy's best streaks are those that are going on.
    void CopyTo(StreakRecord& target, bool isLastValue) const {
        target = *this;
        if (!isLastValue) return;
        for (Value& value : target.record) value.maximum = value.ongoing;
    }

    std::array<Value, +Type::RecordMax> record;
};
