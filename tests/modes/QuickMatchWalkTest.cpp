#include "runtime/base/Files.h"
#include "tests/Soon.h"
#include "tests/Walk.h"

struct QuickMatchWalk : Walk {
    // Watching extra innings would let the screen fall asleep.
    void KeepAwake() {
        std::string settings = *Files::Read(data / "settings.json");
        const std::string saving = R"("UsePowerSaving": 1)";
        settings.at(settings.find(saving) + saving.size() - 1) = '0';
        Files::Write(data / "settings.json", settings);
    }
    int Kept(const char* sql) { return *Store().Value<int>(sql); }
};

TEST_F(QuickMatchWalk, AMatchIsSetUpPlayedPaidAndKept) {
    ASSERT_TRUE(Play("steps/new-player"));
    KeepAwake();
    ASSERT_TRUE(Play("quickmatch", {}, {{"final score", [&] {
                                             EXPECT_TRUE(Soon([&] {
                                                 return Kept("SELECT count(*) FROM quickMatchGame");
                                             })) << "who ends the game here loses nothing";
                                         }}}));
    EXPECT_EQ(Kept("SELECT count(*) FROM quickMatchGame"), 1);
    const int exp = Kept("SELECT exp FROM account WHERE id = 1");
    EXPECT_GE(exp, 10);
    EXPECT_EQ(Kept("SELECT isHome FROM quickMatchGame"), 0);
    EXPECT_GT(Kept("SELECT sum(total) FROM playCounter"), 6);

    ASSERT_TRUE(Play("quickmatch-again", {},
                     {{"left", [&] { EXPECT_EQ(Kept("SELECT count(*) FROM quickMatchOpen"), 0); }},
                      {"forget", [&] { Store().Run("DELETE FROM quickMatchOpen"); }}}));
    EXPECT_EQ(Kept("SELECT exp FROM account WHERE id = 1"), exp) << "neither match pays";
    EXPECT_EQ(Kept("SELECT count(*) FROM quickMatchGame"), 1);
}

TEST_F(QuickMatchWalk, ARoomCountsDownToItsStart) { EXPECT_TRUE(Play("rooms", "--scene RoomsScene")); }
