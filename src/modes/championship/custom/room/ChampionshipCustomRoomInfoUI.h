#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Text;

// What a room is like, and how long its present state lasts.
class ChampionshipCustomRoomInfoUI : public UIBase {
public:
    void Apply(const Shared<Championship::RoomInfo>& room);

protected:
    void OnFrame() override;

private:
    void ApplyRoomBase();
    void ApplyPassword();
    void WatchState();
    void RefreshTimer();

    Ref<Text> label_RoomNo, label_RoomName, label_UseDeck, label_Inning, label_Round, label_Password, label_RoomState,
        label_RoomTimer;
    Ref<SceneObject> sprite_SecretIcon;
    bool isShowPassword = false;  // where only members see it
    Shared<Championship::RoomInfo> roomInfo;
    Championship::RoomState shownState{};
    Countdown countdown;

    FIELDS(UIBase, label_RoomNo, label_RoomName, label_UseDeck, label_Inning, label_Round, label_Password,
           label_RoomState, label_RoomTimer, sprite_SecretIcon, isShowPassword)
};
