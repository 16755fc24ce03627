#pragma once
#include <string>

#include "engine/field/FieldShape.h"
#include "presentation/park/ParkLookTBL.h"
#include "runtime/base/Color.h"

class MeshMaker;

// What a ballpark is built from. Angles are degrees from centre field toward first base's side.
struct ParkPlan {
    // The usual park for a stadium without rows. Without a home team the fans are those of the ground's own club.
    explicit ParkPlan(int stadiumTID = 0, int homeTeamTID = 0);

    FieldShape shape;
    std::string name, key;  // the key begins the names of its flags and dugouts
    bool isHomeAtFirst = true;
    int club = 0;  // whose ground it is
    Color wall, trim, seats, grass, clay;
    Color home = Color::Hex(0x1F6B52), homeSecond = Color::Hex(0xF4E4B8);
    Mowing mowing = Mowing::Rings;

    struct Tier {
        float behind, front, back;  // metres behind the wall, height of its first and last row
        float from, to = 180;       // its angles, on both sides of the field
        float depth = 12;
        int rows = 10;

        float BehindAt(float row) const { return behind + depth * row / float(rows); }
        float HeightAt(float row) const { return glm::mix(front, back, row / float(rows)); }
        float RowAt(float metresBehind) const { return (metresBehind - behind) / depth * float(rows); }
        bool Reaches(float angle) const { return std::abs(angle) > from && std::abs(angle) < to; }
    };
    static constexpr float battersEye =
        6;  // nobody sits behind the pitcher's arm: there is a lawn, up to the big screen
    static constexpr Vec2 screenSize{32, 15};
    static constexpr float screenBehind = 17, screenFoot = 11;
    // Where the fence is near, all of centre field is lower, so that a batter's camera still sees the park's name above
    // the screen.
    float centreLowered() const;
    float lawnHeight() const { return 9.5f - centreLowered(); }
    Vec3 screenMiddle() const { return shape.AtWall(0, screenBehind, screenFoot + screenSize.y / 2 - centreLowered()); }
    static constexpr float aisleEvery = 9, aisleWidth = 1.2f;  // degrees, metres

    // Behind home plate a degree is few metres, and nobody wants to look at an aisle.
    static bool HasAisle(float angle) {
        return std::abs(angle) < 180 && std::fmod(angle, aisleEvery * (std::abs(angle) > 72 ? 2 : 1)) == 0;
    }

    static constexpr float dugoutFrom = 87, dugoutTo = 111;
    // Behind home plate the wall is low, and a net keeps the balls from the best seats: there the cameras look.
    static constexpr float boxesFrom = 117, backstopHeight = 1.05f;
    Tier lower{3, 4.2f, 9, battersEye, boxesFrom}, boxes{0.7f, 0.75f, 9, boxesFrom, 180, 14.3f, 14};
    Tier upper{15, 11, 16.5f, 9};
    static constexpr float backWall = 1.8f;  // above the last row
    static constexpr int bestRows = 6;       // of the boxes: the cameras see them well, so each seat is there
    // Of what keeps the ball in the field, as high as one can't see through it.
    static float WallHeightAt(float angle) {
        return std::abs(angle) > boxesFrom ? backstopHeight : FieldShape::wallHeight;
    }

    static constexpr Color concrete = Color::Hex(0x16273A);

    // A band around the field, from a low line to a high one, each given as (behind the wall, height). It faces the
    // field and the sky.
    void Ring(MeshMaker& maker, Vec2 low, Vec2 high, float from = -180, float to = 180) const;
    // The same from that angle to the other, on both sides of the field.
    void BothSides(MeshMaker& maker, Vec2 low, Vec2 high, float from, float to = 180) const;
    // Where something stands that faces the field: its x runs along the wall, its z away from the field.
    Mat4 Standing(float angle, float behind = 0, float height = 0) const;
};
