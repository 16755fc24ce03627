#include "club/season/boards/schedule/LeagueSeasonScheduleTeamUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/card/UnitCardUI.h"
#include "facts/season/league/SeasonTeam.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonScheduleTeamUI)

void LeagueSeasonScheduleTeamUI::Apply(const MyClub::Season::Team& team, const Shared<PlayerBase>& pitcher) {
    constexpr int tintedBySubColor[] = {1, 3, 7, 9, 10};
    constexpr float tint = 0.235f;
    if (!pitcher) return;

    unit_Team->Apply(team.teamTID);
    bool isSubColor = std::ranges::count(tintedBySubColor, team.teamGroupTID) > 0;
    unit_Team->SetTeamColorByTeamTID(team.teamTID, isSubColor ? 0 : tint);
    unit_Team->SetTeamSubColorByTeamTID(team.teamTID, isSubColor ? tint : 0);
    go_UserTeam->SetActive(team.isUserTeam);

    auto& standing = *team.rankInfo;
    UIUtil::SetText(text_WLD, Texts::wonDrawnLostShort, standing.winCount, standing.drawCount, standing.loseCount);
    UIUtil::SetText(text_Rank, Texts::placeOfClub, standing.ranking < 0 ? "-" : std::to_string(standing.ranking));

    unit_Card->Apply(pitcher);
    unit_Pitcher->Apply(pitcher);
    unit_Record->Apply(team.recordInfo.FindPitcherRecord(pitcher->cardUID, pitcher->cardTID()).get());
}
