/*
 * Keeps an integer and a float in the key-value store, each under a key that genkey makes from
 * uniqueKey. Load, Save and Clear go to the store, and Apply replaces the data in memory.
 */
#include "foundation/settings/TestDB.h"

#include "runtime/device/KeyValueStore.h"

TestDB::TestDB(std::string uniqueKey, GenerateKeyHandler genkey)
    : genkey(std::move(genkey)), uniqueKey(std::move(uniqueKey)) {
    // Keys are set here so that Save and Clear work before any Load. The plain names mean the
    // parameters, already moved from.
    data.testValue_I.key = this->genkey(this->uniqueKey, "index");
    data.testValue_F.key = this->genkey(this->uniqueKey, "value");
}

void TestDB::Load(int) {
    auto& kept = KeyValueStore::Settings();
    std::string index = genkey(uniqueKey, "index"), value = genkey(uniqueKey, "value");
    data.testValue_I.Set(index, kept.GetInt(index));
    data.testValue_F.Set(value, kept.GetFloat(value));
}

void TestDB::Save(int) {
    KeyValueStore::Settings().SetInt(data.testValue_I.key, data.testValue_I.value);
    KeyValueStore::Settings().SetFloat(data.testValue_F.key, data.testValue_F.value);
}

void TestDB::Clear(int) {
    KeyValueStore::Settings().Delete(data.testValue_I.key);
    KeyValueStore::Settings().Delete(data.testValue_F.key);
}

void TestDB::Apply(const DBBase& record, int) {
    if (auto* own = dynamic_cast<const TestDBData*>(&record)) data = *own;
}
