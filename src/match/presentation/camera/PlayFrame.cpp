#include "match/presentation/camera/PlayFrame.h"

#include "engine/core/Geometry.h"

namespace Match {
namespace {
// In half heights of the picture, from its middle: how far people are seen clear of the buttons, and a ball at all. The
// buttons are below, so we look a little lower than the middle of what we show.
constexpr Vec2 clearReach{1, 0.75f}, ballReach{1.4f, 0.76f};
constexpr Vec2 lookLower{0, -0.15f}, lookBesideForFly{-0.3f, -0.06f};  // it comes down between them, from the top
constexpr Vec2 lookHigher{0, 0.3f};    // at a home run that is down, since its word stands above
constexpr Vec2 lookAtScreen{0, 0.1f};  // with the park's name above it, under that word
constexpr float widestForBall = 54, widestForSlide = 32, widerForRunner = 1.3f, widerForThrow = 1.25f;
// Metres from the picture's bottom to its top.
constexpr float closestToFielder = 8, closestToCatch = 4.8f, closestToMany = 9, closestToRunner = 6.5f;
constexpr float closestToScreen = 34;
constexpr float widestForTurn = 24;                     // to a runner: we see him before we are close
constexpr float roomForFly = 1.06f;                     // so that neither end of it lies at the picture's edge
constexpr float softness = 0.35f, panSoftness = 0.16f;  // seconds

// To the right and up, in degrees.
Vec2 Bearing(Vec3 from, Vec3 to) {
    const Vec3 way = to - from;
    return {Engine::Heading(way), glm::degrees(std::atan2(way.y, glm::length(Engine::XZ(way))))};
}

Vec2 Turn(Vec2 from, Vec2 to) { return {std::remainder(to.x - from.x, 360.0f), to.y - from.y}; }

Vec2 Aside(const PlayFrame::Scene& scene, Vec3 point) {
    return Turn(Bearing(scene.eye, scene.play), Bearing(scene.eye, point));
}

float ShareOfWay(float seconds, float softness) { return 1 - std::exp(-seconds / softness); }

// In degrees, for a picture of that field of view.
Vec2 Reach(float view, Vec2 halves) { return glm::degrees(glm::atan(halves * std::tan(glm::radians(view / 2)))); }

// The field of view that shows so many degrees to each side of its middle.
float ViewThatShows(Vec2 reach, Vec2 within = clearReach) {
    const Vec2 halves = glm::tan(glm::radians(glm::min(reach, Vec2(80)))) / within;
    return glm::degrees(2 * std::atan(std::max(halves.x, halves.y)));
}
}  // namespace

// The narrowest view that shows enough around whom it is about.
float PlayFrame::Closest(const Scene& scene) const {
    auto around = [&](Vec3 place, float height) {
        return glm::degrees(2 * std::atan(height / 2 / glm::distance(scene.eye, place)));
    };
    if (scene.fielder)
        return around(*scene.fielder, scene.isAtScreen    ? closestToScreen
                                      : scene.isAmongMany ? closestToMany
                                      : scene.isCatch     ? closestToCatch
                                                          : closestToFielder);
    if (scene.base || scene.isRunnerHome) return around(*scene.runner, closestToRunner);
    return closest * (scene.isThrown ? widerForThrow : 1);
}

// What has to be seen: how far it reaches from the play, to the left and down, and to the right and up.
std::pair<Vec2, Vec2> PlayFrame::Span(const Scene& scene) const {
    Vec2 low{0}, high{0};
    if (scene.ball || scene.ballSoon) {
        const Vec2 ball = Aside(scene, scene.ballSoon ? *scene.ballSoon : *scene.ball);
        const Vec2 room = 2.0f * Reach(widestForBall, clearReach);
        low = glm::max(glm::min(ball, Vec2(0)), ball - room);
        high = glm::min(glm::max(ball, Vec2(0)), ball + room);
    }
    if (scene.fielder) {
        const Vec2 fielder = Aside(scene, *scene.fielder);
        const Vec2 lower = glm::min(low, fielder), higher = glm::max(high, fielder);
        if (ViewThatShows((higher - lower) / 2.0f) <= widestForBall) {
            low = lower;
            high = higher;
        }
    }
    if (scene.runner) {
        const Vec2 runner = Aside(scene, *scene.runner), base = scene.base ? Aside(scene, *scene.base) : runner;
        const Vec2 lowest = glm::min(runner, base), highest = glm::max(runner, base);
        const Vec2 lower = glm::min(low, lowest), higher = glm::max(high, highest);
        const float widest = scene.base && !scene.isRunnerHome ? widestForSlide : closest * widerForRunner;
        const bool isHisAlone = scene.isRunnerHome && !scene.isThrown;
        if (!isHisAlone && ViewThatShows((higher - lower) / 2.0f) <= widest) {
            low = lower;
            high = higher;
        } else if (scene.isRunnerHome) {
            low = lowest;
            high = highest;
        }
    }
    return {low, high};
}

// Nobody likes a picture that closes in only to open again: without something to see there, it stays open for a while.
float PlayFrame::Calmed(float wanted, const Scene& scene, float seconds) {
    constexpr float patience = 3;  // seconds
    const bool isPlayAtBase = scene.base && scene.isThrown;
    const bool isWorthIt = scene.fielder || isPlayAtBase || scene.isRunnerHome || scene.ballSoon;
    sinceOpened = wanted < opened ? sinceOpened + seconds : 0;
    if (isWorthIt || sinceOpened == 0 || sinceOpened > patience) opened = wanted;
    return opened;
}

// We close in on a catch ahead of the ball, but no further than shows both.
void PlayFrame::HoldCatch(const Scene& scene, Vec2 toPlay) {
    const Vec2 ball = Turn(toPlay, Bearing(scene.eye, *scene.ball));
    const Vec2 fielder = Turn(toPlay, Bearing(scene.eye, *scene.fielder));
    const float needed = ViewThatShows(glm::abs(ball - fielder) / 2.0f, ballReach);
    if (needed > widestForBall) return;
    view = std::max(view, needed);
    const Vec2 reach = Reach(view, ballReach);
    aside = glm::clamp(aside, fielder - reach, fielder + reach);
}

void PlayFrame::Keep(const Scene& scene, float seconds) {
    const auto [low, high] = Span(scene);
    const bool isFly = scene.fielder && (scene.ball || scene.ballSoon);
    float wanted = std::max(Closest(scene), ViewThatShows((high - low) / 2.0f) * (isFly ? roomForFly : 1));
    wanted = Calmed(wanted, scene, seconds);
    const Vec2 middle = (low + high) / 2.0f;
    if (scene.isRunnerHome) wanted = std::max(wanted, std::min(ViewThatShows(glm::abs(middle - aside)), widestForTurn));
    play = view > 0 ? glm::mix(play, scene.play, ShareOfWay(seconds, panSoftness)) : scene.play;
    const Vec2 toPlay = Bearing(scene.eye, play);
    const float share = view > 0 ? ShareOfWay(seconds, softness / 2) : 1;
    const Vec2 clearOfButtons = wanted / 2 *
                                (isFly               ? lookBesideForFly
                                 : scene.isAtScreen  ? lookAtScreen
                                 : scene.isAmongMany ? lookHigher
                                                     : lookLower);
    eased = glm::mix(eased, Vec3(middle + clearOfButtons, wanted), share);
    aside = glm::mix(aside, Vec2(eased), share);
    view = glm::mix(view, eased.z, share);
    if ((scene.isCatch || scene.isAmongMany) && scene.ball) HoldCatch(scene, toPlay);
    if (scene.ball) {
        const Vec2 ball = Turn(toPlay, Bearing(scene.eye, *scene.ball)), reach = Reach(view, ballReach);
        aside = glm::clamp(aside, ball - reach, ball + reach);
    }
}

Vec3 PlayFrame::LookAt(const Scene& scene) const {
    const Vec2 turn = Bearing(scene.eye, play) + aside;
    const float distance = glm::distance(scene.eye, scene.play);
    return scene.eye + Engine::Forward(Engine::Euler({-turn.y, turn.x, 0})) * distance;
}
}  // namespace Match
