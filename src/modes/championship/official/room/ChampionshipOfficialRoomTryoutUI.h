#pragma once
#include "facts/championship/data/ChampionshipUser.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ChampionshipOfficialMemberItemUI;
class Toggle;
class UnitScrollRectUI;

// The ranking of the tryouts: around the player, or from the top. Each is asked for anew.
class ChampionshipOfficialRoomTryoutUI : public UIBase {
public:
    void Apply(const Championship::UserList& users);    // begins with his own place
    void Refresh(const Championship::UserList& users);  // what was asked for is there
    bool isOwnPlaceShown() const { return isActive() && !isTop; }

    Action<int> onUserDetail;
    Action<> onReqMyRankList, onReqTopRankList;

private:
    void FillRow(ChampionshipOfficialMemberItemUI& row, int index);
    void OnValueChangeMy(bool isOn);
    void OnValueChangeTop(bool isOn);

    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<SceneObject> go_EmptyGroup;
    Ref<Toggle> toggle_My, toggle_Top;
    Championship::UserList userList;
    bool isTop = false;

    FIELDS(UIBase, unit_Scroll, go_EmptyGroup, toggle_My, toggle_Top)
    METHODS(OnValueChangeMy, OnValueChangeTop)
};
