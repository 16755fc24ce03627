#include "modes/quickmatch/setup/QuickMatchSelectSPUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/card/UnitCardUI.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/widgets/UnitChoiceUI.h"

COMPONENT(QuickMatchSelectSPUI)
POPUP(QuickMatchSelectSPUI, 41, Popup::Page, 950, UIResc(12026))

void QuickMatchSelectSPUI::Open(const QuickMatch::Team& team, Action<Shared<PlayerBase>> onSelect) {
    auto box = MainUI::Open<QuickMatchSelectSPUI>(UI::QuickMatchSelectSPUI);
    if (!box) return;
    box->onSelectSP = std::move(onSelect);
    box->starters = QuickMatch::Utility::GetStarters(team);
    box->pool_Starters->ClearItem();
    int current = -1;
    for (int index = 0; auto& card : box->starters) {
        auto item = box->pool_Starters->AddItem();
        item->Get<UnitCardUI>()->Apply(card);
        item->Get<UnitCardUI>()->SetRaycastTarget(false);
        item->Get<UnitChoiceUI>()->onChosen = Bind(box.get(), [box, index] { box->Select(index); });
        if (card->slotIndex() == team.starter) current = index;
        ++index;
    }
    box->Select(current);
}

void QuickMatchSelectSPUI::Select(int index) {
    chosen = index < 0 ? nullptr : starters[size_t(index)];
    for (int i = 0; i < pool_Starters->Count(); ++i) pool_Starters->FindItem<UnitChoiceUI>(i)->Set(i == index);
}

void QuickMatchSelectSPUI::OnClickChange() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (chosen) onSelectSP(chosen);
    Shuts();
}

void QuickMatchSelectSPUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    Shuts();
}
