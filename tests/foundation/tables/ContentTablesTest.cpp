/*
 * Checks the game's tables against the files they are read from. The first test needs no loaded
 * tables: it takes the known tables one by one and compares the header line of each file with the
 * fields that read it. The fixture then loads tables and texts for real and checks the entries
 * used at the start, and that they go and come back together.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "foundation/AppString.h"
#include "foundation/tables/AppTables.h"
#include "foundation/tables/ContentsColorTBL.h"
#include "foundation/tables/GlobalDefineTBL.h"
#include "foundation/tables/PowerSavingModeTBL.h"
#include "foundation/tables/TableRegister.h"
#include "foundation/tables/UserSkinListTBL.h"
#include "runtime/base/Error.h"
#include "texts/AppStringTBL.h"
#include "texts/String.h"
#include "texts/UIString.h"

TEST(ContentTables, ColumnsAreNamedAsTheFieldsThatReadThem) {
    int checked = 0;
    for (ITable* table : TableRegister::Known()) {
        auto rows = dynamic_cast<TableRows*>(table);
        // Known tables of another kind have no such header to check.
        if (!rows) continue;
        std::ifstream written;
        // The first folder that has the file wins. A table whose file is in none of them is passed
        // over.
        for (std::string folder : {"content", "build/made/league", "build/made/players"})
            if (!written.is_open()) written.open(folder + "/tables/" + rows->file() + ".csv");
        std::string names;
        if (!std::getline(written, names)) continue;
        int version = 0;
        if (names.starts_with("Ver.")) {
            // "Ver.3" gives 3, the number after the four characters. The column names are then in
            // the next line.
            version = std::stoi(names.substr(4));
            std::getline(written, names);
        }
        ++checked;
        try {
            rows->CheckHeader(names, version);
        } catch (const Error& error) {
            // Reports and goes on, so one run names every table that does not fit.
            ADD_FAILURE() << error.what();
        }
    }
    // Without this the test would pass if no file was found at all.
    EXPECT_GT(checked, 10);
}

class LoadedTables : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(AppTables::Initialize());
        ASSERT_TRUE(AppString::Initialize());
    }
    void TearDown() override { AppTables::Destroy(); }
};

TEST_F(LoadedTables, HoldWhatTheGameStartsWith) {
    EXPECT_FALSE(AppTables::Initialize()) << "they are loaded";
    EXPECT_GT(PowerSavingModeTBL::GetSec(GlobalDefineTBL::GetData(GlobalDefine::PowerSavingmodeDefaultTime)), 0);
    EXPECT_FALSE(ContentsColorTBL::GetDicData(UserSkinListTBL::GetDefaultData()->colorSkinTID).empty());
    for (int id : {Texts::notice, Texts::ok, Texts::contact, Texts::options, 20001})
        EXPECT_NE(AppString::GetString(id), "") << id;

    AppTables::Destroy();
    EXPECT_FALSE(AppTables::isValid());
    // The texts go with the tables. Initializing the tables alone brings them back, without
    // another call to AppString.
    EXPECT_EQ(AppString::GetString(Texts::options), "");
    EXPECT_TRUE(AppTables::Initialize());
    EXPECT_EQ(AppString::GetString(Texts::options), "Options");
}
