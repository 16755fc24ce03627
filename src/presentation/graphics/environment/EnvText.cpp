#include "presentation/graphics/environment/EnvText.h"

#include "runtime/draw/Texture.h"
#include "runtime/object/FieldKinds.h"

namespace Graphics {

std::string_view TakeWord(std::string_view& text) {
    constexpr const char* spaces = " \t\r\n";
    text.remove_prefix(std::min(text.find_first_not_of(spaces), text.size()));
    std::string_view word = text.substr(0, text.find_first_of(spaces));
    text.remove_prefix(word.size());
    text.remove_prefix(std::min(text.find_first_not_of(spaces), text.size()));
    return word;
}

bool TakeValue(int& value, std::string_view& text) { return FieldText::Read(value, TakeWord(text)); }
bool TakeValue(float& value, std::string_view& text) { return FieldText::Read(value, TakeWord(text)); }
bool TakeValue(Color& value, std::string_view& text) { return FieldText::Read(value, TakeWord(text)); }

bool TakeValue(Quat& value, std::string_view& text) {
    Vec3 degrees;
    for (int axis = 0; axis < 3; ++axis)
        if (!TakeValue(degrees[axis], text)) return false;
    value = Quat(glm::radians(degrees));
    return true;
}

bool TakeValue(bool& inactive, std::string_view& text) {
    std::string_view word = TakeWord(text);
    inactive = word == "off";
    return inactive || word == "on";
}

bool TakeValue(Shared<Texture>& value, std::string_view& text) {
    value = Assets::Load<Texture>(TakeWord(text));
    return bool(value);
}

}  // namespace Graphics
