#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class MyClubCreatePlayerListUI;
class Text;
class UnitTeamUI;

// The last look before founding: the club as it will be, and its 25 players.
class MyClubCreateTeamInfoUI : public UIBase {
public:
    void Apply(int teamTID);

    Action<> onConfirm, onTeamReset;

private:
    void OnClickConfirm();
    void OnClickTeamReset();

    Ref<UnitTeamUI> unitTeamUI;
    Ref<Text> text_ClubName;
    Ref<MyClubCreatePlayerListUI> playerListUI;

    FIELDS(UIBase, unitTeamUI, text_ClubName, playerListUI)
    METHODS(OnClickConfirm, OnClickTeamReset)
};
