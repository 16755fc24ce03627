/*
 * Lists the lineup cards with the head coach's bonuses, pitchers and batters apart. The coach
 * passed to Open supplies the line of teams; the rows come from the main roster and are rebuilt by
 * Refresh.
 */
#include "club/coach/boxes/MyClubHeadCoachDetailBoxUI.h"

#include "cardviews/teamdeck/BuffStatTableUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(MyClubHeadCoachDetailBoxUI)
POPUP(MyClubHeadCoachPlayerDetailBoxUI, 118, Popup::Page, 950, UIResc(10064))

void MyClubHeadCoachDetailBoxUI::Open(const MyClub::TeamHeadCoach& coach) {
    auto box = MainUI::Open<MyClubHeadCoachDetailBoxUI>(UI::MyClubHeadCoachPlayerDetailBoxUI);
    UIUtil::SetText(box->text_AppliedTeams, coach.appliedTeamListDesc());
    // Set before Refresh, which reads the toggle to decide whose cards to list.
    box->toggle_Pitcher->SetOn(true);
    box->Refresh();
}

void MyClubHeadCoachDetailBoxUI::Refresh() {
    bool isPitcher = toggle_Pitcher->isOn();
    auto cards = DataCenter::Inst::myClubMgr->roster->GetMainRosterPlayers();
    // With the pitcher toggle on, batters are dropped; with it off, pitchers are. The rest is put
    // in slot order, and the columns must suit the same group.
    std::erase_if(cards, [=](auto& card) { return card->isPitcher() != isPitcher; });
    std::ranges::sort(cards, {}, [](auto& card) { return card->slotIndex(); });
    tableUI->Apply(cards, isPitcher ? pitcherStats : batterStats);
    for (auto& key : {image_Prefer_Color, image_Nonprefer_Color})
        key->SetColorOption(isPitcher ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
}
