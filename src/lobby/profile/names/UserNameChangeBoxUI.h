#pragma once
#include "net/Result.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Image;
class InputField;
class Text;

// Changes the player's name. What he types is judged here first, then the service tells whether it is free.
class UserNameChangeBoxUI : public UIBase {
public:
    NESTED_ENUM(NameCheck, None, OK, LengthFail, SPCharFail, SlangFail, OverlapFail, Error)

    struct SetInfo {
        void SetReturnCode(Net::ReturnCode code);

        std::string inputName;
        bool isFreeChange = false;
        NameCheck nameCheckRes = NameCheck::None;
        Action<const std::string&> onPacketNameCheck, onPacketNameChange;
    };

    static void Open();  // empty, and wired to the service: what the profile and the dashboard want
    static void Open(SetInfo setInfo);
    static void Close();
    static void Refresh(Net::ReturnCode code);  // what the service thinks of the name
    static bool isAwaitingCheck();              // false once the player has typed on, or left
    static std::string UserName();              // as it is typed
    static NameCheck OnClientChecking(std::string_view name);

    void OnBackKey() override { ClosePopup(); }

private:
    void Apply(SetInfo setInfo);
    void ApplyDesc();
    void ApplyPrice();
    void ApplyResult();
    void ClosePopup();

    void OnChangeInputValue(const std::string& text);
    void OnSubmitInputValue(const std::string& text);
    void OnSendNameCheck();
    void OnClickCheck();
    void OnClickChange();
    void OnClickClose();

    Ref<InputField> input_Name;
    Ref<Button> button_Check, button_Change;
    Ref<Text> text_Result, text_Desc, text_Price;
    Ref<Image> image_OKIcon, image_FailIcon;
    SetInfo mSetInfo;
    bool isAsked = false;  // the service has the name that is typed now

    FIELDS(UIBase, input_Name, button_Check, button_Change, text_Result, text_Desc, text_Price, image_OKIcon,
           image_FailIcon)
    METHODS(OnChangeInputValue, OnSubmitInputValue, OnClickCheck, OnClickChange, OnClickClose)
};
