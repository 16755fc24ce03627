#pragma once
#include "net/Result.h"
#include "ui/UIBase.h"

class Button;
class InputField;
class Text;

// Claims a name that is kept for the player, with the code that he was given for it.
class UserNameAdvanceBoxUI : public UIBase {
public:
    static void Open(const std::string& reservedName, std::string_view message);
    static void OnAnswer(const Net::Result& result);

    bool Shuts() override;

private:
    void OnChangeInputValue(const std::string& text);
    void OnClickRegist();
    void OnClickClose() { Shuts(); }

    Ref<InputField> input_Name;
    Ref<Button> button_Change;
    Ref<Text> text_Desc;
    std::string inputName;

    FIELDS(UIBase, input_Name, button_Change, text_Desc)
    METHODS(OnChangeInputValue, OnClickRegist, OnClickClose)
};
