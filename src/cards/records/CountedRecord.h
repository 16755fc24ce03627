#pragma once
#include <array>

#include "cards/records/IRecord.h"

// A record that counts plays, each kind of play under its Type. Type ends with RecordMax.
template <class PlayType>
class CountedRecord : public IRecord {
public:
    using Type = PlayType;

    int GetRecord(Type type) const { return record[size_t(type)]; }
    void AddRecord(Type type, int value) {  // plays are never taken back
        if (value > 0) record[size_t(type)] += value;
    }
    void Add(const CountedRecord& other) {
        for (int i = 0; i < +Type::RecordMax; ++i) AddRecord(Type(i), other.GetRecord(Type(i)));
    }
    bool isGamePlay() const { return order != 0; }

    std::array<int, 18> record{};  // as many as packets carry of every kind
    int position = 0;
    int order = 0;  // in which he came into the game; 0 while he hasn't

protected:
    using IRecord::IRecord;
};
