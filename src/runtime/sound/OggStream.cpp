#include "runtime/sound/OggStream.h"

#include "runtime/base/Error.h"

OggStream::OggStream(std::string_view bytes) : bytes(bytes) {
    ov_callbacks memory{ReadBytes, Seek, nullptr, Tell};
    if (ov_open_callbacks(this, &file, nullptr, 0, memory) != 0) throw Error("its OGG data is damaged");
    // Each of several sounds would have channels and a rate of its own.
    const char* wrong = ov_streams(&file) != 1 ? "it holds more than one sound"
                        : channels() > 2       ? "it has more than two channels"
                                               : nullptr;
    if (!wrong) return;
    ov_clear(&file);
    throw Error(wrong);
}

size_t OggStream::Read(std::span<Frame> out) {
    size_t done = 0;
    while (done < out.size()) {
        float** samples;
        long got = ov_read_float(&file, &samples, int(out.size() - done), nullptr);
        if (got == OV_HOLE) continue;
        if (got <= 0) break;
        const float *left = samples[0], *right = samples[channels() - 1];
        for (long i = 0; i < got; i++) out[done++] = {left[i], right[i]};
    }
    return done;
}

int64_t OggStream::Decode(std::span<int16_t> out) {
    auto* bytes = reinterpret_cast<char*>(out.data());
    size_t done = 0;
    while (done < out.size_bytes()) {
        long got =
            ov_read(&file, bytes + done, int(std::min<size_t>(out.size_bytes() - done, 1 << 16)), 0, 2, 1, nullptr);
        if (got == OV_HOLE) continue;
        if (got <= 0) break;
        done += got;
    }
    return int64_t(done / 2 / channels());
}

size_t OggStream::ReadBytes(void* out, size_t size, size_t count, void* self) {
    auto& stream = *static_cast<OggStream*>(self);
    count = std::min(count, (stream.bytes.size() - stream.at) / size);
    std::memcpy(out, stream.bytes.data() + stream.at, size * count);
    stream.at += size * count;
    return count;
}

int OggStream::Seek(void* self, ogg_int64_t offset, int from) {
    auto& stream = *static_cast<OggStream*>(self);
    int64_t end = stream.bytes.size();
    int64_t to = offset + (from == SEEK_CUR ? stream.at : from == SEEK_END ? end : 0);
    if (to < 0 || to > end) return -1;
    stream.at = to;
    return 0;
}
