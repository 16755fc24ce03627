#pragma once
#include <array>
#include <span>
#include <vector>

// The habits of a player at bat and on the mound: where balls went, and what became of them.
class UserPlayPattern {
public:
    using Direction = std::array<int, 3>;  // left, centre, right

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

    std::array<Direction, 2> directionHitBall{};  // at bat; off his pitches

private:
    std::vector<LocationHotCold> locationHotCold;
};
