#pragma once
#include <exception>
#include <string>

// An error that a match can't go on from: the player is told, and the game begins again at its login.
namespace AppCrash {
// Reads what the last throw left behind. The same failure shows its box once until the game begins again.
void CrashProcess(const std::exception& error);
std::string ErrorLogBuild(const std::exception& error);
void RestartGame();
}  // namespace AppCrash
