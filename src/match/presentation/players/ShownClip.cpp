#include "match/presentation/players/ShownClip.h"

#include "engine/actors/Animator.h"
#include "engine/defense/catching/DHitCatchTables.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "match/presentation/players/ResourceCaching.h"

static float SecondsToBall(const Engine::Animator& animator, MotionTiming timing) {
    using enum Engine::AniParam;
    auto timeOf = [](auto motion) { return motion ? motion->MotionTime : 0; };
    switch (timing) {
        case MotionTiming::HitCatch: return timeOf(DHitCatchMotionInfoTBL::GetData(animator.GetInt(HitCatchType)));
        case MotionTiming::ThrowCatch:
            return timeOf(DThrowCatchMotionInfoTBL::GetData(animator.GetInt(ThrowCatchType)));
        case MotionTiming::Throw: return timeOf(DThrowMotionInfoTBL::GetData(animator.GetInt(ThrowType)));
        default: return 0;
    }
}

void ShownClip::Show(Row<AnimatorMotionData> motion, const Engine::Animator& animator, std::string_view style) {
    row = motion;
    onward.reset();
    if (row && row->clip != AnimatorMotionData::sameClip)
        clip = ResourceCaching::FindMotion(row->namesClip() ? row->clip : style);
    if (!isThere()) return;
    if (legs() == MotionLegs::Gesture) clip->Sample(0, first);
    keyInClip = row->to;
    keyInState = row->to > 0 ? animator.length() : SecondsToBall(animator, row->timing);
    if (row->timing != MotionTiming::None)
        keyInClip = clip->TimeOf(row->timing == MotionTiming::Throw ? "release" : "catch").value_or(keyInState);
}

// The game has a hit leave the bat twice, but he is seen to swing once: from the field he is already on his way, and
// his last step there leads into his run.
void ShownClip::GoOn() {
    constexpr float untilHeRuns = 0.5f, slowest = 0.7f;
    const float from = glm::clamp(clip->length - slowest * untilHeRuns, row->from, std::max(time, row->from));
    onward = {from, std::min((clip->length - from) / untilHeRuns, 1.0f)};
}

void ShownClip::Clap() {
    clip = ResourceCaching::FindMotion("applaud");
    if (clip) clip->Sample(0, first);
}

bool ShownClip::HasBegun(std::string_view event) const {
    const auto since = clip ? clip->TimeOf(event) : std::nullopt;
    return since && time >= *since;
}

// What leads up to the key moment is hurried or drawn out, but for its last part: a whip of the arm keeps its pace.
float ShownClip::TimeIn(float stateTime) const {
    if (clip->loops) return stateTime + loopOffset;
    if (onward) return onward->from + onward->pace * stateTime;
    if (keyInState <= 0) return row->from + stateTime;
    if (stateTime >= keyInState) return row->to > 0 ? row->to : keyInClip + stateTime - keyInState;
    const float whip = std::min({0.2f, keyInState / 2, (keyInClip - row->from) / 2});
    if (stateTime > keyInState - whip) return keyInClip - (keyInState - stateTime);
    return glm::mix(row->from, keyInClip - whip, stateTime / (keyInState - whip));
}
