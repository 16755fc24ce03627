/*
 * Plays motion clips on a rig built from the game's own assets and measures where bones end up in
 * the world. The fixture builds the rig for each test and clears the stage afterwards, and its
 * PlaceOf leads from clip to pose to rig to position. The last test feeds damaged data straight to
 * the MotionClip and Skeleton constructors.
 */
#include "runtime/body/MotionClip.h"

#include <gtest/gtest.h>

#include <sstream>

#include "runtime/asset/Assets.h"
#include "runtime/body/Rig.h"
#include "runtime/object/Stage.h"

namespace {
struct Motions : testing::Test {
    Motions() { rig->Build(Assets::Load<Skeleton>("Player/Model/RLX3_PlayerCommon")); }
    ~Motions() override { Stage::Clear(); }

    // Samples the clip into a fresh pose, mirrors it if asked, applies it and then reads the bone.
    // Mirroring has to come before Apply, and each call leaves the rig in the pose it asked for.
    Vec3 PlaceOf(std::string_view bone, const MotionClip& clip, float time, bool isMirrored = false) {
        Pose pose;
        clip.Sample(time, pose);
        if (isMirrored) pose.Mirror(rig->skeleton());
        rig->Apply(pose);
        return rig->object().FindBelow(bone)->WorldPosition();
    }

    // Made before the constructor's body runs, which already needs it to build the skeleton.
    Ref<Rig> rig = Stage::Create("Body").Add<Rig>();
};
}  // namespace

TEST_F(Motions, APitchLeavesTheHandAheadAndALeftHandersIsItsMirrorImage) {
    auto pitch = Assets::Load<MotionClip>("Player/Motion/pitch");
    float release = pitch->TimeOf("release").value();
    Vec3 right = PlaceOf("R_Hand_throw", *pitch, release), left = PlaceOf("L_Hand_throw", *pitch, release, true);
    EXPECT_GT(right.x, 0.1f);
    EXPECT_NEAR(right.y, 1.6f, 0.05f);
    EXPECT_NEAR(right.z, 1.74f, 0.05f);
    // A mirror image differs only in the sign of x.
    EXPECT_LT(glm::distance(left, right * Vec3(-1, 1, 1)), 0.001f);
    // A time past the end holds the last pose.
    EXPECT_EQ(PlaceOf("R_Hand_throw", *pitch, 99), PlaceOf("R_Hand_throw", *pitch, pitch->length));
    // Part of an event's name is not enough to find it.
    EXPECT_FALSE(pitch->TimeOf("rel"));
}

TEST_F(Motions, AllKeepAboveTheGroundAndLoopsHaveNoSeam) {
    std::istringstream list{std::string(Assets::Read("Player/Motion/families.txt").value())};
    int count = 0;
    for (std::string family, name; list >> family >> name; ++count) {
        auto clip = Assets::Load<MotionClip>("Player/Motion/" + name);
        for (auto bone : {"Bip001 L Foot", "Bip001 R Calf", "Bip001 R Hand", "Bip001 Head"}) {
            for (float time = 0; time < clip->length; time += 0.1f) ASSERT_GT(PlaceOf(bone, *clip, time).y, 0) << name;
            float seam = glm::distance(PlaceOf(bone, *clip, clip->length - 0.001f), PlaceOf(bone, *clip, clip->length));
            EXPECT_LT(seam, 0.02f) << name << ", " << bone;
        }
    }
    // Without this a list that came out empty would pass without testing anything.
    EXPECT_GT(count, 100);
}

TEST_F(Motions, DamagedFilesAreRefused) {
    std::string whole(Assets::Read("Player/Motion/idle.motion").value()), manyBones = whole;
    manyBones[8] = 100;
    // One byte missing at the end, one at the start, a changed byte and no data at all must each
    // be noticed.
    for (const std::string& file : {whole.substr(0, whole.size() - 1), whole.substr(1), manyBones, std::string()})
        EXPECT_THROW(MotionClip{file}, Error);
    for (auto text : {"", "0 0 0 0 0 Own parent", "-1 7 0 0 0 No twin", "-1 0 0 0 0 Root\nnonsense\n"})
        EXPECT_THROW(Skeleton{text}, Error) << text;
}
