#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

// The base of what a store keeps.
struct DBBase {
    virtual ~DBBase() = default;
};
using DBRecords = std::vector<std::shared_ptr<DBBase>>;

// Makes the key under which a store's value is kept on this machine.
using GenerateKeyHandler = std::function<std::string(const std::string& uniqueKey, const std::string& valueKey)>;

// Records that the game keeps on this machine between runs. The part chooses one group of a store's records, -1 all.
class IClientDB {
public:
    virtual ~IClientDB() = default;
    virtual void Load(int part = -1) = 0;
    virtual void Save(int part = -1) = 0;
    virtual void Clear(int part = -1) = 0;                        // what is kept, not what is in memory
    virtual void Apply(const DBBase& record, int part = -1) = 0;  // into memory
    virtual void Apply(const DBRecords& records, int part = -1) = 0;
    virtual void OverLay(const DBBase& record, int part = -1) = 0;  // into memory and what is kept
};

// One kept value and its key.
template <class T>
struct ValueDB {
    std::string key;
    T value{};

    void Set(std::string newKey, T newValue) {
        key = std::move(newKey);
        value = std::move(newValue);
    }
};
using StringDB = ValueDB<std::string>;
using IntDB = ValueDB<int32_t>;
using FloatDB = ValueDB<float>;
using BoolDB = ValueDB<bool>;
