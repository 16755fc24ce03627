/*
 * Checks the season's main screen and what opens from it: the count of paid games, lineups,
 * uniforms and the bracket. Each test starts a season with Begin, changes the store or the
 * client's own data, and reads the screen back. After a change to the store LoadAnew has to
 * follow, since the screen shows what was last loaded.
 */
#include "cards/tables/PlayerTBL.h"
#include "club/lineup/LineupView.h"
#include "club/lineup/MyClubLineupViewBoxUI.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/ladder/UserLineupInfo.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/lobby/Advertising.h"
#include "service/server/Day.h"
#include "tests/club/season/InSeason.h"

struct SeasonHub : InSeason {
    static void Tap(std::string_view path) {
        // A frame of no length runs first, so that the click lands on what the last step has put
        // on the screen.
        Stage::Frame(0);
        Driver::FindVisible(path)->Get<Button>()->onClick();
    }
    bool LoadAnew() {
        MyClub::Season::Reload();
        return Reaches(Place::SeasonMatchMain);
    }
};

TEST_F(SeasonHub, AVideoMakesMoreOfTodaysGamesPay) {
    using namespace Net::GProtocol;
    ASSERT_TRUE(Begin());
    OnSend_R_ADVERTISEMENT_LIST();
    // Sixty paid games of today are entered as used, which is why the hub then shows none left of
    // 60.
    store.Run("INSERT INTO daily SELECT account, 'PaidGame', 0, ?, 60 FROM season", Service::Day::Today());
    ASSERT_TRUE(LoadAnew());
    EXPECT_TRUE(Shows("0/60") && Shows("More games (3/3)"));

    OnSend_R_ADVERTISEMENT_REWARD(1);
    ASSERT_TRUE(Until([] { return Shows("5/65"); }));
    EXPECT_FALSE(Driver::FindVisible("Video"));
    ASSERT_TRUE(OpenQuickGame() && Reaches(Place::SeasonMatchResult));
    // Sixty were used before, so this game is the 61st, and of the 65 the hub shows 65 - 61 = 4
    // left.
    EXPECT_EQ(season().gameCount, 61) << "it has paid";
    EXPECT_EQ(season().maxGameCount(), 65);
    ASSERT_TRUE(LoadAnew());
    EXPECT_TRUE(Shows("4/65"));

    // Once the rows belong to yesterday, neither the used games nor the five from the video count,
    // and the hub is back at 60/60.
    store.Run("UPDATE daily SET day = day - 1");
    ASSERT_TRUE(LoadAnew());
    EXPECT_TRUE(Shows("60/60"));
}

TEST_F(SeasonHub, AnotherClubsLineupDoesNotLeadToHisOwn) {
    ASSERT_TRUE(Begin());
    Tap("Lineup");
    EXPECT_TRUE(Driver::FindVisible("Manage"));
    MyClubLineupViewBoxUI::Close();

    auto& design = PlayerTBL::GetDatas()[1];
    Net::A_VERSUS_USER_LINEUP answer{.accountID = 9, .accountName = "Kim"};
    // The 7 of this card comes again in the lineup entry below, which is how the two belong
    // together.
    answer.cards = {{7, design.cardTID, 1, 0, 3, 2}};
    answer.lineup = {{7, uint8_t(design.mainposition), 0}};
    answer.ladders = {{3, 321, 1, 1}};
    MyClub::ShowLineup(Net::GProtocol::ToLineup(answer), true);
    Stage::Frame(0);
    EXPECT_TRUE(Shows("Kim's lineup") && Shows("321"));
    EXPECT_FALSE(Driver::FindVisible("Manage"));
}

TEST_F(SeasonHub, APatchIsSeenOnAUniform) {
    constexpr int uniform = 101, patch = 122, shirtUID = 9001, patchUID = 9002;
    ASSERT_TRUE(Begin());
    ItemManager::Inst().AddItem(shirtUID, uniform, 1, 0, 0, 0);
    ItemManager::Inst().AddItem(patchUID, patch, 1, 0, 0, 0);
    auto& worn = club().teamOption->equip;
    worn.patch.SetItem(patchUID);
    // The patch stays on in both passes and only the shirt changes: without one the lineup reads
    // 0, with one it reads 122.
    for (auto [shirt, seen] : {std::pair(0, 0), {shirtUID, patch}}) {
        worn.uniform.SetItem(shirt);
        Tap("Lineup");
        EXPECT_EQ(MyClubLineupViewBoxUI::GetSetInfo()->patchTID, seen);
        MyClubLineupViewBoxUI::Close();
    }
}

TEST_F(SeasonHub, TheBracketReadsTheSameOnceItComesFromTheService) {
    constexpr int postSeasonOnly = 7;
    auto bracket = [this] {
        Net::GProtocol::OnSend_R_SEASON_INFO_ROUND();
        EXPECT_TRUE(Reaches(Place::SeasonInfo));
        std::string pages;
        for (auto series : {"WildCard/Series", "Final/Series"}) {
            Tap(series);
            Stage::Frame(1);
            pages += Driver::Dump();
        }
        return pages;
    };
    ASSERT_TRUE(Begin(postSeasonOnly));
    const std::string asPlayed = bracket();
    EXPECT_TRUE(Shows("Now") && Shows("VS"));
    // Without loading anew, both texts would be made from the same data in memory and would be
    // equal whatever the service had kept.
    ASSERT_TRUE(LoadAnew());
    EXPECT_EQ(bracket(), asPlayed);
}
