#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Text;

// A line of the list of favourites: one of them, or all.
class MyClubAuctionInterestSlotUI : public UIBase {
public:
    static std::string Describe(int cardTID);  // empty for a card that isn't there

    void Apply(int newTID, int selectedTID, bool isEnabled);
    void Adjust(int selectedTID, bool isEnabled);  // lights the one that is chosen

    Action<int> onClickSelect;

private:
    void OnClickSelect() { onClickSelect(cardTID); }
    void OnClickCancel();

    Ref<Button> button;
    Ref<Text> text_Player;
    Ref<SceneObject> go_Selected;
    int cardTID = -1;

    FIELDS(UIBase, button, text_Player, go_Selected)
    METHODS(OnClickSelect, OnClickCancel)
};
