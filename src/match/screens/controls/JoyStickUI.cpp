#include "match/screens/controls/JoyStickUI.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/atbat/BatAim.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"

COMPONENT(JoyStickUI)

using namespace Match;

namespace {
bool HasSomethingToAim(GameStateType state) {
    if (!Match::Instance::attackTeam().isMyTeam()) return Match::Instance::defenseTeam().isMyTeam();
    return state == GameStateType::Ready2Hit ? BatAim::isGuessing() : BatAim::isByHand();
}
}  // namespace

bool JoyStickUI::IsShownIn(State state) const {
    if (state == State::ThrowRelease) return true;
    if (state == State::Ready2Hit) return HasSomethingToAim(state);
    return IsAnyOf(state, State::ThrowWait, State::ThrowStart, State::Throw) &&
           Match::Instance::attackTeam().isMyTeam() && HasSomethingToAim(state) && isAvailable &&
           Match::Instance::gameInfo().hitResult() != HitResult::Balls;
}

void JoyStickUI::OnEnter(State state) {
    StatePanel::OnEnter(state);
    if (state == State::Ready2Hit) {
        MoveStick({0, 0});
        isAvailable = isActive();
        isDragStart = false;
    } else if (Match::Instance::defenseTeam().isMyTeam()) {
        isAvailable = false;
    }
}

bool JoyStickUI::OnPointerDown(const Pointer&) {
    isAvailable = HasSomethingToAim(Match::Instance::gameMgr->GetGameState());
    return true;
}

// It reads the pointer itself: a drag would begin only after some way, too late for aiming.
void JoyStickUI::Refresh() {
    const Pointer& finger = Touches::pointer();
    if (!finger.isDown || finger.pressed.get() != &object()) {
        if (std::exchange(isDragStart, false) && isAvailable) onEndEvent();
        return;
    }
    if (!isAvailable) return;
    const Vec2 reach = rt_InputArea->MeasuredSize() / 2.0f;
    const Vec2 offset = glm::clamp((finger.position - finger.pressedAt) / Screen::scale(), -reach, reach);
    MoveStick(offset);
    (std::exchange(isDragStart, true) ? onMoveEvent : onBeginEvent)(offset);
}

// The knob keeps to the plate.
void JoyStickUI::MoveStick(Vec2 offset) {
    constexpr float travel = 0.5f;
    sprite_StickMain->SetPosition(offset * travel);
}
