#pragma once
#include <array>
#include <memory>

#include "runtime/object/Shared.h"
#include "runtime/sound/AudioClip.h"
#include "runtime/sound/Frame.h"
#include "runtime/sound/OggStream.h"

// Hands out a clip frame by frame, from its start.
class ClipReader {
public:
    explicit ClipReader(Shared<AudioClip> clip);

    // False at the end; a looping clip goes on with its first frame.
    bool Next(Frame& frame, bool loop);
    const std::string& name() const { return clip->name; }

private:
    size_t Fill();
    void Rewind();

    Shared<AudioClip> clip;
    std::unique_ptr<OggStream> stream;
    int64_t read = 0;  // frames taken from the clip so far
    std::array<Frame, 256> buffer;
    size_t at = 0, filled = 0;
};
