/*
 * Folds new values into a side's lists, so that a list grows only when a card or record type turns
 * up that it doesn't hold yet.
 */
#include "facts/match/TeamKeepData.h"

namespace Match {
namespace {
template <class Entry>
void KeepLatest(std::vector<Entry>& entries, const Entry& latest) {
    for (Entry& entry : entries) {
        // The cardUID isn't compared, so an entry keeps the one it was first added with. Values 1
        // and then 2 for the same card and type leave a single entry with 2.
        if (entry.cardTID != latest.cardTID || entry.recordType != latest.recordType) continue;
        entry.recordValue = latest.recordValue;
        return;
    }
    entries.push_back(latest);
}
}  // namespace

void TeamKeepData::AddRecord(int cardUID, int cardTID, BatterRecord::Type type, int value) {
    KeepLatest(batterRecords, {cardUID, cardTID, +type, value});
}

void TeamKeepData::AddRecord(int cardUID, int cardTID, PitcherRecord::Type type, int value) {
    KeepLatest(pitcherRecords, {cardUID, cardTID, +type, value});
}

void TeamKeepData::AddRecord(int cardTID, StreakRecord::Type type, StreakRecord::Value value) {
    KeepLatest(streakRecords, {cardTID, +type, value});
}

void TeamKeepData::AddPitcherStamina(int cardTID, int value) {
    auto found = std::ranges::find(pitcherStamina, cardTID, &xPlayerValue::cardTID);
    if (found == pitcherStamina.end())
        pitcherStamina.push_back({cardTID, value});
    else
        found->statValue = value;
}
}  // namespace Match
