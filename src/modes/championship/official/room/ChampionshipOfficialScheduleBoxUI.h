#pragma once
#include "modes/championship/bracket/ChampionshipScheduleBoxUI.h"

class Dropdown;
class Text;

// The bracket of the official championship that the player is in. Of a large one the groups can be chosen.
class ChampionshipOfficialScheduleBoxUI : public ChampionshipScheduleBoxUI {
public:
    static void Open();

    void Init() override;

private:
    void ApplySchedule() override;
    void ApplyTitle();
    void OnChangeDropdown(int index);

    Ref<Text> label_Title;
    Ref<SceneObject> go_Groups, go_ChampsGroup;  // the last one marks the winners' rounds
    Ref<Dropdown> ui_Dropdown;

    FIELDS(ChampionshipScheduleBoxUI, label_Title, go_Groups, go_ChampsGroup, ui_Dropdown)
    METHODS(OnChangeDropdown)
};
