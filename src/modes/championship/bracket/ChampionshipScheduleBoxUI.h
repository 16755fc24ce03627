#pragma once
#include "ui/Popup.h"
#include "ui/UIBase.h"

class ChampionshipScheduleUI;

// The bracket of the room that the player is in, in a box over it. It follows the matches while it is open.
class ChampionshipScheduleBoxUI : public UIBase {
public:
    explicit ChampionshipScheduleBoxUI(const Popup* box = nullptr) : box(box) {}

    void Init() override;
    void Clear() override;
    bool Shuts() override;

protected:
    void Refresh();
    virtual void ApplySchedule();

    Ref<ChampionshipScheduleUI> scheduleUI;
    int curDivisionNo = 0;

private:
    void OnClickClose() { SetActive(false); }

    const Popup* const box;
    Ref<SceneObject> go_Board;

    FIELDS(UIBase, go_Board)
    METHODS(OnClickClose)
};
