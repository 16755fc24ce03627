#include "facts/championship/Entrants.h"

#include "cards/utility/TextUtility.h"

std::string Championship::EntrantsOf(const Tryout& tryout) {
    constexpr int people = 951094, everybody = 951095, ofSoMany = 951096;
    using Manage::Utility::GetString, Manage::Utility::GetStringFormat;
    return GetStringFormat(
        ofSoMany, GetStringFormat(people, tryout.memberCount),
        tryout.maxMemberCount < 1 ? GetString(everybody) : GetStringFormat(people, tryout.maxMemberCount));
}
