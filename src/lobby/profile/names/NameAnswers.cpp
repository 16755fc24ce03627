// What the boxes of names show of their answers.
#include "lobby/profile/names/UserNameAdvanceBoxUI.h"
#include "lobby/profile/names/UserNameChangeBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Names.h"
#include "protocol/packets/NamePackets.h"
#include "texts/UIString.h"
#include "ui/boxes/MessageBoxUI.h"

using DataGlobalProtocol::OrShowFailure;

// Moves the player from the name box to the code box, taking the typed name along as the one to
// claim.
static void AskForCode(const Net::Result& refusal) {
    UserNameChangeBoxUI::Close();
    UserNameAdvanceBoxUI::Open(
        {.inputName = UserNameChangeBoxUI::UserName(),
         .onPacketReservedChangeName = DataGlobalProtocol::OnSend_R_ACCOUNT_RESERVED_CHANGE_NAME});
    // Has to follow Open, whose Apply resets the error with S_SUCCESS and would wipe the refusal.
    UserNameAdvanceBoxUI::Refresh(refusal.returnCode(), refusal.GetMessage());
}

// The name box shows what came of it, a refusal too.
RECEIVE(A_ACCOUNT_NAMECHECK) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_NAMECHECK(packet);
    // An answer for a name that was since edited, or whose box was closed, leaves the boxes alone,
    // but its result is still returned.
    if (!UserNameChangeBoxUI::isAwaitingCheck()) return result;
    if (result.returnCode() == Net::ReturnCode::E_NICK_NAME_IS_RESERVED)
        AskForCode(result);
    else
        UserNameChangeBoxUI::Refresh(result.returnCode());
    return result;
}

RECEIVE(A_ACCOUNT_CHANGE_NAME) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_CHANGE_NAME(packet);
    // A refusal returns before Close, so the name box isn't closed here and the player can try
    // again.
    if (!result.isOK()) return OrShowFailure(result);
    UserNameChangeBoxUI::Close();
    MessageBoxUI::Open(MsgType::Ok, Texts::newNameOnItsWay);
    return result;
}

// The code box shows a refusal.
RECEIVE(A_ACCOUNT_RESERVED_CHANGE_NAME) {
    auto result = Net::GProtocol::OnRecv_A_ACCOUNT_RESERVED_CHANGE_NAME(packet);
    // Runs on success too, where it only resets the placeholder; a refusal empties the input and
    // leaves the box open for another code.
    UserNameAdvanceBoxUI::Refresh(result.returnCode(), result.GetMessage());
    if (!result.isOK()) return result;
    UserNameAdvanceBoxUI::Close();
    MessageBoxUI::Open(MsgType::Ok, Texts::nameIsYours);
    return result;
}
