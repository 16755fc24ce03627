#pragma once
#include <cmath>
#include <fstream>
#include <iterator>
#include <numbers>
#include <span>
#include <string>

#include "runtime/sound/Mixer.h"

// WAV bytes of a steady tone, as a file would hold them.
inline std::string ToneWav(float seconds, float pitch = 480, float level = 0.5f, int rate = 48000, int channels = 1) {
    std::string data;
    auto add = [&](auto value) { data.append(reinterpret_cast<char*>(&value), sizeof value); };
    for (int i = 0; i < int(seconds * rate); i++)
        for (int c = 0; c < channels; c++)
            add(int16_t(32767 * level * std::sin(2 * std::numbers::pi * pitch * i / rate)));
    std::string samples = std::move(data);
    data = "RIFF";
    add(uint32_t(36 + samples.size()));
    data += "WAVEfmt ";
    add(uint32_t(16)), add(uint16_t(1)), add(uint16_t(channels)), add(uint32_t(rate));
    add(uint32_t(rate * channels * 2)), add(uint16_t(channels * 2)), add(uint16_t(16));
    data += "data";
    add(uint32_t(samples.size()));
    return data + samples;
}

inline std::string ReadFile(const char* path) {
    std::ifstream file(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}

// The loudness of what is heard: the root of the mean square; a full sine wave has 0.707.
inline Frame Loudness(std::span<const Frame> sound) {
    Frame sum;
    for (Frame frame : sound) sum = sum + Frame{frame.left * frame.left, frame.right * frame.right};
    return {std::sqrt(sum.left / sound.size()), std::sqrt(sum.right / sound.size())};
}
inline float Heard(float seconds) { return Loudness(Mixer::Render(seconds)).left; }

// The largest jump from one moment to the next: a click is one far above what the tones need.
inline float Jump(std::span<const Frame> sound) {
    float jump = 0;
    for (size_t i = 1; i < sound.size(); i++) jump = std::max(jump, std::abs(sound[i].left - sound[i - 1].left));
    return jump;
}
