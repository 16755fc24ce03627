#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class MyClubPromoteLineupUI;
class PlayerBase;
class PlayerDetailMentoringUI;

// The club's cards that have a skill, and beside them the skills of the one that is picked.
class MyClubPromoteSkillSceneUI : public UIBase {
public:
    void Init() override;
    void Apply();

    Action<Shared<PlayerBase>, int> onSkillLevelUp;  // with the slot

private:
    void Refresh();
    void ShowSelected();
    void OnSkillLevelUp(int slotIdx);

    Ref<MyClubPromoteLineupUI> uiLineup;
    Ref<SceneObject> go_Panel;
    Ref<PlayerDetailMentoringUI> uiSkill;

    FIELDS(UIBase, uiLineup, go_Panel)
};
