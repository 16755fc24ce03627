#include "club/growth/skills/MyClubPromoteSkillSceneUI.h"

#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "club/growth/skills/PlayerDetailMentoringUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(MyClubPromoteSkillSceneUI)

namespace {
constexpr int skillListener = 10020300;
}

void MyClubPromoteSkillSceneUI::Init() {
    uiSkill = MakeUI<PlayerDetailMentoringUI>(go_Panel, UIResc("PlayerDetail", "PlayerDetailMentoringUI"));
    uiSkill->onClickSkillLevelUp = Bind(this, &MyClubPromoteSkillSceneUI::OnSkillLevelUp);
    uiLineup->Init();
    uiLineup->onSelectPlayer = Bind(this, [this](const PlayerList&) { ShowSelected(); });
    uiLineup->onChangeRoster = Bind(this, [this] { uiSkill->Apply({}, true); });
    uiLineup->onFilterPlayer = Bind(this, &MyClubPromoteSkillSceneUI::Refresh);
    auto onNewCards = [this] {
        if (isActive()) Apply();
    };
    RefreshUI::Add(Bind(this, onNewCards), RefreshKey::GetPlayerCard, skillListener);
    RefreshUI::Add(Bind(uiSkill.get(), &PlayerDetailMentoringUI::RefreshSP), RefreshKey::GetMyClubPoint, skillListener);
}

void MyClubPromoteSkillSceneUI::Clear() {
    RefreshUI::Remove(RefreshKey::GetPlayerCard, skillListener);
    RefreshUI::Remove(RefreshKey::GetMyClubPoint, skillListener);
}

void MyClubPromoteSkillSceneUI::Apply() {
    uiLineup->Apply(DataCenter::Inst::myClubMgr->roster, RosterType::Lineup, false,
                    {MyClubPromoteLineupUI::AddFilter::IsHaveSkill});
    ShowSelected();
}

void MyClubPromoteSkillSceneUI::Refresh() {
    uiLineup->Refresh();
    ShowSelected();
}

void MyClubPromoteSkillSceneUI::ShowSelected() { uiSkill->Apply(uiLineup->selected(), true); }

void MyClubPromoteSkillSceneUI::OnSkillLevelUp(int slotIdx) {
    if (auto card = uiLineup->selected()) onSkillLevelUp(card, slotIdx);
}
