#pragma once
#include <initializer_list>

#include "foundation/AppString.h"
#include "runtime/base/Format.h"
#include "runtime/ui/Selectable.h"
#include "ui/UIBase.h"

class Atlas;
class AtlasImage;
class Image;
class InputField;
class RawImage;
class Text;
class Texture;
class UILabel;
struct Sprite;

// How screens fill their parts. A part that is missing is passed over.
namespace UIUtil {
void SetActive(const Ref<SceneObject>& go, bool value);
template <class T>
requires std::is_base_of_v<Component, T>
void SetActive(const Ref<T>& part, bool value) {
    if constexpr (std::is_base_of_v<UIBase, T>) {
        if (part) part->SetActive(value);
    } else {
        if (part) part->object().SetActive(value);
    }
}
void SetButtonEnabled(const Ref<Selectable>& button, bool value);                        // toggles and sliders too
void SetButtonAction(const Ref<Button>& button, std::initializer_list<Action<>> calls);  // in place of those it had

// Texts: as they are or by their number, both with what they leave open. "\n" in a table is a new line, and
// <colorid=#6>…</colorid> a colour of the skin.
void SetText(const Ref<Text>& text, std::string_view desc);
void SetText(const Ref<Text>& text, int stringID);
void SetText(const Ref<InputField>& inputField, std::string_view desc);
void SetText(const Ref<InputField>& inputField, int stringID);
// A countdown may call these in a quiet frame: they allocate nothing.
void SetFormatted(const Ref<Text>& text, std::string_view format, std::initializer_list<FormatArg> values);
template <class First, class... Args>
void SetText(const Ref<Text>& text, std::string_view desc, const First& first, const Args&... args) {
    SetFormatted(text, desc, {FormatArg(first), FormatArg(args)...});
}
template <class First, class... Args>
void SetText(const Ref<Text>& text, int stringID, const First& first, const Args&... args) {
    SetText(text, std::string_view(AppString::GetString(stringID)), first, args...);
}
std::string ColorStringReplace(std::string_view source);
std::string ConvertName(std::string_view name);  // a short name is spread out

// The first text on a control or below it.
template <class... Args>
void SetButtonName(const Ref<Selectable>& button, const Args&... name) {
    if (button) SetText(button->object().GetBelow<Text>(), name...);
}

Ref<UILabel> GetButtonLabel(const Ref<Button>& btn);  // on the button itself

void SetSlider(const Ref<Slider>& slider, float rate);
void SetSlider(const Ref<Slider>& slider, float value, float min, float max);

// Pictures
void SetImage(const Ref<Image>& image, const Shared<Sprite>& sprite);
void SetImage(const Ref<Image>& image, std::string_view path, std::string_view name);
void SetImage(const Ref<Image>& image, const Shared<Atlas>& atlas, std::string_view spriteName);
void SetImageWithAtlas(const Ref<Image>& image, std::string_view spriteName);  // from the AtlasImage beside it
void SetImageWithAtlas(const Ref<Image>& image, const Shared<Atlas>& atlas, std::string_view spriteName);
void SetRawImage(const Ref<RawImage>& image, const Shared<Texture>& texture);
Shared<Atlas> GetAtlas(std::string_view atlasName);

void SetColor(const Ref<Graphic>& ui, int colorID);  // a colour of the skin
void SetColor(const Ref<Graphic>& ui, const Color& color);

void DestroyChildren(const Ref<SceneObject>& object);

// The component of that class on the first object of that name, at the root or below it.
template <class T>
Ref<T> FindChildComponentByName(const Ref<SceneObject>& root, std::string_view name) {
    if (!root) return {};
    if (root->name == name) return root->Get<T>();
    for (auto& child : root->children())
        if (auto found = FindChildComponentByName<T>(child.get(), name)) return found;
    return {};
}
}  // namespace UIUtil
