#include "runtime/asset/Picture.h"

#include <zstd.h>

#include <cstring>

#include "runtime/base/Error.h"

namespace {
struct Head {
    char magic[4] = {'R', 'X', 'T', 'X'};
    int32_t width = 0, height = 0;
};

// Higher ones take far longer to pack and unpack no faster.
constexpr int packingLevel = 9;
}  // namespace

std::string Picture::Pack() const {
    Head head{.width = width, .height = height};
    std::string packed(sizeof head + ZSTD_compressBound(pixels.size()), '\0');
    std::memcpy(packed.data(), &head, sizeof head);
    size_t size = ZSTD_compress(packed.data() + sizeof head, packed.size() - sizeof head, pixels.data(), pixels.size(),
                                packingLevel);
    if (ZSTD_isError(size)) throw Error(std::string("a picture can't be packed: ") + ZSTD_getErrorName(size));
    packed.resize(sizeof head + size);
    return packed;
}

Picture Picture::Unpack(std::string_view bytes) {
    Head head, expected;
    if (bytes.size() < sizeof head || std::memcmp(bytes.data(), expected.magic, sizeof head.magic) != 0)
        throw Error("it is no packed picture");
    std::memcpy(&head, bytes.data(), sizeof head);
    bytes.remove_prefix(sizeof head);
    if (head.width <= 0 || head.height <= 0 || head.width > longestSide || head.height > longestSide)
        throw Error("its size is wrong");
    // A few bytes must not make the game take a quarter of a gigabyte.
    if (ZSTD_getFrameContentSize(bytes.data(), bytes.size()) != uint64_t(head.width) * head.height * 4)
        throw Error("its pixels don't fit its size");
    Picture picture(head.width, head.height);
    size_t size = ZSTD_decompress(picture.pixels.data(), picture.pixels.size(), bytes.data(), bytes.size());
    if (size != picture.pixels.size()) throw Error("its pixels are damaged");
    return picture;
}
