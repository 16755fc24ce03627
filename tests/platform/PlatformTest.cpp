/*
 * Plays a person at the platform's windows, who signs in, links accounts, closes banners and earns
 * badges by pressing real buttons. Calls go in through TPSDK or BridgeSDK, and outcomes come back
 * through the callbacks of TPListener, which the fixture notes as short texts in answers. These
 * arrive on later frames, so a test acts first and then calls Answers to run the frames and take
 * what is new. What has to last is looked up in PlatformRecord, which each test keeps in a folder
 * of its own.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <sys/stat.h>

#include "facts/lobby/EventBoardManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/timers/InvokeManager.h"
#include "platform/banners/BannerManager.h"
#include "platform/banners/BannerSystem.h"
#include "platform/bridge/BridgeSDK.h"
#include "platform/local/PlatformRecord.h"
#include "platform/local/PlatformWindowUI.h"
#include "platform/sdk/LogSDK.h"
#include "platform/sdk/TPListener.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"
#include "runtime/ui/InputField.h"
#include "tests/runtime/TemporaryFolder.h"
#include "tests/ui/Shown.h"
#include "ui/MainUI.h"

namespace {
// Grows over all tests of a run, since nothing clears it. It stands outside the fixture because
// the log's listener captures nothing.
std::string logged;

// A player at the platform's windows.
struct PlatformTest : testing::Test {
    TemporaryFolder folder;
    std::vector<std::string> answers;

    void SetUp() override {
        // Comes first, so that whatever is read or written from here on lands in this test's
        // folder.
        Folders::Use(folder.path);
        Log::Listen([](Log::Level, std::string_view text) { logged.append(text).append("\n"); });
        AppString::Initialize();
        MainUI::SettingMessageBoxUI();
        BridgeSDK::InitSDK();
        TPListener::onAgreedTerms = Note("agreed");
        TPListener::onFinishedLogin = Note("in");
        TPListener::onFinishedLogout = Note("out");
        TPListener::onFinishedLoginForLink = Note("link?");
        TPListener::onFailedLogin = [this](std::string code) { answers.push_back("failed " + code); };
    }
    void TearDown() override { Stage::Clear(); }

    Action<> Note(std::string answer) {
        return [this, answer] { answers.push_back(answer); };
    }
    // What the platform has answered since the last time.
    std::vector<std::string> Answers() {
        // A few frames give the platform time to call back. The exchange then empties the list, so
        // no answer is counted twice.
        for (int i = 0; i < 3; ++i) Stage::Frame(0.02);
        return std::exchange(answers, {});
    }
    static Ref<SceneObject> Find(const std::string& name) {
        auto window = MainUI::GetUI(UI::PlatformWindowUI);
        // Null once the window is closed, so Press and SignIn need it open, with the button or
        // field they name.
        return window ? window->object().FindBelow(name) : nullptr;
    }
    static void Press(const std::string& button) { Find(button)->Get<Button>()->Click(); }
    void SignIn(const std::string& who) {
        Find("input_Entry")->Get<InputField>()->SetText(who);
        Press("button_Accept");
    }
    static std::string Player() { return TPSDK::getUser().value_or(TPUser()).platformUID; }
};
using enum EPlatformType;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
}  // namespace

TEST_F(PlatformTest, TermsAreAcceptedOnce) {
    BridgeSDK::InitAgreement();
    EXPECT_THAT(Answers(), IsEmpty());
    Press("button_Accept");
    EXPECT_THAT(Answers(), ElementsAre("agreed"));
    // The consent is remembered: the answer comes without a window to press in.
    BridgeSDK::InitAgreement();
    EXPECT_THAT(Answers(), ElementsAre("agreed"));
}

TEST_F(PlatformTest, RefusedTermsEndTheGame) {
    BridgeSDK::InitAgreement();
    Press("button_Refuse");
    EXPECT_THAT(Answers(), IsEmpty());
    EXPECT_TRUE(Stage::isQuitting());
}

TEST_F(PlatformTest, AGuestIsRememberedAndKeepsTheSecret) {
    // -1 says that there is nobody to sign in again, and no callback follows.
    EXPECT_EQ(TPSDK::Login(EPlatformTypeAuto), -1);
    TPSDK::Login(EPlatformTypeGuest);
    EXPECT_THAT(answers, IsEmpty()) << "never inside the call";
    EXPECT_THAT(Answers(), ElementsAre("in"));
    auto user = TPSDK::getUser();
    ASSERT_TRUE(user);
    EXPECT_EQ(user->providerNumber(), 1);
    EXPECT_GE(user->accessToken.size(), 32u);
    EXPECT_THAT(logged, Not(HasSubstr(user->accessToken)));

    PlatformRecord written = PlatformRecord::Load();
    EXPECT_EQ(written.signedIn, user->platformUID);
    struct stat file {};
    ASSERT_EQ(stat((folder / "platform.json").c_str(), &file), 0);
    // Read and write for the owner alone, since the record says who plays here.
    EXPECT_EQ(file.st_mode & 0777, 0600u);

    TPSDK::Logout();
    EXPECT_THAT(Answers(), ElementsAre("out"));
    // Logging out forgets who is signed in, but not the guest: the automatic login finds nobody,
    // while the next guest login brings back the same player.
    EXPECT_EQ(TPSDK::Login(EPlatformTypeAuto), -1);
    TPSDK::Login(EPlatformTypeGuest);
    EXPECT_THAT(Answers(), ElementsAre("in"));
    EXPECT_EQ(Player(), user->platformUID) << "the same guest";
}

TEST_F(PlatformTest, SigningInNeedsANameAndCanBeCancelled) {
    TPSDK::Login(EPlatformTypeFacebook);
    // Blank space is no name. The window stays open, or there would be no button to refuse with
    // afterwards.
    SignIn("  ");
    EXPECT_THAT(Answers(), IsEmpty());
    Press("button_Refuse");
    EXPECT_THAT(Answers(), ElementsAre("failed -3"));
    TPSDK::Login(EPlatformTypeGameCenter);
    EXPECT_THAT(Answers(), ElementsAre("failed -1")) << "not on this machine";
}

TEST_F(PlatformTest, ALinkedAccountKeepsTheGame) {
    TPSDK::Login(EPlatformTypeGuest);
    // The user is there as soon as Login returns; only the callback waits for a frame.
    std::string first = Player();
    TPSDK::LoginForLink(EPlatformTypeGooglePlus, true);
    SignIn("mira@example.org");
    // With true the call just asks whether the account already belongs to a game, and isLinked
    // tells. With false it makes the link, and the guest keeps his id.
    EXPECT_FALSE(TPSDK::getUser()->isLinked);
    TPSDK::LoginForLink(EPlatformTypeGooglePlus, false);
    EXPECT_THAT(Answers(), ElementsAre("in", "link?", "in"));
    EXPECT_EQ(Player(), first);
    EXPECT_EQ(TPSDK::getUser()->googlePlusEmail, "mira@example.org");

    // Another guest finds that account taken, and may go back or go over to its game.
    TPSDK::Logout();
    TPSDK::Login(EPlatformTypeGuest);
    std::string second = Player();
    EXPECT_NE(second, first);
    TPSDK::LoginForLink(EPlatformTypeGooglePlus, true);
    SignIn("mira@example.org");
    EXPECT_TRUE(TPSDK::getUser()->isLinked);
    // Going back restores the second guest at once and without a callback, so the list below has
    // no entry for it.
    TPSDK::RestoreLogin();
    EXPECT_EQ(Player(), second);
    TPSDK::LoginForLink(EPlatformTypeGooglePlus, true);
    // The capital letter makes no difference: this is still the first player's account.
    SignIn("Mira@example.org");
    // The account was named in the window just before, so this login asks for nothing and goes
    // over to the first game.
    TPSDK::Login(EPlatformTypeGooglePlus);
    EXPECT_THAT(Answers(), ElementsAre("out", "in", "link?", "link?", "in"));
    EXPECT_EQ(Player(), first);
}

TEST_F(PlatformTest, WithoutRoomOnTheDiskNobodyIsSignedIn) {
    EXPECT_EQ(TPSDK::Login(EPlatformTypeAuto), -1);
    std::filesystem::create_directory(folder / "platform.json");  // nothing can take its place
    TPSDK::Login(EPlatformTypeGuest);
    // A login that cannot be written down fails as a whole, with -2, and leaves nobody signed in.
    EXPECT_THAT(Answers(), ElementsAre("failed -2"));
    EXPECT_FALSE(TPSDK::getUser());
}

TEST_F(PlatformTest, TheLogTellsNobodyWhoLinksWhat) {
    TPSDK::Login(EPlatformTypeGuest);
    TPListener::onFinishedLoginForLink = {};
    // Lets the guest's own login pass before BridgeSDK begins to listen.
    Answers();
    BridgeSDK::InitListeners();
    BridgeSDK::LoginForLink(EPlatformTypeGooglePlus, true);
    SignIn("mira@example.org");
    Answers();
    EXPECT_THAT(Shown(), HasSubstr("Link Member card (mira@example.org)"));
    EXPECT_THAT(logged, HasSubstr("[finishedLoginForLink] user.provider : 5"));
    auto user = *TPSDK::getUser();
    // The log may say which provider was used, as above, but not the address, the id or the token.
    for (auto& secret : {user.email, user.platformUID, user.accessToken}) EXPECT_THAT(logged, Not(HasSubstr(secret)));
}

TEST_F(PlatformTest, WhoIsBlockedIsToldWhyAndGetsNoToken) {
    PlatformRecord record;
    auto& player = record.Add({1, "guest"});
    player.blockReason = "Corked bat";
    player.blockStartDate = "May 1";
    player.blockEndDate = "May 9";
    // A player and provider on record are what the automatic login looks for, so it finds this one
    // and meets the block.
    record.signedIn = player.platformUID;
    record.provider = 1;
    record.Save();
    BridgeSDK::InitListeners();
    int code = 0;
    BridgeSDK::Login(EPlatformTypeAuto, Note("in"), [&](int failure) { code = failure; });
    EXPECT_THAT(Answers(), IsEmpty());
    EXPECT_EQ(code, BridgeSDK::LoginBlock);
    EXPECT_THAT(Shown(), HasSubstr("Corked bat\nMay 1 ~ May 9"));
    // The platform still knows who it is, but holds the token back.
    EXPECT_EQ(TPSDK::getUser()->accessToken, "");
}

TEST_F(PlatformTest, EachFailedLoginIsToldAndHeard) {
    BridgeSDK::InitListeners();
    BridgeSDK::Login(EPlatformTypeAuto, {}, [this](int code) { answers.push_back(std::to_string(code)); });
    // The callback handed over once hears each of the failures, not just the first. The code
    // reaches it as a number, while the player reads a text, with the code in it where 201 is
    // concerned.
    for (auto [code, text] : {std::pair{"-3", "cancelled"}, {"-4", "didn't let you in"}, {"201", "sign in (201)"}}) {
        TPListener::Send("didFailedLogin", code);
        EXPECT_THAT(Answers(), ElementsAre(code));
        EXPECT_THAT(Shown(), HasSubstr(text));
    }
    // What is not a number is dropped and does not count as a failure.
    TPListener::Send("didFailedLogin", "seven");
    EXPECT_THAT(Answers(), IsEmpty());
}

TEST_F(PlatformTest, BannersLeadFromOneToTheNextAndOutOfTheGame) {
    DataCenter::Inst::Allocate();
    auto& board = *DataCenter::Inst::eventBoardMgr;
    board.Open();
    TPSDK::ShowBanner("main");
    Answers();
    // A banner with nothing to tell passes on to the next, and after the last one the board
    // closes.
    EXPECT_FALSE(board.isOpen) << "neither main nor the events after it have something to tell";

    board.Open();
    TPSDK::ShowBanner("eventmanual");
    TPListener::Send("didReceivedBannerLink", "nowhere");
    Answers();
    // A link that leads nowhere leaves the banner open, so there is still a window to refuse in.
    EXPECT_TRUE(TPSDK::IsOpenedBanner());
    Press("button_Refuse");
    Answers();
    EXPECT_FALSE(TPSDK::IsOpenedBanner() || board.isOpen || Stage::isQuitting());

    // Closing a banner leaves the game running; it is the word end from the platform that quits
    // it.
    TPListener::Send("didFinishedBanner", "end");
    Answers();
    EXPECT_TRUE(Stage::isQuitting());
}

TEST_F(PlatformTest, AchievementsBelongToWhoEarnedThem) {
    auto board = [] {
        TPSDK::ShowAchievementBoard();
        return Shown();
    };
    TPSDK::Login(EPlatformTypeGuest);
    for (auto code : {"sponsor", "sponsor", "", "unheard of"}) TPSDK::UnlockAchievement(code);
    EXPECT_THAT(Shown(), HasSubstr("Badge earned: Film buff"));
    // A badge counts once, and empty or unknown codes leave no trace in the record.
    EXPECT_THAT(PlatformRecord::Load().players.at(0).achievements, ElementsAre("sponsor"));
    EXPECT_THAT(board(), HasSubstr("1 of 6"));
    for (int score : {1200, 900}) TPSDK::UpdateLeaderboardScore("Home runs", score);
    TPSDK::ShowLeaderBoard();
    // The lower score that came second, 900, has not replaced the 1,200.
    EXPECT_THAT(Shown(), HasSubstr("Home runs\n1,200"));

    TPSDK::Login(EPlatformTypeFacebook);
    SignIn("somebody@else.where");
    EXPECT_THAT(board(), HasSubstr("0 of 6"));
    TPSDK::ShowLeaderBoard();
    // The board lists both players of this machine, and shows the second by the part of the
    // address before the @.
    EXPECT_THAT(Shown(), HasSubstr("Guest\n1 of 6 badges\nsomebody\n0 of 6 badges"));
}

TEST_F(PlatformTest, PushesComeOnlyWhenTheyAreWanted) {
    struct Case {
        bool byDay, atNight;
        int hour;
        bool isTold;
    };
    for (auto [byDay, atNight, hour, isTold] :
         {Case{false, false, 12, false}, {true, false, 12, true}, {true, false, 23, false}, {true, true, 3, true}}) {
        TPSDK::AgreePushNotification(byDay);
        TPSDK::AgreeNightPushNotification(atNight);
        // The clock is driven in UTC but the hours are local, so the difference between the two is
        // taken off: two hours ahead of UTC, 12 o'clock becomes 10. Consent for the day covers 12
        // but not 23, and 3 needs the one for the night too.
        Clock::DriveByFrames(DateTime::Of(2026, 5, 1, hour) - (Clock::Now() - Clock::UtcNow()) + TimeSpan::Of(0, 1, 0));
        // The text differs from case to case, so one shown earlier is not taken for this one.
        std::string message = Format("Play ball {0} {1} {2}", byDay, atNight, hour);
        TPSDK::SendLocalPushNotification(0, message);
        Answers();
        InvokeManager::Inst().Update();
        EXPECT_EQ(Shown().find(message) != std::string::npos, isTold) << message;
    }
}

TEST_F(PlatformTest, ClearedCachesCostNobodyTheirGame) {
    TPSDK::Login(EPlatformTypeGuest);
    std::string guest = Player();
    TPSDK::ClearAllCaches();
    // Clearing signs the guest out but keeps his record, so the next guest login finds the same
    // id.
    EXPECT_EQ(TPSDK::Login(EPlatformTypeAuto), -1);
    TPSDK::Login(EPlatformTypeGuest);
    EXPECT_EQ(Player(), guest);
}

TEST_F(PlatformTest, ARealBuildTellsOnlyThatItHasTheFocus) {
    LogSDK::AddLogSDKComponent(&Stage::Create("another"));
    EXPECT_EQ(Stage::All<LogSDK>().size(), 1u) << "there is one already";
    // False means no longer paused, which the log reports as having the focus.
    Stage::onPaused()(false);
    EXPECT_THAT(logged, AllOf(HasSubstr("[LogSDK] focus : True"), Not(HasSubstr("[Use]"))));
    EXPECT_EQ(TPSDK::ServiceModeOf("Real"), EServiceMode::EServiceModeReal);
    EXPECT_EQ(TPSDK::ServiceModeOf("test"), EServiceMode::EServiceModeAlpha);
}

TEST(BannerListsTest, KeepTheirOrder) {
    auto& strip = BannerManager::Inst();
    strip.Add("first"), strip.Add("second");
    EXPECT_EQ(strip.Get(1)->idx, 1);
    // Positions count from 0, so the count itself is one past the end and finds nothing.
    EXPECT_FALSE(strip.Get(strip.Count()));

    BannerSystem::Set({{"main"}});
    // No list at all is not an empty list: the banners set before stay.
    BannerSystem::Set(std::nullopt);
    EXPECT_THAT(BannerSystem::banners, ElementsAre("main"));
}

TEST(TPUserTest, ReadsWhatThePlatformSends) {
    auto user =
        TPUser::Read(R"({"id": 12, "provider": "4", "isLinked": "0", "isAgreedPush": "1", "isAgreedNightPush": true,
                                 "platformType": "x"})");
    ASSERT_TRUE(user);
    // The id may come as a number and the provider as text; both are converted. A platformType
    // that is no number becomes 0.
    EXPECT_EQ(user->uid, "12");
    EXPECT_EQ(user->providerNumber(), 4);
    EXPECT_TRUE(user->isLinked) << "any text";
    EXPECT_TRUE(user->isAgreedPush);
    EXPECT_FALSE(user->isAgreedNightPush) << "only the texts 1 and true";
    EXPECT_EQ(user->platformType, 0);
    // An empty text, an array, an unfinished object and a bare number are no user, and Read gives
    // none.
    for (auto broken : {"", "[]", "{", "7"}) EXPECT_FALSE(TPUser::Read(broken)) << broken;
}
