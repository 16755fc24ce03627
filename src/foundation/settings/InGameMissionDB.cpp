/*
 * Keeps each set's goals under numbered keys in the key-value store, beside a count that says how
 * many to read back. Load and Save move whole sets between that store and dicMissions, while Apply
 * changes memory alone. OverLay changes one goal's count in both places, using the index that Load
 * or Save gave the entry.
 */
#include "foundation/settings/InGameMissionDB.h"

#include "runtime/base/Format.h"
#include "runtime/device/KeyValueStore.h"

namespace {
constexpr int bothSets = -1;

std::vector<int> SetsOf(int part) { return part == bothSets ? std::vector{0, 1} : std::vector{part}; }
std::string CountKey(int set) { return Format("InGameMissionCount_{0}", set); }
// The field comes before the index in the key: set 1, index 3, "tID" gives
// InGameMission_Flag_1_tID_3. A changed pattern would no longer find what is already kept.
std::string EntryKey(int set, int index, std::string_view field) {
    return Format("InGameMission_Flag_{0}_{2}_{1}", set, index, field);
}
}  // namespace

void InGameMissionDB::Load(int part) {
    auto& kept = KeyValueStore::Settings();
    dicMissions.clear();
    for (int set : SetsOf(part)) {
        auto& entries = dicMissions[set];
        for (int i = 0; i < kept.GetInt(CountKey(set)); ++i) {
            auto& entry = entries.emplace_back();
            entry.tID = kept.GetInt(EntryKey(set, i, "tID"));
            entry.count = kept.GetInt(EntryKey(set, i, "value"));
            entry.flag = kept.GetInt(EntryKey(set, i, "flag"));
            entry.index = i;
        }
    }
}

void InGameMissionDB::Save(int part) {
    auto& kept = KeyValueStore::Settings();
    for (int set : SetsOf(part)) {
        if (!dicMissions.contains(set)) continue;
        int written = 0;
        for (auto& entry : dicMissions[set]) {
            // When one set is saved, only entries whose flag names it are written, and they are
            // numbered without gaps. Flags 0, 1, 0 saved as part 0 give the indices 0 and 1 and a
            // count of 2.
            if (part != bothSets && entry.flag != set) continue;
            entry.index = written++;
            kept.SetInt(EntryKey(set, entry.index, "tID"), entry.tID);
            kept.SetInt(EntryKey(set, entry.index, "value"), entry.count);
            kept.SetInt(EntryKey(set, entry.index, "flag"), entry.flag);
            kept.SetInt(EntryKey(set, entry.index, "index"), entry.index);
        }
        kept.SetInt(CountKey(set), written);
    }
}

void InGameMissionDB::Clear(int part) {
    auto& kept = KeyValueStore::Settings();
    for (int set : SetsOf(part)) {
        dicMissions.erase(set);
        for (int i = 0; i < kept.GetInt(CountKey(set)); ++i)
            for (auto field : {"tID", "value", "flag", "index"}) kept.Delete(EntryKey(set, i, field));
        // The count goes last, because the loop above reads it from the store on every turn.
        kept.Delete(CountKey(set));
    }
}

void InGameMissionDB::Apply(const DBRecords& records, int part) {
    if (part == bothSets) return;
    // Replaces the set rather than adding to it. Records of another type are left out.
    auto& entries = dicMissions[part] = {};
    for (auto& record : records)
        if (auto* own = dynamic_cast<const InGameMissionDBData*>(record.get())) entries.push_back(*own);
}

void InGameMissionDB::OverLay(const DBBase& record, int part) {
    auto* own = dynamic_cast<const InGameMissionDBData*>(&record);
    if (!own || !dicMissions.contains(part)) return;
    for (auto& entry : dicMissions[part]) {
        // No break after a match: every entry with this tID takes the count.
        if (entry.tID != own->tID) continue;
        entry.count = own->count;
        KeyValueStore::Settings().SetInt(EntryKey(part, entry.index, "value"), entry.count);
    }
}
