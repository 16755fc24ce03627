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
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(GameMatchStartUI::Team)
COMPONENT(GameMatchStartUI)

namespace {
std::string MatchLine(const Match::DataManager& match) {
    using enum Match::GameSubMode;
    constexpr int gameNumber = 910001, placement = 930325, qualifier = 910253, theFinal = 910175, roundOf = 910174;
    auto line = [](int stringID, int number = 0) { return Format(StringTBL::GetString(stringID), number); };
    const int gameNo = match.setInfo.gameNo;
    switch (match.gameMode) {
        case Match::GameMode::QuickMatch:
            return line(match.gameSubMode == Quick_User ? 910230 : match.gameSubMode == Quick_Friend ? 910231 : 910229);
        case Match::GameMode::MyClub:
            if (match.gameSubMode == MyClub_Versus)
                return match.gameContents.isMyClubPreMatch ? line(placement, match.setInfo.roundNo + 1)
                                                           : line(gameNumber, gameNo + 1);
            [[fallthrough]];
        case Match::GameMode::League: return line(gameNumber, gameNo / 100);
        case Match::GameMode::Championship:
            return line(gameNo < 1 ? qualifier : gameNo <= 2 ? theFinal : roundOf, gameNo);
        case Match::GameMode::Challenge: return line(813700);
        case Match::GameMode::Today: return line(972064);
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
