/*
 * Turns a player's ratings into the figures of play by mixing rows of the balance tables.
 * SetAttrib stores the multiplier times what CalcAttributeStat finds; that tries the fielding rows
 * first, then the running rows, then the few types with a rule of their own. Fielding figures are
 * afterwards bent by how well he knows his position. Some results read attributes stored earlier,
 * so the order of SetAttrib calls matters: D_Position goes before the fielding types, C_Position
 * before Catcher_Block_Probability, and the safe zone speeds before the tough and dynamic ones.
 */
#include "engine/actors/ActorAttribute.h"

#include <optional>

#include "engine/core/Geometry.h"
#include "engine/tables/AddBatterTBL.h"
#include "engine/tables/AddDefenderTBL.h"
#include "engine/tables/AddRunnerConstTBL.h"
#include "engine/tables/DefaultBatterTBL.h"
#include "engine/tables/DefaultDefenderTBL.h"
#include "engine/tables/DefaultRunnerConstTBL.h"

namespace Tavo::Mechanism {
namespace {
using Ability = ActorAttributeType;

// The tables have the value for the best rating in one row, and that for the worst in the next.
template <class Table, class Type>
float Rated(Type best, float ratio) {
    // A ratio of 1 gives the row named best, and 0 the row after it. With 10 in the best row and 2
    // in the next, a ratio of 0.25 gives 2 + 0.25 * 8 = 4. The enums must therefore keep each
    // worst row directly behind its best.
    return Lerp(Table::GetData(Type(+best + 1)), Table::GetData(best), ratio);
}

float OfAllFielders(DefaultDefenderData type) { return DefaultDefenderTBL::GetData(type); }

// The figure shared by all fielders, and the first of the two rows that his rating adds to it.
struct FieldingRows {
    DefaultDefenderData base;
    AddDefenderData added;
};

// Only the first row of each pair is named, as Rated finds the other. An empty result tells
// CalcAttributeStat that the type is no fielding figure, so a new fielding type needs a line here
// or it ends at the final default of 0.
std::optional<FieldingRows> FieldingRowsOf(Ability type) {
    using D = DefaultDefenderData;
    using enum AddDefenderData;
    auto rows = [](D base, AddDefenderData added) { return FieldingRows{base, added}; };
    // clang-format off
    switch (type) {
        case Ability::Safe_Zone_Speed: return rows(D::SpeedSafeZone, Add_SpeedSafeZone_Max);
        case Ability::Safe_Zone_Start_Speed: return rows(D::StartSpeedSafeZone, Add_StartSpeedSafeZone_Max);
        case Ability::Tough_Zone_Speed: return rows(D::SpeedToughZone, Add_SpeedToughZone_Max);
        case Ability::Tough_Zone_Start_Speed: return rows(D::StartSpeedToughZone, Add_StartSpeedToughZone_Max);
        case Ability::Dynamic_Zone_Speed: return rows(D::SpeedDynamicZone, Add_SpeedDynamicZone_Max);
        case Ability::Dynamic_Zone_Start_Speed: return rows(D::StartSpeedDynamicZone, Add_StartSpeedDynamicZone_Max);
        case Ability::Full_Speed_Reach_Dist: return rows(D::FullSpeedReachDist, Add_FullSpeedReachDist_Max);
        case Ability::Tough_Zone_Chance: return rows(D::CatchProbablityToughZone, Add_CatchProbablityToughZone_Max);
        case Ability::Dynamic_Zone_Chance: return rows(D::CatchProbablityDynamicZone, Add_CatchProbablityDynamicZone_Max);
        case Ability::Linedrive_Chance: return rows(D::CatchProbablityLineDrive, Add_CatchProbablityLineDrive_Max);
        case Ability::Fence_Play_Delay: return rows(D::FencePlayDelay, Add_FencePlayDelay_Max);
        case Ability::Base_Throw_Speed_KPH: return rows(D::ThrowSpeed, Add_ThrowSpeed_Max);
        case Ability::Throw_Speed_Deviation: return rows(D::ThrowSpeedDeviationRate, Add_ThrowSpeedDeviationRate_Max);
        case Ability::Throw_Front_Speed_Rate: return rows(D::ThrowSpeedFrontRate, Add_ThrowSpeedFrontRate_Max);
        case Ability::Throw_Back_Speed_Rate: return rows(D::ThrowSpeedBackRate, Add_ThrowSpeedBackRate_Max);
        case Ability::Throw_ForeHand_Speed_Rate: return rows(D::ThrowSpeedForehandRate, Add_ThrowSpeedForehandRate_Max);
        case Ability::Throw_BackHand_Speed_Rate: return rows(D::ThrowSpeedBackhandRate, Add_ThrowSpeedBackhandRate_Max);
        case Ability::Throw_TwoStep_Motion_Probability: return rows(D::ThrowMotionTwoStepProb, Add_ThrowMotionTwoStepProb_Max);
        case Ability::Throw_CancelDelay_Probability: return rows(D::ThrowCatchDelayCancelProb, Add_ThrowCatchDelayCancel_Max);
        case Ability::Outfielder_Throw_OffTarget_Prob: return rows(D::Outfielder_Throw_OffTarget_Prob, Add_Outfielder_Throw_OffTarget_Prob_Max);
        case Ability::EasyCatch_Fumble_Probability: return rows(D::FumbleProbability, Add_FumbleProb_Max);
        case Ability::Throw_Juggle_Probability: return rows(D::JuggleProbability, Add_JuggleProb_Max);
        case Ability::Throw_Wide_Probability: return rows(D::ThrowWideProb, Add_ThrowWideProb_Max);
        case Ability::Outfielder_Diving_Fail_Prob: return rows(D::Outfielder_Diving_Fail_Prob, Add_Outfielder_Diving_Fail_Max);
        default: return {};
    }
    // clang-format on
}

// Unlike the fielding rows these have no base beside them: the mixed row is the whole result, and
// the default running speed is an attribute of its own.
std::optional<AddRunnerConstType> RunningRowOf(Ability type) {
    using enum AddRunnerConstType;
    switch (type) {
        case Ability::R_AddRun_Spurt: return ADD_BaseRunMPS_Spurt_MAX;
        case Ability::R_AddRun_Normal: return ADD_BaseRunMPS_Normal_MAX;
        case Ability::R_AddRun_Giveup: return ADD_BaseRunMPS_GiveUp_MAX;
        case Ability::R_AddTime_Groundball: return ADD_AdvCheckTimeGroundBall_MAX;
        case Ability::R_AddTime_Flyball: return ADD_AdvCheckTimeFlyBall_MAX;
        case Ability::R_AddDist_Halfway: return ADD_HalfwayDistance_MAX;
        case Ability::R_AddDist_Lead: return ADD_LeadOffDistance_MAX;
        case Ability::R_AddRatio_CurvedMove: return ADD_BaseRun_CurvedRatio_MAX;
        case Ability::R_AddStat_RunSense: return ADD_BaseRunSense_MAX;
        case Ability::R_AddStat_Steal_Judge_Delay: return ADD_Steal_Judgement_Delay_MAX;
        case Ability::R_AddStat_Steal_Return_Percentage: return ADD_Steal_Return_Protage_MAX;
        case Ability::R_AddStat_Steal_ReverseReturn_Delay: return ADD_Steal_ReverseReturn_Delay_MAX;
        case Ability::R_AddStat_Steal_Return_Delay: return ADD_Steal_Return_Delay_MAX;
        case Ability::R_AddStat_Steal_Accel_Length: return ADD_Steal_Acceleration_Length_MAX;
        case Ability::R_AddStat_Steal_DelayTime: return ADD_Steal_DelayTime_MAX;
        case Ability::R_Hold_Out_Percentage: return ADD_Hold_Out_Protage_MAX;
        default: return {};
    }
}

// At a position that he has never learnt.
float OutOfPosition(Ability type, float rated, float worst) {
    using D = DefaultDefenderData;
    using enum ActorAttributeType;
    // His rating no longer counts where worst is used or a fixed value is returned; only the
    // throwing speed figures and the default still start from rated.
    switch (type) {
        case Tough_Zone_Chance:
        case Dynamic_Zone_Chance:
        case Linedrive_Chance: return 0;
        case Safe_Zone_Speed:
        case Safe_Zone_Start_Speed:
        case Tough_Zone_Speed:
        case Tough_Zone_Start_Speed:
        case Dynamic_Zone_Speed:
        case Dynamic_Zone_Start_Speed: return worst * OfAllFielders(D::DefensePositionPenalty_Zero_Speed);
        // A distance grows where speed shrinks, hence the division: with a worst of 6 and a
        // penalty of 0.5 he needs 12 to reach full speed.
        case Full_Speed_Reach_Dist: return worst / OfAllFielders(D::DefensePositionPenalty_Zero_Speed);
        case Throw_Speed_Deviation: return rated / OfAllFielders(D::DefensePositionPenalty_ThrowBallance_Min);
        case Throw_Front_Speed_Rate:
        case Throw_Back_Speed_Rate:
        case Throw_ForeHand_Speed_Rate:
        case Throw_BackHand_Speed_Rate: return rated * OfAllFielders(D::DefensePositionPenalty_ThrowBallance_Min);
        case EasyCatch_Fumble_Probability: return OfAllFielders(D::DefensePositionPenalty_Zero_Fumble);
        case Throw_TwoStep_Motion_Probability: return OfAllFielders(D::DefensePositionPenalty_Zero_TwoStepThrow);
        case Throw_Wide_Probability: return OfAllFielders(D::DefensePositionPenalty_Zero_ThrowWide);
        case Throw_Juggle_Probability: return OfAllFielders(D::DefensePositionPenalty_Zero_Juggle);
        case Outfielder_Throw_OffTarget_Prob: return OfAllFielders(D::DefensePositionPenalty_Zero_OffTargetThrow);
        default: return rated;
    }
}
}  // namespace

void ActorAttribute::SetAttrib(ActorAttributeType type, float ratio, float multiplier) {
    // The km/h figure is stored before the next line derives Base_Throw_Speed from it, so the
    // multiplier given for the first carries into the second. The ratio of 0 there is not used.
    attributeValue[+type] = multiplier * CalcAttributeStat(type, ratio);
    if (type == Ability::Base_Throw_Speed_KPH) SetAttrib(Ability::Base_Throw_Speed, 0);
}

float ActorAttribute::CalcAttributeStat(ActorAttributeType type, float ratio) const {
    using enum ActorAttributeType;
    using Runner = DefaultRunnerConstType;
    if (auto rows = FieldingRowsOf(type)) {
        // The juggle's two rows stand the other way round.
        bool isReversed = type == Throw_Juggle_Probability;
        // Turning the share round makes a ratio of 1 read the second row for the juggle, and a
        // ratio of 0 its first.
        auto rated = [&](float share) {
            return OfAllFielders(rows->base) + Rated<AddDefenderTBL>(rows->added, isReversed ? 1 - share : share);
        };
        // Above 0 he has some knowledge of the position and is scaled by it; otherwise the harsher
        // rules apply, which also need the figure for the worst rating.
        return GetAttrib(D_Position) > 0 ? InPosition(type, rated(ratio)) : OutOfPosition(type, rated(ratio), rated(0));
    }
    if (auto row = RunningRowOf(type)) return Rated<AddRunnerConstTBL>(*row, ratio);
    switch (type) {
        // Metres per second from km/h: 144 / 3.6 = 40.
        case Base_Throw_Speed: return GetAttrib(Base_Throw_Speed_KPH) / 3.6f;
        case Catcher_Block_Probability:
            // Three parts add up: the base, a share by the ratio given, and a share by C_Position,
            // which serves as the ratio for its own pair of rows.
            return OfAllFielders(DefaultDefenderData::CatcherPastballBlockPer) +
                   Rated<AddDefenderTBL>(AddDefenderData::Add_PastballBlockPerStability_Max, ratio) +
                   Rated<AddDefenderTBL>(AddDefenderData::Add_PastballBlockPerCompetence_Max, GetAttrib(C_Position));
        case Catcher_Steal_Throw_Delay:
            // Any ratio above 0, however small, takes the delay away; it isn't graded.
            return ratio > 0 ? 0 : OfAllFielders(DefaultDefenderData::CatcherPositionPenalty_Zero_StealThrowDelay);
        case R_Default_Speed: return Rated<DefaultRunnerConstTBL>(Runner::BaseSpeedMPS_MAX, ratio);
        case R_Default_SlidingJudge: return Rated<DefaultRunnerConstTBL>(Runner::BaseRun_SlidingJudge_MAX, ratio);
        case R_Default_StealBase_SlidingJudge:
            return Rated<DefaultRunnerConstTBL>(Runner::StealBase_SlidingJudge_MAX, ratio);
        case B_ChaseAccelRate:
            return DefaultBatterTBL::GetData(DefaultBatterData::ChaseAccelRate) +
                   Rated<AddBatterTBL>(AddBatterData::Add_ChaseAccelRate_Max, ratio);
        // A type without a rule comes out as 0, and SetAttrib stores that over what was there.
        default: return 0;
    }
}

// The better he knows his position, the quicker his feet and the surer his throws.
float ActorAttribute::InPosition(ActorAttributeType type, float rated) const {
    using D = DefaultDefenderData;
    using enum ActorAttributeType;
    // Both factors run from the worst row to the best as D_Position goes from 0 to 1. They are
    // used as divisors too, so the tables must not make them 0.
    float swift = Rated<DefaultDefenderTBL>(D::DefensePositionPenalty_Swift_Max, GetAttrib(D_Position));
    float balance = Rated<DefaultDefenderTBL>(D::DefensePositionPenalty_ThrowBallance_Max, GetAttrib(D_Position));
    switch (type) {
        case Tough_Zone_Chance:
        case Dynamic_Zone_Chance:
        case Linedrive_Chance:
        case Safe_Zone_Speed:
        case Safe_Zone_Start_Speed: return rated * swift;
        case Tough_Zone_Speed:
        // Position can slow him here, but not below the safe zone speed already stored. With rated
        // 6, swift 0.9 and a stored 5.8, the product 5.4 gives way to 5.8.
        case Dynamic_Zone_Speed: return std::max(rated * swift, GetAttrib(Safe_Zone_Speed));
        case Tough_Zone_Start_Speed:
        case Dynamic_Zone_Start_Speed: return std::max(rated * swift, GetAttrib(Safe_Zone_Start_Speed));
        case Full_Speed_Reach_Dist:
        // Lower is better for these, so a swift below 1 raises them: 4 / 0.8 = 5.
        case EasyCatch_Fumble_Probability: return rated / swift;
        case Throw_Speed_Deviation:
        case Throw_TwoStep_Motion_Probability:
        case Throw_Wide_Probability:
        case Throw_Juggle_Probability:
        case Outfielder_Throw_OffTarget_Prob: return rated / balance;
        case Throw_Front_Speed_Rate:
        case Throw_Back_Speed_Rate:
        case Throw_ForeHand_Speed_Rate:
        case Throw_BackHand_Speed_Rate: return rated * balance;
        default: return rated;
    }
}
}  // namespace Tavo::Mechanism
