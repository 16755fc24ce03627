#pragma once
#include "cardviews/detail/PlayerDetailBoxUI.h"

class Toggle;
class UnitRecordUI;

// What the player did in his season, and what the card did on the club's ladders.
class PlayerDetailRecordUI : public UIBase {
public:
    using Tab = PlayerDetailBoxUI::UIRecordTab;

    Action<Tab> onClickTab;

    void Apply(const PlayerDetailBoxUI::SetInfo& setInfo);

private:
    void ShowBaseRecord(PlayerBase& card);
    void ShowClubRecords(const PlayerDetailBoxUI::SetInfo& setInfo);
    void ShowTab(Tab tab);
    void OnClickBaseRecord(bool isOn) { OnToggle(Tab::Real, isOn); }
    void OnClickMyClubRecord(bool isOn) { OnToggle(Tab::MyClub, isOn); }
    void OnToggle(Tab tab, bool isOn);

    Tab shown = Tab::Real;

    std::array<Ref<Toggle>, 2> button_Tabs;
    Ref<SceneObject> go_Base, go_MyClub;
    Ref<UnitRecordUI> uiBasePitcher, uiBaseBatter;
    std::array<Ref<UnitRecordUI>, 2> uiClubPitcher, uiClubBatter;  // on the action ladder, on the highlight ladder

    FIELDS(UIBase, button_Tabs, go_Base, go_MyClub, uiBasePitcher, uiBaseBatter, uiClubPitcher, uiClubBatter)
    METHODS(OnClickBaseRecord, OnClickMyClubRecord)
};
