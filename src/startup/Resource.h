#pragma once
#include <string>
#include <unordered_map>

#include "startup/AssetManager.h"

class Texture;

// What the match loaded or painted beforehand, by name: shirts are put together out of it.
namespace Resource {
template <class T>
class CacheTable {
public:
    bool Add(const std::string& key, Shared<T> value) { return cached.try_emplace(key, std::move(value)).second; }
    Shared<T> Find(const std::string& key) const {
        auto found = cached.find(key);
        return found == cached.end() ? Shared<T>() : found->second;
    }
    // Loads it when it isn't there yet; what is missing is logged.
    Shared<T> Load(const std::string& key, std::string_view path, std::string_view file) {
        if (auto found = Find(key)) return found;
        auto loaded = AssetManager::LoadAssetRes<T>(path, file);
        if (loaded) Add(key, loaded);
        return loaded;
    }
    void Remove(const std::string& key) { cached.erase(key); }
    void Clear() { cached.clear(); }
    size_t Count() const { return cached.size(); }

private:
    std::unordered_map<std::string, Shared<T>> cached;
};

inline CacheTable<Texture>& TextureTable() {
    static auto* table = new CacheTable<Texture>;
    return *table;
}
}  // namespace Resource
