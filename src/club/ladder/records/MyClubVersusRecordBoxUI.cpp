#include "club/ladder/records/MyClubVersusRecordBoxUI.h"

#include "club/ladder/records/MyClubVersusRecordPlayerUI.h"
#include "club/ladder/records/MyClubVersusRecordTeamUI.h"
#include "club/ladder/records/MyClubVersusRecordTopRankUI.h"
#include "club/ladder/records/MyClubVersusRecordUserRankUI.h"
#include "facts/club/MyClubManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubVersusRecordBoxUI)
POPUP(MyClubVersusRecordBoxUI, 38, Popup::Page, 950, UIResc("MyClubVersus", "MyClubVersusRecordBoxUI"))

Ref<MyClubVersusRecordBoxUI> MyClubVersusRecordBoxUI::Shown() {
    const Popup& popup = UI::MyClubVersusRecordBoxUI;
    return MainUI::IsActiveUI(popup) ? MainUI::GetUI<MyClubVersusRecordBoxUI>(popup) : Ref<MyClubVersusRecordBoxUI>();
}

void MyClubVersusRecordBoxUI::Open(const MyClub::LadderInfo& ladder) {
    auto box = MainUI::Open<MyClubVersusRecordBoxUI>(UI::MyClubVersusRecordBoxUI);
    box->vsInfo = &ladder;
    box->OnChangeTab(Type::UserRank);
}

void MyClubVersusRecordBoxUI::Init() { Follow(this, &MyClubVersusRecordBoxUI::ShowTeam, MyClubManager::changed); }

void MyClubVersusRecordBoxUI::OnChangeTab(Type type) {
    tab = type;
    for (size_t i = 0; i < toggles.size(); ++i) {
        toggles[i]->SetOn(int(i) == +type);
        UIUtil::SetActive(pages[i], int(i) == +type);
    }
    switch (type) {
        case Type::UserRank: return uiUserRank->Apply(vsInfo->type);
        case Type::Team: return uiTeam->OnClickRecord(*vsInfo);
        case Type::Pitcher: return uiPitcher->Apply(vsInfo->record, RecordType::Pitcher);
        case Type::Batter: return uiBatter->Apply(vsInfo->record, RecordType::Batter);
        case Type::Top5: return uiTop5->Apply(*vsInfo);
    }
}

void MyClubVersusRecordBoxUI::OnClickTab(bool on) {
    auto chosen = std::ranges::find_if(toggles, [](auto& toggle) { return toggle->isOn(); });
    const auto type = Type(chosen - toggles.begin());
    if (!on || type == tab) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    OnChangeTab(type);
}

void MyClubVersusRecordBoxUI::ShowTeam() {
    if (tab == Type::Team) uiTeam->Refresh();
}

void MyClubVersusRecordBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
