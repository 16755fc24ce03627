/*
 * Gives the orders of a player for whichever team is under control in the running match, chosen by
 * seeded chance. Move runs before each step: it notices a new game state, starts a fresh step
 * count and delay for it, and calls what fits the state and whether the team bats or fields. Swing
 * comes back on each step of a throw, so it keeps the decision of the first step in fields. What
 * only a restless player does is drawn from whims, and those draws take nothing from chance.
 */
#pragma once
#include "engine/ball/BallManager.h"
#include "engine/ball/SwingMoment.h"
#include "engine/defense/DefenseManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/RunnerOrders.h"
#include "match/presentation/PlayerManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/PlayerAttribute.h"
#include "match/walks/PitchCommands.h"
#include "runtime/base/Random.h"
#include "runtime/ui/Touches.h"

// Plays a side of the running match by the orders that its screens give: pitches, pick-offs, swings, steals, runners
// who are sent on or back, and throws.
class ScriptedHands {
public:
    // Who dozes off leaves his side to the computer after a minute. The restless one changes his players, bunts, puts
    // batters on, and watches for a while.
    enum class Manner { Awake, Dozing, Restless };

    ScriptedHands(uint64_t seed, Manner manner) : chance(seed, "hands"), manner(manner) {}

    // Before each step.
    void Move() {
        using enum Match::GameStateType;
        const auto now = Match::Instance::gameMgr->GetGameState();
        if (now != state) {
            // All of this belongs to one stay in a state. steps is 1 on the first step of it,
            // which Swing relies on, and isDone lets GetReady run once.
            state = now;
            steps = 0;
            isDone = false;
            due = chance.Int(5, 60);
            if (manner != Manner::Dozing) Touches::Key("Shift");  // or the match takes him for one who has gone away
        }
        ++steps;
        if (isRestless()) Manage();
        if (state == Ready2Hit && steps > due && !isDone) {
            isDone = true;
            GetReady();
        }
        if (state == Throw && bats()) Swing();
        // One step in a hundred gives an order to all runners, and seven of ten such orders send
        // them on.
        if (state == Control && bats() && chance.Chance(0.01f))
            chance.Chance(0.7f) ? Match::RunnerOrders().AdvanceAll() : Match::RunnerOrders().ReturnAll();
        if (state == Control && fields()) ThrowSomewhere();
    }

private:
    static Match::GameInterface& user() { return Match::Instance::gameInterface(); }
    // Asked anew each time, since the team under control changes between batting and fielding
    // during a match.
    static bool bats() { return Match::Instance::attackTeam().isControl(); }
    static bool fields() { return Match::Instance::defenseTeam().isControl(); }

    bool isRestless() const { return manner == Manner::Restless; }

    // Pauses, some for nothing, and watching for a while.
    void Manage() {
        using enum Match::GameStateType;
        auto& match = *Match::Instance::gameMgr;
        const auto& own = match.myTeam();
        // He returns from watching with a chance of 0.002 a step, so after about 500 steps on
        // average; going away to watch is twenty times rarer.
        if (match.isViewGame() && whims.Chance(0.002f)) user().OnManualMode();
        if (match.isManualGame() && whims.Chance(0.0001f)) user().OnViewMode();
        const bool mayPause = own.isControl() && own.pauseCount > 0 && !Match::Instance::isPaused;
        if (state == Ready2Hit && mayPause && whims.Chance(0.004f)) user().OnChangePlayer();
        // An exact step rather than a minimum, so the changes are made once in each pause of his
        // own.
        if (state == Pause && match.gameInfo->isMyPause && steps == 100) Substitute(match.gameAct->change.manager);
    }

