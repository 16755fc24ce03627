#include "runtime/object/FieldKinds.h"

#include "runtime/base/Format.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Theme.h"

namespace {
std::string_view TrimSpaces(std::string_view text) {
    while (text.starts_with(' ')) text.remove_prefix(1);
    while (text.ends_with(' ')) text.remove_suffix(1);
    return text;
}

template <class T>
bool ReadNumber(T& value, std::string_view text) {
    text = TrimSpaces(text);
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    return error == std::errc() && end == text.data() + text.size();
}

// "320 120" or "320, 120".
template <class V>
bool ReadNumbers(V& value, std::string_view text) {
    for (int i = 0; i < V::length(); ++i) {
        text = TrimSpaces(text);
        size_t end = std::min(text.find_first_of(" ,"), text.size());
        if (!ReadNumber(value[i], text.substr(0, end))) return false;
        text.remove_prefix(end);
        if (text.starts_with(',')) text.remove_prefix(1);
    }
    return TrimSpaces(text).empty();
}

template <class V>
std::string ShowNumbers(const V& value) {
    std::string text;
    for (int i = 0; i < V::length(); ++i) text += (i ? " " : "") + FieldText::Show(value[i]);
    return text;
}
}  // namespace

namespace FieldText {
bool Read(bool& value, std::string_view text) {
    value = text == "true";
    return value || text == "false";
}
bool Read(int32_t& value, std::string_view text) { return ReadNumber(value, text); }
bool Read(int64_t& value, std::string_view text) { return ReadNumber(value, text); }
bool Read(float& value, std::string_view text) { return ReadNumber(value, text); }
bool Read(double& value, std::string_view text) { return ReadNumber(value, text); }
bool Read(std::string& value, std::string_view text) {
    value = text;
    return true;
}
bool Read(Vec2& value, std::string_view text) { return ReadNumbers(value, text); }
bool Read(Vec3& value, std::string_view text) { return ReadNumbers(value, text); }
bool Read(Vec4& value, std::string_view text) { return ReadNumbers(value, text); }
bool Read(IntPair& value, std::string_view text) { return ReadNumbers(value, text); }

bool Read(Color& value, std::string_view text) {
    float alpha = 1;
    size_t slash = text.find('/');
    if (slash != text.npos && !ReadNumber(alpha, text.substr(slash + 1))) return false;
    text = text.substr(0, slash);
    auto color = text.starts_with('#') ? Color::Parse(text) : Theme::FindColor(text);
    if (color) value = color->WithAlpha(color->a * alpha);
    return color.has_value();
}

template <>
std::string Show(const bool& value) {
    return value ? "true" : "false";
}
template <>
std::string Show(const int32_t& value) {
    return std::to_string(value);
}
template <>
std::string Show(const int64_t& value) {
    return std::to_string(value);
}
template <>
std::string Show(const double& value) {
    return ToText(value);
}
template <>
std::string Show(const float& value) {
    return ToText(value);
}
template <>
std::string Show(const std::string& value) {
    return value;
}
template <>
std::string Show(const Vec2& value) {
    return ShowNumbers(value);
}
template <>
std::string Show(const Vec3& value) {
    return ShowNumbers(value);
}
template <>
std::string Show(const Vec4& value) {
    return ShowNumbers(value);
}
template <>
std::string Show(const IntPair& value) {
    return ShowNumbers(value);
}
template <>
std::string Show(const Color& value) {
    return ShowNumbers(Vec4(value.r, value.g, value.b, value.a));
}
}  // namespace FieldText

SceneObject* FindTemplateRoot(std::string_view path) {
    auto found = Template::Load(path);
    return found ? &found->root() : nullptr;
}
