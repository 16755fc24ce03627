#include "match/presentation/players/BodyPoser.h"

#include "engine/actors/Animator.h"
#include "engine/core/Geometry.h"

BodyPoser::BodyPoser(const Skeleton& skeleton, float loopOffset) : bones(skeleton) { clip.loopOffset = loopOffset; }

void BodyPoser::Enter(const Moment& moment) { Show(moment, AnimatorMotionTBL::Find(moment.animator, moment.style)); }

void BodyPoser::Show(const Moment& moment, Row<AnimatorMotionData> motion) {
    const ShownClip before = clip;
    isFinishing = isLeadingUp = false;
    waited = 0;
    clip.Show(motion, moment.animator, moment.style);
    if (!clip.isThere()) return;
    const bool isToOneSide = legs() == MotionLegs::Gesture || clip.clip->TimeOf("holds");  // where another man stands
    isMirrored = moment.isLeftHand && !isToOneSide && !moment.animator.state()->path.starts_with("ATTACKER.RUNNER");

    constexpr float sameMoment = 0.05f;  // of a clip that two states share
    constexpr float leastFade = 0.14f, fadeOfABlow = 0.11f, afterFirstSteps = 0.4f, fadeAtEase = 0.3f;
    const float from = clip.row->from;
    const bool isSame = clip.clip == before.clip && from > 0;
    // Who swings before he has strode still has to get there.
    if (isSame && std::abs(from - clip.time) < sameMoment) return;
    // A motion that is shown again from its middle comes with a cut of the camera, and nothing leads there.
    if (isSame && clip.time > from) {
        if (clip.row == before.row && clip.row->to == 0) clip.GoOn();
        fade.left = 0;
        return;
    }
    const bool isSudden = from > 0 && legs() == MotionLegs::Own && !clip.isSlide();
    const bool isAtEase = legs() == MotionLegs::Gait && before.row &&
                          (before.legs() == MotionLegs::Gait || before.legs() == MotionLegs::Anchored);
    clip.time = from;
    const float softly = std::max(moment.animator.fadeSeconds(), isAtEase ? fadeAtEase : leastFade);
    fade.Begin(shown, before.hasSetOff() ? afterFirstSteps : isSudden ? fadeOfABlow : softly);
}

bool BodyPoser::FollowsThrough(const Moment& moment) const {
    const bool hasThrown = legs() == MotionLegs::Anchored && clip.HasBegun("release");
    if (!hasThrown && !clip.HasBegun("tag")) return false;
    const auto next = AnimatorMotionTBL::Find(moment.animator, moment.style);
    return next && next->legs == MotionLegs::Gait;
}

bool BodyPoser::FinishesFirst(const Moment& moment) {
    constexpr float stands = 1;  // m/s
    isFinishing = clip.clip && clip.time + moment.seconds < clip.clip->length &&
                  glm::length(moment.velocity) < stands && (clip.isSlide() || FollowsThrough(moment));
    return isFinishing;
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
    fade.left = 0;
    fade.isNew = false;
    gait.Stop();
}

float BodyPoser::mood() const { return clip.HasBegun("glad") ? 1 : clip.HasBegun("grim") ? -1 : 0; }
bool BodyPoser::offersHand() const { return clip.HasBegun("five"); }
bool BodyPoser::holdsMan() const { return clip.HasBegun("holds"); }
bool BodyPoser::watchesBall() const { return legs() != MotionLegs::Own || clip.HasBegun("contact"); }

bool BodyPoser::meetsBall() const {
    constexpr float nearly = 0.06f;
    return clip.keyInState > 0 && clip.time > clip.keyInClip - nearly;
}

void BodyPoser::Shift(Vec3 way) {
    constexpr float unnoticed = 0.05f, stepTime = 0.3f;
    bones.Shift(fade.rest, way);
    if (glm::length(way) > unnoticed) fade.Last(std::max(fade.time, stepTime));
}

