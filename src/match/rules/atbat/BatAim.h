#pragma once
#include "foundation/settings/GameSetting.h"

// Who moves the user's bat. The classic controls have three modes for it, the new ones a switch.
namespace Match::BatAim {
inline bool nobodyAims = false;  // in a derby he only swings

inline bool isNewScheme() {
    return GameSetting::pitcherBatterControlType == GameSetting::PITCHER_BATTER_CONTROL_TYPE::New;
}
inline bool isAutoTracking() {
    return nobodyAims || (isNewScheme() ? GameSetting::IsPlayOptionAutoTracking : GameSetting::isAutoContact());
}
inline bool isTimingContact() { return !nobodyAims && !isNewScheme() && GameSetting::isTimingContact(); }
inline bool isByHand() { return !isAutoTracking() && !isTimingContact(); }
inline bool isGuessing() { return !nobodyAims && (isNewScheme() || isByHand()); }  // he places a box before the pitch
}  // namespace Match::BatAim
