#include "club/growth/points/MyClubPromoteChangeSceneUI.h"

#include "cards/PlayerBase.h"
#include "cards/growth/PointTables.h"
#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "club/growth/points/MyClubPromoteChangeUI.h"
#include "club/growth/points/MyClubPromoteTrainerUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteChangeSceneUI)

void MyClubPromoteChangeSceneUI::Init() {
    uiLineup->Init();
    uiLineup->onSelectPlayer = Bind(this, [this](const PlayerList&) { RefreshChangeUI(); });
    uiLineup->onFilterPlayer = uiTrainer->onExpire = Bind(this, &MyClubPromoteChangeSceneUI::RefreshChangeUI);
    uiChange->Init();
    uiChange->onSelectSlot = Bind(this, &MyClubPromoteChangeSceneUI::OnKindSlot);
    uiChange->onPointChange =
        Bind(this, [this](int64_t least, int64_t most) { onChangePoint(least, most, uiLineup->GetSelectList()); });
    for (int i = 0; auto& tab : toggle_Tabs)
        tab->onChange.Add(Bind(this, [this, type = TabType(i++)](bool isOn) {
            if (isOn) OnClickTab(type);
        }));
}

void MyClubPromoteChangeSceneUI::Apply() {
    using enum MyClubPromoteLineupUI::AddFilter;
    using enum MyClubPromoteLineupUI::SortType;
    bool isTP = curType == TabType::Tp;
    toggle_Tabs.at(size_t(+curType))->SetOn(true);

    auto& picker = uiLineup->setInfo = {.teamRoster = DataCenter::Inst::myClubMgr->roster,
                                        .curRosterType = RosterType::Inven,
                                        .isMultiSelect = true,
                                        .sortType = isTP ? TPChange : Default};
    picker.AddFilterType(IsSpare);
    if (!isTP) picker.AddFilterType(IsHaveSkill);
    uiLineup->Apply();
    uiChange->Apply(isTP);
    uiTrainer->SetActive(isTP);
    uiTrainer->Apply();
    UIUtil::SetActive(go_SkillNote, !isTP);
}

void MyClubPromoteChangeSceneUI::OnGrown() {
    auto& picker = uiLineup->setInfo;
    std::erase_if(picker.selPlayers, [&](auto& card) { return !picker.Filtering(*card); });
    uiLineup->Apply();
    RefreshChangeUI();
}

void MyClubPromoteChangeSceneUI::Refresh_Point() { uiChange->Refresh_Point(); }

void MyClubPromoteChangeSceneUI::RefreshChangeUI() { uiChange->Refresh(uiLineup->GetSelectList()); }

void MyClubPromoteChangeSceneUI::OnClickTab(TabType type) {
    if (curType != type) {
        curType = type;
        Apply();
    }
}

void MyClubPromoteChangeSceneUI::OnKindSlot(const MyClubPointChangeData& row, bool select) {
    auto& picker = uiLineup->setInfo;
    for (auto& card : picker.GetPlayerList()) {
        if (!row.Covers(card->cardKindTID())) continue;
        if (select)
            picker.SelectPlayer(card, false);
        else
            picker.ReleasePlayer(*card);
    }
    uiLineup->Refresh();
    RefreshChangeUI();
}
