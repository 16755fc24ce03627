/*
 * Lets the player claim a reserved name by typing its code. Open keeps the name and empties the
 * field, and the button sends code and name together. OnAnswer is registered during static
 * initialisation and looks the box up itself, then shuts it or shows the error.
 */
#include "lobby/profile/UserNameAdvanceBoxUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardManager.h"
#include "lobby/topbar/MainTopUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Names.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/InputField.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(UserNameAdvanceBoxUI)

namespace {
constexpr int depth = 960;
// Four groups of four make 16, and three separators bring it to 19.
constexpr size_t longestCode = 19;  // four groups of four letters, and what stands between them

const int listens =
    DataGlobalProtocol::Received(Net::PROTOCOL_TYPE::A_ACCOUNT_RESERVED_CHANGE_NAME).Add(UserNameAdvanceBoxUI::OnAnswer);
}  // namespace

void UserNameAdvanceBoxUI::Open(const std::string& reservedName, std::string_view message) {
    auto box = MainUI::ActiveUI<UserNameAdvanceBoxUI>(UI::UserNameAdvanceBoxUI,
                                                      UIResc("MainMenu", "UserNameAdvanceBoxUI"), depth);
    if (!box) return;
    // Kept for the request, since the field takes the code and not the name.
    box->inputName = reservedName;
    UIUtil::SetText(box->text_Desc, message);
    box->input_Name->SetText("");
    box->input_Name->SetError("");
    // Called directly so that the button starts disabled, whether or not setting an empty text
    // reports a change.
    box->OnChangeInputValue("");
}

bool UserNameAdvanceBoxUI::Shuts() {
    SetActive(false);
    return true;
}

void UserNameAdvanceBoxUI::OnChangeInputValue(const std::string& text) {
    // Only the length is judged here, in bytes; whether the code is right is left to the service.
    UIUtil::SetButtonEnabled(button_Change, !text.empty() && text.size() <= longestCode);
}

void UserNameAdvanceBoxUI::OnClickRegist() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    DataCenter::Inst::dashboardMgr->clickReserve = true;
    DataGlobalProtocol::OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME(input_Name->GetText(), inputName);
}

void UserNameAdvanceBoxUI::OnAnswer(const Net::Result& result) {
    auto box = MainUI::GetUI<UserNameAdvanceBoxUI>(UI::UserNameAdvanceBoxUI);
    // Done before the box is looked for, so a success reaches the top bar even when there is no
    // box.
    if (result.isOK()) MainTopUI::Refresh();
    if (!box) return;
    if (result.isOK()) return void(box->Shuts());
    box->input_Name->SetText("");
    box->input_Name->SetError(result.GetMessage());
}
