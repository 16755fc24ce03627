#pragma once
#include <array>
#include <cstddef>

// How finely the field is drawn. Where the processor draws, each dot takes its time: when pictures come late the field
// gets fewer of them, and more again as soon as there is time. The interface always has all.
class Sharpness {
public:
    float share() const { return shares[step]; }  // of the screen's dots, each way
    void PictureTook(double seconds);

private:
    static constexpr std::array shares{1.0f, 0.85f, 0.7f, 0.6f, 0.5f};
    static constexpr int leastPatience = 90;

    double Usually() const;
    double WouldTake(size_t other) const;
    void Change(size_t to);

    size_t step = 0;
    std::array<double, 9> took{};  // the last pictures
    int pictures = 0;              // since the last change
    int roomy = 0;                 // pictures on end with time for more dots
    int patience = leastPatience;  // so many of them before it grows finer
    bool wasFiner = false;         // by the last change
};
