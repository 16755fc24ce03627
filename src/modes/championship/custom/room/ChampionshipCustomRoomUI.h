#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "ui/UIBase.h"

class Button;
class ChampionshipCustomRoomInfoUI;
class ChampionshipCustomRoomRewardUI;
class Slider;
class Text;

// The room itself, beside what happens in it: its settings and pot, how full it is, and when its rounds begin.
class ChampionshipCustomRoomUI : public UIBase {
public:
    void Apply(const Shared<Championship::RoomInfo>& room);

private:
    void ApplyMembers(const Championship::RoomInfo& room);
    void ApplyTimeTable(const Championship::RoomInfo& room);

    Ref<ChampionshipCustomRoomInfoUI> ui_RoomInfo;
    Ref<ChampionshipCustomRoomRewardUI> ui_RoomReward;
    Ref<SceneObject> go_Waiting;
    Ref<Slider> slider_Cur, slider_Min;
    Ref<Text> label_Members, label_TimeTable;
    Ref<Button> button_Invite;

    FIELDS(UIBase, ui_RoomInfo, ui_RoomReward, go_Waiting, slider_Cur, slider_Min, label_Members, label_TimeTable,
           button_Invite)
};
