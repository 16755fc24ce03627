#include <gmock/gmock.h>

#include "account/mastery/MasteryTables.h"
#include "lobby/profile/UserInfoBoxUI.h"
#include "lobby/profile/boards/UserInfoPlayBoardLeagueUI.h"
#include "protocol/account/Profile.h"
#include "protocol/packets/LookPackets.h"
#include "protocol/packets/ProfilePackets.h"
#include "runtime/driver/Driver.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "tests/protocol/Player.h"
#include "ui/MainUI.h"

OTHER_POPUPS(UserInfoBoxUI)

using testing::HasSubstr;
using testing::Not;
using namespace Net;

namespace {
// The real box, with the service's answers.
struct ProfileBox : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        shown->account.accountID = UserInfo::Inst().accountID();
    }
    void TearDown() override {
        Stage::Clear();
        WithPlayer::TearDown();
    }
    static void Show(std::string_view tab) {
        MainUI::InactiveUI(UI::UserInfoBoxUI);
        UserInfoBoxUI::Open();
        Choose(tab);
    }
    static void Choose(std::string_view toggle) { Driver::FindVisible(toggle)->Get<Toggle>()->SetOn(true); }
    static void Press(std::string_view button) { Driver::FindVisible(button)->Get<Button>()->onClick(); }
    static std::string Texts(std::string_view node) {
        std::string texts;
        for (auto& text : Driver::FindVisible(node)->GetAllBelow<Text>())
            if (text->object().isShown() && !text->ShownText().empty()) texts += text->ShownText() + "|";
        return texts;
    }

    Shared<DashBoardManager>& shown = DataCenter::Inst::dashboardMgr;
};
}  // namespace

TEST_F(ProfileBox, BeginsWithWhoItIs) {
    Show("Mastery");
    EXPECT_TRUE(Driver::FindVisible("MasteryPage"));
    shown->account.accountID = 4711;
    UserInfoBoxUI::Open();
    EXPECT_TRUE(Driver::FindVisible("DetailPage"));
    EXPECT_FALSE(Driver::FindVisible("MasteryPage"));
    EXPECT_FALSE(Driver::FindVisible("Mastery")) << "only the player's own is known";
}

TEST_F(ProfileBox, SaysWhyAnAccountHasNoRank) {
    struct {
        bool isMine, hasClub;
        const char *club, *ladder;
    } cases[] = {{true, false, "No club yet|None|", "You need a club first|Unranked|"},
                 {true, true, "Team overall|87|", "No ranked match this season|Unranked|"},
                 {false, false, "No club yet|None|", "No club yet|Unranked|"},
                 {false, true, "Team overall|87|Lineup|", "No ranked match this season|Unranked|"}};
    shown->account.myClubOverall = 87;
    for (auto& [isMine, hasClub, club, ladder] : cases) {
        shown->account.accountID = isMine ? UserInfo::Inst().accountID() : 4711;
        shown->account.isMyClubCreate = hasClub;
        Show("Player");
        EXPECT_THAT(Texts("ShortRecord"), HasSubstr(Format("{0}Action ladder|{1}Highlight ladder|{1}", club, ladder)));
    }
}

TEST_F(ProfileBox, ShowsASeasonAndALeagueAsFarAsTheyAreKnown) {
    store.Run("INSERT INTO club (account, team, cardMax) VALUES (?, 201901, 100)", shown->account.accountID);
    store.Run(
        "INSERT INTO clubStanding (account, overall, seasonLevel, seasonSeries, round, rank, isPostSeason, win, draw, "
        "lose) VALUES (?, 70, 99, 1, 1, 4, 0, 0, 0, 0)",
        shown->account.accountID);
    Show("Results");
    Choose("ClubResults");
    ASSERT_TRUE(Answered(A_ACCOUNT_PLAYBOARD_MYCLUB::id));
    EXPECT_THAT(Texts("Season"), HasSubstr("No rank yet|Regular season\nRound 1|")) << "of a level without a row";
    Choose("LeagueResults");
    Driver::FindVisible("ResultsPage")
        ->GetBelow<UserInfoPlayBoardLeagueUI>()
        ->Show({.teamTID = 201902, .overall = 81, .leagueSeries = 1, .leagueLevel = 4, .rank = 3, .lose = 4});
    EXPECT_THAT(Texts("ResultsPage"), HasSubstr("81|Coast league|No. 3|4 games"));
}

