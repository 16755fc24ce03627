#include "modes/championship/team/ChampionshipSystemTeamGraphUI.h"

#include "cards/Roster.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/StatUtility.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(ChampionshipSystemTeamGraphUI::GraphItemUI)
COMPONENT(ChampionshipSystemTeamGraphUI)

namespace {
template <class Rating>
int MeanOf(const PlayerList& players, Rating rating) {
    double sum = 0;
    for (auto& card : players) sum += rating(*card);
    return players.empty() ? 0 : Manage::Utility::RoundToInt(sum / double(players.size()));
}
}  // namespace

ChampionshipSystemTeamGraphUI::Ratings ChampionshipSystemTeamGraphUI::Calc(const Roster& roster) {
    const auto batters = roster.GetMainRosterBatters(), pitchers = roster.GetMainRosterPitchers(),
               all = roster.GetMainRosterPlayers();
    Ratings ratings{.overall = MeanOf(all, [](auto& card) { return card.overall(); })};
    for (int i = 0; i < +PlayerStat::Max; ++i) {
        const auto stat = PlayerStat(i);
        const bool isOfBoth = stat == PlayerStat::D_Defense || stat == PlayerStat::D_Throw;
        ratings.stats[size_t(i)] = MeanOf(isOfBoth                       ? all
                                          : stat < PlayerStat::P_Control ? batters
                                                                         : pitchers,
                                          [=](auto& card) { return card.GetStat(stat); });
    }
    return ratings;
}

void ChampionshipSystemTeamGraphUI::Apply(const Shared<Roster>& roster, int teamTID) {
    constexpr float lowest = 40, highest = 100;
    if (!roster) return;
    const Ratings ratings = Calc(*roster);
    unit_TeamUI->Apply(teamTID);
    UIUtil::SetText(label_Ovr, ToText(ratings.overall));
    for (size_t i = 0; i < bars.size(); ++i) {
        const int value = ratings.stats[i];
        UIUtil::SetSlider(bars[i].slider_Graph, float(value), lowest, highest);
        UIUtil::SetText(bars[i].label_Value, ToText(value));
        UIUtil::SetText(bars[i].label_Name, Manage::Utility::GetStatName(PlayerStat(i)));
    }
}
