#pragma once
#include <string>

class Text;
template <class T>
class Ref;

// What the screens of the player of the day write alike.
namespace Today::Pick {
void SetPoints(const Ref<Text>& label, int points);  // "1,250 pts"
void SetGain(const Ref<Text>& label, int points);    // of one day: "+45 pts"
std::string RateText(float percent);                 // "3.25%"
void SetRank(const Ref<Text>& label, int rank);      // "-" without one
void SetWeek(const Ref<Text>& label, int weekNo);    // "May, week 2"; stays for a week that isn't in the calendar
}  // namespace Today::Pick
