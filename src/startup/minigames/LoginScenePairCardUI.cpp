/*
 * Shows one card and keeps its state. The game sets that state from outside and hears of clicks
 * through onClickCard; the card itself only turns back after a wrong pair.
 */
#include "startup/minigames/LoginScenePairCardUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(LoginScenePairCardUI)

void LoginScenePairCardUI::Apply(int index, const Shared<Sprite>& picture) {
    // Numbers 6 and 7 both get tID 3.
    data_ = {index, index / 2};
    object().name = Format("card_{0}", index);
    UIUtil::SetImage(image_Picture, picture);
    SetState(State::Hide);
}

void LoginScenePairCardUI::SetState(State value) {
    data_.state = value;
    // A new state calls off a pending turn, so HideSoon must start the timer after SetState.
    hideTimer.SetActive(false);
    UIUtil::SetActive(sprite_Front, value != State::Hide);
    UIUtil::SetActive(sprite_Back, value == State::Hide);
    UIUtil::SetActive(go_Pair, value == State::Pair);
}

void LoginScenePairCardUI::HideSoon() {
    SetState(State::Open);
    hideTimer.SetActive(true);
}

void LoginScenePairCardUI::OnFrame() {
    if (!hideTimer.Active()) return;
    hideTimer.AddDeltaTime();
    if (hideTimer.time >= hideTime) SetState(State::Hide);
}

void LoginScenePairCardUI::OnClick() {
    if (data_.state != State::Open && data_.state != State::Pair) onClickCard(*this);
}
