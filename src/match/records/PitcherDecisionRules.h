#pragma once
#include <algorithm>
#include <cstdlib>
#include <vector>

#include "facts/match/GameEndRules.h"

// Who wins, loses, saves and holds a game. The match server asks the same. Pitchers are named by their cardTID, 0 for
// nobody: the winner and the saver are of the side that leads, the loser of the other.
namespace Match::PitcherDecisionRules {
inline constexpr int starterOuts = 15, longSaveOuts = 9;

struct Outing {
    int cardTID = 0;
    int outs = 0, earnedRuns = 0, holds = 0;
    int newRuns = 0;  // of this turn, earned or not, for which he answers
};

struct Staff {
    std::vector<Outing> pitchers;  // as they came in, the starter first
    int holdCondition = 0;         // the outs that whoever is in line for the save needs for a hold
};

inline int LeadOf(const GameEndRules::Standing& game) {
    return (game.homeScore > game.awayScore) - (game.homeScore < game.awayScore);
}

struct Game : GameEndRules::Standing {
    int lead() const { return LeadOf(*this); }
    int margin() const { return std::abs(homeScore - awayScore); }
    Staff& leading() { return lead() > 0 ? home : away; }
    Staff& trailing() { return lead() > 0 ? away : home; }

    Staff away, home;
    int runnerCount = 0;
    int starterMinimum = starterOuts;  // for a win
    int longSaveRuns = 0;              // the most that a save of three innings may allow
};

struct Decisions {
    int lead = 0;  // as it was last seen: 1 the home team, -1 the away team
    int win = 0, lose = 0, save = 0;
};

namespace Steps {
inline bool IsShortStart(const Game& game, const Staff& staff, size_t index) {
    return index == 0 && staff.pitchers[0].outs < game.starterMinimum;
}

inline bool IsLongSave(const Game& game, const Outing& outing) {
    return outing.outs >= longSaveOuts && outing.earnedRuns <= game.longSaveRuns;
}

inline void PutInLine(Decisions& decisions, Staff& staff, const Outing& pitcher, int outsForAHold) {
    decisions.save = pitcher.cardTID;
    staff.holdCondition = outsForAHold;
}

// A reliever who has yet to get an out when his side bats is in line for the save of a close game.
inline void JudgeFreshReliever(Decisions& decisions, Game& game) {
    if (game.inning >= GameEndRules::lastRegularInning && game.isBottom) return;
    if (game.margin() > 3)
        decisions.save = 0;
    else
        PutInLine(decisions, game.leading(), game.leading().pitchers.back(), game.margin() == 3 ? 3 : 1);
}

inline bool HasFreshReliever(const Staff& staff) { return staff.pitchers.size() > 1 && !staff.pitchers.back().outs; }

inline void FindWinnerBeforeFreshReliever(Decisions& decisions, Game& game) {
    const Staff& staff = game.leading();
    for (size_t i = staff.pitchers.size() - 1; i-- > 0 && !IsShortStart(game, staff, i);) {
        if (!staff.pitchers[i].outs) continue;
        decisions.win = staff.pitchers[i].cardTID;
        return JudgeFreshReliever(decisions, game);
    }
}

// Counting back, he who gave up the run that made the difference.
inline bool FindLoser(Decisions& decisions, Game& game, int Outing::*runs) {
    auto& pitchers = game.trailing().pitchers;
    int margin = game.margin();
    for (auto pitcher = pitchers.rbegin(); pitcher != pitchers.rend(); ++pitcher) {
        if ((margin -= *pitcher.*runs) > 0) continue;
        pitcher->holds = 0;
        decisions.lose = pitcher->cardTID;
        return true;
    }
    return false;
}

inline void CreditHold(Decisions& decisions, Game& game, const Outing& leaving) {
    Staff& staff = game.leading();
    if (!decisions.save && leaving.cardTID != decisions.win && IsLongSave(game, leaving))
        PutInLine(decisions, staff, leaving, longSaveOuts);
    auto inLine = std::ranges::find(staff.pitchers, decisions.save, &Outing::cardTID);
    if (inLine == staff.pitchers.end() || inLine->outs < staff.holdCondition) return;
    ++inLine->holds;
    decisions.save = 0;
}

inline void CancelHolds(Staff& staff) {
    for (Outing& pitcher : staff.pitchers)
        if (pitcher.earnedRuns > 0) pitcher.holds = 0;
}
}  // namespace Steps

inline bool IsQualityStart(int outs, int earnedRuns) { return outs >= 18 && earnedRuns <= 3; }

// Whether ChangeScore has anything to do.
inline bool MayChangeScore(const Decisions& decisions, const GameEndRules::Standing& game) {
    const int lead = LeadOf(game);
    return lead != decisions.lead || (lead && game.isBottom == (lead > 0));
}

// After every turn.
inline void ChangeScore(Decisions& decisions, Game& game) {
    const bool isNewLead = game.lead() != decisions.lead;
    if (isNewLead) decisions = {game.lead()};
    if (!game.lead()) return;
    const Staff& staff = game.leading();
    if (isNewLead) {
        if (Steps::HasFreshReliever(staff)) Steps::FindWinnerBeforeFreshReliever(decisions, game);
        // It isn't always known who answers for the run that has just brought the lead.
        if (!Steps::FindLoser(decisions, game, &Outing::newRuns))
            Steps::FindLoser(decisions, game, &Outing::earnedRuns);
        return;
    }
    const bool isLeaderAtBat = game.isBottom == (game.lead() > 0);
    if (!isLeaderAtBat || !Steps::HasFreshReliever(staff)) return;
    if (!decisions.save || decisions.save == staff.pitchers.back().cardTID) Steps::JudgeFreshReliever(decisions, game);
}

// When the last pitcher of a side has just come in.
inline void ChangePitcher(Decisions& decisions, Game& game, bool isHome) {
    Staff& staff = game.leading();
    if (game.lead() != (isHome ? 1 : -1) || staff.pitchers.size() < 2) return;
    const size_t leavingIndex = staff.pitchers.size() - 2;
    const Outing &leaving = staff.pitchers[leavingIndex], &coming = staff.pitchers.back();
    if (!decisions.win) {
        if (!leaving.outs || Steps::IsShortStart(game, staff, leavingIndex)) return;
        decisions.win = leaving.cardTID;
    }
    Steps::CreditHold(decisions, game, leaving);
    if (decisions.win == coming.cardTID) return;

    const bool hasAnInningLeft = game.inning < GameEndRules::lastRegularInning || !game.outCount;
    const bool isTyingRunOnDeck = game.margin() <= game.runnerCount + 2;
    if (game.margin() == 3 && !game.runnerCount && hasAnInningLeft)
        Steps::PutInLine(decisions, staff, coming, 3);
    else if (isTyingRunOnDeck)
        Steps::PutInLine(decisions, staff, coming, 1);
}

// Leaves the three who are to be credited.
inline void GameEnd(Decisions& decisions, Game& game) {
    if (game.lead() != decisions.lead) decisions = {game.lead()};
    Steps::CancelHolds(game.trailing());
    if (!game.lead()) return Steps::CancelHolds(game.leading());
    if (game.leading().pitchers.empty() || game.trailing().pitchers.empty()) return;

    // When a game is given up, who has only come in has pitched no part of it; in the first inning perhaps nobody has.
    // One that began later has been won by who is there.
    const auto& pitchers = game.leading().pitchers;
    const auto last = std::find_if(pitchers.rbegin(), pitchers.rend(), [](auto& pitcher) { return pitcher.outs > 0; });
    if (last == pitchers.rend() && game.inning <= 1) return void(decisions = {game.lead()});
    const Outing& finisher = last == pitchers.rend() ? pitchers.back() : *last;
    if (!decisions.win) decisions.win = finisher.cardTID;
    if (!decisions.lose) decisions.lose = game.trailing().pitchers.back().cardTID;
    // Only he who finishes a game can save it, and not one that he has won.
    const bool hasEarnedIt = decisions.save == finisher.cardTID || Steps::IsLongSave(game, finisher);
    decisions.save = hasEarnedIt && finisher.cardTID != decisions.win ? finisher.cardTID : 0;
}
}  // namespace Match::PitcherDecisionRules
