#include "lobby/mastery/MasteryEffectBoxUI.h"

#include "account/UserInfo.h"
#include "account/mastery/MasteryBase.h"
#include "lobby/mastery/MasteryEffectItemUI.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MasteryEffectBoxUI)
POPUP(MasteryEffectBoxUI, 46, Popup::Page, 950, UIResc("MainMenu", "MasteryEffectBoxUI"))

void MasteryEffectBoxUI::Open(Tab currentTab) {
    auto box = MainUI::Open<MasteryEffectBoxUI>(UI::MasteryEffectBoxUI);
    if (!box) return;
    box->Apply();
    box->button_Tabs[size_t(+currentTab)]->SetOn(true);
    box->ChangeTab(currentTab);
}

void MasteryEffectBoxUI::Close() { MainUI::InactiveUI(UI::MasteryEffectBoxUI); }

void MasteryEffectBoxUI::Init() { scrollRectUI->Init(); }

void MasteryEffectBoxUI::Apply() {
    scrollRectUI->RemoveAll();
    auto core = UserInfo::Inst().masteryMgr.GetCore(Mastery::Type::MyClub);
    for (int order = 0; auto& mastery : core.lstCoreMastery)
        if (mastery->level > 0) scrollRectUI->AddItem<MasteryEffectItemUI>()->Apply(order++, *mastery);
    scrollRectUI->ResetPosition();
}

void MasteryEffectBoxUI::ChangeTab(Tab tab) {
    bool isClub = tab == Tab::MyClub;
    UIUtil::SetActive(group_EffectList, isClub);
    UIUtil::SetActive(group_ChallengeMode, !isClub);
    UIUtil::SetActive(group_Empty, isClub && !scrollRectUI->count());
}

void MasteryEffectBoxUI::OnTabMyClub(bool isOn) {
    if (isOn) ChangeTab(Tab::MyClub);
}
void MasteryEffectBoxUI::OnTabChallenge(bool isOn) {
    if (isOn) ChangeTab(Tab::Challenge);
}
