#include "club/growth/skills/MyClubPromoteSkillSceneUI.h"

#include "club/growth/picker/MyClubPromoteLineupUI.h"
#include "club/growth/skills/PlayerDetailMentoringUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"

COMPONENT(MyClubPromoteSkillSceneUI)

void MyClubPromoteSkillSceneUI::Init() {
    uiSkill = MakeUI<PlayerDetailMentoringUI>(go_Panel, UIResc("PlayerDetail", "PlayerDetailMentoringUI"));
    uiSkill->onClickSkillLevelUp = Bind(this, &MyClubPromoteSkillSceneUI::OnSkillLevelUp);
    uiLineup->Init();
    uiLineup->onSelectPlayer = Bind(this, [this](const PlayerList&) { ShowSelected(); });
    uiLineup->onChangeRoster = Bind(this, [this] { uiSkill->Apply({}, true); });
    uiLineup->onFilterPlayer = Bind(this, &MyClubPromoteSkillSceneUI::Refresh);
    Follow(this, &MyClubPromoteSkillSceneUI::Apply, MyClubManager::cardsChanged);
    Follow(this, &MyClubPromoteSkillSceneUI::Refresh, MyClubManager::cardsGrown);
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
