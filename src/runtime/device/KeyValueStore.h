#pragma once
#include <cstdint>
#include <functional>
#include <future>
#include <map>
#include <string>
#include <string_view>
#include <variant>

// Small values under text keys that outlive the game. What is set can be read at once; the file follows within a frame,
// and whenever the game ends or the power fails, it holds the old values or the new ones.
class KeyValueStore {
public:
    explicit KeyValueStore(std::string path);
    KeyValueStore(const KeyValueStore&) = delete;
    ~KeyValueStore() { Flush(); }

    static KeyValueStore& Settings();  // this player's, on this machine

    bool Has(std::string_view key) const { return values.contains(key); }
    // The fallback where there is no such value, or one of another kind.
    int32_t GetInt(std::string_view key, int32_t fallback = 0) const { return Get(key, fallback); }
    float GetFloat(std::string_view key, float fallback = 0) const { return Get(key, fallback); }
    std::string GetText(std::string_view key, std::string fallback = {}) const { return Get(key, std::move(fallback)); }

    void SetInt(std::string_view key, int32_t value) { Set(key, value); }
    void SetFloat(std::string_view key, float value);
    void SetText(std::string_view key, std::string value) { Set(key, std::move(value)); }
    void Delete(std::string_view key);

    void SaveChanges();  // once a frame: without waiting for the disk
    void Flush();        // now, and waits

private:
    using Value = std::variant<int32_t, float, std::string>;

    template <class T>
    T Get(std::string_view key, T fallback) const {
        auto found = values.find(key);
        const T* value = found == values.end() ? nullptr : std::get_if<T>(&found->second);
        return value ? *value : fallback;
    }
    void Set(std::string_view key, Value value);
    void Load();
    void Parse(const std::string& content);
    std::string Print() const;

    std::string path;
    std::map<std::string, Value, std::less<>> values;
    bool changed = false;
    std::future<bool> saving;  // whether the last save went well
};
