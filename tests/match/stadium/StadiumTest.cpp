#include "engine/core/Geometry.h"
#include "facts/match/StadiumTables.h"
#include "foundation/config/Config.h"
#include "foundation/resources/Resource.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/stadium/StadiumDisplay.h"
#include "match/stadium/StadiumManager.h"
#include "presentation/park/Ballpark.h"
#include "runtime/base/Format.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Mesh.h"
#include "runtime/draw/Renderer.h"
#include "runtime/draw/Window.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"
#include "runtime/video/VideoPlayer.h"
#include "runtime/world/Camera.h"
#include "runtime/world/MeshRenderer.h"
#include "runtime/world/World.h"
#include "runtime/world/WorldCanvas.h"
#include "tests/match/MatchFixture.h"

using namespace Match;

// The second club at home, at Gale Point, where the home side sits at third base.
struct StadiumTest : MatchTest {
    void SetUp() override {
        match.emplace(Exhibition{});
        const DataManager& data = *Instance::dataMgr;
        ASSERT_TRUE(StadiumManager::LoadStadium(data.setInfo, data.teamMgr.homeTeamTID()));
    }
    void TearDown() override {
        Resource::CacheManager::Clear();
        match.reset();
        Stage::Clear();
        MatchTest::TearDown();
    }
    Ref<StadiumDisplay> OpenDisplay() {
        stadium.Initialize();
        return UIBase::MakeUI<StadiumDisplay>(stadium.stadiumObject,
                                              UIResc("Stadium", stadium.stadiumData->display.displayPath));
    }
    Ref<SceneObject> Part(std::string_view name) const {
        return stadium.FindStadiumObject(Format("{0}_{1}", stadium.stadiumData->info.szInitial, name));
    }

    std::optional<StatisticalGame> match;
    StadiumManager stadium;
};

TEST_F(StadiumTest, DressesFlagsAndDugoutsWithWhatIsCached) {
    auto visitors = MakeShared<Texture>("visitors", 1, 1);
    Resource::TextureTable().Add("flag_away", visitors);
    Resource::TextureTable().Add("dugout_away", visitors);
    stadium.Initialize();
    auto pictureOf = [&](auto name) {
        return Part(name)->template Get<MeshRenderer>()->Materials()[0]->GetTexture("_MainTex");
    };
    EXPECT_EQ(pictureOf("flag_away_01"), visitors);
    EXPECT_EQ(pictureOf("dugout_away"), visitors);
    EXPECT_TRUE(pictureOf("flag_home_01") && pictureOf("flag_home_01") != visitors) << "it keeps the one it had";
    EXPECT_LT(Part("dugout_home")->Get<MeshRenderer>()->meshes[0]->center.x, -20);

    stadium.SetDugoutActive(false);
    EXPECT_FALSE(Part("dugout_home")->Active() || Part("dugout_away")->Active());
    stadium.Destroy();
    EXPECT_FALSE(stadium.FindStadiumObject("BigScreen"));
}

TEST_F(StadiumTest, FallsBackOnTheUsualStadium) {
    Config::OnProjectType(Config::ProjectType::RLX);
    stadium.devTID = 7;
    stadium.Initialize(true);
    EXPECT_EQ(stadium.stadiumData->TID, 200001);
    EXPECT_FALSE(StadiumManager::LoadStadium({.stadiumTID = 7}, 0));
}

TEST_F(StadiumTest, DrawsTheWallThatIsHit) {
    auto park = Stage::Find("Ballpark")->Get<Ballpark>();
    for (int ground : StadiumTBL::GetUsableStadiumTIDs()) {
        park->Build(ground);
        for (const MeshVertex& corner : park->object().Find("Wall")->Get<MeshRenderer>()->meshes[0]->vertices)
            ASSERT_NEAR(glm::length(Engine::XZ(corner.position)),
                        FieldShape::Of(ground).ToWall(Engine::Heading(corner.position)), 0.01f);
    }
}

TEST_F(StadiumTest, DrawsTheWeatherByItsWeights) {
    std::map<WeatherType, int> days;
    for (int i = 0; i < 2000; ++i) ++days[WeatherSettingTBL::GetRadomData()->weatherType()];
    for (auto& weather : WeatherSettingTBL::GetDatas()) EXPECT_NEAR(days[weather.weatherType()], weather.prob * 20, 80);
}

