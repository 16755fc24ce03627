#pragma once
#include <string>

class InputField;

// The number that keeps strangers out of a room, as players type it.
namespace Championship {
void KeepDigits(InputField& field, const std::string& typed);  // a sign in front goes
bool ReadPin(const std::string& typed,
             int& pin);                    // false unless it has all its digits. 0000 is none: it would lock nothing
std::string ToPin(int pin);                // with its leading zeros
int ReadNumber(const std::string& typed);  // 0 when it is none, or larger than any
}  // namespace Championship
