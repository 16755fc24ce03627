#pragma once
#include "foundation/timers/CustomTimer.h"
#include "runtime/base/Enum.h"
#include "runtime/draw/Texture.h"
#include "ui/UIBase.h"

class Image;

// One card of the game of pairs.
class LoginScenePairCardUI : public UIBase {
public:
    NESTED_ENUM(State, Show, Hide, Open, Pair)  // only a hidden one shows its back
    struct Data {
        int index = 0;  // on the board
        int tID = 0;    // the same for both of a pair
        State state = State::Hide;
    };

    Action<LoginScenePairCardUI&> onClickCard;

    void Apply(int index, const Shared<Sprite>& picture);
    void SetState(State value);
    void HideSoon();  // of a wrong pair
    const Data& data() const { return data_; }

protected:
    void OnFrame() override;

private:
    static constexpr float hideTime = 1;

    void OnClick();

    Ref<SceneObject> sprite_Front, sprite_Back, go_Pair;
    Ref<Image> image_Picture;
    Data data_;
    CustomTimer hideTimer;

    FIELDS(UIBase, sprite_Front, sprite_Back, go_Pair, image_Picture)
    METHODS(OnClick)
};
