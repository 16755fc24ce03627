#pragma once
#include "ui/UIBase.h"

class ChampionshipScheduleUI;
class Dropdown;
class Text;

// The bracket of the official championship that the player is in. Of a large one the groups can be chosen. It follows
// the matches while it is open.
class ChampionshipOfficialScheduleBoxUI : public UIBase {
public:
    static void Open();

    void Init() override;
    void Clear() override;
    bool Shuts() override;

private:
    void Refresh();
    void ApplyTitle();
    void OnChangeDropdown(int index);
    void OnClickClose() { SetActive(false); }

    Ref<Text> label_Title;
    Ref<SceneObject> go_Groups, go_Board, go_ChampsGroup;  // the last one marks the winners' rounds
    Ref<Dropdown> ui_Dropdown;
    Ref<ChampionshipScheduleUI> scheduleUI;
    int curDivisionNo = 0;

    FIELDS(UIBase, label_Title, go_Groups, go_Board, go_ChampsGroup, ui_Dropdown)
    METHODS(OnChangeDropdown, OnClickClose)
};
