#include "club/season/boards/schedule/LeagueSeasonScheduleMatchUI.h"

#include "club/season/boards/MyClubSeasonInfoSceneUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonScheduleMatchUI)

void LeagueSeasonScheduleMatchUI::Apply(const MyClub::Season::MatchInfo& game, int userTeamTID) {
    awayTeamTID = game.awayTeamID;
    homeTeamTID = game.homeTeamID;
    UIUtil::SetActive(go_MatchBefore, !game.isMatchEnd);
    UIUtil::SetActive(text_Score, game.isMatchEnd);
    UIUtil::SetActive(go_AwayUserTeam, game.awayTeamID == userTeamTID);
    UIUtil::SetActive(go_HomeUserTeam, game.homeTeamID == userTeamTID);
    unit_Away->Apply(game.awayTeamID);
    unit_Home->Apply(game.homeTeamID);
    UIUtil::SetText(text_Score, Texts::scoreOfGame, game.awayTeamScore, game.homeTeamScore);
    UIUtil::SetText(text_Round, Texts::numberOfRound, game.roundNumber);
}

void LeagueSeasonScheduleMatchUI::Fill(std::span<const Ref<LeagueSeasonScheduleMatchUI>> slots,
                                       std::span<const Shared<MyClub::Season::MatchInfo>> games, int userTeamTID) {
    for (size_t i = 0; i < slots.size(); ++i) {
        slots[i]->SetActive(i < games.size());
        if (i < games.size()) slots[i]->Apply(*games[i], userTeamTID);
    }
}

void LeagueSeasonScheduleMatchUI::OnClickClub(bool isHome) {
    object().GetAbove<MyClubSeasonInfoSceneUI>()->ShowClub(isHome ? homeTeamTID : awayTeamTID);
}
