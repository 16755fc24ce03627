#pragma once
#include <optional>

// What the player sees is older than what the game knows: a picture takes its time to be drawn, and his press to be
// read. So a press counts for the moment that the screen showed him. All results are game time.
namespace Seen {
double At(double realTime);  // from one picture to the next it runs on, as the eye has it
double AtTouch();            // that which is being told of, or else now

// For the frame loop and for walks
void PictureShown(double realTime);      // this frame's picture has come onto the screen
inline std::optional<double> touchedAt;  // in real time, while a touch is told of late
}  // namespace Seen
