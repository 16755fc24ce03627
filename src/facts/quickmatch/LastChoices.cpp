#include "facts/quickmatch/LastChoices.h"

#include "facts/quickmatch/QuickMatchUtility.h"
#include "runtime/device/KeyValueStore.h"

namespace QuickMatch {
namespace {
constexpr auto lengthKey = "QuickMatchLength", sideKey = "QuickMatchSide", myClubKey = "QuickMatchMyClub",
               opponentKey = "QuickMatchOpponent";

void Apply(TeamSetInfo& side, const char* key) {
    const int kept = KeyValueStore::Settings().GetInt(key);
    if (Utility::GetTeamListTID(kept) > 0) Utility::ChooseTeam(side, kept);
}
}  // namespace

void LastChoices::Keep(const MatchInfo& match) {
    auto& store = KeyValueStore::Settings();
    store.SetInt(lengthKey, match.playtypeTID);
    store.SetInt(opponentKey, match.opTeam.quickTeamTID);
    store.SetInt(sideKey, +match.myTeam.fieldType);
    KeepMyClub(match.myTeam);
}

void LastChoices::KeepMyClub(const TeamSetInfo& mine) {
    KeyValueStore::Settings().SetInt(myClubKey, mine.quickTeamTID);
}

void LastChoices::ApplyMyClub(TeamSetInfo& mine) { Apply(mine, myClubKey); }
void LastChoices::ApplyOpponent(TeamSetInfo& opponent) { Apply(opponent, opponentKey); }

void LastChoices::ApplyLengthAndSide(MatchInfo& match) {
    auto& store = KeyValueStore::Settings();
    match.SetPlayType(store.GetInt(lengthKey, match.playtypeTID));
    match.SetMyField(store.GetInt(sideKey, +match.myTeam.fieldType) == +FieldType::Away ? FieldType::Away
                                                                                        : FieldType::Home);
}
}  // namespace QuickMatch
