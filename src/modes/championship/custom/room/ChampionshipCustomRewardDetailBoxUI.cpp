#include "modes/championship/custom/room/ChampionshipCustomRewardDetailBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(ChampionshipCustomRewardDetailBoxUI)
POPUP(ChampionshipCustomRewardDetailBoxUI, 126, Popup::Page, 920, UIResc(2010))

void ChampionshipCustomRewardDetailBoxUI::OpenForRoom() {
    const auto& championship = ChampionshipManager::Inst();
    const Championship::RoomInfo& room = *championship.roomInfo;
    const int64_t pot = room.joinFee * championship.memberList.Count();
    if (pot < 1) return void(MessageBoxUI::Open(MsgType::Ok, Texts::noPotInCup));
    const auto [winner, second] = Championship::Utility::SharesOfFees(room.costData->TID);
    Open(pot, winner, second);
}

void ChampionshipCustomRewardDetailBoxUI::Open(int64_t totalGold, int winnerRate, int semiRate) {
    auto box = MainUI::Open<ChampionshipCustomRewardDetailBoxUI>(UI::ChampionshipCustomRewardDetailBoxUI);
    if (box) box->Apply(totalGold, {winnerRate, semiRate});
}

void ChampionshipCustomRewardDetailBoxUI::Apply(int64_t totalGold, const std::array<int, 2>& rates) {
    constexpr int whole = 100;
    using Manage::Utility::GetNumberString;
    const int paid = rates[0] + rates[1];
    UIUtil::SetText(text_TotalRewardCount, GetNumberString(totalGold));
    UIUtil::SetText(text_Shares, Texts::sharesOfFees, paid, whole - paid);
    for (size_t i = 0; i < rates.size(); ++i) {
        UIUtil::SetText(text_UnitPercent[i], "{0}%", rates[i]);
        UIUtil::SetText(text_UnitRewardCount[i],
                        Manage::Utility::GetMoneyValue(MoneyType::Gold, totalGold * rates[i] / whole));
    }
}
