#include "runtime/sound/AudioClip.h"

#include "runtime/asset/Assets.h"
#include "runtime/base/Error.h"
#include "runtime/sound/OggStream.h"

namespace {
constexpr float longestDecoded = 3;  // seconds

// With any other a few bytes could unpack to gigabytes.
bool isRate(int rate) { return rate >= 8000 && rate <= 192000; }

template <class T>
T Number(std::string_view bytes, size_t at) {
    T value{};
    if (at + sizeof(T) <= bytes.size()) std::memcpy(&value, bytes.data() + at, sizeof(T));
    return value;
}

std::shared_ptr<void> LoadSound(std::string_view path) {
    std::string wav = std::string(path) + ".wav", ogg = std::string(path) + ".ogg";
    auto bytes = Assets::Find(ogg);
    if (!bytes) bytes = Assets::Read(wav);
    return bytes ? std::make_shared<AudioClip>(std::string(path), *bytes) : nullptr;
}
}  // namespace

AudioClip::AudioClip(std::string name, std::string_view file) : name(std::move(name)) {
    if (file.starts_with("RIFF") && file.substr(std::min<size_t>(8, file.size())).starts_with("WAVE"))
        ReadWav(file);
    else if (file.starts_with("OggS"))
        ReadOgg(file);
    else
        throw Error("it is neither WAV nor OGG");
    if (frames <= 0) throw Error("it holds no sound");
}

void AudioClip::ReadWav(std::string_view file) {
    int bits = 0, kind = 0;
    std::string_view data;
    for (size_t at = 12; at + 8 <= file.size();) {
        auto tag = file.substr(at, 4);
        size_t size = Number<uint32_t>(file, at + 4);
        auto chunk = file.substr(at + 8, size);
        if (tag == "fmt ") {
            kind = Number<uint16_t>(chunk, 0);
            channels = Number<uint16_t>(chunk, 2);
            rate = Number<int32_t>(chunk, 4);
            bits = Number<uint16_t>(chunk, 14);
        } else if (tag == "data") {
            data = chunk;
            if (chunk.size() < size) throw Error("it is cut off");
        }
        at += 8 + size + size % 2;
    }
    if (kind != 1 || bits != 16 || channels < 1 || channels > 2 || !isRate(rate))
        throw Error("only 16-bit sound with one or two channels is read");
    frames = data.size() / 2 / channels;
    pcm = data;
}

void AudioClip::ReadOgg(std::string_view file) {
    OggStream stream(file);
    rate = stream.rate();
    if (!isRate(rate)) throw Error("its rate is wrong");
    channels = stream.channels();
    frames = stream.frames();
    ogg = file;
    if (length() > longestDecoded) return;

    decoded.resize(frames * channels);
    frames = stream.Decode(decoded);
    pcm = {reinterpret_cast<const char*>(decoded.data()), size_t(frames) * channels * 2};
}

void RegisterSoundLoader() { Assets::RegisterLoader(typeid(AudioClip), LoadSound); }