TEST_F(ProfileBox, HabitsAreThoseAgainstTheChosenOpponent) {
    store.Run("INSERT INTO playPath (account, play, isPitcher, toLeft, toCenter, toRight) VALUES (?, 2, 1, 3, 1, 0)",
              shown->account.accountID);
    Show("Habits");
    EXPECT_FALSE(Driver::FindVisible("Pitching")) << "until the answer is there";
    ASSERT_TRUE(Answered(A_ACCOUNT_PLAYPATTERN_QUICKMATCH::id));
    EXPECT_THAT(Texts("HabitsPage"), Not(HasSubstr("75.00%")));
    Driver::FindVisible("Opponent")->Get<Dropdown>()->SetValue(2);
    EXPECT_THAT(Texts("HabitsPage"), HasSubstr("75.00%|To the left|25.00%|Up the middle|0.00%|"));
    Choose("LeagueHabits");
    Choose("QuickHabits");
    EXPECT_THAT(Texts("HabitsPage"), HasSubstr("Against the computer"));
}

TEST_F(ProfileBox, KeepsNothingOfTheAccountBefore) {
    store.Run("INSERT INTO quickMatchTally (account, opponent, win, draw, lose) VALUES (?, 0, 3, 1, 1)",
              shown->account.accountID);
    store.Run("INSERT INTO account (login, token, name, exp) VALUES ('lee', 'x', 'Lefty', 77)");
    int lefty = int(store.lastId());
    Show("Results");
    ASSERT_TRUE(Answered(A_ACCOUNT_PLAYBOARD_QUICKMATCH::id));
    auto& tally = shown->quickMatchWLD[0];
    EXPECT_EQ(tally.win, 3);

    Net::GProtocol::VisitProfile(lefty);
    ASSERT_TRUE(Answered(A_ACCOUNT_GAMEINFO::id));
    EXPECT_FALSE(MainUI::IsActiveUI(UI::UserInfoBoxUI)) << "the dashboard takes over";
    Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(lefty);
    ASSERT_TRUE(Answered(A_ACCOUNT_PLAYBOARD_QUICKMATCH::id));
    EXPECT_EQ(tally.win, 0);
}

TEST_F(ProfileBox, AsksOnlyForAnEmblemThatIsntWorn) {
    Show("Player");
    auto box = MainUI::GetUI<UserInfoBoxUI>(UI::UserInfoBoxUI);
    box->OnEmblemChange(0);
    box->OnEmblemChange(5);  // would wait behind the first request
    EXPECT_EQ(Code(A_ACCOUNT_EQUIP_EMBLEM::id), Net::ReturnCode::E_EMBLEM_NO_GOT_EMBLEM);
}

TEST_F(ProfileBox, LeafsThroughMoreStepsThanFit) {
    std::string steps;
    for (int step = 1; step <= 4; ++step) steps += Format("{0},MyClub,{0},0,0,0,0,0\n", step);
    UserMasteryStepTBL::Inst().Destroy();
    UserMasteryStepTBL::Inst().LoadText(steps);
    Show("Mastery");
    EXPECT_FALSE(Driver::FindVisible("MasteryPage/Prev")->Get<Button>()->isInteractable());
    Press("MasteryPage/Next");
    DashBoardManager::changed.Raise();
    Frames(1);
    EXPECT_THAT(Texts("MasteryPage/Step0"), HasSubstr("Step 4")) << "an answer turns no page";
    EXPECT_FALSE(Driver::FindVisible("MasteryPage/Step1"));
    EXPECT_FALSE(Driver::FindVisible("MasteryPage/Next")->Get<Button>()->isInteractable());
    Choose("MasteryPage/ChallengeMastery");
    Choose("MasteryPage/ClubMastery");
    EXPECT_THAT(Texts("MasteryPage/Step0"), HasSubstr("Step 1"));
}
