/*
 * Decides whether a commentary line fits what has just happened in the game. A line names a kind
 * of condition and a parameter. Test first asks the game's own check for that kind; then, if the
 * table below has a row for the pair, the batted ball must also lie within the row's ranges.
 * BattingCondition does this second part alone, for a ball that the caller describes. Nothing here
 * keeps state, so the answer depends on the line, the ball and the game as it stands.
 */
#include "match/presentation/sound/CommentaryCondition.h"

#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/presentation/sound/CommentaryFunc.h"

namespace Tavo::Sound::CommentaryCondition {
namespace {
using Kind = CommentatorFuncType;

// Both ends belong to the range, and an end that isn't given is open. A row therefore names only
// the limits it cares about: {.max = 60} takes 60 and everything below it.
struct Range {
    float min = -INFINITY, max = INFINITY;

    bool Holds(float value) const { return value >= min && value <= max; }
};

// What a batted ball must be like for one pair of kind and parameter. A range left out of a row
// holds for every ordinary number, so {.distance = {.min = 90}} asks for a far ball in whatever
// direction.
struct BattingConditionData {
    Kind kind;
    int param;
    struct {
        Range LR, LH, distance, force;
    } ball;
};

// LR is negative towards left and positive towards right. Rows of a kind may overlap, and one ball
// can fit several: LR 45, LH 7, distance 40 and force 350 fit both 0 and 1 of InFieldHitDirection.
// Neighbours share their edge, so a bunt at exactly 22.5 goes toward first and toward the pitcher
// alike. Between 60 and 70 a ball fits neither the infield nor the outfield directions, while the
// rows of Hit meet at 70. Keep each pair of kind and parameter to one row, as the lookup stops at
// the first.
constexpr BattingConditionData battingConditions[] = {
    {Kind::FoulDirection, 0, {.LR = {-100, -40}}},              // left foul
    {Kind::FoulDirection, 1, {.LR = {40, 100}}},                // right foul
    {Kind::BuntDirection, 1, {.LR = {22.5, 50}}},               // toward first
    {Kind::BuntDirection, 2, {.LR = {-22.5, 22.5}}},            // toward the pitcher
    {Kind::BuntDirection, 3, {.LR = {-50, -22.5}}},             // toward third
    {Kind::InFieldHitDirection, 0, {.distance = {.max = 60}}},  // any infield ball
    {Kind::InFieldHitDirection,
     1,
     {.LR = {40, 50}, .LH = {5, 10}, .distance = {.max = 60}, .force = {.min = 300}}},  // hard at first
    {Kind::InFieldHitDirection,
     2,
     {.LR = {5, 20}, .LH = {5, 10}, .distance = {.max = 60}, .force = {.min = 300}}},  // hard at second
    {Kind::InFieldHitDirection,
     3,
     {.LR = {-20, -5}, .LH = {5, 10}, .distance = {.max = 60}, .force = {.min = 300}}},  // hard at short
    {Kind::InFieldHitDirection,
     4,
     {.LR = {-50, -40}, .LH = {5, 10}, .distance = {.max = 60}, .force = {.min = 300}}},     // hard at third
    {Kind::InFieldHitDirection, 5, {.LR = {-5, 5}, .LH = {0, 6}, .distance = {.max = 50}}},  // right at the pitcher
    {Kind::InFieldHitDirection,
     6,
     {.LR = {20, 40}, .LH = {5, 10}, .distance = {.max = 50}, .force = {.max = 400}}},  // first-side gap
    {Kind::InFieldHitDirection,
     7,
     {.LR = {-40, -20}, .LH = {5, 10}, .distance = {.max = 50}, .force = {.max = 400}}},  // third-side gap
    {Kind::InFieldHitDirection, 8, {.LH = {40, 90}, .distance = {.max = 50}}},            // infield fly
    {Kind::OutFieldHitDirection, 0, {.distance = {.min = 70}}},                           // any outfield ball
    {Kind::OutFieldHitDirection, 1, {.LR = {-50, -23}, .distance = {.min = 70}}},         // toward left
    {Kind::OutFieldHitDirection, 2, {.LR = {-9, 9}, .distance = {.min = 70}}},            // toward centre
    {Kind::OutFieldHitDirection, 3, {.LR = {23, 50}, .distance = {.min = 70}}},           // toward right
    {Kind::OutFieldHitDirection, 4, {.LR = {-23, -9}, .distance = {.min = 70}}},          // left-centre
    {Kind::OutFieldHitDirection, 5, {.LR = {9, 23}, .distance = {.min = 70}}},            // right-centre
    {Kind::OutFieldHitDirection, 6, {.distance = {.min = 90}}},                           // big fly
    {Kind::Hit, 1, {.LR = {30, 50}, .LH = {.max = 10}, .distance = {.max = 70}}},         // past first
    {Kind::Hit, 2, {.LR = {20, 30}, .LH = {.max = 10}, .distance = {.max = 70}}},         // between first and second
    {Kind::Hit, 3, {.LR = {10, 20}, .LH = {.max = 10}, .distance = {.max = 70}}},         // past second
    {Kind::Hit, 4, {.LR = {-10, 10}, .LH = {.max = 10}, .distance = {.max = 70}}},        // between second and short
    {Kind::Hit, 5, {.LR = {-20, -10}, .LH = {.max = 10}, .distance = {.max = 70}}},       // past short
    {Kind::Hit, 6, {.LR = {-30, -20}, .LH = {.max = 10}, .distance = {.max = 70}}},       // between short and third
    {Kind::Hit, 7, {.LR = {-50, -30}, .LH = {.max = 10}, .distance = {.max = 70}}},       // past third
    {Kind::Hit, 8, {.LR = {-50, -23}, .distance = {70, 90}}},                             // in front of left
    {Kind::Hit, 9, {.LR = {-50, -23}, .distance = {.min = 90}}},                          // over left
    {Kind::Hit, 10, {.LR = {-9, 9}, .distance = {70, 90}}},                               // in front of centre
    {Kind::Hit, 11, {.LR = {-9, 9}, .distance = {.min = 90}}},                            // over centre
    {Kind::Hit, 12, {.LR = {23, 50}, .distance = {70, 90}}},                              // in front of right
    {Kind::Hit, 13, {.LR = {23, 50}, .distance = {.min = 90}}},                           // over right
    {Kind::Hit, 14, {.LR = {-23, -9}, .distance = {.min = 70}}},                          // through left-centre
    {Kind::Hit, 15, {.LR = {9, 23}, .distance = {.min = 70}}},                            // through right-centre
    {Kind::Hit, 16, {.LR = {-50, -40}, .distance = {.min = 70}}},                         // down the left line
    {Kind::Hit, 17, {.LR = {40, 50}, .distance = {.min = 70}}},                           // down the right line
    {Kind::FoulCall, 2, {.LR = {.max = -40}}},                                            // left foul
    {Kind::FoulCall, 3, {.LR = {.min = 40}}},                                             // right foul
};

// Null is an ordinary answer: it means that the pair sets no limits on the ball, as with parameter
// 0 of Hit, and both callers take it as a pass.
const BattingConditionData* GetBattingConditionData(Kind kind, int param) {
    for (const BattingConditionData& row : battingConditions)
        if (row.kind == kind && row.param == param) return &row;
    return nullptr;
}

// Asks the check that belongs to the kind, with the parameter passed on as it is. The kind's
// number is the index into the list, so a new kind needs its check at the very same position.
bool Test(Kind kind, int param) {
    using namespace Match::CommentaryFunc;
    // In the order of the kinds
    static constexpr bool (*tests[])(int) = {ConditionRandom,
                                             ConditionMatchType,
                                             ConditionPreInningScored,
                                             ConditionOverTime,
                                             ConditionGameResult,
                                             ConditionOutCount,
                                             ConditionRunner,
                                             ConditionBatterAdmission,
                                             ConditionThreeBA_OrMore,
                                             ConditionHomerunBefore,
                                             ConditionRunnerExist,
                                             ConditionFirstBall,
                                             ConditionBallCount,
                                             ConditionBallJudge,
                                             ConditionHoldBase,
                                             ConditionFoulDirection,
                                             ConditionBuntDirection,
                                             ConditionInFieldHitDirection,
                                             ConditionOutFieldHitDirection,
                                             ConditionDefenderCatch,
                                             ConditionHit,
                                             ConditionHomerun,
                                             ConditionFoulCall,
                                             ConditionError,
                                             ConditionHustlePlay,
                                             ConditionDefenderThrow,
                                             ConditionDefenderThrowResult,
                                             ConditionHoldJudge,
                                             ConditionSteal,
                                             ConditionStealSuccess,
                                             ConditionStealFail,
                                             ConditionScoreType,
                                             ConditionLoseScoreType,
                                             ConditionScore,
                                             ConditionPlayerCondition};
    // Catches a check that was left out or added, but not two that have changed places: those have
    // the same type and would compile just as well.
    static_assert(std::size(tests) == size_t(Kind::Max));
    // The bound is tested first, so Max and anything above it answer false without reading past
    // the end of the list.
    return kind < Kind::Max && tests[+kind](param);
}
}  // namespace

// Both parts must agree: the game's check for the kind, and the ranges for the ball if the table
// has any for this pair.
bool CommentatorConditionCheck(const CommentatorListData& line) {
    if (!Test(line.Func, line.Param)) return false;
    // Most kinds have no row at all and are done here, before the hit is read from the game.
    if (!GetBattingConditionData(line.Func, line.Param)) return true;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const Match::HitInfo& hit = game.hitInfo();
    return BattingCondition(line.Func, line.Param, {hit.LRValue, hit.LHValue, game.impactDistance(), hit.hitForce});
}

// Judges the ball only and doesn't run Test, so a pair without a row is true whatever has
// happened. With a row all four values must hold: for parameter 5 of InFieldHitDirection, LR 0, LH
// 3 and distance 30 pass at whatever force, but LH 8 fails because its range ends at 6.
bool BattingCondition(Kind kind, int param, const BattedBall& ball) {
    const BattingConditionData* row = GetBattingConditionData(kind, param);
    return !row || (row->ball.LR.Holds(ball.LR) && row->ball.LH.Holds(ball.LH) &&
                    row->ball.distance.Holds(ball.distance) && row->ball.force.Holds(ball.force));
}
}  // namespace Tavo::Sound::CommentaryCondition
