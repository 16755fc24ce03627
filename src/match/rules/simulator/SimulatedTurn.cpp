#include "match/rules/simulator/SimulatedTurn.h"

#include "engine/core/Chance.h"
#include "engine/core/GameGlobal.h"
#include "match/data/Team.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/simulator/SimulatorTables.h"

namespace Match {
namespace SimulatedPlay {
namespace {
using enum AISimulationDataType;
using enum PlayerDetailStat;
using enum SimulationResult;
using PlayerStat::B_Contact, PlayerStat::B_Power, PlayerStat::B_BattingEye, PlayerStat::D_Defense, PlayerStat::D_Throw,
    PlayerStat::P_Control, PlayerStat::P_BallPower, PlayerStat::P_Mental;

enum Base { Batter, First, Second, Third, Home };

constexpr PlayerPosition infield[] = {PlayerPosition::SS, PlayerPosition::SB, PlayerPosition::TB};
constexpr PlayerPosition outfield[] = {PlayerPosition::LF, PlayerPosition::CF, PlayerPosition::RF};
constexpr PlayerPosition diamond[] = {PlayerPosition::C, PlayerPosition::FB, PlayerPosition::SB, PlayerPosition::SS,
                                      PlayerPosition::TB};

template <class Stat>
float GetStat(const Player* player, Stat stat) {
    return player ? player->playerAttribute->GetStat(stat, false) : float(GameGlobal::minStatusLimit());
}

template <class Stat>
float GetDefenderStatAverage(const Team& team, Stat stat, std::span<const PlayerPosition> positions) {
    float sum = 0;
    for (PlayerPosition position : positions) sum += GetStat(team.GetDefender(position), stat);
    return sum / float(positions.size());
}

float Cell(AISimulationDataType first, int after = 0) {
    return AISimulationDataTBL::GetData(AISimulationDataType(+first + after));
}

// The rate of the pair that begins with that key.
float LerpByStatGap(AISimulationDataType minKey, float gap) {
    const auto rates = AISimulationDataTBL::rates();  // the simulator has seen that all are there
    const float low = rates[+APM_DEFAULT_VALUE_MIN], high = rates[+APM_DEFAULT_VALUE_MAX];
    const float share = std::clamp((gap - low) / (high - low), 0.0f, 1.0f);
    return std::max(std::lerp(rates[+minKey], rates[+minKey + 1], share), 0.0f);
}

bool Happens(AISimulationDataType minKey, float gap) {
    return MatchUtility::CheckRandomPer100(LerpByStatGap(minKey, gap));
}

// A draw from 0 to 100, which is offered to one outcome after the other.
class Draw {
public:
    bool Takes(float percent) { return (rest -= percent) < 0; }

private:
    float rest = Chance::rules().Float(0, 100);
};

enum class Attempt { Stays, Safe, Out };

// The pair of a try is followed by the pair of its success.
Attempt Try(AISimulationDataType tryKey, float tryGap, float successGap) {
    if (!Happens(tryKey, tryGap)) return Attempt::Stays;
    return Happens(AISimulationDataType(+tryKey + 2), successGap) ? Attempt::Safe : Attempt::Out;
}

Attempt Try(AISimulationDataType tryKey, float gap) { return Try(tryKey, gap, gap); }

// Decides one turn. Whatever it tests, it sees the bases as they were when the turn began.
class Model {
public:
    Model(SimulatedTurn& turn, const Team& defense, int outCount)
        : turn(turn), defense(defense), pitcher(defense.pitcher()), outCount(outCount) {}

    int UsualPitches() const;
    bool OnStealBase();
    void Execute();

private:
    bool On(int base) const { return turn.runners[size_t(base)].player; }
    template <class Stat>
    float Of(int base, Stat stat) const {
        return GetStat(turn.runners[size_t(base)].player, stat);
    }
    template <class Stat>
    float Pitcher(Stat stat) const {
        return GetStat(pitcher, stat);
    }
    template <class Stat>
    float Mean(Stat stat, std::span<const PlayerPosition> positions) const {
        return GetDefenderStatAverage(defense, stat, positions);
    }
    float command() const {
        return Pitcher(On(First) || On(Second) || On(Third) ? P_Command_Crisis : P_Command_Normal);
    }

    void OnRunnerAdvance(int base, int bases);
    void SetRunnerOut(int base) { turn.runners[size_t(base)].isOut = true; }
    void AdvanceAll(int bases);
    bool Settle(int base, Attempt attempt, int basesAnyway = 0);
    void SetResult(SimulationResult withoutRuns) { turn.simResult = SimulationResult(+withoutRuns + runs); }

