#include "match/screens/opening/GamePreviousInfoUI.h"

#include "facts/match/DataManager.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Theme.h"
#include "texts/MatchOpening.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(GamePreviousInfoUI::GamePrevInfoListItem)
RECORD(GamePreviousInfoUI::TeamGroup)
COMPONENT(GamePreviousInfoUI)

namespace {
struct RecentResult {
    int stringID;
    const char* color;
};
constexpr std::array<RecentResult, 3> winLossDraw{
    {{Texts::recentWin, "grass"}, {Texts::recentLoss, "clay"}, {Texts::recentDraw, "mist"}}};
}  // namespace

void GamePreviousInfoUI::Apply(State) {
    const Match::DataManager& match = *Match::Instance::dataMgr;
    uiAwayTeam.Apply(*Match::Instance::gameMgr->awayTeam, match.awayTeamRecentRecords);
    uiHomeTeam.Apply(*Match::Instance::gameMgr->homeTeam, match.homeTeamRecentRecords);
}

void GamePreviousInfoUI::TeamGroup::Apply(const Match::Team& team,
                                          const std::vector<Match::RecentRecordData>& games) const {
    UIUtil::SetActive(txtUserName, Match::Instance::gameMgr->isNetworkGame());
    UIUtil::SetText(txtUserName, team.teamInfo->teamName);
    unitTeam->Apply(team.teamInfo->teamTID);

    const auto shown = std::span(games).first(std::min(games.size(), listItems.size()));
    for (size_t row = 0; row < listItems.size(); ++row)
        listItems[row].Apply(row < shown.size() ? &shown[row] : nullptr);
    auto count = [&](int state) { return std::ranges::count(shown, state, &Match::RecentRecordData::state); };
    UIUtil::SetText(txtPrevTotal, Texts::wonLostDrawn, count(0), count(1), count(2));
}

void GamePreviousInfoUI::GamePrevInfoListItem::Apply(const Match::RecentRecordData* game) const {
    UIUtil::SetActive(goInfoGroup, game);
    UIUtil::SetActive(goEmptyGroup, !game);
    if (!game) return;
    const bool isKnown = size_t(game->state) < winLossDraw.size();
    UIUtil::SetActive(txtResult, isKnown);
    if (isKnown) {
        UIUtil::SetText(txtResult, winLossDraw[size_t(game->state)].stringID);
        UIUtil::SetColor(txtResult, *Theme::FindColor(winLossDraw[size_t(game->state)].color));
    }
    UIUtil::SetText(txtAwayScore, "{0}", game->awayScore);
    UIUtil::SetText(txtHomeScore, "{0}", game->homeScore);
    unitAwayTeam->Apply(game->awayTeamTID);
    unitHomeTeam->Apply(game->homeTeamTID);
}
