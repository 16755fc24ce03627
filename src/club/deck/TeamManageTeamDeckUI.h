#pragma once
#include "club/deck/TeamDeckSlotGroupUI.h"

// The club's deck slots, and a shortcut that lights up while a new deck could go on a free one.
class TeamManageTeamDeckUI : public UIBase {
public:
    void Apply();

    TeamDeck::SlotActions actions;

private:
    void OnClickShortcut() { slotGroupUI->OnShortcut(); }

    Ref<TeamDeckSlotGroupUI> slotGroupUI;
    Ref<Button> button_Shortcut;
    Ref<Text> text_ButtonName;
    Ref<SceneObject> image_Light, image_New;

    FIELDS(UIBase, slotGroupUI, button_Shortcut, text_ButtonName, image_Light, image_New)
    METHODS(OnClickShortcut)
};
