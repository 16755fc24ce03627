#include "engine/field/CalculateUtility.h"
#include "engine/field/Stadium.h"
#include "engine/field/Utility.h"
#include "engine/tables/StadiumTBL.h"
#include "tests/engine/OnField.h"

namespace Tavo::Mechanism {
using FieldTest = OnField;

TEST_F(FieldTest, EveryStadiumIsClosedAndHasRoomForEverybody) {
    for (auto& stadium : StadiumTBL::GetDatas()) {
        SCOPED_TRACE(stadium.info.name);
        Instance::INFO_CONTAINER().stadiumTID = stadium.TID;
        auto fenceAt = [](float LR) { return CalculateUtility::GetFenceImpactDistance({0, 1, 0}, LR).distance; };
        EXPECT_NEAR(fenceAt(-45), stadium.info.penceL, 0.01f);
        EXPECT_NEAR(fenceAt(0), stadium.info.penceC, 0.01f);
        EXPECT_NEAR(fenceAt(45), stadium.info.penceR, 0.01f);
        for (float angle = -180; angle < 180; angle += 0.75f) {  // also right into every seam
            ASSERT_NEAR(fenceAt(angle), Stadium::shape().ToWall(angle), 0.7f) << angle;
            Vec3 wall = CalculateUtility::AngleToXZNormal(angle) * fenceAt(angle);
            ASSERT_TRUE(Utility::IsFloor(wall * 0.99f)) << angle;
            ASSERT_FALSE(Utility::IsFloor(wall * 1.01f)) << angle;
        }
        for (Vec3 spot : {Utility::GetBaseBackupPos(MBaseType::BaseH), Utility::GetBaseBackupPos(MBaseType::Base1),
                          Utility::GetDugOutPos(true), Utility::GetDugOutPos(false)})
            EXPECT_TRUE(Utility::IsFloor_Sphere(spot));
    }
}

TEST_F(FieldTest, RaysMeetWhatTheyAskFor) {
    using enum GameObjectLayer;
    using enum MeshAttribute;
    constexpr int all = MakeLayer(Floor, InvCollision, VisCollision);
    struct {
        Vec3 from, to;
        int layers;
        MeshAttribute met;
    } cases[] = {
        {{0, 1, 100}, {0, 1, 130}, all, FS_Fence},
        {{0, 9, 100}, {0, 9, 130}, all, HR_HomerunChecker},
        {{0, 9, 100}, {0, 9, 130}, MakeLayer(VisCollision), Max},
        {{0, 1, 130}, {0, 1, 100}, all, Max},  // from behind
        {{0, 1, 0}, {0, 1, -30}, all, HD_Cement},
        {{60, 9, 50}, {120, 9, 50}, all, Max},          // over the wall, but foul
        {{0, 0.1f, 14}, {0, 0.1f, 24}, all, MD_Mound},  // in at the front and out at the back
        {{9, 20, 9}, {9, -20, 9}, all, NN_Normal},
    };
    for (auto& each : cases) {
        auto hit = Stadium::Raycast(each.from, each.to, each.layers);
        EXPECT_EQ(hit ? hit->attribute : Max, each.met) << &each - cases;
        EXPECT_TRUE(!hit || glm::dot(hit->normal, each.to - each.from) < 0) << &each - cases;
    }
    EXPECT_TRUE(Utility::IsFloor({0, 0, 121.7f}));
    EXPECT_FALSE(Utility::IsFloor_Sphere({0, 0, 121.7f}));
    EXPECT_TRUE(IsNear(Utility::CheckFloor({0, 0, 140}).collision, {0, 0, 122}));
    EXPECT_TRUE(Utility::Move_PlayerPos_Check_Outside({0, 0, 121}, {0, 0, 121.7f}));
    EXPECT_FALSE(Utility::Move_PlayerPos_Check_Outside({0, 0, 121.9f}, {0, 0, 121.7f}));
}

TEST_F(FieldTest, AnglesHaveTheirTwoSenses) {
    using namespace CalculateUtility;
    EXPECT_NEAR(GetAngleXZ({0, 0, 1}, {1, 0, 0}), -90, 0.001f);
    EXPECT_NEAR(GetAngle({}, {1, 0, 0}), 90, 0.001f);
    EXPECT_EQ(GetAngleXZ({}, {1, 0, 0}), 0);
    EXPECT_NEAR(Vector2Angle({}, {0, -1}), 270, 0.001f);
    Vec3 from(3, 0, -4), to(-12, 0, 5);
    EXPECT_TRUE(IsNear(Unit(RotateVectorToAngle(from, GetAngleXZ(from, to))), Unit(to)));
    EXPECT_TRUE(IsNear(CalcAdjustXZPosition({10, 0, 0}, 1, 2), {12, 0, -1}));
    EXPECT_TRUE(IsNear(Utility::GetLineCrossPoint({4, 0, 30}, {0, 1, 0}, {0, 0, 60}), {0, 0, 30})) << "up the middle";

    struct {
        float from, to, left, right;
    } turns[] = {{-90, -10, -50, 180}, {-10, -90, 130, -50}, {-170, 20, -75, 105}, {-20, 170, 75, 255},
                 {170, -20, -105, 75}, {20, -170, 105, -75}, {10, 90, 50, -130},   {90, 10, -130, 50}};
    for (auto [start, end, left, right] : turns) {
        EXPECT_TRUE(IsNear(CalcMidRotPosition(true, Yaw(start), Yaw(end)), AngleToXZNormal(left))) << start;
        EXPECT_TRUE(IsNear(CalcMidRotPosition(false, Yaw(start), Yaw(end)), AngleToXZNormal(right))) << start;
    }
    EXPECT_TRUE(IsNear(GetMeetPos({0, 1, 0}, {1, 1, 0}, {0.6f, 1.2f, 0}), {0.6f, 1, 0}));
}

TEST_F(FieldTest, AWalkOffNeedsTheBottomOfTheNinthAndTheLead) {
    InfoContainer& info = Instance::INFO_CONTAINER();
    auto isOver = [&](int inning, InningType half, int home) {
        info.inning = inning;
        info.inningType = half;
        info.awayScore = 3;
        info.homeScore = home;
        return Utility::IsWorkOff(false);
    };
    EXPECT_TRUE(isOver(9, InningType::Bottom, 4));
    EXPECT_FALSE(isOver(9, InningType::Bottom, 3));
    EXPECT_FALSE(isOver(9, InningType::Top, 4));
    EXPECT_FALSE(isOver(8, InningType::Bottom, 4));
}
}  // namespace Tavo::Mechanism
