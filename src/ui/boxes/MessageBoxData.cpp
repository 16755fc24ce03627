#include "ui/boxes/MessageBoxData.h"

MessageBoxData MessageBoxData::Ask(std::string question, Action<> then, std::string title) {
    return {.msgType = MsgType::OkCancel,
            .msg = std::move(question),
            .onMessage =
                [then](MsgID answer) {
                    if (answer == MsgID::Ok) then();
                },
            .title = std::move(title)};
}

void MessageBoxData::AddMoney(int64_t gold, int64_t cash, int64_t mileage) {
    const size_t before = itemUnits.size();
    auto add = [this](MoneyType type, int64_t amount) {
        if (amount >= 0) itemUnits.emplace_back(ItemTBL::GetMoneyTID(type), amount);
    };
    add(MoneyType::Gold, gold);
    add(MoneyType::Cash, cash);
    add(MoneyType::Mileage, mileage);
    moneyCount = itemUnits.size() - before;
    if (before == 0) PutCashFirst();
}

void MessageBoxData::PutCashFirst() {
    std::stable_partition(itemUnits.end() - ptrdiff_t(moneyCount), itemUnits.end(),
                          [](auto& money) { return money.itemTID == ItemTBL::GetMoneyTID(MoneyType::Cash); });
}
