#include "club/season/boards/standings/LeagueSeasonTeamRankUI.h"

#include "club/season/boards/MyClubSeasonInfoSceneUI.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonTeamRankItemUI)
COMPONENT(LeagueSeasonTeamRankUI)

void LeagueSeasonTeamRankItemUI::Apply(const MyClub::Season::TeamRankInfo& standing, bool isStriped, bool isMyTeam) {
    go_Stripe->SetActive(isStriped);
    go_MyTeam->SetActive(isMyTeam);
    teamTID = standing.teamID;
    unit_Team->Apply(teamTID);
    UIUtil::SetText(text_Rank, standing.ranking < 1 ? "-" : "{0}", standing.ranking);

    auto show = [&](const Ref<Text>& text, const char* form, auto value) {
        UIUtil::SetText(text, standing.gameCount() < 1 ? "-" : form, value);
    };
    show(text_Win, "{0}", standing.winCount);
    show(text_Lose, "{0}", standing.loseCount);
    show(text_Draw, "{0}", standing.drawCount);
    show(text_WinRate, "{0:.000}", standing.winRate);
    show(text_GameBehind, "{0:0.0}", standing.gameBehind);
}

void LeagueSeasonTeamRankItemUI::OnClickClub() { object().GetAbove<MyClubSeasonInfoSceneUI>()->ShowClub(teamTID); }

void LeagueSeasonTeamRankUI::Apply(const MyClub::Season::ScheduleManager& league) {
    unit_Scroll->Init();
    unit_Scroll->RemoveAll();
    for (int index = 0; auto& standing : league.teamRanking.teamRanks) {
        bool isMyTeam = standing->teamID == league.userTeamTID();
        unit_Scroll->AddItem<LeagueSeasonTeamRankItemUI>()->Apply(*standing, index++ % 2 == 1, isMyTeam);
        if (!isMyTeam) continue;
        SetMyTeamInfo(*standing, league.scheduleInfo.isPennantRace());
        ApplyReward(league.level(), standing->ranking);
    }
    unit_Scroll->ResetPosition();
}

void LeagueSeasonTeamRankUI::SetMyTeamInfo(const MyClub::Season::TeamRankInfo& standing, bool isPennantRace) {
    ownTeamTID = standing.teamID;
    unit_MyTeam->Apply(ownTeamTID);
    UIUtil::SetText(text_RankTitle, isPennantRace ? Texts::placeNow : Texts::finalPlace);
    UIUtil::SetText(text_RewardTitle, isPennantRace ? Texts::rewardNow : Texts::rewardForThatPlace);
    UIUtil::SetText(text_MyRank, standing.ranking < 0 ? Texts::noPlaceYet : Texts::placeInStandings, standing.ranking);
}

void LeagueSeasonTeamRankUI::ApplyReward(int seasonLevel, int ranking) {
    if (auto row = SeasonPennantRaceRewardTBL::GetData(seasonLevel, std::max(ranking, 1)))
        unit_RewardItem->Apply(row->rewardItem.itemTID, row->rewardItem.itemCount, UnitItemUI::NameType::NAMExCOUNT);
}

void LeagueSeasonTeamRankUI::OnClickOwnClub() { object().GetAbove<MyClubSeasonInfoSceneUI>()->ShowClub(ownTeamTID); }
