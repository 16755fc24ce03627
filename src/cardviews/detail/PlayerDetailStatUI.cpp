/*
 * Runs the three tabs of a card's abilities and passes on to its own listener what their pages
 * report. Init wires the callbacks; Apply stores the card, which must not be null, and opens Stat;
 * OnClickButton then shows one page and fills it from the stored card. A page that is not open
 * keeps its earlier content until its tab is chosen.
 */
#include "cardviews/detail/PlayerDetailStatUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/detail/PlayerDetailStat_PositionUI.h"
#include "cardviews/detail/PlayerDetailStat_StatUI.h"
#include "cardviews/detail/PlayerDetailStat_TreeUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/CardDetail.h"
#include "ui/UIUtil.h"

COMPONENT(PlayerDetailStatUI)

void PlayerDetailStatUI::Init() {
    uiStat->Init();
    uiStat->onClickConditionRecovery =
        Bind(this, [this](const Shared<PlayerBase>& card, int itemUID) { onClickConditionRecovery(card, itemUID); });
    uiStat->onExpireBuff = Bind(this, [this](int type) { onExpireBuff(type); });
    uiTree->onClickKind = Bind(this, [this](const PlayerData* design) { onClickKind(design); });
    // Each handler captures its own copy of the running number, so button 0 reports Stat, 1
    // Position and 2 Tree. The buttons must stand in the order of the enum.
    for (int tab = 0; auto& button : button_Tabs)
        button->onChange.Add(Bind(this, [this, tab = Tab(tab++)](bool isOn) { OnToggle(tab, isOn); }));
}

void PlayerDetailStatUI::Apply(const Shared<PlayerBase>& card, bool isMyCard) {
    pBase = card;
    isMyPlayer = isMyCard;
    UIUtil::SetButtonName(button_Tabs[+Tab::Position], card->isPitcher() ? Texts::pitches : Texts::positions);
    UIUtil::SetActive(button_Tabs[+Tab::Tree], bool(card->myClubInfo));
    OnClickButton(Tab::Stat);
}

void PlayerDetailStatUI::OnToggle(Tab tab, bool isOn) {
    if (!isOn || tab == shown) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    OnClickButton(tab);
}

void PlayerDetailStatUI::OnClickButton(Tab tab) {
    shown = tab;
    button_Tabs[size_t(tab)]->SetOn(true);
    uiStat->SetActive(tab == Tab::Stat);
    uiPosition->SetActive(tab == Tab::Position);
    uiTree->SetActive(tab == Tab::Tree);
    switch (tab) {
        case Tab::Stat: uiStat->Apply(pBase, isMyPlayer); break;
        case Tab::Position: uiPosition->Apply(pBase); break;
        case Tab::Tree: uiTree->Apply(pBase); break;
    }
    // A design chosen in the tree must not outlast its tab, so each switch and each new card
    // reports none.
    onClickKind(nullptr);
}
