#include "club/creation/MyClubCreateTeamInfoUI.h"

#include "account/UserInfo.h"
#include "club/creation/MyClubCreatePlayerListUI.h"
#include "facts/match/RosterFactory.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Club.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(MyClubCreateTeamInfoUI)

void MyClubCreateTeamInfoUI::Apply(int teamTID) {
    unitTeamUI->Apply(teamTID);
    UIUtil::SetText(text_ClubName, Texts::clubOfPlayer, UserInfo::Inst().account.accountName);
    if (auto roster = RosterFactory::BuildRoster_MyClubSelectTeam(teamTID)) playerListUI->Apply(*roster);
}

void MyClubCreateTeamInfoUI::OnClickConfirm() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onConfirm();
}

void MyClubCreateTeamInfoUI::OnClickTeamReset() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onTeamReset();
}
