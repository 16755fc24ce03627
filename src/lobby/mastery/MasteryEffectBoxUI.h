#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class Toggle;
class UnitScrollRectUI;

// All that the player has learned, and what it does for him.
class MasteryEffectBoxUI : public UIBase {
public:
    NESTED_ENUM(Tab, MyClub, Challenge)

    static void Open(Tab currentTab);
    static void Close();

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    void Apply();
    void ChangeTab(Tab tab);
    void OnTabMyClub(bool isOn);
    void OnTabChallenge(bool isOn);
    void ClosePopup() { SetActive(false); }

    Ref<UnitScrollRectUI> scrollRectUI;
    std::vector<Ref<Toggle>> button_Tabs;
    Ref<SceneObject> group_ChallengeMode, group_EffectList, group_Empty;

    FIELDS(UIBase, scrollRectUI, button_Tabs, group_ChallengeMode, group_EffectList, group_Empty)
    METHODS(OnTabMyClub, OnTabChallenge, ClosePopup)
};
