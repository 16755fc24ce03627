#include "match/rules/PlayerAttribute.h"

#include "cards/tables/ConditionTables.h"
#include "cards/tables/PlayerBallStatTBL.h"
#include "engine/core/Chance.h"
#include "engine/core/GameGlobal.h"
#include "match/data/Player.h"
#include "match/rules/PlayerTendency.h"
#include "match/rules/RuleValues.h"

namespace Match {
namespace {
float ConditionBuff(ConditionBuffData best, const PlayerBase& card) {
    const ConditionState state =
        card.conditionState() < ConditionState::Max ? card.conditionState() : ConditionState::Normal;
    return ConditionBuffTBL::GetData(ConditionBuffData(+best + +ConditionState::Best - +state));
}
}  // namespace

PlayerAttribute::PlayerAttribute(Player& player)
    : player(player), reportPitcher(PlayerReportPitcherTBL::GetData(player.playerBase->cardTID())) {
    if (auto born = player.playerBase->playerBallStat()) pitchValue = born->ballStat;
}

PlayerAttribute::Today PlayerAttribute::TodayOf(PlayerStat stat, bool isAI) const {
    return {GetConditionStatValue(stat), isAI ? GetCorrectionScoreBalanceValue(stat) : 0};
}

float PlayerAttribute::Rating(PlayerDetailStat stat, Today today) const {
    return float(player.playerBase->GetStat(stat)) + today.form + today.help;
}

float PlayerAttribute::GetStat(PlayerDetailStat stat, Today today) const {
    return GameGlobal::LimitStat(Rating(stat, today) + float(player.tendency->effect.playerStat.at(+stat)));
}

float PlayerAttribute::GetStat(PlayerDetailStat stat, bool isAI) const {
    return GetStat(stat, TodayOf(PlayerStat(+stat / 2), isAI));
}

float PlayerAttribute::GetStat(PlayerStat stat, bool isAI) const {
    if (size_t(stat) >= size_t(PlayerStat::Max)) return float(GameGlobal::minStatusLimit());
    const Today today = TodayOf(stat, isAI);
    return (GetStat(PlayerDetailStat(2 * +stat), today) + GetStat(PlayerDetailStat(2 * +stat + 1), today)) / 2;
}

float PlayerAttribute::GetConditionStatValue(PlayerStat stat) const {
    using enum ConditionBuffData;
    switch (stat) {
        case PlayerStat::B_Contact: return ConditionBuff(Batter_Condition_Best_Contact, *player.playerBase);
        case PlayerStat::B_BattingEye: return ConditionBuff(Batter_Condition_Best_BattingEye, *player.playerBase);
        case PlayerStat::P_Control: return ConditionBuff(Pitcher_Condition_Best_Control, *player.playerBase);
        default: return 0;
    }
}

float PlayerAttribute::GetCorrectionScoreBalanceValue(PlayerStat stat) const {
    if (!correctionData) return 0;
    switch (stat) {
        case PlayerStat::B_Contact: return float(correctionData->b_contact);
        case PlayerStat::B_Power: return float(correctionData->b_power);
        case PlayerStat::B_BattingEye: return float(correctionData->b_eye);
        case PlayerStat::R_Sense: return float(correctionData->r_run);
        case PlayerStat::D_Defense: return float(correctionData->d_defense);
        case PlayerStat::D_Throw: return float(correctionData->d_throw);
        case PlayerStat::P_Control: return float(correctionData->p_control);
        case PlayerStat::P_BallPower: return float(correctionData->p_stuff);
        case PlayerStat::P_Mental: return float(correctionData->p_mental);
        default: return 0;
    }
}

bool PlayerAttribute::IsOverStat(PlayerDetailStat stat) const {
    return player.playerBase->GetStat(stat) > GameGlobal::maxStatusLimit();
}

float PlayerAttribute::GetOverStatRatio(PlayerDetailStat stat) const {
    return MatchUtility::Ratio(Value(Common::Stat_Max), Value(Common::Stat_Over),
                               float(player.playerBase->GetStat(stat)));
}

float PlayerAttribute::GetOverStatBonus(PlayerDetailStat stat, OverStatValueData row101) const {
    if (!IsOverStat(stat)) return 0;
    const auto row200 = OverStatValueData(+row101 - 1);
    return std::lerp(OverStatValueTBL::GetData(row101), OverStatValueTBL::GetData(row200), GetOverStatRatio(stat));
}

PitchType PlayerAttribute::GetPitchTypeByID(int pitchTID) const {
    return PitchType(std::ranges::find(pitchValue, pitchTID, &PlayerPitchStat::pitchTID) - pitchValue.begin());
}

int PlayerAttribute::GetFirstPitchTID() const {
    auto first = std::ranges::find_if(pitchValue, &PlayerPitchStat::pitchTID);
    return first == pitchValue.end() ? 0 : first->pitchTID;
}

float PlayerAttribute::GetPitchStat(int pitchTID, PitchStatType type) const {
    if (type >= PitchStatType::Max) return float(GameGlobal::minStatusLimit());
    return float(player.playerBase->GetPitchStat(pitchTID, type)) + GetConditionPitchStatValue(type);
}

float PlayerAttribute::GetConditionPitchStatValue(PitchStatType type) const {
    if (type != PitchStatType::Movement) return 0;
    return ConditionBuff(ConditionBuffData::Pitcher_Condition_Best_Breaking, *player.playerBase);
}

int PlayerAttribute::GetRandomPitchTID() const {
    std::array<int, +PitchType::Max> weights{};
    for (size_t slot = 0; reportPitcher && slot < weights.size(); ++slot)
        if (pitchValue[slot].pitchTID) weights[slot] = reportPitcher->pitchWeight[slot];
    const int slot = Chance::rules().Pick(weights);
    return slot < 0 ? GetFirstPitchTID() : pitchValue[size_t(slot)].pitchTID;
}

strikezoneArea PlayerAttribute::GetRandomPitchCourse(bool isStrike) const {
    using enum strikezoneArea;
    if (!reportPitcher) return mid_center;
    const int first = +(isStrike ? top_left : out_top_left), end = +(isStrike ? out_top_left : total);
    const int drawn = Chance::rules().Pick(std::span(reportPitcher->courseWeight).subspan(first, end - first));
    return drawn < 0 ? mid_center : strikezoneArea(first + drawn);
}

Vec2 PlayerAttribute::GetRandomPitchPos(float control) const {
    return MatchUtility::GetPitchPos(GetRandomPitchCourse(MatchUtility::IsAIStrikePitching()), control);
}

void PlayerAttribute::RefreshAttributes(Row<CorrectionScoreBallanceData> correction) {
    correctionData = correction;
    RefreshAttributes();
}

// Without a body he neither bats nor throws.
void PlayerAttribute::RefreshAttributes() {
    if (!actorAttrib) return;
    RefreshPitcher();
    RefreshBatter();
    SetAttribs(PlayerDetailStat::B_Acuity, {Engine::ActorAttributeType::B_ChaseAccelRate});
    RefreshRunner();
    RefreshDefender();
}

void PlayerAttribute::RefreshBatter() {
    const float bonus =
        GetOverStatBonus(PlayerDetailStat::B_ContactHit, OverStatValueData::Stat_Over_Concentration_101) +
        GetOverStatBonus(PlayerDetailStat::B_GuessHit, OverStatValueData::Stat_Over_Guessball_101);
    HitZoneWidth = Value(Bat::HitZoneWidth);
    HitZoneHeight = Value(Bat::HitZoneHeight) + bonus * 0.01f;
}

void PlayerAttribute::RefreshPitcher() {
    const PlayerBase& card = *player.playerBase;
    for (int index = 0; index < +PitchType::Max; ++index) {
        const auto slot = PitchType(index);
        PlayerPitchStat& pitch = pitchValue[size_t(index)];
        pitch.Reset();
        if (pitch.pitchTID)
            pitch.stats = {card.GetPitchStat(slot, PitchStatType::Movement),
                           card.GetPitchStat(slot, PitchStatType::Velocity)};
    }
}

void PlayerAttribute::RefreshRunner() {
    using enum Engine::ActorAttributeType;
    using Stat = PlayerDetailStat;
    const float bonus = GetOverStatBonus(Stat::R_RunningSense, OverStatValueData::Stat_Over_BaseRun_101) +
                        GetOverStatBonus(Stat::R_StealSense, OverStatValueData::Stat_Over_Steelbase_101);
    SetAttribs(Stat::R_Speed, {R_Default_Speed}, 1 + bonus * 0.01f);
    SetAttribs(Stat::R_Speed, {R_Default_SlidingJudge, R_Default_StealBase_SlidingJudge});
    SetAttribs(Stat::R_RunningSense,
               {R_AddRun_Spurt, R_AddRun_Normal, R_AddRun_Giveup, R_AddTime_Groundball, R_AddTime_Flyball,
                R_AddDist_Halfway, R_AddDist_Lead, R_AddRatio_CurvedMove, R_AddStat_RunSense});
    SetAttribs(Stat::R_StealSense, {R_AddStat_Steal_Judge_Delay, R_AddStat_Steal_Return_Percentage,
                                    R_AddStat_Steal_ReverseReturn_Delay, R_AddStat_Steal_Return_Delay,
                                    R_AddStat_Steal_Accel_Length, R_AddStat_Steal_DelayTime, R_Hold_Out_Percentage});
}

// His positions come first, and his easy speeds before the hard ones: the later ones build on them.
void PlayerAttribute::RefreshDefender() {
    using enum Engine::ActorAttributeType;
    using Stat = PlayerDetailStat;
    using Over = OverStatValueData;
    const PlayerBase& card = *player.playerBase;
    actorAttrib->SetPositionStat(D_Position, float(card.GetPositionStat(player.position())) * 0.01f);
    actorAttrib->SetPositionStat(C_Position, float(card.GetPositionStat(PlayerPosition::C)) * 0.01f);

    SetAttribs(Stat::D_STABILITY, {Safe_Zone_Speed},
               GetOverStatFactor(Stat::D_STABILITY, Over::Stat_Over_Stability_101));
    SetAttribs(Stat::D_STABILITY,
               {Safe_Zone_Start_Speed, Linedrive_Chance, Fence_Play_Delay, EasyCatch_Fumble_Probability,
                Outfielder_Diving_Fail_Prob, Catcher_Block_Probability});
    SetAttribs(Stat::D_AGILITY, {Tough_Zone_Speed, Dynamic_Zone_Speed},
               GetOverStatFactor(Stat::D_AGILITY, Over::Stat_Over_Agility_101));
    SetAttribs(Stat::D_AGILITY, {Tough_Zone_Start_Speed, Dynamic_Zone_Start_Speed, Full_Speed_Reach_Dist,
                                 Tough_Zone_Chance, Dynamic_Zone_Chance});

    SetAttribs(Stat::D_THROW_POWER, {Base_Throw_Speed_KPH},
               GetOverStatFactor(Stat::D_THROW_POWER, Over::Stat_Over_ThrowSpeed_101));
    SetAttribs(Stat::D_THROW_BALANCE,
               {Throw_Front_Speed_Rate, Throw_Back_Speed_Rate, Throw_ForeHand_Speed_Rate, Throw_BackHand_Speed_Rate},
               GetOverStatFactor(Stat::D_THROW_BALANCE, Over::Stat_Over_Balance_101));
    SetAttribs(Stat::D_THROW_BALANCE,
               {Throw_Speed_Deviation, Throw_TwoStep_Motion_Probability, Throw_CancelDelay_Probability,
                Outfielder_Throw_OffTarget_Prob, Throw_Juggle_Probability, Throw_Wide_Probability});

    actorAttrib->SetAttrib(Catcher_Steal_Throw_Delay, actorAttrib->GetAttrib(C_Position));
    actorAttrib->IsDefenseRefresh = true;
}

void PlayerAttribute::SetAttribs(PlayerDetailStat stat, std::initializer_list<Engine::ActorAttributeType> slots,
                                 float multiplier) {
    const float ratio =
        MatchUtility::Ratio_Stat(GameGlobal::LimitStat(Rating(stat, TodayOf(PlayerStat(+stat / 2), true))));
    for (auto slot : slots) actorAttrib->SetAttrib(slot, ratio, multiplier);
}
}  // namespace Match
