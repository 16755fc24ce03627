/*
 * Joins the number of entrants and the number of places in one text; a maximum below 1 means no
 * limit and is put in words instead of a number.
 */
#include "facts/championship/Entrants.h"

#include "cards/utility/TextUtility.h"
#include "texts/ChampionshipOfficials.h"

std::string Championship::EntrantsOf(const Tryout& tryout) {
    using Manage::Utility::GetString, Manage::Utility::GetStringFormat;
    return GetStringFormat(Texts::entrantsOfPlaces, GetStringFormat(Texts::entrants, tryout.memberCount),
                           tryout.maxMemberCount < 1 ? GetString(Texts::openToAll)
                                                     : GetStringFormat(Texts::entrants, tryout.maxMemberCount));
}
