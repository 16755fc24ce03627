#include "engine/core/Chance.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/RuleValues.h"

namespace Match::MatchUtility {
namespace {
float Draw() { return Chance::rules().Value(); }

PitchAI StrikeRateAt(int strikes, int balls) {
    if (strikes == 0 && balls == 0) return PitchAI::AIPitchingInside_First;
    if (strikes == 0 && balls == 2) return PitchAI::AIPitchingInside_0S2B;
    if (strikes == 0 && balls == 3) return PitchAI::AIPitchingInside_0S3B;
    if (strikes == 1 && balls == 3) return PitchAI::AIPitchingInside_1S3B;
    if (strikes == 2 && balls == 0) return PitchAI::AIPitchingInside_2S0B;
    if (strikes == 2 && balls == 3) return PitchAI::AIPitchingInside_2S3B;
    return PitchAI::AIPitchingInside_def;
}

// The third of a border cell that he goes for: 2 is the one on the zone's edge.
int DrawThird(float control) {
    const float outer = ByStat(PitchAI::PITCHER_LINEPITCH1_CONTROL_MIN, control);
    const float middle = ByStat(PitchAI::PITCHER_LINEPITCH2_CONTROL_MIN, control);
    const float draw = Chance::rules().Float(0, 100);
    return draw < outer ? 2 : draw < outer + middle ? 1 : 0;
}

Vec2 AimInside(PitchCourse course, float control) {
    const Vec2 outward(+course % 3 - 1, 1 - +course / 3);
    const bool isCorner = outward.x != 0 && outward.y != 0;
    const int third = DrawThird(control);
    const int banded = Draw() < 0.5f ? 0 : 1;  // a corner has two edges to choose from

    Vec2 cells{0};  // from the centre
    for (int axis : {0, 1}) {
        const float along = Draw();
        const float depth = isCorner && axis != banded ? along : (float(third) + along) / 3;
        cells[axis] = outward[axis] == 0 ? along - 0.5f : outward[axis] * (0.5f + depth);
    }
    return strikeZoneCenter() + cells * strikeZoneSize().size() / 3.0f;
}

Vec2 AimOutside(Vec2 outward, float control) {
    const float band = ByStat(PitchAI::PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN, control);
    const Vec2 corner = strikeZoneSize().size() * 0.5f + band;
    const Vec2 room = Draw() < 0.5f ? Vec2(corner.x, band) : Vec2(band, corner.y);
    return strikeZoneCenter() + outward * (corner - Vec2{Draw(), Draw()} * room);
}

Vec2 DrawIn(const Box& box) { return box.min + Vec2{Draw(), Draw()} * box.size(); }

// In ball widths, for an average arm: least down the middle.
float BaseControlRange(Vec2 aim) {
    const Vec2 toEdge = glm::abs(aim - strikeZoneCenter()) / (strikeZoneSize().size() * 0.5f);
    const float edge = std::max(toEdge.x, toEdge.y), border = Value(Pitch::PitchingControlDirectionBorder);
    if (edge <= 1) return std::lerp(Value(Pitch::PitchingControlDirectionCenter), border, edge);
    return std::lerp(border, Value(Pitch::PitchingControlDirectionOutMost), std::fmod(edge, 1.0f));
}

// The ring of the scatter that a pitch lands in, as shares of the range.
std::pair<float, float> DrawScatterRing() {
    constexpr int lastRing = 4;
    auto boundary = [](int ring) { return ring < 0 ? 0 : Value(Pitch(+Pitch::PitchingTensionBoundary1 + ring)); };
    float rest = Draw();
    int ring = 0;
    while (ring < lastRing && (rest -= Value(Pitch(+Pitch::PitchingTensionBoundary1Prob + ring))) >= 0) ++ring;
    return {boundary(ring - 1), boundary(ring)};
}
}  // namespace

bool IsAIStrikePitching() {
    const GameInfo& game = Instance::gameInfo();
    return CheckRandomPer100(Value(StrikeRateAt(game.strikeCount(), game.ballCount())));
}

Vec2 GetPitchPos(strikezoneArea area, float control) {
    using enum strikezoneArea;
    if (area >= top_left && area <= bottom_right) return AimInside(PitchCourse(+area - +top_left), control);
    switch (area) {
        case out_top_left: return AimOutside({-1, 1}, control);
        case out_top_right: return AimOutside({1, 1}, control);
        case out_bottom_left: return AimOutside({-1, -1}, control);
        case out_bottom_right: return AimOutside({1, -1}, control);
        default: return {0, 0};
    }
}

Vec2 GetRandomStrikePitch() { return DrawIn(strikeZoneSize().grown(-0.1f)); }

Vec2 GetRandomBallPitch() {
    constexpr float beltHeight = 0.8f;
    const Box& zone = strikeZoneSize();
    const Vec2 drawn = DrawIn(zone.grown(0.2f));
    return drawn * 0.1f + Vec2(drawn.x < 0 ? zone.min.x : zone.max.x, drawn.y < beltHeight ? zone.min.y : zone.max.y);
}

CatcherLead CalcCatcherLead(float control) {
    const PlayerAttribute& pitcher = *Instance::GetPlayer(ePP_P)->playerAttribute;
    return {pitcher.GetPitchTypeByID(pitcher.GetRandomPitchTID()), pitcher.GetRandomPitchPos(control)};
}

float GetPitchControlRange(Vec2 aim) {
    const Player &pitcher = *Instance::GetPlayer(ePP_P), &batter = *Instance::GetPlayer(ePP_BATTER);
    const float command = pitcher.playerAttribute->GetStat(CommandStat(), false);
    const float guess = batter.playerAttribute->GetStat(PlayerDetailStat::B_GuessHit, false);
    const bool isCrisis = IsCrisis();
    const auto byCommand =
        isCrisis ? AddPitch::Add_ScoringPositionControlDirection_Min : AddPitch::Add_NormalControlDirection_Min;
    const auto limit = isCrisis ? Versus::PinchPitchDirection_Limit : Versus::NormalPitchDirection_Limit;

    const float range = (BaseControlRange(aim) + ByStat(byCommand, command)) * VersusFactor(limit, command, guess);
    return std::max(0.0f, range + FatiguePenalty(Fatigue::Control, pitcher)) * ballWidth;
}

Vec2 CorrectionPitchPos(Vec2 aim) {
    const Vec2 direction = RandomInCircle();
    const auto [inner, outer] = DrawScatterRing();
    const Vec2 side(direction.x < 0 ? -1 : 1, direction.y < 0 ? -1 : 1);
    return (side * inner + direction * (outer - inner)) * GetPitchControlRange(aim);
}
}  // namespace Match::MatchUtility
