#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "ui/UIBase.h"

class Text;

// One line in the room of a championship that is over: how far the player came, if he played in it.
class ChampionshipRoomResultPageUI : public UIBase {
public:
    void Apply(const Championship::RoomInfo& room, const Championship::User& user);

private:
    Ref<Text> label_Result;

    FIELDS(UIBase, label_Result)
};
