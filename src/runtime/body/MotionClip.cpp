/*
 * Reads a clip from its packed file and gives the pose at a moment by blending the two stored
 * frames around it. The constructor checks the head before it takes the frames, and Sample relies
 * on those checks without repeating them.
 */
#include "runtime/body/MotionClip.h"

#include "runtime/body/Bytes.h"

MotionClip::MotionClip(std::string_view file) {
    Bytes bytes(file, "RXC1");
    auto [frameTotal, bones, movingCount, eventCount, isLoop] = bytes.Read<std::array<uint32_t, 5>>();
    frameCount = frameTotal;
    boneCount = bones;
    loops = isLoop;
    length = bytes.Read<float>();
    travel = bytes.Read<Vec3>();
    moving = bytes.Read<uint32_t>(movingCount);
    events = bytes.Read<Event>(eventCount);
    auto isNoBone = [&](uint32_t bone) { return bone >= boneCount; };
    // Sample blends between two frames and divides by the length; the comparison is written so
    // that NaN fails too.
    if (frameCount < 2 || !(length > 0) || boneCount > Mesh::mostBones || std::ranges::any_of(moving, isNoBone))
        throw Error("its head is damaged");
    frames = bytes.Take(frameCount * frameSize());
}

std::optional<float> MotionClip::TimeOf(std::string_view event) const {
    for (const Event& each : events)
        if (std::string_view(each.name, strnlen(each.name, sizeof each.name)) == event) return each.time;
    return {};
}

void MotionClip::Sample(float time, Pose& pose) const {
    float share = std::isfinite(time) ? time / length : 0;
    // With 11 frames over one second, 0.25 s gives frame 2.5, halfway from 2 to 3. At the very end
    // frame is 10, but first stays 9 and between becomes 1, so there is still a next frame to
    // read.
    float frame = (loops ? share - std::floor(share) : std::clamp(share, 0.0f, 1.0f)) * float(frameCount - 1);
    size_t first = std::min(size_t(frame), size_t(frameCount - 2));
    float between = frame - float(first);
    Bytes before(frames.substr(first * frameSize()), ""), after(frames.substr((first + 1) * frameSize()), "");

    pose.count = boneCount;
    pose.moved = 0;
    for (uint32_t bone : moving) {
        pose.places[bone] = glm::mix(before.Read<Vec3>(), after.Read<Vec3>(), between);
        pose.moved |= uint64_t(1) << bone;
    }
    using Packed = glm::vec<4, int16_t>;
    for (size_t bone = 0; bone < boneCount; ++bone) {
        Vec4 turn = glm::normalize(glm::mix(Vec4(before.Read<Packed>()), Vec4(after.Read<Packed>()), between));
        pose.turns[bone] = Quat(turn.w, turn.x, turn.y, turn.z);
    }
}
