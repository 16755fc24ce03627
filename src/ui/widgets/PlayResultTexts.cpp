/*
 * Turns the result of a play into words, at three levels that build on each other: a short name, a
 * longer text for some results, and that text with the runs added.
 */
#include "ui/widgets/PlayResultTexts.h"

#include "cards/records/RecordUtility.h"
#include "cards/utility/TextUtility.h"
#include "texts/String.h"

namespace Unit {
using enum Match::GameSituationType;
using Manage::Utility::GetString;

std::string Utility::GetResultShortString(Match::GameSituationType res) {
    return Manage::Record::Utility::GetSituationName(res);
}

std::string Utility::GetResultFromSituationType(Match::GameSituationType res) {
    switch (res) {
        case SF: return GetString(Texts::sacrificeFly);
        case SAC: return GetString(Texts::sacrificeBunt);
        case GO: return GetString(Texts::groundout);
        case AO: return GetString(Texts::flyout);
        case GDP: return GetString(Texts::doublePlay);
        case ROE: return GetString(Texts::reachedOnError);
        case CHANGE_IN: return GetString(Texts::comesIn);
        case CHANGE_OUT: return GetString(Texts::takenOut);
        // HR, HIT, BB and the others without a case keep their short name, also in the overload
        // below, which starts from this text.
        default: return GetResultShortString(res);
    }
}

std::string Utility::GetResultFromSituationType(Match::GameSituationType res, int extraValue) {
    std::string name = GetResultFromSituationType(res);
    switch (res) {
        // The four texts follow playDP in order: 1 takes playDP + 1 and 4 takes playDP + 4. A
        // value outside 1 to 4 keeps the plain name.
        case HR: return extraValue >= 1 && extraValue <= 4 ? GetString(Texts::playDP + extraValue) : name;
        case HIT:
        case HIT_2B:
        case HIT_3B:
        case BB:
        case HBP:
        case SF:
        case SAC:
        case GO:
            return name + " " +
                   (extraValue >= 1 ? Manage::Utility::GetStringFormat(Texts::withRunsBattedIn, extraValue) : "");
        default: return name;
    }
}
}  // namespace Unit