    void Substitute(Match::ChangeManager& sheet) {
        for (int wishes = whims.Int(0, 4); wishes > 0; --wishes) {
            const auto& out = sheet.mainPlayers.at(size_t(whims.Int(0, int(sheet.mainPlayers.size()))));
            // The first of the main players is the pitcher while the team fields, told by his
            // address in the list. He is replaced from the pitchers alone.
            const bool isPitcher = !sheet.isAttack && &out == &sheet.mainPlayers[0];
            const auto& bench = isPitcher            ? sheet.subPitchers
                                : whims.Chance(0.8f) ? sheet.subBatters
                                                     : sheet.mainPlayers;
            // An empty bench must be left before the draw below, which needs at least one index.
            // The wish is then simply lost.
            if (bench.empty() || !out.isValid()) continue;
            const auto& in = bench[size_t(whims.Int(0, int(bench.size())))];
            if (in.isValid()) sheet.Change(in.cardTID(), out.cardTID());
        }
        // A pause ends through one of two orders: a sheet without changes has to be cancelled, not
        // completed.
        const auto changes = sheet.ChangeComplete();
        changes.empty() ? user().OnChangePlayerCancel() : user().OnChangePlayerComplete(changes);
    }

    void GetReady() {
        if (Match::Instance::isPaused) return;
        if (bats()) {
            // Each of these two runners steals with a chance of 0.05, and the batter gets ready in
            // either case.
            for (auto runner : {Match::ePP_RUNNER_1B, Match::ePP_RUNNER_2B})
                if (Engine::Instance::GetRunner(runner) && chance.Chance(0.05f)) user().OnSteal(runner, true);
            return user().OnBatterReady();
        }
        if (!fields()) return;
        const bool mayHold = Match::Instance::gameInfo().CheckAvailableHold();
        // A pick-off takes the place of the pitch, hence the return. Lower bases are tried first.
        for (int base = 1; base <= 3 && mayHold; ++base)
            if (Engine::Instance::GetRunner(Engine::RoleOnBase(Engine::MBaseType(base))) && chance.Chance(0.03f))
                return user().OnHold(Match::BaseType(base));
        if (isRestless() && Match::Instance::gameInfo().CheckAvailableIBB() && whims.Chance(0.01f))
            return user().OnIBBThrow();
        const auto& arm = *Match::Instance::defenseTeam().pitcher()->playerAttribute;
        auto slot = PitchType(chance.Int(0, 4));
        // A pitcher may have no pitch in the drawn slot; the first one stands in for it.
        if (!arm.GetPitchTID(slot)) slot = PitchType::Pitch01;
        user().OnPitch({chance.Float(-0.35f, 0.35f), chance.Float(0.35f, 1.05f)}, slot, Match::PitchRelease::Good,
                       false);
    }

    void Swing() {
        if (steps == 1) bunts = isRestless() && whims.Chance(0.1f);
        if (steps == 1 && bunts) user().OnPressBunt();
        if (bunts && Engine::Instance::BALL_MANAGER().pitchTiming > Engine::SwingMoment()) {
            bunts = false;
            // With bunts off again, the next steps of this throw reach the swing below. A swing
            // left over from an earlier pitch would still be made there.
            swings = false;
            return user().OnBunt(false);
        }
        if (bunts) return;
        if (steps == 1) {
            swings = chance.Chance(0.55f);
            // Moves the swing off the right moment: at -0.02 he swings 0.02 early, at 0.02 as much
            // too late.
            error = chance.Float(-0.05f, 0.05f);
        }
        if (!swings || Engine::Instance::BALL_MANAGER().pitchTiming < Engine::SwingMoment() + error) return;
        swings = false;
        user().OnSwing(Match::Instance::gameMgr->gameAct->batting.autoTrackingPos, false);
    }

    // To first as a rule, or wherever it comes to his mind.
    void ThrowSomewhere() {
        if (!chance.Chance(0.03f)) return;
        // The upper bound of Int is left out, as its use for indices shows, so the other draw is
        // among bases 1 to 4. First base thus gets 0.6 + 0.4 / 4, or 70 of 100 throws.
        user().OnThrow(chance.Chance(0.6f) ? Engine::MBaseType::Base1 : Engine::MBaseType(chance.Int(1, 5)));
    }

    // whims is built from chance, so chance has to be declared before it.
    Random chance, whims{chance};
    const Manner manner;
    Match::GameStateType state = Match::GameStateType::None;
    int steps = 0, due = 0;
    bool isDone = false, swings = false, bunts = false;
    float error = 0;
};
