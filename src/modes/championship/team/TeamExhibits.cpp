// The ways to set up a team for a championship, and how it is shown in its room.
#include "account/UserInfo.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/championship/team/ChampionshipLineupBoxUI.h"
#include "modes/championship/team/ChampionshipLineupPickBoxUI.h"
#include "modes/championship/team/ChampionshipLineupSettingBoxUI.h"
#include "ui/gallery/ClubGallery.h"

namespace {
using Championship::Limit, Championship::RosterType::MyClubTeam, Championship::RosterType::SystemCard,
    Championship::RosterType::SystemTeam;

Shared<Championship::LineupSetting> MakeUpSetting(Championship::RosterType type) {
    auto setting = MakeShared<Championship::LineupSetting>();
    setting->roomInfo = MakeShared<Championship::RoomInfo>();
    setting->roomInfo->useRoster = setting->rosterType = type;
    setting->roomInfo->rosterGroupTID = setting->rosterGroupTID = 1;
    setting->roomInfo->limits.datas = {{Limit::Type::Roster_AvgOvr, 1}, {Limit::Type::Roster_CardKind, 3}};
    setting->BuildRoster({}, true);
    return setting;
}

template <Championship::RosterType type>
void ShowTeamSetting(const Ref<SceneObject>&) {
    ChampionshipLineupSettingBoxUI::Open(MakeUpSetting(type));
}

template <bool isOwn>
void ShowMemberTeam(const Ref<SceneObject>&) {
    auto setting = MakeUpSetting(MyClubTeam);
    auto user = MakeShared<Championship::User>();
    user->accountName = isOwn ? UserInfo::Inst().account.accountName : "Marlow";
    ChampionshipLineupBoxUI::Open({.isUserRoster = isOwn,
                                   .rosterType = MyClubTeam,
                                   .userInfo = user,
                                   .teamInfo = setting->teamInfo,
                                   .roomInfo = setting->roomInfo});
}

const bool showsTeams[] = {ClubGallery::Add("CupClubTeam", ShowTeamSetting<MyClubTeam>),
                           ClubGallery::Add("CupLeagueTeam", ShowTeamSetting<SystemTeam>),
                           ClubGallery::Add("CupPickedCards", ShowTeamSetting<SystemCard>),
                           ClubGallery::Add("CupOwnLineup", ShowMemberTeam<true>),
                           ClubGallery::Add("CupRivalLineup", ShowMemberTeam<false>),
                           ClubGallery::Add("CupLineupPick", [](auto&) { ChampionshipLineupPickBoxUI::Open(); })};
}  // namespace
