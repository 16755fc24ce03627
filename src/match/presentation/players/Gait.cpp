#include "match/presentation/players/Gait.h"

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "match/presentation/players/ResourceCaching.h"

namespace {
float SpeedOf(const MotionClip& clip) { return glm::length(clip.travel) / clip.length; }
}  // namespace

Gait::Gait()
    : ahead{ResourceCaching::FindMotion("walk"), ResourceCaching::FindMotion("jog"), ResourceCaching::FindMotion("run"),
            ResourceCaching::FindMotion("sprint")},
      aside(ResourceCaching::FindMotion("shuffle")),
      back(ResourceCaching::FindMotion("backpedal")) {}

float Gait::WantedWeight() const {
    bool hasClips = aside && back && std::ranges::all_of(ahead, [](auto& clip) { return bool(clip); });
    return hasClips ? glm::smoothstep(0.15f, 0.9f, glm::length(velocity_)) : 0;
}

std::array<Gait::Share, 4> Gait::Shares() const {
    float speed = glm::length(velocity_), heading = glm::radians(Engine::Heading(velocity_) - turn());
    size_t slower = 0;
    while (slower + 2 < ahead.size() && speed > SpeedOf(*ahead[slower + 1])) ++slower;
    float faster = glm::smoothstep(SpeedOf(*ahead[slower]), SpeedOf(*ahead[slower + 1]), speed);
    float along = std::cos(heading) * std::abs(std::cos(heading)), forth = std::max(along, 0.0f);
    return {Share{ahead[slower].get(), forth * (1 - faster)}, Share{ahead[slower + 1].get(), forth * faster},
            Share{aside.get(), 1 - std::abs(along)}, Share{back.get(), std::max(-along, 0.0f)}};
}

void Gait::Advance(Vec3 velocity, float seconds, bool isBusy) {
    constexpr float catchUpTime = 0.07f, fastestShuffle = 3.6f, turnSpeed = 480, mostWhenBusy = 70, startTime = 0.16f;
    velocity_ = Engine::Lerp(velocity_, velocity, seconds / catchUpTime);
    float heading = Engine::Heading(velocity_);
    bool turns = glm::length(velocity_) > fastestShuffle && !(isBusy && std::abs(heading) > 180 - mostWhenBusy);
    float wanted = !turns ? 0 : isBusy ? glm::clamp(heading, -mostWhenBusy, mostWhenBusy) : heading;
    float most = turnSpeed * seconds;
    turn_ = std::remainder(turn_ + glm::clamp(std::remainder(wanted - turn_, 360.0f), -most, most), 360.0f);
    float change = seconds / startTime;
    weight_ += glm::clamp(WantedWeight() - weight_, -change, change);
    if (weight_ == 0) return;
    float stride = 0;
    for (auto [clip, share] : Shares()) stride += share * glm::length(clip->travel);
    phase = glm::fract(phase + glm::length(velocity) * seconds / stride);
}

void Gait::Sample(const Skeleton& skeleton, Pose& pose) const {
    float total = 0;
    Pose next;
    for (auto [clip, share] : Shares()) {
        if (share < 0.02f) continue;
        Pose& into = total > 0 ? next : pose;
        clip->Sample(phase * clip->length, into);
        if (clip == aside.get() && (Engine::Yaw(-turn_) * velocity_).x < 0) into.Mirror(skeleton);
        if (total > 0) pose.MixIn(next, share / (total + share));
        total += share;
    }
}
