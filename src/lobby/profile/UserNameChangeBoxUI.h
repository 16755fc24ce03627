/*
 * The box for a new name, with static entry points that find the box themselves and private
 * handlers that follow the typing. Verdicts reached here and those of the service both become a
 * NameCheck, so a single Show can draw either.
 */
#pragma once
#include "net/Result.h"
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class Button;
class Image;
class InputField;
class Text;

// Changes the player's name. What he types is judged here first, then the service tells whether it is free.
class UserNameChangeBoxUI : public UIBase {
public:
    // The order matters: Show uses the value as an index into its texts and takes everything after
    // OK for a failure.
    NESTED_ENUM(NameCheck, None, OK, LengthFail, SPCharFail, SlangFail, OverlapFail, Error)

    static void Open();
    static void Close();
    static void OnNameChecked(const Net::Result& result);

    static NameCheck OnClientChecking(std::string_view name);
    static NameCheck FromReturnCode(Net::ReturnCode code);

    bool Shuts() override;

private:
    void Apply();
    void ApplyDesc();
    void Show(NameCheck check);
    void OnChangeInputValue(const std::string& text);
    void OnSendNameCheck();
    void OnClickChange();
    void OnClickClose() { Shuts(); }

    Ref<InputField> input_Name;
    Ref<Button> button_Change;
    Ref<Text> text_Result, text_Desc;
    Ref<Image> image_OKIcon, image_FailIcon;
    // These two differ while an answer is on its way for a text that has since been edited.
    std::string inputName, askedName;

    FIELDS(UIBase, input_Name, button_Change, text_Result, text_Desc, image_OKIcon, image_FailIcon)
    METHODS(OnChangeInputValue, OnSendNameCheck, OnClickChange, OnClickClose)
};
