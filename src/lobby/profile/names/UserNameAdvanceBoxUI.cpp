/*
 * Takes the code for a reserved name and hands code and name to the callback in SetInfo. Open
 * stores that SetInfo and resets the input, OnChangeInputValue keeps the code and its length check
 * up to date, and OnClickRegist sends both. The answer comes back through Refresh to ApplyError.
 */
#include "lobby/profile/names/UserNameAdvanceBoxUI.h"

#include "foundation/AppString.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Utf.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(UserNameAdvanceBoxUI)
POPUP(UserNameAdvanceBoxUI, 28, Popup::Page, 960, UIResc("MainMenu", "UserNameAdvanceBoxUI"))

void UserNameAdvanceBoxUI::Open(SetInfo setInfo) {
    if (auto box = MainUI::Open<UserNameAdvanceBoxUI>(UI::UserNameAdvanceBoxUI)) box->Apply(std::move(setInfo));
}

void UserNameAdvanceBoxUI::Close() { MainUI::InactiveUI(UI::UserNameAdvanceBoxUI); }

void UserNameAdvanceBoxUI::Refresh(Net::ReturnCode code, std::string_view errorText) {
    if (auto box = MainUI::GetUI<UserNameAdvanceBoxUI>(UI::UserNameAdvanceBoxUI)) box->ApplyError(code, errorText);
}

void UserNameAdvanceBoxUI::Init() {
    // ApplyError puts this colour back after an error, so it has to be read before the first
    // recolouring.
    originPlaceholderColor = text_Placeholder->GetColor();
    UIUtil::SetText(text_Result, AppString::GetString(Texts::enterCouponCode));
}

void UserNameAdvanceBoxUI::Apply(SetInfo setInfo) {
    mSetInfo = std::move(setInfo);
    UIUtil::SetText(text_Name, mSetInfo.inputName);
    input_Name->SetText("");
    input_Name->Focus();
    // Resets the stored code, the icon and the button directly, without relying on SetText to
    // report a change.
    OnChangeInputValue("");
    ApplyError(Net::ReturnCode::S_SUCCESS, "");
}

void UserNameAdvanceBoxUI::ApplyError(Net::ReturnCode code, std::string_view errorText) {
    using enum Net::ReturnCode;
    constexpr int errorColor = 21;
    // A placeholder shows only in an empty input, so the refused code has to go before the message
    // can be read.
    if (code != S_SUCCESS) input_Name->SetText("");
    input_Name->SetPlaceholder(errorText);
    // Just these three refusals are coloured as errors; other messages, and the reset from Apply,
    // get the first colour.
    if (code == E_NOT_FOUND_RESERVATION_CODE || code == E_IS_NOT_ACCOUNT_NAME_MATCHED || code == E_ALREADY_USE_CODE)
        UIUtil::SetColor(text_Placeholder, errorColor);
    else
        UIUtil::SetColor(text_Placeholder, originPlaceholderColor);
}

void UserNameAdvanceBoxUI::OnChangeInputValue(const std::string& text) {
    constexpr size_t longestCode = 19;  // four groups of four letters, and what stands between them
    mSetInfo.code = text;
    // A full code has 4 x 4 letters and 3 separators, 19 in all. A count of 19 or less passes; 20
    // gives CodeLengthOver, which shows the icon and turns the button off.
    mSetInfo.nameCheckRes = Utf::Count(text) > longestCode ? NameCheck::CodeLengthOver : NameCheck::None;
    UIUtil::SetActive(image_FailIcon, mSetInfo.nameCheckRes == NameCheck::CodeLengthOver);
    UIUtil::SetButtonEnabled(button_Change, mSetInfo.nameCheckRes == NameCheck::None);
}

void UserNameAdvanceBoxUI::OnClickRegist() {
    mSetInfo.onPacketReservedChangeName(mSetInfo.code, mSetInfo.inputName);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void UserNameAdvanceBoxUI::OnClickClose() {
    Close();
    AppSound::PlayUISound(UIEffectSound::Cancel);
}