TEST_F(StadiumTest, TheBigScreenKeepsTheScore) {
    GameInfo& info = Instance::gameInfo();
    info.AddScore(2);
    info.SetInning(3);
    info.SetBallCount(2);
    auto display = OpenDisplay();
    display->OnEnter(GameStateType::Wait);
    EXPECT_EQ(display->rhebUI.r.text_Top->GetText(), "2") << "who comes back reads how it stands";
    display->OnEnter(GameStateType::Ready2Hit);

    auto& innings = display->inningScoreUI.scoreUI;
    EXPECT_EQ(innings[0].text_Top->GetText(), "2");
    EXPECT_EQ(innings[1].text_Bottom->GetText(), "0");
    EXPECT_EQ(innings[2].text_Top->GetText(), "0");
    EXPECT_LT(innings[2].text_Top->GetColor().g, 0.2f) << "the half that is being played is red";
    EXPECT_EQ(innings[2].text_Bottom->GetText() + innings[3].text_Top->GetText(), "");
    EXPECT_EQ(display->rhebUI.r.text_Top->GetText(), "2");
    EXPECT_TRUE(display->countUI.image_Ball[1]->isShown() && !display->countUI.image_Ball[2]->isShown());
    EXPECT_TRUE(display->awayRosterUI.players[0].image_Select->isShown());
    EXPECT_TRUE(display->homeRosterUI.players[9].image_Select->isShown());
    EXPECT_FALSE(display->homeRosterUI.players[0].image_Select->isShown());
    EXPECT_EQ(display->batterUI.text_name->GetText(), Instance::attackTeam().curBatter()->name());

    display->OnEnter(GameStateType::ChangeInning);
    EXPECT_FALSE(display->batterUI.text_name->isShown());
    auto running = std::exchange(Instance::gameMgr, {});
    display->OnEnter(GameStateType::TurnEnd);
    Instance::gameMgr = running;
    EXPECT_FALSE(display->isActive()) << "without a match it goes dark";
}

TEST_F(StadiumTest, TheBigScreenWelcomesForTheHomeClub) {
    auto display = OpenDisplay();
    display->OnEnter(GameStateType::StartWait);
    display->OnUpdate(GameStateType::StartWait);
    EXPECT_FALSE(display->videoUI.root->Active());

    GameCamera::Inst().cameraType = CameraType::GameStart_Wait_S3_Display;
    display->OnUpdate(GameStateType::StartWait);
    GameCamera::Inst().cameraType = CameraType::None;
    EXPECT_TRUE(display->videoUI.root->Active());
    EXPECT_THAT(display->videoUI.videoPlayer->clip->name, testing::HasSubstr("Intro2"));
    for (int i = 0; i < 40; ++i) Stage::Frame(0.1);
    EXPECT_FALSE(display->videoUI.root->Active());
}

TEST_F(StadiumTest, TheBigScreenIsPaintedOnlyWhenItIsSeenAndHasChanged) {
    Window window({.place = {.size = {320, 180}}, .hidden = true});
    Renderer renderer;
    auto display = OpenDisplay();
    display->OnEnter(GameStateType::Ready2Hit);
    SceneObject& eye = Stage::Create("eye");
    eye.Add<Camera>();
    auto paintsAfter = [&](Vec3 lookAt) {
        eye.LookAt(lookAt);
        Screen::Changed();
        World::Draw(renderer, window.size());
        return display->object().Get<WorldCanvas>()->paintCount();
    };
    EXPECT_EQ(paintsAfter({0, 0, -1}), 0);
    EXPECT_EQ(paintsAfter({0, 0, 1}), 1);
    EXPECT_EQ(paintsAfter({0, 0, 1}), 1);
    Instance::gameInfo().AddScore(1);
    display->OnEnter(GameStateType::TurnEnd);
    EXPECT_EQ(paintsAfter({0, 0, 1}), 2);
    EXPECT_TRUE(Screen::Update().vertices.empty()) << "nothing of it is on the window";
}
