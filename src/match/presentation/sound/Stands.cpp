#include "match/presentation/sound/Stands.h"

#include "engine/core/Instance.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "runtime/base/Clock.h"

namespace Match {
namespace {
using enum EffectSoundType;

bool IsHomeAtBat() { return Instance::attackTeam().fieldType() == FieldType::Home; }

// What hangs on this play: 0 in a game that is decided, 1 with the game on the line.
float Tension() {
    constexpr int lastInning = 9, lateInning = 5, lostCause = 5;
    const GameInfo& game = Instance::gameInfo();
    const float close = 1 - float(std::min(std::abs(game.defenseLead()), lostCause)) / lostCause;
    const float late = float(std::clamp(game.inning() - lateInning, 0, lastInning - lateInning)) / 4;
    return close * (0.3f + 0.7f * late);
}

// The next ball may end his turn, and with it the game's best chance. A man who can score on a hit makes it worse.
bool IsUnbearable() {
    constexpr float usual = 0.75f, withRunnerInReach = 0.6f;
    const GameInfo& game = Instance::gameInfo();
    const bool isInReach = Engine::Instance::GetRunner(ePP_RUNNER_2B) || Engine::Instance::GetRunner(ePP_RUNNER_3B);
    const bool mayDecide = game.strikeCount() == 2 || game.ballCount() == 3;
    return mayDecide && Tension() > (isInReach ? withRunnerInReach : usual);
}

bool IsHomeRun() { return Instance::gameInfo().hitResult() == HitResult::Homerun; }

// Whom it suits, and how much it matters in any game.
struct Luck {
    bool isBatters = false;
    float weight = 0;
};

Luck LuckOf(EffectSoundType call) {
    switch (call) {
        case CallOut: return {false, Instance::gameInfo().outCount() >= 3 ? 0.45f : 0.3f};
        case CallStrikeOut: return {false, 0.5f};
        case CallHomeOut: return {false, 0.8f};
        case CallSafe: return {true, 0.2f};
        case CallBaseOnBalls:
        case CallHitByPitch: return {true, 0.3f};
        case CallHomeSafe: return {true, 0.7f};
        case Score: return {true, IsHomeRun() ? 0.55f : ActState::HasTurnedGame() ? 0.85f : 0.75f};
        default: return {};
    }
}

Luck LuckOf(CommentarySituation situation) {
    using enum CommentarySituation;
    switch (situation) {
        case Hit:
        case StealSuccess: return {true, 0.55f};
        case Error: return {true, 0.5f};
        case Hustle:
        case StealFail: return {false, 0.65f};
        case DoublePlay: return {false, 0.75f};
        default: return {};
    }
}
}  // namespace

Stands::Stands(SceneObject& parent, Action<float> onRise)
    : songs(parent), crowd("Crowd", parent), answers("Answers", parent), onRise(std::move(onRise)) {
    for (auto sound : {CrowdCheerHomerun_Home, CrowdIdle, CrowdIdleFullcount, CrowdJeer_Home, BurningCrowd,
                       CrowdCheerHomerun_Away, CrowdJeer_Away})
        crowd.AddListed(SoundGroupType::Effect, +sound, +sound);
    constexpr std::array<const char*, +StandsAnswer::Max> files{"Rise", "Applause", "Hit_Home",     "Homerun_Home",
                                                                "Sigh", "Hit_Away", "Homerun_Away", "Stomp"};
    for (int answer = 0; answer < +StandsAnswer::Max; ++answer)
        answers.Add(StandsAnswer(answer), Assets::Load<AudioClip>(std::string("Sound/Crowd/") + files[answer]), 1,
                    false);
}

bool Stands::isTheirs(EffectSoundType sound) {
    return (sound >= CrowdCheerHit_Home && sound <= CrowdJeer_Home) ||
           (sound >= BurningCrowd && sound <= CrowdJeer_Away);
}

void Stands::SetLevel(float ofCrowd, float ofSongs) {
    crowd.SetLevel(ofCrowd);
    answers.SetLevel(ofCrowd);
    songs.SetLevel(ofSongs);
}

void Stands::Play(EffectSoundType sound) {
    switch (sound) {
        case CrowdIdle:
        case CrowdIdleFullcount: return AwaitPitch(sound);
        case CrowdCheerHit_Home:
        case CrowdCheerHit_Away: return FollowBall(sound == CrowdCheerHit_Home);
        case CrowdCheerHomerun_Home: Show(StandsAnswer::Roar); break;
        case CrowdCheerHomerun_Away: Say(StandsAnswer::Sigh, 1), Show(StandsAnswer::VisitorsCheer); break;
        default: break;
    }
    crowd.Play(sound);
    constexpr float usual = 1, untilTheyRoar = 2.5f;
    const bool isHomeRun = sound == CrowdCheerHomerun_Home || sound == CrowdCheerHomerun_Away;
    answers.FadeOut(StandsAnswer::Rise, isHomeRun ? untilTheyRoar : usual);
    if (isHomeRun) homeRunAt = Clock::GameTime();
}

// Who claps or shouts stops at times. The murmur below goes on.
void Stands::Stop(EffectSoundType sound, float fadeTime) {
    constexpr float shortest = 0.8f;
    if (sound != CrowdIdle) crowd.FadeOut(sound, std::max(fadeTime, shortest));
}

void Stands::AwaitPitch(EffectSoundType loop) {
    constexpr float gettingLouder = 1;
    isBallFollowed = false;
    crowd.Play(CrowdIdle, false, gettingLouder);
    const bool isBurning = loop == CrowdIdle && IsUnbearable();
    isBurning ? crowd.Play(BurningCrowd, false, gettingLouder) : Stop(BurningCrowd, gettingLouder);
    if (loop != CrowdIdle) crowd.Play(loop, false, gettingLouder);
}

// First they rise. Who asks again for the same ball knows that it is a long hit.
void Stands::FollowBall(bool isHomeAtBat) {
    constexpr float deep = 90;
    if (isBallFollowed) return Answer(true, 0.8f);
    isBallFollowed = true;
    const float distance = std::clamp(Instance::gameInfo().impactDistance() / deep, 0.3f, 1.0f);
    Say(StandsAnswer::Rise, distance * (isHomeAtBat ? 1 : 0.6f));
}

// For the third strike of the third out the whole ballpark stamps.
void Stands::Sing(CheerSoundType song) {
    songs.Break();
    const bool isLastStrike = song == CheerSoundType::StrikeOut_Home && Instance::gameInfo().outCount() == 2;
    isLastStrike ? Say(StandsAnswer::Stomp, 0.8f) : songs.Play(song);
}

void Stands::Sing(const std::string& file, int volume) {
    songs.Break();
    songs.PlayCheer(file, volume);
}

void Stands::FallSilent(float fadeTime) {
    for (int song = +CheerSoundType::Hit_Home; song <= +CheerSoundType::Max; ++song)
        songs.FadeOut(CheerSoundType(song), fadeTime);
    answers.FadeOut(StandsAnswer::Stomp, fadeTime);
}

bool Stands::isSinging() const {
    for (int song = +CheerSoundType::Hit_Home; song <= +CheerSoundType::Max; ++song)
        if (songs.IsPlaying(CheerSoundType(song))) return true;
    return answers.IsPlaying(StandsAnswer::Stomp);
}

// Then they have breath to cheer again: who has won with it only now touches the plate.
bool Stands::isCelebrating() const {
    constexpr float breath = 6;
    return Clock::GameTime() < homeRunAt + breath;
}

bool Stands::isCheering() const {
    using enum StandsAnswer;
    constexpr float firstRoar = 3.2f;  // for a home run: whoever calls it shouts
    if (Clock::GameTime() <= homeRunAt + firstRoar) return false;
    if (isSinging() || crowd.IsPlaying(CrowdCheerHomerun_Home) || crowd.IsPlaying(CrowdCheerHomerun_Away)) return true;
    return std::ranges::any_of(std::array{Cheer, Roar, VisitorsCheer, VisitorsRoar},
                               [&](StandsAnswer answer) { return answers.IsPlaying(answer); });
}

void Stands::Hear(EffectSoundType call) {
    if (const Luck luck = LuckOf(call); luck.weight > 0) Answer(luck.isBatters, luck.weight);
}

void Stands::See(CommentarySituation situation) {
    if (const Luck luck = LuckOf(situation); luck.weight > 0) Answer(luck.isBatters, luck.weight);
}

void Stands::Answer(bool isBattersLuck, float weight) {
    using enum StandsAnswer;
    constexpr float worthACheer = 0.6f, worthARoar = 1.05f;
    constexpr float attention = 2;  // seconds
    const float force = weight + 0.4f * Tension();
    if (isCelebrating() || (force <= lastForce && Clock::GameTime() < answeredAt + attention)) return;
    answeredAt = Clock::GameTime();
    lastForce = force;
    answers.FadeOut(Rise, 1.2f);
    if (IsHomeAtBat() == isBattersLuck)
        return Say(force > worthARoar ? Roar : force > worthACheer ? Cheer : Applause, 0.4f + 0.6f * force);
    Say(Sigh, force);
    if (isBattersLuck && force > worthACheer) Say(force > worthARoar ? VisitorsRoar : VisitorsCheer, force);
}

void Stands::Say(StandsAnswer answer, float level) {
    constexpr float reaction = 0.2f;
    Show(answer);
    if (answers.IsPlaying(answer) && !answers.IsStopping(+answer)) return;
    answers.ApplyVolume(+answer, std::min(level, 1.0f));
    answers.Play(answer, true, 0, reaction);
}

void Stands::Show(StandsAnswer answer) const {
    constexpr std::array<float, +StandsAnswer::Max> onTheirFeet{0.4f, 0.25f, 0.6f, 1, 0, 0.25f, 0.25f, 0.5f};
    onRise(onTheirFeet[size_t(+answer)]);
}
}  // namespace Match
