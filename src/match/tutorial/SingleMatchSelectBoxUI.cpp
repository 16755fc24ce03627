/*
 * Runs the box on its own copy of the caller's MatchSelectInfo. Apply fills the widgets from it, a
 * click on a mode goes through Choose, the slider goes through TakeCount, and OK hands the copy to
 * the caller's callback. isNextStep decides whether OK ends the choice or first shows the slider.
 */
#include "match/tutorial/SingleMatchSelectBoxUI.h"

#include <cmath>

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Practice.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(SingleMatchSelectBoxUI)
POPUP(SingleMatchSelectBoxUI, 104, Popup::Page, 920)
RECORD(SingleMatchSelectBoxUI::ButtonItem)

void SingleMatchSelectBoxUI::ButtonItem::Apply(const MatchSelectInfo& info, Match::PlayType own) const {
    UIUtil::SetActive(go_Select, info.playType == own);
    // The ticket icon depends on the button's own mode, not on the chosen one, so it stays while
    // another mode is selected.
    UIUtil::SetActive(unit_ItemUI, info.checkFlag[+own]);
    if (unit_ItemUI) unit_ItemUI->Apply(info.quickTicketTID, "", "");
    UIUtil::SetText(text_ItemCount, "{0}", info.quickTicketCount);
}

Ref<SingleMatchSelectBoxUI> SingleMatchSelectBoxUI::Open(const MatchSelectInfo& info) {
    auto box = MainUI::Open<SingleMatchSelectBoxUI>(UI::SingleMatchSelectBoxUI, info.rescData);
    if (box) box->Apply(info);
    return box;
}

MatchSelectInfo SingleMatchSelectBoxUI::GetSetInfo() {
    auto box = MainUI::GetUI<SingleMatchSelectBoxUI>(UI::SingleMatchSelectBoxUI);
    return box ? box->setInfo : MatchSelectInfo();
}

void SingleMatchSelectBoxUI::Close() { MainUI::InactiveUI(UI::SingleMatchSelectBoxUI); }

void SingleMatchSelectBoxUI::Init() {
    frameUI->Init();
    unit_Strings->Apply();
}

void SingleMatchSelectBoxUI::Apply(const MatchSelectInfo& info) {
    // Setting the slider can raise its change event; until isInit is true again
    // OnChangeValue_Slider ignores it.
    isInit = false;
    setInfo = info;
    ShowStep(false);
    // A count above the maximum is cut: 30 becomes 20.
    UIUtil::SetSlider(slider_Count, float(std::min(info.playCount, info.maxPlayCount)), 1, info.maxPlayCount);
    // Reads the count back from the slider, so that setInfo and the text hold the cut value even
    // though the event was ignored.
    TakeCount();
    Choose(info.playType);
    unit_Item->Apply(info.quickTicketTID, info.quickTicketCount, UnitItemUI::NameType::xCOUNT);
    // Without a callback there is no shop to go to, so the button is hidden.
    UIUtil::SetActive(button_Shop, bool(info.onOpenShop));
    isInit = true;
}

void SingleMatchSelectBoxUI::ShowStep(bool isCount) {
    UIUtil::SetActive(go_MainGroup, !isCount);
    UIUtil::SetActive(go_SliderGroup, isCount);
    frameUI->SetTitle(isCount ? Texts::howManyMatches : Texts::howToPlay);
}

void SingleMatchSelectBoxUI::Choose(Match::PlayType type) {
    setInfo.playType = type;
    button_Action.Apply(setInfo, Match::PlayType::Play);
    button_Highlight.Apply(setInfo, Match::PlayType::Simulation);
    button_Quick.Apply(setInfo, Match::PlayType::Quick);
    // A choice of mode starts the question of the count afresh.
    isNextStep = setInfo.needsTicket();
    // A mode that takes tickets can't be started with none; the other modes don't look at the
    // ticket count.
    UIUtil::SetButtonEnabled(button_Start, !isNextStep || setInfo.quickTicketCount > 0);
}

void SingleMatchSelectBoxUI::TakeCount() {
    // The slider gives a float, so the nearest whole number counts: 3.6 is 4.
    setInfo.playCount = int(std::lround(slider_Count->Value()));
    UIUtil::SetText(text_CountDesc, Texts::winsInARow, setInfo.playCount);
}

void SingleMatchSelectBoxUI::OnChangeValue_Slider() {
    if (isInit) TakeCount();
}

void SingleMatchSelectBoxUI::OnClickOK() {
    // With 5 tickets the first OK shows the slider and clears isNextStep, and the second falls
    // through to the end. With a single ticket there is nothing to ask, and the first OK ends it.
    if (setInfo.quickTicketCount > 1 && isNextStep) {
        isNextStep = false;
        return ShowStep(true);
    }
    SetActive(false);
    const MatchSelectInfo chosen = setInfo;  // who is told may open the box anew
    chosen.onMatchStat(chosen);
}

void SingleMatchSelectBoxUI::OnClickShopOpen() {
    if (!setInfo.onOpenShop) return;
    SetActive(false);
    setInfo.onOpenShop(setInfo.shopIntroType);
}

void SingleMatchSelectBoxUI::OnOkSound() { AppSound::PlayUISound(UIEffectSound::Ok); }
void SingleMatchSelectBoxUI::OnCancelSound() { AppSound::PlayUISound(UIEffectSound::Cancel); }
void SingleMatchSelectBoxUI::OnSelectSound() { AppSound::PlayUISound(UIEffectSound::Select); }
