/*
 * Fills the record panel of a card: the real season's numbers on one tab, the club's counters on
 * the other. Apply writes both tabs at once and then shows the one SetInfo asks for, so a later
 * switch between them changes visibility and loads nothing. Pitchers and batters have separate
 * widgets, and each fill shows the fitting one and hides its twin.
 */
#include "cardviews/detail/PlayerDetailRecordUI.h"

#include "cards/PlayerBase.h"
#include "cards/records/BatterRecord.h"
#include "cards/records/CustomRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/records/RealRecord.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitRecordUI.h"

COMPONENT(PlayerDetailRecordUI)

namespace {
// Dashes until the service has told the numbers.
template <class Counted>
void ShowCounters(UnitRecordUI& ui, const MyClub::DetailMyClubRecord* counters) {
    if (!counters) {
        CustomRecord none(0);
        return ui.Apply(&none);
    }
    Counted record;
    // The place in the list is the record type: the first count goes to type 0, the second to type
    // 1, so the list must keep the order of Counted::Type.
    for (int type = 0; int count : counters->record) record.SetRecord(typename Counted::Type(type++), count);
    ui.Apply(&record);
}
}  // namespace

void PlayerDetailRecordUI::Apply(const PlayerDetailBoxUI::SetInfo& setInfo) {
    if (!setInfo.pBase) return SetActive(false);
    UIUtil::SetButtonName(button_Tabs[+Tab::Real], ToText(setInfo.pBase->year()));
    ShowBaseRecord(*setInfo.pBase);
    ShowClubRecords(setInfo);
    ShowTab(setInfo.recordTab);
}

void PlayerDetailRecordUI::ShowBaseRecord(PlayerBase& card) {
    UIUtil::SetActive(uiBasePitcher, card.isPitcher());
    UIUtil::SetActive(uiBaseBatter, !card.isPitcher());
    (card.isPitcher() ? uiBasePitcher : uiBaseBatter)->Apply(card.realRecord().get());
}

void PlayerDetailRecordUI::ShowClubRecords(const PlayerDetailBoxUI::SetInfo& setInfo) {
    bool isPitcher = setInfo.pBase->isPitcher();
    for (size_t ladder = 0; ladder < uiClubPitcher.size(); ++ladder) {
        // Without a list both ladders get null and show dashes. A list must hold an entry for each
        // ladder widget, in the same order.
        auto* counters = setInfo.lstMyClubRec ? &(*setInfo.lstMyClubRec)[ladder] : nullptr;
        UIUtil::SetActive(uiClubPitcher[ladder], isPitcher);
        UIUtil::SetActive(uiClubBatter[ladder], !isPitcher);
        if (isPitcher)
            ShowCounters<PitcherRecord>(*uiClubPitcher[ladder], counters);
        else
            ShowCounters<BatterRecord>(*uiClubBatter[ladder], counters);
    }
}

void PlayerDetailRecordUI::ShowTab(Tab tab) {
    // Set before SetOn, so that a report from the toggle finds tab == shown and OnToggle drops it.
    // Otherwise merely opening a card could play the click sound and call onClickTab.
    shown = tab;
    button_Tabs[size_t(tab)]->SetOn(true);
    UIUtil::SetActive(go_Base, tab == Tab::Real);
    UIUtil::SetActive(go_MyClub, tab == Tab::MyClub);
}

void PlayerDetailRecordUI::OnToggle(Tab tab, bool isOn) {
    if (!isOn || tab == shown) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    ShowTab(tab);
    onClickTab(tab);
}
