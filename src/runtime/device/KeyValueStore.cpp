/*
 * Keeps settings in a map and writes them as one JSON file in the background. Setters only change
 * the map and mark it; SaveChanges prints it on the caller's thread and hands the text over, so
 * the writing thread never touches the map. The last save stays in `saving`, so that a store never
 * runs two at once.
 */
#include "runtime/device/KeyValueStore.h"

#include <chrono>
#include <cmath>
#include <cstdlib>
#include <nlohmann/json.hpp>

#include "runtime/base/Error.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"

namespace {
bool Save(const std::string& path, const std::string& content) {
    try {
        Files::Write(path, content);
        return true;
    } catch (const Error& error) {
        Log::Error(std::string("settings are not saved: ") + error.what());
        return false;
    }
}
}  // namespace

// Never deleted, so it can still be used while other things are torn down at exit; the exit
// handler does the last save. The path is fixed at the first call, so Folders::Use has to come
// earlier.
KeyValueStore& KeyValueStore::Settings() {
    static auto* store = [] {
        std::atexit([] { Settings().Flush(); });
        return new KeyValueStore(Folders::Config() + "/settings.json");
    }();
    return *store;
}

KeyValueStore::KeyValueStore(std::string path) : path(std::move(path)) {
    try {
        Load();
    } catch (const Error& error) {
        Log::Error(std::string("settings can't be kept: ") + error.what());
        // With an empty path SaveChanges writes nothing, so a file that couldn't be read isn't
        // overwritten.
        this->path.clear();
    }
}

void KeyValueStore::Load() {
    auto content = Files::Read(path);
    if (!content) return;
    try {
        Parse(*content);
    } catch (const std::exception& error) {
        values.clear();
        std::string aside = Files::KeepAside(path);
        Log::Error("the settings are damaged and start anew; the old ones are kept in " + aside + ": " + error.what());
    }
}

void KeyValueStore::Parse(const std::string& content) {
    auto file = nlohmann::json::parse(content);
    if (!file.is_object()) throw Error("not a list of settings");
    // Whole numbers must fit 32 bits: 3000000000 comes back as -1294967296, which differs, so the
    // file is refused.
    for (auto& [key, value] : file.items()) {
        if (value.is_string())
            values[key] = value.get<std::string>();
        else if (value.is_number_float())
            values[key] = value.get<float>();
        else if (value.is_number_integer() && value == value.get<int32_t>())
            values[key] = value.get<int32_t>();
        else
            throw Error(key + " is neither a number nor a text");
    }
}

std::string KeyValueStore::Print() const {
    nlohmann::json file = nlohmann::json::object();
    for (auto& [key, value] : values) std::visit([&](auto& value) { file[key] = value; }, value);
    return file.dump(2, ' ', false, nlohmann::json::error_handler_t::replace) + "\n";
}

// A NaN would be printed as null, which Parse refuses, and then the whole file would count as
// damaged.
void KeyValueStore::SetFloat(std::string_view key, float value) {
    Set(key, std::isfinite(value) ? value : 0.0f);  // the file has no way to write the others
}

void KeyValueStore::Set(std::string_view key, Value value) {
    auto found = values.find(key);
    if (found != values.end() && found->second == value) return;
    if (found == values.end())
        values.emplace(key, std::move(value));
    else
        found->second = std::move(value);
    changed = true;
}

void KeyValueStore::Delete(std::string_view key) {
    auto found = values.find(key);
    if (found == values.end()) return;
    values.erase(found);
    changed = true;
}

void KeyValueStore::SaveChanges() {
    if (!changed || path.empty()) return;
    // While a save is running `changed` stays set, so a later call tries again. Going on would
    // make the assignment below wait for the old save.
    if (saving.valid() && saving.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return;
    changed = false;
    saving = std::async(std::launch::async, Save, path, Print());
}

void KeyValueStore::Flush() {
    // get() waits for the running save and empties the future, so SaveChanges isn't turned away; a
    // failed save is tried once more.
    if (saving.valid() && !saving.get()) changed = true;
    SaveChanges();
    if (saving.valid()) saving.wait();
}
