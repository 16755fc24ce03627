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

// Above 0 for who has won. The runs of who has left don't count, and when both have, the player has lost.
static int LeadOfAway(const Match::GameManager& match) {
    for (const Match::Team* team : {&match.myTeam(), &match.opTeam()})
        if (team->hasForfeited) return team->fieldType() == FieldType::Home ? 1 : -1;
    const auto& score = match.gameInfo->gameScore;
    return score.awayScore() - score.homeScore();
}

void GameMatchResultUI::Side::Apply(FieldType side, int score, int lead) const {
    constexpr int highlighted = 31, plain = 6;
    auto team = Match::Instance::dataMgr->teamMgr.GetTeam(side);
    unitTeam->Apply(team->teamTID);
    UIUtil::SetText(txtUserName, InGameUI::Utility::GetTeamName(*team, false, false));
    UIUtil::SetImage(imgUserEmblem, Manage::Emblem::Utility::GetUserEmblem(team->userEmblemTID));
    UIUtil::SetText(txtScore, "{0}", score);
    UIUtil::SetText(txtResult, lead == 0 ? Texts::matchDrawn : lead > 0 ? Texts::matchWon : Texts::matchLost);
    UIUtil::SetColor(txtResult, lead > 0 ? highlighted : plain);
}

void GameMatchResultUI::Apply(State) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const auto& score = match.gameInfo->gameScore;
    const int lead = LeadOfAway(match);
    away.Apply(FieldType::Away, score.awayScore(), lead);
    home.Apply(FieldType::Home, score.homeScore(), -lead);
    ApplyOutcome(match.myTeam().fieldType() == FieldType::Home ? -lead : lead);
    SayWhoLeft();
}

void GameMatchResultUI::ApplyOutcome(int ownLead) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    UIUtil::SetText(text_Outcome, ownLead == 0 ? Texts::aDraw : ownLead > 0 ? Texts::youWin : Texts::youLose);
    UIUtil::SetActive(text_Outcome, match.myTeam().isMyTeam());
    UIUtil::SetActive(go_GoOn, match.gameJumper->isAwaited());
}

// A match of two people that ends before its time was given up, and not by who is still here.
void GameMatchResultUI::SayWhoLeft() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const bool isHere = match.myTeam().matchPlayerState >= Match::MatchPlayerStatus::Play;
    const bool isEarly = match.isNetworkGame() && !match.gameInfo->IsGameEnd();
    const bool hasRivalLeft = match.opTeam().hasForfeited || (isEarly && isHere);
    UIUtil::SetActive(text_GivenUp, hasRivalLeft && !match.myTeam().hasForfeited);
    UIUtil::SetText(text_GivenUp, isEarly ? Texts::hasGivenUp : Texts::hasLeftTheMatch,
                    match.opTeam().teamInfo->teamName);
}
