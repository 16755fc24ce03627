#pragma once
#include "foundation/settings/GameSetting.h"

// Who moves the user's bat. The classic controls have three modes for it, the new ones a switch.
namespace Match::BatAim {
inline bool isNewScheme() {
    return GameSetting::pitcherBatterControlType == GameSetting::PITCHER_BATTER_CONTROL_TYPE::New;
}
inline bool isAutoTracking() {
    return isNewScheme() ? GameSetting::IsPlayOptionAutoTracking : GameSetting::isAutoContact();
}
inline bool isTimingContact() { return !isNewScheme() && GameSetting::isTimingContact(); }
inline bool isByHand() { return !isAutoTracking() && !isTimingContact(); }
inline bool isGuessing() { return isNewScheme() || isByHand(); }  // he places a box before the pitch
}  // namespace Match::BatAim
