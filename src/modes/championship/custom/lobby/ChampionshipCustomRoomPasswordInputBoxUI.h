#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class InputField;
class Text;

// Asks for the PIN of a room. The service says whether it is right.
class ChampionshipCustomRoomPasswordInputBoxUI : public UIBase {
public:
    static void Open(int roomID, Action<int> onComplete);  // with the right one

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void OnPasswordChanged(std::string typed);
    void OnClickEntry();
    void OnClickClose() { SetActive(false); }

    Ref<Button> button_Entry;
    Ref<InputField> inputField_Password;
    Ref<Text> text_Rule;
    int roomID = 0;
    Action<int> onComplete;

    FIELDS(UIBase, button_Entry, inputField_Password, text_Rule)
    METHODS(OnPasswordChanged, OnClickEntry, OnClickClose)
};
