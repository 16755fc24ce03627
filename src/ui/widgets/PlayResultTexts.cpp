#include "ui/widgets/PlayResultTexts.h"

#include "cards/records/RecordUtility.h"
#include "cards/utility/TextUtility.h"

namespace Unit {
using enum Match::GameSituationType;
using Manage::Utility::GetString;

std::string Utility::GetResultShortString(Match::GameSituationType res) {
    return Manage::Record::Utility::GetSituationName(res);
}

std::string Utility::GetResultFromSituationType(Match::GameSituationType res) {
    switch (res) {
        case SF: return GetString(900356);
        case SAC: return GetString(900357);
        case GO: return GetString(900363);
        case AO: return GetString(900364);
        case GDP: return GetString(900365);
        case CHANGE_IN: return GetString(900372);
        case CHANGE_OUT: return GetString(900371);
        default: return GetResultShortString(res);
    }
}

std::string Utility::GetResultFromSituationType(Match::GameSituationType res, int extraValue) {
    std::string name = GetResultFromSituationType(res);
    switch (res) {
        case HR: return extraValue >= 1 && extraValue <= 4 ? GetString(900378 + extraValue) : name;
        case HIT:
        case HIT_2B:
        case HIT_3B:
        case BB:
        case HBP:
        case SF:
        case SAC:
        case GO: return name + " " + (extraValue >= 1 ? Manage::Utility::GetStringFormat(900395, extraValue) : "");
        default: return name;
    }
}
}  // namespace Unit
