#include "missions/box/MissionBoxUI.h"

#include <map>

#include "facts/locks/ContentsID.h"
#include "facts/notification/Notification.h"
#include "runtime/object/Reflect.h"
#include "texts/Alarms.h"
#include "texts/Missions.h"
#include "ui/MainUI.h"
#include "ui/app/AppMove.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/frames/TabFrameUI.h"

OTHER_POPUPS(PlayerDetailBoxUI, RewardEffectBoxUI, MyClubLineupViewBoxUI)

COMPONENT(MissionUI)
COMPONENT(MissionBoxUI)
POPUP(MissionBoxUI, 36, Popup::Page, 950, UIResc("Mission", "MissionBoxUI"))

namespace {
using MissionTab = MissionBoxUI::MissionTab;

auto& AddedTabs() {
    static std::map<MissionTab, MissionBoxUI::Tab> tabs;
    return tabs;
}

TabFrameUI::SubTabUI ButtonOf(MissionTab missionTab) {
    using enum Notification::Type;
    switch (missionTab) {
        case MissionTab::Repeated:
            return {.titleStringTID = Texts::regularMissions,
                    .contentsID = ContentsID::regularMissions,
                    .notiTypes = {MissionDaily, MissionWeekly, MissionMonthly}};
        case MissionTab::Growth:
            return {.titleStringTID = Texts::growthMissions,
                    .contentsID = ContentsID::growthMissions,
                    .notiTypes = {MissionGrow}};
        case MissionTab::Achievement:
            return {.titleStringTID = Texts::achievements,
                    .contentsID = ContentsID::achievements,
                    .notiTypes = {MissionAchievement}};
        default: return {.titleStringTID = Texts::hallOfFame, .contentsID = ContentsID::hallOfFame};
    }
}

Ref<MissionBoxUI> TheBox() { return MainUI::GetUI<MissionBoxUI>(UI::MissionBoxUI); }

const bool moves = AppMove::AddPopup(UI::MissionBoxUI, [](int tab, int subTab) {
    MissionBoxUI::Open({MissionTab(tab), subTab});
});
}  // namespace

bool MissionBoxUI::AddTab(MissionTab missionTab, Tab tab) {
    return AddedTabs().emplace(missionTab, std::move(tab)).second;
}

void MissionBoxUI::Open(SetInfo setInfo) {
    auto box = MainUI::Open<MissionBoxUI>(UI::MissionBoxUI);
    if (!box) return;
    box->setInfo = setInfo;
    box->Apply();
}

void MissionBoxUI::Refresh(MissionTab missionTab) {
    if (setInfo.currentTab == missionTab) RefreshUI();
}

void MissionBoxUI::Close() { MainUI::InactiveUI(UI::MissionBoxUI); }

bool MissionBoxUI::IsActive() { return MainUI::IsActiveUI(UI::MissionBoxUI); }

Ref<MissionUI> MissionBoxUI::FindTab(MissionTab missionTab) {
    auto box = TheBox();
    return box ? box->tabUIs[size_t(missionTab)] : nullptr;
}

MissionBoxUI::SetInfo MissionBoxUI::GetSetInfo() {
    auto box = TheBox();
    return box ? box->setInfo : SetInfo();
}

void MissionBoxUI::Init() {
    popupFrameUI->Init();
    tabFrameUI->Init();
    for (size_t tab = 0; tab < tabCount; ++tab) MakeTab(MissionTab(tab));
    tabFrameUI->Apply();
}

void MissionBoxUI::MakeTab(MissionTab missionTab) {
    auto button = ButtonOf(missionTab);
    button.index = +missionTab;
    button.onClickIndex = Bind(this, &MissionBoxUI::OnClickTab);
    tabFrameUI->SetTab(+missionTab, std::move(button));

    auto added = AddedTabs().find(missionTab);
    if (added == AddedTabs().end()) return;
    for (int subTab = 0; auto& [titleID, onClick] : added->second.subTabs)
        tabFrameUI->SetTab(+missionTab, subTab++, {.titleStringTID = titleID, .onClickAction = onClick});
    Follow(
        this, [this, missionTab] { Refresh(missionTab); }, *added->second.changed);
    tabUIs[size_t(missionTab)] = MakeUI<MissionUI>(go_Page, UIResc("Mission", added->second.templateName), false);
}

bool MissionBoxUI::Shuts() {
    for (auto* above : {&UI::RewardEffectBoxUI, &UI::PlayerDetailBoxUI, &UI::MyClubLineupViewBoxUI})
        if (MainUI::IsActiveUI(*above)) {
            MainUI::GetUI(*above)->Shuts();
            return true;
        }
    OnClickClose();
    return true;
}

void MissionBoxUI::OnClickClose() { SetActive(false); }

void MissionBoxUI::Apply() {
    InActiveTabs();
    currentTabUI = {};
    tabFrameUI->SelectTab(+setInfo.currentTab, 0, true);
}

void MissionBoxUI::OnClickTab(int index) {
    auto chosen = MissionTab(index);
    setInfo = {chosen, chosen == setInfo.currentTab ? setInfo.subTab : 0};
    auto added = AddedTabs().find(chosen);
    if (added == AddedTabs().end() || !added->second.request) return RefreshUI();
    tabFrameUI->Refresh();
    added->second.request();
}

void MissionBoxUI::RefreshUI() {
    auto tab = tabUIs[size_t(setInfo.currentTab)];
    if (tab != currentTabUI) {
        InActiveTabs();
        currentTabUI = tab;
        if (tab) tab->SetActive(true), tab->Apply(setInfo.subTab);
    }
    if (tab) {
        popupFrameUI->SetTitle(tab->TitleID());
        tab->Refresh();
    }
    tabFrameUI->Refresh();
}

void MissionBoxUI::InActiveTabs() {
    popupFrameUI->SetTitle("");
    for (auto& tab : tabUIs)
        if (tab) tab->SetActive(false);
}
