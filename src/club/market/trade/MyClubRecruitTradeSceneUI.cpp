#include "club/market/trade/MyClubRecruitTradeSceneUI.h"

#include "club/growth/picker/MyClubPromoteSelectCardUI.h"
#include "club/market/trade/MyClubRecruitTradeOptionUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/Recruit.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitButton.h"

COMPONENT(MyClubRecruitTradeSceneUI)

void MyClubRecruitTradeSceneUI::Init() {
    uiOption->Init();
    unit_TradeButton->Init();
    for (auto& slot : ui_SlotItems) {
        slot->Init();
        slot->onClick = Bind(this, [this] {
            AppSound::PlayUISound(UIEffectSound::Ok);
            onSlotSelect();
        });
    }
}

void MyClubRecruitTradeSceneUI::Refresh(const MyClub::RecruitTradeData& trade) {
    for (size_t i = 0; i < ui_SlotItems.size(); ++i) {
        ui_SlotItems[i]->Apply(i < trade.sources.size() ? trade.sources[i] : nullptr);
        ui_SlotItems[i]->OnActivePopup(trade.isSpecialTrade());
    }
    auto go = Bind(this, [this] { onTrade(); });
    if (trade.isAbleTrade())
        unit_TradeButton->Apply(AppString::GetString(Texts::makeTheTrade), MyClub::Utility::GetTradeMoneyType(),
                                trade.GetPrice(), go, UIEffectSound::Ok);
    else
        unit_TradeButton->Apply(AppString::GetString(Texts::makeTheTrade), go, UIEffectSound::Ok);
    unit_TradeButton->SetEnable(trade.isAbleTrade());
    UIUtil::SetButtonEnabled(button_Reset, !trade.sources.empty());
    uiOption->Apply(trade);
}
