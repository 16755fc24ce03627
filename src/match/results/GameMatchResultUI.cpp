#include "match/results/GameMatchResultUI.h"

#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/results/MatchOutcome.h"
#include "match/screens/InGameUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchResults.h"
#include "texts/MatchRules.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(GameMatchResultUI::Side)
COMPONENT(GameMatchResultUI)

static Match::MatchResult OutcomeOf(FieldType side) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::GameScoreboard& score = match.gameInfo->gameScore;
    const int leadOfAway = score.awayScore() - score.homeScore();
    const bool hasAwayLeft = match.awayTeam->hasForfeited, hasHomeLeft = match.homeTeam->hasForfeited;
    return side == FieldType::Away ? Match::ResultOf(leadOfAway, hasAwayLeft, hasHomeLeft)
                                   : Match::ResultOf(-leadOfAway, hasHomeLeft, hasAwayLeft);
}

void GameMatchResultUI::Side::Apply(FieldType side, int score) const {
    using enum Match::MatchResult;
    constexpr int highlighted = 31, plain = 6;
    const Match::MatchResult outcome = OutcomeOf(side);
    auto team = Match::Instance::dataMgr->teamMgr.GetTeam(side);
    unitTeam->Apply(team->teamTID);
    UIUtil::SetText(txtUserName, InGameUI::Utility::GetTeamName(*team, false, false));
    UIUtil::SetImage(imgUserEmblem, Manage::Emblem::Utility::GetUserEmblem(team->userEmblemTID));
    UIUtil::SetText(txtScore, "{0}", score);
    UIUtil::SetText(txtResult, outcome == Draw  ? Texts::matchDrawn
                               : outcome == Win ? Texts::matchWon
                                                : Texts::matchLost);
    UIUtil::SetColor(txtResult, outcome == Win ? highlighted : plain);
}

void GameMatchResultUI::Apply(State) {
    const auto& score = Match::Instance::gameInfo().gameScore;
    away.Apply(FieldType::Away, score.awayScore());
    home.Apply(FieldType::Home, score.homeScore());
    ApplyOutcome();
    SayWhoLeft();
}

void GameMatchResultUI::ApplyOutcome() {
    using enum Match::MatchResult;
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::MatchResult own = OutcomeOf(match.myTeam().fieldType());
    UIUtil::SetText(text_Outcome, own == Draw ? Texts::aDraw : own == Win ? Texts::youWin : Texts::youLose);
    UIUtil::SetActive(text_Outcome, match.myTeam().isMyTeam());
}

// A match of two people that ends before its time was given up, and not by who is still here.
void GameMatchResultUI::SayWhoLeft() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const bool isHere = match.myTeam().isUserThere();
    const bool isEarly = match.isNetworkGame() && !match.gameInfo->IsGameEnd();
    const bool hasRivalLeft = match.opTeam().hasForfeited || (isEarly && isHere);
    UIUtil::SetActive(text_GivenUp, hasRivalLeft && !match.myTeam().hasForfeited);
    UIUtil::SetText(text_GivenUp, isEarly ? Texts::hasGivenUp : Texts::hasNotComeBack,
                    match.opTeam().teamInfo->teamName);
}
