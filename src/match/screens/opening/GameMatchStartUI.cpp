#include "match/screens/opening/GameMatchStartUI.h"

#include "cards/utility/TeamUtility.h"
#include "facts/match/DataManager.h"
#include "foundation/tables/StringTBL.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/InGameUtility.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(GameMatchStartUI::Team)
COMPONENT(GameMatchStartUI)

namespace {
std::string MatchLine(const Match::DataManager& match) {
    using enum Match::GameSubMode;
    auto line = [](int stringID, int number = 0) { return Format(StringTBL::GetString(stringID), number); };
    const int gameNo = match.setInfo.gameNo;
    switch (match.gameMode) {
        case Match::GameMode::QuickMatch:
            return line(match.gameSubMode == Quick_User     ? Texts::introQuickMatch
                        : match.gameSubMode == Quick_Friend ? Texts::introFriendlyMatch
                                                            : Texts::againstTheComputerIntro);
        case Match::GameMode::MyClub:
            if (match.gameSubMode == MyClub_Ladder)
                return match.gameContents.isMyClubPreMatch ? line(Texts::placementMatch, match.setInfo.roundNo + 1)
                                                           : line(Texts::gameNumber, gameNo + 1);
            if (match.setInfo.isAllStar) return line(Texts::allStarGame);
            [[fallthrough]];
        case Match::GameMode::League: return line(Texts::gameNumber, gameNo / 100);
        case Match::GameMode::Championship:
            if (match.gameContents.isChampPreMatch) return line(Texts::qualifyingMatch);
            return line(gameNo <= 2 ? Texts::introFinal : Texts::introRoundOf, gameNo);
        case Match::GameMode::Challenge: return line(Texts::introRankChallenge);
        case Match::GameMode::Today: return line(Texts::todaysGame);
        case Match::GameMode::Editor: return "EDITOR";
        default: return "";
    }
}
}  // namespace

void GameMatchStartUI::Apply(State) {
    uiAwayTeam.Apply(*Match::Instance::gameMgr->awayTeam);
    uiHomeTeam.Apply(*Match::Instance::gameMgr->homeTeam);
    UIUtil::SetText(txtRoundNo, MatchLine(*Match::Instance::dataMgr));
}

void GameMatchStartUI::Team::Apply(const Match::Team& team) const {
    const Match::TeamInfo& info = *team.teamInfo;
    const auto emblem = Manage::Emblem::Utility::GetUserEmblem(info.userEmblemTID);
    unitTeam->Apply(info.teamTID);
    const std::string name = InGameUI::Utility::GetTeamName(info);
    UIUtil::SetText(txtUserName,
                    name == Manage::Utility::GetTeamName(info.teamTID, false, false) ? "" : name);  // not twice
    UIUtil::SetImage(imgUserEmblem, emblem);
    UIUtil::SetActive(imgUserEmblem, bool(emblem));
}
