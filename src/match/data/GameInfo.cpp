#include "match/data/GameInfo.h"

#include "engine/core/GameGlobal.h"
#include "match/rules/tables/CorrectionScoreConfirmTBL.h"
#include "match/rules/tables/GameDelayPolicyTBL.h"

namespace Match {
void PitchInfo::Reset() {
    *this = {};
    pitchPos = indicatorPos = Vec2(Engine::Instance::INFO_CONTAINER().strikeZoneCenter);
}

void GameInfo::Reset(const SetInfo& setInfo) {
    gameRule = setInfo.gameRule;
    playStyle = setInfo.playStyle;
    passInning = setInfo.passInning;
    weatherTID = setInfo.weatherTID;
    timeTID = setInfo.timeTID;
    isWithDH = setInfo.isWithDH;
    isTieBreaking = setInfo.isTieBreaking;
    isAllStar = setInfo.isAllStar;

    gameScore.Reset(setInfo.startInning, setInfo.endInning);
    MirrorScoreboard();
    SetOutCount(0);
    SetStrikeCount(0);
    SetBallCount(0);
    ResetResult();

    mainClient = isOtherPause = isShowSimulation = false;
    matchStatus = MatchStatus::Max;
    listPitching.clear();
    holdCount = IBBCount = straightBBCount = 0;
}

void GameInfo::ResetResult() {
    pitch.Reset();
    SetPitchInfo(pitch);
    SetWildPitchInfo({});
    SetHitInfo({});
    isAttackThrowEnd = isPitchStart = isIBB = isSwing = false;
    holdBase = BaseType::Max;
    SetHitByPitch(false);
    SetFoul(false);
    SetHitDistance(0);
    SetBuntReady(false);
    SetSwingMotion(batter_swing::none, strikezoneArea::none);
    SetHitResult(HitResult::None);
    SetTurnResult(TurnResult::Max);
}

void GameInfo::ChangeInning() {
    SetOutCount(0);
    SetBallCount(0);
    SetStrikeCount(0);
    straightBBCount = 0;
    gameScore.ChangeInning();
    MirrorScoreboard();
}

void GameInfo::ProcessTurnEnd() {
    if (!IsNextBatter()) return;
    SetStrikeCount(0);
    SetBallCount(0);
}

void GameInfo::MirrorScoreboard() {
    Field().inning = inning();
    Field().inningType = inningType();
    Field().awayScore = awayScore();
    Field().homeScore = homeScore();
}

void GameInfo::SetInning(int inning) {
    gameScore.SetInning(inning);
    MirrorScoreboard();
}

void GameInfo::SetInningType(InningType half) {
    gameScore.SetInningType(half);
    MirrorScoreboard();
}

int GameInfo::defenseLead() const {
    return inningType() == InningType::Top ? homeScore() - awayScore() : awayScore() - homeScore();
}

void GameInfo::AddScore(int runs, InningType half) {
    gameScore.AddScore(runs, half == InningType::Max ? inningType() : half);
    MirrorScoreboard();
}

void GameInfo::SetPitchInfo(const PitchInfo& info) {
    pitch = info;
    Field().pitchBallReachTime = info.ballReachTime;
}

void GameInfo::SetWildPitchInfo(const WildPitchInfo& info) {
    wildPitch = info;
    Field().SetWildPitchInfo(info.pos, info.lh, info.lr, info.power);
}

void GameInfo::SetHitInfo(const HitInfo& info) {
    hit = info;
    Field().isHit = info.active;
    Field().SetHitInfo(info.hitPos, info.LHValue, info.LRValue, info.hitForce);
}

bool GameInfo::IsHit(batter_swing swing, bool isFoul) {
    using enum batter_swing;
    if (swing == miss || swing == miss_out) return isFoul;
    return (swing >= hit_normal && swing <= foul) || swing == bunt_swing || swing == bunt_foul;
}

void GameInfo::SetSwingMotion(batter_swing swing, strikezoneArea area) {
    Field().swingType = swing;
    Field().strikezoneType = area;
}

void GameInfo::SetHitDistance(float distance) {
    constexpr float big = GameGlobal::bigHomerunDistance;
    Field().impactDistance = distance > big ? big + (distance - big) / 2 : distance;
}

void GameInfo::SetStealBase(BaseType target, bool isSteal, float delay) {
    if (target < BaseType::Base_2 || target > BaseType::Base_H) return;
    const auto steal = StealType(+target - +BaseType::Base_2);
    Field().SetIsSteal(steal, isSteal);
    Field().SetStealDelayTime(steal, delay);
}

void GameInfo::SetOverLeadBase(BaseType base, bool isOverLead) {
    if (base >= BaseType::Base_1 && base <= BaseType::Base_3)
        Field().SetRunnerOverLead(E_PLAYER_POSITION(+ePP_BATTER + +base), isOverLead);
}

bool GameInfo::CheckAvailableHold() const {
    return holdCount < GameDelayPolicyTBL::GetLimit(GameDelayPolicyType::Hold);
}

bool GameInfo::CheckAvailableIBB() const { return IBBCount < GameDelayPolicyTBL::GetLimit(GameDelayPolicyType::IBB); }

bool GameInfo::CheckAvailableStraightBB() const {
    return straightBBCount < GameDelayPolicyTBL::GetLimit(GameDelayPolicyType::StraightBB);
}

bool GameInfo::IsCorrectionScore() const {
    using enum CorrectionScoreConfirmData;
    return CorrectionScoreConfirmTBL::GetData(Correction_inn_win) == 1 &&
           float(std::abs(defenseLead())) >= CorrectionScoreConfirmTBL::GetData(Correction_inn_Score) &&
           float(inningScore()) >= CorrectionScoreConfirmTBL::GetData(Correction_inn_Score_Plus);
}
}  // namespace Match