    bool TrySteal(int base);
    void Execute_Out();
    void On_INFIELD_B_OUT();
    void On_OUTFIELD_F_OUT();
    void OnBaseOnBallsRunnerAdvance();
    void Execute_Hit();
    Attempt TryExtraBase(int base) const;
    void OnDoubleHitRunnerAdvance();
    void OnSingleHitRunnerAdvance();

    SimulatedTurn& turn;
    const Team& defense;
    const Player* pitcher;
    const int outCount;
    // Of the two who face each other: most of a turn is weighed by these.
    const float contact = Of(Batter, B_Contact), power = Of(Batter, B_Power), eye = Of(Batter, B_BattingEye),
                control = Pitcher(P_Control), stuff = Pitcher(P_BallPower);
    int runs = 0;
};

void Model::OnRunnerAdvance(int base, int bases) {
    if (!On(base) || !bases) return;
    const int target = std::min<int>(base + bases, Home);
    turn.runners[size_t(base)].target = MBaseType(target);
    runs += target == Home;
}

// Everybody who isn't out.
void Model::AdvanceAll(int bases) {
    for (int base : {Batter, First, Second, Third})
        if (!turn.runners[size_t(base)].isOut) OnRunnerAdvance(base, bases);
}

// What comes of a try for one base more. True when he has made it.
bool Model::Settle(int base, Attempt attempt, int basesAnyway) {
    if (attempt == Attempt::Out)
        SetRunnerOut(base);
    else
        OnRunnerAdvance(base, basesAnyway + (attempt == Attempt::Safe));
    return attempt == Attempt::Safe;
}

// Good contact hitters make long at-bats, good pitchers short ones.
int Model::UsualPitches() const {
    using enum HighlightDefineType;
    const float patience =
        HighlightDefineTBL::GetData(PitchingConstant) * (contact / HighlightDefineTBL::GetData(ConversionConstant));
    return int(std::nearbyint(HighlightDefineTBL::GetData(DefaultValue) + patience -
                              (control + stuff) / std::max(contact, 1.0f)));
}

// The lead runner first, and only toward a free base.
bool Model::OnStealBase() {
    if (On(Third) && TrySteal(Third)) return true;
    if (On(Second)) return !On(Third) && TrySteal(Second);
    return On(First) && TrySteal(First);
}

bool Model::TrySteal(int base) {
    constexpr AISimulationDataType keys[] = {APM_STEAL_1BR_TRY_PER_MIN, APM_STEAL_2BR_TRY_PER_MIN,
                                             APM_STEAL_3BR_TRY_PER_MIN};
    constexpr SimulationResult safe[] = {_STEAL_12BASE, _STEAL_23BASE, _STEAL_3HBASE};
    constexpr SimulationResult caught[] = {_STEAL_12BASE_FAIL, _STEAL_23BASE_FAIL, _STEAL_3HBASE_FAIL};
    const float arm = GetStat(defense.catcher(), D_Throw), sense = Of(base, R_StealSense);
    const Attempt attempt = Try(keys[base - First], arm - sense, arm - (sense + Of(base, R_Speed)) / 2);
    if (attempt == Attempt::Stays) return false;
    turn.simResult = (Settle(base, attempt) ? safe : caught)[base - First];
    return true;
}

void Model::Execute() {
    const float batting = contact * 0.6f + power * 0.3f + eye * 0.1f;
    const float pitching = control * 0.6f + stuff * 0.3f + Pitcher(P_Mental) * 0.1f;
    Draw draw;
    if (draw.Takes(LerpByStatGap(APM_OUT_PER_MIN, batting - pitching))) return Execute_Out();

    const float walk = LerpByStatGap(APM_BB_PER_MIN, command() - Of(Batter, B_GuessHit));
    const float wildness = float(GameGlobal::minStatusLimit() + GameGlobal::maxStatusLimit()) - control;
    const float hitByPitch = MatchUtility::LerpByStat(Cell(APM_HB_PER_MIN), Cell(APM_HB_PER_MAX), wildness);
    if (draw.Takes(walk) || draw.Takes(hitByPitch)) return OnBaseOnBallsRunnerAdvance();
    Execute_Hit();
}

void Model::Execute_Out() {
    SetRunnerOut(Batter);
    const float eyeGap = contact * 0.3f + eye * 0.7f - (control * 0.7f + stuff * 0.3f);
    const float powerGap = contact * 0.3f + power * 0.7f - (control * 0.3f + stuff * 0.7f);
    const bool canAnybodyMove = outCount < 2 && (On(First) || On(Second) || On(Third));
    Draw draw;
    if (draw.Takes(LerpByStatGap(APM_OUT_K_PER_MIN, eyeGap))) {
        turn.simResult = _STRIKE_OUT;
    } else if (draw.Takes(LerpByStatGap(APM_OUT_I_PER_MIN, powerGap))) {
        turn.simResult = _INFIELD_B_OUT;
        if (canAnybodyMove) On_INFIELD_B_OUT();
    } else {
        turn.simResult = _OUTFIELD_F_OUT;
        if (canAnybodyMove) On_OUTFIELD_F_OUT();
    }
}

void Model::On_INFIELD_B_OUT() {
    const float infielders = (Mean(D_STABILITY, infield) + Mean(D_THROW_POWER, infield)) / 2;
    if (!On(First)) {  // nobody is forced: they go when the lead runner does, and he goes only when he'll make it
        const int lead = On(Third) ? Third : Second;
        if (Try(APM_OUT_I_RUN_TRY_PER_MIN, infielders - Of(lead, R_RunningSense)) == Attempt::Safe) AdvanceAll(1);
        if (runs) turn.simResult = _INFIELD_B_OUT_3BASE_2_HOME_1POINT;
        return;
    }
    auto isDoubledUp = [&](int base) {
        if (!Happens(APM_OUT_InD_PER_MIN, Of(base, R_RunningSense) * 0.6f + Of(Batter, R_Speed) * 0.4f - infielders))
            return false;
        SetRunnerOut(base);
        return true;
    };
    const bool isDoublePlay = (On(Second) && On(Third) && isDoubledUp(Third)) || isDoubledUp(First);
    const bool endsTheHalf = isDoublePlay && outCount == 1;
    if (!endsTheHalf) AdvanceAll(1);
    if (isDoublePlay)
        turn.simResult = runs ? _INFIELD_B_2OUT_3BASE_2_HOME_1POINT : _INFIELD_B_2OUT;
    else if (runs)
        turn.simResult = _INFIELD_B_OUT_3BASE_2_HOME_1POINT;
}

// Only the lead runner tags up, and never from first.
void Model::On_OUTFIELD_F_OUT() {
    if (!On(Third) && !On(Second)) return;
    const bool isForHome = On(Third);
    const int base = isForHome ? Third : Second;
    const float outfielders = (Mean(D_AGILITY, outfield) + Mean(D_THROW_POWER, outfield)) / 2;
    const Attempt attempt =
        Try(isForHome ? APM_OUT_O_HOME_TRY_PER_MIN : APM_OUT_O_RUN_TRY_PER_MIN, outfielders - Of(base, R_RunningSense));
    if (attempt == Attempt::Stays) return;
    if (Settle(base, attempt))
        turn.simResult = isForHome ? _OUTFIELD_F_OUT_3BASE_2_HOME_1POINT : _OUTFIELD_F_OUT_2BASE_2_3BASE;
    else
        turn.simResult = isForHome ? _OUTFIELD_F_OUT_3BASE_2_HOME_OUT : _OUTFIELD_F_OUT_2BASE_2_3BASE_OUT;
}

void Model::OnBaseOnBallsRunnerAdvance() {
    for (int base = Batter; base < Home && On(base); ++base) OnRunnerAdvance(base, 1);
    SetResult(_BALLS);
}

void Model::Execute_Hit() {
    const bool isFastBall = MatchUtility::IsFastBall(*pitcher, pitcher->playerAttribute->GetRandomPitchTID());
    const float pitchPower = Pitcher(isFastBall ? P_BallPower_FastBall : P_BallPower_Others);
    const float impact = Of(Batter, B_Impact), batControl = Of(Batter, B_BatControl),
                sense = Of(Batter, R_RunningSense);
    const float homerunGap = pitchPower * 0.8f + control * 0.2f - (impact * 0.9f + Of(Batter, B_FollowSwing) * 0.1f);
    const float doubleGap =
        stuff * 0.4f + Pitcher(P_Mental) * 0.2f + command() * 0.4f - (batControl * 0.4f + impact * 0.4f + sense * 0.2f);
    const float tripleGap = Mean(D_AGILITY, outfield) * 0.4f + Mean(D_THROW_POWER, outfield) * 0.6f -
                            (batControl * 0.3f + Of(Batter, R_Speed) * 0.3f + sense * 0.4f);
    Draw draw;
    if (draw.Takes(LerpByStatGap(APM_HIT_HR_PER_MIN, homerunGap))) {
        AdvanceAll(4);
        turn.simResult = SimulationResult(+_HOMERUN_1RUNNER + runs - 1);
    } else if (draw.Takes(LerpByStatGap(APM_HIT_2B_PER_MIN, doubleGap))) {
        OnDoubleHitRunnerAdvance();
    } else if (draw.Takes(LerpByStatGap(APM_HIT_3B_PER_MIN, tripleGap))) {
        AdvanceAll(3);
        SetResult(_HIT_3BASE);
    } else {
        OnSingleHitRunnerAdvance();
    }
}

Attempt Model::TryExtraBase(int base) const {
    if (!On(base)) return Attempt::Stays;
    const float fielders = Mean(D_Throw, outfield) * 0.6f + Mean(D_Defense, diamond) * 0.4f;
    return Try(APM_HIT_PLUSBASE_TRY_PER_MIN, Of(base, R_Speed) * 0.4f + Of(base, R_RunningSense) * 0.6f - fielders);
}

void Model::OnDoubleHitRunnerAdvance() {
    for (int base : {Third, Second, Batter}) OnRunnerAdvance(base, 2);
    Settle(First, TryExtraBase(First), 2);
    SetResult(_HIT_2BASE);
}

void Model::OnSingleHitRunnerAdvance() {
    for (int base : {Third, Batter}) OnRunnerAdvance(base, 1);
    Settle(Second, TryExtraBase(Second), 1);
    Settle(First, On(Second) ? Attempt::Stays : TryExtraBase(First), 1);
    SetResult(_HIT);
}

// Each holds from its result up to the next one's. Results in a row differ by one run.
struct Meaning {
    SimulationResult from;
    GameSituationType situation;
    int runs;
};
constexpr Meaning meanings[] = {
    {_NONE, GameSituationType::Max, 0},
    {_BALLS, GameSituationType::BB, 0},
    {_STRIKE_OUT, GameSituationType::SO, 0},
    {_HIT, GameSituationType::HIT, 0},
    {_HIT_2BASE, GameSituationType::HIT_2B, 0},
    {_HIT_3BASE, GameSituationType::HIT_3B, 0},
    {_OUTFIELD_F_OUT, GameSituationType::AO, 0},
    {_OUTFIELD_F_OUT_2BASE_2_3BASE_OUT, GameSituationType::AO, 0},
    {_OUTFIELD_F_OUT_2BASE_2_3BASE, GameSituationType::AO, 0},
    {_OUTFIELD_F_OUT_3BASE_2_HOME_OUT, GameSituationType::AO, 0},
    {_OUTFIELD_F_OUT_3BASE_2_HOME_1POINT, GameSituationType::SF, 1},
    {_INFIELD_B_OUT, GameSituationType::GO, 0},
    {_INFIELD_B_2OUT, GameSituationType::GDP, 0},
    {_INFIELD_B_OUT_3BASE_2_HOME_1POINT, GameSituationType::GO, 1},
    {_INFIELD_B_2OUT_3BASE_2_HOME_1POINT, GameSituationType::GDP, 1},
    {_STEAL_12BASE, GameSituationType::SB, 0},
    {_STEAL_12BASE_FAIL, GameSituationType::CS, 0},
    {_STEAL_23BASE, GameSituationType::SB, 0},
    {_STEAL_23BASE_FAIL, GameSituationType::CS, 0},
    {_STEAL_3HBASE, GameSituationType::SB, 1},
    {_STEAL_3HBASE_FAIL, GameSituationType::CS, 0},
    {_HOMERUN_1RUNNER, GameSituationType::HR, 1},
};

const Meaning& MeaningOf(SimulationResult result) {
    return *(std::ranges::upper_bound(meanings, result, {}, &Meaning::from) - 1);
}
}  // namespace
}  // namespace SimulatedPlay

SimulatedTurn SimulatedTurn::Decide(const Offense& offense, const Team& defense, int outCount, bool maySteal) {
    SimulatedTurn turn;
    for (size_t i = 0; i < offense.size(); ++i) turn.runners[i].player = offense[i];
    SimulatedPlay::Model model(turn, defense, outCount);
    turn.usualPitches = model.UsualPitches();
    if (!maySteal || !model.OnStealBase()) model.Execute();
    return turn;
}

int SimulatedTurn::DrawErrors(const Team& team) {
    using namespace SimulatedPlay;
    const float stability =
        (GetDefenderStatAverage(team, D_STABILITY, infield) + GetDefenderStatAverage(team, D_STABILITY, outfield)) / 2;
    const float from = Cell(APM_ERROR_COUNT_MIN);
    return int(Chance::rules().Float(from, MatchUtility::LerpByStat(from, Cell(APM_ERROR_COUNT_MAX) + 1, stability)));
}

GameSituationType SimulatedTurn::situation() const { return SimulatedPlay::MeaningOf(simResult).situation; }

int SimulatedTurn::GetScore() const {
    auto& meaning = SimulatedPlay::MeaningOf(simResult);
    return meaning.runs + +simResult - +meaning.from;
}

bool SimulatedTurn::isSteal() const {
    return simResult >= SimulationResult::_STEAL_12BASE && simResult <= SimulationResult::_STEAL_3HBASE_FAIL;
}

Player* SimulatedTurn::player() const {
    return runners[isSteal() ? size_t(1 + (+simResult - +SimulationResult::_STEAL_12BASE) / 2) : 0].player;
}
}  // namespace Match
