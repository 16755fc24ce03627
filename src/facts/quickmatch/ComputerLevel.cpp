#include "facts/quickmatch/ComputerLevel.h"

#include <algorithm>

#include "engine/tables/DefaultCommonTBL.h"
#include "runtime/device/KeyValueStore.h"

namespace QuickMatch {
using Match::GameLevel;
static constexpr const char* key = "QuickMatchLevel";

GameLevel ComputerLevel::Get() {
    auto& store = KeyValueStore::Settings();
    const auto usual = GameLevel(int(DefaultCommonTBL::GetData(DefaultCommonData::Vs_User_Difficulty)));
    const auto kept = GameLevel(store.GetInt(key, +usual));
    return std::ranges::count(choices, kept) ? kept : usual;
}

void ComputerLevel::Set(GameLevel level) { KeyValueStore::Settings().SetInt(key, +level); }
}  // namespace QuickMatch
