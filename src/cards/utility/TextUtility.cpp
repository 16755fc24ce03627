/*
 * Turns ids, amounts and times into the texts that the player reads. Most of these helpers pick a
 * wording by its id and fill it through GetStringFormat, which goes through GetString and so
 * shares its language and its fallback to digits. Several ids are reached by adding an offset to a
 * first one, so the order of those texts matters as much as their content.
 */
#include "cards/utility/TextUtility.h"

#include "foundation/AppString.h"
#include "foundation/tables/StringTipTBL.h"
#include "texts/String.h"
#include "texts/TranslatedString.h"

namespace Manage {
std::string Utility::GetString(int stringID) { return GetString(stringID, GameSetting::Language); }

std::string Utility::GetString(int stringID, GameSetting::LANGUAGE language) {
    auto text = AppString::GetString(stringID, +language);
    return text.empty() ? ToText(stringID) : text;
}

// Names of players follow a language setting of their own, apart from that of the other texts.
std::string Utility::GetPlayerString(int stringID) {
    auto text = AppString::GetPlayerString(stringID, +GameSetting::Name_Language);
    return text.empty() ? ToText(stringID) : text;
}

std::string Utility::GetRandomStringTip() { return StringTipTBL::GetRandomTip(); }

std::string Utility::RemoveRichText(std::string_view text) {
    std::string plain;
    while (!text.empty()) {
        size_t begin = text.find('<'), end = text.find('>', begin);
        // Without a '<', begin is npos and the search for '>' fails too, so this one test ends the
        // loop for plain text and for a tag that is never closed. What is left is then kept as it
        // is. "a<b>c</b>d" becomes "acd".
        if (end == text.npos) break;
        plain += text.substr(0, begin);
        text.remove_prefix(end + 1);
    }
    return plain += text;
}

std::string Utility::GetNumberString(int64_t number) { return Format("{0:n0}", number); }

std::string Utility::GetMoneyText(int64_t amount) { return GetNumberString(amount); }

std::string Utility::GetMoneyValue(MoneyType type, int64_t amount) {
    if (type != MoneyType::Gold && type != MoneyType::Cash && type != MoneyType::Mileage) return "";
    // The wordings are found by adding the type's value to the first id, so they have to stand in
    // the order of MoneyType.
    return GetStringFormat(Texts::soMuchGold + +type, GetMoneyText(amount));
}

std::string Utility::GetMoneyString(MoneyType type) {
    if (type != MoneyType::Gold && type != MoneyType::Cash && type != MoneyType::Mileage) return "";
    return GetString(Texts::gold + +type);
}

std::string Utility::GetPercentString(float ratio, int precision) {
    auto scale = float(std::pow(10, precision));
    // The inner Format builds the pattern: precision 1 gives "{0:F1}%". The number is cut before
    // it is formatted, since the pattern alone would round: 0.9996 becomes 999.6, then 999, and
    // shows 99.9%. The ratio isn't clamped here.
    return Format(Format("{{0:F{0}}}%", precision), std::trunc(scale * ratio * 100) / double(scale));
}

std::string Utility::GetPercentString(int part, int whole, int precision) {
    // A whole of 0 gives 0% instead of a division by zero, and a part beyond the whole stays at
    // 100%. With precision 1, 2 of 3 shows 66.6%.
    float ratio = whole ? std::clamp(float(part) / float(whole), 0.0f, 1.0f) : 0;
    double scale = std::pow(10, precision);
    return Format(Format("{{0:F{0}}}%", precision), std::trunc(scale * ratio * 100) / scale);
}

std::string Utility::GetPlayerSubYear(int year) { return year < 1 ? "" : GetYearName(year, true); }

std::string Utility::GetYearName(int year, bool isShort) {
    // The short form keeps a leading zero: 2005 becomes '05.
    return isShort ? Format("'{0:D2}", year % 100) : Format("'{0}", year);
}

std::string Utility::ToDateAndTime(const DateTime& date) {
    return GetStringFormat(Texts::dateAndHour, date.year(), date.month(), date.day(), date.hour());
}

std::string Utility::GetStringMinuteToHour(int minutes, std::string_view after) {
    // 45 stays in minutes, 90 becomes 1 hour and 30 minutes, and 120 is 2 hours without a minutes
    // part.
    std::string text = minutes < 60   ? GetStringFormat(Texts::minutes, minutes)
                       : minutes % 60 ? GetStringFormat(Texts::hoursAndMinutes, minutes / 60, minutes % 60)
                                      : GetStringFormat(Texts::hoursInKorean, minutes / 60);
    return text += after;
}

std::string Utility::ToTimeString(int64_t hours, bool isKorean) {
    // Hours beyond whole days are dropped: 47 shows 1 day.
    return hours < 24 ? GetStringFormat(isKorean ? Texts::hoursInKorean : Texts::hours, hours)
                      : GetStringFormat(isKorean ? Texts::daysInKorean : Texts::days, hours / 24);
}

std::string Utility::ToTimerString(const ExpireTimer& timer, bool isKorean) {
    // Days, hours, minutes and seconds must have consecutive ids in both sets of wordings, as the
    // smaller units are reached by adding 1 to 3.
    int wording = isKorean ? Texts::daysInKorean : Texts::days;
    if (timer.days()) return GetStringFormat(wording, timer.days());
    if (timer.hours()) return GetStringFormat(wording + 1, timer.hours());
    if (timer.minutes()) return GetStringFormat(wording + 2, timer.minutes());
    return GetStringFormat(wording + 3, timer.seconds());
}

std::string Utility::ToExpireTimerString(const ExpireTimer& timer) {
    // The second unit is shown even when it is 0.
    if (timer.days()) return GetStringFormat(Texts::daysAndHours, timer.days(), timer.hours());
    if (timer.hours()) return GetStringFormat(Texts::hoursAndMinutes, timer.hours(), timer.minutes());
    if (timer.minutes()) return GetStringFormat(Texts::minutesAndSeconds, timer.minutes(), timer.seconds());
    return GetStringFormat(Texts::onlySeconds, timer.seconds());
}

std::string Utility::ToExpireTimerString_Colon(const ExpireTimer& timer) { return ToExpireTimerString(timer); }

std::string Utility::ToExpireTimerDigitalString(const ExpireTimer& timer) {
    // Days are folded into the hours, while minutes and seconds are only the remainders: 2 days
    // and 1 hour show 49 hours.
    return GetStringFormat(Texts::hoursMinutesSeconds, int(timer.totalHours()), timer.minutes(), timer.seconds());
}

std::string Utility::GetUserConnectState(int loginState, int seconds) {
    if (loginState == 2) return GetString(Texts::isPlaying);
    if (loginState != 0) return GetString(Texts::isOnline);
    // So 3600 seconds still read as 59 minutes, and 3601 as an hour.
    TimeSpan since{seconds * TimeSpan::perSecond - 1};  // a full unit has to be over
    if (since.days() >= 30) return GetString(Texts::longAgo);
    if (since.days() > 0) return GetStringFormat(Texts::daysAgo, since.days());
    if (since.hours() > 0) return GetStringFormat(Texts::hoursAgo, since.hours());
    if (since.minutes() > 0) return GetStringFormat(Texts::minutesAgo, since.minutes());
    return GetString(Texts::justLeft);
}

// Fractions of a second are dropped first. A timer with 0 seconds left counts as well.
bool Utility::IsMidnight(const ExpireTimer& timer) { return int64_t(timer.totalSeconds()) % 86400 == 0; }
}  // namespace Manage
