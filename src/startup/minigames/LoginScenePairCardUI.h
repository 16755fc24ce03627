#pragma once
#include "runtime/base/Enum.h"
#include "runtime/draw/Texture.h"
#include "ui/UIBase.h"

class Image;

// One card of the game of pairs.
class LoginScenePairCardUI : public UIBase {
public:
    NESTED_ENUM(State, Show, Hide, Open, Pair)  // only a hidden one shows its back

    Action<LoginScenePairCardUI&> onClickCard;

    void Set(int pair, const Shared<Sprite>& front);
    void SetState(State value);
    void HideSoon();  // of a wrong pair
    int pair() const { return pairId; }

private:
    void OnClick();
    void Hide() { SetState(State::Hide); }

    Ref<Image> sprite_Front;
    Ref<SceneObject> go_Front, go_Back, go_Pair;
    int pairId = 0;
    State state = State::Hide;

    FIELDS(UIBase, sprite_Front, go_Front, go_Back, go_Pair)
    METHODS(OnClick)
};
