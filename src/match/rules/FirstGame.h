#pragma once

// A newcomer's first game is there to be liked: it begins gently, and what happens in it is shown. The next one is
// gentle as long as he isn't ahead, but its pitches fly as ever. Both stay close: whoever runs away learns nothing.
namespace Match::FirstGame {
bool isOn();
bool isGentle();   // at bat, until his side has a comfortable lead
bool isEarnest();  // at bat, once it has
bool isFielded();  // the computer fields for him
bool keepsLead();  // meanwhile: what he has built isn't lost while he only watches
}  // namespace Match::FirstGame
