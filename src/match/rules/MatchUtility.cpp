/*
 * Small rules the match shares: scaling of ratings, chance, and questions about players, bases and
 * the stadium. They keep no state of their own, but several read the current match, and the random
 * ones draw from the rules' generator, so an added or dropped draw shifts the results that follow.
 */
#include "match/rules/MatchUtility.h"

#include "engine/core/Chance.h"
#include "engine/core/GameGlobal.h"
#include "engine/field/Stadium.h"
#include "engine/field/Utility.h"
#include "engine/tables/StadiumTBL.h"
#include "match/data/Player.h"
#include "match/flow/Instance.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/RuleValues.h"
#include "match/rules/tables/CorrectionTables.h"

namespace Match::MatchUtility {
// Unclamped values may leave 0 to 1: 15 between 0 and 10 gives 1.5. min and max must differ then.
float Ratio(float min, float max, float value, bool unclamped) {
    return unclamped ? (value - min) / (max - min) : Engine::Utility::Ratio(min, max, value);
}

float Ratio_Stat(float stat) { return Ratio(Value(Common::Stat_Min), Value(Common::Stat_Max), stat); }

float CorrectionStatVS(float pitcherStat, float batterStat) {
    const float lowest = Value(Versus::Stat_Variation_Max), highest = Value(Versus::Stat_Variation_Min);
    // The clamped gap is counted from its lower bound to get a table row from 0 up. With bounds of
    // -50 and 50, a pitcher better by 10 reads row 60, and an entry of 25 there becomes 0.25.
    const float gap = std::max(lowest, std::min(pitcherStat - batterStat, highest));
    return CorrectionStatVSTBL::GetData(int(std::lround(gap - lowest))) * 0.01f;
}

bool CheckRandomPer100(float percent) { return Engine::Utility::CheckRandomPer100(Chance::rules(), percent); }

Vec2 RandomInCircle() {
    // Draws from the square until a point lies in the circle, which spreads points evenly over its
    // area. The number of draws therefore varies.
    for (;;) {
        const Vec2 point{Chance::rules().Float(-1, 1), Chance::rules().Float(-1, 1)};
        if (glm::dot(point, point) <= 1) return point;
    }
}

bool IsCrisis() { return Instance::GetPlayer(ePP_RUNNER_2B) || Instance::GetPlayer(ePP_RUNNER_3B); }

PlayerDetailStat CommandStat() {
    return IsCrisis() ? PlayerDetailStat::P_Command_Crisis : PlayerDetailStat::P_Command_Normal;
}

bool IsFastBall(const Player& pitcher, int pitchTID) {
    using enum PitchType;
    // The slot in this pitcher's repertoire decides, not the pitch itself.
    const PitchType slot = pitcher.playerAttribute->GetPitchTypeByID(pitchTID);
    return slot == Pitch01 || slot == Pitch02 || slot == Pitch06 || slot == Pitch07;
}

bool IsLeftHand(bool isThrow, PlayerHand hand) {
    using enum PlayerHand;
    // LTLH is left either way. LTRH and LTBH are left only when throwing, RTLH only when batting.
    return hand == LTLH || (isThrow ? hand == LTRH || hand == LTBH : hand == RTLH);
}

E_PLAYER_POSITION ConvertPositionType(PlayerPosition position) {
    using enum PlayerPosition;
    // The cast needs both enums to number C to RF alike. The three pitching roles share one
    // position, and anything else has none.
    if (position >= C && position <= RF) return E_PLAYER_POSITION(position);
    return position == SP || position == RP || position == CP ? ePP_P : ePP_NONE;
}

Vec3 GetBasePos(BaseType base) { return Engine::Utility::GetBasePos(MBaseType(base)); }

bool IsHomeDugOut1B(int stadiumTID) {
    auto stadium = StadiumTBL::GetData(stadiumTID);
    // An unknown stadium counts as having the home dugout at first base.
    return !stadium || !stadium->info.home;
}

float DistanceFromFenceToPosition(Vec3 position) {
    constexpr float reach = 150;
    const Vec3 plate{0, 1, 0}, spot = Engine::Flat(position);
    // Looks from home plate through the position, so it finds the wall in that direction, which
    // need not be the nearest stretch of fence.
    auto wall = Engine::Stadium::Raycast(plate, plate + Engine::Unit(spot) * reach,
                                         Engine::MakeLayer(Engine::GameObjectLayer::VisCollision));
    return glm::distance(spot, wall ? Engine::Flat(wall->point) + plate : plate);
}
}  // namespace Match::MatchUtility
