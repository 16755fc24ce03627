#include "runtime/asset/Atlas.h"

#include <algorithm>
#include <charconv>

#include "runtime/asset/Assets.h"
#include "runtime/asset/Picture.h"
#include "runtime/base/Error.h"

namespace {
std::string_view TakeWord(std::string_view& line) {
    auto word = line.substr(0, line.find(' '));
    line.remove_prefix(std::min(line.size(), word.size() + 1));
    return word;
}

float TakeNumber(std::string_view& line) {
    auto word = TakeWord(line);
    float number = 0;
    auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
    if (error != std::errc() || end != word.data() + word.size()) throw Error("it lacks a number");
    return number;
}

// A picture of the content. A few kilobytes of a friend's machine may unpack to a quarter of a gigabyte, so all that
// are in use have a limit together: a third more than the whole game's.
class PackedTexture : public Texture {
public:
    PackedTexture(std::string_view path, std::string_view bytes) {
        const IntPair size = Picture::SizeOf(bytes);
        room = size_t(size.x) * size_t(size.y) * 4;
        if (used + room > most) throw Error("the pictures in use are too large");
        used += room;
        name = path;
        width = size.x;
        height = size.y;
        packed = bytes;
    }
    ~PackedTexture() { used -= room; }

private:
    static constexpr size_t most = size_t(2) << 30;
    static inline size_t used = 0;
    size_t room;
};

std::shared_ptr<void> LoadTexture(std::string_view path) {
    auto bytes = Assets::Read(Atlas::FileOf(path, Picture::ending));
    return bytes ? std::shared_ptr<Texture>(std::make_shared<PackedTexture>(path, *bytes)) : nullptr;
}

std::shared_ptr<void> LoadAtlas(std::string_view path) {
    auto bytes = Assets::Read(Atlas::FileOf(path, Atlas::ending));
    return bytes ? std::make_shared<Atlas>(std::string(path), *bytes) : nullptr;
}
}  // namespace

Atlas::Atlas(std::string name, std::string_view lines) : name_(std::move(name)) {
    while (!lines.empty()) {
        auto line = lines.substr(0, lines.find('\n'));
        lines.remove_prefix(std::min(lines.size(), line.size() + 1));
        places_.push_back(Read(line));
    }
    std::ranges::sort(
        places_, {}, [](auto& place) -> auto& { return place.sprite.name; });
}

Atlas::Place Atlas::Read(std::string_view line) {
    Place place;
    auto& sprite = place.sprite;
    sprite.name = TakeWord(line);
    place.page = TakeWord(line);
    for (float* number :
         {&sprite.area.min.x, &sprite.area.min.y, &sprite.area.max.x, &sprite.area.max.y, &sprite.size.x,
          &sprite.size.y, &sprite.border.x, &sprite.border.y, &sprite.border.z, &sprite.border.w})
        *number = TakeNumber(line);
    return place;
}

const Atlas::Place* Atlas::PlaceOf(std::string_view sprite) const {
    auto name = [](auto& place) -> std::string_view { return place.sprite.name; };
    auto place = std::ranges::lower_bound(places_, sprite, {}, name);
    return place != places_.end() && name(*place) == sprite ? &*place : nullptr;
}

Shared<Sprite> Atlas::Find(std::string_view sprite) const {
    return PlaceOf(sprite) ? Assets::Load<Sprite>(name_ + "/" + std::string(sprite)) : Shared<Sprite>();
}

std::shared_ptr<void> Atlas::LoadSprite(std::string_view path) {
    size_t slash = path.rfind('/');
    if (slash == path.npos) throw Error("a sprite is asked for as Atlas/name");
    auto atlas = Assets::Load<Atlas>(path.substr(0, slash));
    if (!atlas) return {};
    auto place = atlas->PlaceOf(path.substr(slash + 1));
    if (!place) throw Error("its atlas has no such sprite");
    auto sprite = std::make_shared<Sprite>(place->sprite);
    sprite->texture = Assets::Load<Texture>(place->page);
    return sprite->texture ? sprite : nullptr;
}

void RegisterPictureLoaders() {
    Assets::RegisterLoader(typeid(Texture), LoadTexture);
    Assets::RegisterLoader(typeid(Atlas), LoadAtlas);
    Assets::RegisterLoader(typeid(Sprite), Atlas::LoadSprite);
}
