/*
 * Changes the player's name in two steps, a check and then the change itself. Each edit disables
 * the button and starts a pause, after which OnSendNameCheck judges the name here and, if it
 * passes, asks the service. The button is enabled only by a good answer for the text that now
 * stands in the field. A reserved name leads on to the box that asks for its code. inputName is
 * the current text and askedName the one last sent.
 */
#include "lobby/profile/UserNameChangeBoxUI.h"

#include "cards/utility/NameUtility.h"
#include "cards/utility/TextUtility.h"
#include "foundation/tables/CommonSlangTBL.h"
#include "lobby/account/UserInfo.h"
#include "lobby/account/UserSettingDefineTBL.h"
#include "lobby/profile/UserNameAdvanceBoxUI.h"
#include "lobby/topbar/MainTopUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Names.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/InputField.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(UserNameChangeBoxUI)

namespace {
using enum UserSettingDefineData;
using enum Net::ReturnCode;
using Manage::Utility::IsCheckTextLength;

constexpr int depth = 960;

int Rule(UserSettingDefineData rule) { return UserSettingDefineTBL::GetData(rule); }
// Can fall to zero or below, so its users test for <= 0.
int ChangesLeft() { return UserInfo::maxNameChangeCount() - UserInfo::Inst().nameChangeCount; }

bool Listen() {
    using enum Net::PROTOCOL_TYPE;
    DataGlobalProtocol::Received(A_ACCOUNT_NAMECHECK).Add(UserNameChangeBoxUI::OnNameChecked);
    DataGlobalProtocol::Received(A_ACCOUNT_CHANGE_NAME).Add([](const Net::Result& result) {
        // After a failure the box stays open as it is.
        if (!result.isOK()) return;
        UserNameChangeBoxUI::Close();
        MainTopUI::Refresh();
    });
    return true;
}
const bool listens = Listen();
}  // namespace

void UserNameChangeBoxUI::Open() {
    auto box =
        MainUI::ActiveUI<UserNameChangeBoxUI>(UI::UserNameChangeBoxUI, UIResc("MainMenu", "UserNameChangeBoxUI"), depth);
    if (box) box->Apply();
}

void UserNameChangeBoxUI::Close() {
    if (auto box = MainUI::GetUI<UserNameChangeBoxUI>(UI::UserNameChangeBoxUI)) box->Shuts();
}

bool UserNameChangeBoxUI::Shuts() {
    // Without this a check still waiting for its pause would be sent after the box was shut.
    CancelCalls();
    SetActive(false);
    return true;
}

void UserNameChangeBoxUI::Apply() {
    input_Name->SetText("");
    // The current name is only a placeholder. The field itself is empty, so nothing is checked
    // until something is typed.
    input_Name->SetPlaceholder(UserInfo::Inst().accountName());
    inputName.clear();
    ApplyDesc();
    Show(NameCheck::None);
}

void UserNameChangeBoxUI::ApplyDesc() {
    constexpr int free = 928027, costs = 928023, noneLeft = 928026;
    // The limit is tested before the free changes, so a player at the limit is offered neither
    // kind. With 5 changes allowed and 1 free, a count of 0 is free, 1 to 4 cost, and 5 has none
    // left.
    if (ChangesLeft() <= 0)
        UIUtil::SetText(text_Desc, noneLeft);
    else if (UserInfo::Inst().nameChangeCount < Rule(NameChangeFreeCount))
        UIUtil::SetText(text_Desc, free, ChangesLeft());
    else
        UIUtil::SetText(text_Desc, costs, ChangesLeft(),
                        Manage::Utility::GetMonyValue(MoneyType(Rule(NameChangeNeedType)), Rule(NameChangeNeedValue),
                                                      true));
}

void UserNameChangeBoxUI::Show(NameCheck check) {
    // Indexed by NameCheck, so the entries must keep the order of the enum. SPCharFail and
    // SlangFail share a text.
    constexpr int results[] = {928010, 928020, 928014, 928012, 928012, 928013, 928021};
    UIUtil::SetText(text_Result, results[+check]);
    UIUtil::SetActive(image_OKIcon, check == NameCheck::OK);
    // Relies on the failures standing after OK in the enum. None stands before it and shows
    // neither icon.
    UIUtil::SetActive(image_FailIcon, check > NameCheck::OK);
    UIUtil::SetButtonEnabled(button_Change, check == NameCheck::OK);
}

UserNameChangeBoxUI::NameCheck UserNameChangeBoxUI::OnClientChecking(std::string_view name) {
    if (name.empty()) return NameCheck::None;
    // This check and the next return true for a name that breaks the rule. The first rule broken
    // decides the result.
    if (Manage::Utility::IsCheckSpecialText(name)) return NameCheck::SPCharFail;
    if (IsCheckTextLength(name, Rule(NameCharacterCountMin), Rule(NameCharacterCountMax))) return NameCheck::LengthFail;
    return CommonSlangTBL::IsContain(name) ? NameCheck::SlangFail : NameCheck::OK;
}

UserNameChangeBoxUI::NameCheck UserNameChangeBoxUI::FromReturnCode(Net::ReturnCode code) {
    switch (code) {
        case S_SUCCESS: return NameCheck::OK;
        case E_STRING_INVAILED_LENGTH: return NameCheck::LengthFail;
        case E_STRING_INVAILED: return NameCheck::SPCharFail;
        case E_STRING_EXISTS_SLANG: return NameCheck::SlangFail;
        case E_ACCOUNT_DUPLICATED_NAME: return NameCheck::OverlapFail;
        // Any other code counts as a failure, so the button stays disabled.
        default: return NameCheck::Error;
    }
}

// The button waits until the service has seen this very name.
void UserNameChangeBoxUI::OnChangeInputValue(const std::string& text) {
    // Each edit starts the pause anew, so the service is asked about a finished name and not about
    // each letter.
    constexpr float pause = 2;
    CancelCalls();
    inputName = text;
    Show(NameCheck::None);
    CallLater(&UserNameChangeBoxUI::OnSendNameCheck, pause);
}

void UserNameChangeBoxUI::OnSendNameCheck() {
    // OnNameChecked can call this while a pause is still running; the waiting call would then
    // check the same name a second time.
    CancelCalls();
    auto check = OnClientChecking(inputName);
    if (check != NameCheck::OK) return Show(check);
    // Nothing is asked and the button stays disabled; the description already says that no changes
    // are left.
    if (ChangesLeft() <= 0) return;
    askedName = inputName;
    Net::GProtocol::OnSend_R_ACCOUNT_NAMECHECK(inputName);
}

void UserNameChangeBoxUI::OnNameChecked(const Net::Result& result) {
    auto box = MainUI::GetUI<UserNameChangeBoxUI>(UI::UserNameChangeBoxUI);
    if (!box || !box->isActive()) return;
    // If "Ann" was asked and the field now holds "Anna", the answer is dropped and "Anna" is
    // checked at once, without waiting for the pause.
    if (box->askedName != box->inputName) return box->OnSendNameCheck();  // he has gone on typing
    if (result.returnCode() != E_NICK_NAME_IS_RESERVED) return box->Show(FromReturnCode(result.returnCode()));
    box->Shuts();
    // Shuts leaves inputName alone, so the name can still be handed over here.
    UserNameAdvanceBoxUI::Open(box->inputName, result.GetMessage());
}

void UserNameChangeBoxUI::OnClickChange() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    // This is the text that was checked, since any edit after the check would have disabled the
    // button.
    Net::GProtocol::OnSend_R_ACCOUNT_CHANGE_NAME(inputName);
}
