#include "modes/championship/custom/match/ChampionshipCustomMatchStartSceneUI.h"

#include "foundation/AppString.h"
#include "lobby/account/EmblemUtility.h"
#include "match/data/DataManager.h"
#include "match/results/MatchStartUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipCustomMatchStartSceneUI)

void ChampionshipCustomMatchStartSceneUI::Init() { matchStartUI = MatchStartUI::Load(&object()); }

void ChampionshipCustomMatchStartSceneUI::Apply(const Match::DataManager& match, Action<> onMatchStart) {
    constexpr int pitchers = 950058, batters = 950059;
    using Manage::Emblem::Utility::GetUserEmblem;
    const Match::TeamInfo &away = *match.teamMgr.awayTeam(), &home = *match.teamMgr.homeTeam();
    auto& card = matchStartUI->GetSetInfo();
    card.matchType = MatchStartUI::MatchType::NormalMatch;
    card.topDataTitle = AppString::GetString(pitchers), card.botDataTitle = AppString::GetString(batters);
    card.awayEmblem = GetUserEmblem(away.userEmblemTID), card.homeEmblem = GetUserEmblem(home.userEmblemTID);
    card.awayTopData = ToText(away.GetLineupTotalOverall(true));
    card.homeTopData = ToText(home.GetLineupTotalOverall(true));
    card.awayBotData = ToText(away.GetLineupTotalOverall(false));
    card.homeBotData = ToText(home.GetLineupTotalOverall(false));
    card.onMatchStart = std::move(onMatchStart);
    matchStartUI->Apply(match, card);
}
