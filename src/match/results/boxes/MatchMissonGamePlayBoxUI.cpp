/*
 * Shows the missions of a match in two groups of slots and reports the cleared ones to the
 * service. Open does both in one go: it takes over the close action, sends the ids of cleared
 * goals, then fills the attack and defense slots. Each call to Open sends again, so it should be
 * made once per set of goals.
 */
#include "match/results/boxes/MatchMissonGamePlayBoxUI.h"

#include "foundation/resources/UIResc.h"
#include "protocol/missions/PlayMissions.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

RECORD(MatchMissonGamePlayBoxUI::SlotUI)
COMPONENT(MatchMissonGamePlayBoxUI)
POPUP(MatchMissonGamePlayBoxUI, 102, Popup::Page, 920, UIResc(9001))

namespace {
using MissionBox = MatchMissonGamePlayBoxUI;

// The number of slots is fixed by the box. With three slots and two goals the third slot is
// hidden, and goals beyond the last slot are not shown.
void FillSlots(const std::vector<MissionBox::SlotUI>& slots, const std::vector<MissionBox::Goal>& goals) {
    for (size_t i = 0; i < slots.size(); ++i) {
        UIUtil::SetActive(slots[i].go_This, i < goals.size());
        if (i < goals.size()) slots[i].Apply(goals[i]);
    }
}

// Looks at the goals and not at the slots, so a cleared goal that found no slot is still reported.
void ClaimCleared(const MissionBox::Goals& goals) {
    std::vector<int> cleared;
    for (auto* list : {&goals.attack, &goals.defense})
        for (auto& goal : *list)
            if (goal.isClear) cleared.push_back(goal.uID);
    // With nothing cleared, no message is sent.
    if (!cleared.empty()) Net::GProtocol::OnSend_N_MISSION_OUTBREAK_REWARD(std::move(cleared));
}
}  // namespace

void MatchMissonGamePlayBoxUI::SlotUI::Apply(const Goal& goal) const {
    UIUtil::SetActive(image_Clear, goal.isClear);
    UIUtil::SetText(text_Mission, goal.isClear ? Texts::reached : Texts::goalProgress, goal.count, goal.maxCount);
    ColorSetterUtil::SetColorSetter(text_Mission,
                                    goal.isClear ? ColorSetter::State::Custom0 : ColorSetter::State::Custom1);
}

void MatchMissonGamePlayBoxUI::Open(const Goals& goals, Action<> onClose) {
    auto box = MainUI::Open<MatchMissonGamePlayBoxUI>(UI::MatchMissonGamePlayBoxUI);
    // If the box does not open, nothing is claimed either.
    if (!box) return;
    box->onClose = std::move(onClose);
    ClaimCleared(goals);
    FillSlots(box->uiAttack, goals.attack);
    FillSlots(box->uiDeffense, goals.defense);
}

void MatchMissonGamePlayBoxUI::Close() {
    // The box is fetched and dereferenced only once it is known to be active.
    if (MainUI::IsActiveUI(UI::MatchMissonGamePlayBoxUI)) MainUI::GetUI(UI::MatchMissonGamePlayBoxUI)->Shuts();
}
