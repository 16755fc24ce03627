#include "cardviews/lineup/manage/LineupManageTopUI.h"

#include "cards/Roster.h"
#include "cards/utility/StatUtility.h"
#include "engine/core/GameGlobal.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/PressEvents.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(LineupManageTopUI)
COMPONENT(LineupManageTabUI)

void LineupManageTopUI::Apply(const Shared<Roster>& roster, LineupUI::MainTab tab, LineupUI::Top top) {
    SetTab(tab);
    SetTeam(roster, top);
}

void LineupManageTopUI::SetTab(LineupUI::MainTab tab) {
    curTab = tab;
    (tab == LineupUI::MainTab::Batter ? togBatter : togPitcher)->SetOn(true);
}

void LineupManageTopUI::SetTeam(const Shared<Roster>& roster, LineupUI::Top top) {
    if (!roster) return;
    go_Formation->SetActive(top != LineupUI::Top::OVR);
    go_Overall->SetActive(top != LineupUI::Top::Formation);
    int overall = Manage::Utility::GetAVGOverall(roster->GetMainRosterPlayers());
    UIUtil::SetText(label_Overall, ToText(overall));
    UIUtil::SetSlider(slider, float(overall), 0, float(GameGlobal::maxStatusLimit()));
}

void LineupManageTopUI::OnBatterTab(bool isOn) {
    if (isOn) Choose(LineupUI::MainTab::Batter);
}

void LineupManageTopUI::OnPitcherTab(bool isOn) {
    if (isOn) Choose(LineupUI::MainTab::Pitcher);
}

void LineupManageTopUI::Choose(LineupUI::MainTab tab) {
    if (curTab == tab) return;
    curTab = tab;
    AppSound::PlayUISound(UIEffectSound::Select);
    onTabChange(tab);
}

void LineupManageTabUI::OnCreated() {
    for (int tab = 0; auto& toggle : tabs) {
        toggle->onChange.Add(Bind(this, [this, subTab = LineupUI::SubTab(tab++)](bool isOn) {
            if (isOn && !isApplying) onTabChange(subTab);
        }));
        // The open tab tells of no change, but is heard like the others.
        toggle->object().GetOrAdd<PressEvents>()->onDown.Add([toggle] {
            if (toggle->isOn()) AppSound::PlayUISound(UIEffectSound::Select);
        });
    }
}

void LineupManageTabUI::Apply(const LineupUI::SetInfo& info) {
    const bool isOffered[] = {info.isGraphTab, info.isStorageTab, info.isInventoryTab, info.isTeamDeckTab};
    isApplying = true;
    for (size_t tab = 0; tab < tabs.size(); ++tab) {
        UIUtil::SetActive(tabs[tab], isOffered[tab]);
        tabs[tab]->SetOn(int(tab) == +info.subTab);
    }
    isApplying = false;
    imgNewTeamDeck->SetActive(info.isNewTag);
}
