/*
 * Runs a name through two checks before it can be changed. Each edit drops the last verdict and
 * starts a delayed client check; a submit repeats that check at once and, if it passes, asks the
 * service. The service's answer arrives through Refresh, and ApplyResult then turns button_Change
 * on for an OK. The state lies in mSetInfo, with isAsked telling whether an answer still belongs
 * to the typed name.
 */
#include "lobby/profile/names/UserNameChangeBoxUI.h"

#include "account/UserInfo.h"
#include "account/UserSettingDefineTBL.h"
#include "cards/rules/NameRules.h"
#include "cards/utility/TextUtility.h"
#include "foundation/tables/CommonSlangTBL.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Names.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "texts/Names.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(UserNameChangeBoxUI)
POPUP(UserNameChangeBoxUI, 27, Popup::Page, 960, UIResc("MainMenu", "UserNameChangeBoxUI"))

namespace {
using enum UserSettingDefineData;
using NameCheck = UserNameChangeBoxUI::NameCheck;

int Rule(UserSettingDefineData rule) { return UserSettingDefineTBL::GetData(rule); }
int ChangesLeft() { return UserInfo::maxNameChangeCount() - UserInfo::Inst().nameChangeCount; }
Ref<UserNameChangeBoxUI> NameBox() { return MainUI::GetUI<UserNameChangeBoxUI>(UI::UserNameChangeBoxUI); }

// Codes without a case become Error. E_NICK_NAME_IS_RESERVED would too, so the handler of
// A_ACCOUNT_NAMECHECK picks it out and opens the code box instead of calling Refresh.
NameCheck ToNameCheck(Net::ReturnCode code) {
    using enum Net::ReturnCode;
    switch (code) {
        case S_SUCCESS: return NameCheck::OK;
        case E_STRING_INVALID_LENGTH: return NameCheck::LengthFail;
        case E_STRING_INVALID: return NameCheck::SPCharFail;
        case E_STRING_EXISTS_SLANG: return NameCheck::SlangFail;
        case E_ACCOUNT_DUPLICATED_NAME: return NameCheck::OverlapFail;
        default: return NameCheck::Error;
    }
}
}  // namespace

void UserNameChangeBoxUI::SetInfo::SetReturnCode(Net::ReturnCode code) { nameCheckRes = ToNameCheck(code); }

void UserNameChangeBoxUI::Open() {
    Open({.isFreeChange = UserInfo::Inst().IsFreeNameChange(),
          .onPacketNameCheck = Net::GProtocol::OnSend_R_ACCOUNT_NAMECHECK,
          .onPacketNameChange = Net::GProtocol::OnSend_R_ACCOUNT_CHANGE_NAME});
}

void UserNameChangeBoxUI::Open(SetInfo setInfo) {
    if (auto box = MainUI::Open<UserNameChangeBoxUI>(UI::UserNameChangeBoxUI)) box->Apply(std::move(setInfo));
}

void UserNameChangeBoxUI::Close() {
    if (auto box = NameBox()) box->ClosePopup();
}

void UserNameChangeBoxUI::Refresh(Net::ReturnCode code) {
    auto box = NameBox();
    if (!box) return;
    box->mSetInfo.SetReturnCode(code);
    box->ApplyResult();
}

bool UserNameChangeBoxUI::isAwaitingCheck() { return NameBox() && NameBox()->isAsked; }
// Without a box this gives the word "null", not an empty string, so callers can't test for empty
// to learn that the box is missing.
std::string UserNameChangeBoxUI::UserName() { return NameBox() ? NameBox()->input_Name->GetText() : "null"; }

// The first fault found wins: special characters, then length, then slang. Both IsCheck calls
// return true for a fault. An empty name is None, which brings the prompt to type instead of a
// failure.
NameCheck UserNameChangeBoxUI::OnClientChecking(std::string_view name) {
    using namespace Manage::Utility;
    if (name.empty()) return NameCheck::None;
    if (IsCheckSpecialText(name)) return NameCheck::SPCharFail;
    if (IsCheckTextLength(name, Rule(NameCharacterCountMin), Rule(NameCharacterCountMax))) return NameCheck::LengthFail;
    return CommonSlangTBL::IsContain(name) ? NameCheck::SlangFail : NameCheck::OK;
}

void UserNameChangeBoxUI::ClosePopup() {
    // Drops the delayed check of the last edit, which would otherwise run on a closed box.
    // Clearing isAsked makes a late answer from the service go unheeded.
    CancelCalls();
    isAsked = false;
    SetActive(false);
}

