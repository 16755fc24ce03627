#pragma once
#include <bitset>
#include <string_view>

#include "runtime/base/Enum.h"

namespace Tavo::Mechanism {
// Switches that force or forbid a kind of play, for trying it out. All are off unless the content has a file of them.
class Option {
public:
    NESTED_ENUM(Flag, None, Always_Dynamic_Catch, Always_Tough_Catch, Always_Safe_Catch, Always_Line_Drive_Catch,
                Disable_Dynamic_Catch, Disable_Tough_Catch, Disable_Safe_Catch, Disable_Line_Drive_Catch,
                Disable_Running_Throw, Disable_Toss, Disable_Rounding, Disable_AI_Steal, Disable_AI_Bunt,
                Disable_AI_Additional_Lead, Disable_WildPitch, Disable_Error_Center_Pitch, Disable_AI_Hold,
                Disable_HitRewind, Simple_Defense_Animation, Disable_RunCatch, Disable_Juggle, Disable_ThrowError,
                Disable_SpecialThrow, Max)

    void Initialize();
    // One flag a line, by name or number, up to the first empty line.
    void LoadData(std::string_view text);
    void SetFlag(Flag flag, bool isOn = true) { flags[+flag] = isOn; }
    bool GetFlag(Flag flag) const { return flags[+flag]; }

private:
    std::bitset<size_t(Flag::Max)> flags;
};
}  // namespace Tavo::Mechanism
