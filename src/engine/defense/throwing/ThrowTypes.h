#pragma once
#include "engine/core/EngineTypes.h"

namespace Tavo::Mechanism {
// How the one who starts the ball around the horn stands.
ENUM(ROUNDING_TYPE, None, Normal, Base1_Leg_hard, Base1_Leg_easy, After_Fly_Catch, Outfielder_Running)
ENUM(TAG_TYPE, NONE, ForeHandTag = 100, FrontTag = 200, BackHandTag = 300, HoldTag = 1000, HomeTag = 3000)
ENUM(TAG_END_ACT, Defense = 100, TurnEnd = 200, InningEnd = 300)
// A close play at the plate, in which catch and tag are one motion.
ENUM(HOME_BASE_TAG_TYPE, None, Home_Base_Tag_Short_1, Home_Base_Tag_Short_2, Home_Base_Tag_Short_3,
     Home_Base_Tag_Long_1, Home_Base_Tag_Long_2, Home_Base_Tag_Long_3)

// The flag word of a throw that travels to the other person of a duel.
namespace D_THROW_FLAG {
inline constexpr int THROW_IS_TOSS = 1, THROW_NOT_OUT_BLOCK_L = 2, THROW_NOT_OUT_BLOCK_R = 4;
inline constexpr int THROW_CATCH_TAG_NEED = 8, THROW_CATCH_TOSS_CATCH = 16;
// The first bits of three rows, with one bit for each value.
inline constexpr int THROW_CATCH_BANGBANG_SHORT_1 = 1 << 5, THROW_CATCH_DIR_FRONT = 1 << 11,
                     THROW_CATCH_DETAIL_DIR_FRONT = 1 << 15;
}  // namespace D_THROW_FLAG

struct DThrowRoundingInfo {
    E_PLAYER_POSITION throwPlayer{}, targetPlayer{};
    float time = 0;
    int motionParam = 0;
};

constexpr bool IsBase(MBaseType base) { return base >= MBaseType::Base1 && base <= MBaseType::BaseH; }
inline constexpr MBaseType firstToHome[] = {MBaseType::Base1, MBaseType::Base2, MBaseType::Base3, MBaseType::BaseH};
}  // namespace Tavo::Mechanism
