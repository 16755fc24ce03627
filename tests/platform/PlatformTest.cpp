#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <sys/stat.h>

#include "foundation/AppString.h"
#include "platform/BridgeSDK.h"
#include "platform/PlatformRecord.h"
#include "platform/PlatformWindowUI.h"
#include "platform/TPListener.h"
#include "platform/TPSDK.h"
#include "runtime/base/Log.h"
#include "runtime/device/Folders.h"
#include "runtime/ui/InputField.h"
#include "tests/runtime/TemporaryFolder.h"
#include "ui/MainUI.h"

namespace {
std::string logged;

// A player at the platform's windows.
struct PlatformTest : testing::Test {
    TemporaryFolder folder;
    std::vector<std::string> answers;

    void SetUp() override {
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
        for (int i = 0; i < 3; ++i) Stage::Frame(0.02);
        return std::exchange(answers, {});
    }
    static Ref<SceneObject> Find(const std::string& name) {
        auto window = MainUI::GetUI(UI::PlatformWindowUI);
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
    EXPECT_EQ(file.st_mode & 0777, 0600u);

    TPSDK::Logout();
    EXPECT_THAT(Answers(), ElementsAre("out"));
    EXPECT_EQ(TPSDK::Login(EPlatformTypeAuto), -1);
    TPSDK::Login(EPlatformTypeGuest);
    EXPECT_THAT(Answers(), ElementsAre("in"));
    EXPECT_EQ(Player(), user->platformUID) << "the same guest";
}

TEST_F(PlatformTest, SigningInNeedsANameAndCanBeCancelled) {
    TPSDK::Login(EPlatformTypeFacebook);
    SignIn("  ");
    EXPECT_THAT(Answers(), IsEmpty());
    Press("button_Refuse");
    EXPECT_THAT(Answers(), ElementsAre("failed -3"));
    TPSDK::Login(EPlatformTypeGameCenter);
    EXPECT_THAT(Answers(), ElementsAre("failed -1")) << "not on this machine";
}

TEST_F(PlatformTest, ALinkedAccountKeepsTheGame) {
    TPSDK::Login(EPlatformTypeGuest);
    std::string first = Player();
    TPSDK::LoginForLink(EPlatformTypeGooglePlus, true);
    SignIn("mira@example.org");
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
    TPSDK::RestoreLogin();
    EXPECT_EQ(Player(), second);
    TPSDK::LoginForLink(EPlatformTypeGooglePlus, true);
    SignIn("mira@example.org");
    TPSDK::Login(EPlatformTypeGooglePlus);
    EXPECT_THAT(Answers(), ElementsAre("out", "in", "link?", "link?", "in"));
    EXPECT_EQ(Player(), first);
}

TEST_F(PlatformTest, WithoutRoomOnTheDiskNobodyIsSignedIn) {
    EXPECT_EQ(TPSDK::Login(EPlatformTypeAuto), -1);
    std::filesystem::create_directory(folder / "platform.json");  // nothing can take its place
    TPSDK::Login(EPlatformTypeGuest);
    EXPECT_THAT(Answers(), ElementsAre("failed -2"));
    EXPECT_FALSE(TPSDK::getUser());
}

TEST(TPUserTest, ReadsWhatThePlatformSends) {
    auto user =
        TPUser::Read(R"({"id": 12, "provider": "4", "isLinked": "0", "isAgreedPush": "1", "isAgreedNightPush": true,
                                 "platformType": "x"})");
    ASSERT_TRUE(user);
    EXPECT_EQ(user->uid, "12");
    EXPECT_EQ(user->providerNumber(), 4);
    EXPECT_TRUE(user->isLinked) << "any text";
    EXPECT_TRUE(user->isAgreedPush);
    EXPECT_FALSE(user->isAgreedNightPush) << "only the texts 1 and true";
    EXPECT_EQ(user->platformType, 0);
    for (auto broken : {"", "[]", "{", "7"}) EXPECT_FALSE(TPUser::Read(broken)) << broken;
}
