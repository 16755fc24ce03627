// The catcher's signs and how he takes a pitch.
#include "engine/core/Chance.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/core/Option.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseTypes.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"

namespace Tavo::Mechanism::AIFunc {
using Instance::INFO_CONTAINER;

namespace {
// Motions 1 to 9 are the cells of the zone, those up to 17 reach out of it, and the next three block a ball in the
// dirt.
constexpr int firstReachMotion = 10, firstBlockMotion = 18, lastBlockMotion = 20;
constexpr int scoopMotion = 21, backhandScoopMotion = 22;

// By column from -1, then by row from -2.
int GetCatcherMotionNo(int xIndex, int yIndex) {
    static constexpr int grid[5][6] = {{20, 17, 17, 14, 12, 12},
                                       {20, 17, 9, 6, 3, 12},
                                       {19, 16, 8, 5, 2, 11},
                                       {18, 15, 7, 4, 1, 10},
                                       {18, 15, 15, 13, 10, 10}};
    return grid[xIndex + 1][yIndex + 2];
}

// He only throws himself in front of a ball on which somebody could run.
int GetCatchPos(int motion) {
    if (motion < firstBlockMotion || !IsNoRunner_NoBlock()) return motion;
    return motion == lastBlockMotion ? backhandScoopMotion : scoopMotion;
}

// Where his glove moves. Each span has a size of its own on each side of its middle, and is 1 wide in rates.
struct CatchSpan {
    float middle, below, above;

    float RateOf(float place) const {
        constexpr float stillOnTheEdge = -0.15f;
        const float offset = place - middle, rate = offset / (offset > 0 ? above : below) + 0.5f;
        return rate > stillOnTheEdge && rate < 0 ? 0 : rate;
    }
    float PlaceOf(float rate) const { return middle + (rate - 0.5f) * (rate > 0.5f ? above : below); }
};

CatchSpan Across() {
    const float width = INFO_CONTAINER().strikeZoneSize.max.x - INFO_CONTAINER().strikeZoneSize.min.x;
    return {0, width, width + 0.2f};
}

CatchSpan Upwards() {
    const Box& zone = INFO_CONTAINER().strikeZoneSize;
    const float height = zone.max.y - zone.min.y;
    return {zone.min.y + height / 2 + 0.1f, height + 0.15f, height + 0.25f};
}

int InnerCell(float rate) { return rate > 0 ? int(std::min(rate * 3, 2.0f)) : 0; }
int OuterCell(float rate) { return rate > 1 ? 3 : rate < 0 ? -1 : InnerCell(rate); }

float Framed(float rate, float low, float high) {
    constexpr float pull = 0.04f;
    return rate > high ? rate - pull : rate < low ? rate + pull : rate;
}

bool IsSidewaysSprint(int runType) {
    int direction = runType - +DEFENSE_RUN_TYPE::Fast;
    return direction == +DEFENSE_RUN_TYPE_DIR_VALUE::ForeHand || direction == +DEFENSE_RUN_TYPE_DIR_VALUE::BackHand;
}
}  // namespace

CATCHER_SIGN_TYPE GetCatcherSignType() {
    using enum CATCHER_SIGN_TYPE;
    // A runner on second could read a plain one.
    if (Instance::GetRunner(ePP_RUNNER_2B)) return CATCHER_SIGN_TYPE(+Sign_Runner_2B_1 + Chance::look().Int(0, 4));
    constexpr CATCHER_SIGN_TYPE signs[] = {Sign_Normal, Sign_Normal_2, Sign_Normal_3, Sign_Low, Sign_Wide};
    bool mayWasteOne = IsEmptyRunner() && INFO_CONTAINER().strikeCount >= 1 && INFO_CONTAINER().ballCount <= 2;
    return signs[Chance::look().Int(0, mayWasteOne ? 5 : 3)];
}

CatcherCatchMotion GetCatcherCatchMotion(Vec3 pos) {
    constexpr float inTheDirt = -0.4f;
    const float x = Across().RateOf(pos.x), y = Upwards().RateOf(pos.y);
    return {GetCatchPos(GetCatcherMotionNo(InnerCell(x), InnerCell(y))),
            GetCatchPos(GetCatcherMotionNo(OuterCell(x), y < inTheDirt ? -2 : OuterCell(y))), x, y};
}

Vec2 GetCatcherCatchPlace(Vec2 rate) { return {Across().PlaceOf(rate.x), Upwards().PlaceOf(rate.y)}; }

float GetCatcherCatchMotionTime(int nMotionEx) {
    static constexpr int frames[] = {30, 31, 34, 36, 36, 48, 51, 47, 50, 45, 60, 30, 30};
    constexpr int framesInTheZone = 17;
    bool reaches = nMotionEx >= firstReachMotion && nMotionEx <= backhandScoopMotion;
    return (reaches ? frames[nMotionEx - firstReachMotion] : framesInTheZone) / 60.0f;
}

Vec2 GetFramingRate(float rateX, float rateY) { return {Framed(rateX, 0.2f, 0.7f), Framed(rateY, 0.1f, 0.6f)}; }

bool CalcWildPitchCatcherBlock() {
    const DPlayer* catcher = Instance::GetDPlayer(ePP_C);
    if (!catcher) return false;
    return Instance::OPTION().GetFlag(Option::Flag::Disable_WildPitch) ||
           Chance::field().Chance(catcher->Catcher_Block_Probability);
}

float GetRunStartRotateDelay(E_PLAYER_POSITION role, int runType) {
    return role == ePP_P && !IsSidewaysSprint(runType) ? DDefine::Pitcher_Run_Rotate_Delay : DDefine::Run_Rotate_Delay;
}

float GetRunStartRotateDuration(int runType) {
    if (IsSidewaysSprint(runType)) return DDefine::Fast_Run_Rotate_Duration;
    int direction = runType - +DEFENSE_RUN_TYPE::PitcherFast;
    bool isOffTheMound = direction > 0 && direction <= +DEFENSE_RUN_TYPE_DIR_VALUE::Back;
    return isOffTheMound ? DDefine::Pitcher_Run_Rotate_Duration : DDefine::Run_Rotate_Duration;
}
}  // namespace Tavo::Mechanism::AIFunc
