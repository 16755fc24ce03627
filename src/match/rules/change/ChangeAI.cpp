#include "match/rules/change/ChangeAI.h"

#include "engine/core/GameGlobal.h"
#include "facts/match/DataManager.h"
#include "facts/match/GameEndRules.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/PlayerManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/change/ChangeTables.h"

namespace Match::ChangeAI {
namespace {
constexpr int any = ChangeConditionData::any;
constexpr int benchSearched = 5;
constexpr int closerSlot = pitcherCount - 1;

// The point tables repeat groups of rows, so a row is named by the first of its kind and how far after it it stands.
float Points(PitcherChangePointDataType row, int after = 0) {
    return PitcherChangePointTBL::GetData(PitcherChangePointDataType(+row + after));
}
float Points(BatterChangePointDataType row, int after = 0) {
    return BatterChangePointTBL::GetData(BatterChangePointDataType(+row + after));
}
float Points(DefenderChangePointDataType row, int after = 0) {
    return DefenderChangePointTBL::GetData(DefenderChangePointDataType(+row + after));
}
float Points(RunnerChangePointDataType row, int after = 0) {
    return RunnerChangePointTBL::GetData(RunnerChangePointDataType(+row + after));
}

template <class Type>
float Ladder(float points, Type threshold1, Type percentage1) {
    for (int step = 2; step >= 0; --step)
        if (points >= Points(threshold1, step)) return Points(percentage1, step);
    return 0;
}

Player* RunnerOn(const GameManager& gameMgr, int base) { return gameMgr.playerMgr->GetRunner(runnerRoles[base - 1]); }

template <class Type>
float RunnerPoints(const GameManager& gameMgr, Type onFirst) {
    float points = 0;
    for (int base = 1; base <= 3; ++base)
        if (RunnerOn(gameMgr, base)) points += Points(onFirst, base - 1);
    return points;
}

bool Applies(const GameManager& gameMgr, const ChangeConditionData& row) {
    return GameAct::IsEnabledMode(gameMgr, row.mode, row.mode_sub);
}

bool IsReady(const Player* candidate, const ChangeConditionData& row) {
    return candidate && candidate->isChangeable() && candidate->playerBase->conditionState() >= row.leastCondition();
}

template <class Stat>
bool IsWithinGap(const Player& candidate, const Player& leaving, Stat stat, int worse, int better) {
    const float gap = candidate.playerAttribute->GetStat(stat, false) - leaving.playerAttribute->GetStat(stat, false);
    return (worse == any || -gap <= float(worse)) && (better == any || gap <= float(better));
}

bool IsFaster(const Player& candidate, const Player& leaving) {
    constexpr auto speed = PlayerDetailStat::R_Speed;
    return candidate.playerAttribute->GetStat(speed, false) > leaving.playerAttribute->GetStat(speed, false);
}

template <class Condition, class Test>
Player* FindOnBench(const Team& team, const Player& leaving, const Condition& row, Test test) {
    for (int slot = battingOrderCount; slot < battingOrderCount + benchSearched; ++slot) {
        Player* candidate = team.FindBatterByIndex(slot);
        if (!IsReady(candidate, row)) continue;
        const int aptitude = candidate->playerBase->GetPositionStat(leaving.batterPos());
        if ((row.same_position != 1 || aptitude >= GameGlobal::minStatusLimit()) && test(*candidate)) return candidate;
    }
    return nullptr;
}

bool FitsTheGame(const PitcherChangeConditionData& row, const GameInfo& info) {
    using enum PitcherChangeConditionData::Lead;
    const int lead = info.defenseLead(), gap = std::abs(lead);
    return (row.inning == any || row.inning == info.inning()) &&
           (row.lead == any || row.lead == (lead > 0   ? Ahead
                                            : lead < 0 ? Behind
                                                       : Tied)) &&
           (row.scoreGap_below == any || gap <= row.scoreGap_below) &&
           (row.scoreGap_above == any || gap >= row.scoreGap_above);
}

Player* FindInBullpen(const Team& team, const PitcherChangeConditionData& row) {
    for (int type : row.pitcherType) {
        const auto slot = size_t(type + rotationCount - 1);
        Player* candidate = slot < team.pitchers.size() ? team.pitchers[slot] : nullptr;
        if (!IsReady(candidate, row)) continue;
        const float left =
            float(candidate->playerBase->GetStat(PlayerDetailStat::P_PitchLimit)) - candidate->useStamina;
        if (row.stamina == any || left >= row.stamina) return candidate;
    }
    return nullptr;
}

Player* GetPitcherChange_AllStar(const Team& team, int inning) {
    const Player& pitcher = *team.pitcher();
    if (pitcher.playerBase->isPitcher() && !pitcher.pitchCount) return nullptr;
    if (pitcher.pitcherRec()->GetRecord(PitcherRecordType::Outs) < GameEndRules::outsOfAHalf) return nullptr;
    auto isFresh = [](Player* candidate) { return candidate && candidate->isChangeable(); };
    if (inning == GameEndRules::lastRegularInning && isFresh(team.pitchers[closerSlot]))
        return team.pitchers[closerSlot];
    auto found = std::find_if(team.pitchers.begin() + 1, team.pitchers.end(), isFresh);
    return found == team.pitchers.end() ? nullptr : *found;
}

// A short game begins late. He hasn't pitched the innings before, but he comes with pitches that he has thrown. They
// count for more, since nobody knows what they cost him.
float InningsOfStarter(const Player& starter, const GameInfo& info) {
    constexpr float pitchesAnInning = 12;
    if (Instance::dataMgr->setInfo.startInning > 1) return float(starter.pitchCount) / pitchesAnInning;
    return float(info.inning() - 1) + float(info.outCount()) / 3;
}

float WorkloadPoints(const Player& pitcher, const GameInfo& info) {
    using enum PitcherChangePointDataType;
    const PitcherRecord& record = *pitcher.pitcherRec();
    const PlayerPosition role = pitcher.playerBase->mainPosition();
    const bool hasRole = role >= PlayerPosition::SP && role <= PlayerPosition::CP;
    const float innings = role == PlayerPosition::SP ? InningsOfStarter(pitcher, info) : record.Inning();
    return (hasRole ? Points(P_ChangePoint_SP, +role - +PlayerPosition::SP) : 0) +
           Points(P_ChangePoint_Fatigue) * std::max(pitcher.fatigue, 0.0f) + Points(P_ChangePoint_Inn) * innings +
           Points(P_ChangePoint_ER) * float(record.GetRecord(PitcherRecordType::ER)) +
           Points(P_ChangePoint_HIT) * float(record.GetRecord(PitcherRecordType::PHit)) +
           Points(P_ChangePoint_HR) * float(record.GetRecord(PitcherRecordType::PHomerun));
}

float CloseGamePoints(const GameInfo& info) {
    using enum PitcherChangePointDataType;
    for (int rule : {0, 3, 6})
        if (float(info.inning()) == Points(P_ChangePoint_Inn1, rule) &&
            float(std::abs(info.defenseLead())) <= Points(P_ChangePoint_Inn1Score, rule))
            return Points(P_ChangePoint_Inn1Point, rule);
    return 0;
}

float HitlessPoints(const BatterRecord& record) {
    using enum BatterChangePointDataType;
    if (record.HIT()) return 0;
    const auto atBats = float(record.AB());
    return (atBats == Points(B_ChangePoint_AB1) ? Points(B_ChangePoint_AB1Point) : 0) +
           (atBats == Points(B_ChangePoint_AB2) ? Points(B_ChangePoint_AB2Point) : 0) +
           (atBats >= Points(B_ChangePoint_AB3) ? Points(B_ChangePoint_AB3Point) : 0);
}
}  // namespace

float GetPitcherChangePercentage(const GameManager& gameMgr) {
    using enum PitcherChangePointDataType;
    const GameInfo& info = *gameMgr.gameInfo;
    const float points = WorkloadPoints(*gameMgr.defenseTeam().pitcher(), info) +
                         Points(P_ChangePoint_Ball) * float(info.ballCount()) +
                         Points(P_ChangePoint_Out) * float(info.outCount()) + CloseGamePoints(info) +
                         RunnerPoints(gameMgr, P_ChangePoint_1BaseRunner);
    return Ladder(points, P_ChangePoint_ChangePoint1, P_ChangePoint_ChangeProtage1);
}

Substitution GetPitcherChange(const GameManager& gameMgr) {
    const GameInfo& info = *gameMgr.gameInfo;
    const Team& team = gameMgr.defenseTeam();
    Player* pitcher = team.pitcher();
    if (info.isAllStar) return {GetPitcherChange_AllStar(team, info.inning()), pitcher};

    const bool hasFacedABatter =
        pitcher->pitchCount && pitcher->pitcherRec()->GetRecord(PitcherRecordType::OpponentBat);
    if (!pitcher->playerBase->isPitcher() || !hasFacedABatter) return {};
    for (auto& row : PitcherChangeConditionTBL::GetDatas()) {
        if (!FitsTheGame(row, info) || !Applies(gameMgr, row)) continue;
        if (Player* reliever = FindInBullpen(team, row)) return {reliever, pitcher};
    }
    return {};
}

float GetBatterChangePercentage(const GameManager& gameMgr) {
    using enum BatterChangePointDataType;
    const Player& batter = *gameMgr.attackTeam().curBatter();
    float points = 0;
    for (int rule : {4, 2, 0})  // the first that names the inning holds
        if (float(gameMgr.gameInfo->inning()) == Points(B_ChangePoint_Inn1, rule))
            points = Points(B_ChangePoint_Inn1Point, rule);
    points += HitlessPoints(*batter.batterRec());
    points += Points(B_ChangePoint_SO) * float(batter.batterRec()->GetRecord(BatterRecordType::StrikeOut));
    points += Points(B_ChangePoint_Cond4, -+batter.playerBase->conditionState());
    return Ladder(points, B_ChangePoint_ChangePoint1, B_ChangePoint_ChangeProtage1);
}

Substitution GetBatterChange(const GameManager& gameMgr) {
    const Team& team = gameMgr.attackTeam();
    Player* batter = team.curBatter();
    if (!batter->batterRec()->AB()) return {};
    const bool isLeftPitcher = MatchUtility::IsLeftPitch(gameMgr.defenseTeam().pitcher()->playerBase->pitcherHand());
    for (auto& row : BatterChangeConditionTBL::GetDatas()) {
        if (!Applies(gameMgr, row)) continue;
        Player* pinchHitter = FindOnBench(team, *batter, row, [&](const Player& candidate) {
            const bool batsLeft = MatchUtility::IsLeftHand(false, candidate.playerBase->playerHand());
            return (row.diff_hand != 1 || batsLeft != isLeftPitcher) &&
                   IsWithinGap(candidate, *batter, PlayerStat::B_Contact, row.contact_gap_min, row.contact_gap_max) &&
                   IsWithinGap(candidate, *batter, PlayerStat::B_Power, row.power_gap_min, row.power_gap_max);
        });
        if (pinchHitter) return {pinchHitter, batter};
    }
    return {};
}

DefenderChance GetDefenderChangePercentage(const GameManager& gameMgr) {
    using enum DefenderChangePointDataType;
    const GameInfo& info = *gameMgr.gameInfo;
    for (int rule = 0; rule < +Max; rule += +D_ChangePoint_Inn2)
        if (float(info.inning()) == Points(D_ChangePoint_Inn1, rule) &&
            float(info.defenseLead()) == Points(D_ChangePoint_Inn1Score, rule))
            return {Points(D_ChangePoint_Inn1Point, rule), int(Points(D_ChangePoint_Inn1PlayerCount, rule))};
    return {};
}

Substitution GetDefenderChange(const GameManager& gameMgr) {
    const Team& team = gameMgr.defenseTeam();
    for (auto& row : DefenderChangeConditionTBL::GetDatas()) {
        if (!Applies(gameMgr, row)) continue;
        for (int position : row.defenderType) {
            Player* fielder = team.GetDefender(PlayerPosition(position));
            if (!fielder || !fielder->batterRec()->AB()) continue;
            Player* glove = FindOnBench(team, *fielder, row, [&](const Player& candidate) {
                return IsWithinGap(candidate, *fielder, PlayerStat::D_Defense, row.defense_gap_min,
                                   row.defense_gap_max);
            });
            if (glove) return {glove, fielder};
        }
    }
    return {};
}

float GetRunnerChangePercentage(const GameManager& gameMgr) {
    using enum RunnerChangePointDataType;
    const GameInfo& info = *gameMgr.gameInfo;
    for (int rule : {0, 3, 6, 9}) {
        if (float(info.inning()) != Points(R_ChangePoint_Inn1, rule) ||
            float(std::abs(info.defenseLead())) != Points(R_ChangePoint_Inn1Score, rule))
            continue;
        const float points = Points(R_ChangePoint_Inn1Point, rule);
        if (points <= 0 || !(RunnerOn(gameMgr, 1) || RunnerOn(gameMgr, 2) || RunnerOn(gameMgr, 3))) return 0;
        return Ladder(points + RunnerPoints(gameMgr, R_ChangePoint_1BRunner), R_ChangePoint_ChangePoint1,
                      R_ChangePoint_ChangeProtage1);
    }
    return 0;
}

Substitution GetRunnerChange(const GameManager& gameMgr) {
    Player* runner = nullptr;
    for (auto& row : RunnerChangeConditionTBL::GetDatas()) {
        if (!Applies(gameMgr, row)) continue;
        if (row.runner_base >= 1 && row.runner_base <= 3) runner = RunnerOn(gameMgr, row.runner_base);
        if (!runner) continue;
        Player* pinchRunner = FindOnBench(gameMgr.attackTeam(), *runner, row, [&](const Player& candidate) {
            return IsFaster(candidate, *runner) &&
                   IsWithinGap(candidate, *runner, PlayerDetailStat::R_RunningSense, any, row.running_sense_gap_max) &&
                   IsWithinGap(candidate, *runner, PlayerDetailStat::R_StealSense, any, row.steal_sense_gap_max);
        });
        if (pinchRunner) return {pinchRunner, runner};
    }
    return {};
}

Substitution DecidePitcher(const GameManager& gameMgr) {
    return MatchUtility::CheckRandomPer100(GetPitcherChangePercentage(gameMgr)) ? GetPitcherChange(gameMgr)
                                                                                : Substitution();
}

Substitution DecideBatter(const GameManager& gameMgr) {
    return MatchUtility::CheckRandomPer100(GetBatterChangePercentage(gameMgr)) ? GetBatterChange(gameMgr)
                                                                               : Substitution();
}

Substitution DecideRunner(const GameManager& gameMgr) {
    return MatchUtility::CheckRandomPer100(GetRunnerChangePercentage(gameMgr)) ? GetRunnerChange(gameMgr)
                                                                               : Substitution();
}

int DecideDefenderCount(const GameManager& gameMgr) {
    const DefenderChance chance = GetDefenderChangePercentage(gameMgr);
    return chance.count > 0 && MatchUtility::CheckRandomPer100(chance.percentage) ? chance.count : 0;
}
}  // namespace Match::ChangeAI
