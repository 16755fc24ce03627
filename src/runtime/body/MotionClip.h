#pragma once
#include <optional>

#include "runtime/body/Pose.h"

// A right-hander's motion, on the spot: Assets::Load<MotionClip>("Player/Motion/swing").
class MotionClip {
public:
    // The frames stay where they are, so `file` must outlive the clip. Throws an Error when it is damaged.
    explicit MotionClip(std::string_view file);

    float length = 0;
    bool loops = false;
    Vec3 travel{0};  // the ground that he covers in one length: whoever plays it carries him

    std::optional<float> TimeOf(std::string_view event) const;  // "release", "contact", "catch" …
    void Sample(float time, Pose& pose) const;                  // beyond its ends a clip loops or stands still

private:
    struct Event {
        char name[12];
        float time;
    };

    size_t frameSize() const { return moving.size() * sizeof(Vec3) + boneCount * 4 * sizeof(int16_t); }

    uint32_t frameCount = 0, boneCount = 0;
    std::vector<uint32_t> moving;
    std::vector<Event> events;
    std::string_view frames;  // evenly over the length: the places of the moving bones, then all turns
};
