#pragma once

// A newcomer's first game is there to be liked: it begins gently, and what happens in it is shown.
namespace Match::FirstGame {
bool isOn();
bool isGentle();  // until his side has a comfortable lead
}  // namespace Match::FirstGame
