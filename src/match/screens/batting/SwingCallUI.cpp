#include "match/screens/batting/SwingCallUI.h"

#include "engine/core/GameGlobal.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameUtil.h"
#include "match/rules/atbat/BatAim.h"
#include "match/rules/atbat/SwingFault.h"
#include "match/screens/GameUtilScreen.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "texts/Batting.h"
#include "ui/UIUtil.h"

COMPONENT(SwingCallUI)

using Match::SwingFault;

namespace {
const Match::GameInfo& Turn() { return Match::Instance::gameInfo(); }

bool HasHitIntoPlay() {
    return Match::Instance::attackTeam().isControl() && Turn().isHit() && !Turn().isFoul() && !Turn().isBuntReady();
}

bool WasInTime() { return std::abs(Match::TimingOfSwing()) <= Match::inTime; }

bool IsOfTiming(SwingFault fault) { return fault == SwingFault::Early || fault == SwingFault::Late; }

// The words say what the needle shows: early and late begin where the green ends. Only who aims by hand may hear of his
// aim first.
SwingFault FaultToTell() {
    const SwingFault fault = Match::FaultOfSwing();
    if (fault == SwingFault::None) return fault;
    if (WasInTime() && IsOfTiming(fault)) return Match::IsUnderTheBall() ? SwingFault::Under : SwingFault::Over;
    if (WasInTime() || (Match::BatAim::isByHand() && !IsOfTiming(fault))) return fault;
    return Match::TimingOfSwing() < 0 ? SwingFault::Early : SwingFault::Late;
}

int WordFor(SwingFault fault) {
    if (fault == SwingFault::Early) return Texts::early;
    if (fault == SwingFault::Late) return Texts::late;
    if (!Match::BatAim::isByHand()) return Turn().isFoul() ? Texts::tippedIt : Texts::missedIt;
    return fault == SwingFault::Under ? Texts::underIt : fault == SwingFault::Over ? Texts::overIt : Texts::outOfReach;
}

UIEffectSound SoundOf(SwingFault fault) {
    return fault == SwingFault::Early  ? UIEffectSound::SwingEarly
           : fault == SwingFault::Late ? UIEffectSound::SwingLate
                                       : UIEffectSound::SwingOff;
}

// Beyond what the scale shows. Who aims by hand has been told where his bat was.
int ReasonFor(SwingFault fault) {
    if (!Turn().isSwing) return fault == SwingFault::Early ? Texts::tooSoonWaitForBall : Texts::tooLateBallHadPassed;
    if (!Match::GameUtil::IsStrike(Turn().pitchInfo().pitchPos)) return Texts::outsideLetItPass;
    if (Match::BatAim::isByHand()) return 0;
    const bool isReached = std::abs(Match::TimingOfSwing()) <= 1;
    if (IsOfTiming(fault)) return isReached && !Turn().isFoul() ? Texts::nearEnoughButMissed : 0;
    if (!Turn().isFoul()) return Texts::inTimeButMissed;
    return Match::IsUnderTheBall() ? Texts::inTimeButUnderIt : Texts::inTimeButOverIt;
}

bool HasCameraLeftThePlate() {
    const Match::HitResult result = Turn().hitResult();
    return HasHitIntoPlay() || result == Match::HitResult::StrikeOut || result == Match::HitResult::FlyOut;
}

int WordInPlay() {
    if (WasInTime()) return Texts::inTime;
    return Match::TimingOfSwing() < 0 ? Texts::bitEarly : Texts::bitLate;
}

// Where the bat finds the ball by itself, nobody blames the player for its height.
int ReasonInPlay() {
    if (!Match::BatAim::isByHand()) return 0;
    constexpr float level = 5, steep = 35;  // degrees up; between them it is a line drive or a long fly
    const float up = Turn().hitInfo().LHValue;
    return up > steep ? Texts::underItSoItWentUp : up < level ? Texts::overItSoItWentDown : 0;
}

// Where the ball is hit the scale is even. Beyond that each doubling takes as much room: it has some for all.
float OnScale(float timing) {
    constexpr float edge = 46, room = 40, farthest = 16;
    const float off = std::min(std::abs(timing), farthest);
    return std::copysign(off <= 1 ? off * edge : edge + room * std::log2(off) / std::log2(farthest), timing);
}
}  // namespace

std::string SwingCallUI::Word() {
    const SwingFault fault = FaultToTell();
    return fault == SwingFault::None ? "" : AppString::GetString(WordFor(fault));
}

std::string SwingCallUI::ContactWords() {
    if (!HasHitIntoPlay()) return {};
    return AppString::GetString(WasInTime() && ReasonInPlay() ? ReasonInPlay() : WordInPlay());
}

bool SwingCallUI::WasMetWell() { return HasHitIntoPlay() && WasInTime() && !ReasonInPlay(); }

bool SwingCallUI::IsShownIn(State state) const {
    using enum Match::GameStateType;
    return Match::Instance::attackTeam().isMyTeam() &&
           Match::IsAnyOf(state, Ready2Hit, ThrowWait, ThrowStart, Throw, Hit, ThrowEnd, Control, TurnEnd);
}

void SwingCallUI::OnEnter(State state) {
    const bool isNextBatter = state == State::Ready2Hit && Turn().listPitching.empty();
    if (isNextBatter || state == State::ThrowWait) UIUtil::SetActive(go_Call, false);
    if (Match::IsAnyOf(state, State::ThrowWait, State::Throw)) {
        isTold = isAside = false;
        sinceSwing = 0;
    }
    StatePanel::OnEnter(state);
    if (isActive() && Match::IsAnyOf(state, State::Hit, State::ThrowEnd)) Call();
}

void SwingCallUI::OnUpdate(State state) {
    if (state == State::Throw && Turn().isSwing) sinceSwing += Clock::Delta();
    const bool isSwingOver = sinceSwing >= GameGlobal::swingHitTiming();
    if (IsAnyOf(state, State::ThrowWait, State::ThrowStart, State::ThrowEnd) || (state == State::Throw && isSwingOver))
        Call();
    Place();
}

void SwingCallUI::Call() {
    const SwingFault fault = FaultToTell();
    const bool isInPlay = HasHitIntoPlay();
    if ((fault == SwingFault::None && !isInPlay) || isTold) return;
    isTold = true;
    if (isInPlay) return Tell(WordInPlay(), ReasonInPlay());
    Tell(WordFor(fault), ReasonFor(fault));
    AppSound::PlayUISound(SoundOf(fault));
}

void SwingCallUI::Tell(int word, int reason) {
    UIUtil::SetText(txt_Fault, word);
    UIUtil::SetText(txt_Reason, reason);
    UIUtil::SetActive(go_Reason, reason != 0);
    green->SetWidth(2 * OnScale(Match::inTime));
    needle->rect()->SetPosition({OnScale(Match::TimingOfSwing()), 0});
    Place();
    UIUtil::SetActive(go_Call, true);
}

// On the far side of the zone, seen from the batter.
void SwingCallUI::Place() {
    isAside |= HasCameraLeftThePlate();
    if (isAside) return go_Call->rect()->SetWorldPosition(placeInPlay->WorldPosition());
    constexpr float gap = 128;
    const auto zone = Match::GameUtil::GetStrikeZoneSize();
    const Match::Player* batter = Match::Instance::attackTeam().curBatter();
    const float side = batter && batter->isLeftHand ? -1.0f : 1.0f;
    const Vec2 aside{side * (zone.size.x / 2 + gap) * Match::GameUtil::resolutionMin(), 0};
    go_Call->rect()->SetWorldPosition({zone.center + aside, 0});
}
