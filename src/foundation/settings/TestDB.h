#pragma once
#include "foundation/settings/IClientDB.h"

struct TestDBData : DBBase {
    IntDB testValue_I;
    FloatDB testValue_F;
};

// The smallest store: two numbers, to try a machine's memory with.
class TestDB : public IClientDB {
public:
    TestDB(std::string uniqueKey, GenerateKeyHandler genkey);

    void Load(int part = -1) override;
    void Save(int part = -1) override;
    void Clear(int part = -1) override;
    void Apply(const DBBase& record, int part = -1) override;  // takes a TestDBData
    void Apply(const DBRecords&, int = -1) override {}
    void OverLay(const DBBase&, int = -1) override {}

    GenerateKeyHandler genkey;
    std::string uniqueKey;
    TestDBData data;
};
