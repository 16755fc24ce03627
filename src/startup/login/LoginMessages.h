#pragma once
#include <string>

#include "runtime/object/Action.h"
#include "texts/AppStringTBL.h"

// The boxes of the start-up. Whatever can't go on says so, and leads back to the logo.
namespace LoginMessages {
inline constexpr int titleGame = Texts::gameName, titleLogin = Texts::gameNameAtLogin;

void ToLogo();
void Ask(int text, Action<> onOk, Action<> onCancel = {});
void Ask(const std::string& text, int title, Action<> onOk, Action<> onCancel = {});

void Offline();   // the game gets no files
void NoAnswer();  // from the service
void NoRoom();
void StopWith(const std::string& text, int title = titleGame);  // above everything else
void StopWith(int text);
}  // namespace LoginMessages
