#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "cards/MoneyType.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Format.h"

// Texts by their ids, and numbers, money and times as the player reads them.
namespace Manage::Utility {
// In the player's language. An id without a text shows its digits, so that the gap is seen.
std::string GetString(int stringID);
std::string GetString(int stringID, GameSetting::LANGUAGE language);
std::string GetPlayerString(int stringID);  // the name of a player
template <class... Values>
std::string GetStringFormat(int stringID, const Values&... values) {
    return Format(GetString(stringID), values...);
}
std::string GetRandomStringTip();
std::string RemoveRichText(std::string_view text);

std::string GetNumberString(int64_t number);  // 1,234,567
std::string GetMoneyText(int64_t amount);
std::string GetMoneyValue(MoneyType type, int64_t amount);  // "1,500 gems"; empty for other kinds
std::string GetMoneyString(MoneyType type);                 // "Gems"
// Cut, never rounded up: 99.9 % isn't 100 %.
std::string GetPercentString(float ratio, int precision);
std::string GetPercentString(int part, int whole, int precision);

std::string GetPlayerSubYear(int year);  // '17; empty below 1
std::string GetYearName(int year, bool isShort);
std::string ToDateAndTime(const DateTime& date);
std::string GetStringMinuteToHour(int minutes, std::string_view after = "");
std::string ToTimeString(int64_t hours, bool isKorean = false);              // in days from 24 on
std::string ToTimerString(const ExpireTimer& timer, bool isKorean = false);  // in its largest unit
std::string ToExpireTimerString(const ExpireTimer& timer);                   // in its two largest units
std::string ToExpireTimerString_Colon(const ExpireTimer& timer);
std::string ToExpireTimerDigitalString(const ExpireTimer& timer);  // 49:05:09
std::string GetUserConnectState(int loginState, int seconds);      // of a friend, and how long ago
bool IsMidnight(const ExpireTimer& timer);                         // whole days are left
}  // namespace Manage::Utility
