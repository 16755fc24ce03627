#include "lobby/dashboard/DashBoardUserNameUI.h"

#include "facts/challenge/ChallengeUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"

COMPONENT(DashBoardUserNameUI)

void DashBoardUserNameUI::Apply(const DashBoardManager::Account& account) {
    UIUtil::SetText(label_UserName, account.accountName);
    UIUtil::SetImage(sprite_Emblem, Manage::Emblem::Utility::GetUserEmblem(account.emblemTID));
    UIUtil::SetActive(go_MarkRoot, Challenge::IsRanker(account.accountID));
}