void BodyPoser::AddGait(float stateTime) {
    float weight = gait.weight();
    constexpr float plants = 3, runsThrough = 5;
    if (clip.row->timing != MotionTiming::None)  // he plants his feet for the ball, unless he takes it on the run
        weight *= std::max(glm::smoothstep(0.04f, 0.28f, std::abs(stateTime - clip.keyInState)),
                           glm::smoothstep(plants, runsThrough, gait.speed()));
    // Who has run with his back to where the game has him face takes a moment to turn after he has stopped.
    const bool turnsWhole = legs() == MotionLegs::Gait || legs() == MotionLegs::Gesture;
    if (weight <= 0) {
        if (turnsWhole) bones.Turn(shown, gait.turn());
        return;
    }
    Pose moving;
    gait.Sample(bones.skeleton, moving);
    if (legs() == MotionLegs::Legs) {
        bones.Turn(moving, gait.turn());
        return bones.PutOnLegs(shown, moving, weight);
    }
    if (!turnsWhole) weight *= walkBack;
    const Pose gesture = shown;
    shown.MixIn(moving, weight);
    if (legs() == MotionLegs::Gesture) bones.KeepGestures(shown, gesture, clip.first, weight);
    // Afterwards: half the way to a man's back may go round either side.
    bones.Turn(shown, gait.turn() * (turnsWhole ? 1 : weight));
}

void BodyPoser::Sample(const Moment& moment, float stateTime) {
    clip.time = ownTime.value_or(clip.TimeIn(stateTime));
    clip.clip->Sample(clip.time, shown);
    if (isMirrored) shown.Mirror(bones.skeleton);
    if (legs() < MotionLegs::Own || walkBack > 0) AddGait(stateTime);
    bones.Turn(shown, (isMirrored ? -clip.row->yaw : clip.row->yaw) + moment.animator.bodyYaw);
}

// A cut may outlast his part in it, as the last one of a match does.
void BodyPoser::ClapOn() {
    constexpr float change = 0.4f;
    clip.Clap();
    if (clip.clip) fade.Begin(shown, change);
}

// From a pose that is far from the new one it takes longer.
void BodyPoser::Soften() {
    constexpr float mostDegreesASecond = 450, shareOfLeadUp = 0.35f;
    fade.isNew = false;
    fade.rest.Subtract(shown);
    float softly = fade.rest.WidestTurn() / mostDegreesASecond;
    // Who throws after a dive gets to his knees first, and still has the ball away in time.
    if (clip.row->timing != MotionTiming::None) softly = std::min(softly, clip.keyInState * shareOfLeadUp);
    if (clip.row->from == 0 || clip.isSlide()) fade.Last(std::max(fade.time, softly));
}

const Pose& BodyPoser::Advance(const Moment& moment) {
    if (!fade.isNew && clip.isOver() && legs() == MotionLegs::Gesture && mood() > 0) ClapOn();
    if (!clip.isThere()) return shown;
    if (moment.waitsToTag && clip.HasBegun("tag") && !hasTagged()) waited += moment.seconds;
    const float now = moment.animator.time() - moment.lag;
    ownTime.reset();
    if (isFinishing) ownTime = clip.time + moment.seconds;
    if (isLeadingUp) ownTime = clip.row->from - moment.next.due;
    if (fade.isNew) {
        Sample(moment, now - moment.seconds);
        Soften();
    }
    gait.Advance(Engine::Yaw(isMirrored ? clip.row->yaw : -clip.row->yaw) * moment.velocity, moment.seconds,
                 legs() != MotionLegs::Gait);
    constexpr float startTime = 0.2f;
    const bool walks = moment.walksBack && !clip.isSlide();
    walkBack = glm::clamp(walkBack + (walks ? 1 : -1) * moment.seconds / startTime, 0.0f, 1.0f);
    Sample(moment, std::max(now - waited, 0.0f));
    fade.Add(moment.seconds, shown);
    return shown;
}
