#pragma once
#include <array>
#include <cstdint>
#include <map>

#include "cards/MoneyType.h"

// The balance of one currency, in amounts under keys of the server.
class GMoneyData {
public:
    void Reset() { _moneys.clear(); }
    void SetValue(int key, int64_t value) { _moneys[key] = value; }
    void AddValue(int key, int64_t value) { _moneys[key] += value; }
    int64_t GetCurrent(int key) const;
    int64_t GetCurrent() const;  // all of them
    int64_t current() const { return GetCurrent(); }

private:
    std::map<int, int64_t> _moneys;
};

// A wallet. A MoneyType without a balance reads as 0 and takes nothing.
class GameMoney {
public:
    void Reset() { moneys = {}; }
    GMoneyData* GetMoney(MoneyType type);
    const GMoneyData* GetMoney(MoneyType type) const { return const_cast<GameMoney*>(this)->GetMoney(type); }

    int64_t GetValue(MoneyType type) const;
    int64_t GetValue(MoneyType type, int subType) const;
    void SetValue(MoneyType type, int64_t value) { SetValue(type, 0, value); }
    void AddValue(MoneyType type, int64_t value) { AddValue(type, 0, value); }
    void SetValue(MoneyType type, int subType, int64_t value);
    void AddValue(MoneyType type, int subType, int64_t value);

private:
    std::array<GMoneyData, +MoneyType::Max> moneys;
};
