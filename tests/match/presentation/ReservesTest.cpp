#include "match/presentation/players/Reserves.h"

#include "engine/core/Geometry.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/players/FieldCast.h"
#include "match/stadium/StadiumManager.h"
#include "runtime/base/Clock.h"
#include "runtime/body/Rig.h"
#include "runtime/object/Stage.h"
#include "runtime/world/Camera.h"
#include "tests/match/MatchFixture.h"

using namespace Match;

namespace {
// A camera looks into the home side's dugout.
struct ReservesTest : MatchTest {
    void SetUp() override {
        const Exhibition exhibition{.seed = 3};
        const auto data = exhibition.Describe();
        Stage::Create("Cast").Add<FieldCast>();
        ASSERT_TRUE(StadiumManager::LoadStadium(data->setInfo, data->teamMgr.homeTeamTID()));
        game.emplace(exhibition);
        stadium().Initialize();
        dugout = stadium().DugoutOf(true);
        camera = Stage::Create("Camera").Add<Camera>();
        Frames(int(dugout->childCount()) + 1);
    }
    void TearDown() override {
        game.reset();
        Stage::Clear();
        MatchTest::TearDown();
    }
    static StadiumManager& stadium() { return *Instance::gameMgr->stadiumMgr; }
    void Frames(int count) {
        constexpr Vec3 eye{0, 1.7f, 8};
        const Vec3 middle = dugout->child(dugout->childCount() / 2).WorldPosition();
        while (count--) {
            camera->shownPose = {eye, Engine::Yaw(Engine::Heading(middle - eye)), 60};
            Stage::Frame(Clock::step);
        }
    }
    size_t seen() const { return size_t(std::ranges::count_if(dugout->GetAllBelow<Rig>(), &Rig::isShown, Get)); }
    static const Rig& Get(const Ref<Rig>& rig) { return *rig; }

    Ref<SceneObject> dugout;
    Ref<Camera> camera;
};
}  // namespace

TEST_F(ReservesTest, WhoComesIntoTheGameIsNoLongerOnTheBench) {
    EXPECT_EQ(seen(), dugout->childCount());
    Team& team = *Instance::gameMgr->homeTeam;
    Player *starter = team.GetDefender(PlayerPosition::SS), *reserve = team.batters[battingOrderCount];
    ASSERT_TRUE(team.ChangePlayer(starter->cardTID(), reserve->cardTID()));
    Frames(1);
    EXPECT_EQ(seen(), dugout->childCount() - 1);

    stadium().SetDugoutActive(false);  // for a cut that shows them on the field
    Frames(1);
    EXPECT_EQ(seen(), 0u);
}
