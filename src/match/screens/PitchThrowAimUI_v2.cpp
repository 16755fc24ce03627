#include "match/screens/PitchThrowAimUI_v2.h"

#include "match/screens/GameUtilScreen.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(PitchThrowAimUI_v2)

void PitchThrowAimUI_v2::SetActive(Match::GameStateType state) {
    using enum Match::GameStateType;
    SetActive(state == ThrowRelease || state == ThrowStart || state == ThrowEnd);
}

void PitchThrowAimUI_v2::OnEnter(Match::GameStateType state) {
    SetActive(state);
    if (state != Match::GameStateType::ThrowRelease) return;
    rectTransform()->SetWorldPosition({Match::GameUtil::GetStrikeZoneSize().center, 0});
    if (positionTarget && img_aimPoint)
        img_aimPoint->object().rect()->SetWorldPosition(positionTarget->rect()->WorldPosition());
}
