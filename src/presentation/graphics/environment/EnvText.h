#pragma once
#include <string_view>

#include "runtime/base/Color.h"
#include "runtime/object/Shared.h"

class Texture;

// How scenes write the values of their light: one word each, but three for a turn.
namespace Graphics {
std::string_view TakeWord(std::string_view& text);

bool TakeValue(int& value, std::string_view& text);
bool TakeValue(float& value, std::string_view& text);
bool TakeValue(Color& value, std::string_view& text);
bool TakeValue(Quat& value, std::string_view& text);             // degrees around x, y and z
bool TakeValue(bool& inactive, std::string_view& text);          // "on" or "off"
bool TakeValue(Shared<Texture>& value, std::string_view& text);  // its path
}  // namespace Graphics
