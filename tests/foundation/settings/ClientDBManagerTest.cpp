/*
 * Takes one small store through its whole life: defaults, apply, save, load and clear. The manager
 * holds the data in memory, and Save and Load move it to and from the key-value settings in a
 * temporary folder.
 */
#include "foundation/settings/ClientDBManager.h"

#include <gtest/gtest.h>

#include "foundation/settings/TestDB.h"
#include "runtime/device/Folders.h"
#include "runtime/device/KeyValueStore.h"
#include "tests/runtime/TemporaryFolder.h"

TEST(ClientDBManager, KeepsRecordsBetweenRuns) {
    TemporaryFolder folder;
    Folders::Use(folder.path);
    auto& stores = ClientDBManager::Inst();
    auto& test = dynamic_cast<TestDB&>(*stores.GetDB(EClientDB::TestDB));
    // Reads the live data at each call, so the same check serves after every step.
    auto values = [&] { return std::pair(test.data.testValue_I.value, test.data.testValue_F.value); };
    stores.Load(-1);
    EXPECT_EQ(values(), std::pair(0, 0.0f));

    TestDBData record = test.data;
    record.testValue_I.value = 5;
    record.testValue_F.value = 0.5f;
    stores.Apply(EClientDB::TestDB, record, -1);
    stores.Save(-1);
    // Puts defaults over the data in memory without saving, so the 5 and 0.5 below can only come
    // from what was stored.
    stores.Apply(EClientDB::TestDB, TestDBData(), -1);
    stores.Load(EClientDB::TestDB, -1);
    EXPECT_EQ(values(), std::pair(5, 0.5f));
    EXPECT_EQ(KeyValueStore::Settings().GetInt("TestDB_index"), 5);

    stores.Clear(-1);
    stores.Load(-1);
    EXPECT_EQ(values(), std::pair(0, 0.0f));
    EXPECT_FALSE(KeyValueStore::Settings().Has("TestDB_value"));

    // The end marker of the enum has no store: asking for it gives null, and saving it must do no
    // harm.
    EXPECT_EQ(stores.GetDB(EClientDB::total), nullptr);
    stores.Save(EClientDB::total, -1);
}
