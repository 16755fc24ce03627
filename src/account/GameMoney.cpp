#include "account/GameMoney.h"

int64_t GMoneyData::GetCurrent(int key) const {
    auto found = _moneys.find(key);
    return found == _moneys.end() ? 0 : found->second;
}

int64_t GMoneyData::GetCurrent() const {
    int64_t sum = 0;
    for (auto& [key, value] : _moneys) sum += value;
    return sum;
}

GMoneyData* GameMoney::GetMoney(MoneyType type) {
    return +type >= 0 && +type < +MoneyType::Max ? &moneys[size_t(+type)] : nullptr;
}

int64_t GameMoney::GetValue(MoneyType type) const {
    auto* money = GetMoney(type);
    return money ? money->GetCurrent() : 0;
}

int64_t GameMoney::GetValue(MoneyType type, int subType) const {
    auto* money = GetMoney(type);
    return money ? money->GetCurrent(subType) : 0;
}

void GameMoney::SetValue(MoneyType type, int subType, int64_t value) {
    if (auto* money = GetMoney(type)) money->SetValue(subType, value);
}

void GameMoney::AddValue(MoneyType type, int subType, int64_t value) {
    if (auto* money = GetMoney(type)) money->AddValue(subType, value);
}
