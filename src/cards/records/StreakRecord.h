#pragma once
#include <algorithm>
#include <array>
#include <cstdint>
#include <utility>

#include "cards/records/IRecord.h"

// How often in a row a card did something: now, and at its best.
class StreakRecord : public IRecord {
public:
    NESTED_ENUM(Type, Game_Hit, Game_Homerun, Game_RBI, Game_Runs, Game_Steal, Bat_Hit, Bat_Homerun, Game_QS,
                Bat_Strikeout, Bat_Out, Game_Win, Game_Lose, RecordMax)

    struct Value {
        // Both tell whether it has changed.
        bool Renew() {
            maximum = std::max(maximum, ++ongoing);
            return true;
        }
        bool Break() {
            const bool wasOngoing = ongoing > 0;
            ongoing = 0;
            return wasOngoing;
        }
        // As one number, for the way to the service
        int Pack() const { return int(ongoing | uint32_t(maximum) << 16); }
        static Value Unpack(int packed) { return {uint16_t(packed), uint16_t(uint32_t(packed) >> 16)}; }

        uint16_t ongoing = 0, maximum = 0;
        bool operator==(const Value&) const = default;
    };

    StreakRecord(int uniqueID, int cardTID, int teamTID) : IRecord(uniqueID, cardTID, teamTID) {}

    RecordType recordType() const override { return RecordType::Streak; }
    void Reset() { record = {}; }
    void SetRecord(Type type, Value value) {
        if (size_t(type) < record.size()) record[size_t(type)] = value;
    }
    // With isLastValue, the copy's best streaks are those that are going on.
    void CopyTo(StreakRecord& target, bool isLastValue) const {
        target = *this;
        if (!isLastValue) return;
        for (Value& value : target.record) value.maximum = value.ongoing;
    }

    std::array<Value, +Type::RecordMax> record;
};
