#include "match/screens/pitching/PitchThrowAimUI_v2.h"

#include "match/screens/GameUtilScreen.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(PitchThrowAimUI_v2)

bool PitchThrowAimUI_v2::IsShownIn(State state) const {
    return Match::IsAnyOf(state, State::ThrowRelease, State::ThrowStart, State::ThrowEnd);
}

void PitchThrowAimUI_v2::Apply(State state) {
    if (state != State::ThrowRelease) return;
    rectTransform()->SetWorldPosition({Match::GameUtil::GetStrikeZoneSize().center, 0});
    if (positionTarget && img_aimPoint)
        img_aimPoint->object().rect()->SetWorldPosition(positionTarget->rect()->WorldPosition());
}
