/*
 * Shows the club's lineup for editing next to the room's limits, and judges the roster again after
 * each change of players.
 */
#include "modes/championship/team/ChampionshipMyClubTeamSettingUI.h"

#include "cardviews/lineup/manage/LineupManageUI.h"
#include "modes/championship/team/ChampionshipMyClubLimitUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipMyClubTeamSettingUI)

void ChampionshipMyClubTeamSettingUI::Apply(const Shared<LineupUI::SetInfo>& info,
                                            const Championship::LineupSetting& setting) {
    mSetInfo = info;
    // Kept as a copy, since OnRosterChanged needs the limits after this call; without a room they
    // are the default ones.
    mLimits = setting.roomInfo ? setting.roomInfo->limits : Championship::Limit();
    LineupManageUI::Active(this, 0, go_Lineup)->Apply(info);
    OnRosterChanged();
}

void ChampionshipMyClubTeamSettingUI::OnRosterChanged() { ui_Limit->Apply(mLimits, mSetInfo->teamRoster); }
