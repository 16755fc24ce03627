#include "club/ladder/match/MyClubVersusMatchStartSceneUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/ladder/Ladders.h"
#include "facts/ladder/MyClubVersusGroupTBL.h"
#include "foundation/AppString.h"
#include "match/results/MatchStartUI.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "texts/Ladders.h"
#include "texts/LobbyPanels.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(MyClubVersusMatchStartSceneUI)

namespace {
Shared<Sprite> EmblemOf(const MyClub::LadderRank& rank) {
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

void MyClubVersusMatchStartSceneUI::Apply(const Match::DataManager& dataMgr, const MyClub::LadderMatchInfo& match,
                                          Action<> onMatchStart) {
    MatchStartUI::SetInfo& card = matchStartUI->GetSetInfo();
    card.matchType =
        match.isPlacementMatch ? MatchStartUI::MatchType::PlacementMatch : MatchStartUI::MatchType::NormalMatch;
    card.ladderType = match.ladderType;
    card.topDataTitle = AppString::GetString(Texts::rankBeforeMatch);
    card.botDataTitle = AppString::GetString(Texts::titlePointsBefore);
    card.onMatchStart = std::move(onMatchStart);
    if (!match.isPlacementMatch) {  // nobody has a rank in those
        const MyClub::LadderRank &away = match.awayTeam.rank, &home = match.homeTeam.rank;
        card.awayEmblem = EmblemOf(away);
        card.homeEmblem = EmblemOf(home);
        card.awayTopData = Told(Texts::rankNumber, away.rank);
        card.homeTopData = Told(Texts::rankNumber, home.rank);
        card.awayBotData = Told(Texts::pointsBeforeMatch, away.winPoint);
        card.homeBotData = Told(Texts::pointsBeforeMatch, home.winPoint);
    }
    matchStartUI->Apply(dataMgr, card);
}
