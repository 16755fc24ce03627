#pragma once
#include "engine/core/EngineTypes.h"

namespace Tavo::Mechanism {
inline constexpr E_PLAYER_POSITION judgeRoles[] = {ePP_JUDGE_H, ePP_JUDGE_1B, ePP_JUDGE_2B, ePP_JUDGE_3B};

constexpr int JudgeSlot(E_PLAYER_POSITION judge) { return int(judge) - int(ePP_JUDGE_H); }
constexpr MBaseType BaseOfJudge(E_PLAYER_POSITION judge) {
    return judge == ePP_JUDGE_H ? MBaseType::BaseH : MBaseType(JudgeSlot(judge));
}
// ePP_NONE for what is no base.
constexpr E_PLAYER_POSITION JudgeOfBase(MBaseType base) {
    for (E_PLAYER_POSITION judge : judgeRoles)
        if (BaseOfJudge(judge) == base) return judge;
    return ePP_NONE;
}

// What the umpires have seen.
ENUM(JUDGEMENT_FORMATION_EVENT, None, Ready_Stand, Ready, Additional_Ready, Ready_End, Additional_Ready_End, Rewind,
     StealTo2B, StealTo3B, StealToH, WildPitch, Hold1B, Hold2B, Hold3B, Hit, Fair_1B, Fair_3B, HitInfield, HitOutField,
     Homerun, Foul, Inside_Foul_1B, Inside_Foul_3B, Outside_Foul_1B, Outside_Foul_3B, Fly_Out, Strike, Ball, SO,
     BaseOnBall, HitByPitch, IBB, InningEnd, Out, Safe, Rotate_To_1Base, Rotate_To_2Base, Rotate_To_3Base,
     Rotate_To_HBase)

// What one of them does about it. The hits stand in the order of those who field them.
ENUM(JUDGEMENT_FORMATION_BEHAVIOUR_TYPE, NONE, Ready_Stand, Ready, Additional_Ready, Ready_End, Rewind, Hold1B, Hold2B,
     Hold3B, Strike, Ball, StrikeOut, BaseOnBall, IBB, HitByPitch, StealTo2B, StealTo3B, StealToHB, WildPitch,
     InningEnd, HomeRun, Fair_1B, Fair_3B, Foul, Inside_Foul_1B, Inside_Foul_3B, Outside_Foul_1B, Outside_Foul_3B,
     Infield_Hit_P, Infield_Hit_C, Infield_Hit_1B, Infield_Hit_2B, Infield_Hit_3B, Infield_Hit_SS, Outfield_Hit_LF,
     Outfield_Hit_CF, Outfield_Hit_RF, Out, Safe, Fly_Out, Rotate_To_1Base, Rotate_To_2Base, Rotate_To_3Base,
     Rotate_To_HBase)

constexpr bool IsHitBehaviour(JUDGEMENT_FORMATION_BEHAVIOUR_TYPE type) {
    using enum JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;
    return type >= Infield_Hit_P && type <= Outfield_Hit_RF;
}
constexpr bool IsBaseTurn(JUDGEMENT_FORMATION_BEHAVIOUR_TYPE type) {
    return type >= JUDGEMENT_FORMATION_BEHAVIOUR_TYPE::Rotate_To_1Base;
}
}  // namespace Tavo::Mechanism
