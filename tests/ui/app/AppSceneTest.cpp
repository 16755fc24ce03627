/*
 * Loads small scenes from a temporary folder and follows what AppScene reports before and after
 * the frame in which the change happens. Load only asks for a scene; the stage must run a frame
 * before it is there. The observer notes each pair of scene types, and the scene registers itself
 * with AppScene once it starts.
 */
#include "ui/app/AppScene.h"

#include <gtest/gtest.h>

#include "runtime/asset/Assets.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "tests/runtime/asset/TempFolder.h"

namespace {
class Lobby : public Component, public IScene {
public:
    bool OnBack() override { return true; }

protected:
    void OnStarted() override { AppScene::Push(this); }
    FIELDS(Component)
};
COMPONENT(Lobby)

struct AppSceneTest : testing::Test {
    TempFolder folder;
    std::vector<std::pair<int, int>> heard;

    AppSceneTest() {
        folder.Write("templates/scenes/MyClubScene.xml", "<Lobby/>");
        folder.Write("templates/scenes/ChallengeScene.xml", "<Node/>");
        Assets::Mount(folder.path);
        auto& subject = SceneChangeSubject::Inst();
        subject.AddObserver([&] { heard.emplace_back(subject.mainSceneType(), subject.subSceneType()); });
    }
    ~AppSceneTest() override {
        // The subject outlives the fixture and the observer refers to its members, so it must go
        // first.
        SceneChangeSubject::Inst().ClearObservers();
        Stage::Clear();
    }
};
}  // namespace

// One story, since the scene controller lives as long as the program.
TEST_F(AppSceneTest, LeadsToTheSceneAndThePlaceInIt) {
    // A stopped clock shows that loading sets the time scale back to 1.
    Clock::SetTimeScale(0);
    AppScene::Load(SceneType::MyClubScene, 4);
    AppScene::Load(SceneType::ChallengeScene);  // one is on its way
    // The first Load tells observers twice, with {0, 6} and then {6, 4}. The second adds nothing.
    EXPECT_EQ(heard, (std::vector<std::pair<int, int>>{{0, 6}, {6, 4}}));
    EXPECT_FALSE(AppScene::scene());
    Stage::Frame(0.02);
    EXPECT_EQ(Stage::SceneName(), "MyClubScene");
    ASSERT_TRUE(AppScene::scene<Lobby>());
    EXPECT_EQ(AppScene::subSceneType(), 4);
    EXPECT_EQ(AppScene::SubTab(), 0);
    EXPECT_EQ(Clock::TimeScale(), 1);

    auto before = AppScene::scene();
    AppScene::Load(SceneType::MyClubScene);
    Stage::Frame(0.02);
    EXPECT_EQ(AppScene::scene(), before) << "it is there already";
    // With true a load is accepted even while another is pending or the same scene is open, so the
    // old Lobby is destroyed and a new one made.
    AppScene::Load(SceneType::ChallengeScene, true);
    AppScene::Load(SceneType::MyClubScene, 5, 2, true);
    Stage::Frame(0.02);
    EXPECT_FALSE(before);
    EXPECT_TRUE(AppScene::scene<Lobby>()) << "the last one holds";
    EXPECT_EQ(AppScene::SubTab(), 2);
}