void UserNameChangeBoxUI::Apply(SetInfo setInfo) {
    // Done before the move below, which takes the name out of setInfo.
    input_Name->SetText(setInfo.inputName);
    input_Name->SetPlaceholder(UserInfo::Inst().accountName());
    input_Name->Focus();
    mSetInfo = std::move(setInfo);
    ApplyDesc();
    ApplyPrice();
    ApplyResult();
}

void UserNameChangeBoxUI::ApplyDesc() {
    UIUtil::SetActive(text_Desc, UserInfo::maxNameChangeCount() > 0);
    // With a maximum of 3 and 3 changes made, none are left: the text says so, button_Check goes
    // off and ApplyPrice hides the price.
    UIUtil::SetText(text_Desc, ChangesLeft() > 0 ? Texts::nameChangesLeft : Texts::noMoreNameChanges, ChangesLeft());
    UIUtil::SetButtonEnabled(button_Check, ChangesLeft() > 0);
}

void UserNameChangeBoxUI::ApplyPrice() {
    auto price = Manage::Utility::GetMoneyValue(MoneyType(Rule(NameChangeNeedType)), Rule(NameChangeNeedValue));
    UIUtil::SetActive(text_Price, ChangesLeft() > 0);
    UIUtil::SetText(text_Price, mSetInfo.isFreeChange ? Texts::nameChangeIsFree : Texts::nameChangeCosts, price);
}

void UserNameChangeBoxUI::ApplyResult() {
    // Indexed by NameCheck, so the entries must follow its order: OverlapFail is 5 and picks
    // somebodyHasThatName. A new NameCheck value needs an entry here; SPCharFail and SlangFail
    // share one text.
    constexpr int results[] = {Texts::typeNameAndCheck,   Texts::nameYoursIfYouWant, Texts::nameTooShortOrLong,
                               Texts::nameCannotHaveThat, Texts::nameCannotHaveThat, Texts::somebodyHasThatName,
                               Texts::nameCannotBeTaken};
    auto check = mSetInfo.nameCheckRes;
    UIUtil::SetText(text_Result, results[+check]);
    UIUtil::SetActive(image_OKIcon, check == NameCheck::OK);
    // Relies on the enum's order: None and OK come first, and each value after OK is a failure.
    UIUtil::SetActive(image_FailIcon, check > NameCheck::OK);
    UIUtil::SetButtonEnabled(button_Change, check == NameCheck::OK);
}

// What was said of the name before doesn't hold for this one.
void UserNameChangeBoxUI::OnChangeInputValue(const std::string& text) {
    constexpr float pause = 2;
    // Each edit cancels the waiting check and queues a new one, so the client check runs only
    // after a pause in typing.
    CancelCalls();
    isAsked = false;
    mSetInfo.inputName = text;
    mSetInfo.nameCheckRes = NameCheck::None;
    ApplyResult();
    CallLater(&UserNameChangeBoxUI::OnSendNameCheck, pause);
}

// A fault shows at once, but only the service can tell that a name is free.
void UserNameChangeBoxUI::OnSendNameCheck() {
    CancelCalls();
    mSetInfo.nameCheckRes = OnClientChecking(mSetInfo.inputName);
    // An OK is stored but not drawn, so this check alone doesn't turn button_Change on.
    if (mSetInfo.nameCheckRes != NameCheck::OK) ApplyResult();
}

void UserNameChangeBoxUI::OnSubmitInputValue(const std::string& text) {
    mSetInfo.inputName = text;
    OnSendNameCheck();
    // Tested again although button_Check is off with no changes left, since a submit needn't come
    // from that button.
    if (ChangesLeft() <= 0 || mSetInfo.nameCheckRes != NameCheck::OK) return;
    // Set before the callback, so that isAwaitingCheck is already true whenever the answer comes
    // in.
    isAsked = true;
    mSetInfo.onPacketNameCheck(mSetInfo.inputName);
}

void UserNameChangeBoxUI::OnClickCheck() {
    OnSubmitInputValue(input_Name->GetText());
    AppSound::PlayUISound(UIEffectSound::Select);
}

void UserNameChangeBoxUI::OnClickChange() {
    // Keeps a delayed client check from running after the change has been sent.
    CancelCalls();
    mSetInfo.onPacketNameChange(mSetInfo.inputName);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void UserNameChangeBoxUI::OnClickClose() {
    ClosePopup();
    AppSound::PlayUISound(UIEffectSound::Cancel);
}
