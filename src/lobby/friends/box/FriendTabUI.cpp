#include "lobby/friends/box/FriendTabUI.h"

#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(FriendTabUI)

void FriendTabUI::Apply(const Shared<FriendBox::SetInfo>& info) {
    setInfo = info;
    unit_Scroll->ResetPosition();
}

// Who deals with somebody far down the list stays there.
void FriendTabUI::BeginList(bool isEmpty) {
    if (!unit_Scroll->isValid()) unit_Scroll->Init();
    unit_Scroll->RemoveAll();
    UIUtil::SetActive(go_EmptyGroup, isEmpty);
}

void FriendTabUI::OnDetailBox(int accountID) { Net::GProtocol::VisitProfile(accountID); }

void FriendTabUI::Confirm(int titleID, std::string question, Action<> onOk) {
    MessageBoxUI::Ask(std::move(question), std::move(onOk), AppString::GetString(titleID));
}
