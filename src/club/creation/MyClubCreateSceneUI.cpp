#include "club/creation/MyClubCreateSceneUI.h"

#include "cards/utility/StatUtility.h"
#include "cards/utility/TeamUtility.h"
#include "club/creation/MyClubCreateGreetingBoxUI.h"
#include "club/creation/MyClubCreateTeamInfoUI.h"
#include "club/creation/TeamSelectUI.h"
#include "facts/club/MyClubCreateTeamTBL.h"
#include "facts/match/RosterFactory.h"
#include "facts/missions/MissionManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubCreateSceneUI)

namespace {
TeamSelect::SetInfo OfferedTeams() {
    std::vector<MyClubCreateTeamData> rows;
    for (auto& row : MyClubCreateTeamTBL::GetDatas())
        if (row.isUse) rows.push_back(row);
    std::ranges::stable_sort(rows, {}, &MyClubCreateTeamData::sortingOrder);

    TeamSelect::SetInfo offer;
    for (auto& row : rows) {
        TeamSelect::TeamBase team{Manage::Utility::GetTeamTIDFromTeamGroupTID(row.teamGroupTID), row.teamGroupTID};
        if (auto roster = RosterFactory::BuildRoster_MyClubSelectTeam(row.TID))
            team.teamOverall = Manage::Utility::GetOverallData(*roster);
        offer.lstTeams.push_back(team);
        if (row.isStart) offer.startTeam = team;
    }
    return offer;
}
}  // namespace

void MyClubCreateSceneUI::Apply() {
    MissionManager::Inst().growthMission.isFollowed = true;
    MyClubCreateGreetingBoxUI::Open();
    SetStep(Step::TeamSelect);
}

void MyClubCreateSceneUI::SetStep(Step step) {
    SetActiveAll(false);
    UIUtil::SetActive(go_Buttons, step == Step::TeamSelect);
    if (step == Step::TeamSelect)
        ShowTeamSelect();
    else
        ShowTeamInfo();
}

void MyClubCreateSceneUI::ShowTeamSelect() {
    teamSelectUI = Active<TeamSelectUI>(+Step::TeamSelect, UIResc(TeamSelectUI::RESC_ID), pageRoot, false);
    teamSelectUI->Apply(OfferedTeams());
}

void MyClubCreateSceneUI::ShowTeamInfo() {
    constexpr int teamInfo = 10002;
    auto page = Active<MyClubCreateTeamInfoUI>(+Step::TeamInfo, UIResc(teamInfo), pageRoot, false);
    page->onConfirm = Bind(this, [this] { onClickConfirm(teamSelectUI->selectGroupTID()); });
    page->onTeamReset = Bind(this, [this] { SetStep(Step::TeamSelect); });
    page->Apply(teamSelectUI->selectTeamTID());
}

void MyClubCreateSceneUI::OnClickNextPage() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    SetStep(Step::TeamInfo);
}

void MyClubCreateSceneUI::OnClickLineupView() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onViewLineup(teamSelectUI->selectTeamTID());
}
