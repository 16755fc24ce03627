#include "match/presentation/players/BodyPoser.h"

#include "engine/actors/Animator.h"
#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "engine/defense/catching/DHitCatchTables.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "match/presentation/players/ResourceCaching.h"

namespace {
constexpr std::string_view limbRoots[] = {"Bip001 L Clavicle", "Bip001 R Clavicle", "Bip001 Spine"};

size_t BoneNamed(const Skeleton& skeleton, std::string_view name) {
    auto found = std::ranges::find(skeleton.bones, name, &Skeleton::Bone::name);
    if (found == skeleton.bones.end()) throw Error("the players' skeleton lacks " + std::string(name));
    return size_t(found - skeleton.bones.begin());
}

float SecondsToBall(const Engine::Animator& animator, MotionTiming timing) {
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
}  // namespace

BodyPoser::BodyPoser(const Skeleton& skeleton)
    : skeleton(skeleton),
      pelvis(BoneNamed(skeleton, "Bip001 Pelvis")),
      spine(BoneNamed(skeleton, "Bip001 Spine")),
      bat(BoneNamed(skeleton, "Bat")) {
    for (size_t bone = 0; bone < skeleton.bones.size(); ++bone) {
        auto parent = size_t(skeleton.bones[bone].parent);
        if (bone != spine && (parent == pelvis || std::ranges::count(legBones, parent))) legBones.push_back(bone);
        const std::string& name = skeleton.bones[bone].name;
        auto isIn = [&](const std::vector<size_t>& limb) { return std::ranges::count(limb, parent) > 0; };
        for (size_t i : {0, 1, 2})
            if (name == limbRoots[i] || isIn(upperLimbs[i])) {
                upperLimbs[i].push_back(bone);
                break;
            }
    }
}

void BodyPoser::Enter(const Moment& moment) { Show(moment, AnimatorMotionTBL::Find(moment.animator, moment.style)); }

void BodyPoser::Show(const Moment& moment, Row<AnimatorMotionData> motion) {
    const Engine::Animator& animator = moment.animator;
    const Shared<MotionClip> before = clip;
    const Row<AnimatorMotionData> rowBefore = row;
    const bool hasSetOff = bool(std::exchange(onward, {}));
    isFinishing = isLeadingUp = false;
    waited = 0;
    constexpr float sameMoment = 0.05f;  // of a clip that two states share
    row = motion;
    if (row && row->clip != AnimatorMotionData::sameClip)
        clip = ResourceCaching::FindMotion(row->namesClip() ? row->clip : moment.style);
    if (!row || !clip) return;

    const bool waves = legs() == MotionLegs::Gesture;  // to who stands on that side
    isMirrored = moment.isLeftHand && !waves && !animator.state()->path.starts_with("ATTACKER.RUNNER");
    if (waves) clip->Sample(0, first);
    keyInClip = row->to;
    keyInState = row->to > 0 ? animator.length() : SecondsToBall(animator, row->timing);
    if (row->timing != MotionTiming::None)
        keyInClip = clip->TimeOf(row->timing == MotionTiming::Throw ? "release" : "catch").value_or(keyInState);

    constexpr float leastFade = 0.14f, fadeOfABlow = 0.11f, afterFirstSteps = 0.4f, fadeAtEase = 0.3f;
    // Who swings before he has strode still has to get there.
    if (clip == before && row->from > 0 && std::abs(row->from - clipTime) < sameMoment) return;
    // A motion that is shown again from its middle comes with a cut of the camera, and nothing leads there.
    if (clip == before && row->from > 0 && clipTime > row->from) {
        if (row == rowBefore && row->to == 0) GoOn();
        return void(fadeLeft = 0);
    }
    const bool isSudden = row->from > 0 && legs() == MotionLegs::Own && !isSlide();
    const bool isAtEase = legs() == MotionLegs::Gait && rowBefore &&
                          (rowBefore->legs == MotionLegs::Gait || rowBefore->legs == MotionLegs::Anchored);
    rest = shown;
    isNew = true;
    clipTime = row->from;
    fadeLeft = fadeTime = isSudden ? fadeOfABlow : std::max(animator.fadeSeconds(), isAtEase ? fadeAtEase : leastFade);
    if (hasSetOff) fadeLeft = fadeTime = afterFirstSteps;
}

// The game has a hit leave the bat twice, but he is seen to swing once: from the field he is already on his way, and
// his last step there leads into his run.
void BodyPoser::GoOn() {
    constexpr float untilHeRuns = 0.5f, slowest = 0.7f;
    const float from = glm::clamp(clip->length - slowest * untilHeRuns, row->from, std::max(clipTime, row->from));
    onward = {from, std::min((clip->length - from) / untilHeRuns, 1.0f)};
}

bool BodyPoser::isSlide() const { return clip && clip->TimeOf("touch"); }

bool BodyPoser::FollowsThrough(const Moment& moment) const {
    const bool hasThrown = legs() == MotionLegs::Anchored && HasBegun("release");
    if (!hasThrown && !HasBegun("tag")) return false;
    const auto next = AnimatorMotionTBL::Find(moment.animator, moment.style);
    return next && next->legs == MotionLegs::Gait;
}

bool BodyPoser::FinishesFirst(const Moment& moment) {
    constexpr float stands = 1;  // m/s
    return isFinishing = clip && clipTime + moment.seconds < clip->length && glm::length(moment.velocity) < stands &&
                         (isSlide() || FollowsThrough(moment));
}

void BodyPoser::LeadUp(const Moment& moment) {
    constexpr float soon = 0.5f;
    const auto& [state, due] = moment.next;
    const auto next = state && due < soon ? AnimatorMotionTBL::Find(moment.animator, *state, moment.style)
                                          : Row<AnimatorMotionData>();
    const bool isDue = next && next->legs == MotionLegs::Own && due < next->from;
    if (isDue == isLeadingUp) return;
    isDue ? Show(moment, next) : Enter(moment);
    isLeadingUp = isDue;
}

void BodyPoser::Forget() {
    fadeLeft = 0;
    isNew = false;
    gait.Stop();
}

bool BodyPoser::HasBegun(std::string_view event) const {
    auto since = clip ? clip->TimeOf(event) : std::nullopt;
    return since && clipTime >= *since;
}

float BodyPoser::mood() const { return HasBegun("glad") ? 1 : HasBegun("grim") ? -1 : 0; }
bool BodyPoser::offersHand() const { return HasBegun("five"); }
bool BodyPoser::watchesBall() const { return legs() != MotionLegs::Own || HasBegun("contact"); }

bool BodyPoser::meetsBall() const {
    constexpr float nearly = 0.06f;
    return keyInState > 0 && clipTime > keyInClip - nearly;
}

void BodyPoser::Shift(Vec3 way) {
    constexpr float unnoticed = 0.05f, stepTime = 0.3f;
    for (size_t bone : {pelvis, bat}) rest.places[bone] += way;
    if (glm::length(way) > unnoticed) fadeLeft = fadeTime = std::max(fadeTime, stepTime);
}

// What leads up to the key moment is hurried or drawn out, but for its last part: a whip of the arm keeps its pace.
float BodyPoser::ClipTime(float stateTime) const {
    if (ownTime) return *ownTime;
    if (clip->loops) return stateTime + loopOffset;
    if (onward) return onward->from + onward->pace * stateTime;
    if (keyInState <= 0) return row->from + stateTime;
    if (stateTime >= keyInState) return row->to > 0 ? row->to : keyInClip + stateTime - keyInState;
    float whip = std::min({0.2f, keyInState / 2, (keyInClip - row->from) / 2});
    if (stateTime > keyInState - whip) return keyInClip - (keyInState - stateTime);
    return glm::mix(row->from, keyInClip - whip, stateTime / (keyInState - whip));
}

void BodyPoser::Turn(Pose& pose, float degrees) const {
    if (degrees == 0) return;
    Quat turn = Engine::Yaw(degrees);
    for (size_t bone : {pelvis, bat}) {
        pose.turns[bone] = turn * pose.turns[bone];
        pose.places[bone] = turn * pose.places[bone];
    }
}

// He runs, and waves to the stands.
void BodyPoser::KeepGestures(const Pose& gesture, float weight, Pose& pose) const {
    constexpr float still = 0.1f, moved = 0.5f;  // of a turn's sine
    for (const std::vector<size_t>& limb : upperLimbs) {
        float farthest = 0;
        for (size_t bone : limb) {
            const Quat way = gesture.turns[bone] * glm::conjugate(first.turns[bone]);
            farthest = std::max(farthest, glm::length(Vec3(way.x, way.y, way.z)));
        }
        const float share = glm::smoothstep(still, moved, farthest) * weight;
        if (share > 0)
            for (size_t bone : limb) pose.turns[bone] = Nlerp(pose.turns[bone], gesture.turns[bone], share);
    }
}

void BodyPoser::AddGait(float stateTime, Pose& pose) const {
    float weight = gait.weight();
    constexpr float plants = 3, runsThrough = 5;
    if (row->timing != MotionTiming::None)  // he plants his feet for the ball, unless he takes it on the run
        weight *= std::max(glm::smoothstep(0.04f, 0.28f, std::abs(stateTime - keyInState)),
                           glm::smoothstep(plants, runsThrough, gait.speed()));
    // Who has run with his back to where the game has him face takes a moment to turn after he has stopped.
    const bool turnsWhole = legs() == MotionLegs::Gait || legs() == MotionLegs::Gesture;
    if (weight <= 0) return turnsWhole ? Turn(pose, gait.turn()) : void();
    Pose moving;
    gait.Sample(skeleton, moving);
    if (legs() != MotionLegs::Legs) {
        if (!turnsWhole) weight *= walkBack;
        const Pose clips = pose;
        pose.MixIn(moving, weight);
        if (legs() == MotionLegs::Gesture) KeepGestures(clips, weight, pose);
        // Afterwards: half the way to a man's back may go round either side.
        return Turn(pose, gait.turn() * (turnsWhole ? 1 : weight));
    }

    Turn(moving, gait.turn());
    Pose carried = pose;
    for (size_t bone : legBones) carried.turns[bone] = moving.turns[bone];
    carried.turns[pelvis] = moving.turns[pelvis];
    carried.turns[spine] = glm::conjugate(moving.turns[pelvis]) * pose.turns[pelvis] * pose.turns[spine];
    for (size_t bone : {pelvis, bat}) carried.places[bone] += moving.places[pelvis] - pose.places[pelvis];
    pose.MixIn(carried, weight);
}

void BodyPoser::Sample(const Moment& moment, float stateTime, Pose& pose) {
    clipTime = ClipTime(stateTime);
    clip->Sample(clipTime, pose);
    if (isMirrored) pose.Mirror(skeleton);
    if (legs() < MotionLegs::Own || walkBack > 0) AddGait(stateTime, pose);
    Turn(pose, (isMirrored ? -row->yaw : row->yaw) + moment.animator.bodyYaw);
}

// A cut may outlast his part in it, as the last one of a match does.
void BodyPoser::ClapOn() {
    constexpr float change = 0.4f;
    clip = ResourceCaching::FindMotion("applaud");
    if (!clip) return;
    clip->Sample(0, first);
    rest = shown;
    isNew = true;
    fadeLeft = fadeTime = change;
}

const Pose& BodyPoser::Advance(const Moment& moment) {
    const bool isOver = row && clip && !isNew && !clip->loops && clipTime >= clip->length;
    if (isOver && legs() == MotionLegs::Gesture && mood() > 0) ClapOn();
    if (!row || !clip) return shown;
    if (moment.waitsToTag && HasBegun("tag") && !hasTagged()) waited += moment.seconds;
    const float stateTime = std::max(moment.animator.time() - moment.lag - waited, 0.0f);
    ownTime.reset();
    if (isFinishing) ownTime = clipTime + moment.seconds;
    if (isLeadingUp) ownTime = row->from - moment.next.due;
    if (std::exchange(isNew, false)) {
        Sample(moment, moment.animator.time() - moment.lag - moment.seconds, shown);
        rest.Subtract(shown);
        constexpr float mostDegreesASecond = 450, shareOfLeadUp = 0.35f;
        float softly = rest.WidestTurn() / mostDegreesASecond;
        // Who throws after a dive gets to his knees first, and still has the ball away in time.
        if (row->timing != MotionTiming::None) softly = std::min(softly, keyInState * shareOfLeadUp);
        if (row->from == 0 || isSlide()) fadeLeft = fadeTime = std::max(fadeTime, softly);
    }
    gait.Advance(Engine::Yaw(isMirrored ? row->yaw : -row->yaw) * moment.velocity, moment.seconds,
                 legs() != MotionLegs::Gait);
    constexpr float startTime = 0.2f;
    walkBack =
        glm::clamp(walkBack + (moment.walksBack && !isSlide() ? 1 : -1) * moment.seconds / startTime, 0.0f, 1.0f);
    Sample(moment, stateTime, shown);
    fadeLeft -= moment.seconds;
    if (fadeLeft > 0) shown.Add(rest, glm::smoothstep(0.0f, fadeTime, fadeLeft));
    return shown;
}
