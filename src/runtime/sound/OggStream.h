#pragma once
#include <vorbis/vorbisfile.h>

#include <cstdint>
#include <span>
#include <string_view>

#include "runtime/sound/Frame.h"

// Decodes an OGG file that lies in memory.
class OggStream {
public:
    explicit OggStream(std::string_view bytes);  // throws an Error
    OggStream(const OggStream&) = delete;
    OggStream& operator=(const OggStream&) = delete;
    ~OggStream() { ov_clear(&file); }

    int rate() { return int(ov_info(&file, -1)->rate); }
    int channels() { return ov_info(&file, -1)->channels; }
    int64_t frames() { return ov_pcm_total(&file, -1); }

    // Fewer frames than asked for only at the end.
    size_t Read(std::span<Frame> out);
    void Rewind() { ov_pcm_seek(&file, 0); }
    // The whole file as 16-bit samples; returns the frames found.
    int64_t Decode(std::span<int16_t> out);

private:
    static size_t ReadBytes(void* out, size_t size, size_t count, void* self);
    static int Seek(void* self, ogg_int64_t offset, int from);
    static long Tell(void* self) { return static_cast<OggStream*>(self)->at; }

    std::string_view bytes;
    int64_t at = 0;
    OggVorbis_File file{};
};
