/*
 * Keeps loaded assets in one table for each type, so that a second request by the same key needs
 * no loading. CacheManager holds the tables in a tuple, and the functions at the end pick one by
 * its type. Find and Load give out the shared asset itself, which other holders see change; Clone
 * gives a separate one. An entry stays until Remove or Clear.
 */
#pragma once
#include <algorithm>
#include <string>
#include <unordered_map>

#include "foundation/Singleton.h"
#include "foundation/resources/AssetManager.h"
#include "runtime/base/Log.h"
#include "runtime/object/Stage.h"

class AnimationClip;
class Font;
class Material;
class Mesh;
class Shader;
class Texture;

// What the match loaded or painted beforehand, by name: it stays in memory while it is here.
namespace Resource {
template <class T>
class CacheTable {
public:
    // The first value under a key stays: adding another changes nothing and answers false.
    bool Add(const std::string& key, Shared<T> value) { return cached.try_emplace(key, std::move(value)).second; }
    Shared<T> Find(const std::string& key) const {
        auto found = cached.find(key);
        return found == cached.end() ? Shared<T>() : found->second;
    }
    // Loads it when it isn't there yet; what is missing is logged.
    Shared<T> Load(const std::string& key, std::string_view path, std::string_view file) {
        // The key alone decides. Asking for the same key with another path gives what was loaded
        // first.
        if (auto found = Find(key)) return found;
        auto loaded = AssetManager::LoadAssetRes<T>(path, file);
        // A miss isn't remembered, so the next call tries to load again.
        if (loaded) Add(key, loaded);
        return loaded;
    }
    // The file name is the key, without its folder: two files of the same name in different
    // folders would share one entry. Give such files keys of their own.
    Shared<T> Load(std::string_view path, const std::string& file) { return Load(file, path, file); }
    // One's own: a copy, and of a model an object in the scene. None, and logged, when it isn't here.
    auto Clone(const std::string& key) const {
        auto found = Find(key);
        if (!found) Log::Error("[M.RESC][CACHE] resource clone failed! : " + key);
        // A model has to be set up on the Stage, while other types are copied by their
        // constructor. The two branches return different types, which if constexpr allows.
        if constexpr (std::is_same_v<T, Template>)
            return found ? Ref<SceneObject>(&Stage::Clone(found->root())) : nullptr;
        else
            return found ? MakeShared<T>(*found) : Shared<T>();
    }
    void Remove(const std::string& key) { cached.erase(key); }
    void Clear() { cached.clear(); }
    size_t Count() const { return cached.size(); }
    bool ContainsKey(const std::string& key) const { return cached.contains(key); }
    // Walks through the entries, where ContainsKey needs a single lookup.
    bool ContainsValue(const Shared<T>& value) const {
        return std::ranges::any_of(cached, [&](auto& entry) { return entry.second == value; });
    }

private:
    std::unordered_map<std::string, Shared<T>> cached;
};

class CacheManager : public Singleton<CacheManager> {
public:
    template <class T>
    static CacheTable<T>& Table() {
        // Picking by type compiles only while each type stands in the tuple once.
        return std::get<CacheTable<T>>(Inst().tables);
    }
    // The tables are emptied in place, so references from Table stay valid.
    static void Clear() { Inst().tables = {}; }

private:
    std::tuple<CacheTable<Font>, CacheTable<Template>, CacheTable<Shader>, CacheTable<Texture>, CacheTable<Material>,
               CacheTable<AnimationClip>, CacheTable<Mesh>>
        tables;
};

inline auto& FontTable() { return CacheManager::Table<Font>(); }
inline auto& ModelTable() { return CacheManager::Table<Template>(); }
inline auto& MeshTable() { return CacheManager::Table<Mesh>(); }
inline auto& ShaderTable() { return CacheManager::Table<Shader>(); }
inline auto& TextureTable() { return CacheManager::Table<Texture>(); }
inline auto& MaterialTable() { return CacheManager::Table<Material>(); }
inline auto& AnimationTable() { return CacheManager::Table<AnimationClip>(); }
}  // namespace Resource
