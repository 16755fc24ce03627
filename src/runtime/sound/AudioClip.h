#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// A sound file: WAV with 16 bits, or OGG. WAV is played from the bytes as they stand, short OGG is decoded once,
// and long OGG is decoded while it plays.
class AudioClip {
public:
    // The bytes must outlive the clip. Throws an Error that says what is wrong with them.
    AudioClip(std::string name, std::string_view file);

    float length() const { return float(frames) / rate; }
    bool isStreamed() const { return pcm.empty(); }

    std::string name;
    int rate = 0, channels = 0;
    int64_t frames = 0;
    std::string_view pcm;  // 16-bit samples, channels side by side
    std::string_view ogg;

private:
    void ReadWav(std::string_view file);
    void ReadOgg(std::string_view file);

    std::vector<int16_t> decoded;
};

// Assets::Load<AudioClip>("Sound/Game/Hit1")
void RegisterSoundLoader();
