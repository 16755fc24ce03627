#pragma once
#include <vector>

#include "runtime/base/Color.h"
#include "runtime/base/Enum.h"
#include "runtime/base/Math.h"
#include "runtime/object/Record.h"
#include "runtime/object/SceneObject.h"

class Graphic;
class Selectable;
class Text;

// Gives others their colours and text effects, by the name of a state. On a button or toggle it can follow what the
// finger does:
//
//     <Button><add class="ColorSetter" mIsInteractable="true" mList="Normal 2, Highlight 1, Disable faint"/>
//         <Text field="mList.0.mTarget; mList.1.mTarget; mList.2.mTarget"/>
class ColorSetter : public Component {
public:
    // Not those of ColorUnit::State: its custom ones begin earlier.
    NESTED_ENUM(State, Normal, Highlight, Press, Disable, Custom0, Custom1, Custom2, Custom3, Custom4, Custom5, Custom6,
                Custom7, Custom8, Custom9)
    NESTED_ENUM(Effect, None, Outline, Shadow)
    NESTED_ENUM(FontStyle, None = -1, Medium, Bold, Max)

    // What one target looks like in one state. Templates write "Custom0 6/0.5" with a colour id of the skin, or
    // "Custom0 lamp" with a colour of its own.
    class ColorUnit : public Record {
    public:
        Ref<SceneObject> target() const { return mTarget; }
        State state() const { return mState; }
        Effect effect() const { return mEffect; }
        void SetState(State state) { mState = state; }

        Color GetColor() const;
        Color SetColor(const Color& color);
        Color SetColor(int id);
        bool isRegisterColor() const { return mIsRegColor; }
        void SetRegisterColor(bool isUse) { mIsRegColor = isUse; }
        bool isRegisterEffect() const { return mIsRegEffect; }
        void SetRegisterEffect(bool isUse) { mIsRegEffect = isUse; }

        void Apply() const;  // to whatever the target is; nothing without a skin
        // To one part of it only; false when it has none.
        bool ApplySelectable() const;
        bool ApplyGraphic() const;
        bool ApplyCanvasGroup() const;

        bool Read(std::string_view text);

    private:
        friend class ColorSetter;
        void ApplyFont(Text& text) const;
        void ApplyEffect(const Ref<Graphic>& graphic) const;

        Ref<SceneObject> mTarget;  // by itself, the setter's object
        State mState = State::Normal;
        Color mColor;
        int mID = 0;
        float mAlpha = 255;
        FontStyle mFont = FontStyle::None;
        int mFontSize = 0;
        Effect mEffect = Effect::None;
        Color mEffectColor{0, 0, 0, 1};
        Vec2 mEffectDistance{0};
        bool mGraphicAlpha = false;
        int mEffectID = 0;
        bool mIsRegColor = false, mIsRegEffect = false;  // from ColorRegister

        FIELDS(Record, mTarget, mState, mColor, mID, mAlpha, mFont, mFontSize, mEffect, mEffectColor, mEffectDistance,
               mGraphicAlpha, mEffectID, mIsRegColor, mIsRegEffect)
    };

    void Init();  // shows how it starts, if it didn't yet
    void SetColor(State state);
    void SetColor(const std::vector<Ref<ColorUnit>>& units);
    void SetColorGraphics(State state);  // texts and pictures only
    void SetColorSelectable(State state);
    void SetColorCanvasGroup(State state);
    // On the setter that an object has.
    static void SetColor(const Ref<SceneObject>& object, State state);
    static void SetColorGraphics(const Ref<SceneObject>& object, State state);
    static void SetColorSelectable(const Ref<SceneObject>& object, State state);
    static void SetColorCanvasGroup(const Ref<SceneObject>& object, State state);

    std::vector<Ref<ColorUnit>> FindUnits(State state);
    Ref<ColorUnit> FindUnit(State state);
    void SetRegistedColorAll(bool isUse);
    void SetRegistedEffectAll(bool isUse);
    bool isInteractable() const { return mIsInteractable; }
    const std::vector<ColorUnit>& colors() const { return mList; }

protected:
    void OnCreated() override;
    void OnShown() override { ShowStart(); }
    void OnLateFrame() override;

private:
    void ShowStart();
    State StateOfControl() const;

    bool mIsInteractable = false;  // it follows the button or toggle beside it
    bool mInit = false;
    Ref<Selectable> mControl;
    State mFollowed = State::Normal;
    std::vector<ColorUnit> mList;

    FIELDS(Component, mIsInteractable, mList)
};

namespace ColorSetterUtil {
inline void SetColorSetter(const Ref<SceneObject>& object, ColorSetter::State state) {
    ColorSetter::SetColor(object, state);
}
// On the object of a text, a picture or a control.
template <class T>
requires std::is_base_of_v<Component, T>
void SetColorSetter(const Ref<T>& part, ColorSetter::State state) {
    if (part) ColorSetter::SetColor(&part->object(), state);
}
template <class T>
requires std::is_base_of_v<Component, T>
void SetColorSetter_Graphics(const Ref<T>& part, ColorSetter::State state) {
    if (part) ColorSetter::SetColorGraphics(&part->object(), state);
}
}  // namespace ColorSetterUtil
