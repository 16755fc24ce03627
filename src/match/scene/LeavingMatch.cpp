#include "match/scene/LeavingMatch.h"

#include "account/NeighbourRules.h"
#include "facts/challenge/ChallengeManager.h"
#include "facts/match/DataManager.h"
#include "foundation/AppString.h"
#include "match/flow/GameKeeper.h"
#include "runtime/base/Clock.h"
#include "runtime/driver/App.h"
#include "texts/HomerunDuel.h"
#include "texts/MatchScene.h"
#include "texts/Saves.h"
#include "texts/SeasonGame.h"
#include "ui/app/ClosingBox.h"

namespace LeavingMatch {
namespace {
using Match::DataManager, Match::GameMode, Match::PlayModuleType;

bool isDuel(const DataManager& match) { return match.moduleType == PlayModuleType::NetPlay; }

// A person plays on until he is back. A neighbour doesn't.
bool isWaitedFor(const DataManager& match) {
    const auto opponent = match.teamMgr.GetAITeam();
    return isDuel(match) && match.gameMode == GameMode::QuickMatch && opponent &&
           !User::Neighbour::isOne(opponent->userCode);
}

// With the service under it, that of this game, a tryout is lost, and any other match begins anew.
int QuestionInCup(const DataManager& match) {
    if (!App::options().join.empty()) return Texts::askToLeaveKeptMatch;
    return match.gameContents.isChampPreMatch ? Texts::askToLeaveTryout : Texts::askToLeaveCupMatch;
}

// Once the week is over, no way leads back to its rankers.
int QuestionInChallenge() {
    const auto& week = ChallengeManager::Inst().weeks.season;
    if (week.isOverTime()) return Texts::askToLeaveUncounted;
    const bool isLastDay = week.end - TimeSpan::FromDays(1) <= Clock::Now();
    return isLastDay ? Texts::askToLeaveUntilMidnight : Texts::askToLeaveAndKeep;
}
}  // namespace

// The service books it in the same way.
int Question(const DataManager& match) {
    if (match.moduleType == PlayModuleType::HomerunDerby) return Texts::askToLeaveDuel;
    if (match.gameMode == GameMode::Championship) return QuestionInCup(match);
    if (match.gameMode == GameMode::Challenge) return QuestionInChallenge();
    if (isDuel(match) || match.gameContents.isMyClubPreMatch) return Texts::askToLeaveAndLose;
    if (match.gameSubMode == Match::GameSubMode::MyClub_Ladder) return Texts::askToLeaveKeptMatch;
    return Match::GameKeeper::Keeps(match) ? Texts::askToLeaveAndKeep : Texts::askToLeaveUncounted;
}

std::string Cost(const DataManager& match, bool hasBegun) {
    const int cost = isWaitedFor(match) ? Texts::matchCanBeTakenUp : Question(match);
    const bool isFree = cost == Texts::askToLeaveAndKeep || (!hasBegun && cost == Texts::askToLeaveUncounted);
    return isFree ? std::string() : AppString::GetString(cost);
}

bool MayClose(const DataManager& match, bool hasBegun, Action<> close) {
    const std::string cost = Cost(match, hasBegun);
    if (cost.empty()) return true;
    if (isWaitedFor(match))
        ClosingBox::AskToComeBack();  // who gives up says so in the menu
    else
        ClosingBox::Ask(cost, std::move(close));
    return false;
}
}  // namespace LeavingMatch
