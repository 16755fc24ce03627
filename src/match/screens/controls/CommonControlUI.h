#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/style/ColorSetter.h"

// One button or toggle of a control panel. Its parts are numbered; a number that it lacks is passed over.
class CommonControlItemUI : public UIBase {
public:
    using State = Match::GameStateType;

    bool isEnable() const { return button_Object && button_Object->Interactable(); }
    void SetButtonEnable(bool value);
    void SetToggleEnable(bool value);
    void SetSprite(const Shared<Sprite>& sprite, size_t index = 0);
    void SetText(int stringID, size_t index = 0);
    void SetText(std::string_view text, size_t index = 0);
    void SetImageColor(const Color& color, size_t index = 0);
    void SetColorSetter(size_t index, ColorSetter::State state);
    void SetActiveItemObject(bool value, size_t index);
    void SetActiveItemObjectAll(bool value);

    void OnEnter(State state);

    Ref<Toggle> toggle_Object;
    Ref<Button> button_Object;
    Event<> onClick, onPress, onRelease;
    std::function<bool(State)> onActive;  // whether it shows; without it, it stays as it is

private:
    void OnActionClick() { onClick(); }
    void OnActionPress() { onPress(); }
    void OnActionRelease() { onRelease(); }

    std::vector<Ref<Image>> img_image;
    std::vector<Ref<Text>> txt_text;
    std::vector<Ref<ColorSetter>> cs_color;
    std::vector<Ref<SceneObject>> obj_object;

    FIELDS(UIBase, toggle_Object, button_Object, img_image, txt_text, cs_color, obj_object, onClick, onPress, onRelease)
    METHODS(OnActionClick, OnActionPress, OnActionRelease)
};

// The buttons of the batter or of the pitcher.
class CommonControlUI : public StatePanel {
public:
    void OnEnter(State state) override;  // its items hear of the state before its Apply does

    template <class Index>
    Ref<CommonControlItemUI> Item(Index index) const {
        return size_t(index) < button_Objects.size() ? button_Objects[size_t(index)] : Ref<CommonControlItemUI>();
    }

private:
    std::vector<Ref<CommonControlItemUI>> button_Objects;

    FIELDS(StatePanel, button_Objects)
};
