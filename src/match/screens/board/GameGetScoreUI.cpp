#include "match/screens/board/GameGetScoreUI.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/InGameUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchBoard.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(GameGetScoreUI)
RECORD(GameGetScoreUI::Side)

void GameGetScoreUI::Side::Apply(const Match::Team& team, int score) {
    const Match::TeamInfo& info = *team.teamInfo;
    const Shared<Sprite> emblem = Manage::Emblem::Utility::GetUserEmblem(info.userEmblemTID);
    unitTeam->Apply(info.teamTID);
    UIUtil::SetText(txtUserName, InGameUI::Utility::GetTeamName(info));
    UIUtil::SetText(txtScore, "{0}", score);
    UIUtil::SetActive(img_UserEmblem, bool(emblem));
    UIUtil::SetImage(img_UserEmblem, emblem);
}

bool GameGetScoreUI::IsShownIn(State state) const {
    return IsAnyOf(state, State::HomeRunDugout, State::Score) && !Match::Instance::gameMgr->isTutorialGame();
}

void GameGetScoreUI::Apply(State) {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    away.Apply(*Match::Instance::gameMgr->awayTeam, game.awayScore());
    home.Apply(*Match::Instance::gameMgr->homeTeam, game.homeScore());
    UIUtil::SetText(txtInning, game.inningType() == Match::InningType::Top ? Texts::topOfInning : Texts::bottomOfInning,
                    game.inning());
}
