#include "match/presentation/players/Gait.h"

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "match/presentation/players/ResourceCaching.h"

namespace {
float SpeedOf(const MotionClip& clip) { return glm::length(clip.travel) / clip.length; }
}  // namespace

Gait::Gait() {
    constexpr std::array names{"walk", "jog", "run", "sprint", "shuffle", "shuffle", "backpedal"};
    for (size_t way = 0; way < Ways; ++way) clips[way] = ResourceCaching::FindMotion(names[way]);
}

float Gait::WantedWeight() const {
    bool hasClips = std::ranges::all_of(clips, [](auto& clip) { return bool(clip); });
    return hasClips ? glm::smoothstep(0.15f, 0.9f, glm::length(velocity_)) : 0;
}

std::array<float, Gait::Ways> Gait::WantedShares() const {
    float speed = glm::length(velocity_), heading = glm::radians(Engine::Heading(velocity_) - turn());
    size_t slower = Walk;
    while (slower + 1 < Sprint && speed > SpeedOf(*clips[slower + 1])) ++slower;
    float faster = glm::smoothstep(SpeedOf(*clips[slower]), SpeedOf(*clips[slower + 1]), speed);
    float along = std::cos(heading) * std::abs(std::cos(heading)), forth = std::max(along, 0.0f);
    std::array<float, Ways> wanted{};
    wanted[slower] = forth * (1 - faster);
    wanted[slower + 1] = forth * faster;
    wanted[std::sin(heading) < 0 ? Left : Right] = 1 - std::abs(along);
    wanted[Back] = std::max(-along, 0.0f);
    return wanted;
}

void Gait::Mix(float seconds) {
    constexpr float mixTime = 0.2f;
    const float most = weight_ > 0 ? seconds / mixTime : 1;
    const std::array<float, Ways> wanted = WantedShares();
    for (size_t way = 0; way < Ways; ++way) shares[way] += glm::clamp(wanted[way] - shares[way], -most, most);
}

void Gait::Advance(Vec3 velocity, float seconds, bool isBusy) {
    constexpr float catchUpTime = 0.07f, fastestShuffle = 3.6f, mostWhenBusy = 70, startTime = 0.16f;
    const bool isSudden = std::exchange(isNew, false);
    velocity_ = isSudden ? velocity : Engine::Lerp(velocity_, velocity, seconds / catchUpTime);
    float heading = Engine::Heading(velocity_);
    bool turns = glm::length(velocity_) > fastestShuffle && !(isBusy && std::abs(heading) > 180 - mostWhenBusy);
    float wanted = !turns ? 0 : isBusy ? glm::clamp(heading, -mostWhenBusy, mostWhenBusy) : heading;
    float most = turnSpeed * seconds;
    turn_ = std::remainder(turn_ + glm::clamp(std::remainder(wanted - turn_, 360.0f), -most, most), 360.0f);
    const float wantedWeight = WantedWeight(), change = isSudden ? 1 : seconds / startTime;
    if (wantedWeight > 0) Mix(seconds);
    weight_ += glm::clamp(wantedWeight - weight_, -change, change);
    if (weight_ == 0) return;
    float stride = 0, total = 0;
    for (size_t way = 0; way < Ways; ++way) {
        total += shares[way];
        stride += shares[way] * glm::length(clips[way]->travel);
    }
    phase = glm::fract(phase + glm::length(velocity) * seconds * total / stride);
}

void Gait::Sample(const Skeleton& skeleton, Pose& pose) const {
    constexpr float unnoticed = 0.02f;
    float total = 0;
    Pose next;
    for (size_t way = 0; way < Ways; ++way) {
        if (shares[way] < unnoticed) continue;
        Pose& into = total > 0 ? next : pose;
        clips[way]->Sample(phase * clips[way]->length, into);
        if (way == Left) into.Mirror(skeleton);
        total += shares[way];
        if (&into == &next) pose.MixIn(next, shares[way] / total);
    }
}
