#pragma once
#include <array>
#include <optional>
#include <span>
#include <vector>

// The habits of a player at bat and on the mound: where balls went, and what became of them.
class UserPlayPattern {
public:
    using Ratios = std::array<float, 9>;  // of hits for each part of the zone; -1 where no ball came from

    // Where balls went, and the share of each third of the field.
    struct DirectionHitBall {
        float Left() const { return Share(0); }
        float Center() const { return Share(1); }
        float Right() const { return Share(2); }

        std::array<int, 3> direction{};

    private:
        float Share(size_t third) const;
    };

    // The nine parts of the strike zone, row by row from the top.
    struct LocationHotCold {
        float operator[](int location) const;  // the share of hits; 0 without balls

        bool isPitcher = false;
        bool isLeft = false;                  // the opponent
        std::array<int, 9> total{}, count{};  // balls in play, and those that were no out
    };

    void Reset() { *this = {}; }
    // Makes an empty one when there is none.
    LocationHotCold& GetHotColdData(bool isPitcher, bool isLeft);
    const std::vector<LocationHotCold>& GetHotColdData() const { return locationHotCold; }
    void SetHotColdCount(bool isPitcher, bool isLeft, std::span<const int> totals, std::span<const int> counts);
    void AddHotColdCount(bool isPitcher, bool isLeft, std::span<const int> counts);  // hits only
    void AddHotColdCount(bool isPitcher, bool isLeft, int location, int amount, bool isOut);
    // A ball that a match put in play. Its angle is in degrees, from left to right around the middle.
    void AddHitBall(bool isPitcher, bool isLeft, float angle, int location, bool isOut);

    int BallsInPlay() const;                                                        // off his bat and his pitches
    Ratios GetHotColdRatio(bool isPitcher, std::optional<bool> isLeft = {}) const;  // against one hand, or both

    std::array<DirectionHitBall, 2> directionHitBall{};  // at bat; off his pitches

private:
    std::vector<LocationHotCold> locationHotCold;
};
