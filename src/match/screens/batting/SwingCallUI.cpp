#include "match/screens/batting/SwingCallUI.h"

#include "engine/core/GameGlobal.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameUtil.h"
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

// Beyond what the scale shows. Who aims by hand has been told where his bat was.
int Reason() {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    if (!Match::GameUtil::IsStrike(game.pitchInfo().pitchPos)) return Texts::outsideLetItPass;
    const bool isMissedInTime = game.swingTiming == Match::SwingTiming::Normal && !game.isHit();
    return isMissedInTime && !Match::BatAim::isByHand() ? Texts::inTimeButMissed : 0;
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
    UIUtil::SetText(txt_Fault, Word());
    const int reason = Reason();
    UIUtil::SetText(txt_Reason, reason);
    UIUtil::SetActive(go_Reason, reason != 0);

    constexpr float farthest = 1.8f, unit = 46;  // of TimingOfSwing, and how wide that is on the scale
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
