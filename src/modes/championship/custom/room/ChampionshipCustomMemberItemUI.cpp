#include "modes/championship/custom/room/ChampionshipCustomMemberItemUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipBracket.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"

COMPONENT(ChampionshipCustomMemberItemUI)

void ChampionshipCustomMemberItemUI::Apply(const Shared<Championship::User>& user) {
    accountID = user ? user->accountID : 0;
    UIUtil::SetActive(go_MainGroup, bool(user));
    if (!user) return;
    UIUtil::SetImage(image_UserEmblem, Manage::Emblem::Utility::GetUserEmblem(user->emblemTID));
    UIUtil::SetText(text_UserName, user->accountName);
    UIUtil::SetText(text_UserLevel, Texts::levelInCup, user->accountLV());
    UIUtil::SetActive(go_IsUser, user->isUser());
    UIUtil::SetActive(go_IsManager, user->isManager);
}

void ChampionshipCustomMemberItemUI::OnClickDetail() {
    if (!accountID) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    onDetailUser(accountID);
}
