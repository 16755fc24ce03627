#pragma once
#include "net/Result.h"
#include "runtime/base/Color.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Image;
class InputField;
class Text;

// Claims a name that is kept for the player, with the code that he was given for it.
class UserNameAdvanceBoxUI : public UIBase {
public:
    NESTED_ENUM(NameCheck, None, Fail, CodeLengthOver, Ok)

    struct SetInfo {
        std::string inputName;  // the name that is kept
        std::string code;
        NameCheck nameCheckRes = NameCheck::None;
        Action<const std::string&, const std::string&> onPacketReservedChangeName;  // with code and name
    };

    static void Open(SetInfo setInfo);
    static void Close();
    static void Refresh(Net::ReturnCode code, std::string_view errorText);  // the empty input tells it

    void Init() override;
    void OnBackKey() override { Close(); }

private:
    void Apply(SetInfo setInfo);
    void ApplyError(Net::ReturnCode code, std::string_view errorText);
    void OnChangeInputValue(const std::string& text);
    void OnClickRegist();
    void OnClickClose();

    Ref<InputField> input_Name;
    Ref<Button> button_Change;
    Ref<Text> text_Placeholder, text_Name, text_Result;
    Ref<Image> image_FailIcon;
    SetInfo mSetInfo;
    Color originPlaceholderColor;

    FIELDS(UIBase, input_Name, button_Change, text_Placeholder, text_Name, text_Result, image_FailIcon)
    METHODS(OnChangeInputValue, OnClickRegist, OnClickClose)
};
