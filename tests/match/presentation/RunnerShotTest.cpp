#include "match/presentation/camera/RunnerShot.h"

#include <gtest/gtest.h>

#include "engine/field/Utility.h"

namespace Match {
namespace {
TEST(RunnerShotTest, ShowsTheRunnerAndTheBaseOnceHeIsNear) {
    using enum MBaseType;
    constexpr Vec2 picture{240, 140};
    for (MBaseType base : {Base2, Base3, BaseH})
        for (float left : {1.0f, 0.4f, 0.2f, 0.0f}) {
            SCOPED_TRACE(testing::Message() << "base " << +base << ", " << left << " of the way left");
            const Vec3 goal = Engine::Utility::GetBasePos(base);
            const Vec3 runner = glm::mix(goal, Engine::Utility::GetBasePos(MBaseType(+base - 1)), left);
            const Camera::Pose pose = RunnerShot::Of(runner, base, picture);
            const Mat4 toPicture =
                View{.at = pose.at, .turn = pose.turn, .fieldOfView = pose.fieldOfView}.ToScreen(picture.x / picture.y);
            auto isSeen = [&](Vec3 place) { return ReachesBox(toPicture, place, 0); };
            EXPECT_TRUE(isSeen(runner) && isSeen(runner + Vec3(0, 1.9f, 0)));
            EXPECT_EQ(isSeen(goal), left < 0.5f);
        }
}
}  // namespace
}  // namespace Match
