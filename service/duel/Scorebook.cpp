#include "service/duel/Scorebook.h"

#include <algorithm>
#include <functional>

#include "facts/match/FlowTables.h"

namespace Service::Duel {
namespace {
namespace PitcherRules = Match::PitcherDecisionRules;

int CardIn(const Scorebook::Team& team, uint8_t Net::MATCH_PLACES::*kind, int slot) {
    for (auto& [card, player] : team.players)
        if (player.places.*kind == slot) return card;
    return 0;
}
}  // namespace

int Scorebook::Team::batter() const { return CardIn(*this, &Net::MATCH_PLACES::batterSlot, battingIndex); }

int Scorebook::Team::pitcher() const { return CardIn(*this, &Net::MATCH_PLACES::pitcherSlot, starter); }

Scorebook::Scorebook(const Rules& rules, const BothSides<Squad>& squads) : rules(rules) {
    standing.inning = rules.firstInning;
    for (Side side : {away, home}) {
        Team& team = teams[side];
        team.starter = squads[side].starter;
        team.pitchCount = squads[side].pitchCount;
        for (auto& player : squads[side].players) {
            Player& entry = team.players[player.cardTID];
            entry.begins = entry.places = player.places;
            if (entry.places.batterSlot < battingOrder) entry.batterOrder = entry.batting[+Batting::Game] = 1;
            if (entry.places.pitcherSlot == team.starter) entry.pitcherOrder = entry.pitching[+Pitching::Game] = 1;
        }
    }
    BeginHalf();
}

void Scorebook::BeginHalf() {
    constexpr int firstExtraInning = 10, thirdBatter = 2;
    standing.outCount = strikes = balls = 0;
    holds = intentionalWalks = walksInARow = 0;
    hasBatter = false;
    lastBatter = 0;  // his side is in the field now: what is told too late credits nobody
    bases = {};
    if (!rules.isTieBreaking) return;
    Team& team = teams[batting()];
    if (standing.inning == firstExtraInning) team.battingIndex = thirdBatter;
    for (int base : {1, 2}) {
        const int slot = (team.battingIndex + battingOrder - base) % battingOrder;
        bases[size_t(base - 1)] = {CardIn(team, &Net::MATCH_PLACES::batterSlot, slot), 0, base};
    }
}

void Scorebook::ChangeHalf() {
    standing.inning += standing.isBottom;
    standing.isBottom = !standing.isBottom;
    BeginHalf();
}

void Scorebook::BeginTurn(const Net::MATCH_PITCH& pitch) {
    const Team& team = teams[batting()];
    lastBatter = team.batter();
    play = {Runner{lastBatter, teams[fielding()].pitcher()}, bases[0], bases[1], bases[2]};
    result = HitResult::None;
    isFoul = isBunt = isPlayOver = areRunsCancelled = isTurnAtBatBooked = false;
    isPickOff = pitch.holdBase < Net::MATCH_PITCH::noHold;
    isIntentional = !isPickOff && pitch.isIntentionalWalk;
    outsBefore = standing.outCount;
    hitEndsAt = homePlate;
    misplayed.clear();
    if (isPickOff)
        ++holds;
    else if (isIntentional)
        ++intentionalWalks;
    else
        ++teams[fielding()].pitchCount;
}

void Scorebook::OnSwing(HitResult swing, bool foul, bool bunt) {
    if (isPlayOver || isPickOff) return;
    result = swing;
    isFoul = foul;
    isBunt = bunt;
    if (result == HitResult::FlyOut || result == HitResult::BuntOut) Out(0);
}

void Scorebook::OnThrowEnd(HitResult end) {
    if (isPlayOver || isPickOff) return;
    result = end;
    if (result == HitResult::StrikeOut) Out(0);
}

void Scorebook::OnBaseReach(size_t runner, int base) {
    if (isPlayOver || runner >= play.size() || base < 1 || base > homePlate) return;
    if (!play[runner].isThere() || isHalfOver() || isWalkOff()) return;
    play[runner].base = base;
}

void Scorebook::OnCall(size_t runner, bool isOut) {
    if (!isPlayOver && runner < play.size() && isOut) Out(runner);
}

// Nobody is whom the rules give his base, or while the ball is dead. On a walk a runner may still be caught stealing.
bool Scorebook::MayBeOut(size_t runner) const {
    if (runner >= play.size() || !isPitchDecided()) return false;
    if (isFoul) return result == HitResult::FlyOut || result == HitResult::BuntOut;
    switch (result) {
        case HitResult::Homerun:
        case HitResult::GroundDouble:
        case HitResult::HitByPitch: return false;
        case HitResult::Balls: return !IsPushedOn(runner);
        default: return true;
    }
}

void Scorebook::OnError(int fielder, int endOfHit) {
    if (isPlayOver) return;
    misplayed.push_back(fielder);
    hitEndsAt = std::min(hitEndsAt, endOfHit);
}

void Scorebook::Out(size_t runner) {
    if (!play[runner].isThere() || isHalfOver()) return;
    const bool isForced = IsForced(runner);
    play[runner].isOut = true;
    ++standing.outCount;
    areRunsCancelled = isHalfOver() && isForced;
}

// Whoever had to leave his base, and hasn't reached the next. No run counts when such an out is the third.
bool Scorebook::IsForced(size_t runner) const {
    if (runner == 0) return play[0].base == 0;
    if (result != HitResult::GroundBall || play[runner].base > int(runner)) return false;
    return IsPushedOn(runner);
}

// Nobody behind him is gone.
bool Scorebook::IsPushedOn(size_t runner) const {
    return std::all_of(play.begin(), play.begin() + long(runner), std::mem_fn(&Runner::isThere));
}

int Scorebook::EndPlay() {
    if (isPlayOver) return 0;
    MoveByRule();
    isPlayOver = true;
    CountRuns();
    CountWalks();
    return RunsOfPlay();
}

bool Scorebook::isTurnAtBatOver() const {
    const bool isCaughtFoul = result == HitResult::FlyOut || result == HitResult::BuntOut;
    return result >= HitResult::HitByPitch && result != HitResult::Foul && (!isFoul || isCaughtFoul);
}

void Scorebook::CountWalks() {
    if (isTurnAtBatOver() && !isIntentional) walksInARow = isFreePass() ? walksInARow + 1 : 0;
}

void Scorebook::MoveByRule() {
    if (isHalfOver()) return;
    if (isFreePass()) return PushOn();
    for (Runner& runner : play) {
        if (!runner.isThere()) continue;
        const int began = int(&runner - play.data());
        if (result == HitResult::Homerun) runner.base = homePlate;
        if (result == HitResult::GroundDouble) runner.base = std::min(began + 2, homePlate);
    }
    if (isBallInPlay() && play[0].isThere()) play[0].base = std::max(play[0].base, 1);
}

// The batter takes first base, and whoever stands in the way goes on.
void Scorebook::PushOn() {
    int taken = play[0].base = std::max(play[0].base, 1);
    for (size_t runner = 1; runner < play.size(); ++runner)
        if (play[runner].isThere() && play[runner].base == taken) taken = ++play[runner].base;
}

bool Scorebook::hasScored(const Runner& runner) const {
    return !areRunsCancelled && runner.isThere() && runner.base == homePlate;
}

int Scorebook::RunsOfPlay() const {
    return int(std::ranges::count_if(play, [this](auto& runner) { return hasScored(runner); }));
}

// A home run counts whole; any other play ends with the winning run.
bool Scorebook::isWalkOff() const {
    return result != HitResult::Homerun && standing.isBottom &&
           standing.inning >= Match::GameEndRules::lastRegularInning &&
           standing.homeScore + (isPlayOver ? 0 : RunsOfPlay()) > standing.awayScore;
}

void Scorebook::CountRuns() {
    Team &attack = teams[batting()], &defense = teams[fielding()];
    const int outs = standing.outCount - outsBefore;
    if (auto pitcher = defense.players.find(defense.pitcher()); pitcher != defense.players.end())
        pitcher->second.pitching[+Pitching::Outs] = int16_t(pitcher->second.pitching[+Pitching::Outs] + outs);

    const int runs = RunsOfPlay();
    if (!runs) return;
    (batting() == home ? standing.homeScore : standing.awayScore) += runs;
    auto half = std::ranges::find_if(
        scores, [&](auto& entry) { return entry.inning == standing.inning && entry.inningType == standing.isBottom; });
    if (half == scores.end()) half = scores.insert(half, {uint8_t(standing.inning), uint8_t(standing.isBottom), 0});
    half->runs = int16_t(half->runs + runs);

    for (Runner& runner : play) {
        if (!hasScored(runner)) continue;
        ++attack.players[runner.cardTID].batting[+Batting::Runs];
        if (runner.pitcherTID > 0) ++defense.players[runner.pitcherTID].pitching[+Pitching::ER];
    }
    // No run is batted in by a double play, a steal or a ball that got away.
    if ((isBallInPlay() || isFreePass()) && outs <= 1) {
        auto& hisRuns = attack.players[lastBatter].batting[+Batting::RBI];
        hisRuns = int16_t(hisRuns + runs);
    }
}

void Scorebook::EndTurn() {
    EndPlay();
    WriteWhatWasSeen();
    if (!isPickOff) CountPitch();
    TakeBases();
    auto game = ReadPitchers();
    for (const Runner& runner : play)
        for (auto& pitcher : (fielding() == home ? game.home : game.away).pitchers)
            pitcher.newRuns += hasScored(runner) && pitcher.cardTID == std::abs(runner.pitcherTID);
    PitcherRules::ChangeScore(decisions, game);
    WriteHolds(game);
}

void Scorebook::CountPitch() {
    if (result == HitResult::Ball) ++balls;
    if (result == HitResult::Strike) ++strikes;
    if (result == HitResult::Foul || (isFoul && !isTurnAtBatOver())) strikes = std::min(strikes + 1, 2);
    if (!isTurnAtBatOver()) return;
    strikes = balls = 0;
    hasBatter = false;
    Team& team = teams[batting()];
    team.battingIndex = (team.battingIndex + 1) % battingOrder;
}

void Scorebook::TakeBases() {
    bases = {};
    if (isHalfOver()) return;
    // From the front: of two on one base, the one behind goes back.
    for (size_t runner = play.size(); runner-- > 0;) {
        Runner& man = play[runner];
        if (!man.isThere() || man.base < 1 || man.base >= homePlate) continue;
        while (man.base > 1 && bases[size_t(man.base - 1)].cardTID) --man.base;
        if (!bases[size_t(man.base - 1)].cardTID) bases[size_t(man.base - 1)] = man;
    }
}

void Scorebook::EndGame() {
    auto game = ReadPitchers();
    PitcherRules::GameEnd(decisions, game);
    WriteHolds(game);
    auto credit = [&](int card, Pitching what) {
        if (!card) return;
        const bool isLeaders = what != Pitching::Lose;
        auto& team = teams[(game.lead() > 0) == isLeaders ? home : away];
        ++team.players[card].pitching[+what];
    };
    credit(decisions.win, Pitching::Win);
    credit(decisions.lose, Pitching::Lose);
    credit(decisions.save, Pitching::Save);
    HonourStarter(away, game.away.pitchers);
    HonourStarter(home, game.home.pitchers);
}

void Scorebook::HonourStarter(Side side, const std::vector<PitcherRules::Outing>& pitchers) {
    if (pitchers.empty()) return;
    const auto& starter = pitchers.front();
    auto& record = teams[side].players[starter.cardTID].pitching;
    const bool isComplete = pitchers.size() == 1;
    record[+Pitching::QS] = PitcherRules::IsQualityStart(starter.outs, starter.earnedRuns);
    record[+Pitching::CG] = isComplete;
    record[+Pitching::SHO] = isComplete && !starter.earnedRuns;
}

PitcherRules::Game Scorebook::ReadPitchers() const {
    PitcherRules::Game game;
    static_cast<Match::GameEndRules::Standing&>(game) = standing;
    game.runnerCount = int(std::ranges::count_if(bases, [](auto& runner) { return runner.cardTID != 0; }));
    game.longSaveRuns = int(IngameCommonTBL::GetData(IngameCommonData::Inn3_SaveCondition));
    for (Side side : {away, home}) {
        auto& staff = side == home ? game.home : game.away;
        staff.holdCondition = holdConditions[side];
        for (auto& [card, player] : teams[side].players) {
            if (!player.pitcherOrder) continue;
            if (staff.pitchers.size() < size_t(player.pitcherOrder)) staff.pitchers.resize(size_t(player.pitcherOrder));
            staff.pitchers[size_t(player.pitcherOrder - 1)] = {card, player.pitching[+Pitching::Outs],
                                                               player.pitching[+Pitching::ER],
                                                               player.pitching[+Pitching::Hold]};
        }
    }
    return game;
}

void Scorebook::WriteHolds(const PitcherRules::Game& game) {
    for (Side side : {away, home}) {
        auto& staff = side == home ? game.home : game.away;
        holdConditions[side] = staff.holdCondition;
        for (auto& pitcher : staff.pitchers)
            teams[side].players[pitcher.cardTID].pitching[+Pitching::Hold] = int16_t(pitcher.holds);
    }
}
}  // namespace Service::Duel
