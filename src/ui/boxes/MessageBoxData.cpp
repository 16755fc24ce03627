#include "ui/boxes/MessageBoxData.h"

void MessageBoxData::AddMoney(int64_t gold, int64_t cash, int64_t mileage) {
    auto add = [this](MoneyType type, int64_t amount) {
        if (amount >= 0) itemUnits.emplace_back(ItemTBL::GetMoneyTID(type), amount);
    };
    add(MoneyType::Gold, gold);
    add(MoneyType::Cash, cash);
    add(MoneyType::Mileage, mileage);
}
