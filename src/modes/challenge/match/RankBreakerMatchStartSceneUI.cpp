#include "modes/challenge/match/RankBreakerMatchStartSceneUI.h"

#include "foundation/tables/StringTBL.h"
#include "match/results/MatchStartUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/QuickMatch.h"
#include "ui/pictures/EmblemUtility.h"

COMPONENT(RankBreakerMatchStartSceneUI)

void RankBreakerMatchStartSceneUI::Init() { uiStart = MatchStartUI::Load(&object()); }

void RankBreakerMatchStartSceneUI::Apply(const Match::DataManager& matchDataMgr) {
    const Match::TeamInfo &away = *matchDataMgr.teamMgr.awayTeam(), &home = *matchDataMgr.teamMgr.homeTeam();
    auto& card = uiStart->GetSetInfo();
    card.matchType = MatchStartUI::MatchType::NormalMatch;
    card.topDataTitle = StringTBL::GetString(Texts::leadingPitchers);
    card.botDataTitle = StringTBL::GetString(Texts::leadingBatters);
    card.awayEmblem = Manage::Emblem::Utility::GetUserEmblem(away.userEmblemTID);
    card.homeEmblem = Manage::Emblem::Utility::GetUserEmblem(home.userEmblemTID);
    card.awayTopData = ToText(away.GetLineupTotalOverall(true));
    card.awayBotData = ToText(away.GetLineupTotalOverall(false));
    card.homeTopData = ToText(home.GetLineupTotalOverall(true));
    card.homeBotData = ToText(home.GetLineupTotalOverall(false));
    card.onMatchStart = Bind(this, [this] { onMatchStart(); });
    uiStart->Apply(matchDataMgr, card);
}
