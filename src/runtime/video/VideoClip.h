#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "runtime/object/Shared.h"

class AudioClip;
class Texture;

// A moving picture as tools/video makes it: JPEG pictures at an even pace and one sound. It is read in place.
class VideoClip {
public:
    // The bytes must outlive the clip. Throws an Error that says what is wrong with them.
    VideoClip(std::string name, std::string_view file);

    float length() const { return float(frameCount) / frameRate; }
    // Paints a picture onto a texture, which takes the clip's size. Throws when the picture is damaged.
    void Paint(int frame, Texture& target) const;

    std::string name;
    int width = 0, height = 0, frameRate = 0, frameCount = 0;
    Shared<AudioClip> sound;

private:
    std::string_view Part(int index) const;

    std::string_view file;
};

// Assets::Load<VideoClip>("Video/Studio")
void RegisterVideoLoader();
