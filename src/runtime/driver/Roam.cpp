// For walks: `roam 60` touches the game at random for so many seconds, wherever that leads. docs/driver.md.
#include <sstream>

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/driver/CoveredButtons.h"
#include "runtime/driver/Driver.h"
#include "runtime/driver/RandomHands.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Selectable.h"

namespace {
// What no player should ever read: the place of a value that nobody filled in, or a text without its translation.
bool IsUnfinished(std::string_view text) {
    for (size_t at = 0; at + 2 < text.size(); at++) {
        const auto byte = [&](size_t next) { return uint8_t(text[at + next]); };
        if (byte(0) == '{' && std::isdigit(byte(1)) && (byte(2) == '}' || byte(2) == ':')) return true;
        const bool isHangul = byte(0) >= 0xEA && byte(0) <= 0xED && (byte(0) != 0xEA || byte(1) >= 0xB0) &&
                              (byte(0) != 0xED || byte(1) <= 0x9E);
        if (isHangul) return true;
    }
    return false;
}

// Twice in a row: what only passes by is in nobody's way.
void TouchScreen() {
    static std::string seen;
    std::string covered;
    for (auto& button : Stage::All<Selectable>())
        if (button->isShown() && button->Interactable() && covered.empty())
            if (auto cover = WhatCovers(*button))
                covered = cover->Path() + " takes the touches of " + button->object().Path();
    if (!covered.empty() && covered == seen) throw Error(covered);
    seen = covered;
}

void ReadScreen() {
    std::istringstream lines(Driver::Dump());
    for (std::string line; std::getline(lines, line);)
        if (IsUnfinished(line)) throw Error("nobody should read " + line.substr(line.find_first_not_of(' ')));
}

bool RoamAbout(const std::vector<std::string>& words, float waited) {
    constexpr int restless = 5, looks = 50;  // a touch every so many frames, and a look at what there is
    if (Clock::FrameCount() % restless == 0) RandomHands::Act();
    if (Clock::FrameCount() % looks == 0) {
        ReadScreen();
        TouchScreen();
    }
    return waited > std::stof(words.at(0));
}

const bool hasRoamCommand = Driver::AddCommand("roam", RoamAbout);
}  // namespace
