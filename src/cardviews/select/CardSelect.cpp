#include "cardviews/select/CardSelect.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(CardSelect)

LayoutRect& CardSelect::moved() const { return rectTransform ? *rectTransform : *object().rect(); }

void CardSelect::Init(Option newOption) {
    option = newOption;
    initPosition.reset();
}

Vec2 CardSelect::Place() {
    if (!initPosition) initPosition = moved().Position();
    return *initPosition;
}

void CardSelect::OnPressed() {
    if (option.interactable) PlayTween(moved().Position().y + clickedOffset);
}

void CardSelect::OnReleased() {
    if (option.interactable)
        PlayTween(Place().y + (isSelected ? selectedOffset : 0));  // who only looked at a chosen card finds it chosen
}

void CardSelect::SetSelected(bool value) {
    if (isSelected != value) {
        isSelected = value;
        PlayTween(Place().y + (value ? selectedOffset : 0));
    }
}

void CardSelect::ResetPosition() {
    tween.Kill();
    moved().SetPosition(Place());
}

void CardSelect::PlayTween(float y) {
    constexpr float seconds = 0.1f;
    tween.Kill();
    tween = Tween::Move(&moved(), {Place().x, y}, seconds).Snap();
}
