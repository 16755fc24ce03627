#include "club/versus/match/MyClubVersusMatchStartSceneUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/versus/MyClubVersusGroupTBL.h"
#include "facts/versus/Versus.h"
#include "foundation/AppString.h"
#include "match/results/MatchStartUI.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(MyClubVersusMatchStartSceneUI)

namespace {
Shared<Sprite> EmblemOf(const MyClub::VersusRank& rank) {
    const auto atlas = MyClub::Utility::GetMyClubAtlas();
    const auto grade = MyClubVersusGroupTBL::GetData(rank.grade);
    return atlas && grade ? atlas->Find(grade->icon) : Shared<Sprite>();
}
std::string Told(int textID, int number) {
    return Manage::Utility::GetStringFormat(textID, Manage::Utility::GetNumberString(number));
}
}  // namespace

void MyClubVersusMatchStartSceneUI::Init() {
    if (!matchStartUI) matchStartUI = MatchStartUI::Load(go_Root);
}

void MyClubVersusMatchStartSceneUI::Apply(const Match::DataManager& dataMgr, const MyClub::VersusMatchInfo& match,
                                          Action<> onMatchStart) {
    constexpr int rankTitle = 930278, pointTitle = 930279, rankText = 930274, pointText = 930275;
    MatchStartUI::SetInfo& card = matchStartUI->GetSetInfo();
    card.matchType =
        match.isPlacementMatch ? MatchStartUI::MatchType::PlacementMatch : MatchStartUI::MatchType::NormalMatch;
    card.versusType = match.versusType;
    card.topDataTitle = AppString::GetString(rankTitle), card.botDataTitle = AppString::GetString(pointTitle);
    card.onMatchStart = std::move(onMatchStart);
    if (!match.isPlacementMatch) {  // nobody has a rank in those
        const MyClub::VersusRank &away = match.awayTeam.rank, &home = match.homeTeam.rank;
        card.awayEmblem = EmblemOf(away), card.homeEmblem = EmblemOf(home);
        card.awayTopData = Told(rankText, away.rank), card.homeTopData = Told(rankText, home.rank);
        card.awayBotData = Told(pointText, away.winPoint), card.homeBotData = Told(pointText, home.winPoint);
    }
    matchStartUI->Apply(dataMgr, card);
}
