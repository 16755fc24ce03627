#pragma once
#include "ui/UIBase.h"

class ChampionshipScheduleUI;

// The bracket of the room that the player is in. It follows the matches while it is open.
class ChampionshipCustomScheduleBoxUI : public UIBase {
public:
    static void Open();

    void Init() override;
    void Clear() override;
    bool Shuts() override;

private:
    void Refresh();
    void OnClickClose() { SetActive(false); }

    Ref<SceneObject> go_Board;
    Ref<ChampionshipScheduleUI> scheduleUI;

    FIELDS(UIBase, go_Board)
    METHODS(OnClickClose)
};
