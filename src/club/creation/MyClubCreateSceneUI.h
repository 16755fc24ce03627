#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "ui/UIManager.h"

class TeamSelectUI;

// Founding a club in two steps: choose a team, then meet its players and confirm.
class MyClubCreateSceneUI : public UIManager {
public:
    NESTED_ENUM(Step, TeamSelect, TeamInfo, Max)

    void Init() override { NewBases(+Step::Max); }
    void Apply();

    Action<int> onClickConfirm;  // the team's group
    Action<int> onViewLineup;    // the team

private:
    void SetStep(Step step);
    void ShowTeamSelect();
    void ShowTeamInfo();
    void OnClickNextPage();
    void OnClickLineupView();

    Ref<SceneObject> pageRoot, go_Buttons;
    Ref<TeamSelectUI> teamSelectUI;

    FIELDS(UIManager, pageRoot, go_Buttons)
    METHODS(OnClickNextPage, OnClickLineupView)
};
