#include "match/presentation/ball/BallTrail.h"

#include "engine/defense/Plans.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/presentation/ball/BallLook.h"
#include "match/presentation/camera/GameCamera.h"
#include "runtime/base/Clock.h"
#include "ui/widgets/cards/PitchColor.h"

void BallTrail::Begin(bool isPitch) {
    constexpr float clear = 0.6f, strong = 0.85f;
    length = 0;
    color = {1, 1, 1, clear};
    edge = {0.03f, 0.05f, 0.09f, 0.8f};
    if (!isPitch) return;
    color = Match::Instance::isValid() ? PitchColor(Match::Instance::gameInfo().pitchInfo().pitchTID) : Color();
    color.a = strong;
    edge = color;
    if (color.r + color.g + color.b == 3) edge.a = 0;  // it would only seem larger
}

void BallTrail::Leave(Vec3 place) {
    std::shift_right(places.begin(), places.end(), 1);
    places[0] = place;
    length = std::min(length + 1, places.size());
}

void BallTrail::Recall() {
    const Engine::BallPhysics& ball = Engine::Plans::Ball();
    const float time = Match::GameCamera::Inst().film.flight.Time();
    const auto arc = ball.IsBounce(time);
    const float flown = time - (arc ? ball.GetBallBounceItem(*arc).StartTime : 0);
    length = std::min(places.size(), size_t(flown / Clock::step));
    for (size_t i = 0; i < length; ++i) places[i] = ball.GetPosition(time - float(i + 1) * Clock::step);
}

void BallTrail::AddTo(RenderScene& scene, const BallLook& look, Vec3 from, float radius, bool isBatted) const {
    constexpr Color golden{1, 0.8f, 0.25f, 0.95f};  // a white one is lost among the spectators
    for (size_t i = 0; isOn && i < length; from = places[i++]) {
        const float left = 1 - float(i) / float(places.size());
        Color shade = isBatted ? golden : color;
        shade.a *= left * left;
        look.AddStreak(scene, from, places[i], 0.7f * radius * left, shade);
    }
}
