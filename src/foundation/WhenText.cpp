#include "foundation/WhenText.h"

#include "foundation/AppString.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "texts/Saves.h"

std::string WhenText(DateTime moment) {
    const DateTime local = moment.toLocal();
    const int daysAgo = (Clock::Now().date() - local.date()).days();
    if (daysAgo != 0 && daysAgo != 1) return local.Text("yyyy-MM-dd");
    return Format(AppString::GetString(daysAgo ? Texts::yesterdayAt : Texts::todayAt), local.Text("HH:mm"));
}
