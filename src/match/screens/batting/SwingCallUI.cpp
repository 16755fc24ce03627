#include "match/screens/batting/SwingCallUI.h"

#include "engine/core/GameGlobal.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/atbat/SwingFault.h"
#include "match/screens/GameUtilScreen.h"
#include "match/screens/controls/BatAim.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "texts/Batting.h"
#include "ui/UIUtil.h"

COMPONENT(SwingCallUI)

using Match::SwingFault;

namespace {
int WordFor(SwingFault fault) {
    if (fault == SwingFault::Early) return Texts::early;
    if (fault == SwingFault::Late) return Texts::late;
    if (!Match::BatAim::isByHand()) return Match::Instance::gameInfo().isFoul() ? Texts::tippedIt : Texts::missedIt;
    return fault == SwingFault::Under ? Texts::underIt : fault == SwingFault::Over ? Texts::overIt : Texts::outOfReach;
}

UIEffectSound SoundOf(SwingFault fault) {
    return fault == SwingFault::Early  ? UIEffectSound::SwingEarly
           : fault == SwingFault::Late ? UIEffectSound::SwingLate
                                       : UIEffectSound::SwingOff;
}
}  // namespace

std::string SwingCallUI::Word() {
    const SwingFault fault = Match::FaultOfSwing();
    return fault == SwingFault::None ? "" : AppString::GetString(WordFor(fault));
}

// After a strikeout the camera has left the plate, and the banner tells why.
bool SwingCallUI::IsShownIn(State state) const {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    return Match::Instance::attackTeam().isMyTeam() && game.hitResult() != Match::HitResult::StrikeOut &&
           Match::IsAnyOf(state, State::Ready2Hit, State::Throw, State::Hit, State::ThrowEnd, State::TurnEnd);
}

void SwingCallUI::OnEnter(State state) {
    if (state == State::Throw) {
        UIUtil::SetActive(go_Call, false);
        isTold = false, sinceSwing = 0;
    }
    StatePanel::OnEnter(state);
    if (isActive() && Match::IsAnyOf(state, State::Hit, State::ThrowEnd)) Call();
}

void SwingCallUI::OnUpdate(State state) {
    if (state == State::Throw && Match::Instance::gameInfo().isSwing) sinceSwing += Clock::Delta();
    if (state == State::Throw && sinceSwing >= GameGlobal::swingHitTiming()) Call();
    Place();
}

void SwingCallUI::Call() {
    const SwingFault fault = Match::FaultOfSwing();
    if (fault == SwingFault::None || std::exchange(isTold, true)) return;
    const bool isInTime = fault != SwingFault::Early && fault != SwingFault::Late;
    UIUtil::SetText(txt_Fault, Word());
    UIUtil::SetActive(go_Reason, isInTime && !Match::BatAim::isByHand());

    constexpr float farthest = 3, unit = 28;  // of TimingOfSwing, and how wide that is on the scale
    needle->rect()->SetPosition({std::clamp(Match::TimingOfSwing(), -farthest, farthest) * unit, 0});
    Place();
    UIUtil::SetActive(go_Call, true);
    AppSound::PlayUISound(SoundOf(fault));
}

// On the far side of the zone, seen from the batter.
void SwingCallUI::Place() {
    constexpr float gap = 128;
    const auto zone = Match::GameUtil::GetStrikeZoneSize();
    const Match::Player* batter = Match::Instance::attackTeam().curBatter();
    const float side = batter && batter->isLeftHand ? -1.0f : 1.0f;
    const Vec2 aside{side * (zone.size.x / 2 + gap) * Match::GameUtil::resolutionMin(), 0};
    go_Call->rect()->SetWorldPosition({zone.center + aside, 0});
}
