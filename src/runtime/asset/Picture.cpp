#include "runtime/asset/Picture.h"

#include <zstd.h>

#include <algorithm>
#include <cstring>
#include <memory>

#include "runtime/base/Error.h"

namespace {
struct PictureHead {
    char magic[4] = {'R', 'X', 'T', 'X'};
    int32_t width = 0, height = 0;
};

// Higher ones take far longer to pack and unpack no faster.
constexpr int packingLevel = 9;
}  // namespace

std::string Picture::Pack() const {
    PictureHead head{.width = width, .height = height};
    std::string packed(sizeof head + ZSTD_compressBound(pixels.size()), '\0');
    std::memcpy(packed.data(), &head, sizeof head);
    size_t size = ZSTD_compress(packed.data() + sizeof head, packed.size() - sizeof head, pixels.data(), pixels.size(),
                                packingLevel);
    if (ZSTD_isError(size)) throw Error(std::string("a picture can't be packed: ") + ZSTD_getErrorName(size));
    packed.resize(sizeof head + size);
    return packed;
}

IntPair Picture::SizeOf(std::string_view packed) {
    PictureHead head, expected;
    if (packed.size() < sizeof head || std::memcmp(packed.data(), expected.magic, sizeof head.magic) != 0)
        throw Error("it is no packed picture");
    std::memcpy(&head, packed.data(), sizeof head);
    if (head.width <= 0 || head.height <= 0 || head.width > longestSide || head.height > longestSide)
        throw Error("its size is wrong");
    // A few bytes must not make the game take a quarter of a gigabyte.
    packed.remove_prefix(sizeof head);
    if (ZSTD_getFrameContentSize(packed.data(), packed.size()) != uint64_t(head.width) * head.height * 4)
        throw Error("its pixels don't fit its size");
    return {head.width, head.height};
}

void Picture::Unpack(std::string_view packed, const TakeRows& take) {
    constexpr size_t stripSize = 256 << 10;
    thread_local std::unique_ptr<ZSTD_DCtx, decltype(&ZSTD_freeDCtx)> unpacker(ZSTD_createDCtx(), ZSTD_freeDCtx);
    thread_local std::vector<uint8_t> strip;

    IntPair size = SizeOf(packed);
    size_t row = size_t(size.x) * 4;
    int rowsAtOnce = int(std::max<size_t>(1, stripSize / row));
    strip.resize(std::max(strip.size(), row * rowsAtOnce));
    ZSTD_DCtx_reset(unpacker.get(), ZSTD_reset_session_only);
    ZSTD_inBuffer from{packed.data(), packed.size(), sizeof(PictureHead)};
    for (int top = 0; top < size.y; top += rowsAtOnce) {
        int rows = std::min(rowsAtOnce, size.y - top);
        ZSTD_outBuffer to{strip.data(), row * rows, 0};
        while (to.pos < to.size) {
            size_t before = to.pos + from.pos;
            size_t left = ZSTD_decompressStream(unpacker.get(), &to, &from);
            if (ZSTD_isError(left) || to.pos + from.pos == before) throw Error("its pixels are damaged");
        }
        take(top, rows, strip.data());
    }
}

Picture Picture::Unpack(std::string_view packed) {
    IntPair size = SizeOf(packed);
    Picture picture(size.x, size.y);
    size_t row = size_t(size.x) * 4;
    Unpack(packed, [&](int top, int rows, const uint8_t* pixels) {
        std::memcpy(&picture.pixels[row * top], pixels, row * rows);
    });
    return picture;
}
