#include "ui/UIUtil.h"

#include <charconv>

#include "foundation/resources/AssetManager.h"
#include "runtime/asset/Atlas.h"
#include "runtime/base/Utf.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "ui/AtlasImage.h"
#include "ui/style/ColorRegister.h"
#include "ui/style/UILabel.h"

namespace {
const bool findsTexts = (
    Text::findString = [](int id) { return std::string(AppString::GetString(id)); }, true);

void ReplaceAll(std::string& text, std::string_view what, std::string_view by) {
    for (size_t at = 0; (at = text.find(what, at)) != text.npos; at += by.size()) text.replace(at, what.size(), by);
}

bool HasColorIds(std::string_view text) { return text.find("/colorid") != text.npos; }
}  // namespace

void UIUtil::SetActive(const Ref<SceneObject>& go, bool value) {
    if (go) go->SetActive(value);
}

void UIUtil::SetButtonEnabled(const Ref<Selectable>& button, bool value) {
    if (button) button->SetInteractable(value);
}

void UIUtil::SetButtonAction(const Ref<Button>& button, std::initializer_list<Action<>> calls) {
    if (!button) return;
    button->onClick.RemoveAll();
    for (auto& call : calls) button->onClick.Add(call);
}

namespace {
template <class T>
void Show(const Ref<T>& text, std::string_view desc) {
    if (!text) return;
    if (desc.find("\\n") == desc.npos && !HasColorIds(desc)) return text->SetText(desc);
    std::string shown(desc);
    ReplaceAll(shown, "\\n", "\n");
    text->SetText(HasColorIds(shown) ? UIUtil::ColorStringReplace(shown) : shown);
}
}  // namespace

void UIUtil::SetText(const Ref<Text>& text, std::string_view desc) { Show(text, desc); }
void UIUtil::SetFormatted(const Ref<Text>& text, std::string_view format, std::initializer_list<FormatArg> values) {
    static std::string filled;
    FormatInto(filled, format, values);
    Show(text, filled);
}
void UIUtil::SetText(const Ref<InputField>& inputField, std::string_view desc) { Show(inputField, desc); }
void UIUtil::SetText(const Ref<InputField>& inputField, int stringID) {
    if (inputField) SetText(inputField, AppString::GetString(stringID));
}

Ref<UILabel> UIUtil::GetButtonLabel(const Ref<Button>& btn) {
    return btn ? btn->object().Get<UILabel>() : Ref<UILabel>();
}

void UIUtil::SetText(const Ref<Text>& text, int stringID) {
    if (text) SetText(text, AppString::GetString(stringID));
}

std::string UIUtil::ColorStringReplace(std::string_view source) {
    constexpr std::string_view opening = "<colorid=#";
    std::string text(source);
    ReplaceAll(text, "</colorid>", "</color>");
    for (size_t at = 0; (at = text.find(opening, at)) != text.npos; at += opening.size()) {
        const char* number = text.data() + at + opening.size();
        int id = 0;
        const char* end = std::from_chars(number, text.data() + text.size(), id).ptr;
        auto* color = *end == '>' ? ColorRegister::GetColorData(id) : nullptr;
        if (color) text.replace(at, size_t(end - text.data()) - at, "<color=#" + color->uiColor().ToString());
    }
    return text;
}

std::string UIUtil::ConvertName(std::string_view name) {
    constexpr size_t blanks[] = {0, 0, 5, 3, 1};
    size_t count = Utf::Count(name);
    if (count >= std::size(blanks)) return std::string(name);
    std::string spread;
    for (size_t at = 0; at < name.size();) {
        if (at) spread.append(blanks[count], ' ');
        Utf::Append(spread, Utf::Next(name, at));
    }
    return spread;
}

void UIUtil::SetSlider(const Ref<Slider>& slider, float rate) {
    if (slider) slider->SetValue(rate);
}

void UIUtil::SetSlider(const Ref<Slider>& slider, float value, float min, float max) {
    if (!slider) return;
    slider->SetRange(min, max);
    slider->SetValue(value);
}

void UIUtil::SetImage(const Ref<Image>& image, const Shared<Sprite>& sprite) {
    if (image) image->SetSprite(sprite);
}

void UIUtil::SetImage(const Ref<Image>& image, std::string_view path, std::string_view name) {
    if (image) image->SetSprite(AssetManager::LoadAssetRes<Sprite>(path, name));
}

void UIUtil::SetImage(const Ref<Image>& image, const Shared<Atlas>& atlas, std::string_view spriteName) {
    if (image) image->SetSprite(atlas ? atlas->Find(spriteName) : Shared<Sprite>());
}

void UIUtil::SetImageWithAtlas(const Ref<Image>& image, std::string_view spriteName) {
    if (auto beside = image ? image->object().Get<AtlasImage>() : nullptr) beside->SetSprite(spriteName);
}

void UIUtil::SetImageWithAtlas(const Ref<Image>& image, const Shared<Atlas>& atlas, std::string_view spriteName) {
    if (auto beside = image ? image->object().Get<AtlasImage>() : nullptr) beside->SetSprite(atlas, spriteName);
}

void UIUtil::SetRawImage(const Ref<RawImage>& image, const Shared<Texture>& texture) {
    if (image && texture) image->SetTexture(texture);
}

Shared<Atlas> UIUtil::GetAtlas(std::string_view atlasName) {
    return AssetManager::LoadAssetRes<Atlas>("UIAtlas", atlasName);
}

void UIUtil::SetColor(const Ref<Graphic>& ui, int colorID) {
    if (ui) ui->SetColor(ColorRegister::GetColor(colorID));
}

void UIUtil::SetColor(const Ref<Graphic>& ui, const Color& color) {
    if (ui) ui->SetColor(color);
}

void UIUtil::DestroyChildren(const Ref<SceneObject>& object) {
    while (object && object->childCount()) DestroyObject(&object->child(0));
}
