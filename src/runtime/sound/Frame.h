#pragma once

// One moment of sound.
struct Frame {
    float left = 0, right = 0;

    Frame operator+(Frame o) const { return {left + o.left, right + o.right}; }
    Frame operator-(Frame o) const { return {left - o.left, right - o.right}; }
    Frame operator*(float by) const { return {left * by, right * by}; }
    bool operator==(const Frame&) const = default;
};
