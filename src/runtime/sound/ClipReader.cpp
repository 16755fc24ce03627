#include "runtime/sound/ClipReader.h"

ClipReader::ClipReader(Shared<AudioClip> source) : clip(std::move(source)) {
    if (clip->isStreamed()) stream = std::make_unique<OggStream>(clip->ogg);
}

bool ClipReader::Next(Frame& frame, bool loop) {
    if (at == filled) {
        at = 0;
        filled = Fill();
        if (!filled && loop) {
            Rewind();
            filled = Fill();
        }
        if (!filled) return false;
    }
    frame = buffer[at++];
    return true;
}

size_t ClipReader::Fill() {
    if (stream) return stream->Read(buffer);
    size_t count = std::min<int64_t>(buffer.size(), clip->frames - read);
    int channels = clip->channels;
    const char* from = clip->pcm.data() + read * channels * 2;
    for (size_t i = 0; i < count; i++, from += channels * 2) {
        int16_t left, right;
        std::memcpy(&left, from, 2);
        std::memcpy(&right, from + (channels - 1) * 2, 2);
        buffer[i] = {left / 32768.0f, right / 32768.0f};
    }
    read += count;
    return count;
}

void ClipReader::Rewind() {
    read = 0;
    if (stream) stream->Rewind();
}
