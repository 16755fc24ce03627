#include "runtime/video/VideoClip.h"

#include <turbojpeg.h>

#include "runtime/asset/Assets.h"
#include "runtime/base/Error.h"
#include "runtime/draw/Texture.h"
#include "runtime/sound/AudioClip.h"

namespace {
// The head of the file; then the place of each picture, and last of the sound.
struct VideoHead {
    char sign[8];
    uint32_t width, height, frameRate, frameCount;
};
struct Place {
    uint64_t at, size;
};

template <class T>
T Read(std::string_view bytes, size_t at) {
    T value;
    if (at + sizeof(T) > bytes.size()) throw Error("it is cut off");
    std::memcpy(&value, bytes.data() + at, sizeof(T));
    return value;
}

std::shared_ptr<void> LoadVideo(std::string_view path) {
    auto bytes = Assets::Read(std::string(path) + ".film");
    return bytes ? std::make_shared<VideoClip>(std::string(path), *bytes) : nullptr;
}
}  // namespace

VideoClip::VideoClip(std::string name, std::string_view file) : name(std::move(name)), file(file) {
    if (!file.starts_with("REXFILM1")) throw Error("it is no film");
    auto head = Read<VideoHead>(file, 0);
    if (!head.width || !head.height || head.width > 4096 || head.height > 4096 || !head.frameRate ||
        head.frameRate > 240 || !head.frameCount || head.frameCount > file.size())
        throw Error("its head is damaged");
    width = head.width;
    height = head.height;
    frameRate = head.frameRate;
    frameCount = head.frameCount;
    if (auto track = Part(frameCount); !track.empty()) sound = MakeShared<AudioClip>(this->name, track);
}

std::string_view VideoClip::Part(int index) const {
    auto place = Read<Place>(file, sizeof(VideoHead) + index * sizeof(Place));
    if (place.at > file.size() || place.size > file.size() - place.at) throw Error("it is cut off");
    return file.substr(place.at, place.size);
}

void VideoClip::Paint(int frame, Texture& target) const {
    target.Resize(width, height);
    static tjhandle unpacker = tjInitDecompress();
    auto picture = Part(frame);
    int wide = 0, high = 0, colours = 0, space = 0;
    auto* bytes = reinterpret_cast<const unsigned char*>(picture.data());
    if (tjDecompressHeader3(unpacker, bytes, picture.size(), &wide, &high, &colours, &space) || wide != width ||
        high != height ||
        tjDecompress2(unpacker, bytes, picture.size(), target.pixels.data(), width, 0, height, TJPF_RGBA, 0))
        throw Error("picture " + std::to_string(frame) + " is damaged");
    target.Changed();
}

void RegisterVideoLoader() { Assets::RegisterLoader(typeid(VideoClip), LoadVideo); }
