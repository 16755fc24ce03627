#pragma once
#include "ui/UIBase.h"

class ChampionshipScheduleUI;

// The bracket of the room that the player is in, in a box over it. It follows the matches while it is open.
class ChampionshipScheduleBoxUI : public UIBase {
public:
    void Init() override;
    void OnBackKey() override { OnClickClose(); }

protected:
    virtual void ApplySchedule();

    Ref<ChampionshipScheduleUI> scheduleUI;
    int curDivisionNo = 0;

private:
    void OnClickClose() { SetActive(false); }

    Ref<SceneObject> go_Board;

    FIELDS(UIBase, go_Board)
    METHODS(OnClickClose)
};
