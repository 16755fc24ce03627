#include "club/lineup/ViewSetInfo.h"

#include "account/UserInfo.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"

namespace LineupUI {
void SeasonViewSetInfo::Reset() {
    SetInfo& info = *manageInfo;
    info.Reset();
    info.gameMode = Match::GameMode::MyClub;
    info.subTab = SubTab::None;
    info.teamTID = DataCenter::Inst::myClubSeasonMgr->scheduleMgr.userTeamTID();
    info.isUserTeam = info.isViewMode = info.isStamina = info.isDetailBoxTab = true;
    info.isGraphTab = info.isStorageTab = info.isInventoryTab = info.isTeamDeckTab = false;
    onMoveLineup = onClose = nullptr;
}

const User::Account& SeasonViewSetInfo::account() const { return UserInfo::Inst().account; }
int SeasonViewSetInfo::userEmblemTID() const { return UserInfo::Inst().emblemTID(); }

const MyClub::TeamHeadCoach& SeasonViewSetInfo::teamHeadCoach() const {
    return DataCenter::Inst::myClubMgr->teamOption->headCoach;
}

const MyClub::TeamEquip& SeasonViewSetInfo::teamEquip() const { return DataCenter::Inst::myClubMgr->teamOption->equip; }

void LadderViewSetInfo::Reset() {
    manageInfo->Reset();
    account.Reset();
    userEmblemTID = headCoachTID = uniformTID = patchTID = 0;
    actionRec = highlightRec = {};
    onClose = nullptr;
}
}  // namespace LineupUI
