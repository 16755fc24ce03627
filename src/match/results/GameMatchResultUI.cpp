#include "match/results/GameMatchResultUI.h"

#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameJumper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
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

void GameMatchResultUI::Side::Apply(FieldType side, int score, int otherScore) const {
    constexpr int highlighted = 31, plain = 6;
    auto team = Match::Instance::dataMgr->teamMgr.GetTeam(side);
    unitTeam->Apply(team->teamTID);
    UIUtil::SetText(txtUserName, InGameUI::Utility::GetTeamName(*team, false, false));
    UIUtil::SetImage(imgUserEmblem, Manage::Emblem::Utility::GetUserEmblem(team->userEmblemTID));
    UIUtil::SetText(txtScore, "{0}", score);
    UIUtil::SetText(txtResult, score == otherScore  ? Texts::matchDrawn
                               : score > otherScore ? Texts::matchWon
                                                    : Texts::matchLost);
    UIUtil::SetColor(txtResult, score > otherScore ? highlighted : plain);
}

void GameMatchResultUI::Apply(State) {
    auto& score = Match::Instance::gameInfo().gameScore;
    away.Apply(FieldType::Away, score.awayScore(), score.homeScore());
    home.Apply(FieldType::Home, score.homeScore(), score.awayScore());
    ApplyOutcome(score.awayScore(), score.homeScore());
    SayWhoGaveUp();
}

void GameMatchResultUI::ApplyOutcome(int awayRuns, int homeRuns) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    auto [ours, theirs] = std::pair(awayRuns, homeRuns);
    if (match.myTeam().fieldType() == FieldType::Home) std::swap(ours, theirs);
    UIUtil::SetText(text_Outcome, ours == theirs  ? Texts::aDraw
                                  : ours > theirs ? Texts::youWin
                                                  : Texts::youLose);
    UIUtil::SetActive(text_Outcome, match.myTeam().isMyTeam());
    UIUtil::SetActive(go_GoOn, match.gameJumper->isAwaited());
}

// A match of two people that ends before its time was given up, and not by who is still here.
void GameMatchResultUI::SayWhoGaveUp() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const bool isHere = match.myTeam().matchPlayerState >= Match::MatchPlayerStatus::Play;
    const bool isGivenUp = match.isNetworkGame() && isHere && !match.gameInfo->IsGameEnd();
    UIUtil::SetActive(text_GivenUp, isGivenUp);
    if (isGivenUp) UIUtil::SetText(text_GivenUp, Texts::hasGivenUp, match.opTeam().teamInfo->teamName);
}
