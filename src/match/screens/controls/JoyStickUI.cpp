/*
 * Turns the finger into an aim for pitching or batting. A press inside the zone points at a spot
 * directly, while a press elsewhere on the control steers by the distance dragged. Both ways end
 * in Steer, which limits the movement, shifts the knob and reports the scaled result. Refresh has
 * to be called regularly, since it polls the pointer and raises the begin and end events of a
 * drag.
 */
#include "match/screens/controls/JoyStickUI.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/atbat/BatAim.h"
#include "match/screens/GameUtilScreen.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"

COMPONENT(JoyStickUI)

using namespace Match;

namespace {
// The defending user can always aim. A batter needs guessing before the pitch, and afterwards
// aiming by hand with no swing made yet.
bool HasSomethingToAim(GameStateType state) {
    if (!Match::Instance::attackTeam().isMyTeam()) return Match::Instance::defenseTeam().isMyTeam();
    if (state == GameStateType::Ready2Hit) return BatAim::isGuessing();
    return BatAim::isByHand() && !Match::Instance::gameInfo().isSwing;
}
}  // namespace

bool JoyStickUI::IsShownIn(State state) const {
    if (state == State::ThrowRelease) return true;
    if (state == State::Ready2Hit) return HasSomethingToAim(state);
    // During the throw the stick stays only for a batter who could already aim when the state
    // Ready2Hit began or at his last press.
    return IsAnyOf(state, State::ThrowWait, State::ThrowStart, State::Throw) &&
           Match::Instance::attackTeam().isMyTeam() && HasSomethingToAim(state) && isAvailable &&
           Match::Instance::gameInfo().hitResult() != HitResult::Balls;
}

void JoyStickUI::OnEnter(State state) {
    StatePanel::OnEnter(state);
    if (state == State::Ready2Hit) {
        MoveStick({0, 0});
        // Read after the base class has handled the state, so it reflects whether the stick is now
        // shown.
        isAvailable = isActive();
        isDragStart = false;
    } else if (Match::Instance::defenseTeam().isMyTeam()) {
        isAvailable = false;
    }
}

bool JoyStickUI::OnPointerDown(const Pointer& finger) {
    isAvailable = HasSomethingToAim(Match::Instance::gameMgr->GetGameState());
    isPointing = finger.over.get() == &rt_Zone->object();
    if (isPointing && isAvailable) PointAt(finger.position);  // a click may be over before the next frame
    return true;
}

// It reads the pointer itself: a drag would begin only after some way, too late for aiming.
void JoyStickUI::Refresh(float stickGain) {
    // Stored first, because the zone fitting and the pointing below use it; PointAt divides by it,
    // so it must not be zero.
    gain = stickGain;
    if (isActive()) FitToZone();
    const Pointer& finger = Touches::pointer();
    if (!finger.isDown || finger.pressed.get() != &object()) {
        // Only a drag is ended here: the aim returns to the centre and the end event follows. A
        // spot that was pointed at stays.
        const bool isLetGo = isDragStart;
        isDragStart = false;
        if (!isLetGo || !isAvailable) return;
        Steer({0, 0});
        return onEndEvent();
    }
    if (!isAvailable) return;
    if (isPointing) return PointAt(finger.position);
    if (!isDragStart) {
        isDragStart = true;
        onBeginEvent();
    }
    // Measured from where the press began, so the finger may start anywhere outside the zone.
    Steer((finger.position - finger.pressedAt) / Screen::scale());
}

// A little more than the aim can reach: who misses that means its edge.
void JoyStickUI::FitToZone() {
    constexpr float margin = 30;
    // An input area 200 wide with a gain of 1.5 gives 300, and 360 with both margins.
    rt_Zone->SetSize(rt_InputArea->MeasuredSize() * gain + 2 * margin);
    rt_Zone->SetWorldPosition({GameUtil::GetStrikeZoneSize().center, 0});
}

void JoyStickUI::PointAt(Vec2 pixel) {
    // Divides by the gain because Steer multiplies by it. At scale 2 and gain 1.5, 150 pixels off
    // centre become 50, reported as 75 units, which is 150 pixels again.
    Steer((pixel - GameUtil::GetStrikeZoneSize().center) / (Screen::scale() * gain));
}

void JoyStickUI::Steer(Vec2 way) {
    const Vec2 reach = rt_InputArea->MeasuredSize() / 2.0f;
    // Each axis is limited by itself: an area 200 wide allows -100 to 100.
    way = glm::clamp(way, -reach, reach);
    MoveStick(way);
    onMoveEvent(way * gain);
}

// The knob keeps to the plate.
void JoyStickUI::MoveStick(Vec2 way) {
    // The knob covers half the way, so a steer of 100 moves it by 50.
    constexpr float travel = 0.5f;
    sprite_StickMain->SetPosition(way * travel);
}
