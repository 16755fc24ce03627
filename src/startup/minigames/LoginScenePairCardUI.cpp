#include "startup/minigames/LoginScenePairCardUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(LoginScenePairCardUI)

void LoginScenePairCardUI::Set(int pair, const Shared<Sprite>& front) {
    pairId = pair;
    UIUtil::SetImage(sprite_Front, front);
    SetState(State::Hide);
}

void LoginScenePairCardUI::SetState(State value) {
    state = value;
    UIUtil::SetActive(go_Front, state != State::Hide);
    UIUtil::SetActive(go_Back, state == State::Hide);
    UIUtil::SetActive(go_Pair, state == State::Pair);
}

void LoginScenePairCardUI::HideSoon() {
    constexpr float hideTime = 1;
    SetState(State::Open);
    CallLater(&LoginScenePairCardUI::Hide, hideTime);
}

void LoginScenePairCardUI::OnClick() {
    if (state != State::Open && state != State::Pair) onClickCard(*this);
}
